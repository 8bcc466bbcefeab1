/*
 * Supplies the rules for a sport played in quarters or, in competitions that playsHalves
 * recognises, in two halves. Label, header and regulation each ask that same test, so they change
 * format together.
 */
import type { LiveEventData } from '../liveEventData';
import { HALFTIME, hasRunOut, OVERTIME, periodHeader, withClock } from './gameClock';
import { scoresByPeriod, sideScore, totalOfPeriods } from './scores';
import { CARD_HEIGHT, PAGED_HEIGHT, type SportRules } from './types';

/** College women play quarters, so this is narrower than "a college competition". */
const playsHalves = (competitionName: string) => /ncaa basketball|ncaab/i.test(competitionName);

function label(record: LiveEventData, competitionName: string): string {
  const { period = 0 } = record;
  const [letter, regulation] = playsHalves(competitionName) ? (['H', 2] as const) : (['Q', 4] as const);
  // Overtimes are not numbered here, unlike in the header: period 6 of a game in quarters is OT in
  // the label and OT2 over its column.
  if (period > regulation) return OVERTIME;
  // Half of regulation is period 1 with halves and period 2 with quarters, so one comparison finds
  // the break in both formats.
  return period === regulation / 2 && hasRunOut(record) ? HALFTIME : `${letter}${period}`;
}

export const basketball: SportRules = {
  period: ({ period }) => period,
  regulation: (competitionName) => (playsHalves(competitionName) ? 2 : 4),
  header: (period, competitionName) =>
    playsHalves(competitionName) ? periodHeader(period, 2, 'H') : periodHeader(period, 4, 'Q'),
  label,
  clock: (record, competitionName) => withClock(record, record.period, label(record, competitionName)),
  hasGameTime: true,
  score: sideScore,
  periodScores: scoresByPeriod,
  summary: totalOfPeriods,
  // Relies on the state text from label to hold back the last play during the break.
  play: ({ lastPlay }, gameState) => (lastPlay && gameState !== HALFTIME ? { lastScore: lastPlay } : {}),
  pagedHeight: PAGED_HEIGHT,
  cardHeight: CARD_HEIGHT,
};
