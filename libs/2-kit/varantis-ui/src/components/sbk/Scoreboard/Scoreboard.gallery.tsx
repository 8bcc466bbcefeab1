/*
 * Describes Scoreboard for the gallery, taking the sizes from its own style variants. Null entries
 * show as dots for periods without a score; the tennis state passes no period headers, so
 * buildColumns numbers them, and blanks the summary's.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { buildColumns } from './columns';
import { Scoreboard } from './Scoreboard';
import { ScoreboardStyles } from './useScoreboard';

export const gallery: GalleryEntry = {
  name: 'Scoreboard',
  component: Scoreboard,
  variants: ScoreboardStyles.variants,
  props: {
    periodColumns: buildColumns([10, 7, 3, null], [3, 14, 0, null], false, ['Q1', 'Q2', 'Q3', 'Q4']),
    summaryColumns: buildColumns([20], [17], true, ['T']),
    activeColumnIndex: 2,
  },
  states: {
    tennis: {
      periodColumns: buildColumns([{ v: 7, sup: 7 }, 3, null], [{ v: 6, sup: 4 }, 2, null]),
      summaryColumns: buildColumns(['40'], ['AD'], true, ['']),
      activeColumnIndex: 1,
    },
  },
};
