export {
  CashoutAPIErrorResponseSchema,
  CashoutErrorDetailsSchema,
  CashoutErrorSchema,
  CashoutQuoteSchema,
  CashoutRequestSchema,
  CashoutResponseSchema,
  CashoutUpdateSchema,
} from './records';
export type { CashoutUpdate } from './records';
export { registerForCashout, resetCashoutRegistration } from './registration';
export { isCashoutEligible } from './isCashoutEligible';
export {
  cashoutStore$,
  offeredCashouts$,
  subscribeCashoutBet,
  unsubscribeAllCashout,
  unsubscribeCashoutBet,
} from './liveValues';
export type { LiveCashout } from './liveValues';
export { parseCashoutError } from './parseCashoutError';
export {
  askToCashOut,
  cancelCashOut,
  cashOuts$,
  confirmCashOut,
  isCashingOut,
  openCashOuts$,
  resumeCashOuts,
} from './cashOuts';
export type { CashOutBet, CashOutProgress } from './cashOuts';
export { activeBetIds$, setActiveBetIds } from './activeBetIds';
export { useCashoutSubscriptions } from './useCashoutSubscriptions';
