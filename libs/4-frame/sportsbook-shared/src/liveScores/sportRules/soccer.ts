/*
 * Tells the score of a match of halves, with extra time and penalties after them. `label` reads
 * the phase, and `clock` passes the same label on, so the two can't disagree about the period.
 */
import type { LiveEventData } from '../liveEventData';
import { HALFTIME, withClock } from './gameClock';
import { scoresByPeriod, sideScore, totalOfPeriods } from './scores';
import type { SportRules } from './types';

/** The feed's phase decides, and where it sends none, the period's number. */
function label({ strPeriod, period = 0, gameTime }: LiveEventData): string {
  switch (strPeriod) {
    case 'HALF_TIME':
      return HALFTIME;
    case 'FIRST_HALF':
      // At 45:00 exactly, or without seconds, the first half reads as halftime; 45:01 gives "H1"
      // again.
      return period === 1 && gameTime?.minutes === 45 && !gameTime.seconds ? HALFTIME : 'H1';
    case 'SECOND_HALF':
      return 'H2';
    case 'EXTRA_TIME_FIRST_HALF':
    case 'EXTRA_TIME_SECOND_HALF':
      return 'ET';
    default:
      return period > 2 ? 'ET' : `H${period}`;
  }
}

export const soccer: SportRules = {
  period: ({ period }) => period,
  regulation: () => 2,
  // Period 1 reads index 0 and 4 gives "ET2"; 5 is past the list and gives "PK".
  header: (period) => ['H1', 'H2', 'ET1', 'ET2'][period - 1] ?? 'PK',
  label,
  clock: (record) => withClock(record, record.period, label(record)),
  hasGameTime: true,
  score: sideScore,
  periodScores: scoresByPeriod,
  summary: totalOfPeriods,
  play({ scores: [first, second] = [] }) {
    // One side with scorers is enough, but both entries must be there.
    if (!first || !second || !(first.scorers?.length || second.scorers?.length)) return {};
    return { goalScorers: { competitor1: first.scorers?.join('\n'), competitor2: second.scorers?.join('\n') } };
  },
  // With two lines of scorers.
  pagedHeight: 146,
  cardHeight: 144,
};
