import { range, sum } from './dice';
import { bySide, otherSide, type BySide, type Format, type Play, type Script, type Situation } from './scripts';

/** A match at one moment. Prices, scoreboards and results are all read from it. */
export interface MatchState {
  format: Format;
  phase: 'upcoming' | 'live' | 'ended';
  /** 0 before the start. */
  period: number;
  /** How many periods are behind us, with the fraction of this one. */
  progress: number;
  /** Of this period; it stays at its full length during the break that follows. */
  clock?: { playedMs: number; lengthMs: number };
  /** In tennis the score is in sets, and that of a period in games. */
  score: BySide<number>;
  periodScores: BySide<number[]>;
  scoringPlays: Required<Play>['score'][];
  /** When each of them happened, since the start. */
  scoredAtMs: number[];
  situation: Situation;
  /** What each side would score in a whole match, in the book's opinion. */
  expected: BySide<number>;
  /** How much of that falls into each period, where 1 is an equal part. */
  pace: BySide<number[]>;
}

export const beforeStart = (format: Format, expected: BySide<number>, pace: BySide<number[]>): MatchState => ({
  format,
  phase: 'upcoming',
  period: 0,
  progress: 0,
  score: { home: 0, away: 0 },
  periodScores: { home: [], away: [] },
  scoringPlays: [],
  scoredAtMs: [],
  situation: {},
  expected,
  pace,
});

const winsSet = (games: number, against: number) => games === 7 || (games === 6 && against <= 4);

export function stateOfScript(opening: MatchState, script: Script, elapsedMs: number): MatchState {
  const atMs = Math.min(elapsedMs, script.endMs);
  const plays = script.plays.filter((play) => play.atMs <= atMs);
  const last = plays.at(-1);
  const timedPeriod = script.periods.findLast(({ startMs }) => startMs <= atMs);
  const period = timedPeriod ? script.periods.indexOf(timedPeriod) + 1 : (last?.period ?? 1);
  const clock = timedPeriod && {
    playedMs: Math.min(atMs - timedPeriod.startMs, timedPeriod.lengthMs),
    lengthMs: timedPeriod.lengthMs,
  };
  // Between two plays nothing is decided: a running clock alone would move every total's line each few seconds.
  const playedMs = timedPeriod && last?.period === period ? last.atMs - timedPeriod.startMs : 0;
  const scoringPlays = plays.flatMap(({ score }) => score ?? []);
  const periodScores = bySide(() => range(period).map(() => 0));
  for (const play of scoringPlays) periodScores[play.side][play.period - 1]! += play.points;
  return {
    ...opening,
    phase: atMs === script.endMs ? 'ended' : 'live',
    period,
    progress: clock
      ? period - 1 + (clock.playedMs === clock.lengthMs ? 1 : playedMs / clock.lengthMs)
      : (last?.progress ?? 0),
    clock,
    score: bySide((side) =>
      opening.format === 'tennis'
        ? periodScores[side].filter((games, set) => winsSet(games, periodScores[otherSide(side)][set]!)).length
        : sum(periodScores[side]),
    ),
    periodScores,
    scoringPlays,
    scoredAtMs: plays.flatMap((play) => (play.score ? [play.atMs] : [])),
    situation: last?.situation ?? {},
  };
}

/** With points that a test added in a period, or took away from the latest periods that have some. */
export function withCorrection(state: MatchState, period: number, points: BySide<number>): MatchState {
  const periodScores = bySide((side) => {
    const scores = [...state.periodScores[side]];
    let open = points[side];
    for (let index = period - 1; index >= 0; index -= 1) {
      const change = Math.max(open, -scores[index]!);
      scores[index]! += change;
      open -= change;
    }
    return scores;
  });
  return {
    ...state,
    score: bySide((side) => state.score[side] + points[side]),
    periodScores: state.format === 'tennis' ? state.periodScores : periodScores,
  };
}
