import { getThemeMode, resolveRawColor, useVUITheme } from '@varantis/ui/theme';
import { DefaultTheme } from 'expo-router';

/** Every navigator paints this below its pages; the router's own theme is light grey in any appearance. */
export function useNavigationTheme(): typeof DefaultTheme {
  const { theme } = useVUITheme();
  return {
    ...DefaultTheme,
    dark: getThemeMode(theme) === 'dark',
    colors: { ...DefaultTheme.colors, background: resolveRawColor('bg-base', 'transparent', theme) },
  };
}
