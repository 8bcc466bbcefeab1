/*
 * Gives both loading indicators their colour: the variant picks a theme token, and the indicator
 * picks the fallback that is handed over with it.
 */
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { useVUITheme } from '../../../theme/useVUITheme';
import type { LoadingVariant } from './types';

const tokens = { inverse: 'fg-inverse', subtle: 'fg-moderate', default: 'fg-primary' };
const spinnerFallbacks = { inverse: '#FFFFFF', subtle: '#616161', default: '#616161' };
const dotFallbacks = { inverse: '#FFFFFF', subtle: '#616161', default: '#0E774A' };

export function useIndicatorColor(indicator: 'spinner' | 'dot', variant: LoadingVariant = 'default'): string {
  const { theme } = useVUITheme();
  // An unknown variant counts as default: for a dot that is "fg-primary" with the fallback
  // #0E774A.
  const known = variant in tokens ? variant : 'default';
  const fallback = (indicator === 'spinner' ? spinnerFallbacks : dotFallbacks)[known];
  return resolveRawColor(tokens[known], fallback, theme);
}
