/*
 * Shows the loading skeleton in the gallery at a width of 358, with one state for each listed
 * type.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { MarketTemplateSkeleton } from './MarketTemplateSkeleton';

export const gallery: GalleryEntry = {
  name: 'MarketTemplateSkeleton',
  component: MarketTemplateSkeleton,
  width: 358,
  states: Object.fromEntries(['standard', 'stacked', 'scrollable', 'slider'].map((type) => [type, { type }])),
};
