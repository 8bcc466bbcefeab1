/*
 * Fetches the player's welcome offer status and the campaign behind a promo code, and checks both
 * answers against their schemas. The base URL is module state that has to be set before the first
 * request; it is read anew for each request, so a later change applies from the next one on.
 */
import { authState } from '@varantis/core-auth';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { generateUUID } from '@varantis/platform';
import { parseAnswer } from '../api/safeParse';
import { WelcomeOfferCampaignResponseSchema, WelcomeOfferStatusResponseSchema } from './records';

let growthBase: string | undefined;

export function setWelcomeOfferGrowthBase(base: string): void {
  growthBase = base;
}

/**
 * Throws when the base is unset or empty. `get` is async, so callers see this as a rejected
 * promise.
 */
function getGrowthBase(): string {
  if (!growthBase)
    throw new Error('Welcome offer growth base URL not configured. Call setWelcomeOfferGrowthBase() at app init.');
  return growthBase;
}

async function get(path: string): Promise<unknown> {
  const response = await ApiGatewayClient.get(`${getGrowthBase()}/v4/${path}`, {
    PlayerId: authState.playerId.peek() ?? '',
    SessionId: authState.sessionToken.peek() ?? '',
    'correlation-id': generateUUID(),
  });
  return response.json();
}

/**
 * The answer is awaited before `parseAnswer` runs, so a failed request rejects here without
 * reaching the schema.
 */
export const fetchWelcomeOfferStatus = async () =>
  parseAnswer(
    WelcomeOfferStatusResponseSchema,
    await get('customer/welcome-offer/status'),
    'WelcomeOfferStatusResponseSchema',
    ({ shouldFetchWelcomeOffer }) => shouldFetchWelcomeOffer !== undefined,
  );

export const fetchWelcomeOfferCampaign = async (promoCode: string) =>
  parseAnswer(
    WelcomeOfferCampaignResponseSchema,
    await get(`contentstack/welcome-offer/promocode/${pathSegment(promoCode)}`),
    'WelcomeOfferCampaignResponseSchema',
  );
