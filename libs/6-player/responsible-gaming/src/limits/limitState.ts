/*
 * Brings the differing answers about limits into one shape, keyed by period, that the form and its
 * texts can read alike. Deposit and login limits arrive as lists, wager and loss limits as
 * objects; all of them pass through stateOf. Amounts stay in the units they arrive in, except the
 * single wager, which is turned from cents into dollars.
 */
import { centsToDollars, platformNow } from '@varantis/platform';

import type { DepositLimits, SetLimits, WagerLimits, WalletLimits } from './limitSchemas';

/** Cents; a single wager in dollars; login time in hours. */
export interface LimitState {
  active: { value?: number; createdAt?: string; effectiveAt?: string; resetsAt?: string };
  /** Without a value but with `effectiveAt` it takes the limit away. */
  pending: { value?: number; createdAt?: string; effectiveAt?: string };
}

/**
 * A period without a limit may have no entry at all, so readers have to expect undefined.
 */
export type LimitStates = Partial<Record<string, LimitState>>;

export interface PlayerLimits {
  depositLimits: LimitStates;
  wagerLimits: LimitStates;
  lossLimits: LimitStates;
  loginLimits: LimitStates;
}

type Setting = SetLimits[number]['activeLimit'];

/**
 * Turns null into undefined, so that an absent field looks the same everywhere. A value of 0 is
 * kept.
 */
const settingOf = (setting: Setting) => ({
  value: setting?.value ?? undefined,
  createdAt: setting?.createdAt ?? undefined,
  effectiveAt: setting?.effectiveAt ?? undefined,
});

const stateOf = ({ activeLimit, pendingLimit, currentInterval }: SetLimits[number]): LimitState => ({
  active: { ...settingOf(activeLimit), resetsAt: currentInterval?.end ?? undefined },
  pending: settingOf(pendingLimit),
});

/**
 * Should a name occur twice, the later entry wins.
 */
export const standardizeDepositLimits = (entries: DepositLimits): LimitStates =>
  Object.fromEntries(entries.map(({ limit }) => [limit.name, stateOf(limit)]));

export function standardizeLoginLimits(limits: SetLimits): LimitStates {
  return Object.fromEntries(
    limits.map((limit) => {
      const state = stateOf(limit);
      // Without an interval from the answer, the time counts as reset at the end of the current
      // day in the device's time zone. An end that was given is kept.
      state.active.resetsAt ??= new Date(new Date(platformNow()).setHours(23, 59, 59, 999)).toISOString();
      return [limit.name, state];
    }),
  );
}

/**
 * Turns 2500 into 25. A missing value and 0 both end up undefined, so a single wager of 0 reads as
 * no limit.
 */
const inDollars = ({ active, pending }: LimitState): LimitState => ({
  active: { ...active, value: centsToDollars(active.value ?? 0) || undefined },
  pending: { ...pending, value: centsToDollars(pending.value ?? 0) || undefined },
});

export function standardizeWagerLimits(response: Partial<WagerLimits>): LimitStates {
  const states: LimitStates = {};
  for (const period of ['daily', 'weekly', 'monthly', 'perwager'] as const) {
    const limit = response[period];
    // A period that is null or missing leaves no entry behind.
    if (!limit) continue;
    // The active setting lies flat among the other fields here. Taking out the pending limit and
    // the interval leaves its value and dates, in the form stateOf expects.
    const { pendingLimit, currentInterval, ...activeLimit } = limit;
    // Name and type are there only to complete the entry; stateOf doesn't read them.
    const state = stateOf({ name: period, type: 'player', activeLimit, pendingLimit, currentInterval });
    states[period] = period === 'perwager' ? inDollars(state) : state;
  }
  return states;
}

/**
 * An answer without the wanted part gives an empty record, as if no limit were set.
 */
export const standardizeWagerOrLossLimits = (response: WalletLimits, kind: 'wagering' | 'loss'): LimitStates =>
  standardizeWagerLimits(response[kind] ?? {});
