/*
 * Leads from the refunds to one of three places, chosen by the cashier flags: an error modal, the
 * Nuvei withdrawal or the withdrawal methods. Only the last needs data first, and isBusy is true
 * while that loads.
 */
import { useState } from 'react';
import { useCashierFlags } from '../flags/cashierFlags';
import { trackWithdrawalCashierStart } from '../reports/analytics';
import { markVisit } from '../store/cashierState';
import { navigate, openModal } from '../store/navigation';
import { fetchWithdrawalMethods } from '../store/withdrawalActions';

/** From the refunds to the withdrawal of what is left. */
export function useContinueToWithdrawal() {
  const [isBusy, setBusy] = useState(false);
  const { disableCashierFlagIsOn, isVrnCashierEnabled } = useCashierFlags();
  const proceed = async (): Promise<void> => {
    if (isBusy) return;
    // The switch must not lead to another cashier that works.
    if (disableCashierFlagIsOn) {
      openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
      return;
    }
    if (!isVrnCashierEnabled('WITHDRAWAL')) {
      navigate('NUVEI_CASHIER_WITHDRAWAL');
      return;
    }
    const isSameVisit = markVisit();
    setBusy(true);
    const canShow = await fetchWithdrawalMethods();
    setBusy(false);
    // The player may have moved on during the load; then neither the report nor the navigation
    // happens.
    if (!canShow || !isSameVisit()) return;
    trackWithdrawalCashierStart({ startFromLocation: 'refunds' });
    navigate('WITHDRAWAL_METHODS');
  };
  return { isBusy, proceed };
}
