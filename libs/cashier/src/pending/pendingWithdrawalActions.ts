import { cashierApi } from '../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../api/context';
import { isOutcomeUnknown, toApiError } from '../api/errors';
import { isCashierWanted$ } from '../open/openCashier';
import { assign, forgetVisit, getState, markVisit } from '../store/cashierState';
import { leaveView, navigate, navigateWithoutHistory, open, openModal } from '../store/navigation';
import { initializePendingWithdrawals } from '../store/pendingWithdrawals';
import { refreshWithdrawalMethods } from '../store/withdrawalActions';

/** From the account's banner it opens the cashier; inside, it is one view further. */
export function openPendingWithdrawalsList(): void {
  const { isOpen, view } = getState().ui;
  if (isOpen) {
    // What was just withdrawn may be cancelled there.
    if (view === 'WITHDRAWAL_SUCCESS') navigateWithoutHistory('WITHDRAWAL_PENDING');
    else navigate('WITHDRAWAL_PENDING');
    return;
  }
  isCashierWanted$.set(true);
  forgetVisit();
  navigateWithoutHistory('WITHDRAWAL_PENDING');
  open('WITHDRAWAL');
}

export function openDetails({ paymentReferenceId }: { paymentReferenceId: string }): void {
  assign('pendingWithdrawalsQuery', { openedId: paymentReferenceId });
  navigate('PENDING_WITHDRAWAL_DETAILS');
}

export function openCancellationConfirmation({ paymentReferenceId }: { paymentReferenceId: string }): void {
  assign('pendingWithdrawalsQuery', { openedId: paymentReferenceId });
  navigate('PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION');
}

/** The list, where others are left; else the view that led to it. */
export function closeCancellationSuccess(): void {
  const { pendingWithdrawalsQuery, ui } = getState();
  const ofOne = ['PENDING_WITHDRAWAL_DETAILS', ...(pendingWithdrawalsQuery.data?.length ? [] : ['WITHDRAWAL_PENDING'])];
  const viewHistory = ui.viewHistory.filter((view) => !ofOne.includes(view));
  assign('ui', { viewHistory });
  leaveView();
}

/**
 * Whoever cancels a withdrawal knows that it arrived, so the next one of the same amount is another one:
 * under the old reference no money would move.
 */
function forgetRequest(id: string): void {
  if (getState().withdrawal.request?.deviceTransactionId !== id) return;
  assign('withdrawal', { request: undefined, deviceTransactionId: undefined });
}

/** The money is back in the balance, so the methods are read again where they were shown. */
async function readAgain(): Promise<void> {
  if (getState().withdrawal.withdrawableBalance !== undefined && (await refreshWithdrawalMethods())) return;
  await initializePendingWithdrawals({ entryPoint: 'withdrawal' });
}

/** Without an answer it may have been cancelled, so the list decides. */
async function sendCancellation(context: CashierApiContext, id: string): Promise<void> {
  try {
    await cashierApi.cancelWithdrawal(context, id);
  } catch (thrown) {
    if (!isOutcomeUnknown(thrown)) throw thrown;
    const pending = await cashierApi.getPendingWithdrawals(context);
    if (pending.some(({ paymentReference }) => paymentReference === id)) throw thrown;
  }
}

export async function cancelOpenedWithdrawal(): Promise<void> {
  const context = getApiContext();
  const { openedId, cancellingId, data = [] } = getState().pendingWithdrawalsQuery;
  if (!context || !openedId || cancellingId) return;
  const isSameVisit = markVisit();
  forgetRequest(openedId);
  assign('pendingWithdrawalsQuery', { cancellingId: openedId });
  try {
    await sendCancellation(context, openedId);
    if (!isSameVisit()) return;
    navigateWithoutHistory('PENDING_WITHDRAWAL_CANCELLATION_SUCCESS');
    assign('pendingWithdrawalsQuery', { data: data.filter(({ paymentReference }) => paymentReference !== openedId) });
    await readAgain().catch(() => undefined);
  } catch (thrown) {
    const { code, message } = await toApiError(thrown);
    if (isSameVisit()) openModal({ type: 'CASHIER_ERROR', data: { code, message, origin: 'cancel_withdrawal' } });
  } finally {
    if (getState().pendingWithdrawalsQuery.cancellingId === openedId) {
      assign('pendingWithdrawalsQuery', { cancellingId: undefined });
    }
  }
}
