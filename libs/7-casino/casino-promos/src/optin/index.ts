/** Claiming a promotion. */
export { createOptInMachine } from './optInMachine';
export {
  LegacyDepositLimitModal,
  LegacyLossbackOverlapModal,
  RevampedDepositLimitModal,
  RevampedLossbackOverlapModal,
} from './ConflictDialogs';
export { createOptInRoot } from './OptInDialogs';
export { initOptInStore } from './store';
