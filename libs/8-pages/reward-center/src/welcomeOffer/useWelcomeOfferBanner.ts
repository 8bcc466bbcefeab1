/*
 * Finds a new player's welcome offer and reduces it to the plain values that the home banner and
 * the offer's page draw. findOffer reads the player's status first, because the campaign is looked
 * up by the promo code in it, then picks the campaign for the jurisdiction and works out when the
 * claim ends. The hook runs this as one cached query per user and joins the result with the
 * feature flag, login, cool-off and the cashier's deposit state. Callers should test
 * hasWelcomeOffer, since missing values arrive as blanks, 0 or empty lists.
 */
import { useQuery } from '@tanstack/react-query';
import { isCoolingOff$ } from '@varantis/cashier/open';
import { useCashierStore } from '@varantis/cashier/store';
import { useAuthState } from '@varantis/core-auth';
import { getBrand, getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { fetchContentEntries } from '@varantis/core-networking/content';
import { useWelcomeOfferFlag } from '@varantis/feature-flags';
import {
  CampaignListSchema,
  normalizeCampaignToWelcomeOffer,
  pickCampaignByState,
  type WelcomeOfferDetails,
} from '@varantis/sign-up-journey/offerContent';
import { platformNow, playerScope } from '@varantis/platform';
import { rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { claimEndsAt, daysUntil, welcomeOfferStatusQuery } from '@varantis/reward-center-data/welcomeOffer';
import { queryClient } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { z } from 'zod';

const keys = rewardCenterQueryKeys.welcomeOfferBanner;
// Runs on import, so the keys are registered before the hook can start a query under them.
playerScope.register({ name: 'welcome offer on the home page', keys: [[...keys.all]] });

const FIVE_MINUTES = 300_000;

/** Editors try out campaigns in places of their own. */
const PLACES: Partial<Record<string, { contentType: string; environment: string }>> = {
  test: { contentType: 'campaign_gpt', environment: 'test' },
  cert: { contentType: 'campaign_usc', environment: 'cert' },
};
/**
 * Serves every runtime environment without an entry in PLACES.
 */
const PUBLISHED = { contentType: 'promotion_v1', environment: 'website' };

async function fetchWelcomeOfferCampaign(code: string): Promise<unknown> {
  const { offerContentKey, offerContentToken } = getSettings();
  const response = await fetchContentEntries({
    ...(PLACES[getRuntimeEnv()] ?? PUBLISHED),
    stack: { apiKey: offerContentKey, accessToken: offerContentToken },
    include: ['in_app_content'],
    query: { promo_code_group_reference: { $in_query: { code } } },
  });
  // Thrown so that the query ends in isError; a quiet return would pass for a player without an
  // offer.
  if (!response.ok) throw new Error(`Contentstack welcome offer fetch failed: ${response.status}`);
  return response.json();
}

/** Whatever is missing or odd means that there is no offer to show. */
const StatusSchema = z.object({
  promoCode: z.string().min(1).nullable().catch(null),
  hasMadeFirstTimeDeposit: z.boolean().catch(false),
  shouldFetchWelcomeOffer: z.boolean().catch(false),
  claimedAt: z.string().optional().catch(undefined),
});

interface FoundOffer {
  details: WelcomeOfferDetails;
  hasDeposited: boolean;
  endsAt: number | undefined;
  /**
   * Days are counted from this moment and not from each render, so the number shown changes only
   * with a new fetch.
   */
  readAt: number;
}

async function findOffer(userId: string | undefined): Promise<FoundOffer | null> {
  const status = StatusSchema.parse(await queryClient.fetchQuery(welcomeOfferStatusQuery(userId)));
  // Null is a regular answer that gets cached: this player has no offer. Stopping here also spares
  // the content request.
  if (!status.shouldFetchWelcomeOffer || !status.promoCode) return null;
  const region = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const { entries } = CampaignListSchema.parse(await fetchWelcomeOfferCampaign(status.promoCode));
  const campaign = pickCampaignByState(entries, region);
  if (!campaign) return null;
  const details = normalizeCampaignToWelcomeOffer(campaign, status.promoCode, getBrand(), region);
  const days = Number(details.registrationData?.daysToClaimOffer ?? 0);
  const endsAt = claimEndsAt(status.claimedAt, days);
  return { details, hasDeposited: status.hasMadeFirstTimeDeposit, endsAt, readAt: platformNow() };
}

/** What waits for a new player until their first bet, with the words and pictures of the home page. */
export function useWelcomeOfferBanner() {
  const { isAuthenticated, user } = useAuthState();
  const isCoolingOff = useValue(isCoolingOff$);
  // The flag hook stands first because `&&` skips what follows a false value; placed later, it
  // would be called on some renders only, which React does not allow.
  const isOffered = useWelcomeOfferFlag() && isAuthenticated && !isCoolingOff;
  const hasCompletedDeposit = useCashierStore((state) => state.hasCompletedDeposit);
  const query = useQuery({
    queryKey: keys.singleUser(user?.id),
    queryFn: () => findOffer(user?.id),
    enabled: isOffered,
    staleTime: FIVE_MINUTES,
  });
  // A disabled query still hands out its cached data, so an offer already loaded has to be dropped
  // here when, for example, a cool-off begins.
  const found = isOffered ? query.data : undefined;
  const home = found?.details.homepageData;
  const daysRemaining = found ? daysUntil(found.endsAt, found.readAt) : 0;
  const hasWelcomeOffer = Boolean(home?.homepageBannerHeadline) && daysRemaining > 0;
  // Either source is enough: the cached answer may be older than a deposit that the cashier's
  // store already knows of.
  const hasDeposited = Boolean(found?.hasDeposited) || hasCompletedDeposit;
  return {
    headline: home?.homepageBannerHeadline ?? '',
    subheadline: home?.homepageBannerSubHeadline ?? '',
    backgroundImageUrl: home?.homepageBannerBackgroundImageUrl ?? '',
    detailImageUrl: found?.details.offerImageUrl ?? '',
    daysRemaining,
    hasDeposited,
    ctaText: hasWelcomeOffer && hasDeposited ? 'Bet Now' : 'Deposit Now',
    isLoading: query.isLoading,
    isError: query.isError,
    isRefetching: query.isRefetching,
    refetch: query.refetch,
    hasWelcomeOffer,
    steps: found?.details.howItWorksData?.steps ?? [],
    terms: found?.details.howItWorksData?.termsAndConditionsHtml ?? '',
  };
}
