import { submitRefund } from '../refunds/submitRefund';
import { deletePaymentMethod } from '../removal/deletePaymentMethod';
import { fetchDepositMethods, _onAppForeground, refreshSessionTokenIfExpired } from './depositActions';
import * as navigation from './navigation';
import { fetchPermissions } from './permissions';
import * as providerPage from './providerPage';
import { fetchWithdrawalMethods, prepareWithdraw } from './withdrawalActions';

/** All that changes the cashier's state. None of them rejects: a failure ends in the store or in a modal. */
export const cashierActions = {
  ...navigation,
  ...providerPage,
  fetchPermissions,
  fetchDepositMethods,
  refreshSessionTokenIfExpired,
  _onAppForeground,
  fetchWithdrawalMethods,
  prepareWithdraw,
  submitRefund,
  deletePaymentMethod,
};
