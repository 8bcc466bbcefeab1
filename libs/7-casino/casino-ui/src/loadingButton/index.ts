/** The opt-in button of promotions and leaderboards. */
export { LoadingButton, type LoadingButtonStatus, mapOptInStatus } from './LoadingButton';
