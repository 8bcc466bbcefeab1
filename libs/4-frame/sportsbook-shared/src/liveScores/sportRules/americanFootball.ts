/*
 * Supplies the rules for a sport played in four quarters, read from the record's quarter field.
 * The label feeds the clock text, which joins the two with a space, as in "Q3 05:00".
 */
import { COMPETITIONS } from '../../api/sports';
import type { LiveEventData } from '../liveEventData';
import { clockOf, HALFTIME, hasRunOut, OVERTIME, periodHeader, withClock } from './gameClock';
import { scoresByPeriod, sideScore, totalOfPeriods } from './scores';
import { CARD_HEIGHT, PAGED_HEIGHT, type SportRules } from './types';

function label(record: LiveEventData, competitionName: string): string {
  const { quarter = 0 } = record;
  // Quarter 6 is OT2 under the exact NCAAF name and plain OT anywhere else.
  if (quarter > 4) return competitionName === COMPETITIONS.FOOTBALL.NCAAF ? `${OVERTIME}${quarter - 4}` : OVERTIME;
  return quarter === 2 && hasRunOut(record) ? HALFTIME : `Q${quarter}`;
}

export const americanFootball: SportRules = {
  period: ({ quarter }) => quarter,
  regulation: () => 4,
  header: (period) => periodHeader(period, 4, 'Q'),
  label,
  clock(record, competitionName) {
    // The label also tells the overtimes apart: plain OT keeps its clock, while a numbered one is
    // returned alone, and only if the record has a clock.
    const quarter = label(record, competitionName);
    // College overtime is played without a clock.
    if (quarter !== OVERTIME && quarter.startsWith(OVERTIME)) return clockOf(record) && quarter;
    return withClock(record, record.quarter, quarter, ' ');
  },
  hasGameTime: true,
  score: sideScore,
  periodScores: scoresByPeriod,
  summary: totalOfPeriods,
  play({ redZone, downAndDistance, fieldPosition }) {
    // A redZone of false passes this check: the yard line and the down are still shown, and just
    // the redZone field is left out.
    if (!downAndDistance || !fieldPosition || redZone == null) return {};
    return { ...(redZone && { redZone: fieldPosition }), yardLine: fieldPosition, downAndDistance };
  },
  pagedHeight: PAGED_HEIGHT,
  cardHeight: CARD_HEIGHT,
};
