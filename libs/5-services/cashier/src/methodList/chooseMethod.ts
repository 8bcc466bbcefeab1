import { openUrl } from '@varantis/platform';
import { needsConsent } from '../bankLink/bankLinks';
import { hasVarantisCashierSupport } from '../methods/catalogue';
import type { CashierMethod } from '../methods/types';
import { trackDepositStart, trackWithdrawalStart } from '../reports/analytics';
import { getState } from '../store/cashierState';
import { navigate, openModal, selectMethod } from '../store/navigation';
import { connectForWithdrawal } from '../withdrawal/connectForWithdrawal';
import { getMethodLoadingId } from './MethodListItem';
import { connectAeropay } from './connectAeropay';

interface Flow {
  hostedView: 'NUVEI_CASHIER_DEPOSIT' | 'NUVEI_CASHIER_WITHDRAWAL';
  /** The hosted cashier takes the other methods. */
  isServed: (method: CashierMethod) => boolean;
  proceed: (method: CashierMethod) => void;
}

/** A card or a wallet asks for the player's consent by itself when it pays. */
const isBank = ({ type }: CashierMethod) => type === 'Online Banking';

function choose(method: CashierMethod, { hostedView, isServed, proceed }: Flow): void {
  const { type, isSaved, provider, url } = method;
  const methodId = getMethodLoadingId(method);
  if (type === 'Retail') {
    openModal({ type: 'RETAIL_TRANSACTION_INSTRUCTIONS' });
  } else if (type === 'WireTransfer' && url) {
    void openUrl(url);
  } else if (!hasVarantisCashierSupport({ paymentMethodName: type }) || !isServed(method)) {
    selectMethod(method);
    navigate(hostedView);
  } else if (isBank(method) && needsConsent(method)) {
    void connectAeropay({ reauth: true, methodId });
  } else if (isSaved || !isBank(method) || provider !== 'aeropay') {
    proceed(method);
  } else if (getState().aeropay.bankAccounts.length > 0) {
    navigate('AEROPAY_BANK_SELECTION');
  } else {
    void connectAeropay({ methodId });
  }
}

/** Leads to wherever the player pays with the method that they pressed. */
export const selectDepositMethod = (pressed: CashierMethod): void =>
  choose(pressed, {
    hostedView: 'NUVEI_CASHIER_DEPOSIT',
    isServed: ({ type }) => type !== 'WireTransfer',
    proceed(method) {
      const depositMethodChanged = getState().transaction.selectedMethod !== null;
      selectMethod(method);
      trackDepositStart({ depositMethodChanged });
      navigate('DEPOSIT_FORM');
    },
  });

/** The same for a withdrawal, which goes to a saved method, or to a bank that is linked for it. */
export const selectWithdrawalMethod = (pressed: CashierMethod): void =>
  choose(pressed, {
    hostedView: 'NUVEI_CASHIER_WITHDRAWAL',
    isServed: (method) => method.isSaved || isBank(method),
    proceed(method) {
      if (!method.isSaved) {
        void connectForWithdrawal({ methodId: getMethodLoadingId(method) });
        return;
      }
      // The amount stays when only the method changes.
      selectMethod(method);
      trackWithdrawalStart();
      navigate('WITHDRAWAL_FORM');
    },
  });
