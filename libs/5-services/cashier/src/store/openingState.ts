// Imports nothing of the cashier, so that its code and the way in can both read these.
import { observable } from '@varantis/state';

/** Nothing of the cashier is fetched before somebody wants it. */
export const isCashierWanted$ = observable(false);

/** The player takes a break from betting: deposits are refused before a form is filled in. */
export const isCoolingOff$ = observable(false);
