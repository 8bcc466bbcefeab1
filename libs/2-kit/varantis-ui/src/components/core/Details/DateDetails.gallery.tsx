/*
 * Shows DateDetails by orientation and variant, without its mode, and adds a state whose date is
 * empty.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { DateDetails, dateDetailsStyles } from './DateDetails';

const { orientation, variant } = dateDetailsStyles.variants;

export const gallery: GalleryEntry = {
  name: 'DateDetails',
  component: DateDetails,
  variants: { orientation, variant },
  props: { date: '2026-09-10T20:20:00Z' },
  states: { 'no date': { date: '' } },
};
