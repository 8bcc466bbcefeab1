/*
 * Builds the part of the pixel body that registration and deposit share, from the event's
 * parameters, the device, the click ids and the ids of the analytics vendors. Values that may
 * change are read first, then the slow lookups are awaited. The result is not validated here; the
 * callers add their own fields and parse the whole against their schema.
 */
import { brandCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { UpdatesManager } from '@varantis/core-updates';
import * as Device from 'expo-device';
import { attribution } from '../client/attribution';
import { generateUUID } from '@varantis/platform';
import type { AnalyticsParameters } from '../client/types';
import { appsFlyerAnalytics } from '../providers/AppsFlyerAnalytics';
import { ga4Analytics } from '../providers/GA4Analytics';
import { getAdvertisingInfo } from './advertisingInfo';

export const APP_SOURCE = 'rn-android';
/** The player-account platform that both events come from. */
const PAM_SOURCE = 'pam';

/**
 * Only null and undefined become empty: 0 gives '0' and false gives 'false'.
 */
export const asText = (value: unknown): string => (value === null || value === undefined ? '' : String(value));

/**
 * An empty parameter falls back to the current jurisdiction, and without one the result is '',
 * which the body schemas refuse.
 */
export const jurisdictionOf = (parameters: AnalyticsParameters): string =>
  asText(parameters.jurisdiction) || (getCurrentJurisdiction()?.jurisdictionCode ?? '');

/** What a registration and a deposit tell alike. */
export async function buildCommonBody(parameters: AnalyticsParameters) {
  // Read before anything is waited for: another link may replace the ids.
  const { fbclid, scCid } = attribution().getClickIds();
  // One id serves the meta and snap sections alike, and a caller's own id is kept. The correlation
  // id is generated anew for each body.
  const eventId = asText(parameters.eventId) || generateUUID();
  const globalId = asText(parameters.globalId);
  // Neither lookup rejects: a failure shows as an empty advertising id or a null client id, so a
  // vendor's outage doesn't cost the event.
  const [advertising, gaClientId] = await Promise.all([getAdvertisingInfo(), ga4Analytics.getGaClientId()]);
  const appVersion = UpdatesManager.shortVersion;

  // The event id is returned beside the body because only the deposit repeats it at the top level.
  return {
    eventId,
    body: {
      appSource: APP_SOURCE,
      appVersion,
      brand: brandCode,
      correlationId: generateUUID(),
      optOut: advertising.isLimitAdTrackingEnabled,
      pamSource: PAM_SOURCE,
      sourceUrl: '',
      appData: {
        device: Device.modelName ?? '',
        osVersion: Device.osVersion ?? '',
        attStatus: !advertising.isLimitAdTrackingEnabled,
        gaid: advertising.id,
      },
      meta: { eventId, clickId: fbclid },
      snap: { eventId, clickId: scCid, scIdCookie: '' },
      userData: {
        email: asText(parameters.email),
        // The service sees the address of the request itself.
        clientIpAddress: '',
        clientUserAgent: globalThis.navigator?.userAgent || `${APP_SOURCE}/${appVersion}`,
      },
      ...(globalId && { globalId }),
      adPartnerData: await appsFlyerAnalytics.getAdPartnerData({
        gaClientId,
        bonusCode: asText(parameters.bonusCode),
        arCode: asText(parameters.arCode),
      }),
    },
  };
}
