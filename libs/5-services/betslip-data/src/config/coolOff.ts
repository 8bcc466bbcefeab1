import { observable } from '@varantis/state';

/**
 * The player takes a break from betting, or has excluded themselves: nothing may invite them to play. The app's
 * cool-off bridge keeps it up to date.
 */
export const coolOffState$ = observable({ isActive: false });

export const setCoolOffActive = (isActive: boolean): void => coolOffState$.isActive.set(isActive);
