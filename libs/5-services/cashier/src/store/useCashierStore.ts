import { getState, setState, useCashierState } from './cashierState';

/**
 * The cashier's state, read by a selector that picks one value, or through `getState()` outside views.
 * It changes through `cashierActions`; `setState` is for the flows that keep a value of their own there.
 */
export const useCashierStore = Object.assign(useCashierState, { getState, setState });
