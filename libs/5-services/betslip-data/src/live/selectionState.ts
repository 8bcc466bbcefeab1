import { batch } from '@varantis/state';

import { fireRemoveFromCart } from '../analytics';
import { removeSelections } from '../store/betslip-actions';
import { betslipStore$, peekBets, setPendingPriceOrLineChange } from '../store/betslipStore';
import { syncAllLegsFromStraights } from '../store/legs';
import type { Suspension } from '../store/models';
import { placeWagerStore$ } from '../store/placeWagerStore';
import { patchStraight } from '../store/straights';

interface SelectionState {
  selectionId: string;
  suspensionType: Suspension;
  isSuspended: boolean;
}

/** Sets or lifts one reason why a selection can't be bet on. Returns whether that changed anything. */
export function updateSelectionState({ selectionId, suspensionType, isSuspended }: SelectionState): boolean {
  let hasChanged = false;
  batch(() => {
    const changed = patchStraight(selectionId, ({ suspensions: before }) => {
      if (before.includes(suspensionType) === isSuspended) return undefined;
      const suspensions = isSuspended
        ? [...before, suspensionType]
        : before.filter((suspension) => suspension !== suspensionType);
      return { suspensions, isSuspended: suspensions.length > 0 };
    });
    hasChanged = changed !== undefined;
    if (hasChanged) syncAllLegsFromStraights(betslipStore$.straights.peek());
  });
  return hasChanged;
}

/** Staked bets with a boost, without the straights that are leaving. */
function countBoosted(leavingIds: readonly string[]): number {
  const { straights, parlays, teaser } = peekBets();
  const staying = straights.filter(({ selectionId }) => !leavingIds.includes(selectionId));
  return [...staying, ...parlays, teaser].filter((bet) => bet?.selectedBonus && bet.wager > 0).length;
}

/**
 * The feed deleted a market, a selection or an event. `isIgnored`: the deletion is none for the betslip. What the
 * player takes off is reported by the pages.
 */
export function handleOnDelete(isIgnored: boolean, marketId?: string, selectionId?: string, eventId?: string): void {
  if (isIgnored) return;
  const deleted = betslipStore$.straights
    .peek()
    .filter(
      (straight) =>
        straight.marketId === marketId || straight.selectionId === selectionId || straight.eventId === eventId,
    );
  if (deleted.length === 0) return;
  const selectionIds = deleted.map((straight) => straight.selectionId);
  const { parlays, roundRobins, teaser } = peekBets();
  const isStakedTogether = [...parlays, ...roundRobins, teaser].some(
    (bet) => bet && bet.wager > 0 && bet.legs?.some((leg) => selectionIds.includes(leg.selectionId)),
  );
  const boostedBefore = countBoosted(selectionIds);
  batch(() => {
    removeSelections(selectionIds, false);
    const hasLostBoost = countBoosted(selectionIds) < boostedBefore;
    // With a leg less, or without its boost, it is another bet, which the player has to agree to.
    if ((isStakedTogether || hasLostBoost) && betslipStore$.straights.peek().length > 0) {
      placeWagerStore$.autoAcceptState.set('selectionClosed');
      setPendingPriceOrLineChange(true);
    }
  });
  fireRemoveFromCart(deleted);
}

/** Records the start of an event. A selection whose market closes with it leaves the betslip. */
export function updateEventStarted(selectionId: string, eventStarted: boolean, tradedInPlay: boolean): void {
  if (eventStarted && !tradedInPlay) handleOnDelete(false, undefined, selectionId);
  else patchStraight(selectionId, () => ({ eventStarted, tradedInPlay }));
}
