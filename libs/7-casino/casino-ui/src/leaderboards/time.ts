import { platformNow, useNow } from '@varantis/platform';
import { differenceInDays } from 'date-fns/differenceInDays';
import { intervalToDuration } from 'date-fns/intervalToDuration';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

export interface TimeRemaining {
  /** Whole ones. The rest follows in hours, minutes and seconds. */
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
  isEnded: boolean;
}

const ENDED: TimeRemaining = { days: 0, hours: 0, minutes: 0, seconds: 0, isEnded: true };

interface Span {
  now?: number;
  startAt?: string | null;
}

/** What is left until a board ends. One that has yet to begin counts its whole length. */
export function getTimeRemaining(
  endAt: string | null | undefined,
  { now = platformNow(), startAt }: Span = {},
): TimeRemaining {
  if (!endAt) return ENDED;
  const end = parseISO(endAt);
  const begin = startAt ? parseISO(startAt) : undefined;
  const start = begin && isValid(begin) && begin.getTime() > now ? begin : new Date(now);
  if (!isValid(end) || end <= start) return ENDED;
  const { hours = 0, minutes = 0, seconds = 0 } = intervalToDuration({ start, end });
  return { days: differenceInDays(end, start), hours, minutes, seconds, isEnded: false };
}

/** The same for a view, which is drawn anew every `intervalMs` until the end. */
export function useTimeRemaining(
  endAt: string | null | undefined,
  intervalMs: number,
  { startAt }: Pick<Span, 'startAt'> = {},
): TimeRemaining {
  const end = endAt ? parseISO(endAt).getTime() : 0;
  const now = useNow(intervalMs, end || 0);
  return getTimeRemaining(endAt, { now, startAt });
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2 days", and to the second within the last one. */
export function formatCountdown({ days, hours, minutes, seconds, isEnded }: TimeRemaining): string {
  if (isEnded) return 'Ended';
  if (days > 0) return `${days} day${days === 1 ? '' : 's'}`;
  return [hours, minutes, seconds].map(twoDigits).join(':');
}

export function useCountdown(endAt: string | null | undefined): TimeRemaining & { display: string } {
  const remaining = useTimeRemaining(endAt, 1000);
  return { ...remaining, display: formatCountdown(remaining) };
}

/** For texts without seconds. */
export function useTimeLeft(endAt: string | null | undefined): Omit<TimeRemaining, 'seconds'> {
  const { days, hours, minutes, isEnded } = useTimeRemaining(endAt, 30_000);
  return { days, hours, minutes, isEnded };
}
