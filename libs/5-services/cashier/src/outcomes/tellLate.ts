import { pamDiffusionService } from '@varantis/core-auth';
import { showToast } from '@varantis/ui/Toast';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { assign, getState, markPlayer, markVisit, whenState } from '../store/cashierState';
import { renewDepositSession } from '../store/depositActions';
import { openModal } from '../store/navigation';
import { isCashierWanted$ } from '../store/openingState';
import type { CashierModal } from '../store/types';
import { refreshWithdrawalMethods } from '../store/withdrawalActions';

/** An open cashier shows amounts from before. */
export async function readMoneyAgain(): Promise<void> {
  pamDiffusionService.followMoney();
  const { isOpen, entryPoint } = getState().ui;
  const context = getApiContext();
  if (!isOpen || !context) return;
  const isSameVisit = markVisit();
  const [walletBalance] = await Promise.all([
    cashierApi.getWalletBalance(context).catch(() => null),
    entryPoint === 'WITHDRAWAL' ? refreshWithdrawalMethods() : renewDepositSession(),
  ]);
  if (isSameVisit()) assign('withdrawal', { walletBalance });
}

/** The player has closed the cashier since, or the app was restarted: they are told wherever they are. */
export function tellLateSuccess(text: string): void {
  showToast(text);
  void readMoneyAgain();
}

/** There is room for one modal, and what stands there has to be read or answered first. */
async function openWhenFree(modal: CashierModal): Promise<void> {
  const isSamePlayer = markPlayer();
  while (isSamePlayer() && getState().ui.modal) await whenState(({ ui }) => !ui.modal);
  if (isSamePlayer()) openModal(modal);
}

export function tellLateFailure(title: string, message: string): void {
  // Whoever hears of it after a restart may not have opened the cashier yet, which shows its modals.
  isCashierWanted$.set(true);
  void openWhenFree({ type: 'CASHIER_ERROR', data: { origin: 'late_failure', title, message } });
  void readMoneyAgain();
}
