/*
 * Shows a parlay's legs in the gallery, narrow enough to make a long name wrap.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { type Leg, Legs } from '.';

/**
 * A spread with a description, a leg without one, and a long name with a filled dot.
 */
const legs: Leg[] = [
  { selectionDisplayName: 'Port Calder Mariners -3.5', description: 'Spread' },
  { selectionDisplayName: 'Over 47.5 total points' },
  { selectionDisplayName: 'Dario Kessel to score a touchdown in each half of the game', bulletType: 'filled' },
];

/**
 * With `visibleCount` at 2 the second leg becomes the last, and the line ends there.
 */
export const gallery: GalleryEntry = {
  name: 'Legs',
  component: Legs,
  width: 280,
  props: { legs },
  states: {
    'bold and wide': { boldText: true, legSpacing: 'md' },
    'struck through': { strikethrough: true, visibleCount: 2 },
    'no bullets': { hideBullet: true },
  },
};
