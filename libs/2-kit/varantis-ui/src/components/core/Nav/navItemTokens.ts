/**
 * Holds the icon colours, class names and gradient borders of items in two tables: a base for all
 * brands and the exceptions of single brands. Both are keyed by variant, then type, then state,
 * with the brand in front for the exceptions. `getNavItemTokens` reduces the two flags to one
 * state and reads the same place in both tables. It then fills each field separately, so a brand's
 * row may be partial.
 */
interface NavGradientBorder {
  colors: string[];
  direction: 'vertical' | 'horizontal';
  borderWidth: number;
  glow?: boolean;
  glowRadius?: number;
}

interface NavItemTokens {
  iconColor: string;
  wrapperClass: string;
  labelClass: string;
  gradientBorder?: NavGradientBorder;
}

/**
 * Selected and disabled together form a state of their own, because a brand may still mark the
 * selected item while it is disabled.
 */
type StateKey = 'default' | 'selected' | 'disabled' | 'selectedDisabled';
/**
 * Fields may be left out; a missing one is looked up in the base table and then gets the final
 * default.
 */
type StateTokens = Partial<NavItemTokens>;
type TokenTable = Record<string, Record<string, Record<StateKey, StateTokens>>>;

/**
 * Builds a row that sets nothing but the icon colour. Both disabled states share 'fg-subtle', so
 * disabling hides the selected colour.
 */
const icons = (normal: string, selected: string): Record<StateKey, StateTokens> => ({
  default: { iconColor: normal },
  selected: { iconColor: selected },
  disabled: { iconColor: 'fg-subtle' },
  selectedDisabled: { iconColor: 'fg-subtle' },
});

const ghostDisabled: StateTokens = {
  iconColor: 'fg-subtle',
  wrapperClass: 'bg-transparent',
  labelClass: 'text-fg-subtle',
};
/**
 * Sets the shape alone. A selected default pill of 'quenmark' therefore keeps the base icon colour
 * 'fg-default' and has an empty label class.
 */
const fullyRounded: StateTokens = { wrapperClass: '!rounded-full' };

/**
 * There is no row for 'stacked' or for a ghost tab; these end at the defaults 'fg-default' and
 * empty class names.
 */
const base: TokenTable = {
  tab: { default: icons('fg-default', 'fg-default'), minimal: icons('fg-moderate', 'fg-default') },
  pill: {
    default: icons('fg-default', 'fg-default'),
    minimal: icons('fg-default', 'fg-primary'),
    ghost: {
      default: { iconColor: 'fg-global-white', wrapperClass: 'bg-transparent', labelClass: 'text-fg-global-white' },
      selected: {
        iconColor: 'fg-primary',
        wrapperClass: 'bg-bg-layer-three rounded-md',
        labelClass: 'text-fg-primary',
      },
      disabled: ghostDisabled,
      selectedDisabled: ghostDisabled,
    },
  },
};

/**
 * The keys are brand names without "-light" or "-dark", so both modes of a brand share one row.
 * Gradient borders appear only in enabled states, and the base table has none to fall back on, so
 * a disabled item gets none.
 */
const brands: Record<string, TokenTable> = {
  'vrn-orlenza': {
    pill: {
      default: {
        default: {
          iconColor: 'fg-moderate',
          wrapperClass: 'rounded-full !bg-transparent hover:!bg-bg-layer-two border-0',
          labelClass: 'text-fg-moderate',
          gradientBorder: { colors: ['#56107F', '#3D488C'], direction: 'vertical', borderWidth: 1 },
        },
        selected: {
          iconColor: 'fg-default',
          wrapperClass: 'rounded-full !bg-transparent border-0',
          labelClass: '!text-highlight-one',
          gradientBorder: {
            colors: ['#C9A227', '#F5D76E', '#C9A227'],
            direction: 'horizontal',
            borderWidth: 1,
            glow: true,
            glowRadius: 2,
          },
        },
        disabled: {
          iconColor: 'fg-subtle',
          wrapperClass: 'rounded-full border border-solid border-neutrals-transparent bg-[#030407]',
          labelClass: 'text-fg-subtle',
        },
        selectedDisabled: {
          iconColor: 'fg-subtle',
          wrapperClass: 'rounded-full border border-solid border-fg-subtle bg-bg-layer-one',
          labelClass: 'text-fg-subtle',
        },
      },
      minimal: {
        default: {
          iconColor: 'fg-default',
          wrapperClass: 'bg-transparent border-neutrals-transparent',
          labelClass: 'text-fg-default',
        },
        selected: {
          iconColor: 'fg-primary',
          wrapperClass: 'bg-bg-layer-three border-neutrals-transparent',
          labelClass: 'text-fg-primary',
        },
        disabled: {
          iconColor: 'fg-moderate',
          wrapperClass: 'bg-transparent border-neutrals-transparent',
          labelClass: 'text-fg-subtle',
        },
        selectedDisabled: {
          iconColor: 'fg-subtle',
          wrapperClass: 'bg-bg-layer-two border-neutrals-transparent',
          labelClass: 'text-fg-subtle',
        },
      },
    },
  },
  quenmark: {
    pill: {
      default: {
        default: fullyRounded,
        selected: fullyRounded,
        disabled: fullyRounded,
        selectedDisabled: fullyRounded,
      },
    },
  },
};

interface TokenRequest {
  brand: string;
  variant: string;
  type: string;
  selected?: boolean;
  disabled?: boolean;
}

/** Icon colour and looks of a tab or pill; what a brand does not set comes from the base table. */
export function getNavItemTokens({ brand, variant, type, selected, disabled }: TokenRequest): NavItemTokens {
  // The combined state has to be tested first, or a selected and disabled item would count as
  // merely selected.
  const state: StateKey =
    selected && disabled ? 'selectedDisabled' : selected ? 'selected' : disabled ? 'disabled' : 'default';
  // The table types promise a row for any key, but a brand, variant or type may have none, hence
  // the optional steps.
  const own = brands[brand]?.[variant]?.[type]?.[state];
  const common = base[variant]?.[type]?.[state];
  // Class strings replace each other whole and are not joined: a brand's `wrapperClass` has to
  // repeat what it wants to keep from the base.
  return {
    iconColor: own?.iconColor ?? common?.iconColor ?? 'fg-default',
    wrapperClass: own?.wrapperClass ?? common?.wrapperClass ?? '',
    labelClass: own?.labelClass ?? common?.labelClass ?? '',
    gradientBorder: own?.gradientBorder ?? common?.gradientBorder,
  };
}
