/*
 * Pins down two promises about bets that outlive a restart: a receipt on the screen is cleared
 * when the player changes, and a lost bet stays with the tab that waits for it. The first case
 * calls nothing from placementOutcomes, so importing it has to be enough.
 */
import { playerScope } from '@varantis/platform';
import { createPersistentStorage } from '@varantis/storage';
import { readOwner } from '../bets/betHeaders';
import { placeWagerStore$ } from '../store/placeWagerStore';
import { resumePlacements } from './placementOutcomes';
import { logIn, openBook } from './testing/fakeBook';

const mockTab = { isWaiting: false };
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual('@varantis/platform'),
  isRunningInTab: async () => mockTab.isWaiting,
}));

it('a receipt that was found after a restart, before any bet was placed, goes with its player', () => {
  placeWagerStore$.placementState.set('placedSuccess');
  playerScope.change();
  expect(placeWagerStore$.placementState.peek()).not.toBe('placedSuccess');
});

// The record is 20 s old at the first check. A closed tab then leaves the search to this one,
// which ends by 120 s, past the 90 s limit. A sleeping tab still holds its lock, but at 260 s it
// is past the four minutes for which that lock counts.
it.each([
  ['is closed', false, 100_000],
  ['has slept for four minutes', true, 240_000],
])('leaves a bet to the tab that waits for it until that tab %s', async (_, isWaitingStill, toldAfterMs) => {
  openBook();
  logIn();
  mockTab.isWaiting = true;
  const sentAt = Date.now();
  const request = { sentAt, bets: [{ selectionIds: ['a'], stakeCents: 1000 }], slip: ['a'] };
  const kept = { bet: { request, sentAt } };
  await createPersistentStorage('open_request_').set(`bet.${readOwner()}`, JSON.stringify(kept));
  void resumePlacements();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(placeWagerStore$.placementState.peek()).toBe('notPlacing');
  mockTab.isWaiting = isWaitingStill;
  await jest.advanceTimersByTimeAsync(toldAfterMs);
  expect(placeWagerStore$.errorMessage.peek()).toBe('Your bet was not placed. Please try again.');
  playerScope.change();
});
