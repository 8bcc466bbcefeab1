import { pamDiffusionService } from '@varantis/core-auth';
import type { CashierMethod } from '../methods/types';
import { reportErrorModalShown } from '../reports/monitoring';
import { assign, endVisit, getState, noteCompletedDeposit, setState } from './cashierState';
import type { CashierModal, CashierOrigin, CashierView, SuccessPayload, TransactionState } from './types';

export const open = (entryPoint: CashierOrigin): void => assign('ui', { entryPoint, isOpen: true });

/** No payment page opens after this, and no late answer opens the sheet again. */
export function close(): void {
  if (!getState().ui.isOpen) return;
  endVisit();
  assign('ui', { isOpen: false, modal: null, connectingMethodId: null });
  resetExternalPaymentPopupState();
  pamDiffusionService.followMoney();
}

export function navigate(view: CashierView): void {
  const { ui } = getState();
  assign('ui', { view, viewHistory: [...ui.viewHistory, ui.view] });
}

export const navigateWithoutHistory = (view: CashierView): void => assign('ui', { view });

export function goBack(): void {
  const { viewHistory } = getState().ui;
  const view = viewHistory.at(-1);
  if (view) assign('ui', { view, viewHistory: viewHistory.slice(0, -1) });
}

/** Back to the view that led here, or out of the cashier when this one opened it. */
export function leaveView(): void {
  if (getState().ui.viewHistory.length > 0) goBack();
  else close();
}

export const clearViewHistory = (): void => assign('ui', { viewHistory: [] });

export function openModal(modal: CashierModal): void {
  assign('ui', { modal });
  if (modal.type === 'CASHIER_ERROR') reportErrorModalShown({ entryPoint: getState().ui.entryPoint, ...modal.data });
}

export function closeModal(): void {
  if (getState().ui.modal) assign('ui', { modal: null });
}

export const selectMethod = (selectedMethod: CashierMethod | null): void => assign('transaction', { selectedMethod });

export const updateTransaction = (fields: Partial<TransactionState>): void => assign('transaction', fields);

export const setSuccessPayload = (successPayload: SuccessPayload): void => assign('transaction', { successPayload });

/** The end of every deposit that the player made: money has arrived, or is on its way. */
export function showDepositSuccess(payload: SuccessPayload): void {
  setSuccessPayload(payload);
  updateTransaction({ isPaidOnPage: false });
  if (!payload.isPending) noteCompletedDeposit();
  navigate('SUCCESS');
}

export const setNuveiFallback = (nuveiIsFallback: boolean): void => assign('ui', { nuveiIsFallback });

export const setAeropayToken = (token: string): void => assign('aeropay', { token });

export const setConnectingMethodId = (connectingMethodId: string | null): void => assign('ui', { connectingMethodId });

export const dismissDailyDepositLimitBanner = (): void => setState({ dailyDepositLimitBannerDismissed: true });

/** All that the payment window reads: left behind, the next payment would end as the last one did. */
export const resetExternalPaymentPopupState = (): void =>
  assign('transaction', {
    redirectUrl: undefined,
    redirectUrls: undefined,
    redirectMode: undefined,
  });
