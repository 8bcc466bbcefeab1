/*
 * Chooses what stands in the sheet's top bar for each view. The drawer looks the view up in the
 * table and draws the component it finds, or nothing for null. Plain titles come from two small
 * factories; headers whose text or back control depends on the visit read the store themselves.
 */
import { Icon } from '@varantis/ui/Icon';
import type { ComponentType } from 'react';
import { CashierDrawerHeader } from '../parts/CashierDrawerHeader';
import { PendingWithdrawalDetailsHeader, PendingWithdrawalListHeader } from '../pending/pendingWithdrawalHeaders';
import { goBack, leaveView } from '../store/navigation';
import type { CashierView } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';

/**
 * Called while the module loads, so each header is one lasting component type. Called during a
 * render, it would make a new type each time, and React would mount the header afresh.
 */
const titled = (title: string, align?: 'center') =>
  function Header() {
    return <CashierDrawerHeader align={align}>{title}</CashierDrawerHeader>;
  };

/** These views hold no other way to pay. */
const withWayBack = (title: string) =>
  function Header() {
    return <CashierDrawerHeader onBackPress={leaveView}>{title}</CashierDrawerHeader>;
  };

function DepositFormHeader() {
  const isForBet = useCashierStore(({ ui }) => ui.entryPoint === 'BETSLIP');
  return (
    <CashierDrawerHeader align="center">
      {isForBet ? 'You need more cash to place this bet.' : 'Deposit Funds'}
    </CashierDrawerHeader>
  );
}

/**
 * The last entry of the history is the view the player came from. After REFUNDABLE_DEPOSITS the
 * header gets a way back named "Refunds"; otherwise, also with an empty history, the spread adds
 * no props.
 */
function WithdrawalMethodsHeader() {
  const comesFromRefunds = useCashierStore(({ ui }) => ui.viewHistory.at(-1) === 'REFUNDABLE_DEPOSITS');
  return (
    <CashierDrawerHeader {...(comesFromRefunds && { backText: 'Refunds', onBackPress: goBack })}>
      Withdrawal Methods
    </CashierDrawerHeader>
  );
}

/** Over the code that a withdrawal waits for, in the native cashier and the hosted one. */
function WithdrawalCodeHeader() {
  // The view stays the same while the code is asked for, so the table can't decide this: the
  // header appears once mfaId is set and goes when it is null again.
  const isAskedFor = useCashierStore(({ withdrawal }) => withdrawal.mfaId !== null);
  return isAskedFor ? <CashierDrawerHeader onBackPress={leaveView}>Verify Identity</CashierDrawerHeader> : null;
}

const RefundSuccessHeader = () => <Icon name="icon_ui_clock" color="status-positive" size="2xl" decorative />;

/** What the sheet shows over each view; null for those that bring their own. */
export const CASHIER_HEADERS: Record<CashierView, ComponentType | null> = {
  QUICK_CASHIER: titled('Choose Your Deposit Method'),
  FULL_CASHIER: titled('Payment Methods'),
  DEPOSIT_FORM: DepositFormHeader,
  SUCCESS: null,
  AEROPAY_CODE_ENTRY: withWayBack("We've found a linked Aeropay account!"),
  AEROPAY_BANK_SELECTION: withWayBack('Select Your Bank Account'),
  AEROPAY_WIDGET: null,
  WITHDRAWAL_METHODS: WithdrawalMethodsHeader,
  WITHDRAWAL_FORM: titled('Withdraw Funds', 'center'),
  WITHDRAWAL_PENDING: PendingWithdrawalListHeader,
  WITHDRAWAL_MFA: WithdrawalCodeHeader,
  WITHDRAWAL_SUCCESS: null,
  REFUNDABLE_DEPOSITS: titled('Refunds'),
  REFUND_SUCCESS: RefundSuccessHeader,
  NUVEI_CASHIER_DEPOSIT: null,
  NUVEI_CASHIER_WITHDRAWAL: WithdrawalCodeHeader,
  PENDING_WITHDRAWAL_DETAILS: PendingWithdrawalDetailsHeader,
  PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION: null,
  PENDING_WITHDRAWAL_CANCELLATION_SUCCESS: null,
};
