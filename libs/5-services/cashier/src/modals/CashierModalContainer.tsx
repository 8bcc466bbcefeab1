/*
 * Shows whichever modal the store holds in a half-sheet and carries out the way it is left. The
 * store decides what is open, while local state remembers the last modal so that its content
 * survives the closing animation. Buttons of an error and a dismissal of the sheet both end in
 * leaveBy, which runs the action and, after a crash, the recovery.
 */
import { NewButtons } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { useState } from 'react';
import { closeModal } from '../store/navigation';
import type { CashierModal } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';
import { CashierErrorModal } from './CashierErrorModal';
import { DeletePaymentMethodModal } from './DeletePaymentMethodModal';
import { recoverFromCrash, runErrorAction } from './errorActions';
import { ERROR_MODAL_CONFIG, type CashierErrorAction } from './errorModalConfig';
import { LimitedWithdrawalsNoticeModal } from './LimitedWithdrawalsNoticeModal';
import { RefundConfirmModal, RefundInfoModal } from './RefundModals';
import { RetailTransactionInstructions } from './RetailTransactionInstructions';

/**
 * Names the sheet for screen readers. An error uses the same title that CashierErrorModal shows,
 * including the fallback for an empty one.
 */
function labelOf(modal: CashierModal): string {
  if (modal.type === 'CASHIER_ERROR') return modal.data.title || ERROR_MODAL_CONFIG[modal.data.origin].title;
  // The Record type makes the compiler demand a label for each modal type added later.
  const labels: Record<Exclude<CashierModal['type'], 'CASHIER_ERROR'>, string> = {
    DELETE_SAVED_PAYMENT: 'Remove payment method',
    LIMITED_WITHDRAWALS: 'Limited Withdrawal Methods',
    REFUND_INFO: 'About refunds',
    REFUND_CONFIRM: 'Confirm refund',
    RETAIL_TRANSACTION_INSTRUCTIONS: 'Deposit & Withdrawal In-Person',
  };
  return labels[modal.type];
}

function ModalContent({ modal, onAction }: { modal: CashierModal; onAction: (action: CashierErrorAction) => void }) {
  switch (modal.type) {
    case 'CASHIER_ERROR':
      return <CashierErrorModal {...modal.data} onAction={onAction} />;
    case 'DELETE_SAVED_PAYMENT':
      return <DeletePaymentMethodModal {...modal.data} />;
    case 'LIMITED_WITHDRAWALS':
      return <LimitedWithdrawalsNoticeModal />;
    case 'RETAIL_TRANSACTION_INSTRUCTIONS':
      return <RetailTransactionInstructions />;
    case 'REFUND_INFO':
      return <RefundInfoModal {...modal.data} />;
    case 'REFUND_CONFIRM':
      return <RefundConfirmModal />;
  }
}

/** Shows the cashier's one modal, over the sheet or without it. */
export function CashierModalContainer({ onResetErrorBoundary }: { onResetErrorBoundary: () => void }) {
  const modal = useCashierStore(({ ui }) => ui.modal);

  // The recovery comes second because runErrorAction closes the modal first; recoverFromCrash then
  // starts the view over or closes the cashier.
  const leaveBy = (action: CashierErrorAction) => {
    const hasCrashed = modal?.type === 'CASHIER_ERROR' && modal.data.origin === 'crash';
    runErrorAction(action);
    if (hasCrashed) recoverFromCrash(onResetErrorBoundary);
  };
  // Dismissing counts as "close" when there are two buttons, not as the secondary one: leaving a
  // deposit error this way keeps the player's place, while its second button would change the
  // method. For payment_window_closed, with its single button, it goes back and reads the methods
  // again.
  const dismiss = () => {
    if (modal?.type !== 'CASHIER_ERROR') return closeModal();
    const { primary, secondary } = ERROR_MODAL_CONFIG[modal.data.origin].buttons;
    // With one button there is one way out, whose effect must not be missed.
    leaveBy(secondary ? 'close' : primary.action);
  };
  // It stays drawn while it slides away.
  const [{ last, turn }, setShown] = useState({ last: modal, turn: 0 });
  // Setting state while rendering makes React render again at once, before the old content is
  // painted. The check for null keeps `last` during closing, and the comparison stops the loop.
  // Each new modal object raises `turn`, say from 0 to 1, which gives NewButtons a new question.
  if (modal && modal !== last) setShown({ last: modal, turn: turn + 1 });

  return (
    <Overlay
      open={modal !== null}
      onOpenChange={dismiss}
      type="half-sheet"
      size="lg"
      showClose={false}
      // Neither answer may be given by accident: one of them ends a payment.
      stayOpen={modal?.type === 'CASHIER_ERROR' && modal.data.origin === 'payment_unfinished'}
      mustBeRead
      zIndex={10_000}
      id="cashier-modal"
      dataQa="cashier-modal"
      accessibilityLabel={last ? labelOf(last) : undefined}
    >
      {last ? (
        // The next one may take its place without a pause, and under the same title.
        <NewButtons className="w-full" question={String(turn)}>
          <ModalContent modal={last} onAction={leaveBy} />
        </NewButtons>
      ) : null}
    </Overlay>
  );
}
