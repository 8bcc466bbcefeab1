/*
 * Lists Description for the gallery with its size variants, and one state that passes a hex colour
 * instead of a class.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Description } from '.';
import { DescriptionStyles } from '.';

export const gallery: GalleryEntry = {
  name: 'Description',
  component: Description,
  variants: DescriptionStyles.variants,
  props: { description: 'We only use it to sign you in.' },
  surfaces: { 'raw colour': 'bg-neutrals-white' },
  states: { 'raw colour': { textColor: '#c2410c' } },
};
