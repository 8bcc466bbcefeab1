import { type ButtonType, variantThemes } from '../../../theme/tables/buttonColors';
import type { ButtonSize, ButtonStatus } from '../../../theme/tables/buttonTokens';
import type { ThemeMode } from '../../../theme/themeKeys';
import { getButtonDisabledClasses } from './buttonClasses';
import { ButtonStyles } from './ButtonStyles';

export interface ButtonVariants {
  type: ButtonType;
  size: ButtonSize;
  variant?: 'loyalty' | 'pill';
  status?: ButtonStatus;
  fluid: boolean;
  selected: boolean;
  disabled: boolean;
  iconOnly: boolean;
  hasDescription: boolean;
  hasIcon: boolean;
  hasRightIcon: boolean;
  showFocusRing: boolean;
  showDisabledCursor: boolean;
  hasGradientBorder: boolean;
  _isWeb: boolean;
  theme?: 'vrn' | 'bq' | 'quenmark' | 'vrnOrlenza';
  mode: ThemeMode;
  forceReadability?: 'onLight' | 'onDark';
}

interface BodyState {
  isPressed?: boolean;
  isFocused?: boolean;
}

/** A variant with colours of its own ("loyalty") must not get its label from the type's tokens. */
export const hasVariantColors = ({
  variant,
  status,
  mode,
  type,
}: Pick<ButtonVariants, 'variant' | 'status' | 'mode' | 'type'>): boolean =>
  !status && !!variant && !!variantThemes[variant]?.[mode]?.[type];

const createLook = (variants: ButtonVariants) => {
  const { variant, mode, type, disabled } = variants;
  const slots = ButtonStyles(variants);
  const own =
    variant && disabled && hasVariantColors(variants)
      ? getButtonDisabledClasses({ source: variant, mode, type })
      : null;
  const bodies = new Map<string, string>();
  return {
    ...slots,
    vui__button_wrapper: ({ isPressed = false, isFocused = false }: BodyState = {}): string => {
      const key = `${isPressed} ${isFocused}`;
      const known = bodies.get(key);
      if (known !== undefined) return known;
      const body = slots.vui__button_wrapper({ isPressed, isFocused, class: own?.container });
      bodies.set(key, body);
      return body;
    },
    inner: slots.vui__button_inner(),
    content: slots.vui__button_content(),
    text: slots.vui__button_text({ class: own?.text }),
    textAlone: slots.vui__button_text({ class: [own?.text, 'shrink-0'] }),
    description: slots.vui__button_description(),
    spacer: slots.vui__button_spacer(),
    iconLeft: slots.vui__button_icon_left({ class: own?.icon }),
    iconRight: slots.vui__button_icon_right({ class: own?.icon }),
    notification: slots.vui__button_notification(),
  };
};

type ButtonLook = Readonly<ReturnType<typeof createLook>>;

const looks = new Map<string, ButtonLook>();

/**
 * The class strings of a button's parts. To walk the table's rows costs several times what drawing
 * the button does, and the buttons of an app share a few dozen looks: each is worked out once.
 */
export const getButtonLook = (variants: ButtonVariants): ButtonLook => {
  const key = Object.values(variants).join(' ');
  const known = looks.get(key);
  if (known) return known;
  // Shared by all buttons that look alike: a composer that wants other classes has to copy it.
  const look = Object.freeze(createLook(variants));
  looks.set(key, look);
  return look;
};
