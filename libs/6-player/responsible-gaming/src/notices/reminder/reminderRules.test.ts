/*
 * Pins the edge of the period: a millisecond under 29 days floors to 28 and counts, 29 doesn't.
 */
import { isAcknowledgedRecently } from './reminderRules';

const NOW = Date.parse('2026-03-30T12:00:00Z');

it.each([
  ['2026-03-02T12:00:00Z', true],
  ['2026-03-01T12:00:00.001Z', true],
  ['2026-03-01T12:00:00Z', false],
  ['2026-04-01T12:00:00Z', true],
  ['soon', false],
  [null, false],
])('an acknowledgement of %s counts: %s', (at, counts) => expect(isAcknowledgedRecently(at, NOW)).toBe(counts));
