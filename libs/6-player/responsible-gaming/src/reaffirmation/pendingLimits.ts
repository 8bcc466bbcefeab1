import { dollarSign } from '@varantis/core-jurisdiction';
import { TimeSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { centsToDollars, platformNow } from '@varantis/platform';
import { z } from 'zod';

import { ResponsibleGamingHistoryDateUtils } from '../history/dateUtils';

export const PendingDepositLimitsSchema = z.object({
  pending: z
    .array(z.object({ period: z.string(), value: WholeNumberSchema.nullish(), effectiveAt: TimeSchema }))
    .nullish()
    .transform((pending) => pending ?? []),
});

export const PendingSessionLimitsSchema = z.object({
  limits: z
    .array(
      z.object({
        type: z.string(),
        pendingLimit: z
          .object({ createdAt: TimeSchema, effectiveAt: TimeSchema, value: WholeNumberSchema.nullish() })
          .nullish(),
      }),
    )
    .nullish(),
});

/** By period. Null for a period without a change; a change without a value takes the limit away. */
export const PendingWagerLimitsSchema = z.record(
  z.string(),
  z.object({ newValue: WholeNumberSchema.nullish(), effectiveAt: TimeSchema }).nullable(),
);

type PendingDepositLimits = z.output<typeof PendingDepositLimitsSchema>;
type PendingSessionLimits = z.output<typeof PendingSessionLimitsSchema>;
type PendingWagerLimits = z.output<typeof PendingWagerLimitsSchema>;

/** A looser limit that waits for the player's word, as it is shown. */
export interface PendingLimitRow {
  type: 'Deposit' | 'Betting Spend' | 'Time';
  interval: string;
  increasesTo: string;
  takesEffectAt: string;
}

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;

const INTERVALS: Partial<Record<string, string>> = { weekly: 'Weekly', monthly: 'Monthly', perwager: 'Single Wager' };
const intervalOf = (period: string) => INTERVALS[period] ?? 'Daily';

/** "$9.9": the shortest form, with the same sign everywhere. */
const amountOf = (cents: number | null | undefined) =>
  cents == null ? 'Unlimited' : `${dollarSign()}${centsToDollars(cents)}`;

const monthAndDay = new Intl.DateTimeFormat('en-US', { month: 'short', day: '2-digit', year: 'numeric' });

/** A limit that changes at the end of an evening holds on the next day. Without a date it is not known when. */
function effectOf(effectiveAt: string | null | undefined, now: number): string {
  const time = Date.parse(effectiveAt ?? '');
  if (Number.isNaN(time)) return 'when it has been confirmed';
  if (ResponsibleGamingHistoryDateUtils.isDateBeforeNow(effectiveAt, now)) return 'immediately';
  return `on ${monthAndDay.format(time + MINUTE_MS)}`;
}

const ORDER: Partial<Record<string, number>> = { daily: -1, monthly: 1 };

export function normalizePendingDepositLimitsList(
  response: PendingDepositLimits | undefined,
  now = platformNow(),
): PendingLimitRow[] {
  const inOrder = [...(response?.pending ?? [])].sort(
    (one, other) => (ORDER[one.period] ?? 0) - (ORDER[other.period] ?? 0),
  );
  return inOrder.map(({ period, value, effectiveAt }) => ({
    type: 'Deposit',
    interval: intervalOf(period),
    increasesTo: amountOf(value),
    takesEffectAt: effectOf(effectiveAt, now),
  }));
}

const hoursOf = (hours: number | null | undefined) => {
  if (!hours) return 'Unlimited';
  return hours === 1 ? '1 hour' : `${hours} hours`;
};

/** The player is asked a day after they wished for it, and not before. */
export function normalizePendingSessionLimitsList(
  response: PendingSessionLimits | undefined,
  now = platformNow(),
): PendingLimitRow[] {
  const pending = response?.limits?.find(({ type }) => type === 'player')?.pendingLimit;
  if (!pending || !(Date.parse(pending.createdAt ?? '') + DAY_MS < now)) return [];
  const { value, effectiveAt } = pending;
  return [{ type: 'Time', interval: 'Daily', increasesTo: hoursOf(value), takesEffectAt: effectOf(effectiveAt, now) }];
}

/** The periods that have a change. */
export const pendingWagerPeriods = (response: PendingWagerLimits | undefined): string[] =>
  Object.entries(response ?? {}).flatMap(([period, change]) => (change ? period : []));

export const normalizePendingWagerLimitsList = (
  response: PendingWagerLimits | undefined,
  now = platformNow(),
): PendingLimitRow[] =>
  pendingWagerPeriods(response).map((period) => ({
    type: 'Betting Spend',
    interval: intervalOf(period),
    increasesTo: amountOf(response?.[period]?.newValue),
    takesEffectAt: effectOf(response?.[period]?.effectiveAt, now),
  }));
