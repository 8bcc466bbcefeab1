/*
 * Holds the placeholder's classes; without a rounded value no rounding class is added.
 */
import { tv } from '../../../styling/tv';

export const SkeletonStyles = tv({
  base: 'vui__skeleton bg-bg-layer-three overflow-hidden',
  variants: {
    rounded: { none: '', sm: 'rounded-sm', md: 'rounded-md', lg: 'rounded-lg', full: 'rounded-full' },
  },
});
