/*
 * Turns the limit and exclusion entries of the service into the one `HistoryItem` shape that the
 * list shows. The two schemas check the answers, and the entry types are inferred from them, so a
 * changed schema field reaches the mappers as a type error. The limit mappers share `limitItem`
 * and differ in the kind they fall back to, while exclusions have a mapper of their own.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { historyOf, KnownTimeSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { humanizeIsoDuration } from '../coolOff/exclusionOptions';
import { formatHours } from '../limits/limitTexts';

const BASE_TYPES = ['All', 'Exclusion', 'Login', 'Deposit', 'Wager'] as const;

/**
 * "All" is a choice of the filter alone; `HistoryItem` excludes it, so no entry can carry it as
 * its type.
 */
export const RESPONSIBLE_GAMING_HISTORY_ITEM_TYPES = {
  whenLossLimitsAreEnabled: [...BASE_TYPES, 'Loss'],
  whenLossLimitAreDisabled: [...BASE_TYPES],
} as const;

export type HistoryItemType = (typeof RESPONSIBLE_GAMING_HISTORY_ITEM_TYPES.whenLossLimitsAreEnabled)[number];

/** What held from `createdAt` on. Money is in cents, login time in hours; null stands for no limit. */
export const LimitHistorySchema = historyOf(
  z.object({ createdAt: KnownTimeSchema, period: z.string(), value: WholeNumberSchema.nullable(), type: z.string() }),
);
/** The period is an ISO 8601 duration, or null without an end. */
export const ExclusionHistorySchema = historyOf(
  z.object({ createdAt: KnownTimeSchema, period: z.string().nullable(), type: z.string() }),
);

type LimitEntry = z.output<typeof LimitHistorySchema>[number];
type ExclusionEntry = z.output<typeof ExclusionHistorySchema>[number];

export interface HistoryItem {
  type: Exclude<HistoryItemType, 'All'>;
  title: string;
  text: string;
  createdAt: string;
}

const EXCLUSIONS: Partial<Record<string, string>> = { 'cool-off': 'Cool Off', permanent: 'Permanent self-exclusion' };

/**
 * An unlisted type still gets a title, "Self-exclusion". A null or empty period reads "Without an
 * end".
 */
export const exclusionItem = ({ type, period, createdAt }: ExclusionEntry): HistoryItem => ({
  type: 'Exclusion',
  title: EXCLUSIONS[type] ?? 'Self-exclusion',
  text: period ? `For ${humanizeIsoDuration(period).toLowerCase()}` : 'Without an end',
  createdAt,
});

const KINDS: Partial<Record<string, Exclude<HistoryItemType, 'All' | 'Exclusion'>>> = {
  deposit: 'Deposit',
  wager: 'Wager',
  loss: 'Loss',
  time: 'Login',
};
const PERIODS: Partial<Record<string, string>> = { weekly: 'Weekly', monthly: 'Monthly' };

/** `fallback` names the kind for a history that holds one alone. */
function limitItem({ type, period, value, createdAt }: LimitEntry, fallback: HistoryItem['type']): HistoryItem {
  // The entry's own type wins over the fallback, which is how a "loss" entry in the wager history
  // becomes "Loss" and not "Wager".
  const kind = KINDS[type] ?? fallback;
  const isTime = kind === 'Login';
  const what = isTime ? 'time' : kind.toLowerCase();
  // A weekly deposit entry of 5000 cents becomes "Weekly deposit limit" with "Set to" and the
  // formatted dollars. Zero is a value and reads "Set to" as well; null alone reads "Removed".
  const amount = value === null ? '' : isTime ? formatHours(value) : formatDollarDisplay(value);
  return {
    type: kind,
    title: period === 'perwager' ? 'Single wager limit' : `${PERIODS[period] ?? 'Daily'} ${what} limit`,
    text: value === null ? 'Removed' : `Set to ${amount}`,
    createdAt,
  };
}

export const depositLimitItem = (entry: LimitEntry): HistoryItem => limitItem(entry, 'Deposit');
export const loginLimitItem = (entry: LimitEntry): HistoryItem => limitItem(entry, 'Login');
export const wagerLimitsHistoryResponseNormalizer = (entry: LimitEntry): HistoryItem => limitItem(entry, 'Wager');
