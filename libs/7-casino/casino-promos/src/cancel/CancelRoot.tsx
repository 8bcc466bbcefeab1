/*
 * Shows the dialog that the cancel store names, and sends the player's answer back as messages.
 * Nothing here changes the store: the cancel machine hears the messages and does so.
 */
import { messageBus } from '@varantis/core-data-stream';
import { formatCurrency } from '@varantis/core-jurisdiction';

import { PromoCancelConfirmOverlay, PromoGenericErrorOverlay, PromoNotCancellableOverlay } from '../dialogs';
import { cancelConfirmed, cancelDismissed } from '../topics';
import { type CancelStore, getCancelStore } from './store';

/**
 * Null means unknown, while 0 is a real amount and is formatted as money.
 */
const amountOf = (dollars: number | null) => (dollars === null ? 'Unknown' : formatCurrency(dollars));
/**
 * Shared by the three dialogs, so closing any of them sends the same message.
 */
const dismiss = () => void messageBus.emit(cancelDismissed, {});

function Dialogs({ store }: { store: CancelStore }) {
  const { dialog, gameName, forfeitedAmount, returnedAmount, isCancelling } = store.useState();
  // The store holds one dialog at a time, so two can't overlap. While a cancellation runs, the
  // confirm button is disabled.
  switch (dialog) {
    case 'confirm':
      return (
        <PromoCancelConfirmOverlay
          forfeitedAmount={amountOf(forfeitedAmount)}
          returnedAmount={amountOf(returnedAmount)}
          onConfirm={() => messageBus.emit(cancelConfirmed, {})}
          onDismiss={dismiss}
          confirmDisabled={isCancelling}
        />
      );
    case 'notCancellable':
      return <PromoNotCancellableOverlay gameName={gameName} onDismiss={dismiss} />;
    case 'error':
      return <PromoGenericErrorOverlay onDismiss={dismiss} />;
    default:
      return null;
  }
}

/** Nothing where cancelling is turned off: there is no store then. */
export function CancelRoot() {
  const store = getCancelStore();
  return store ? <Dialogs store={store} /> : null;
}
