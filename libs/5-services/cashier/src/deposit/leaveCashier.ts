import { router } from 'expo-router';
import { trackDepositSuccess } from '../reports/analytics';
import { getState } from '../store/cashierState';
import { close } from '../store/navigation';
import { selectIsSuggestedAmount } from './submit/submitDeposit';

/** Closes the cashier. A deposit counts as made once its last view is left, by whichever control. */
export function leaveCashier(): void {
  const state = getState();
  const { view, entryPoint, isOpen, onComplete } = state.ui;
  const { successPayload, isPaidOnPage } = state.transaction;
  if (!isOpen) return;
  // The provider's page has reported its own.
  if (view === 'SUCCESS' && !successPayload?.isPending && !isPaidOnPage) {
    trackDepositSuccess({
      amount: successPayload?.amount ?? 0,
      depositId: successPayload?.deviceTransactionId ?? state.paymentMethods.deviceTransactionId ?? '',
      suggestedAmount: selectIsSuggestedAmount(state),
      isFirstDeposit: state.paymentMethods.isFirstDeposit,
    });
  }
  close();
  if (view !== 'SUCCESS' && !isPaidOnPage) return;
  if (onComplete) onComplete();
  else if (entryPoint === 'FTQD') router.navigate('/');
}
