/*
 * Orders, labels, groups and sums pending withdrawals for their views.
 */
import type { PendingWithdrawal } from '../api/schemas';
import { formatDate } from '../parts/formatDate';

/** What a withdrawal goes through, in this order. */
export const STAGES = [
  { stage: 'REQUESTED', label: 'Requested' },
  { stage: 'IN_REVIEW', label: 'In Review' },
  { stage: 'PROCESSING', label: 'Processing' },
  { stage: 'PAID', label: 'Paid Out' },
] as const;

/**
 * A stage that isn't listed is shown as it came, an empty one as 'Pending'.
 */
export const getStageLabel = (stage: string): string =>
  STAGES.find((each) => each.stage === stage.toUpperCase())?.label ?? (stage || 'Pending');

interface DayGroup {
  day: string;
  items: PendingWithdrawal[];
}

/**
 * A missing or unreadable date counts as 0, which sorts it behind any date since 1970.
 */
const timeOf = ({ creationDate }: PendingWithdrawal) => Date.parse(creationDate ?? '') || 0;

/** Newest first. */
export function groupPendingWithdrawalsByDay(withdrawals: readonly PendingWithdrawal[]): DayGroup[] {
  // A Map keeps the order of insertion, so the days come out newest first as well.
  const days = new Map<string, PendingWithdrawal[]>();
  // The copy keeps sort from reordering the caller's array.
  for (const withdrawal of [...withdrawals].sort((one, other) => timeOf(other) - timeOf(one))) {
    const day = formatDate(withdrawal.creationDate) || 'Date unknown';
    days.set(day, [...(days.get(day) ?? []), withdrawal]);
  }
  return [...days].map(([day, items]) => ({ day, items }));
}

/**
 * Signs are dropped: -500 and 300 give 800.
 */
export const sumCents = (withdrawals: readonly PendingWithdrawal[]): number =>
  withdrawals.reduce((sum, { amount }) => sum + Math.abs(amount), 0);
