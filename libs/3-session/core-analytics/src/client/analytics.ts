/*
 * Builds the client that the app shares and gives it six providers. Each key is the name under
 * which that provider's failures are reported. Building starts nothing; that is left to start or
 * the first call that logs or sets something.
 */
import { affiliatePostbackAnalytics } from '../affiliates/AffiliatePostbackAnalytics';
import { pixelAnalytics } from '../pixels/PixelAnalytics';
import { appsFlyerAnalytics } from '../providers/AppsFlyerAnalytics';
import { bingUetAnalytics } from '../providers/BingUETAnalytics';
import { fullstoryAnalytics } from '../providers/FullStoryAnalytics';
import { ga4Analytics } from '../providers/GA4Analytics';
import { createAnalyticsClient } from './createAnalyticsClient';

/** The app's one analytics client. */
export const analytics = createAnalyticsClient({
  GA4Analytics: ga4Analytics,
  FullStoryAnalytics: fullstoryAnalytics,
  AppsFlyerAnalytics: appsFlyerAnalytics,
  PixelAnalytics: pixelAnalytics,
  AffiliatePostbackAnalytics: affiliatePostbackAnalytics,
  BingUETAnalytics: bingUetAnalytics,
});

/**
 * These work detached from the object because the client keeps its state in closures and doesn't
 * use `this`.
 */
export const { logEvent, logScreen, getCurrentScreen } = analytics;
