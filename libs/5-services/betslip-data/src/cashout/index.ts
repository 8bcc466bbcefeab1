export type { CashoutUpdate } from './records';
export { isCashoutEligible } from './isCashoutEligible';
export { cashoutStore$, offeredCashouts$ } from './liveValues';
export type { LiveCashout } from './liveValues';
export { askToCashOut, cancelCashOut, cashOuts$, confirmCashOut, isCashingOut, openCashOuts$ } from './cashOuts';
export type { CashOutBet, CashOutProgress } from './cashOuts';
export { setActiveBetIds } from './activeBetIds';
export { useCashoutSubscriptions } from './useCashoutSubscriptions';
