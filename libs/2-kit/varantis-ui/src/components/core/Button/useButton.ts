/*
 * Gathers theme, tokens, readable colours and classes for one button and hands them out as a
 * bundle. The raw props are given their defaults first, then reduced to a status, a label and a
 * few flags. The flags choose the classes in getButtonLook, while status and type choose the
 * tokens. The result holds the observable press state beside the resolved props, and
 * useButtonFgColor can read both.
 */
import { useObservable } from '@varantis/state';
import { Platform } from 'react-native';
import { extractGradientColors } from '../../../theme/gradient';
import { getButtonTokens } from '../../../theme/themeTokens';
import { type ThemeKey, themes } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { type ButtonVariants, getButtonLook, hasVariantColors } from './buttonLook';
import { parseThemeKey } from './colorCV';
import type { ButtonProps } from './types';
import type { ButtonState } from './useButtonFgColor';
import { useReadability } from './useForceReadability';

/**
 * Parsed once when the module loads, so a render only has to look its key up.
 */
const themeNames = Object.fromEntries(themes.map((key) => [key, parseThemeKey(key)?.theme])) as Record<
  ThemeKey,
  ButtonVariants['theme']
>;

/**
 * The number 0 is a label, while an empty string is not and lets the children take over.
 */
const isLabel = (value: unknown): value is string | number =>
  (typeof value === 'string' && value !== '') || typeof value === 'number';

/** JSX with a value in it ("{count} bets") arrives as a list; it is one label all the same. */
const joinLabel = (children: unknown): unknown =>
  Array.isArray(children) && children.every((part) => typeof part === 'string' || typeof part === 'number')
    ? children.join('')
    : children;

/**
 * Turns a button's props into what its parts draw from. Composers call it too and put the same
 * parts around content of their own.
 */
export const useButton = (props: ButtonProps) => {
  // Defaults fill in only for undefined, so a null icon stays null. Whatever isn't named here ends
  // up in _pressableProps, so a new prop of the button's own must be added to this list.
  const {
    text,
    children,
    type = 'primary',
    size = 'md',
    variant,
    status: givenStatus,
    fluid = false,
    selected = false,
    loading,
    disabled,
    color,
    leftIcon,
    rightIcon,
    description,
    descriptionSize = 'xs',
    descriptionColor,
    notification,
    forceReadability,
    showFocusRing = true,
    showDisabledCursor = true,
    minWidth,
    onPress,
    onClick,
    className,
    style,
    ..._pressableProps
  } = props;
  // Loading wins over any given status, and a null status becomes undefined.
  const status = loading ? 'pending' : (givenStatus ?? undefined);
  const isDisabled = disabled === true;

  const $state = useObservable<ButtonState>({ isPressed: false, isHovered: false, isFocused: false });
  const { theme, mode } = useVUITheme();
  const readability = useReadability(forceReadability, theme);
  const tokens = getButtonTokens(theme, type, status);

  // A usable text wins over children. With no text, the children [3, " bets"] become "3 bets".
  const _validatedText = isLabel(text) ? text : joinLabel(children);
  // Zero passes as text, and so does an element, so a button with JSX inside isn't icon-only.
  const hasText =
    _validatedText !== undefined && _validatedText !== null && _validatedText !== false && _validatedText !== '';
  const _flags = {
    isDisabled,
    hasIcon: !!leftIcon,
    hasRightIcon: !!rightIcon,
    hasDescription: !!description,
    iconOnly: !hasText && (!!leftIcon || !!rightIcon),
  };

  const _gradientBorder = extractGradientColors(tokens?.vars?.['--btn-border']);
  // Only these two surfaces have rows in the look. For onColor and onColors the colour travels
  // through readableColor instead.
  const forced = forceReadability?.type;

  const _classes = getButtonLook({
    type,
    size,
    variant,
    status,
    fluid,
    selected,
    disabled: isDisabled,
    iconOnly: _flags.iconOnly,
    hasDescription: _flags.hasDescription,
    hasIcon: _flags.hasIcon,
    hasRightIcon: _flags.hasRightIcon,
    showFocusRing,
    showDisabledCursor,
    hasGradientBorder: !!_gradientBorder,
    _isWeb: Platform.OS === 'web',
    theme: themeNames[theme],
    mode,
    forceReadability: forced === 'onLight' || forced === 'onDark' ? forced : undefined,
  });

  // The raw props come first so that the resolved values replace them. _spokenSelected keeps the
  // raw value, since the default would hide whether selected was passed at all. The readable token
  // accepts a colour with or without its prefix: "fg-subtle" and "text-fg-subtle" both give
  // "text-fg-subtle".
  return {
    $state,
    _props: {
      ...props,
      type,
      size,
      variant,
      status,
      fluid,
      selected,
      rightIcon,
      description,
      showFocusRing,
      _spokenSelected: props.selected,
      _pressableProps,
      _classes,
      _componentTokens: hasVariantColors({ variant, status, mode, type }) ? { typography: tokens?.typography } : tokens,
      _flags,
      _validatedText,
      _descriptionProps: { descriptionSize, descriptionColor },
      _gradientBorder,
      readableColor: readability.readableColors[0],
      readableToken: color ? `text-${color.replace('text-', '')}` : readability.readableTokens[0] || undefined,
    },
  };
};

export type ButtonBundle = ReturnType<typeof useButton>;
