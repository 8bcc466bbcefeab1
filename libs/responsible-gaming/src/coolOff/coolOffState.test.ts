/*
 * Lists exclusion records with the state expected of each. No record and an exclusion of another
 * kind both count as not excluded, while a cool-off whose end is missing or unreadable stays
 * active.
 */
import { deriveCoolOffState } from './coolOffState';

const readAt = Date.parse('2026-03-01T12:00:00Z');

test.each([
  [undefined, 'not-excluded'],
  [{ status: 'temporary', exclusionEnd: '2026-04-01T00:00:00Z' }, 'not-excluded'],
  [{ status: 'cool-off', exclusionEnd: '2026-03-01T12:00:00Z' }, 'active'],
  [{ status: 'cool-off', exclusionEnd: '2026-03-01T11:59:59Z' }, 'post-active'],
  [{ status: 'cool-off' }, 'active'],
  [{ status: 'cool-off', exclusionEnd: 'soon' }, 'active'],
])('%j is %s', (record, state) => {
  expect(deriveCoolOffState(record && { ...record, readAt })).toBe(state);
});
