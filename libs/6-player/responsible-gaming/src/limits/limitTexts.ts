/*
 * Builds the short texts around the limit inputs: dates, hours, the location label and the notice
 * about a change that has to wait. getLimitHelpText compares the typed value with the active limit
 * first and looks at the pending one after that, using the formatters here for amounts and dates.
 * It gives undefined where there is nothing to announce. No state is kept between calls.
 */
import { brandName } from '@varantis/core-buildtime-config';
import { dollarSign, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';

import { NO_LIMIT } from './limitForm';
import type { LimitState } from './limitState';

/** "6/1/2024", the day in UTC: an evening's end in America is the next day there, on which the change holds. */
export function formatEffectiveDate(time: string | null | undefined): string | undefined {
  const date = new Date(time ?? '');
  if (Number.isNaN(date.getTime())) return undefined;
  return `${date.getUTCMonth() + 1}/${date.getUTCDate()}/${date.getUTCFullYear()}`;
}

export function formatTomorrowDate(): string {
  const date = new Date(platformNow());
  // setDate rolls over the end of a month, so 31 January gives 2/1. The day is that of the
  // device's own time zone, unlike in formatEffectiveDate.
  date.setDate(date.getDate() + 1);
  return `${date.getMonth() + 1}/${date.getDate()}/${date.getFullYear()}`;
}

export const formatHours = (hours: number | string): string => `${hours} ${Number(hours) === 1 ? 'hr' : 'hrs'}`;

/** The brand and the state, whose limits are apart from those of another state. */
export const createLocationLabel = (jurisdictionCode?: string | null): string =>
  `${brandName} ${jurisdictionCode ? toJurisdictionDisplayName(jurisdictionCode) : ''}`.trim();

export interface HelpTextOptions {
  isLogin?: boolean;
  isPerWager?: boolean;
  isCents?: boolean;
  period?: string;
  /** The player has edited this input. */
  isDirty?: boolean;
  hideEffectiveAt?: boolean;
}

/** What the line under an input says about a change that has to wait. */
export function getLimitHelpText(
  value: string,
  limit: LimitState | undefined,
  options: HelpTextOptions = {},
): string | undefined {
  const { isLogin, isPerWager, isCents, period = 'daily', isDirty, hideEffectiveAt } = options;
  const active = limit?.active.value;
  if (!limit || !active) return undefined;

  const { pending } = limit;
  const isPendingRemoval = !pending.value && Boolean(pending.effectiveAt);
  // Text without a number gives NaN, which fails both comparisons below and so reaches the check
  // for a removal.
  const wanted = Number.parseFloat(value);
  const amountOf = (amount: number) => {
    if (isLogin) return formatHours(amount);
    // With isCents, 700 becomes $7. A single wager is held in dollars already, so 25.5 stays
    // $25.5.
    return `${dollarSign()}${isCents && !isPerWager ? amount / 100 : amount}`;
  };
  const withDate = (text: string, date: string | undefined) => (date && !hideEffectiveAt ? `${text} on ${date}` : text);
  const changeDate =
    formatEffectiveDate(limit.active.resetsAt ?? pending.effectiveAt) ?? (isLogin ? formatTomorrowDate() : undefined);

  // A lower amount beside a pending change goes on, so that an untouched input can still announce
  // that change.
  if (wanted < active && (isLogin || !(pending.value || isPendingRemoval))) return undefined;
  if (wanted > active) return withDate(`Your ${period} limit will increase to ${amountOf(wanted)}`, changeDate);
  const isRemoved = isDirty && (value === '' || value === NO_LIMIT);
  if (isRemoved || (isPendingRemoval && !isDirty)) return withDate('Current limit will be removed', changeDate);
  if (!pending.value || isDirty) return undefined;
  const text = `Your ${period} limit will increase to ${amountOf(pending.value)}`;
  return withDate(text, formatEffectiveDate(pending.effectiveAt));
}
