const short = new Intl.DateTimeFormat('en-US', { month: 'short', day: 'numeric', year: 'numeric' });

/** "Mar 6, 2026", in the device's time zone; empty for what is no date. */
export function formatDate(value: string | number | Date | null): string {
  const date = new Date(value ?? '');
  return Number.isNaN(date.getTime()) ? '' : short.format(date);
}
