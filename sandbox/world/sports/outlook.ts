import { sum } from './dice';
import { bellBelow, chanceAbove, chanceBetween, minus, plus, type Forecast } from './forecast';
import type { MatchState } from './matchState';
import { otherSide, RULES, type BySide, type Side } from './scripts';

/** The first and the last period that count. Without one, the whole match counts, overtime included. */
export type Span = readonly [first: number, last: number];

/** What a side's score in a span has still to come, as a share of that in a whole match. */
export function shareLeft({ format, phase, progress, pace }: MatchState, side: Side, span?: Span): number {
  if (phase === 'ended') return 0;
  const { periods } = RULES[format];
  const [first, last] = span ?? [1, periods];
  const left = pace[side].map((part, index) => part * Math.min(1, Math.max(0, index + 1 - progress)));
  // Until the whistle there is always time for one more score.
  return Math.max(span ? 0 : 0.02, sum(left.slice(first - 1, last)) / periods);
}

export function scoreOf(state: MatchState, side: Side, span?: Span): Forecast {
  const { spread } = RULES[state.format];
  const toCome = state.expected[side] * shareLeft(state, side, span);
  return {
    soFar: span ? sum(state.periodScores[side].slice(span[0] - 1, span[1])) : state.score[side],
    toCome,
    variance: toCome * spread,
    isRare: spread === 1,
  };
}

/** How much better the home player is, in standard deviations of one set. */
const tennisEdge = ({ expected }: MatchState) => (expected.home - expected.away) * 0.236;

/** The home player's chance in a set, counted from 1. */
export function setChance(state: MatchState, set: number): number {
  const lead = (state.periodScores.home[set - 1] ?? 0) - (state.periodScores.away[set - 1] ?? 0);
  const left = Math.min(1, set - state.progress);
  if (left <= 0 || state.phase === 'ended') return Number(lead > 0);
  return bellBelow((0.42 * lead + tennisEdge(state) * left) / Math.sqrt(left));
}

/** The chance that a tennis match ends with exactly these sets. */
export function setsChance(state: MatchState, final: BySide<number>): number {
  const from = (home: number, away: number): number => {
    if (home >= 2 || away >= 2 || state.phase === 'ended') return Number(home === final.home && away === final.away);
    const isCurrent = home === state.score.home && away === state.score.away;
    const chance = isCurrent ? setChance(state, Math.max(1, state.period)) : bellBelow(tennisEdge(state));
    return chance * from(home + 1, away) + (1 - chance) * from(home, away + 1);
  };
  return from(state.score.home, state.score.away);
}

function tennisGames(state: MatchState): { total: Forecast; lead: Forecast } {
  const [home, away] = [sum(state.periodScores.home), sum(state.periodScores.away)];
  const thirdSet = setsChance(state, { home: 2, away: 1 }) + setsChance(state, { home: 1, away: 2 });
  const sets = state.phase === 'ended' ? 0 : Math.max(0.1, 2 + thirdSet - state.progress);
  return {
    total: { soFar: home + away, toCome: 10.1 * sets, variance: 3 * sets + 90 * thirdSet * (1 - thirdSet) },
    lead: { soFar: home - away, toCome: 2.6 * tennisEdge(state) * sets, variance: 10 * sets },
  };
}

export const totalOf = (state: MatchState, span?: Span): Forecast =>
  state.format === 'tennis'
    ? tennisGames(state).total
    : plus(scoreOf(state, 'home', span), scoreOf(state, 'away', span));

/** The home side's lead. */
export const leadOf = (state: MatchState, span?: Span): Forecast =>
  state.format === 'tennis'
    ? tennisGames(state).lead
    : minus(scoreOf(state, 'home', span), scoreOf(state, 'away', span));

export const drawChance = (state: MatchState, span?: Span): number => chanceBetween(leadOf(state, span), 0, 0);

/** To be ahead at the end, where a draw is a result of its own. */
export const aheadChance = (state: MatchState, side: Side, span?: Span): number =>
  chanceAbove(minus(scoreOf(state, side, span), scoreOf(state, otherSide(side), span)), 0);

/** To win, where a draw is played off or refunded. */
export function winChance(state: MatchState, side: Side, span?: Span): number {
  if (shareLeft(state, side, span) === 0) return aheadChance(state, side, span);
  if (state.format === 'duel') return state.expected[side] / (state.expected.home + state.expected.away);
  if (state.format === 'tennis') {
    const home = setsChance(state, { home: 2, away: 0 }) + setsChance(state, { home: 2, away: 1 });
    return side === 'home' ? home : 1 - home;
  }
  return aheadChance(state, side, span) + drawChance(state, span) / 2;
}
