/*
 * Gallery entry that shows the label in its style variants with a sample text.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Label } from './Label';
import { LabelStyles } from './LabelStyles';

export const gallery: GalleryEntry = {
  name: 'Label',
  component: Label,
  variants: LabelStyles.variants,
  props: { label: 'Email Address' },
};
