// Part of every first visit: it fetches the rest of the cashier when somebody wants it.
export { CashierDownload } from './CashierDownload';
export {
  isCashierWanted$,
  isCoolingOff$,
  openDepositImperative,
  openFirstDeposit,
  openWithdrawal,
} from './openCashier';
export type { CashierOrigin } from '../store/types';
