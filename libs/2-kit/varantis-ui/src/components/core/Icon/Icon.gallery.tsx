/*
 * Shows the icon in the gallery at each known size and under names from several families.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { sizePixels } from '../Image/sizes';
import { Icon } from './Icon';

const names = [
  'icon_ui_warning',
  'ui_chevron-down',
  'icon_ui_boost',
  'icon_sports_football',
  'flag_canada',
  'brand_cc_visa_color',
  'brand_mlb',
];

/**
 * Each listed name becomes a state called after itself, at size "xl"; states that need more follow
 * by hand.
 */
export const gallery: GalleryEntry = {
  name: 'Icon',
  component: Icon,
  variants: { size: sizePixels },
  props: { name: 'icon_ui_trophy', color: 'fg-primary', accessibilityLabel: 'Trophy' },
  states: {
    ...Object.fromEntries(names.map((name) => [name, { name, size: 'xl' }])),
    team: { name: 'team###Portland Axemen###nfl', size: 'xl' },
    bases: { name: 'icon_ui_baseball_diamond', size: 'xl', options: { first: true } },
  },
};
