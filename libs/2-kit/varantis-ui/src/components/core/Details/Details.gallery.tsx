/*
 * Shows the Details line in the gallery with one state per preset.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { detailPresets } from './detailPresets';
import type { DetailPreset } from './detailPresets';
import { Details } from './Details';
import { detailsStyles } from './detailsStyles';

/**
 * Read from the preset table, so a new preset gets its state without a change here.
 */
const presets = Object.keys(detailPresets) as DetailPreset[];

/**
 * Each state adds a second item, 'Next', to show how the preset meets its neighbour.
 */
export const gallery: GalleryEntry = {
  name: 'Details',
  component: Details,
  variants: detailsStyles.variants,
  props: { list: [{ type: 'live' }, { tag: '3rd' }, { tag: '12:04' }] },
  states: Object.fromEntries(
    presets.map((type) => [
      type,
      { list: [{ type, tag: type === 'men-on-base' ? '' : 'Item', date: '2026-09-10T20:20:00Z' }, { tag: 'Next' }] },
    ]),
  ),
  width: 320,
};
