import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Badge } from '../../core/Badge';
import { Icon } from '../../core/Icon';
import { Pressable } from '../../core/Pressable';
import { Heading } from '../../core/Typography/Typography';
import type { TypographySize } from '../../core/Typography/typographyMap';
import { WasStyles } from './priceStyles';
import { type PriceProps, usePrice } from './usePrice';

/** One price or line outside a market button: it flashes when it moves and keeps an arrow for the last move. */
export function Price(props: PriceProps) {
  const { _props: price } = usePrice(props);
  const { _classes, activeIcon, iconSize, handlePress } = price;
  const isUp = activeIcon === 'UP';
  const content = (
    <View className={_classes.flashContainer()}>
      {price.showFlash && (
        <Animated.View
          key={price.value}
          testID="price-flash"
          className={_classes.flashOverlay({ class: price.flashColor })}
          style={price.flashAnimatedStyle}
        />
      )}
      <View className={_classes.contentWrapper()}>
        {/* In front: prices stand at the right edge of their row, where the figures then keep their place. */}
        {activeIcon !== 'EVEN' && !price.hideIndicators && (
          <Icon
            testID={isUp ? 'price-up' : 'price-down'}
            name={isUp ? 'ui_arrow_up' : 'ui_arrow_down'}
            color={isUp ? 'status-positive' : 'status-negative'}
            size={iconSize}
            decorative
          />
        )}
        <Animated.View key={price.value} testID="price-value" style={price.tweenStyle}>
          <Heading className={_classes.priceValue({ class: price.strikethrough && 'text-fg-subtle line-through' })}>
            {price.value}
          </Heading>
        </Animated.View>
        {price.withChevron && <Icon name="ui_chevron_right" color="fg-moderate" size={iconSize} decorative />}
      </View>
    </View>
  );
  return (
    <View {...price.rest} className={_classes.base({ class: price.className })}>
      {price.hasStatus && (
        <View>
          <Badge {...price._badgePreset} text={price.badgeText ?? price._badgePreset.text} size={price.badgeSize} />
        </View>
      )}
      {/* A status alone stands at the edge where the price would. */}
      {!price.value && price.hasStatus ? null : handlePress ? (
        <Pressable
          role="button"
          aria-label={price._ariaLabel}
          className={_classes.priceContainer({ class: _classes.pressable() })}
          onPress={handlePress}
        >
          {content}
        </Pressable>
      ) : (
        // Browsers speak a label only on an element with a role.
        <View accessible role="group" aria-label={price._ariaLabel} className={_classes.priceContainer()}>
          {content}
        </View>
      )}
    </View>
  );
}

interface WasProps {
  children?: string | number | null;
  variant?: string;
  selected?: boolean;
  textSize?: TypographySize;
}

/** The price before a boost, crossed out. */
export function Was({ children, variant, selected, textSize = 'md' }: WasProps) {
  if (variant !== 'boost' || !children) return null;
  const { container, overlay, line } = WasStyles();
  return (
    <View accessible role="group" aria-label={`Previous price: ${children}`} className={container()}>
      <Heading size={textSize} color={selected ? 'fg-inverse' : 'fg-default'}>
        {children}
      </Heading>
      <View className={overlay()}>
        <View className={line({ class: selected && 'bg-fg-inverse' })} />
      </View>
    </View>
  );
}
