/*
 * Holds the classes that colour a button in its resting, hover, pressed and disabled states. The
 * tables are read by theme or variant, then by mode, then by button type, and lead to one entry
 * with a class text per state. The theme tables cover every button type, while the variants have
 * rows for a few only. buttonStateClasses walks both sets, so a class added to a row also turns up
 * in its result.
 */
import type { ThemeMode } from '../themeKeys';

/**
 * A name added here won't compile until `rows` has an entry for it, as that record requires every
 * type.
 */
export type ButtonType =
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'minimal'
  | 'destructive'
  | 'skeleton'
  | 'base'
  | 'ghost';
type ButtonThemeName = 'vrn' | 'bq' | 'quenmark' | 'vrnOrlenza';

/** Classes of one state; "icon-" colours the icons, "text-" the label, all others the body. */
export interface StateClassEntry {
  base?: string;
  /**
   * Written without the "hover:" prefix, which buttonStateClasses puts before each class; the same
   * goes for the two states below.
   */
  hover?: string;
  active?: string;
  disabled?: string;
}

/**
 * Partial at both levels, so a reader must expect a mode or a button type to be absent.
 */
type ModeTable = Partial<Record<ThemeMode, Partial<Record<ButtonType, StateClassEntry>>>>;

/**
 * The body class is what sets this apart from `clearDisabled`: a filled button keeps a visible
 * surface when disabled, a clear one stays transparent.
 */
const filledDisabled = 'bg-bg-layer-three border-neutrals-transparent text-fg-subtle icon-fg-subtle';
const clearDisabled = 'bg-neutrals-transparent border-neutrals-transparent text-fg-subtle icon-fg-subtle';

// The tokens already differ per brand and mode, so one set of rows serves them all. A brand that
// wants another shape of button gets rows of its own here.
const rows: Record<ButtonType, StateClassEntry> = {
  primary: {
    base: 'bg-bg-primary border-neutrals-transparent text-fg-on-primary icon-fg-on-primary',
    hover: 'bg-bg-primary-strong',
    active: 'bg-bg-primary-strong',
    disabled: filledDisabled,
  },
  secondary: {
    base: 'bg-neutrals-transparent border-fg-primary text-fg-primary icon-fg-primary',
    hover: 'bg-bg-primary-minimal',
    active: 'bg-bg-primary-minimal',
    disabled: 'bg-neutrals-transparent border-fg-minimal text-fg-subtle icon-fg-subtle',
  },
  tertiary: {
    base: 'bg-bg-layer-two border-neutrals-transparent text-fg-default icon-fg-default',
    hover: 'bg-bg-layer-three',
    active: 'bg-bg-layer-three',
    disabled: 'bg-bg-layer-two border-neutrals-transparent text-fg-subtle icon-fg-subtle',
  },
  minimal: {
    base: 'bg-neutrals-transparent border-neutrals-transparent text-fg-primary icon-fg-primary',
    hover: 'bg-bg-layer-two',
    active: 'bg-bg-layer-two',
    disabled: clearDisabled,
  },
  destructive: {
    base: 'bg-status-negative border-neutrals-transparent text-status-negative-minimal icon-status-negative-minimal',
    hover: 'bg-status-negative-strong',
    active: 'bg-status-negative-strong',
    disabled: filledDisabled,
  },
  skeleton: { base: 'bg-bg-layer-three text-neutrals-transparent icon-neutrals-transparent' },
  base: {
    base: 'bg-neutrals-transparent border-neutrals-transparent text-fg-default icon-fg-default',
    hover: 'bg-bg-layer-two',
    active: 'bg-bg-layer-two',
    disabled: clearDisabled,
  },
  // The surface behind a ghost is a picture, so its icons don't follow the mode.
  ghost: { base: 'icon-fg-global-white', disabled: 'icon-fg-subtle' },
};

/**
 * Both modes and all four themes point at the same `rows` object, so changing an entry in place
 * would change it everywhere.
 */
const bothModes: ModeTable = { light: rows, dark: rows };

export const typeByModeAndTheme: Record<ButtonThemeName, ModeTable> = {
  vrn: bothModes,
  bq: bothModes,
  quenmark: bothModes,
  vrnOrlenza: bothModes,
};

/**
 * Only primary and secondary have rows here; a look-up of another type gives undefined.
 */
const loyalty: Partial<Record<ButtonType, StateClassEntry>> = {
  primary: {
    base: 'bg-rewards-gold border-neutrals-transparent text-fg-global-black icon-fg-global-black',
    hover: 'bg-brand-vrn-light-gold',
    active: 'bg-brand-vrn-light-gold',
    disabled: filledDisabled,
  },
  secondary: {
    base: 'bg-neutrals-transparent border-rewards-gold text-fg-default icon-fg-default',
    hover: 'bg-highlight-accent-minimal',
    active: 'bg-highlight-accent-minimal',
    disabled: 'bg-neutrals-transparent border-fg-minimal text-fg-subtle icon-fg-subtle',
  },
};

const pill: Partial<Record<ButtonType, StateClassEntry>> = {
  primary: {
    base: 'bg-bg-layer-two border-neutrals-transparent text-fg-default icon-fg-default',
    hover: 'bg-bg-layer-three',
    active: 'bg-bg-layer-three',
    disabled: 'bg-bg-layer-two border-neutrals-transparent text-fg-subtle icon-fg-subtle',
  },
};

/**
 * Keyed by plain text, so the compiler doesn't catch a misspelt variant name.
 */
export const variantThemes: Record<string, ModeTable> = {
  loyalty: { light: loyalty, dark: loyalty },
  pill: { light: pill, dark: pill },
};

/** The state forms ("hover:bg-…") that the button table puts together when it loads. */
export const buttonStateClasses = (): string[] => {
  // Themes share their rows, so the same classes come by many times; the set keeps one of each.
  const found = new Set<string>();
  for (const table of [...Object.values(typeByModeAndTheme), ...Object.values(variantThemes)]) {
    for (const entries of Object.values(table)) {
      for (const entry of Object.values(entries)) {
        // The resting classes are left out because they carry no state prefix.
        for (const state of ['hover', 'active', 'disabled'] as const) {
          // Icon colours are listed as text colours: "text-fg-subtle icon-fg-subtle" under
          // disabled gives "disabled:text-fg-subtle" twice, kept once. A state without classes, as
          // in the skeleton row, adds nothing.
          for (const name of entry[state]?.split(' ') ?? []) found.add(`${state}:${name.replace('icon-', 'text-')}`);
        }
      }
    }
  }
  return [...found].sort();
};
