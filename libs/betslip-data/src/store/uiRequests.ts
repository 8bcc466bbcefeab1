import { observable } from '@varantis/state';

// How the rest of the app asks the betslip's screens for something. They lower a flag once they have acted on it.

export const openFullBetslipRequest$ = observable(false);

/** When the full betslip was last asked for, to time its opening; 0 before that. */
export let fullBetslipOpenStartTime = 0;

export function requestOpenFullBetslip(): void {
  fullBetslipOpenStartTime = Date.now();
  openFullBetslipRequest$.set(true);
}

export const clearOpenFullBetslipRequest = (): void => openFullBetslipRequest$.set(false);
