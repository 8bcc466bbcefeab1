/*
 * Shows one card's barcode, at its default size and held to a width of 160.
 */
import type { GalleryEntry } from '../../../gallery';
import { Barcode } from './Barcode';

export const gallery: GalleryEntry = {
  name: 'Barcode',
  component: Barcode,
  props: { value: '2700041188', accessibilityLabel: 'Barcode of card 2700041188' },
  states: { 'in little room': { maxWidth: 160, height: 60 } },
  width: 340,
};
