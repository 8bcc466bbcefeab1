/*
 * Supplies the rules for a sport of three periods, with the clock text built from the label and
 * the time left, as in "2ND | 05:00".
 */
import type { LiveEventData } from '../liveEventData';
import { ordinal, OVERTIME, periodHeader, withClock } from './gameClock';
import { scoresByPeriod, sideScore, totalOfPeriods } from './scores';
import { CARD_HEIGHT, PAGED_HEIGHT, type SportRules } from './types';

/**
 * Periods 4 and 5 are both OT here, while header calls the fifth OT2.
 */
const label = ({ period = 0 }: LiveEventData) => (period > 3 ? OVERTIME : ordinal(period).toUpperCase());

export const iceHockey: SportRules = {
  period: ({ period }) => period,
  regulation: () => 3,
  header: (period) => periodHeader(period, 3),
  label,
  clock: (record) => withClock(record, record.period, label(record)),
  hasGameTime: true,
  score: sideScore,
  periodScores: scoresByPeriod,
  summary: totalOfPeriods,
  play: () => ({}),
  pagedHeight: PAGED_HEIGHT,
  cardHeight: CARD_HEIGHT,
};
