import type { SportEvent } from '@varantis/sportsbook-shared/api';

export const BANNER_TYPE = { EVENT: 'event', GENERIC: 'generic', PROMOTION: 'promotion' } as const;

export const BANNER_LAYOUT = {
  /** A promotion with a button to join it. */
  OPTIN: 'optin',
  /** One selection of an event, which a press on the banner puts on the betslip. */
  SELECTION_1: 'selection_1',
  /** Two selections, each with a button of its own. */
  SELECTION_2: 'selection_2',
  STATIC: 'static',
  STATIC_PROMOTION: 'static_promotion',
} as const;

/** Fields of a campaign, which the newer service keeps in a record of their own. */
interface BannerCampaign {
  campaignId?: string;
  campaignName?: string;
  campaignType?: string;
  campaignRewardType?: string;
  opt_in_status?: { opt_in_available?: boolean; customer_opted_in?: boolean };
}

/** A banner as the service sends it, unchecked: any field may be missing. */
export interface PageBanner extends BannerCampaign {
  bannerTypeId?: string;
  bannerLayoutId?: string;
  displayFrom?: string;
  displayTo?: string;
  collectionId?: string;
  collectionDisplayName?: string;
  bannerTitle?: string;
  productDescription?: string;
  /** Its right half holds the drawing; the words stand on the left. */
  promoImageUrl?: string;
  creativeName?: string;
  includeSegments?: unknown;
  excludeSegments?: unknown;
  ctaDisplayName?: string;
  ctaUrl?: string;
  /** Its last segment is the promotion's slug. */
  landingPageUrl?: string;
  vertical?: string;
  eventId?: string;
  marketId?: string;
  selectionId?: string;
  selectionDisplayName?: string;
  selectionId1?: string;
  selectionDisplayName1?: string;
  selectionId2?: string;
  selectionDisplayName2?: string;
  personalizationMetadata?: { summary?: Record<string, unknown> } & Record<string, unknown>;
  event?: SportEvent;
  enrichment?: BannerCampaign;
}
