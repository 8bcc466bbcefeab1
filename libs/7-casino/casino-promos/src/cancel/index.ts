/** Giving up a bonus from its page. */
export { createCancelMachine } from './cancelMachine';
export { CancelRoot } from './CancelRoot';
export { initCancelStore } from './store';
