import { authState } from '@varantis/core-auth';
import { jurisdictionScope, playerScope } from '@varantis/platform';

import { clearPlaced } from '../store/betslip-actions';
import { placeWagerStore$, resetPlaceWager, setPlacementState } from '../store/placeWagerStore';
import { isPlacementLocked, resetPlacementLock } from './placementLock';

const MAY_BE_PLACED =
  'before your bet was confirmed. It may still be placed, so check Open Bets before you place it again.';

/** Another player must not read what happened to this one's bet. */
function forgetWithNextPlayer(leavingId: string | null): void {
  const stop = authState.playerId.onChange(({ value }) => {
    if (!value) return;
    stop();
    if (value !== leavingId && placeWagerStore$.placementState.peek() === 'error') resetPlaceWager();
  });
}

/**
 * The session or the state went away under a bet. Its response, if one still comes, finds the lock released
 * and changes nothing; selections and stakes stay.
 */
function interrupt(reason: string): void {
  if (!isPlacementLocked()) return;
  resetPlacementLock();
  placeWagerStore$.assign({
    error: null,
    errorCategory: 'IndeterminateError',
    errorMessage: `${reason} ${MAY_BE_PLACED}`,
    cachedPlacementRequest: null,
  });
  setPlacementState('error');
}

playerScope.register({
  name: 'bet placement',
  reset: () => {
    // Behind an open receipt the betslip still holds its bets. Without it, they would look like new ones.
    if (placeWagerStore$.placementState.peek() === 'placedSuccess') clearPlaced();
    const isLegGone = placeWagerStore$.autoAcceptState.peek() === 'selectionClosed';
    resetPlaceWager();
    // The stakes stay on the slip, and so does the question about them.
    if (isLegGone) placeWagerStore$.autoAcceptState.set('selectionClosed');
    if (isPlacementLocked()) forgetWithNextPlayer(authState.playerId.peek());
    interrupt('You were logged out');
  },
});

jurisdictionScope.register({
  name: 'bet placement under way',
  reset: () => interrupt('You moved to another state'),
});
