import { useEffect } from 'react';
import { navigateWithoutHistory } from '../store/navigation';
import { selectAvailableDepositMethods, selectIsDepositMethodsLoading } from '../store/selectors';
import { useCashierStore } from '../store/useCashierStore';
import { selectDepositMethod } from './chooseMethod';

/** What both method screens show. Without any method the hosted cashier takes their place. */
export function useDepositMethodsView() {
  const available = useCashierStore(({ paymentMethods }) => paymentMethods.available);
  const savedMethods = useCashierStore(selectAvailableDepositMethods);
  const isLoading = useCashierStore(selectIsDepositMethodsLoading);
  // A sheet that slides away has no methods either.
  const isOpen = useCashierStore(({ ui }) => ui.isOpen);
  const hasNone = isOpen && !isLoading && available.length === 0 && savedMethods.length === 0;
  useEffect(() => {
    if (hasNone) navigateWithoutHistory('NUVEI_CASHIER_DEPOSIT');
  }, [hasNone]);
  return { available, savedMethods, isLoading, onMethodPress: selectDepositMethod };
}
