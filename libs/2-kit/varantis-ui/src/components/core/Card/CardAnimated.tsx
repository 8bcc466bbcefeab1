/*
 * Renders a card whose content can close, close partly, or scroll within a height limit. `useCard`
 * supplies the parts and the open state, and `useCollapse` turns that state into the style of a
 * clipping box. Header and footer stand outside the box, so they remain on screen when the card is
 * closed.
 */
import { Platform, ScrollView, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import type { CardProps } from './types';
import { useCard } from './useCard';
import { useCollapse } from './useCollapse';

// Content without height can still take the keyboard's focus in a browser; hidden content cannot.
const unreachable = (Platform.OS === 'web' ? { visibility: 'hidden' } : null) as ViewStyle | null;

export const CardAnimated = (props: CardProps) => {
  const { rest, isOpen, expandable, maxHeight, header, slots, _classes } = useCard(props)._props;
  // With `maxHeight` 120 an expandable card closes to 120 points; a card that is only collapsible
  // closes to 0, and its `maxHeight` limits the scroll view instead.
  const { style, onMeasure, isGone } = useCollapse(isOpen, expandable ? maxHeight : 0);
  // Sits inside the scroll view, if there is one, so the height measured is that of the whole
  // content and not of the part in view.
  const parts = (
    <View onLayout={onMeasure} className={_classes.contents}>
      {slots.subHeader}
      {slots.body.length > 0 && <View className={_classes.body}>{slots.body}</View>}
      {slots.preFooter}
    </View>
  );
  return (
    <View {...rest} className={_classes.wrapper}>
      {header}
      <Animated.View
        style={[style, isGone && unreachable]}
        aria-hidden={isGone}
        importantForAccessibility={isGone ? 'no-hide-descendants' : 'auto'}
      >
        {maxHeight && !expandable ? (
          <ScrollView nestedScrollEnabled style={{ maxHeight }}>
            {parts}
          </ScrollView>
        ) : (
          parts
        )}
      </Animated.View>
      {slots.footer}
    </View>
  );
};
CardAnimated.displayName = 'CardAnimated';
