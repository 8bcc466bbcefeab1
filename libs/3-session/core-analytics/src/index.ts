export { analytics as default, analytics, getCurrentScreen, logEvent, logScreen } from './client/analytics';
export type { AnalyticsParameters, AnalyticsProvider } from './client/types';
export { generateUUID } from '@varantis/platform';
export { stripPii } from './client/stripPii';
export { useScreenTracking } from './client/useScreenTracking';
export { registerAttributionSource, registerOneLinkReceiver } from './client/attribution';
export type { ClickIds } from './client/attribution';
export { debugLog, resetDebugState } from './debug/debugLog';

export { AppsFlyerAnalytics, appsFlyerAnalytics } from './providers/AppsFlyerAnalytics';
export { BettingFullstoryEvents } from './providers/BettingFullstoryEvents';
export { BingUETAnalytics, bingUetAnalytics } from './providers/BingUETAnalytics';
export { FullStoryAnalytics, fullstoryAnalytics } from './providers/FullStoryAnalytics';
export { FULLSTORY_TRIGGERS } from './providers/fullstoryTriggers';
export { GA4Analytics, ga4Analytics } from './providers/GA4Analytics';
export { appsFlyer } from './vendors/appsFlyer';
export type { AppsFlyer } from './vendors/appsFlyer';
export { getSystemOS } from './vendors/systemProperties';

export { getAdvertisingInfo, resetAdvertisingInfoCache } from './pixels/advertisingInfo';
export {
  BetTrackingBodySchema,
  BetTrackingEventType,
  safeSendBetTrackingEvent,
  SelectionTrackingMetadataSchema,
  sendBetTrackingEvent,
} from './pixels/betTracking';
export {
  clearPendingUpsellTracking,
  consumePendingUpsellTracking,
  hasPendingUpsellTracking,
  setPendingUpsellTracking,
} from './pixels/pendingUpsellTracking';
export { PixelAnalytics, pixelAnalytics } from './pixels/PixelAnalytics';
export { AffiliatePostbackAnalytics, affiliatePostbackAnalytics } from './affiliates/AffiliatePostbackAnalytics';
export { getUniqueDeviceID, resetUniqueDeviceIDCache } from './device/uniqueDeviceId';
