/*
 * Shows the divider with a colour given by name and with a raw one.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Divider } from './Divider';

export const gallery: GalleryEntry = {
  name: 'Divider',
  component: Divider,
  states: { 'by name': { dividerColor: 'bg-fg-subtle' }, raw: { dividerColor: 'rgba(200,0,0,1)' } },
};
