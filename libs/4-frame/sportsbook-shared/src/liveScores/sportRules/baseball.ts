/*
 * Supplies the rules for a sport that is counted in innings and has no game clock, so the inning's
 * label stands where others show the time. Inning, bases and count all come from the record's
 * inning object, and the side at bat is found through the score entries.
 */
import type { LiveEventData } from '../liveEventData';
import { ordinal } from './gameClock';
import { scoresByPeriod, sideScore } from './scores';
import { CARD_HEIGHT, PAGED_HEIGHT, type SportRules } from './types';

/** The feed doesn't name the half of an inning: it is the top while the visitors bat. */
function label({ inning, scores }: LiveEventData): string {
  // With the visitors in possession in inning 7 this leads to "Top 7th"; if no entry has
  // possession, to "7th".
  const batting = scores?.find(({ possession }) => possession)?.role;
  const half = batting === 'ROLE_AWAY' ? 'Top ' : batting === 'ROLE_HOME' ? 'Bottom ' : '';
  return `${half}${ordinal(inning?.number ?? 0)}`;
}

export const baseball: SportRules = {
  period: ({ inning }) => inning?.number,
  regulation: () => 9,
  header: String,
  label,
  // An inning of 0 or none gives undefined, so "0th" or the like can't appear.
  clock: (record) => (record.inning?.number ? label(record) : undefined),
  hasGameTime: false,
  score: sideScore,
  periodScores(entry, record) {
    const innings = scoresByPeriod(entry);
    // The inning reached goes along because the scores alone may end before it.
    return innings && { ...innings, reached: record?.inning?.number ?? 0 };
  },
  summary: ({ runs = 0, hits = 0, errors = 0 }) => [runs, hits, errors],
  play({ inning }) {
    // Bases and count are shown together or not at all; single flags or figures that are missing
    // become false or 0.
    if (!inning?.onBase || !inning.count) return {};
    const { firstBaseOccupied = false, secondBaseOccupied = false, thirdBaseOccupied = false } = inning.onBase;
    const { balls = 0, strikes = 0, outs = 0 } = inning.count;
    return {
      onBase: { first: firstBaseOccupied, second: secondBaseOccupied, third: thirdBaseOccupied },
      batterCount: { balls, strikes },
      outs,
    };
  },
  pagedHeight: PAGED_HEIGHT,
  cardHeight: CARD_HEIGHT,
};
