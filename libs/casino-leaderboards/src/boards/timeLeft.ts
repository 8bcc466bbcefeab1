import type { BoardStatus } from '../api/records';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** "2d 4h", "3h 20m", "9m 05s"; nothing once it is over. */
export function timeLeftText(endAt: string | null | undefined, now: number): string | undefined {
  const left = Date.parse(endAt ?? '') - now;
  if (!(left > 0)) return undefined;
  if (left >= DAY) return `${Math.floor(left / DAY)}d ${Math.floor((left % DAY) / HOUR)}h`;
  if (left >= HOUR) return `${Math.floor(left / HOUR)}h ${Math.floor((left % HOUR) / MINUTE)}m`;
  return `${Math.floor(left / MINUTE)}m ${String(Math.floor((left % MINUTE) / 1000)).padStart(2, '0')}s`;
}

interface Span {
  status: BoardStatus;
  startAt?: string | null;
  endAt?: string | null;
}

/** What a board says about its time, as a label and its value. */
export function timeFact({ status, startAt, endAt }: Span, now: number): [string, string] {
  if (status === 'COMPLETED') return ['Status', 'Ended'];
  const untilStart = timeLeftText(startAt, now);
  if (untilStart) return ['Starts in', untilStart];
  // A board whose end isn't known still runs.
  if (!endAt) return ['Ends in', '-'];
  const untilEnd = timeLeftText(endAt, now);
  return untilEnd ? ['Ends in', untilEnd] : ['Status', 'Ended'];
}
