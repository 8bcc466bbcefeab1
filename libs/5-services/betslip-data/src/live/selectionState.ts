import { batch } from '@varantis/state';

import { betslipStore$ } from '../store';
import { syncAllLegsFromStraights } from '../store/legs';
import type { Suspension } from '../store/models';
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
