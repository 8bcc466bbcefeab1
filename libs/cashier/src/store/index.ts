export { cashierActions } from './cashierActions';
export { useCashierStore } from './useCashierStore';
export {
  depositValidator,
  selectAvailableDepositMethods,
  selectDepositValidation,
  selectIsDepositMethodsLoading,
  selectIsDepositSessionExpired,
  selectIsDepositSessionRefreshing,
} from './selectors';
export { CASHIER_VIEWS } from './types';
export type {
  CashierErrorData,
  CashierErrorOrigin,
  CashierModal,
  CashierModalType,
  CashierOrigin,
  CashierState,
  CashierView,
} from './types';
