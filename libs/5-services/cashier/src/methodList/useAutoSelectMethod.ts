import { useLayoutEffect, useRef } from 'react';
import { hasVarantisCashierSupport } from '../methods/catalogue';
import type { CashierMethod } from '../methods/types';
import { trackDepositStart } from '../reports/analytics';
import { navigate, navigateWithoutHistory, selectMethod } from '../store/navigation';
import { selectAvailableDepositMethods } from '../store/selectors';
import type { CashierOrigin, CashierState } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';

/** From here a player wants to pay at once, with what they used last. */
const HURRIED: readonly (CashierOrigin | null)[] = ['BETSLIP', 'IGAME', 'HEADER'];

const isUsable = ({ restriction, hiddenReasons, type }: CashierMethod) =>
  restriction.clickable && hiddenReasons.length === 0 && hasVarantisCashierSupport({ paymentMethodName: type });

/**
 * While the hosted cashier stands in, a choice would put the native one in its place. After a crash the
 * same choice would lead straight back to the form that crashed.
 */
const mayChoose = ({ ui, paymentMethods, transaction }: CashierState) =>
  HURRIED.includes(ui.entryPoint) &&
  ui.view === 'QUICK_CASHIER' &&
  transaction.selectedMethod === null &&
  !ui.nuveiIsFallback &&
  !paymentMethods._fetchReason &&
  paymentMethods.error === null;

/** Opens the deposit form with the first usable saved method, once for each opening. */
export function useAutoSelectMethod(): void {
  const isOpen = useCashierStore(({ ui }) => ui.isOpen);
  const isReady = useCashierStore(mayChoose);
  const saved = useCashierStore(selectAvailableDepositMethods);
  const hasChosen = useRef(false);

  // Before the screen is painted: the list would flash up under the form.
  useLayoutEffect(() => {
    if (!isOpen) hasChosen.current = false;
    if (!isOpen || !isReady || hasChosen.current) return;
    hasChosen.current = true;
    const method = saved.find(isUsable);
    if (!method) {
      navigateWithoutHistory('QUICK_CASHIER');
      return;
    }
    selectMethod(method);
    trackDepositStart({ depositMethodChanged: false });
    navigate('DEPOSIT_FORM');
  }, [isOpen, isReady, saved]);
}
