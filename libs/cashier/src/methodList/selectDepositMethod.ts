/*
 * Decides what a press on a deposit method opens: instructions, an outside page, the hosted
 * cashier, a bank connection or the deposit form. The branches are tried in order and the first
 * match wins, so special cases must stay above the general form.
 */
import { openUrl } from '@varantis/platform';
import { hasVarantisCashierSupport } from '../methods/catalogue';
import type { CashierMethod } from '../methods/types';
import { trackDepositStart } from '../reports/analytics';
import { getState } from '../store/cashierState';
import { navigate, openModal, selectMethod } from '../store/navigation';
import { getMethodLoadingId } from './MethodListItem';
import { connectAeropay } from './useAeropayConnect';

const needsConsent = ({ hiddenReasons }: CashierMethod) =>
  hiddenReasons.some((reason) => reason.toLowerCase() === 'reauthenticate');

/** Leads to wherever the player pays with the method that they pressed. */
export function selectDepositMethod(method: CashierMethod): void {
  const { type, isSaved, provider, url } = method;
  const methodId = getMethodLoadingId(method);
  if (type === 'Retail') {
    openModal({ type: 'RETAIL_TRANSACTION_INSTRUCTIONS' });
  } else if (type === 'WireTransfer' && url) {
    // A wire transfer without a url falls through to the hosted cashier below.
    void openUrl(url);
  } else if (type === 'WireTransfer' || !hasVarantisCashierSupport({ paymentMethodName: type })) {
    selectMethod(method);
    navigate('NUVEI_CASHIER_DEPOSIT');
  } else if (needsConsent(method)) {
    // Comes before the bank selection, so a method that needs consent again doesn't reach the list
    // of connected accounts.
    void connectAeropay({ reauth: true, methodId });
  } else if (type === 'Online Banking' && !isSaved && provider === 'aeropay') {
    if (getState().aeropay.bankAccounts.length > 0) navigate('AEROPAY_BANK_SELECTION');
    else void connectAeropay({ methodId });
  } else {
    // Read before selectMethod, which would make it true for a first choice too.
    const hadMethod = getState().transaction.selectedMethod !== null;
    selectMethod(method);
    trackDepositStart({ depositMethodChanged: hadMethod });
    navigate('DEPOSIT_FORM');
  }
}
