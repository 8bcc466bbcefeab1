import { Uniwind } from 'uniwind';
import { registerThemes } from './registerThemes';
import { DEFAULT_THEME, type ThemeKey } from './themeKeys';

let appTheme: ThemeKey = DEFAULT_THEME;

/** Switches the whole app; nothing is mounted again, classes and hooks follow by themselves. */
export const setTheme = (theme: ThemeKey): void => {
  registerThemes();
  appTheme = theme;
  if (Uniwind.currentTheme !== theme) Uniwind.setTheme(theme);
};

/** Puts the app's theme back after something else has switched the styling engine. */
export const syncTheme = (): void => setTheme(appTheme);
