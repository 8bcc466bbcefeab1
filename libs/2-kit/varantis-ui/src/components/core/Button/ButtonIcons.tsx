/*
 * Draws the icons on both sides of the label, and the spinner that takes the left place while the
 * button is pending. Both sides get colour and size from one hook. It prefers the colour that
 * `useButtonFgColor` gives and falls back to the one named in the slot's classes.
 */
import { ActivityIndicator, View } from 'react-native';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { Icon } from '../Icon/Icon';
import { sizeStyles } from '../Image/sizes';
import type { ButtonIcon } from './types';
import type { ButtonBundle } from './useButton';
import { extractColorFromClasses, useButtonFgColor } from './useButtonFgColor';

/**
 * A pill's icon is one step larger than its button: `md` gets `lg`.
 */
const pillVariantIconSizes: Record<string, string | undefined> = { xs: 'sm', sm: 'md', md: 'lg', lg: 'xl' };

const useIconLook = ({ $state, _props }: ButtonBundle, classes: string) => {
  const { _componentTokens, _flags, readableToken, size, variant } = _props;
  const color = useButtonFgColor({
    $state,
    tokenVars: _componentTokens?.vars,
    isDisabled: _flags.isDisabled,
    readableToken,
  });
  return {
    color: color ?? extractColorFromClasses(classes),
    size: variant === 'pill' ? (pillVariantIconSizes[size] ?? size) : size,
  };
};

/**
 * An icon given as an object keeps its own colour but not its own size, because the size is set
 * after the spread.
 */
const drawIcon = (icon: ButtonIcon, look: { color: string; size: string }) =>
  typeof icon === 'string' ? (
    <Icon name={icon} decorative {...look} />
  ) : (
    <Icon decorative {...icon} size={look.size} color={icon.color ?? look.color} />
  );

export const ButtonLeftIcon = (bundle: ButtonBundle) => {
  const { _classes, _flags, leftIcon, rightIcon, status } = bundle._props;
  // Both hooks run before the returns below, as React needs the same hooks on every render.
  const look = useIconLook(bundle, _classes.iconLeft);
  const resolveColor = useResolveRawColor();
  // The one icon of an icon-only button stands here, whichever side it was given for.
  const icon = leftIcon ?? (_flags.iconOnly ? rightIcon : undefined);

  if (status === 'pending') {
    return (
      <View className={_classes.iconLeft}>
        <ActivityIndicator
          aria-hidden
          size={sizeStyles(look.size).sizeMap.width ?? 16}
          color={resolveColor(look.color)}
        />
      </View>
    );
  }
  return icon ? <View className={_classes.iconLeft}>{drawIcon(icon, look)}</View> : null;
};

export const ButtonRightIcon = (bundle: ButtonBundle) => {
  const { _classes, _flags, fluid, rightIcon } = bundle._props;
  const look = useIconLook(bundle, _classes.iconRight);
  // The left side has already drawn the single icon of an icon-only button.
  if (_flags.iconOnly || !_flags.hasRightIcon || !rightIcon) return null;
  return (
    <>
      {fluid && <View className={_classes.spacer} />}
      <View className={_classes.iconRight}>{drawIcon(rightIcon, look)}</View>
    </>
  );
};
