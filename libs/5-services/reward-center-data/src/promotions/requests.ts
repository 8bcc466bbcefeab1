/*
 * Reads promotions and campaigns over the growth addresses and sends opt-ins there. Reads share
 * one helper, which returns the parsed JSON as `unknown`; each exported read then passes it to
 * `transformV5Promos` or `safeParse` before handing it on in the app's types.
 */
import { DOMAIN } from '@varantis/core-monitoring';
import { ApiGatewayClient, buildGrowthUrl, expectOwnAnswer, pathSegment, safeParse } from '@varantis/core-networking';
import { getSessionHeaders } from '../growth/requests';
import { CampaignDTOSchema, type PromotionCampaign, type SportsbookPromotion } from './promotion';
import { transformV5Promos } from './transform';

const get = async (path: string, headers: Record<string, string> = getSessionHeaders()): Promise<unknown> =>
  (await ApiGatewayClient.get(buildGrowthUrl(path), headers)).json();

export async function getAllSportsbookPromotions(
  sendsPlayerId: boolean,
  isV5: boolean,
): Promise<SportsbookPromotion[]> {
  // `PlayerId` is taken out of the session headers first, so without `sendsPlayerId` the request
  // carries no such header rather than an empty one.
  const { PlayerId, ...session } = getSessionHeaders();
  const headers = sendsPlayerId ? { ...session, PlayerId } : session;
  return transformV5Promos(await get(isV5 ? 'v5/allpromos' : 'v4/contentstack/allpromos', headers), isV5);
}

/** Ids of the content service begin with "blt"; everything else is a promotion's slug. */
export async function getSportsbookPromotionDetails(uidOrSlug: string): Promise<SportsbookPromotion | null> {
  const field = uidOrSlug.startsWith('blt') ? 'uid' : 'slug_url';
  const path = `v4/contentstack/promo?${field}=${encodeURIComponent(uidOrSlug)}`;
  return transformV5Promos(await get(path), false, 'detail');
}

export async function getCampaignDetails(campaignId: string): Promise<PromotionCampaign> {
  const body = await get(`v3/bonuses/campaigns/${pathSegment(campaignId)}`);
  return safeParse(CampaignDTOSchema, body, 'CampaignDTOSchema', DOMAIN.REWARDS);
}

export async function getCampaignDetailsByCollectionId(collectionId: string): Promise<SportsbookPromotion | null> {
  // Collection ids belong to v5, so the answer is read in the v5 shape, unlike the lookup by uid
  // or slug.
  return transformV5Promos(await get(`v5/promo?collectionId=${encodeURIComponent(collectionId)}`), true, 'detail');
}

export async function optInToSportsbookPromotion(campaignId: string): Promise<void> {
  // The campaign is named in the path alone, which is why the body is null.
  const url = buildGrowthUrl(`v3/promos/opt-in/${pathSegment(campaignId)}`);
  await expectOwnAnswer(await ApiGatewayClient.post(url, null, getSessionHeaders()));
}
