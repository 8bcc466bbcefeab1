/*
 * Holds the state of an opt-in: whether one is running, which dialog is shown and what it says.
 * The machines write through the named setters, components read through one hook per field, and
 * code outside rendering peeks. A single instance is made on the first `initOptInStore` call,
 * which has to come before any `getOptInStore`.
 */
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';

import type { BonusConflictDetails } from '../records';

const INITIAL = {
  /** A claim, or a cancellation and the claim after it, is running. */
  isOptingIn: false,
  showDepositLimitModal: false,
  showLossbackOverlapModal: false,
  bonusConflictDetails: null as BonusConflictDetails | null,
  /** In dollars, like all amounts here. */
  forfeitedAmount: 0,
  returnedAmount: 0,
  showCancelConfirmModal: false,
  showNotCancellableModal: false,
  notCancellableGameName: null as string | null,
  showCancelOptinErrorModal: false,
};
type OptInState = typeof INITIAL;

/** What the dialogs of an opt-in show. Only its machines write here. */
function createOptInStore() {
  // Starts from a copy, as `reset` does, so that `INITIAL` itself is never the object that gets
  // changed.
  const state$ = observable<OptInState>({ ...INITIAL });
  const set = (changes: Partial<OptInState>) => state$.assign(changes);
  // Makes a hook for one field, so its results are bound by the rules of hooks.
  const read =
    <Key extends keyof OptInState>(key: Key) =>
    (): OptInState[Key] =>
      useValue(() => state$.get()[key]);

  // Uses what is left, not what was first granted: a bonus balance of 20 with wins of 5 gives 25
  // forfeited, and a committed balance of 50 is returned. The amounts are stored now because the
  // confirmation that shows them comes later.
  const conflict = (details: BonusConflictDetails): Partial<OptInState> => ({
    forfeitedAmount: details.oldBonus.bonusFundsBalance + details.oldBonus.bonusWins,
    returnedAmount: details.oldBonus.committedFundsBalance,
    bonusConflictDetails: details,
  });

  return {
    setOptingIn: (isOptingIn: boolean) => set({ isOptingIn }),
    peekIsOptingIn: () => state$.peek().isOptingIn,
    showDepositLimit: (details: BonusConflictDetails) => set({ ...conflict(details), showDepositLimitModal: true }),
    showLossbackOverlap: (details: BonusConflictDetails) =>
      set({ ...conflict(details), showLossbackOverlapModal: true }),
    // Closes the conflict dialogs but keeps the amounts, which the confirmation needs.
    showCancelConfirm: () =>
      set({ showDepositLimitModal: false, showLossbackOverlapModal: false, showCancelConfirmModal: true }),
    // For a dismissal while a request is running: `isOptingIn` stays true, so another claim is
    // still held off. `reset` would clear it.
    hideCancelConfirm: () => set({ showCancelConfirmModal: false }),
    showNotCancellable: (gameName: string) =>
      set({ showCancelConfirmModal: false, notCancellableGameName: gameName, showNotCancellableModal: true }),
    showCancelOptinError: () => set({ showCancelConfirmModal: false, showCancelOptinErrorModal: true }),
    // Replaces everything, `isOptingIn` included.
    reset: () => state$.set({ ...INITIAL }),

    useIsOptingIn: read('isOptingIn'),
    useShowDepositLimitModal: read('showDepositLimitModal'),
    useShowLossbackOverlapModal: read('showLossbackOverlapModal'),
    useBonusConflictDetails: read('bonusConflictDetails'),
    useForfeitedAmount: read('forfeitedAmount'),
    useReturnedAmount: read('returnedAmount'),
    useShowCancelConfirmModal: read('showCancelConfirmModal'),
    useShowNotCancellableModal: read('showNotCancellableModal'),
    useNotCancellableGameName: read('notCancellableGameName'),
    useShowCancelOptinErrorModal: read('showCancelOptinErrorModal'),
  };
}

export type OptInStore = ReturnType<typeof createOptInStore>;

let store: OptInStore | undefined;

/** One for the app: every mounted opt-in feature shows the same dialogs. */
export function initOptInStore(): OptInStore {
  if (!store) {
    store = createOptInStore();
    // Inside the condition, so the reset is registered once, however often the store is asked for.
    playerScope.register({ name: "claiming a casino's promotion", reset: store.reset });
  }
  return store;
}

export function getOptInStore(): OptInStore {
  // Fails loudly instead of making a store here, which would miss the registration above.
  if (!store) throw new Error('OptInStore not initialized — was initOptInStore() called in the module factory?');
  return store;
}

/** Whether a claim is under way, also where none could be. */
export const isClaimRunning = (): boolean => store?.peekIsOptingIn() ?? false;
