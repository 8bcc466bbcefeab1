import { themeNames } from './themeNames.json';

export type ThemeKey =
  | 'vrn-light'
  | 'vrn-dark'
  | 'bq-light'
  | 'bq-dark'
  | 'vrn-orlenza-light'
  | 'vrn-orlenza-dark'
  | 'quenmark-light'
  | 'quenmark-dark';

export type ThemeMode = 'light' | 'dark';

/** The bundler reads the same file, so a theme can't exist in only one of the two places. */
export const themes = themeNames as readonly ThemeKey[];

export const DEFAULT_THEME: ThemeKey = 'vrn-light';

export const isThemeKey = (name: string): name is ThemeKey => (themes as readonly string[]).includes(name);

export const getThemeMode = (theme: string): ThemeMode => (theme.endsWith('dark') ? 'dark' : 'light');

/** The same brand's theme in the wanted mode. */
export const themeInMode = (theme: ThemeKey, mode?: ThemeMode): ThemeKey =>
  mode ? (theme.replace(/(light|dark)$/, mode) as ThemeKey) : theme;
