/** The banner of the bonus-pick game. */
export { formatTime, TimeDisplay, useCountdown } from './countdown';
export { PickAndWin, PickAndWinWeb, PickComplete, PickCompleteWeb } from './PickAndWin';
