export { completedDeposits$ } from './cashierState';
export { useCashierStore } from './useCashierStore';
