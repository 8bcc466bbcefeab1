/*
 * Puts the stores of the competition, completed and details boards through one check: reading
 * before any init throws, and after two inits the second store is the one returned.
 */
import { getCompetitionStore, initCompetitionStore } from '../competition/store';
import { getCompletedStore, initCompletedStore } from '../completed/store';
import { getDetailsStore, initDetailsStore } from '../details/store';

it.each([
  ['Competition', initCompetitionStore, getCompetitionStore],
  ['Completed', initCompletedStore, getCompletedStore],
  ['Details', initDetailsStore, getDetailsStore],
])('gives the store of the newest board: %s', (kind, init, get) => {
  // Has to come before init(), since nothing here takes a store away again.
  expect(get).toThrow(`${kind}Store not initialized — was init${kind}Store() called in the module factory?`);
  init();
  const newest = init();
  expect(get()).toBe(newest);
});
