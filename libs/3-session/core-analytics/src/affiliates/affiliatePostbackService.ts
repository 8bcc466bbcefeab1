/*
 * Reports registrations and first deposits to the affiliate endpoint with a GET request whose
 * query carries all the data. sendAffiliatePostback first checks the endpoint, player and
 * merchant, then looks for the affiliate's code, and only then builds the URL and sends it. A
 * missing piece skips the postback with a debug log, whereas a failed request is reported and
 * rejects. The lookup of the player's reference is separate, and its caller passes the result in
 * as arCode.
 */
import { brandCode, getRegionPamBaseUrl, getSettings } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, BasicClient, pathSegment } from '@varantis/core-networking';
import { attribution } from '../client/attribution';
import { debugLog } from '../debug/debugLog';
import { getMerchantId } from './merchantIds';

interface AffiliatePostback {
  player_id: string;
  type: 'registration' | 'ftd';
  jurisdiction: string;
  /** Amount of the deposit. */
  dpst?: string;
  arCode?: string;
  promoCode?: string;
}

const TAG = '[AffiliatePostbackService]';
const log = (...values: unknown[]): void => debugLog(TAG, ...values);

const getPlatformIdentifier = (): string => 'android';

/** The affiliate's reference in the player's account, or null. */
export async function fetchPlayerAlternateReference(playerId: string): Promise<string | null> {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  // Without a jurisdiction there is no base URL to ask, so the answer is null and no request is
  // made.
  if (!code || !playerId) return null;
  try {
    const path = `players/v1/${pathSegment(getCurrentApiUniverse() ?? '')}/${pathSegment(playerId)}`;
    const response = await ApiGatewayClient.get(`${getRegionPamBaseUrl(code)}/${path}`);
    const details = (await response.json()) as { alternateReference?: unknown } | null;
    // The reply is untyped, so anything but a string counts as no reference. Failures give null as
    // well, so a caller can't tell the two apart.
    return typeof details?.alternateReference === 'string' ? details.alternateReference : null;
  } catch (error) {
    console.warn(TAG, 'failed to fetch player alternate reference:', error);
    return null;
  }
}

/** The affiliate's and the offer's code: what the event brought, else what links have left behind. */
async function findCodes({ arCode, promoCode }: AffiliatePostback) {
  // With both codes at hand the stored parameters needn't be read.
  if (arCode && promoCode) return { bTag: arCode, promo: promoCode };
  const kept = await attribution().getPersistedDeeplinkParams();
  // Each code is chosen on its own, so the event's affiliate code may be joined with a stored
  // promo code. The || matters: handlers pass '' for a missing value, and ?? would keep that
  // instead of the stored one.
  return { bTag: arCode || kept?.ar || '', promo: promoCode || kept?.promoCode || '' };
}

async function send(url: string, { type, jurisdiction }: AffiliatePostback): Promise<void> {
  // Without the query, which names the player.
  log(`sending ${type} postback:`, url.split('?')[0]);
  try {
    const response = await BasicClient.get(url);
    // Makes an error status such as 500 take the same path as a failed connection.
    if (!response.ok) throw new Error(`Postback failed with status ${response.status}`);
    log(`${type} postback sent successfully`);
  } catch (error) {
    console.warn(TAG, `${type} postback failed:`, error);
    if (error instanceof Error) {
      monitoring.captureError(error, {
        domain: DOMAIN.APP_PERFORMANCE,
        metric: 'affiliate_postback.send_error',
        context: createEventContext({ eventType: type, jurisdiction }),
      });
    }
    // Rethrown after reporting, so that the caller's promise rejects and the loss isn't taken for
    // a success.
    throw error;
  }
}

/** Completes when the postback was sent or skipped. A failed one is lost: there is no retry. */
export async function sendAffiliatePostback(request: AffiliatePostback): Promise<void> {
  const { player_id, type, jurisdiction, dpst } = request;
  const { affiliatePostbackEndpoint } = getSettings();
  // These checks come before findCodes, so a postback that can't be sent never reads the stored
  // parameters.
  if (!affiliatePostbackEndpoint) return log('skipping postback — not in production environment');
  if (!player_id) return log('skipping postback — missing player_id');
  const merchantId = getMerchantId(jurisdiction);
  if (!merchantId) return log(`skipping postback — no merchant ID for jurisdiction: ${jurisdiction}`);
  const { bTag, promo } = await findCodes(request);
  // A promo code alone isn't enough: without the affiliate's code nothing is sent.
  if (!bTag) return log('skipping postback — no b_tag (AR code) available');

  // Spreading '' or false adds nothing, so an empty promo leaves no parameter behind. The amount
  // goes out with an 'ftd' only. An amount of '0' is still sent, since a non-empty string is
  // truthy.
  const query = new URLSearchParams({
    player_id,
    merchant_id: String(merchantId),
    type,
    platform: getPlatformIdentifier(),
    b_tag: bTag,
    brand: brandCode,
    ...(promo && { promo }),
    ...(dpst && type === 'ftd' && { dpst }),
  });
  await send(`${affiliatePostbackEndpoint}?${query.toString()}`, request);
}
