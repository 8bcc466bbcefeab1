/*
 * Gallery entry that shows LineItem with a sample label and value.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { LineItem } from './LineItem';

export const gallery: GalleryEntry = {
  name: 'LineItem',
  component: LineItem,
  props: { label: 'Paid with', value: 'Visa ending in 4242' },
};
