/*
 * Checks the clock texts against fixed instants, so the results do not depend on the machine's own
 * time zone or date. Each row pairs a finished result with the value expected of it.
 */
import {
  formatAccessibilityDuration,
  formatClock,
  formatDateTime,
  formatTime,
  getLastLogin,
  getYearIn,
} from './clockTexts';

/**
 * 21:07:09 UTC on a day in standard time: six hours less gives 3:07:09 PM in Mississippi.
 */
const INSTANT = new Date('2024-03-05T21:07:09Z');

// The year rows straddle midnight: 07:50 UTC on 1 January is still 23:50 on 31 December in Nevada,
// but 02:50 on New Year's Day in New York.
it.each([
  [formatClock(-3), '00:00'],
  [formatClock(125), '02:05'],
  [formatClock(36_000), '10:00:00'],
  [formatTime(INSTANT, 'ms'), '3:07:09 PM CST'],
  [formatDateTime(INSTANT, 'ms'), '03/05/24 03:07:09 PM CST'],
  [formatDateTime(INSTANT, 'ab'), '03/05/24 02:07:09 PM MST'],
  [formatDateTime(INSTANT, 'on'), '03/05/24 04:07:09 PM EST'],
  [formatDateTime(INSTANT, 'wa-ov'), '03/05/24 01:07:09 PM PST'],
  [getLastLogin(null, 'ms'), 'Last Login: First time logging in'],
  [getLastLogin(String(INSTANT.getTime()), 'ms'), 'Last Login: 03/05/24 03:07:09 PM CST'],
  [getLastLogin('05/03/2024 at 21:07', 'ms'), 'Last Login: Unknown'],
  [getYearIn('nv', Date.parse('2026-01-01T07:50:00Z')), 2025],
  [getYearIn('ny', Date.parse('2026-01-01T07:50:00Z')), 2026],
  [formatAccessibilityDuration(0), '0 seconds'],
  [formatAccessibilityDuration(3661), '1 hour 1 minute 1 second'],
  [formatAccessibilityDuration(7200), '2 hours'],
])('writes %s', (text, expected) => expect(text).toBe(expected));
