import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import type { TopicPayload } from '@varantis/core-data-stream';

import type { cancelRequested } from '../topics';

const INITIAL = {
  dialog: null as 'confirm' | 'notCancellable' | 'error' | null,
  /** Of the round that is still open. */
  gameName: null as string | null,
  /** In dollars, both. Null while nobody knows: who gives a bonus up must not read that it costs nothing. */
  forfeitedAmount: null as number | null,
  returnedAmount: null as number | null,
  isCancelling: false,
};
type CancelState = typeof INITIAL;

/** What the dialogs of a cancellation show. */
function createCancelStore() {
  const state$ = observable<CancelState>({ ...INITIAL });
  return {
    showConfirm(request: TopicPayload<typeof cancelRequested>) {
      const funds = request.bonusFundsBalance ?? request.bonusFunds;
      state$.assign({
        dialog: 'confirm',
        forfeitedAmount: funds == null ? null : funds + request.bonusWins,
        returnedAmount: request.committedFundsBalance ?? request.committedFunds ?? null,
      });
    },
    showNotCancellable: (gameName: string) => state$.assign({ dialog: 'notCancellable', gameName }),
    showGenericError: () => state$.assign({ dialog: 'error' }),
    hide: () => state$.assign({ dialog: null, gameName: null }),
    setCancelling: (isCancelling: boolean) => state$.assign({ isCancelling }),
    peekIsCancelling: () => state$.peek().isCancelling,
    reset: () => state$.set({ ...INITIAL }),
    useState: (): CancelState => useValue(state$),
  };
}

export type CancelStore = ReturnType<typeof createCancelStore>;

let store: CancelStore | undefined;

export function initCancelStore(): CancelStore {
  if (!store) {
    store = createCancelStore();
    playerScope.register({ name: "cancelling a casino's promotion", reset: store.reset });
  }
  return store;
}

export const getCancelStore = (): CancelStore | undefined => store;
