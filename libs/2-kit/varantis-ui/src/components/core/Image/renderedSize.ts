/*
 * Works out the box of a picture from the wanted size and, where known, its natural shape.
 */
import type { ResolvedImage } from './resolveImage';
import { sizeStyles } from './sizes';

interface RenderedSize {
  width?: number | 'auto';
  height?: number;
}

// Wordmarks served as files: their shape is only known once they have loaded.
const WIDE = ['_wordmark', '_lockup'];

export const getRenderedSize = (
  size: unknown,
  name: string | undefined,
  natural: Pick<ResolvedImage, 'intrinsicWidth' | 'intrinsicHeight'>,
): RenderedSize => {
  // Reports a wrong size and gives an empty box instead of throwing.
  if (typeof size === 'object' && size !== null) {
    console.error('VUI Image [Icon]: `size` cannot be an object.');
    return {};
  }
  const { width, height } = sizeStyles((size as string | number | undefined) ?? 'md').sizeMap;
  const { intrinsicWidth, intrinsicHeight } = natural;
  if (intrinsicWidth && intrinsicHeight) {
    if (intrinsicWidth === intrinsicHeight || width === undefined) return { width, height };
    // The width is kept and the height follows: 60 by 20 at width 90 gives 90 * 20 / 60 = 30.
    return { width, height: Math.round((width * intrinsicHeight) / intrinsicWidth) };
  }
  return { width: WIDE.some((mark) => name?.includes(mark)) ? 'auto' : width, height };
};
