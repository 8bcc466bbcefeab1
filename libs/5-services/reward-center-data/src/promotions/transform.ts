/*
 * Brings the answers of two promotion services into the one `SportsbookPromotion` shape and moves
 * data between promotions and campaigns. `transformV5Promos` picks a schema by generation and
 * mode: v5 banners are rebuilt field by field, v4 entries keep their shape. A campaign can be made
 * out of a single promotion, or can pass its own progress down to its promotions. Opt-ins of the
 * session are laid on top afterwards, when cached data is read. The changes are made on copies, so
 * objects in the query cache stay as they were fetched.
 */
import { DOMAIN } from '@varantis/core-monitoring';
import { safeParse } from '@varantis/core-networking';
import { sportsbookConfig } from '@varantis/core-buildtime-config';
import { platformNow } from '@varantis/platform';
import {
  Progress,
  SportsbookPromotionDetailResponseSchema,
  SportsbookPromotionsResponseSchema,
  StepType,
  V5SportsbookPromotionResponseSchema,
  V5SportsbookPromotionsResponseSchema,
  type PromotionCampaign,
  type SportsbookPromotion,
  type V5BannerDto,
} from './promotion';

/**
 * Nothing gives an empty string and a full http(s) address stays as it is. A path is joined to the
 * asset base, with a slash put in if it has none: both `a.png` and `/a.png` end up as the base
 * followed by `/a.png`.
 */
function pictureUrl(value: string | null | undefined): string {
  if (!value) return '';
  if (/^https?:\/\//.test(value)) return value;
  return `${sportsbookConfig.bannerAssetBaseUrl}${value.startsWith('/') ? '' : '/'}${value}`;
}

/** A date that can't be read has not passed. */
const hasPassed = (date: string | undefined): boolean => Boolean(date) && Date.parse(date!) < platformNow();

/**
 * Fields that the app's shape requires fall back to an empty string, list or object, the optional
 * ones to undefined. Expiry is taken from the token's multiplier alone, so a promotion without one
 * counts as current. An empty `campaign_id` means there is no campaign, and `applyOptedInState`
 * then leaves the promotion alone.
 */
function fromV5(promo: V5BannerDto): SportsbookPromotion {
  const { enrichment } = promo;
  const picture = pictureUrl(promo.promoImageUrl);
  return {
    uid: promo.collectionId ?? '',
    title: promo.bannerTitle ?? '',
    product_name: promo.collectionDisplayName ?? '',
    product_description: promo.productDescription ?? undefined,
    banner_thumbnail: picture,
    banner_full_width: picture,
    cta_link: promo.ctaUrl ?? '',
    cta_text: promo.ctaDisplayName ?? '',
    slug_url: promo.landingPageUrl ?? '',
    vertical: promo.vertical ?? undefined,
    states: promo.event?.state ? [promo.event.state] : [],
    is_hidden: false,
    expired: hasPassed(enrichment?.token?.multiplier?.expiresAt),
    campaign_id: enrichment?.campaignId ?? '',
    campaign_name: enrichment?.campaignName ?? undefined,
    campaign_type: enrichment?.campaignType ?? undefined,
    campaign_reward_type: enrichment?.campaignRewardType ?? undefined,
    campaigns: {},
    segments: {},
    opt_in_status: {
      opt_in_available: enrichment?.opt_in_status?.opt_in_available ?? false,
      customer_opted_in: enrichment?.opt_in_status?.customer_opted_in ?? false,
    },
    playerPromotionTracking: enrichment?.playerPromotionTracking ?? undefined,
    token: enrichment?.token ?? undefined,
    game_provider: promo.externalPartner ?? undefined,
  };
}

/** Checks a response of either generation and gives its promotions in the one shape that the app knows. */
export function transformV5Promos(body: unknown, isV5: boolean, mode?: 'list'): SportsbookPromotion[];
/**
 * With 'detail' the result may be null, which callers have to handle; a list without promotions is
 * an empty array instead.
 */
export function transformV5Promos(body: unknown, isV5: boolean, mode: 'detail'): SportsbookPromotion | null;
export function transformV5Promos(body: unknown, isV5: boolean, mode: 'list' | 'detail' = 'list') {
  if (!isV5) {
    const [schema, name] =
      mode === 'list'
        ? ([SportsbookPromotionsResponseSchema, 'SportsbookPromotionsResponseSchema'] as const)
        : ([SportsbookPromotionDetailResponseSchema, 'SportsbookPromotionDetailResponseSchema'] as const);
    const entries = (safeParse(schema, body, name, DOMAIN.REWARDS) as { entries?: SportsbookPromotion[] } | null)
      ?.entries;
    // What doesn't fit was passed on as it came, so this may be anything.
    const promotions = Array.isArray(entries) ? entries : [];
    // The v4 detail answer is a list as well, so its first entry is the promotion, and an empty
    // list means that none was found.
    return mode === 'list' ? promotions : (promotions[0] ?? null);
  }
  if (mode === 'list') {
    const promotions = safeParse(
      V5SportsbookPromotionsResponseSchema,
      body,
      'V5SportsbookPromotionsResponseSchema',
      DOMAIN.REWARDS,
    );
    return (promotions as V5BannerDto[] | null)?.map(fromV5) ?? [];
  }
  const promo = safeParse(
    V5SportsbookPromotionResponseSchema,
    body,
    'V5SportsbookPromotionResponseSchema',
    DOMAIN.REWARDS,
  );
  if (!(promo as V5BannerDto | null)) return null;
  // The long texts are added here and not in `fromV5`, so promotions from a v5 list come without
  // `full_text` and `terms`.
  return { ...fromV5(promo), full_text: promo.fullText ?? undefined, terms: promo.terms ?? undefined };
}

/**
 * The promotion becomes the sole entry of its campaign, so a screen can read it like one fetched
 * by campaign id. The id is an empty string where a v5 promotion has no campaign.
 */
export const promoDetailToCampaign = (promo: SportsbookPromotion): PromotionCampaign => ({
  id: promo.campaign_id,
  name: promo.campaign_name,
  campaignType: promo.campaign_type,
  campaignRewardType: promo.campaign_reward_type,
  playerPromotionTracking: promo.playerPromotionTracking,
  entries: [promo],
});

/** The campaign knows the player's progress; its promotions are what the editors wrote. */
export function enrichCampaignWithPromoDetails(campaign: PromotionCampaign): PromotionCampaign {
  // One value settles both flags for all entries: Pending means the opt-in is on offer, Completed
  // that it is done. Anything else, a missing tracking included, leaves both false, whatever the
  // entry said before.
  const optedIn = campaign.playerPromotionTracking?.optedIn;
  return {
    ...campaign,
    entries: campaign.entries?.map((promo) => ({
      ...promo,
      playerPromotionTracking: campaign.playerPromotionTracking,
      campaign_type: campaign.campaignType,
      campaign_id: campaign.id,
      campaign_name: campaign.name,
      campaign_reward_type: campaign.campaignRewardType,
      opt_in_status: {
        opt_in_available: optedIn === Progress.Pending,
        customer_opted_in: optedIn === Progress.Completed,
      },
    })),
  };
}

/** Shows an opt-in of this session on a promotion that was fetched before it. */
export function applyOptedInState(
  promo: SportsbookPromotion,
  optedInCampaigns: readonly string[],
): SportsbookPromotion {
  const { campaign_id: campaignId, opt_in_status: status, playerPromotionTracking: tracking } = promo;
  // The same object is returned when there is nothing to change: no campaign, an opt-in the
  // service already reports, or none made in this session.
  if (!campaignId || status?.customer_opted_in || !optedInCampaigns.includes(campaignId)) return promo;
  // Just the opt-in step is set to completed; the other steps keep the progress that was fetched.
  // Tracking without steps is passed on unchanged.
  return {
    ...promo,
    opt_in_status: { ...status, customer_opted_in: true },
    playerPromotionTracking: tracking?.steps
      ? {
          ...tracking,
          steps: tracking.steps.map((step) =>
            step.type === StepType.OptIn ? { ...step, progress: Progress.Completed } : step,
          ),
        }
      : tracking,
  };
}
