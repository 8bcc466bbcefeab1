import { observable } from '@varantis/state';

// How the rest of the app asks the betslip's screens for something. They lower a flag once they have acted on it.

export const openFullBetslipRequest$ = observable(false);
export const closeFullBetslipRequest$ = observable(false);
/** The last two are about the panel of a wide window. */
export const switchToBetslipTabRequest$ = observable(false);
/** In a shop, My Bets holds the saved bets. */
export const switchToSavedBetsTabRequest$ = observable(false);

/** How often the player has asked for the bets just placed. Whoever opens My Bets for it starts there anyway. */
export const newBetsAskedFor$ = observable(0);
export const askForNewBets = (): void => newBetsAskedFor$.set((count) => count + 1);

/** When the full betslip was last asked for, to time its opening; 0 before that. */
export let fullBetslipOpenStartTime = 0;

const setFullBetslipOpenStartTime = (timeMs: number): void => {
  fullBetslipOpenStartTime = timeMs;
};

export function requestOpenFullBetslip(): void {
  setFullBetslipOpenStartTime(performance.now());
  openFullBetslipRequest$.set(true);
}
export const clearOpenFullBetslipRequest = (): void => openFullBetslipRequest$.set(false);

export const requestCloseFullBetslip = (): void => closeFullBetslipRequest$.set(true);
export const clearCloseFullBetslipRequest = (): void => closeFullBetslipRequest$.set(false);

export const requestSwitchToBetslipTab = (): void => switchToBetslipTabRequest$.set(true);
export const clearSwitchToBetslipTabRequest = (): void => switchToBetslipTabRequest$.set(false);

export const requestSwitchToSavedBetsTab = (): void => switchToSavedBetsTabRequest$.set(true);
export const clearSwitchToSavedBetsTabRequest = (): void => switchToSavedBetsTabRequest$.set(false);

/** Selections are on their way into the slip: those of a link, of an earlier bet or of the last visit. */
export const deeplinkHydrationLoading$ = observable(false);
