export { completedDeposits$ } from './cashierState';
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
export type { CashierErrorOrigin, CashierModalType, CashierOrigin, CashierState, CashierView } from './types';
