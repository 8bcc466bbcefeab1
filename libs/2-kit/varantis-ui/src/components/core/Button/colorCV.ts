/*
 * Turns the colour and typography tables into rows for the button's style table, each with the
 * props it asks for and the classes it gives to the slots. Theme colours, variant colours and
 * label type are generated apart, by walking themes or variants, modes and types. It runs once
 * when the module loads: a theme added to the colour table gets its rows without an edit here, but
 * a change to the tables at run time has no effect.
 */
import { typeByModeAndTheme, variantThemes, type ButtonType } from '../../../theme/tables/buttonColors';
import { buttonTokens, type ButtonTokenTable } from '../../../theme/tables/buttonTokens';
import { getThemeMode, type ThemeMode, themes } from '../../../theme/themeKeys';
import { type ClassSet, getButtonClasses, getButtonDisabledClasses } from './buttonClasses';
import { type CompoundRow, wrapper } from './rows';

const MODES: ThemeMode[] = ['light', 'dark'];

/**
 * With `withDescription` the description takes the label's colour; the variant rows leave it out.
 */
const slots = ({ container, text, icon }: ClassSet, withDescription: boolean): CompoundRow['class'] => ({
  vui__button_wrapper: container,
  vui__button_text: text,
  ...(withDescription && { vui__button_description: text }),
  vui__button_icon_left: icon,
  vui__button_icon_right: icon,
});

const typesOf = (table: typeof variantThemes, source: string, mode: ThemeMode) =>
  Object.keys(table[source]?.[mode] ?? {}) as ButtonType[];

/** Pressed looks of the status buttons, and the skeleton in dark mode. */
export const miscCV: CompoundRow[] = [
  wrapper('bg-status-positive-strong text-status-positive-subtle', { status: 'completed', isPressed: true }),
  wrapper('bg-status-alert-subtle text-status-alert-strong', { status: 'alert', isPressed: true }),
  wrapper('bg-status-negative-strong text-status-negative-subtle', { status: 'destructive', isPressed: true }),
  wrapper('dark:bg-silver-dark-500', { type: 'skeleton' }),
];

/** Colours per theme; a status brings its own, so these rows ask that none is set. */
export const themeCV: CompoundRow[] = Object.keys(typeByModeAndTheme).flatMap((theme) =>
  MODES.flatMap((mode) =>
    typesOf(typeByModeAndTheme, theme, mode).flatMap((type) => {
      const source = { source: theme, mode, type };
      const whenDisabled = getButtonDisabledClasses(source);
      const conditions = { theme, mode, type, status: null };
      // A type with disabled classes gets two rows that never match together. Without them the
      // single row has no `disabled` condition and serves both states.
      const enabled = {
        ...conditions,
        ...(whenDisabled && { disabled: false }),
        class: slots(getButtonClasses(source), true),
      };
      return whenDisabled ? [enabled, { ...conditions, disabled: true, class: slots(whenDisabled, true) }] : [enabled];
    }),
  ),
);

/**
 * The generated rows ask for neither theme nor `disabled`; a variant's disabled classes are added
 * later, by `createLook`.
 */
export const variantCV: CompoundRow[] = [
  ...Object.keys(variantThemes).flatMap((variant) =>
    MODES.flatMap((mode) =>
      typesOf(variantThemes, variant, mode).map((type) => ({
        variant,
        mode,
        type,
        class: slots(getButtonClasses({ source: variant, mode, type }), false),
      })),
    ),
  ),
  {
    variant: 'pill',
    type: 'primary',
    selected: true,
    class: { vui__button_wrapper: 'bg-layer-three border-fg-primary', vui__button_text: 'text-fg-default' },
  },
  { variant: 'pill', class: { vui__button_inner: 'min-h-5' } },
];

/** "vrn-orlenza-light" is the theme "vrnOrlenza" in the mode "light"; nothing without a mode. */
export const parseThemeKey = (key: string): { theme: string; mode: ThemeMode } | undefined => {
  const found = /^(.+)-(light|dark)$/.exec(key);
  if (!found?.[1]) return undefined;
  // The name has to come out as the style table's `theme` axis spells it, or its rows would match
  // nothing.
  return { theme: found[1].replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase()), mode: getThemeMode(key) };
};

export const createTypographyVariants = (
  keys: readonly string[],
  tokens: Record<string, ButtonTokenTable | undefined>,
): CompoundRow[] =>
  keys.flatMap((key) => {
    const parsed = parseThemeKey(key);
    const table = tokens[key];
    // A key without a mode or without a table is skipped, not an error.
    if (!parsed || !table) return [];
    return (['primary', 'secondary', 'tertiary', 'minimal', 'destructive'] as const).flatMap((type) =>
      (['xs', 'sm', 'md', 'lg'] as const).flatMap((size) => {
        // Only a size with a label in the table gives a row, so a key yields at most 20: five
        // types by four sizes.
        const label = table[type]?.typography?.[size];
        return label ? [{ ...parsed, type, size, class: { vui__button_text: label } }] : [];
      }),
    );
  });

export const typographyCV = createTypographyVariants(themes, buttonTokens);
