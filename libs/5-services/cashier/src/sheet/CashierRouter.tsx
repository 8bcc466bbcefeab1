/*
 * Draws the screen that belongs to the store's current view. A table pairs each view with a
 * component, and the router subscribes to the view, so a navigation written to the store ends in
 * another screen without props or callbacks. The list of provider views has two more readers: the
 * drawer turns its own scrolling off for them, and makeWayForLink doesn't close the cashier over
 * them unless the link must show. The table has to name every view to compile, but nothing checks
 * that list, so a new view that scrolls by itself must be added by hand.
 */
import type { ComponentType } from 'react';
import { AeropayBankSelectionScreen } from '../bankLink/AeropayBankSelectionScreen';
import { AeropayCodeEntryScreen } from '../bankLink/AeropayCodeEntryScreen';
import { AeropayWidgetScreen } from '../bankLink/AeropayWidgetScreen';
import { DepositFormWrapper } from '../deposit/DepositFormWrapper';
import { DepositSuccessScreen } from '../deposit/DepositSuccessScreen';
import { NuveiDepositScreen, NuveiWithdrawalScreen } from '../hosted/NuveiCashierScreen';
import { FullCashierScreen } from '../methodList/FullCashierScreen';
import { QuickCashierScreen } from '../methodList/QuickCashierScreen';
import { useAutoSelectMethod } from '../methodList/useAutoSelectMethod';
import {
  PendingWithdrawalCancellationConfirmation,
  PendingWithdrawalCancellationSuccess,
} from '../pending/PendingWithdrawalCancellation';
import { PendingWithdrawalDetails } from '../pending/PendingWithdrawalDetails';
import { PendingWithdrawalsList } from '../pending/PendingWithdrawalsList';
import { RefundableDepositsScreen } from '../refunds/RefundableDepositsScreen';
import { RefundSuccessScreen } from '../refunds/RefundSuccessScreen';
import type { CashierView } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';
import { NativeWithdrawalMfaScreen } from '../withdrawal/mfa/NativeWithdrawalMfaScreen';
import { WithdrawalFormScreen } from '../withdrawal/WithdrawalFormScreen';
import { WithdrawalMethodsScreen } from '../withdrawal/WithdrawalMethodsScreen';
import { WithdrawalSuccessScreen } from '../withdrawal/WithdrawalSuccessScreen';
import { useFreshBalance } from './useFreshBalance';

/** One line for each view. */
const SCREENS: Record<CashierView, ComponentType> = {
  QUICK_CASHIER: QuickCashierScreen,
  FULL_CASHIER: FullCashierScreen,
  WITHDRAWAL_METHODS: WithdrawalMethodsScreen,
  WITHDRAWAL_FORM: WithdrawalFormScreen,
  WITHDRAWAL_MFA: NativeWithdrawalMfaScreen,
  WITHDRAWAL_SUCCESS: WithdrawalSuccessScreen,
  WITHDRAWAL_PENDING: PendingWithdrawalsList,
  PENDING_WITHDRAWAL_DETAILS: PendingWithdrawalDetails,
  PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION: PendingWithdrawalCancellationConfirmation,
  PENDING_WITHDRAWAL_CANCELLATION_SUCCESS: PendingWithdrawalCancellationSuccess,
  REFUNDABLE_DEPOSITS: RefundableDepositsScreen,
  REFUND_SUCCESS: RefundSuccessScreen,
  DEPOSIT_FORM: DepositFormWrapper,
  SUCCESS: DepositSuccessScreen,
  AEROPAY_CODE_ENTRY: AeropayCodeEntryScreen,
  AEROPAY_BANK_SELECTION: AeropayBankSelectionScreen,
  AEROPAY_WIDGET: AeropayWidgetScreen,
  NUVEI_CASHIER_DEPOSIT: NuveiDepositScreen,
  NUVEI_CASHIER_WITHDRAWAL: NuveiWithdrawalScreen,
};

/** They scroll by themselves. */
export const PROVIDER_VIEWS: readonly CashierView[] = [
  'NUVEI_CASHIER_DEPOSIT',
  'NUVEI_CASHIER_WITHDRAWAL',
  'WITHDRAWAL_MFA',
  'AEROPAY_WIDGET',
];

/** The screen of the current view. Going elsewhere is a change of the store's view. */
export function CashierRouter() {
  // Called here and not in a screen, so that both hooks stay mounted while views change. After a
  // crash the error boundary removes the whole router, and its reset mounts them anew.
  useAutoSelectMethod();
  useFreshBalance();
  const view = useCashierStore(({ ui }) => ui.view);
  // Another component type makes React unmount the old screen, so what a screen keeps in local
  // state is gone after a change of view.
  const Screen = SCREENS[view];
  return <Screen />;
}
