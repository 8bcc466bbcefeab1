// Part of every first visit: it fetches the rest of the cashier when somebody wants it.
export { CashierDownload } from './CashierDownload';
export { isCashierWanted$, isCoolingOff$ } from '../store/openingState';
export { openDepositImperative, openWithdrawal } from './openCashier';
