/*
 * Holds the style table from which a button's class strings are made, split into named slots for
 * its parts. Classes that hang on a single prop stand in the axis itself. Looks that need several
 * props at once, such as theme, mode and type together, are compound rows from the neighbouring
 * modules, joined here. An axis with empty options is still needed, since rows name it in their
 * conditions. The defaults serve callers that pass only some variants, as the tests do.
 */
import { tv } from '../../../styling/tv';
import { miscCV, themeCV, typographyCV, variantCV } from './colorCV';
import { ghostCV } from './ghostCV';
import { layoutCV } from './layoutCV';
import { type CompoundRow, type SlotName, wrapper } from './rows';
import { sizeCV } from './sizeCV';

/**
 * One text colour for label, description and both icons, so a status colours its content alike.
 * The wrapper stays out, as its background is set beside it.
 */
const content = (classes: string): Partial<Record<SlotName, string>> => ({
  vui__button_text: classes,
  vui__button_description: classes,
  vui__button_icon_left: classes,
  vui__button_icon_right: classes,
});

/**
 * An axis that adds no class of its own and is there for the rows to ask about. The one object
 * serves many axes, so a class put in here would land on each of them.
 */
const flag = { true: {}, false: {} };

/**
 * The order of the groups is the order their classes are added in, so moving one can change which
 * of two clashing classes is left. The first two rows exclude each other through `_isWeb`: in the
 * browser a disabled button shows its cursor if `showDisabledCursor` allows it, elsewhere it takes
 * no pointer events.
 */
const compoundRows: CompoundRow[] = [
  wrapper('cursor-not-allowed', { disabled: true, showDisabledCursor: true, _isWeb: true }),
  wrapper('pointer-events-none', { disabled: true, _isWeb: false }),
  ...miscCV,
  ...sizeCV,
  ...themeCV,
  ...variantCV,
  ...typographyCV,
  ...layoutCV,
  ...ghostCV,
];

/** The button's whole look: built once, a render only matches rows. */
export const ButtonStyles = tv({
  base: 'vui__button',
  slots: {
    vui__button_wrapper:
      'flex flex-col h-auto rounded-full border self-start relative items-center justify-center cursor-pointer overflow-visible',
    vui__button_inner: 'flex flex-row gap-2 w-full items-center flex-1',
    vui__button_content: 'flex min-w-0 shrink items-center',
    vui__button_text_wrapper: 'flex flex-col',
    vui__button_text: 'h-auto shrink overflow-visible',
    vui__button_description: 'relative w-full h-auto mx-auto text-center',
    vui__button_spacer: 'flex-grow',
    vui__button_icon_left: 'flex items-center',
    vui__button_icon_right: 'flex items-center',
    vui__button_notification: 'absolute flex items-center justify-center rounded-full z-10',
  },
  variants: {
    type: {
      primary: {},
      secondary: {},
      tertiary: {},
      minimal: {},
      destructive: {},
      skeleton: { vui__button_wrapper: 'pointer-events-none animate-pulse border-neutrals-transparent' },
      base: {},
      ghost: {},
    },
    size: { xs: {}, sm: {}, md: {}, lg: {} },
    variant: { loyalty: {}, pill: { vui__button_wrapper: 'rounded-md' } },
    status: {
      pending: { vui__button_wrapper: 'bg-layer-two text-fg-moderate border-neutrals-transparent' },
      completed: {
        vui__button_wrapper: 'bg-status-positive hover:bg-status-positive-strong border-neutrals-transparent',
        ...content('text-status-positive-minimal'),
      },
      alert: {
        vui__button_wrapper:
          'bg-status-alert hover:bg-status-alert-subtle hover:text-status-alert-strong border-neutrals-transparent',
        ...content('text-fg-global-black'),
      },
      destructive: {
        vui__button_wrapper: 'bg-status-negative hover:bg-status-negative-strong border-neutrals-transparent',
        ...content('text-status-negative-minimal'),
      },
    },
    fluid: { true: { vui__button_wrapper: 'w-full' }, false: { vui__button_wrapper: 'w-auto' } },
    disabled: flag,
    selected: flag,
    iconOnly: flag,
    hasDescription: flag,
    hasIcon: flag,
    hasRightIcon: flag,
    isPressed: flag,
    isFocused: {
      true: { vui__button_wrapper: 'ring-2 ring-fg-focus ring-offset-2 border-neutrals-transparent outline-none' },
      false: {},
    },
    showFocusRing: { true: {}, false: { vui__button_wrapper: 'outline-none' } },
    _isWeb: flag,
    hasGradientBorder: { true: { vui__button_wrapper: 'border-neutrals-transparent' }, false: {} },
    showDisabledCursor: flag,
    theme: { vrn: {}, bq: {}, quenmark: {}, vrnOrlenza: {} },
    mode: { light: {}, dark: {} },
    forceReadability: { onLight: {}, onDark: {} },
  },
  // The rows are generated, so their conditions are only known at run time.
  compoundVariants: compoundRows as never[],
  defaultVariants: {
    type: 'primary',
    size: 'md',
    fluid: false,
    disabled: false,
    selected: false,
    iconOnly: false,
    hasDescription: false,
    hasIcon: false,
    hasRightIcon: false,
    isPressed: false,
    isFocused: false,
    showFocusRing: true,
    hasGradientBorder: false,
    showDisabledCursor: true,
    _isWeb: true,
  },
});
