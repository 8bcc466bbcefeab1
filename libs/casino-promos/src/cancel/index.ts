/** Giving up a bonus from its page. */
export { createCancelMachine } from './cancelMachine';
export { CancelRoot } from './CancelRoot';
export { type CancelStore, createCancelStore, getCancelStore, initCancelStore } from './store';
