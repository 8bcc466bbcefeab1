import { platformNow } from '@varantis/platform';

const timeOf = (date: string | null | undefined): number => Date.parse(date ?? '');

export const ResponsibleGamingHistoryDateUtils = {
  /** Above zero when the second one is later, so that a sort puts the newest first. */
  getDifferenceBetweenDatesInMilliseconds: (one: string, other: string): number => timeOf(other) - timeOf(one),
  /** A missing or unreadable date is not. */
  isDateBeforeNow: (date: string | null | undefined, now = platformNow()): boolean => timeOf(date) < now,
};
