import { batch } from '@varantis/state';

import { fireRemoveFromCart } from '../analytics';
import { betslipStore$ } from '../store';
import { removeSelection } from '../store/betslip-actions';
import { syncAllLegsFromStraights } from '../store/legs';
import type { Suspension } from '../store/models';
import { getStraight, patchStraight } from '../store/straights';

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

/** A selection that leaves by itself. Those that the player takes off are reported by the pages. */
export function handleOnDelete(selectionId: string): void {
  const straight = getStraight(selectionId);
  if (!straight) return;
  removeSelection(selectionId);
  fireRemoveFromCart([straight]);
}

/** Records the start of an event. A selection whose market closes with it leaves the betslip. */
export function updateEventStarted(selectionId: string, eventStarted: boolean, tradedInPlay: boolean): void {
  if (eventStarted && !tradedInPlay) handleOnDelete(selectionId);
  else patchStraight(selectionId, () => ({ eventStarted, tradedInPlay }));
}
