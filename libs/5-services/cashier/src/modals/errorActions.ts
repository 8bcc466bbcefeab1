import { Kyc } from '@varantis/core-kyc/store';
import { close, closeModal, clearViewHistory, goBack, navigateWithoutHistory } from '../store/navigation';
import { getState } from '../store/cashierState';
import { fetchDepositMethods } from '../store/depositActions';
import type { CashierView } from '../store/types';
import { fetchWithdrawalMethods, refreshWithdrawalMethods } from '../store/withdrawalActions';
import type { CashierErrorAction } from './errorModalConfig';

function startOver(view: CashierView): void {
  clearViewHistory();
  navigateWithoutHistory(view);
}

/** What failed may have gone through all the same, so balance and pending withdrawals are read again. */
function startOverWithdrawal(): void {
  startOver('WITHDRAWAL_METHODS');
  // The view itself reads what was never read.
  if (getState().withdrawal.withdrawableBalance !== undefined) void refreshWithdrawalMethods();
}

const isForWithdrawal = () => getState().ui.entryPoint === 'WITHDRAWAL';

/** What each button does once the modal has gone. */
const ACTIONS: Record<CashierErrorAction, () => void> = {
  tryAgain: () => {},
  openAgain: () => {},
  // Its pages would open unseen below the sheet.
  confirmIdentity: close,
  close: () => {},
  leaveCashier: close,
  changeMethod: () => startOver('QUICK_CASHIER'),
  dismissToWithdrawalMethods: startOverWithdrawal,
  dismissToMethods: () => startOver(isForWithdrawal() ? 'WITHDRAWAL_METHODS' : 'FULL_CASHIER'),
  goBackAndRefetchDeposit: () => {
    goBack();
    void fetchDepositMethods();
  },
  refetchWithdrawal: () => void fetchWithdrawalMethods(),
};

export function runErrorAction(action: CashierErrorAction): void {
  const { modal } = getState().ui;
  closeModal();
  if (action === 'openAgain' && modal?.type === 'CASHIER_ERROR') modal.data.retry?.();
  // An opening that failed has no views to go to.
  if (getState().ui.isOpen) ACTIONS[action]();
  if (action === 'confirmIdentity') Kyc.openVerification();
}

/** The view that crashed would crash again. When it is the first one already, there is nothing left to show. */
export function recoverFromCrash(resetErrorBoundary: () => void): void {
  const { view } = getState().ui;
  const first = isForWithdrawal() ? 'WITHDRAWAL_METHODS' : 'QUICK_CASHIER';
  if (view === first) {
    close();
    return;
  }
  startOver(first);
  resetErrorBoundary();
}
