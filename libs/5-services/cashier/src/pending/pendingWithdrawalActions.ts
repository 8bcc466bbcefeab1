import { getApiContext } from '../api/context';
import { hasNeverArrived, toApiError } from '../api/errors';
import { assign, forgetVisit, getState, markVisit } from '../store/cashierState';
import { leaveView, navigate, navigateWithoutHistory, open, openModal } from '../store/navigation';
import { isCashierWanted$ } from '../store/openingState';
import { initializePendingWithdrawals } from '../store/pendingWithdrawals';
import { refreshWithdrawalMethods } from '../store/withdrawalActions';
import { cancellations, cancelProvably, tellLateCancellation } from './cancellations';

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
  void cancellations.resume();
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

/** The money is back in the balance, so the methods are read again where they were shown. */
async function readAgain(): Promise<void> {
  if (getState().withdrawal.withdrawableBalance !== undefined && (await refreshWithdrawalMethods())) return;
  await initializePendingWithdrawals({ entryPoint: 'withdrawal' });
}

/** Whether the player still looks at the question whose answer this is. */
const isAskedAbout = (id: string) =>
  getState().ui.view === 'PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION' &&
  getState().pendingWithdrawalsQuery.openedId === id;

export async function cancelOpenedWithdrawal(): Promise<void> {
  const context = getApiContext();
  const { openedId, data = [] } = getState().pendingWithdrawalsQuery;
  const cents = data.find(({ paymentReference }) => paymentReference === openedId)?.amount;
  if (!context || !openedId || cents === undefined || cancellations.open$[openedId]?.peek()) return;
  const isSameVisit = markVisit();
  const sent = { reference: openedId, cents: Math.abs(cents) };
  const outcome = await cancellations.send(openedId, sent, () => cancelProvably(context, openedId));
  // A second press is answered by the first one's outcome, which is told once.
  if (outcome.state === 'left' || outcome.request !== sent) return;
  if (outcome.state === 'done') forgetPending(openedId);
  if (!isSameVisit() || !isAskedAbout(openedId)) {
    tellLateCancellation(outcome);
  } else if (outcome.state === 'done') {
    navigateWithoutHistory('PENDING_WITHDRAWAL_CANCELLATION_SUCCESS');
    await readAgain().catch(() => undefined);
  } else {
    const { code, message } = await toApiError(outcome.error);
    const text = hasNeverArrived(outcome.error) ? undefined : message;
    openModal({ type: 'CASHIER_ERROR', data: { code, message: text, origin: 'cancel_withdrawal' } });
  }
}

function forgetPending(id: string): void {
  const { data } = getState().pendingWithdrawalsQuery;
  assign('pendingWithdrawalsQuery', { data: data?.filter(({ paymentReference }) => paymentReference !== id) });
}
