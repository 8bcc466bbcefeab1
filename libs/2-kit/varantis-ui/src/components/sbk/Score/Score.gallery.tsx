/*
 * Describes Score for the gallery, with states for a long number, the dot, three tennis figures, a
 * raised tie-break value and the loading box.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Score } from './Score';

export const gallery: GalleryEntry = {
  name: 'Score',
  component: Score,
  variants: { size: { xs: 0, sm: 0, md: 0, lg: 0, xl: 0, '2xl': 0, '3xl': 0 }, variant: { minimal: 0 } },
  props: { score: 24 },
  states: {
    'three digits': { score: 108 },
    'not yet': { score: 'empty' },
    tennis: { sport: 'tennis', score: { set: 1, game: 4, points: '40' } },
    'tie-break': { score: { primary: 7, superscript: 5 } },
    loading: { skeleton: true },
  },
};
