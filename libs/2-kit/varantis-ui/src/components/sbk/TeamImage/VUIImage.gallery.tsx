/*
 * Samples of VUIImage name strings: one team, two teams joined by "@", an icon, and an unknown
 * team.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { VUIImage } from './VUIImage';

export const gallery: GalleryEntry = {
  name: 'VUIImage',
  component: VUIImage,
  props: { name: 'team###Portland Axemen###nfl' },
  states: {
    'match-up': { name: 'team###Portland Axemen###nfl@team###Tulsa Twisters###nfl' },
    icon: { name: 'icon###icon_sports_soccer' },
    'unknown team': { name: 'team###Riverside Harriers###nfl' },
  },
};
