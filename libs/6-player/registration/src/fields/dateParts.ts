export type DatePart = 'month' | 'day' | 'year';
type DateParts = Record<DatePart, string>;

/** "MM/dd/yyyy", with an empty text for a part that is not chosen yet. */
export function parseDate(value: string | undefined): DateParts {
  const [month = '', day = '', year = ''] = (value ?? '').split('/');
  return { month, day, year };
}

const isLeapYear = (year: number) => (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0;

function lastDayOf(month: string, year: string): number {
  if (!month) return 31;
  // The year comes last, and nobody's birthday may change before it is known.
  if (month === '02') return !year || isLeapYear(Number(year)) ? 29 : 28;
  return ['04', '06', '09', '11'].includes(month) ? 30 : 31;
}

/**
 * Keeps a date whose parts are chosen one by one. A day that the month doesn't have becomes its last, and the chosen
 * one again as soon as there is such a day: the arrow keys pass by other months and years on their way.
 */
export function createDateKeeper() {
  let kept = { date: '', day: '' };
  return function withPart(value: string | undefined, part: DatePart, chosen: string): string {
    const parts = parseDate(value);
    // Another field may have written the date meanwhile.
    if (value === kept.date) parts.day = kept.day;
    parts[part] = chosen;
    const { month, day, year } = parts;
    const last = lastDayOf(month, year);
    kept = { date: [month, Number(day) > last ? String(last) : day, year].join('/'), day };
    return kept.date;
  };
}
