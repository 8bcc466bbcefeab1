/*
 * Holds the clock and naming helpers that the sports' rules share. The seconds left are worked out
 * in one place, from which come both the shown clock and the test for a period that has run out. A
 * missing clock stays distinct from one at zero: the first gives undefined, the second "00:00".
 */
import { twoDigits } from '../dates';
import type { LiveEventData } from '../liveEventData';

export const HALFTIME = 'HALFTIME';
export const OVERTIME = 'OT';

const DAY_SECONDS = 86_400;

/** "05:32"; minutes run on past the hour. */
export function formatClock(seconds: unknown): string {
  if (typeof seconds !== 'number' || !Number.isFinite(seconds)) return '';
  // The double remainder brings negative values into the range of a day too: -1 becomes 86399, and
  // 86400 starts again at 0.
  const ofDay = ((Math.trunc(seconds) % DAY_SECONDS) + DAY_SECONDS) % DAY_SECONDS;
  return `${twoDigits(Math.floor(ofDay / 60))}:${twoDigits(ofDay % 60)}`;
}

function getSecondsLeftInPeriod({ gameTime }: LiveEventData): number | undefined {
  const { minutes, seconds } = gameTime ?? {};
  if (minutes == null || seconds == null) return undefined;
  // A negative part counts as time run out, not as an error.
  return minutes < 0 || seconds < 0 ? 0 : minutes * 60 + seconds;
}

export const clockOf = (record: LiveEventData) => formatClock(getSecondsLeftInPeriod(record)) || undefined;
export const hasRunOut = (record: LiveEventData) => getSecondsLeftInPeriod(record) === 0;

/** Before play there is only the clock, and at half time only the label. */
export function withClock(record: LiveEventData, period: number | undefined, label: string, separator = ' | ') {
  const clock = clockOf(record);
  // Without a clock the label is dropped as well. With period 0 the clock stands alone, which
  // avoids "Q0 | 12:00".
  if (!clock || !period) return clock;
  return label === HALFTIME ? label : `${label}${separator}${clock}`;
}

export function ordinal(number: number): string {
  if (number < 1) return String(number);
  // 11 to 13 take "th" in every hundred, so 112 is 112th but 122 is 122nd.
  const isTeen = number % 100 >= 11 && number % 100 <= 13;
  // Last digits from 4 to 9 find nothing in the list and fall back to "th".
  return `${number}${(!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th'}`;
}

/** "Q1" to "Q4", then "OT" and "OT2". */
export function periodHeader(period: number, regulation: number, letter = ''): string {
  if (period <= regulation) return `${letter}${period}`;
  return period === regulation + 1 ? OVERTIME : `${OVERTIME}${period - regulation}`;
}
