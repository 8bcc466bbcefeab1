import type { RedirectUrls } from '../api/schemas';
import { getState, markVisit, whenState } from './cashierState';
import { openModal, resetExternalPaymentPopupState, updateTransaction } from './navigation';
import type { CashierErrorOrigin, TransactionState } from './types';
import { refreshWithdrawalMethods } from './withdrawalActions';

/**
 * Shows the page on which a provider lets the player approve a deposit, until it has ended in whichever way. What
 * came of the payment is asked of the service: an address that the page returns to can be written by anybody.
 */
export async function visitProviderPage(
  redirectUrl: string,
  redirectUrls: RedirectUrls,
): Promise<TransactionState['pageEnd']> {
  updateTransaction({ redirectUrl, redirectUrls, redirectMode: undefined, pageEnd: undefined });
  await whenState(({ transaction }) => transaction.redirectUrl !== redirectUrl);
  return getState().transaction.pageEnd;
}

// How a provider's page ended. Each way reads what the page was for, and then forgets it.

/** An account that was linked all the same is among the methods, and then there is nothing to tell. */
async function tellUnlessLinked(origin: CashierErrorOrigin): Promise<void> {
  const countBanks = () => getState().withdrawal.savedMethods.filter(({ type }) => type === 'Online Banking').length;
  const known = countBanks();
  const isSameVisit = markVisit();
  await refreshWithdrawalMethods();
  if (!isSameVisit() || countBanks() > known) return;
  openModal({ type: 'CASHIER_ERROR', data: { origin } });
}

function endPage(tellOfConnection: () => Promise<unknown>): void {
  const isConnection = getState().transaction.redirectMode === 'account-connection';
  resetExternalPaymentPopupState();
  if (isConnection) void tellOfConnection();
}

const tell = (origin: CashierErrorOrigin) => () => tellUnlessLinked(origin);

/** Back from the provider, the first request often finds no network. */
async function showLinked(): Promise<void> {
  const isSameVisit = markVisit();
  if ((await refreshWithdrawalMethods()) || !isSameVisit()) return;
  const message = 'Your account may have been linked. Press Ok to look again.';
  openModal({ type: 'CASHIER_ERROR', data: { origin: 'account_connection_closed', message } });
}

/** The list of methods shows whether the account is linked. */
export function showExternalPaymentPopupSuccess(): void {
  updateTransaction({ pageEnd: 'returned' });
  endPage(showLinked);
}

/** The provider said no. */
export const showExternalPaymentPopupFailed = (): void => endPage(tell('withdrawal_connect'));

export const showExternalPaymentPopupClosedBeforeCompletedError = (): void =>
  endPage(tell('account_connection_closed'));

export function showExternalPaymentPopupBlocked(): void {
  updateTransaction({ pageEnd: 'blocked' });
  endPage(tell('popup_blocked'));
}
