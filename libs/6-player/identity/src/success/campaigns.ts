/*
 * Fetches welcome offer campaigns from Contentstack and turns the one that fits a promo code and
 * state into details to display. Lookups go through loadCampaigns, which answers from the store,
 * from a request under way or from a new one, in that order. The region ties these together:
 * campaigns count only for the state they were asked for. rehydrateWelcomeOffer finally puts the
 * details into the store.
 */
import { getBrand, getSettings } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN } from '@varantis/core-monitoring';
import { fetchChecked } from '@varantis/core-networking';
import { fetchContentEntries } from '@varantis/core-networking/content';
import { playerScope, settleWithin } from '@varantis/platform';
import { reportJourneyError, reportJourneyEvent } from '@varantis/sign-up-journey/analytics';
import { registrationFlowState, welcomeOffer$, welcomeOfferActions } from '@varantis/sign-up-journey/flow';
import {
  type CampaignListResponse,
  CampaignListSchema,
  type WelcomeOfferDetails,
  cmsBrand,
  findMatchingCampaigns,
  normalizeCampaignToWelcomeOffer,
  pickCampaignByState,
} from '@varantis/sign-up-journey/offerContent';

/**
 * Upper case, so 'ms' becomes 'MS', both for comparing regions and in the query.
 */
const getRegion = (): string => getCurrentJurisdiction()?.jurisdictionCode?.toUpperCase() ?? '';

async function fetchCampaigns(query?: Record<string, unknown>): Promise<CampaignListResponse> {
  const { offerContentKey, offerContentToken } = getSettings();
  const request = {
    stack: { apiKey: offerContentKey, accessToken: offerContentToken },
    contentType: 'promotion_v1',
    include: ['promo_code_group_reference', 'terms_and_conditions', 'in_app_content'],
    query,
  };
  const answer = await fetchChecked(() => fetchContentEntries(request), CampaignListSchema);
  // Both kinds of failure become exceptions, so that load reports them in one place.
  if (answer.kind === 'status') throw new Error(`Contentstack fetch failed: ${answer.status}`);
  if (answer.kind !== 'ok') throw answer.error;
  return answer.data;
}

/**
 * The request under way, kept with its region so that nobody joins one for another state.
 */
let loading: { region: string; campaigns: Promise<CampaignListResponse> } | null = null;

async function load(region: string): Promise<CampaignListResponse> {
  const report = {
    metric: 'welcome_offer_campaigns',
    domain: DOMAIN.REGISTRATION,
    context: { stage: 'contentstack campaigns fetch' },
  };
  const isChoice = registrationFlowState.context.showWelcomeOfferChoice.peek();
  try {
    // With a choice of offers the service filters by brand and state; otherwise no query is sent
    // and pickCampaignByState narrows the result later.
    const campaigns = await fetchCampaigns(isChoice ? { brand: cmsBrand(), states: { $in: [region] } } : undefined);
    // The app may have moved on to another state meanwhile.
    if (region === getRegion()) welcomeOfferActions.setCampaigns(campaigns, region);
    reportJourneyEvent({ ...report, result: 'Success' });
    return campaigns;
  } catch (error) {
    reportJourneyError(error instanceof Error ? error : new Error(String(error)), report);
    // Passed on after reporting, so that the waiting callers learn of the failure too.
    throw error;
  }
}

/** The campaigns of the state at hand, asked for once. After a failure the next caller asks again. */
export function loadCampaigns(): Promise<CampaignListResponse> {
  const region = getRegion();
  const { campaigns, campaignsRegion } = welcomeOffer$.peek();
  if (campaigns && campaignsRegion === region) return Promise.resolve(campaigns);
  if (loading?.region === region) return loading.campaigns;
  const started = { region, campaigns: load(region) };
  loading = started;
  const forget = () => {
    // A request for 'MS' may end after one for 'NJ' has taken its place, and must not clear that
    // one.
    if (loading === started) loading = null;
  };
  // Handles both outcomes, so this side branch can't cause an unhandled rejection; callers still
  // get the original promise.
  started.campaigns.then(forget, forget);
  return started.campaigns;
}

/** So that the offer shows as soon as the code is known. */
export async function prefetchCampaigns(): Promise<void> {
  await loadCampaigns().catch(() => {});
}

export async function getWelcomeOfferCampaign(promoCode: string): Promise<WelcomeOfferDetails> {
  // Read before the await, in the same run as loadCampaigns reads it, so both use one region even
  // if the state changes meanwhile.
  const region = getRegion();
  const campaign = pickCampaignByState(findMatchingCampaigns(await loadCampaigns(), promoCode), region);
  if (!campaign) throw new Error(`No campaign found for promo code: ${promoCode}`);
  return normalizeCampaignToWelcomeOffer(campaign, promoCode, getBrand(), region);
}

const LOOKUP_LIMIT_MS = 5000;

/** After the account stands: the offer that the player still has to claim, or none. */
export async function rehydrateWelcomeOffer(offer: { promoCode: string | null; shouldFetch: boolean }): Promise<void> {
  const promoCode = offer.shouldFetch ? offer.promoCode : null;
  // Nothing to do when the code matches the stored details, or when both are null. With
  // shouldFetch false and details stored, it goes on and clears them.
  if (promoCode === (welcomeOffer$.welcomeOfferDetails.peek()?.promoCode ?? null)) return;
  const player = playerScope.mark();
  const details = promoCode && (await settleWithin(() => getWelcomeOfferCampaign(promoCode), LOOKUP_LIMIT_MS, null));
  // The lookup may take seconds, in which the player can change; the next one must not inherit
  // this offer.
  if (playerScope.isCurrent(player)) welcomeOfferActions.setWelcomeOfferDetails(details || null);
}
