import { sizeStyles } from '../Image/sizes';
import type { LogoIcon } from './types';

type Size = NonNullable<LogoIcon['size']>;
const SMALLEST_SIGN = 20;

/**
 * What the header draws for a logo. The responsible-gaming mark is a long line of letters: beside
 * the brand's own there is room for its sign only, which has to stay recognisable.
 */
export function logoPicture(name: string | undefined, size: Size): { name?: string; size: Size } {
  if (!name?.includes('responsible_gaming')) return { name, size };
  return { name: 'icon_ui_responsible_gaming', size: Math.max(SMALLEST_SIGN, sizeStyles(size).sizeMap.width ?? 0) };
}
