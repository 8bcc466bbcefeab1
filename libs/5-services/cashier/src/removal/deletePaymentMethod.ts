import { isNotFound } from '@varantis/core-networking';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { hasNeverArrived, toApiError } from '../api/errors';
import { getShownList } from '../outcomes/methodLists';
import { assign, getState, markVisit } from '../store/cashierState';
import { fetchDepositMethods } from '../store/depositActions';
import { closeModal, openModal } from '../store/navigation';
import { fetchWithdrawalMethods } from '../store/withdrawalActions';
import { isAskedAbout, removals, tellLateRemoval, type SentRemoval } from './removals';

/** Removes the saved method that the player is asked about. */
export async function deletePaymentMethod(upoId: string): Promise<void> {
  const context = getApiContext();
  const { modal } = getState().ui;
  if (!context || modal?.type !== 'DELETE_SAVED_PAYMENT' || removals.open$[upoId]?.peek()) return;
  const isSameVisit = markVisit();
  const list = getShownList();
  const sent: SentRemoval = { id: upoId, name: modal.data.displayName, list };
  const outcome = await removals.send(upoId, sent, async () => {
    try {
      await cashierApi.deletePaymentMethod(context, { upoId });
    } catch (thrown) {
      // Removed on another device.
      if (!isNotFound(thrown)) throw thrown;
    }
    return true;
  });
  // A second press: the first one's outcome is told once.
  if (outcome.state === 'left' || outcome.request !== sent) return;
  if (outcome.state === 'done') {
    // A bank account that was linked in this visit stands on a list of its own as well.
    const { bankAccounts } = getState().aeropay;
    assign('aeropay', { bankAccounts: bankAccounts.filter(({ id }) => id !== upoId) });
  }
  if (!isSameVisit() || !isAskedAbout(upoId)) {
    tellLateRemoval(outcome);
  } else if (outcome.state === 'failed') {
    const { code, message } = await toApiError(outcome.error);
    const texts = hasNeverArrived(outcome.error) ? {} : { code, message };
    openModal({ type: 'CASHIER_ERROR', data: { ...texts, origin: 'delete_method' } });
  } else {
    closeModal();
    await (list === 'withdrawal' ? fetchWithdrawalMethods() : fetchDepositMethods());
  }
}
