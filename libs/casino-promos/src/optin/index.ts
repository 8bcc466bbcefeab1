/** Claiming a promotion. */
export { createOptInMachine } from './optInMachine';
export {
  LegacyDepositLimitModal,
  LegacyLossbackOverlapModal,
  RevampedDepositLimitModal,
  RevampedLossbackOverlapModal,
} from './ConflictDialogs';
export { createOptInRoot } from './OptInDialogs';
export { createOptInStore, getOptInStore, initOptInStore, type OptInStore } from './store';
