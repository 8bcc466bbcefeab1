const parts = new Intl.DateTimeFormat('en-US', {
  weekday: 'long',
  month: 'long',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
  timeZoneName: 'short',
});

/** "Friday, March 6 at 3:05 PM EST", in the device's time zone; "later" for what is no date. */
export function formatAvailableAt(dateTime: string): string {
  const date = new Date(dateTime);
  if (Number.isNaN(date.getTime())) return 'later';
  const part = Object.fromEntries(parts.formatToParts(date).map(({ type, value }) => [type, value]));
  const { weekday, month, day, hour, minute, dayPeriod, timeZoneName } = part;
  return `${weekday}, ${month} ${day} at ${hour}:${minute} ${dayPeriod} ${timeZoneName}`;
}
