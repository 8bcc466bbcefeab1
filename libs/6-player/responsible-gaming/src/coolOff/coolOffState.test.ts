/*
 * Checks when a cool-off or self-exclusion counts as running or over. The time of reading is
 * fixed, so the results don't depend on the clock of the machine.
 */
import { CoolOffStatusSchema, deriveCoolOffState, isSelfExcluded } from './coolOffState';

const readAt = Date.parse('2026-03-01T12:00:00Z');

test.each([
  ['temporary', '2026-04-01T00:00:00Z', true],
  ['permanent', null, true],
  // The record still lists one that is over.
  ['temporary', '2026-03-01T11:59:59Z', false],
  ['cool-off', '2026-04-01T00:00:00Z', false],
])('a record of %s until %s is a self-exclusion: %s', (status, exclusionEnd, expected) => {
  expect(isSelfExcluded({ status, exclusionEnd, readAt })).toBe(expected);
});

// An end at the very moment of reading is still active, as only an earlier one counts as over. An
// end that is missing or unreadable never ends the break.
test.each([
  [undefined, 'not-excluded'],
  [{ status: 'temporary', exclusionEnd: '2026-04-01T00:00:00Z' }, 'not-excluded'],
  [{ status: 'cool-off', exclusionEnd: '2026-03-01T12:00:00Z' }, 'active'],
  [{ status: 'cool-off', exclusionEnd: '2026-03-01T11:59:59Z' }, 'post-active'],
  [{ status: 'cool-off' }, 'active'],
  [{ status: 'cool-off', exclusionEnd: 'soon' }, 'active'],
  [{ status: 'cool-off', exclusionEnd: readAt - 1 }, 'post-active'],
  // Some services write zero for "none".
  [{ status: 'cool-off', exclusionEnd: 0 }, 'active'],
  [{ status: 'not-excluded', exclusionEnd: 0 }, 'not-excluded'],
])('%j is %s', (record, state) => {
  // The schema comes first, as it turns the various forms of an end into the one that the function
  // expects. It knows no `readAt`, which is therefore added afterwards.
  expect(deriveCoolOffState(record && { ...CoolOffStatusSchema.parse(record), readAt })).toBe(state);
});
