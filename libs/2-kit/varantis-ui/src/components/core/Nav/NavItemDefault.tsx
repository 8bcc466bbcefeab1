/*
 * Draws one item of a tab or pill bar as an optional icon and label inside a pressable box. The
 * looks come from two sources: tokens give classes and the icon colour for the brand and state,
 * and the theme record gives raw colours. getNavItemContainerStyle merges the latter into a base
 * style, and a readable colour from the bar overrides the label and icon colours of both.
 */
import { isValidElement } from 'react';
import { View, type ViewStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { extractGradientColors } from '../../../theme/gradient';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { useVUITheme } from '../../../theme/useVUITheme';
import { GradientBorder } from '../GradientBorder/GradientBorder';
import { Icon } from '../Icon/Icon';
import { Skeleton } from '../Skeleton/Skeleton';
import { Typography } from '../Typography/Typography';
import { getNavItemColors, getNavItemContainerStyle } from './navItemColors';
import { getNavItemTokens } from './navItemTokens';
import { NavPressable } from './NavPressable';
import { navHeight } from './navSizes';
import { brandOf, getNavThemeRecord } from './navThemeRecord';
import type { NavItemProps } from './types';

/**
 * The least height that reacts to a touch; what the item lacks is added as hit slop further down.
 */
const TOUCH = 44;
const insets = { xs: 8, sm: 12, md: 12, lg: 16 };
const iconSizes = { xs: 12, sm: 16, md: 16, lg: 18 };

/** A tab or a pill. */
export function NavItemDefault(props: NavItemProps) {
  const {
    variant = 'tab',
    type = 'default',
    size = 'md',
    selected = false,
    disabled = false,
    leadingIcon,
    label,
  } = props;
  const { theme } = useVUITheme();
  const resolveRaw = useResolveRawColor();
  // A pill is 4 lower than the bar's height for the size, while a tab takes it in full.
  const height = variant === 'pill' ? navHeight(size) - 4 : navHeight(size);
  // Placed after the hooks, so that an item may switch between placeholder and content without
  // changing their order.
  if (props.skeleton) {
    return (
      <View
        className={cx('justify-center', props.equalWidth && 'flex-1', variant === 'tab' && 'px-sm')}
        style={{ height }}
      >
        <Skeleton
          width={props.equalWidth ? '100%' : 72}
          height={variant === 'pill' ? height : 16}
          rounded={variant === 'pill' ? 'full' : 'sm'}
        />
      </View>
    );
  }

  const tokens = getNavItemTokens({ brand: brandOf(theme), variant, type, selected, disabled });
  const colors = getNavItemColors(getNavThemeRecord(theme, variant, type), { selected, disabled });
  // The border is there from the start but transparent, all round for a pill and below for a tab.
  // Selection then changes a colour and not the size of the item.
  const baseStyle: ViewStyle = {
    height,
    paddingHorizontal: insets[size],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderColor: 'transparent',
    ...(variant === 'pill' ? { borderWidth: 1 } : { borderBottomWidth: 2 }),
  };
  // Half the height rounds the ends fully.
  const radius = height / 2;
  const boxStyle = getNavItemContainerStyle({
    baseStyle,
    colors,
    variant,
    type,
    radius,
    selected,
    disabled,
    hasForceReadability: props.hasForceReadability ?? false,
    readableColor: props.readableColor,
    itemBorderColor: props.itemBorderColor,
    forceRounded: props.forceRounded,
    // A name that cannot be resolved gives a transparent border in place of an arbitrary colour.
    resolveColor: (name) => resolveRaw(name, 'transparent'),
  });

  // `boldText` and a bold label weight apply in every state, `boldSelected` only while the item is
  // selected.
  const isBold = props.boldText || props.labelWeight === 'bold' || (props.boldSelected && selected);
  // Plain text has one colour: of a gradient it takes the first.
  const themeColor = colors.isTextGradient ? extractGradientColors(colors.text)?.[0] : colors.text;
  // The forced readable colour comes first. Next, a token class decides, and the colour prop stays
  // undefined so as not to compete with it; the theme's colour is used only when there is neither.
  const labelColor = props.readableColor ?? (tokens.labelClass ? undefined : themeColor);
  const iconColor = props.readableColor ?? tokens.iconColor;
  // A ready element is drawn as it is, while a name or a props object goes through Icon, where the
  // object's own size or colour replaces the defaults. The label keeps to one line unless its
  // class holds line-clamp-2 or line-clamp-3; then numberOfLines is left unset and the class sets
  // the limit.
  const content = (
    <>
      {isValidElement(leadingIcon) ? (
        leadingIcon
      ) : leadingIcon ? (
        <Icon
          size={iconSizes[size]}
          color={iconColor}
          decorative
          {...(typeof leadingIcon === 'string' ? { name: leadingIcon } : (leadingIcon as object))}
        />
      ) : null}
      {label ? (
        <Typography
          variant="heading"
          size={isBold ? `${size}-bold` : size}
          color={labelColor}
          className={cx('shrink', props.readableColor ? '' : tokens.labelClass, props.className)}
          numberOfLines={/line-clamp-([23])/.test(props.className ?? '') ? undefined : 1}
        >
          {label}
        </Typography>
      ) : null}
    </>
  );
  // Shared between top and bottom: a height of 32 gives (44 - 32) / 2 = 6 on each side, and a
  // height of 44 or more gives 0.
  const spare = Math.max(0, (TOUCH - height) / 2);
  // A disabled item drops its gradient border. Where there is one, the box inside sets borderWidth
  // to 0, so that a pill's own border is not drawn within it.
  const gradient = colors.hasBorderGradient && !disabled ? tokens.gradientBorder : undefined;
  return (
    <NavPressable
      id={props.id}
      testID={props.testID ?? props.dataQa}
      role={props.role}
      pressMode={props.pressMode}
      selected={selected}
      disabled={disabled}
      hitSlop={{ top: spare, bottom: spare }}
      accessibilityLabel={props.accessibilityLabel ?? label}
      className={cx(props.equalWidth ? 'min-w-0 flex-1' : 'shrink-0', disabled && 'opacity-50')}
      onPress={() => props.onClick?.()}
    >
      {gradient ? (
        <GradientBorder
          {...gradient}
          borderRadius={radius}
          fluid={props.equalWidth}
          contentBackground={resolveRaw('bg-layer-one', 'transparent')}
        >
          <View className={tokens.wrapperClass} style={{ ...boxStyle, borderWidth: 0 }}>
            {content}
          </View>
        </GradientBorder>
      ) : (
        <View className={tokens.wrapperClass} style={boxStyle}>
          {content}
        </View>
      )}
    </NavPressable>
  );
}
