/*
 * Builds, once when the module loads, a table of label styles and colours for every theme.
 * tokensOf looks the colour values up in the theme and base tables, and its inner `set` packs them
 * into variables with matching text classes. The result is then read by theme name and button
 * type.
 */
import { type ThemeKey, themes } from '../themeKeys';
import { baseTable } from './baseTable';
import { themeTables } from './themeTables';

type ButtonTokenType = 'primary' | 'secondary' | 'tertiary' | 'minimal' | 'destructive';
export type ButtonStatus = 'pending' | 'completed' | 'alert' | 'destructive';
export type ButtonSize = 'xs' | 'sm' | 'md' | 'lg';

export interface ButtonTokenSet {
  /** The label's class of the type scale per button size. */
  typography?: Partial<Record<ButtonSize, string>>;
  /**
   * Maps names of CSS variables to colour values already resolved for one theme, not to tokens.
   */
  vars?: Record<string, string>;
  /** The class of each colour of `vars`: cheaper to draw with than the colour itself. */
  colorClasses?: Record<string, string>;
}

export type ButtonTokenTable = Record<ButtonTokenType, ButtonTokenSet> & {
  /** They take their colours from what they stand on, but stand beside the others in one row. */
  base?: ButtonTokenSet;
  /**
   * This and `base` carry only typography, so a reader must expect `vars` to be absent.
   */
  ghost?: ButtonTokenSet;
  status?: Partial<Record<ButtonStatus, ButtonTokenSet>>;
};

const typography: Record<ButtonSize, string> = {
  xs: 'body-xs-bold',
  sm: 'body-sm-bold',
  md: 'body-md-bold',
  lg: 'body-lg-bold',
};

const tokensOf = (theme: ThemeKey): ButtonTokenTable => {
  // A theme's own value goes before the shared one; tokens such as fg-global-black are in the base
  // table.
  const color = (token: string) =>
    themeTables[theme].colors[`--color-${token}`] ??
    (baseTable.colors as Record<string, string>)[`--color-${token}`] ??
    '';
  // The classes are keyed by colour value, so when two tokens have the same colour, the later
  // one's class remains.
  const set = (fg: string, pressed = fg): ButtonTokenSet => ({
    typography,
    colorClasses: Object.fromEntries([fg, pressed, 'fg-subtle'].map((token) => [color(token), `text-${token}`])),
    vars: {
      '--btn-fg': color(fg),
      '--btn-fg-hover': color(fg),
      '--btn-fg-pressed': color(pressed),
      '--btn-fg-disabled': color('fg-subtle'),
    },
  });
  return {
    primary: set('fg-on-primary'),
    secondary: set('fg-primary'),
    tertiary: set('fg-default'),
    minimal: set('fg-primary'),
    destructive: set('status-negative-minimal'),
    base: { typography },
    ghost: { typography },
    status: {
      pending: set('fg-moderate'),
      completed: set('status-positive-minimal', 'status-positive-subtle'),
      alert: set('fg-global-black'),
      destructive: set('status-negative-minimal', 'status-negative-subtle'),
    },
  };
};

export const buttonTokens = Object.fromEntries(themes.map((theme) => [theme, tokensOf(theme)])) as Record<
  string,
  ButtonTokenTable
>;
