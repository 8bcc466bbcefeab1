/*
 * Sends events, screens and user data to Google Analytics through Firebase, and resolves the app
 * instance id that the pixel bodies carry as the GA client id. Until onInit has obtained the
 * analytics object, the sending methods do nothing. The id is looked up in the background, and
 * whoever asks for it waits for that lookup to end.
 */
import { withTimeout } from '@varantis/platform';
import type { AnalyticsEvent, AnalyticsParameters, AnalyticsProvider } from '../client/types';
import { VENDOR_TIMEOUT_MS } from '../client/vendorTimeout';
import { debugLog } from '../debug/debugLog';
import { firebase, type FirebaseAnalytics } from '../vendors/firebase';
import { isValidEventName, toGa4Params } from './ga4Rules';

const ATTEMPTS = 3;
const PAUSE_MS = 1000;

export class GA4Analytics implements AnalyticsProvider {
  readonly enabled = true;
  readonly stripPii = true;
  /**
   * Stays null until a lookup succeeds, and for good if every attempt fails.
   */
  appInstanceId: string | null = null;
  /**
   * Settles when the lookup is over, found or not; null before onInit.
   */
  appInstanceIdReady: Promise<void> | null = null;
  private analytics: FirebaseAnalytics | undefined;

  async onInit(): Promise<void> {
    try {
      this.analytics = firebase.getAnalytics();
    } catch (error) {
      debugLog('[GA4] Failed to initialize analytics:', error);
      // Logged and thrown again, so the caller of onInit learns of it; the analytics object stays
      // undefined and later calls are skipped.
      throw error;
    }
    debugLog('[GA4] Analytics initialized');
    // Kept rather than awaited: the retries may take seconds, and events needn't wait for the id.
    this.appInstanceIdReady = this.resolveAppInstanceId(this.analytics);
  }

  async onLogEvent({ name, parameters }: AnalyticsEvent): Promise<void> {
    if (!this.analytics) return;
    if (!isValidEventName(name)) {
      debugLog(`[GA4] Skipping event with invalid name: '${name}'`);
      return;
    }
    debugLog('GA4 Analytics LogEvent', name);
    await this.analytics.logEvent(name, toGa4Params(parameters));
  }

  async onLogScreen(screenName: string, properties: AnalyticsParameters = {}): Promise<void> {
    // The name comes after the spread, so a screen_name among the properties can't replace it. The
    // class may be given: 'Home' without a screen_class is sent as both name and class.
    await this.analytics?.logEvent('screen_view', {
      ...toGa4Params(properties),
      screen_name: screenName,
      screen_class: properties.screen_class ?? screenName,
    });
  }

  async setUserId(id?: string | null): Promise<void> {
    if (!this.analytics) return;
    debugLog('GA4 Analytics setUserId');
    await this.analytics.setUserId(id);
  }

  async setUserProperties(properties: AnalyticsParameters): Promise<void> {
    if (!this.analytics) return;
    debugLog('GA4 Analytics setUserProperties');
    await this.analytics.setUserProperties(properties);
  }

  async setUserProperty(name: string, value: unknown): Promise<void> {
    if (!this.analytics) return;
    debugLog('GA4 Analytics setUserProperty');
    await this.analytics.setUserProperty(name, value);
  }

  async getAppInstanceId(): Promise<string | null> {
    // Before onInit this awaits null and goes straight on, so the answer is null and not an
    // endless wait.
    await this.appInstanceIdReady;
    return this.appInstanceId;
  }

  getGaClientId(): Promise<string | null> {
    return this.getAppInstanceId();
  }

  /** The id may not be there yet right after an install. */
  private async resolveAppInstanceId(analytics: FirebaseAnalytics): Promise<void> {
    // At worst this takes three timeouts and two pauses of 1000 ms. It never rejects, which lets
    // getAppInstanceId await it without a catch.
    for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
      if (attempt > 1) await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      try {
        const id = await withTimeout(analytics.getAppInstanceId(), VENDOR_TIMEOUT_MS);
        // An empty answer counts as a failed attempt and leads to the next one, just like an error
        // or a timeout.
        if (id) {
          this.appInstanceId = id;
          debugLog('[GA4] App instance ID resolved:', id);
          return;
        }
      } catch (error) {
        debugLog('[GA4] getAppInstanceId attempt', attempt, 'failed:', error);
      }
    }
    debugLog('[GA4] App instance ID could not be resolved after', ATTEMPTS, 'attempts');
  }
}

export const ga4Analytics = new GA4Analytics();
