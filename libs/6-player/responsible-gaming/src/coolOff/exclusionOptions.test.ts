/*
 * Checks how durations are worded, and when a recorded self-exclusion differs from the one asked
 * for.
 */
import { humanizeIsoDuration, isAnotherExclusion, PERMANENT_VALUE } from './exclusionOptions';

// Parts of zero are left out, and a duration with a time part comes back unchanged.
it.each([
  ['P1Y', '1 Year'],
  ['P6M', '6 Months'],
  ['P1Y6M', '1 Year 6 Months'],
  ['P0Y18M0D', '18 Months'],
  ['PT24H', 'PT24H'],
])('names the whole of %s', (duration, text) => expect(humanizeIsoDuration(duration)).toBe(text));

const readAt = Date.parse('2027-01-31T12:00:00Z');
// A tenth of the time asked for is tolerated. Five years may thus end 26 days early, but six
// months instead of a year are 184 days off, where about 36 are allowed. Weeks can't be parsed, so
// "P26W" raises no alarm.
it.each([
  ['temporary', '2027-07-31T12:00:00Z', 'P6M', false],
  ['temporary', '2028-02-01T04:59:59Z', 'P1Y', false],
  ['temporary', '2032-01-05T00:00:00Z', 'P5Y', false],
  ['temporary', '2027-07-31T12:00:00Z', 'P1Y', true],
  ['temporary', '2027-07-31T12:00:00Z', 'P26W', false],
  ['temporary', '2027-07-31T12:00:00Z', PERMANENT_VALUE, true],
  ['permanent', null, 'P1Y', true],
  ['temporary', null, PERMANENT_VALUE, false],
  ['temporary', null, 'P1Y', false],
  ['permanent', null, PERMANENT_VALUE, false],
])('a %s exclusion until %s is another one than %s: %s', (status, exclusionEnd, asked, isAnother) => {
  expect(isAnotherExclusion({ status, exclusionEnd, readAt }, asked)).toBe(isAnother);
});
