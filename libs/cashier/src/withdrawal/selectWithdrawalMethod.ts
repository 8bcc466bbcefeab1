/*
 * Sends a pressed withdrawal method to the place where it is carried out: instructions, a web
 * address, the hosted page, the native form or a bank connection. The first matching branch wins,
 * so their order is part of the rule.
 */
import { openUrl } from '@varantis/platform';
import { getMethodLoadingId } from '../methodList/MethodListItem';
import { connectAeropay } from '../methodList/useAeropayConnect';
import { hasVarantisCashierSupport } from '../methods/catalogue';
import type { CashierMethod } from '../methods/types';
import { trackWithdrawalStart } from '../reports/analytics';
import { getState } from '../store/cashierState';
import { navigate, openModal, selectMethod } from '../store/navigation';
import { connectForWithdrawal } from './useWithdrawalConnect';

/**
 * Letter case is ignored, so 'Reauthenticate' matches as well.
 */
const needsConsent = ({ hiddenReasons }: CashierMethod) =>
  hiddenReasons.some((reason) => reason.toLowerCase() === 'reauthenticate');

/** Leads to wherever the player withdraws with the method that they pressed. */
export function selectWithdrawalMethod(method: CashierMethod): void {
  const { type, isSaved, provider, url } = method;
  const methodId = getMethodLoadingId(method);
  if (type === 'Retail') {
    openModal({ type: 'RETAIL_TRANSACTION_INSTRUCTIONS' });
  } else if (type === 'WireTransfer' && url) {
    // A wire transfer without an address doesn't get here and goes on to the checks below.
    void openUrl(url);
  } else if (!hasVarantisCashierSupport({ paymentMethodName: type })) {
    selectMethod(method);
    navigate('NUVEI_CASHIER_WITHDRAWAL');
  } else if (needsConsent(method)) {
    // Asked before isSaved, or a saved method that needs consent would go straight to the form.
    void connectAeropay({ reauth: true, methodId });
  } else if (isSaved) {
    // The amount stays when only the method changes.
    selectMethod(method);
    trackWithdrawalStart();
    navigate('WITHDRAWAL_FORM');
  } else if (type !== 'Online Banking') {
    selectMethod(method);
    navigate('NUVEI_CASHIER_WITHDRAWAL');
  } else if (provider !== 'aeropay') {
    // From here on the method is an unsaved 'Online Banking' one, and the provider decides how the
    // bank is connected.
    void connectForWithdrawal({ methodId });
  } else if (getState().aeropay.bankAccounts.length > 0) {
    navigate('AEROPAY_BANK_SELECTION');
  } else {
    void connectAeropay({ methodId });
  }
}
