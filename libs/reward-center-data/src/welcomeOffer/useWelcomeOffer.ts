import { useQuery } from '@tanstack/react-query';
import { useCashierStore } from '@varantis/cashier/store';
import { useAuthState } from '@varantis/core-auth';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { useWelcomeOfferFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { rewardCenterQueryKeys } from '../growth/queryKeys';
import { buildGrowthUrl, getSessionHeaders } from '../growth/requests';
import {
  WelcomeOfferCampaignResponseSchema,
  WelcomeOfferStatusResponseSchema,
  type WelcomeOfferCampaign,
  type WelcomeOfferStatus,
} from './records';

const REQUEST_LIMIT_MS = 10_000;
const FIVE_MINUTES = 300_000;
const DAY_MS = 86_400_000;
const RULES = { retry: false, staleTime: FIVE_MINUTES, gcTime: FIVE_MINUTES } as const;
const keys = rewardCenterQueryKeys.welcomeOffer;

playerScope.register({ name: 'welcome offer', keys: [[...keys.all]] });

const get = async (path: string): Promise<unknown> =>
  (await ApiGatewayClient.get(buildGrowthUrl(path), getSessionHeaders(), { timeoutMs: REQUEST_LIMIT_MS })).json();

export const getWelcomeOfferStatus = async (): Promise<WelcomeOfferStatus> =>
  WelcomeOfferStatusResponseSchema.parse(await get('v4/customer/welcome-offer/status'));

export const getWelcomeOfferCampaign = async (promoCode: string): Promise<WelcomeOfferCampaign> =>
  WelcomeOfferCampaignResponseSchema.parse(
    await get(`v4/contentstack/welcome-offer/promocode/${pathSegment(promoCode)}`),
  );

/** The last moment at which the offer can be used; none for a claim without a date. */
export function claimEndsAt(claimedAt: string | undefined, daysToClaimOffer: number): number | undefined {
  const claimed = new Date(claimedAt ?? '');
  if (Number.isNaN(claimed.getTime())) return undefined;
  // Days of the calendar: one of them may have 23 hours.
  claimed.setDate(claimed.getDate() + daysToClaimOffer);
  return claimed.getTime();
}

/** Begun days until then, and 0 when it has passed. */
export const daysUntil = (time: number | undefined, now: number): number =>
  time === undefined ? 0 : Math.max(0, Math.ceil((time - now) / DAY_MS));

/** The offer among the promotions of a player who has neither paid in nor bet yet. */
export function useWelcomeOffer() {
  const { isAuthenticated, user } = useAuthState();
  const isOffered = useWelcomeOfferFlag();
  const hasCompletedDeposit = useCashierStore((state) => state.hasCompletedDeposit);

  const statusQuery = useQuery({
    ...RULES,
    queryKey: keys.status(user?.id),
    queryFn: getWelcomeOfferStatus,
    enabled: isAuthenticated && isOffered,
  });
  const status = isAuthenticated && isOffered ? statusQuery.data : undefined;
  const promoCode = status?.shouldFetchWelcomeOffer ? status.promoCode : '';
  const campaignQuery = useQuery({
    ...RULES,
    queryKey: keys.campaign(promoCode, user?.id),
    queryFn: () => getWelcomeOfferCampaign(promoCode),
    enabled: promoCode !== '',
  });
  const campaign = promoCode === '' ? undefined : campaignQuery.data;

  const endsAt = claimEndsAt(status?.claimedAt, campaign?.registrationData.daysToClaimOffer ?? 0);
  // As of the moment the service was asked: the card doesn't vanish while it is looked at.
  const isClaimOpen = endsAt !== undefined && statusQuery.dataUpdatedAt <= endsAt;
  const hasDeposited = Boolean(status?.hasMadeFirstTimeDeposit) || hasCompletedDeposit;
  return {
    showWelcomeOffer: isClaimOpen && !hasDeposited && !status?.hasMadeFirstTimeBet,
    primaryCtaText: hasDeposited ? 'Bet Now' : 'Deposit Now',
    status,
    campaign,
    isLoading: statusQuery.isLoading || campaignQuery.isLoading,
    isError: statusQuery.isError || campaignQuery.isError,
  };
}
