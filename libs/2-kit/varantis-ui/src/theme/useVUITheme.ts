import { useUniwind } from 'uniwind';
import { DEFAULT_THEME, getThemeMode, isThemeKey, type ThemeKey, type ThemeMode } from './themeKeys';

/** The theme in force here: the nearest VUITheme's, else the app's. */
export const useVUITheme = (): { theme: ThemeKey; mode: ThemeMode } => {
  const { theme } = useUniwind();
  // Until start-up has chosen a theme the engine reports its own "light" or "dark".
  const key = isThemeKey(theme) ? theme : getThemeMode(theme) === 'dark' ? 'vrn-dark' : DEFAULT_THEME;
  return { theme: key, mode: getThemeMode(key) };
};
