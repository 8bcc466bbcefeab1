/*
 * Shows Label in the gallery in the sizes that LabelStyles offers.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Label } from '.';
import { LabelStyles } from '.';

export const gallery: GalleryEntry = {
  name: 'Label',
  component: Label,
  variants: LabelStyles.variants,
  props: { label: 'Email Address' },
};
