import {
  buildCashoutTopic,
  CASHOUT_DIFFUSION_MANAGER,
  cashoutDiffusionState$,
  followTopics,
  logCashoutDiffusion,
} from '@varantis/core-data-stream/sportsbook';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

import { CashoutUpdateSchema, type CashoutUpdate } from './records';

export interface LiveCashout extends CashoutUpdate {
  priceDirection: 'up' | 'down' | null;
  /** Another with each message, also with one that repeats the value. */
  stamp: number;
  /** For two seconds after the value moved. */
  isMoving: boolean;
}

/** How long a changed value stands out. */
const MOVING_MS = 2000;

/** The last value of each followed bet, by its id. */
export const cashoutStore$ = observable<Record<string, LiveCashout>>({});

/** So long the first value of a registered bet may take. */
export const FIRST_VALUE_MS = 10_000;

/**
 * True for bets that had a value once, whose button keeps its place while there is none. False for those without one
 * when they were first heard of, or not heard of in time.
 */
export const offeredCashouts$ = observable<Record<string, boolean>>({});

const noteUnoffered = (betId: string) => {
  if (offeredCashouts$[betId]!.peek() === undefined) offeredCashouts$[betId]!.set(false);
};

let stamp = 0;
const moves = new Map<string, ReturnType<typeof setTimeout>>();
const followed = new Map<string, { count: number; stop: () => void; wait: ReturnType<typeof setTimeout> }>();

function directionOf(before: number | null | undefined, now: number | null | undefined) {
  if (typeof before !== 'number' || typeof now !== 'number' || before === now) return null;
  return now > before ? 'up' : 'down';
}

function receive(betId: string, message: unknown): void {
  const parsed = CashoutUpdateSchema.safeParse(message);
  if (!parsed.success) {
    logCashoutDiffusion('invalid cashout message, ignoring', { betId, error: parsed.error.message });
    return;
  }
  const entry$ = cashoutStore$[betId]!;
  const before = entry$.peek();
  const { cashoutValue } = parsed.data;
  const priceDirection = directionOf(before?.cashoutValue, cashoutValue);
  if (typeof cashoutValue === 'number') offeredCashouts$[betId]!.set(true);
  else noteUnoffered(betId);
  if (priceDirection) {
    clearTimeout(moves.get(betId));
    moves.set(
      betId,
      setTimeout(() => entry$.peek() && entry$.isMoving.set(false), MOVING_MS),
    );
  }
  stamp += 1;
  entry$.set({ ...parsed.data, priceDirection, stamp, isMoving: Boolean(priceDirection || before?.isMoving) });
}

/**
 * Adds a follower. All of a bet's followers share one subscription, which waits for the stream and
 * outlives its interruptions: a list is often there before the stream is.
 */
export function subscribeCashoutBet(accountId: string, betId: string): void {
  const known = followed.get(betId);
  if (known) {
    known.count += 1;
    return;
  }
  const universe = getCurrentApiUniverse();
  if (!universe) {
    logCashoutDiffusion('cannot subscribe — brand/jurisdiction not resolved', { betId });
    noteUnoffered(betId);
    return;
  }
  const stop = followTopics({
    manager: CASHOUT_DIFFUSION_MANAGER,
    state$: cashoutDiffusionState$,
    topics: buildCashoutTopic(universe, accountId, betId),
    onMessage: (_, message) => receive(betId, message),
    onRejected: (error) => logCashoutDiffusion('cashout subscribe rejected', { betId, error }),
  });
  followed.set(betId, { count: 1, stop, wait: setTimeout(() => noteUnoffered(betId), FIRST_VALUE_MS) });
}

export const isCashoutFollowed = (betId: string): boolean => followed.has(betId);

/** Takes one follower away. The last one ends the subscription. */
export function unsubscribeCashoutBet(betId: string): void {
  const known = followed.get(betId);
  if (!known) return;
  known.count -= 1;
  if (known.count > 0) return;
  known.stop();
  clearTimeout(known.wait);
  clearTimeout(moves.get(betId));
  followed.delete(betId);
  cashoutStore$[betId]!.delete();
}

function unsubscribeAllCashout(): void {
  for (const { stop, wait } of followed.values()) {
    stop();
    clearTimeout(wait);
  }
  for (const timer of moves.values()) clearTimeout(timer);
  followed.clear();
  moves.clear();
  offeredCashouts$.set({});
  cashoutStore$.set({});
}

playerScope.register({ name: 'cash-out values', reset: unsubscribeAllCashout });
