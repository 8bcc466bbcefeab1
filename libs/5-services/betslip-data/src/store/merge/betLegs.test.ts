/*
 * Checks both group filters on one plain group and one same-game group: which legs leave a group,
 * and when the whole group goes.
 */
import { straight } from '../../placement/testing/fakeBook';
import { filterBetLegsForSuperParlay, getIncludedOnlyBetLegs } from './betLegs';

const single = { type: 'standard', legRefs: ['a'] };
const pair = { type: 'leg-group', legRefs: ['b', 'c'] };

test('groups keep the legs that count in the parlay, and go without any', () => {
  // Only b counts, so the group of a ends up empty and is dropped, while the pair shrinks to b.
  const legs = ['a', 'b', 'c'].map((selectionId) => ({ selectionId, included: selectionId === 'b' }));
  expect(getIncludedOnlyBetLegs([single, pair], legs)).toEqual([{ ...pair, legRefs: ['b'] }]);
  expect(getIncludedOnlyBetLegs([single], undefined)).toEqual([single]);
});

test('a plain group goes with its last open selection, a same-game one stays', () => {
  const suspended = ['a', 'b', 'c'].map((id) => straight(id, { isSuspended: true }));
  // With only b and c suspended, a still keeps its plain group.
  expect(filterBetLegsForSuperParlay([single, pair], suspended)).toEqual([pair]);
  expect(filterBetLegsForSuperParlay([single, pair], suspended.slice(1))).toEqual([single, pair]);
});
