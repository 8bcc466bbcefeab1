import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { assign, getState, markVisit } from './cashierState';
import { fetchDepositMethods } from './depositActions';
import {
  clearViewHistory,
  navigateWithoutHistory,
  openModal,
  resetExternalPaymentPopupState,
  showDepositSuccess,
} from './navigation';
import type { CashierErrorOrigin } from './types';
import { fetchWithdrawalMethods } from './withdrawalActions';

// How a provider's page ended. Each way reads what the page was for, and then forgets it.

export function showExternalPaymentPopupSuccess(status: 'success' | 'pending'): void {
  const { redirectMode, pendingSuccessPayload } = getState().transaction;
  resetExternalPaymentPopupState();
  if (redirectMode === 'account-connection') {
    void fetchWithdrawalMethods();
    return;
  }
  showDepositSuccess({ ...pendingSuccessPayload, isPending: status === 'pending' });
}

/** The provider said no. */
export function showExternalPaymentPopupFailed(): void {
  const isConnection = getState().transaction.redirectMode === 'account-connection';
  resetExternalPaymentPopupState();
  openModal({ type: 'CASHIER_ERROR', data: { origin: isConnection ? 'withdrawal_connect' : 'deposit' } });
}

/** The player is asked to check the balance, so the form has to show the present one. */
async function readBalanceAgain(): Promise<void> {
  const [context, isSameVisit] = [getApiContext(), markVisit()];
  const walletBalance = context && (await cashierApi.getWalletBalance(context).catch(() => null));
  if (walletBalance && isSameVisit()) assign('withdrawal', { walletBalance });
}

/** The player closed the page, which says nothing about the payment. */
export function showExternalPaymentPopupClosedBeforeCompletedError(): void {
  const { redirectMode, selectedMethod } = getState().transaction;
  if (selectedMethod?.type !== 'PayNearMe' || redirectMode === 'account-connection') {
    showExternalPaymentPopupError(
      redirectMode === 'account-connection' ? 'account_connection_closed' : 'payment_window_closed',
    );
    return;
  }
  resetExternalPaymentPopupState();
  void fetchDepositMethods();
  clearViewHistory();
  navigateWithoutHistory('FULL_CASHIER');
}

export function showExternalPaymentPopupError(
  origin: Extract<CashierErrorOrigin, 'payment_window_closed' | 'account_connection_closed' | 'popup_blocked'>,
): void {
  resetExternalPaymentPopupState();
  openModal({ type: 'CASHIER_ERROR', data: { origin } });
  if (origin === 'payment_window_closed') void readBalanceAgain();
}
