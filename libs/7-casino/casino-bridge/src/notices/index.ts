/** Pushed notices of the casino: tax forms for winnings, and promotions whose tracking is complete. */
export { W2GNotificationOverlay } from './W2GNotificationOverlay';
