export { themeFaces } from './tables/faces';
export { resolveRawColor } from './resolveRawColor';
export { setTheme } from './setTheme';
export { getThemeMode, themeInMode, type ThemeKey } from './themeKeys';
export { useResolveRawColor } from './useResolveRawColor';
export { useThemeSyncOnFocus } from './useThemeSyncOnFocus';
export { useThemeVar } from './useThemeVar';
export { useVUITheme } from './useVUITheme';
export { VUITheme } from './VUITheme';
