/*
 * Deletes a saved payment method, closes the modal and reads the method list again. isModalLoading
 * serves as the lock against a second press, and a failure opens the error modal.
 */
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { toApiError } from '../api/errors';
import { assign, getState, markVisit } from './cashierState';
import { fetchDepositMethods } from './depositActions';
import { closeModal, openModal } from './navigation';
import { fetchWithdrawalMethods } from './withdrawalActions';

export async function deletePaymentMethod(upoId: string): Promise<void> {
  const context = getApiContext();
  if (!context || getState().ui.isModalLoading) return;
  const isSameVisit = markVisit();
  // Read before the wait, so the list that is refreshed belongs to the flow in which the deletion
  // began.
  const { entryPoint } = getState().ui;
  assign('ui', { isModalLoading: true });
  try {
    await cashierApi.deletePaymentMethod(context, { upoId });
    if (!isSameVisit()) return;
    closeModal();
    await (entryPoint === 'WITHDRAWAL' ? fetchWithdrawalMethods() : fetchDepositMethods());
  } catch (thrown) {
    const { code, message } = await toApiError(thrown);
    if (isSameVisit()) openModal({ type: 'CASHIER_ERROR', data: { code, message, origin: 'delete_method' } });
  } finally {
    // After a change of visit the flag may belong to another action.
    if (isSameVisit()) assign('ui', { isModalLoading: false });
  }
}
