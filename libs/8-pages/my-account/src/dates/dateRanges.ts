import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';

export const DATE_FILTER_OPTIONS = {
  CUSTOM_DATE: 'Custom Date',
  LAST_7: 'Last 7 Days',
  LAST_14: 'Last 14 Days',
  LAST_30: 'Last 30 Days',
} as const;

export type DatePreset = keyof typeof DATE_FILTER_OPTIONS;

export interface TimeFilter {
  start: Date;
  end: Date;
}

const DAYS = { LAST_7: 7, LAST_14: 14, LAST_30: 30 } as const;

/** Custom dates count whole days of the device's time zone; the others end at this moment. */
export function timeFilterOf(preset: DatePreset, now: Date, custom: { from: Date; to: Date }): TimeFilter {
  if (preset === 'CUSTOM_DATE') return { start: startOfDay(custom.from), end: endOfDay(custom.to) };
  return { start: subDays(now, DAYS[preset]), end: now };
}

const shortDay = new Intl.DateTimeFormat('en-US', { month: 'short', day: 'numeric', year: 'numeric' });

/** "Mar 3, 2025", of the device's time zone. */
export const formatDay = (date: Date): string => shortDay.format(date);

const dayOfYear = new Intl.DateTimeFormat('en-US', { month: 'short', day: 'numeric' });

/** "Mar 3 – Apr 5, 2025": a year is said once. */
export function formatDays(from: Date, to: Date): string {
  const isSameYear = from.getFullYear() === to.getFullYear();
  return `${isSameYear ? dayOfYear.format(from) : formatDay(from)} – ${formatDay(to)}`;
}
