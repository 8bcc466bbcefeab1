/*
 * Connects the app's analytics to the AppsFlyer SDK. Starting up registers the link and conversion
 * listeners, then initializes the SDK and starts it once the session is ready. Events are
 * translated to the partner's names, and the repeated legs of one bet are held back. The class
 * also supplies the install data that goes into the pixel bodies.
 */
import { appsFlyerAppId, appsFlyerDevKey, appsFlyerEnabled } from '@varantis/core-buildtime-config';
import { withTimeout } from '@varantis/platform';
import { deliverOneLink } from '../client/attribution';
import type { AnalyticsEvent, AnalyticsParameters, AnalyticsProvider } from '../client/types';
import { VENDOR_TIMEOUT_MS } from '../client/vendorTimeout';
import { debugLog } from '../debug/debugLog';
import { errorText } from '../debug/errorText';
import { appsFlyer } from '../vendors/appsFlyer';
import { readSystemProperties } from '../vendors/systemProperties';
import { toAppsFlyerEventName } from './appsFlyerEvents';

const TAG = '[AppsFlyerAnalytics]';

interface AdPartnerOptions {
  gaClientId?: string | null;
  ftdScore?: string;
  bonusCode?: string;
  arCode?: string;
}

export class AppsFlyerAnalytics implements AnalyticsProvider {
  readonly enabled: boolean = appsFlyerEnabled;
  /**
   * Id of the last placement that was let through; isSamePlacement reads and replaces it.
   */
  private lastPlacement: unknown;

  /** Completes when the SDK has started. */
  onInit(): Promise<void> {
    // The listeners are registered before init, so a result that arrives early finds its receiver.
    appsFlyer.onDeepLink((result) => deliverOneLink((receiver) => receiver.handleDeepLink(result)));
    appsFlyer.onConversion({
      data: (data) => deliverOneLink((receiver) => receiver.handleConversionData(data)),
      failure: (reason) => console.warn(`${TAG} conversion data failed:`, reason),
    });
    return new Promise((resolve, reject) => {
      // Builds the rejection handler for a named step. If both init and start fail, both are
      // logged, but only the first settles the promise.
      const fail = (step: string) => (reason: unknown) => {
        console.warn(`${TAG} ${step} failed:`, reason);
        reject(new Error(errorText(reason)));
      };
      // Registered ahead of init for the same reason: start runs from this callback, and the
      // promise resolves only after it.
      appsFlyer.onSessionReady(() => {
        appsFlyer.start().then(() => {
          debugLog(`${TAG} initialized`);
          resolve();
        }, fail('start'));
      });
      appsFlyer.setDebug(false);
      const { implementation, isDeveloperBuild, brand, platform, device, os } = readSystemProperties();
      appsFlyer.setAdditionalData({
        AppsFlyerImplementation: implementation,
        isDeveloperBuild,
        system_brand: brand,
        system_platform: platform,
        system_device: device,
        system_os: os,
      });
      // Success resolves nothing here, as the session callback carries on from there; only a
      // failure ends the startup.
      appsFlyer.init({ devKey: appsFlyerDevKey, appId: appsFlyerAppId }).catch(fail('init'));
    });
  }

  async onLogEvent(event: AnalyticsEvent): Promise<void> {
    const name = toAppsFlyerEventName(event);
    // The name is tested first, so an event without a partner name leaves lastPlacement untouched.
    if (!name || this.isSamePlacement(event)) return;
    // Placed after the spread, so the system's platform wins over a parameter of the same name.
    await appsFlyer.logEvent(name, { ...event.parameters, system_platform: readSystemProperties().platform });
  }

  async onLogScreen(screenName: string, properties: AnalyticsParameters = {}): Promise<void> {
    debugLog(`${TAG} screenName: `, screenName, properties);
  }

  async setUserId(id?: string | null): Promise<void> {
    // A missing id is passed as '', which the log calls cleared.
    appsFlyer.setCustomerUserId(id ?? '');
    debugLog(`${TAG} setCustomerUserId:`, id ? 'set' : 'cleared');
  }

  async setUserProperties(properties: AnalyticsParameters): Promise<void> {
    // Only the names of the properties are logged, not their values. Nothing goes to the SDK.
    debugLog(`${TAG} setUserProperties:`, Object.keys(properties));
  }

  async setUserProperty(name: string): Promise<void> {
    debugLog(`${TAG} setUserProperty:`, name);
  }

  /**
   * Gives null on a failure or timeout, so a pixel body can still be built without the id.
   */
  async getAppsFlyerUID(): Promise<string | null> {
    try {
      return await withTimeout(appsFlyer.getUID(), VENDOR_TIMEOUT_MS);
    } catch (error) {
      console.warn(`${TAG} getAppsFlyerUID failed:`, error);
      return null;
    }
  }

  /** What the pixel service passes on to the partner about this install. */
  async getAdPartnerData({ gaClientId, ftdScore, bonusCode, arCode }: AdPartnerOptions = {}) {
    // An empty app id becomes null. The optional values below are left out when empty, so no blank
    // strings are passed on.
    const appId = appsFlyerAppId || null;
    return {
      appsFlyer: {
        appsFlyerId: await this.getAppsFlyerUID(),
        appId,
        bundleId: appId,
        ...(gaClientId && { gaClientId }),
        ...(ftdScore && { ftdScore }),
        ...(bonusCode && { bonusCode }),
        ...(arCode && { arCode }),
      },
    };
  }

  /** A bet of several legs is logged once per leg, under one id. For the partner it is one bet. */
  private isSamePlacement({ name, parameters }: AnalyticsEvent): boolean {
    // Events without an id are never held back, since there is nothing to compare.
    if (!name.startsWith('placement_') || !parameters?.id) return false;
    if (parameters.id === this.lastPlacement) return true;
    // This check also records. Legs with the ids 7, 7, 8 are logged, skipped and logged; only the
    // last id is kept, so 7, 8, 7 would be logged three times.
    this.lastPlacement = parameters.id;
    return false;
  }
}

export const appsFlyerAnalytics = new AppsFlyerAnalytics();
