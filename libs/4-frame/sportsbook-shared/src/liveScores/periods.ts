import type { LiveEventData, LiveScoreEntry, Maybe } from './liveEventData';
import { rulesOf } from './sportRules';

export const isCollegeSport = (competitionName: Maybe<string>): boolean => /ncaa|college/i.test(competitionName ?? '');

/** The number of the current period, 0 before play. */
export const getPeriodValue = (record: Maybe<LiveEventData>, sportId?: Maybe<string>): number =>
  (record && rulesOf(sportId).period(record)) ?? 0;

/** How many periods a match has without extra time. */
export const getPeriodsForCompetition = (competitionName = '', sportId = '', record?: Maybe<LiveEventData>): number =>
  rulesOf(sportId).regulation(competitionName, record);

export const getPeriodHeaders = (sportId: string, competitionName: Maybe<string>, count: number, regulation = 4) =>
  Array.from({ length: count }, (_, index) => rulesOf(sportId).header(index + 1, competitionName ?? '', regulation));

/** One value for each column of the scoreboard, null for a period that has no score yet. */
export function extractPeriodScores(
  entry: Maybe<LiveScoreEntry>,
  sportId: string,
  competitionName: Maybe<string>,
  record: Maybe<LiveEventData>,
): (number | null)[] | undefined {
  const { periodScores, regulation } = rulesOf(sportId);
  const columns = periodScores(entry, record);
  if (!columns) return undefined;
  const count = Math.max(regulation(competitionName ?? '', record), columns.reached);
  return Array.from({ length: count }, (_, index) => columns.scoreIn(index + 1) ?? null);
}

/** Runs, hits and errors; a tennis game's points; else the total. */
export const extractSummaryScores = (entry: Maybe<LiveScoreEntry>, sportId: string): (number | string)[] | undefined =>
  entry ? rulesOf(sportId).summary(entry) : undefined;

export function deriveActiveColumnIndex(record: Maybe<LiveEventData>, sportId: string, status: Maybe<string>) {
  const period = getPeriodValue(record, sportId);
  return status === 'live' && period > 0 ? period - 1 : null;
}
