/** A day of the calendar, without a time: read as midnight in UTC it would be the day before in all of America. */
const DAY = /^(\d{4})-(\d{2})-(\d{2})$/;

/** Null for what is no day, such as "2025-02-30". It stands in an address that anyone can write. */
export function parseTaxDay(text: string | undefined): Date | null {
  const [, year, month, day] = DAY.exec(text ?? '')?.map(Number) ?? [];
  if (!year || !month || !day) return null;
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : null;
}

const long = new Intl.DateTimeFormat('en-US', { month: 'long', day: 'numeric', year: 'numeric' });
const numeric = new Intl.DateTimeFormat('en-US', { month: '2-digit', day: '2-digit', year: 'numeric' });

/** "March 5, 2025" */
export const formatLongDay = (date: Date): string => long.format(date);
/** "03/05/2025" */
export const formatNumericDay = (date: Date): string => numeric.format(date);
