/** Claiming a promotion. */
export { createOptInMachine } from './optInMachine';
export { OptInRoot } from './OptInDialogs';
export { createOptInStore, getOptInStore, initOptInStore, type OptInStore } from './store';
