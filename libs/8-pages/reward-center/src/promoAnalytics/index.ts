/** What analytics learns of promotions. Its names are also used for banners: take `bannerAnalytics` there. */
import { logEvent, type AnalyticsParameters } from '@varantis/core-analytics';
import type { SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import {
  bonusCampaignOf,
  bonusCampaignParameters,
  ctaParameters,
  type CtaClick,
  type PromotionInView,
} from '../analytics/campaign';

/**
 * Only these four fields are asked for, so a caller needs no complete promotion to build a
 * campaign.
 */
type Campaigned = Pick<SportsbookPromotion, 'campaign_id' | 'campaign_name' | 'campaign_type' | 'campaign_reward_type'>;

interface Source {
  promo: Campaigned;
  /** The button or list that it was in. */
  source: string;
}

export const buildGTMBonusCampaign = ({ promo, source }: Source) =>
  bonusCampaignOf({
    id: promo.campaign_id,
    name: promo.campaign_name,
    type: promo.campaign_type,
    rewardType: promo.campaign_reward_type,
    source,
  });

/**
 * Gives the shape that `trackPromoIsInView` takes. A missing id or name becomes an empty string
 * here, while the campaign part gets the values as they are.
 */
export const buildBonusPromoGA4Payload = ({
  creativeSlot,
  promo,
  source,
}: Source & { creativeSlot: string }): PromotionInView => ({
  ...buildGTMBonusCampaign({ promo, source }),
  creativeSlot,
  id: promo.campaign_id ?? '',
  locationId: 'sportsbook',
  name: promo.campaign_name ?? '',
});

const getRegistrationVersion = () => 'hybrid';
export const isStandAlone = () => false;

export function trackPromoCardCtaClick(click: CtaClick): void {
  // The registration version comes last, so it would win over a click parameter of the same name.
  const parameters = { ...ctaParameters(click), registration_version: getRegistrationVersion() };
  logEvent({ name: 'cta_click', parameters });
}

/**
 * Sends a single promotion as a list of one, since `ecommerce.items` holds a list. Missing values
 * go out as empty strings, and the name in lower case: `Bet and Get` is reported as `bet and get`.
 */
export function trackPromoIsInView({ bonusCampaign, creativeSlot, id, locationId, name }: PromotionInView): void {
  const item = {
    creative_slot: creativeSlot ?? '',
    location_id: locationId ?? '',
    promotion_id: id ?? '',
    promotion_name: (name ?? '').toLowerCase(),
  };
  const parameters: AnalyticsParameters = { ecommerce: { items: [item] }, ...bonusCampaignParameters(bonusCampaign) };
  logEvent({ name: 'view_promotion', parameters });
}
