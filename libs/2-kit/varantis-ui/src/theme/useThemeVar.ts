import { resolveRawColor } from './resolveRawColor';
import { useVUITheme } from './useVUITheme';

/** The current theme's value of a colour variable ("--color-fg-default"); nothing for an unknown one. */
export const useThemeVar = (name: string): string | undefined => {
  const { theme } = useVUITheme();
  return resolveRawColor(name, '', theme) || undefined;
};
