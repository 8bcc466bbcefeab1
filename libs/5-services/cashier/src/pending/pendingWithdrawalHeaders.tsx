/*
 * Titles for the drawer: the list's with the current count, and the details' with a way back.
 */
import { CashierDrawerHeader } from '../parts/CashierDrawerHeader';
import { goBack } from '../store/navigation';
import { PendingWithdrawalHooks } from './PendingWithdrawalHooks';

export function PendingWithdrawalListHeader() {
  const count = PendingWithdrawalHooks.useQueryData()?.length ?? 0;
  // Undefined here spreads nothing below, so the header gets neither a back text nor a back
  // handler.
  const backText = PendingWithdrawalHooks.useListViewBackButtonLabel();
  const leave = PendingWithdrawalHooks.useClosePendingWithdrawalsList();
  return (
    <CashierDrawerHeader {...(backText && { backText, onBackPress: leave })}>
      {`${count} Pending Withdrawals`}
    </CashierDrawerHeader>
  );
}

export const PendingWithdrawalDetailsHeader = () => (
  <CashierDrawerHeader onBackPress={goBack}>Withdrawal Details</CashierDrawerHeader>
);
