/*
 * Reads one side's entry as a plain total or period by period, for the sports' rules to share.
 */
import type { LiveScoreEntry, Maybe } from '../liveEventData';
import type { PeriodColumns } from './types';

/**
 * With `||`, 0 points would fall through to `runs`; `??` gives "0".
 */
export const plainScore = (entry: Maybe<LiveScoreEntry>): string | undefined =>
  (entry?.points ?? entry?.runs ?? entry?.goals)?.toString();

export const sideScore = (entry: LiveScoreEntry) => plainScore(entry) ?? null;

/** For sports that tell a score for each period. */
export function scoresByPeriod(entry: Maybe<LiveScoreEntry>): PeriodColumns | undefined {
  const periods = entry?.periods ?? [];
  // Math.max of an empty list would be -Infinity.
  if (periods.length === 0) return undefined;
  return {
    reached: Math.max(...periods.map(({ period }) => period)),
    // Found by number and not by index, so a gap in the periods gives undefined.
    scoreIn: (wanted) => periods.find(({ period }) => period === wanted)?.score,
  };
}

/**
 * A period without a score counts as 0: 7, none and 3 give [10].
 */
export const totalOfPeriods = ({ periods }: LiveScoreEntry) =>
  periods?.length ? [periods.reduce((sum, { score = 0 }) => sum + score, 0)] : undefined;
