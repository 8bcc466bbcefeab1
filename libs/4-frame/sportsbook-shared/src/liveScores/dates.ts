/**
 * Turns a start time in any of several forms into short display texts in the local time zone, or
 * into minutes until the start. Each function that takes a moment reads it through validDate, so a
 * missing or unparsable value ends as an empty text, or as null for the minutes.
 */
type Moment = string | number | Date | null | undefined;

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

export const twoDigits = (value: number) => String(value).padStart(2, '0');

function validDate(moment: Moment): Date | undefined {
  // NaN takes the place of null because new Date(null) is a valid date in 1970.
  const date = new Date(moment ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** "09/21" */
export function formatDayMonth(moment: Moment): string {
  const date = validDate(moment);
  return date ? `${twoDigits(date.getMonth() + 1)}/${twoDigits(date.getDate())}` : '';
}

/** "Mon" */
export function formatDayToThreeLetters(moment: Moment): string {
  const date = validDate(moment);
  return (date && WEEKDAYS[date.getDay()]) ?? '';
}

/** "9:05pm" */
export function formatShortTime(moment: Moment): string {
  const date = validDate(moment);
  if (!date) return '';
  // Hours 0 and 12 both leave 0 after % 12, so 00:05 reads 12:05am and 12:05 reads 12:05pm.
  return `${date.getHours() % 12 || 12}:${twoDigits(date.getMinutes())}${date.getHours() < 12 ? 'am' : 'pm'}`;
}

/** Whole minutes until the start; negative once it has passed. */
export function getDifferenceInMinutes(startTime: Moment, nowMs: number): number | null {
  const start = validDate(startTime);
  return start ? Math.round((start.getTime() - nowMs) / 60_000) : null;
}
