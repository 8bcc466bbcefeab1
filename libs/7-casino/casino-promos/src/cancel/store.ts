/*
 * Keeps the state of the cancel dialogs and works out what the player would lose and get back. The
 * cancel machine writes it, and the dialogs read it through `useState`. There is one store at
 * most, made by `initCancelStore`.
 */
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import type { TopicPayload } from '@varantis/core-data-stream';

import type { cancelRequested } from '../topics';

const INITIAL = {
  dialog: null as 'confirm' | 'notCancellable' | 'error' | null,
  /** Of the round that is still open. */
  gameName: null as string | null,
  /** In dollars, both. Null while nobody knows. */
  forfeitedAmount: null as number | null,
  returnedAmount: null as number | null,
  isCancelling: false,
};
type CancelState = typeof INITIAL;

/** What the dialogs of a cancellation show. */
function createCancelStore() {
  const state$ = observable<CancelState>({ ...INITIAL });
  return {
    // Defaults replace undefined but not null, so an unknown deposit stays null. A current balance
    // wins over the original amount: `bonusFunds` 50, `bonusFundsBalance` 20 and `bonusWins` 5
    // forfeit 25.
    showConfirm({ bonusFunds, bonusWins, committedFunds = 0, ...balances }: TopicPayload<typeof cancelRequested>) {
      const { bonusFundsBalance = bonusFunds, committedFundsBalance = committedFunds } = balances;
      const parts = [bonusFundsBalance, bonusWins];
      // A bonus without either amount is one that nobody has told about.
      const isUnknown = parts.includes(null) || parts.every((part) => part === undefined);
      state$.assign({
        dialog: 'confirm',
        forfeitedAmount: isUnknown ? null : (bonusFundsBalance ?? 0) + (bonusWins ?? 0),
        returnedAmount: committedFundsBalance,
      });
    },
    showNotCancellable: (gameName: string) => state$.assign({ dialog: 'notCancellable', gameName }),
    showGenericError: () => state$.assign({ dialog: 'error' }),
    // Leaves `isCancelling` alone: the machine takes no new question while a request is still
    // running.
    hide: () => state$.assign({ dialog: null, gameName: null }),
    setCancelling: (isCancelling: boolean) => state$.assign({ isCancelling }),
    peekIsCancelling: () => state$.peek().isCancelling,
    // Sets a fresh copy, so that later writes don't reach `INITIAL`.
    reset: () => state$.set({ ...INITIAL }),
    useState: (): CancelState => useValue(state$),
  };
}

export type CancelStore = ReturnType<typeof createCancelStore>;

let store: CancelStore | undefined;

/**
 * Further calls return the same store, and its reset is registered just once.
 */
export function initCancelStore(): CancelStore {
  if (!store) {
    store = createCancelStore();
    playerScope.register({ name: "cancelling a casino's promotion", reset: store.reset });
  }
  return store;
}

/**
 * Undefined until `initCancelStore` has run.
 */
export const getCancelStore = (): CancelStore | undefined => store;
