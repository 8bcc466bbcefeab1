import { ApiGatewayClient, buildGrowthUrl, pathSegment } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { rewardCenterQueryKeys } from '../growth/queryKeys';
import { getSessionHeaders } from '../growth/requests';

const REQUEST_LIMIT_MS = 10_000;
const FIVE_MINUTES = 300_000;
const keys = rewardCenterQueryKeys.welcomeOffer;

playerScope.register({ name: 'welcome offer', keys: [[...keys.all]] });

const get = async (path: string): Promise<unknown> =>
  (await ApiGatewayClient.get(buildGrowthUrl(path), getSessionHeaders(), { timeoutMs: REQUEST_LIMIT_MS })).json();

/** How far the player has come with their welcome offer, as sent: each reader checks what it needs of it. */
export const fetchWelcomeOfferStatus = (): Promise<unknown> => get('v4/customer/welcome-offer/status');

const RULES = { retry: false, staleTime: FIVE_MINUTES, gcTime: FIVE_MINUTES } as const;

/** One answer in the cache serves the home page, the promotions and the betslip. */
export const welcomeOfferStatusQuery = (userId: string | undefined) => ({
  ...RULES,
  queryKey: keys.status(userId),
  queryFn: fetchWelcomeOfferStatus,
});

export const welcomeOfferCampaignQuery = (promoCode: string, userId: string | undefined) => ({
  ...RULES,
  queryKey: keys.campaign(promoCode, userId),
  queryFn: () => get(`v4/contentstack/welcome-offer/promocode/${pathSegment(promoCode)}`),
});
