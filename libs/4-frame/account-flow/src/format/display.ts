import { platformNow } from '@varantis/platform';

type Text = string | null | undefined;

const MONTHS = 'January February March April May June July August September October November December'.split(' ');
const WEEKDAYS = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');

/** "McDonald", "St-Jean", but no slip of the shift key such as "LIttle". */
const hasOwnCapitals = (word: string): boolean =>
  /^\p{Lu}/u.test(word) && /\p{Ll}/u.test(word) && !/\p{Lu}{2}/u.test(word);

/** Each part begins with a capital, as in "Sainte-Émilie" and "O'Brien", but not the end of "John's". */
const capitalize = (word: string): string =>
  hasOwnCapitals(word)
    ? word
    : word.toLowerCase().replace(/(^|-)(\p{L}['’])?\p{L}/gu, (beginning) => beginning.toUpperCase());

/** "123 Main St Apt 4B": what has a digit in it stays as it is. */
export const formatAddress = (street: Text): string =>
  (street ?? '')
    .split(' ')
    .map((word) => (/\d/.test(word) ? word : capitalize(word)))
    .join(' ');

/** "(917) 123-4567", for a number without its country's code. */
export const formatPhone = (phone: Text): string => (phone ?? '').replace(/(\d{3})(\d{3})(\d{4})/, '($1) $2-$3');

/** "May 7, 1990". A day alone is the same day in every time zone. */
export function formatDateOfBirth(date: Text): string {
  if (!date) return '';
  const day = new Date(date.length === 10 ? `${date}T00:00:00` : date);
  if (Number.isNaN(day.getTime())) return date;
  return `${MONTHS[day.getMonth()]} ${day.getDate()}, ${day.getFullYear()}`;
}

/** "Little Rock, AR 72201", of as much as there is. */
export function formatCityStateZip(city: Text, state: Text, zip: Text): string {
  const place = [formatAddress(city), (state ?? '').toUpperCase()].filter(Boolean).join(', ');
  return `${place} ${zip ?? ''}`.trim();
}

function withOrdinal(day: number): string {
  const isTeen = day >= 11 && day <= 13;
  const suffix = (!isTeen && ['th', 'st', 'nd', 'rd'][day % 10]) || 'th';
  return `${day}${suffix}`;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

function timeOf(date: Date, withSeconds = false): string {
  const seconds = withSeconds ? `:${twoDigits(date.getSeconds())}` : '';
  const half = date.getHours() >= 12 ? 'PM' : 'AM';
  return `${date.getHours() % 12 || 12}:${twoDigits(date.getMinutes())}${seconds} ${half}`;
}

const zoneName = (date: Date): string =>
  new Intl.DateTimeFormat('en-US', { timeZoneName: 'short' })
    .formatToParts(date)
    .find(({ type }) => type === 'timeZoneName')?.value ?? '';

/** "January 5th 2025, 3:07 PM EST", in the device's time zone; empty for what is no date. */
export function formatDateTime(value: string | number | Date, withSeconds = false): string {
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) return '';
  const day = `${MONTHS[date.getMonth()]} ${withOrdinal(date.getDate())} ${date.getFullYear()}`;
  return `${day}, ${timeOf(date, withSeconds)} ${zoneName(date)}`;
}

/** "Tuesday, March 5th, 2024 3:07 PM", in the device's time zone; empty for what is no date. */
export function formatEndDate(value: Text): string {
  const date = new Date(value ?? '');
  if (Number.isNaN(date.getTime())) return '';
  const day = `${WEEKDAYS[date.getDay()]}, ${MONTHS[date.getMonth()]} ${withOrdinal(date.getDate())}`;
  return `${day}, ${date.getFullYear()} ${timeOf(date)}`;
}

/** "Monday, March 3rd at 4:05 PM". What is no date comes back as it was. */
export function formatRequestDate(value: Text): string {
  if (!value) return '';
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) return value;
  const day = `${WEEKDAYS[date.getDay()]}, ${MONTHS[date.getMonth()]} ${withOrdinal(date.getDate())}`;
  return `${day} at ${timeOf(date)}`;
}

export const maskPhoneLast4 = (phone: Text): string => (phone ?? '').replace(/\D/g, '').slice(-4);

/** By which a code reaches this contact. */
export const verificationChannelFromContact = (contact: Text): 'phone' | 'email' =>
  contact && !contact.includes('@') ? 'phone' : 'email';

export const elapsedSecondsSince = (startedAt: number | null | undefined): number =>
  startedAt ? Math.round((platformNow() - startedAt) / 1000) : 0;
