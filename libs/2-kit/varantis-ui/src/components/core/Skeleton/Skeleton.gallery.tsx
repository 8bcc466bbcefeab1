/*
 * Shows the placeholder block in each variant of its styles, standing still, and as a circle,
 * which needs equal sides besides full rounding.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Skeleton } from './Skeleton';
import { SkeletonStyles } from './skeletonStyles';

export const gallery: GalleryEntry = {
  name: 'Skeleton',
  component: Skeleton,
  variants: SkeletonStyles.variants,
  props: { width: 160, height: 32 },
  states: { still: { animation: false }, circle: { width: 40, height: 40, rounded: 'full' } },
};
