import { getState } from '@varantis/core-jurisdiction/states';
import { TimeSchema } from '@varantis/core-networking/answers';

/** The east's where there is no state yet. */
const getJurisdictionTimezone = (jurisdiction: string): string =>
  getState(jurisdiction.toLowerCase())?.timeZone ?? 'America/New_York';

/** The year that the calendar shows there. */
export const getYearIn = (jurisdiction: string, now: number): number =>
  Number(
    new Intl.DateTimeFormat('en-US', { timeZone: getJurisdictionTimezone(jurisdiction), year: 'numeric' }).format(now),
  );

/** New Jersey's own wording. */
export const getTimeLabel = (jurisdiction: string): string =>
  jurisdiction.toUpperCase() === 'NJ' ? 'Server Time' : 'Current Time';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "02:05", "1:02:05". */
export function formatClock(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  const hours = Math.floor(whole / 3600);
  const rest = `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
  return hours > 0 ? `${hours}:${rest}` : rest;
}

function inZone(date: Date, jurisdiction: string, options: Intl.DateTimeFormatOptions): string {
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone: getJurisdictionTimezone(jurisdiction),
    minute: '2-digit',
    second: '2-digit',
    hour12: true,
    timeZoneName: 'short',
    ...options,
  });
  // Some platforms set a narrow blank before "PM", and a comma after the date.
  return format
    .format(date)
    .replace(/\u202F/g, ' ')
    .replace(',', '');
}

/** "3:07:09 PM CST", where the jurisdiction lies. */
export const formatTime = (date: Date, jurisdiction: string): string => inZone(date, jurisdiction, { hour: 'numeric' });

/** "03/05/24 03:07:09 PM CST", where the jurisdiction lies. */
export const formatDateTime = (date: Date, jurisdiction: string): string =>
  inZone(date, jurisdiction, { year: '2-digit', month: '2-digit', day: '2-digit', hour: '2-digit' });

/** The player's login before this session, as the platform wrote it. */
export function getLastLogin(lastLoginDatetime: string | null, jurisdiction: string): string {
  if (!lastLoginDatetime) return 'Last Login: First time logging in';
  const time = TimeSchema.parse(lastLoginDatetime);
  return `Last Login: ${time ? formatDateTime(new Date(time), jurisdiction) : 'Unknown'}`;
}

/** "1 hour 1 minute 1 second". */
export function formatAccessibilityDuration(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  const parts = [
    [Math.floor(whole / 3600), 'hour'],
    [Math.floor(whole / 60) % 60, 'minute'],
    [whole % 60, 'second'],
  ] as const;
  const told = parts.filter(([count]) => count > 0).map(([count, unit]) => `${count} ${unit}${count === 1 ? '' : 's'}`);
  return told.join(' ') || '0 seconds';
}
