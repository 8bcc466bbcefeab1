/*
 * Lays out the scoreboard of a match: the names of its columns, a value for each, a closing total
 * and the column now in play. Periods count from 1 while columns count from 0. The header function
 * takes its number of columns from the caller, who should pass the length of the extracted scores
 * so that the two rows line up.
 */
import { SPORT } from '../api/sports';
import { playsHalves } from './clocks';
import { getPeriodValue, type LiveEventData, type LiveScoreEntry, type Maybe } from './liveEventData';

export const isCollegeSport = (competitionName: Maybe<string>): boolean => /ncaa|college/i.test(competitionName ?? '');

/** How many periods a match has without extra time. */
export function getPeriodsForCompetition(competitionName = '', sportId = '', record?: Maybe<LiveEventData>): number {
  if (sportId === SPORT.SOCCER || (sportId === SPORT.BASKETBALL && playsHalves(competitionName))) return 2;
  // Until the record tells the length of the match, three sets are assumed.
  if (sportId === SPORT.TENNIS) return record?.setsPerMatch ?? 3;
  if (sportId === SPORT.HOCKEY) return 3;
  return sportId === SPORT.BASEBALL ? 9 : 4;
}

function periodHeader(period: number, sportId: string, competitionName: string, regulation: number): string {
  // With four quarters, period 4 is Q4, period 5 is OT and period 6 is OT2.
  const upTo = (last: number, letter = '') =>
    period <= last ? `${letter}${period}` : period === last + 1 ? 'OT' : `OT${period - last}`;
  switch (sportId) {
    case SPORT.FOOTBALL:
      return upTo(4, 'Q');
    case SPORT.BASKETBALL:
      return playsHalves(competitionName) ? upTo(2, 'H') : upTo(4, 'Q');
    case SPORT.HOCKEY:
      return upTo(3);
    case SPORT.SOCCER:
      // Period 5 and anything beyond it fall off the list and become PK.
      return ['H1', 'H2', 'ET1', 'ET2'][period - 1] ?? 'PK';
    case SPORT.BASEBALL:
    case SPORT.TENNIS:
      return String(period);
    default:
      return upTo(regulation);
  }
}

/**
 * regulation is used just for sports without a case in periodHeader; the others bring their own
 * number.
 */
export const getPeriodHeaders = (sportId: string, competitionName: Maybe<string>, count: number, regulation = 4) =>
  Array.from({ length: count }, (_, index) => periodHeader(index + 1, sportId, competitionName ?? '', regulation));

/** One value for each column of the scoreboard, null for a period that has no score yet. */
export function extractPeriodScores(
  entry: Maybe<LiveScoreEntry>,
  sportId: string,
  competitionName: Maybe<string>,
  record: Maybe<LiveEventData>,
): (number | null)[] | undefined {
  // ?? keeps a score of 0 and turns only a missing one into null.
  const columns = (count: number, scoreIn: (period: number) => number | undefined) =>
    Array.from({ length: count }, (_, index) => scoreIn(index + 1) ?? null);
  const regulation = getPeriodsForCompetition(competitionName ?? '', sportId, record);

  if (sportId === SPORT.TENNIS) {
    const sets = entry?.setPoints ?? [];
    const current = record?.currentSet ?? 0;
    // With neither a set score nor a current set there is nothing to draw, not even empty columns.
    if (sets.length === 0 && current === 0) return undefined;
    // The set in play may have no points yet, so its number counts towards the width as well.
    return columns(Math.max(regulation, current, sets.length), (n) => sets.find(({ set }) => set === n)?.points);
  }
  const periods = entry?.periods ?? [];
  if (periods.length === 0) return undefined;
  // Baseball goes by the inning reached, which may be ahead of the scores: in inning 11 with one
  // score the board has max(9, 11) = 11 columns. Other sports go by the highest period in the
  // entry.
  const reached = sportId === SPORT.BASEBALL ? [record?.inning?.number ?? 0] : periods.map(({ period }) => period);
  // Looked up by number and not by position, so gaps or a different order in the feed do no harm.
  return columns(Math.max(regulation, ...reached), (n) => periods.find(({ period }) => period === n)?.score);
}

/** Runs, hits and errors; a tennis game's points; else the total. */
export function extractSummaryScores(entry: Maybe<LiveScoreEntry>, sportId: string): (number | string)[] | undefined {
  if (!entry) return undefined;
  if (sportId === SPORT.BASEBALL) return [entry.runs ?? 0, entry.hits ?? 0, entry.errors ?? 0];
  if (sportId === SPORT.TENNIS) return [String(entry.gamePoints ?? 0)];
  // A period without a score adds 0, but an entry without periods gives undefined rather than a
  // total of 0.
  return entry.periods?.length ? [entry.periods.reduce((sum, { score = 0 }) => sum + score, 0)] : undefined;
}

/**
 * Period 2 of a live match gives index 1; before play, or in any status but 'live', no column is
 * active.
 */
export function deriveActiveColumnIndex(record: Maybe<LiveEventData>, sportId: string, status: Maybe<string>) {
  const period = getPeriodValue(record, sportId);
  return status === 'live' && period > 0 ? period - 1 : null;
}
