/** Pushed notices of the casino: tax forms for winnings, and promotions whose tracking is complete. */
export type { BannerAnimation } from './noticeViews';
export { W2GNotificationOverlay } from './W2GNotificationOverlay';
