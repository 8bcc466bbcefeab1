/*
 * Gives components a colour resolver bound to the current theme, whose identity changes only with
 * that theme, so it can serve as a hook dependency.
 */
import { useCallback } from 'react';
import { resolveRawColor } from './resolveRawColor';
import { useVUITheme } from './useVUITheme';

export const useResolveRawColor = () => {
  const { theme } = useVUITheme();
  return useCallback((name?: string | null, fallback?: string) => resolveRawColor(name, fallback, theme), [theme]);
};
