import { batch } from '@varantis/state';

import type { PlacementError, PlacementRequest } from '../api';
import { refreshBetBuilding } from '../store/betslip-actions';
import { betslipStore$, setPendingPriceOrLineChange } from '../store/betslipStore';
import type { ParlayModel } from '../store/models';
import { notePriceOrLineChange } from '../store/pendingChange';
import { placeWagerStore$ } from '../store/placeWagerStore';
import { getModelOf } from './buildPlacementRequest';
import {
  deriveAutoAcceptState,
  getDirection,
  handlePriceAndLineChanges,
  hasChange,
  type PriceChanges,
} from './priceChanges';

/**
 * Writes the new prices and lines of a refusal into the betslip. True when they are all that was wrong, the
 * player's preference accepts them, and the bets can be sent again with them. The preference speaks of odds
 * only, so a new line waits for the player.
 */
export function takeOverChanges(errors: readonly PlacementError[], request: PlacementRequest): boolean {
  const changed = errors.filter(hasChange);
  if (changed.length === 0) return false;
  const models = request.bets.map((bet) => getModelOf(bet) as ParlayModel | undefined);
  const before = betslipStore$.straights.peek();
  let changes: PriceChanges = { hasOddsChange: false, hasLineChange: false };
  batch(() => {
    changes = handlePriceAndLineChanges(
      changed,
      models.map((model) => model?.id),
    );
    before.forEach(notePriceOrLineChange);
  });
  const state = deriveAutoAcceptState(changes, betslipStore$.oddsPreference.peek(), getDirection(changed, request));
  const isLegGone = placeWagerStore$.autoAcceptState.peek() === 'selectionClosed';
  placeWagerStore$.autoAcceptState.set(state ?? (isLegGone ? 'selectionClosed' : null));
  const isAsked = state !== null || changes.hasLineChange;
  if (isAsked) setPendingPriceOrLineChange(true);
  // A flex parlay pays by many prices, of which a refusal names one.
  const isFlex = models.some((model) => model?.flex?.enabled);
  const isAccepted = !isAsked && !isFlex && changed.length === errors.length;
  // What a bet of several legs pays at their new prices, or a straight at its new line, only a quote can say.
  const isPriced = changes.hasOddsChange && request.bets.every(({ legs }) => legs.length === 1);
  if (!isAccepted && !isPriced) refreshBetBuilding();
  return isAccepted;
}
