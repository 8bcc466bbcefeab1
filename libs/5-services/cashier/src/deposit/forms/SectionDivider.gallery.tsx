/*
 * Registers SectionDivider for the UI gallery with a sample label, 340 wide.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { SectionDivider } from './SectionDivider';

export const gallery: GalleryEntry = {
  name: 'SectionDivider',
  component: SectionDivider,
  props: { label: 'Card details' },
  width: 340,
};
