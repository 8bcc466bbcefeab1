/*
 * Shows the number in the gallery at 1234.5, by default, as an integer and large.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { AnimatedNumber } from './AnimatedNumber';

export const gallery: GalleryEntry = {
  name: 'AnimatedNumber',
  component: AnimatedNumber,
  props: { value: 1234.5 },
  states: { whole: { format: 'integer' }, large: { variant: 'heading', size: 'xl-bold' } },
};
