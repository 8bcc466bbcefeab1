/*
 * Resolves defaults, theme tokens, classes and label once, so that the parts of a button only
 * draw. The result has two halves: `$state`, which changes with interaction and is read by the
 * parts themselves, and `_props`, the caller's props overlaid with the resolved values. Status is
 * settled first, because the tokens, the variant's colours and the slots all depend on it.
 */
import { useObservable } from '@varantis/state';
import { Platform } from 'react-native';
import { extractGradientColors } from '../../../theme/gradient';
import { getButtonTokens } from '../../../theme/themeTokens';
import { variantThemes } from '../../../theme/tables/buttonColors';
import { useVUITheme } from '../../../theme/useVUITheme';
import { getButtonDisabledClasses } from './buttonClasses';
import type { ButtonProps } from './types';
import { ButtonStyles } from './ButtonStyles';
import { parseThemeKey } from './colorCV';
import type { ButtonState } from './useButtonFgColor';
import { useForceReadability } from './useForceReadability';

/**
 * The number 0 is a label, an empty string is not.
 */
const isLabel = (value: unknown): value is string | number =>
  (typeof value === 'string' && value !== '') || typeof value === 'number';

/** JSX with a value in it ("{count} bets") arrives as a list; it is one label all the same. */
const joinLabel = (children: unknown): unknown =>
  Array.isArray(children) && children.every((part) => typeof part === 'string' || typeof part === 'number') ? children.join('') : children;

/**
 * Turns a button's props into what its parts draw from. Composers call it too and put the same
 * parts around content of their own.
 */
export const useButton = (props: ButtonProps) => {
  const { text, children, type = 'primary', size = 'md', variant, fluid = false, selected = false, color } = props;
  const { leftIcon, rightIcon, description, descriptionSize = 'xs', descriptionColor, showFocusRing = true, showDisabledCursor = true } = props;
  // `loading` overrides any `status` given, and a null status becomes undefined.
  const status = props.loading ? 'pending' : (props.status ?? undefined);
  const isDisabled = props.disabled === true;

  const $state = useObservable<ButtonState>({ isPressed: false, isHovered: false, isFocused: false });
  const { theme, mode } = useVUITheme();
  const readability = useForceReadability(props.forceReadability);
  const tokens = getButtonTokens(theme, type, status);

  // A usable `text` wins over children. Children `[3, ' bets']` become "3 bets", while a list
  // containing an element stays as it is and is left for the parts to render.
  const _validatedText = isLabel(text) ? text : joinLabel(children);
  // Spelled out instead of a truthiness test so that a label of 0 still counts as text and doesn't
  // make the button `iconOnly`.
  const hasText = _validatedText !== undefined && _validatedText !== null && _validatedText !== false && _validatedText !== '';
  const _flags = {
    isDisabled,
    hasIcon: !!leftIcon,
    hasRightIcon: !!rightIcon,
    hasDescription: !!description,
    iconOnly: !hasText && (!!leftIcon || !!rightIcon),
  };

  // A variant with colours of its own ("loyalty") must not get its label from the type's tokens.
  const hasVariantColors = !status && !!variant && !!variantThemes[variant]?.[mode]?.[type];
  // Null unless the variant brings its own colours and the button is disabled; the wrapper, text
  // and icon classes below then get no additions.
  const variantDisabled = hasVariantColors && isDisabled ? getButtonDisabledClasses({ source: variant, mode, type }) : null;
  const _gradientBorder = extractGradientColors(tokens?.vars?.['--btn-border']);
  // Only `onLight` and `onDark` are passed to the styles; other types act solely through the
  // `readability` result.
  const forced = props.forceReadability?.type;

  const slots = ButtonStyles({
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
    theme: parseThemeKey(theme)?.theme as 'vrn',
    mode,
    forceReadability: forced === 'onLight' || forced === 'onDark' ? forced : undefined,
  });

  // `...props` comes first so that the resolved values replace the raw ones. A variant with its
  // own colours keeps only the typography of the type's tokens. `color` may be given with or
  // without its prefix: "fg-default" and "text-fg-default" both give "text-fg-default", and it
  // takes precedence over the readability token.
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
      _classes: {
        ...slots,
        wrapper: variantDisabled?.container ?? '',
        inner: slots.vui__button_inner(),
        content: slots.vui__button_content(),
        text: slots.vui__button_text({ class: variantDisabled?.text }),
        description: slots.vui__button_description(),
        spacer: slots.vui__button_spacer(),
        iconLeft: slots.vui__button_icon_left({ class: variantDisabled?.icon }),
        iconRight: slots.vui__button_icon_right({ class: variantDisabled?.icon }),
        notification: slots.vui__button_notification(),
      },
      _componentTokens: hasVariantColors ? { typography: tokens?.typography } : tokens,
      _flags,
      _validatedText,
      _descriptionProps: { descriptionSize, descriptionColor },
      _gradientBorder,
      readableColor: readability.readableColors[0],
      readableToken: color ? `text-${color.replace('text-', '')}` : readability.readableTokens[0] || undefined,
    },
  };
};

/**
 * Derived from the hook, so a field added to its result reaches the parts' types without a second
 * declaration.
 */
export type ButtonBundle = ReturnType<typeof useButton>;
