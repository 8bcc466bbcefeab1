/** What analytics learns of the banners on the sportsbook's pages. */
import { logEvent, type AnalyticsParameters } from '@varantis/core-analytics';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import {
  bonusCampaignOf,
  bonusCampaignParameters,
  ctaParameters,
  type CtaClick,
  type PromotionInView,
} from '../analytics/campaign';

/** As much of a page's banner as reports read. */
interface TrackedBanner {
  campaignId?: string;
  campaignName?: string;
  campaignType?: string;
  campaignRewardType?: string;
  eventId?: string;
  bannerLayoutId?: string;
  bannerTypeId?: string;
  collectionDisplayName?: string;
  creativeName?: string;
  displayFrom?: string;
  displayTo?: string;
  excludeSegments?: unknown;
  includeSegments?: unknown;
  ctaUrl?: string;
  ctaDisplayName?: string;
  bannerTitle?: string;
  marketId?: string;
  selectionDisplayName?: string;
  selectionId?: string;
  selectionDisplayName1?: string;
  selectionDisplayName2?: string;
  selectionId1?: string;
  selectionId2?: string;
}

/**
 * Copied whatever the layout is. A field that the banner lacks stays undefined here, while a
 * missing layout field becomes an empty string. `satisfies` checks the names against
 * TrackedBanner.
 */
const COMMON_FIELDS = [
  'bannerLayoutId',
  'bannerTypeId',
  'collectionDisplayName',
  'displayFrom',
  'displayTo',
  'excludeSegments',
  'includeSegments',
] as const satisfies (keyof TrackedBanner)[];

/**
 * Further fields by bannerLayoutId. The `undefined` in the type makes the reader of the table deal
 * with a layout that is not listed, which then adds no fields.
 */
const FIELDS_BY_LAYOUT: Record<string, readonly (keyof TrackedBanner)[] | undefined> = {
  static_promotion: ['campaignId'],
  optin: ['campaignId', 'ctaUrl', 'ctaDisplayName'],
  selection_1: ['bannerTitle', 'eventId', 'marketId', 'selectionDisplayName', 'selectionId'],
  selection_2: [
    'bannerTitle',
    'eventId',
    'marketId',
    'selectionDisplayName1',
    'selectionDisplayName2',
    'selectionId1',
    'selectionId2',
  ],
};

/**
 * Page and position are optional, so that a click can also be tracked without details.
 */
type BannerTrackingDetails = AnalyticsParameters & { page?: string; position?: number };

/**
 * Joins the common fields, the place on the page and the fields of the layout. A 'selection_1'
 * banner that has only eventId 'e1' gives eventId 'e1' and empty strings for the title, the market
 * and both selection fields; a campaignId on it would be left out.
 */
export const buildTrackingDetails = ({
  banner,
  page,
  position,
}: {
  banner: TrackedBanner;
  page: string;
  position: number;
}): BannerTrackingDetails => ({
  ...Object.fromEntries(COMMON_FIELDS.map((field) => [field, banner[field]])),
  page,
  position,
  ...Object.fromEntries(
    (FIELDS_BY_LAYOUT[banner.bannerLayoutId ?? ''] ?? []).map((field) => [field, banner[field] ?? '']),
  ),
});

export const buildGTMBonusCampaign = ({ banner, source }: { banner: TrackedBanner; source: string }) =>
  bonusCampaignOf({
    id: banner.campaignId,
    name: banner.campaignName,
    type: banner.campaignType,
    rewardType: banner.campaignRewardType,
    source,
  });

/**
 * The campaign's id goes before the event's, and `??` lets even an empty campaign id win. Only the
 * type 'promotion' is renamed; others pass unchanged.
 */
const buildCommonBonusPromoGA4Payload = (banner: TrackedBanner, creativeSlot: string) => ({
  creativeSlot,
  id: banner.campaignId ?? banner.eventId ?? '',
  locationId: banner.bannerTypeId === 'promotion' ? 'promo' : (banner.bannerTypeId ?? ''),
  name: banner.collectionDisplayName ?? '',
});

/**
 * The bonusCampaign key is there only when the banner has the campaign's name, type and reward
 * type. The id is set either way, so the promotion can still be told apart without a campaign.
 */
export const buildBannerGA4Payload = ({
  banner,
  creativeSlot,
  source,
}: {
  banner: TrackedBanner;
  creativeSlot: string;
  source: string;
}): PromotionInView => ({
  ...buildGTMBonusCampaign({ banner, source }),
  ...buildCommonBonusPromoGA4Payload(banner, creativeSlot),
});

/**
 * Serves both as the creative slot and as the start of the quick name, so changing it changes both
 * in reports.
 */
const SLOT = 'sportsbook promo carousel';

export function buildGA4Payload(banner: TrackedBanner) {
  // `||` rather than `??`, so that an empty creative name also gives way to the collection's name.
  // With neither, the quick name has two dots in a row before "clicked".
  const creativeName = banner.creativeName || banner.collectionDisplayName || '';
  return {
    ...buildCommonBonusPromoGA4Payload(banner, SLOT),
    creativeName: creativeName.trim().toLowerCase(),
    quickName: `${SLOT}.banner.${creativeName}.clicked`,
  };
}

/**
 * Expo gives a number for the kind of device, or null if it is unknown; then the platform's name,
 * such as 'ios', is sent. Reports can thus meet a number or a string.
 */
const deviceType = () => Device.deviceType ?? Platform.OS;
/**
 * A function, not a constant, so that each event gets the universe that is current when it is
 * logged.
 */
const universe = () => getCurrentApiUniverse() ?? '';
/**
 * Copies all but the page and leaves the details untouched, as the same object may serve for an
 * impression and then a click.
 */
const withoutPage = ({ page: _page, ...banner }: BannerTrackingDetails) => banner;

export function trackBannerImpression(details: BannerTrackingDetails): void {
  const parameters = {
    banner: withoutPage(details),
    page: details.page,
    context: 'sportsbook',
    deviceType: deviceType(),
  };
  logEvent({ name: 'banner_impression', parameters });
}

/**
 * Unlike an impression, the banner is sent with its page still inside, and the universe is added.
 * Called without details, it logs an empty banner and an undefined page.
 */
export function trackBannerClick(details: BannerTrackingDetails = {}): void {
  const parameters = {
    banner: details,
    context: 'sportsbook',
    deviceType: deviceType(),
    page: details.page,
    universe: universe(),
  };
  logEvent({ name: 'banner_click', parameters });
}

/** The sign-up's code is large, and the home page shows banners: it is fetched for the first press. */
export function trackBannerCtaClick(click: CtaClick): void {
  // Nobody waits for this: the click is logged once the module has arrived, so it can come after
  // events that were tracked later. If the import fails, the second callback swallows the
  // rejection and the click is not logged.
  void import('@varantis/sign-up-journey/registrationVersion').then(
    ({ getRegistrationVersion }) =>
      logEvent({
        name: 'cta_click',
        parameters: { ...ctaParameters(click), registration_version: getRegistrationVersion() },
      }),
    () => undefined,
  );
}

/**
 * A missing slot, location or id stays undefined inside the item, while the name and the
 * campaign's parameters fall back to empty strings.
 */
export function trackBonusEnginePromoIsInView(promotion: PromotionInView): void {
  const item = {
    creative_slot: promotion.creativeSlot,
    location_id: promotion.locationId,
    promotion_id: promotion.id,
    promotion_name: (promotion.name ?? '').toLowerCase(),
  };
  const parameters = { ecommerce: { items: [item] }, ...bonusCampaignParameters(promotion.bonusCampaign) };
  logEvent({ name: 'view_promotion', parameters });
}

interface SelectedPromotion {
  id?: string;
  name?: string;
  creativeName?: string;
  creativeSlot?: string;
  locationId?: string;
  quickName?: string;
  type?: string;
  varantisScreenName?: string;
  selectedQuicklink?: string;
  component?: string;
}

/**
 * Reports the promotion twice in one event: as an ecommerce item, where missing values stay
 * undefined, and as flat parameters, where they become empty strings. With only the id 'c1',
 * promotion_name is undefined and promo_name is ''.
 */
export function trackSelectPromotion(promotion: SelectedPromotion): void {
  const { id, name, creativeName, creativeSlot, locationId } = promotion;
  const item = {
    promotion_id: id,
    promotion_name: name?.toLowerCase(),
    creative_name: creativeName,
    creative_slot: creativeSlot,
    location_id: locationId,
  };
  const parameters = {
    ecommerce: { items: [item] },
    promo_id: id ?? '',
    promo_name: (name ?? '').toLowerCase(),
    creative_name: creativeName ?? '',
    creative_slot: creativeSlot ?? '',
    location_id: locationId ?? '',
    quick_name: promotion.quickName ?? '',
    type: promotion.type ?? '',
    varantis_screen_name: promotion.varantisScreenName ?? '',
    selected_quicklink: promotion.selectedQuicklink ?? '',
    component: promotion.component ?? '',
  };
  logEvent({ name: 'promotion_opt_in', parameters });
}

/**
 * Makes the tracker for one event name. The page is moved out of the banner, as for an impression,
 * but the universe is sent, as for a click.
 */
const optInClick = (name: string) => (details: BannerTrackingDetails) => {
  const parameters = {
    page: details.page,
    banner: withoutPage(details),
    context: 'sportsbook',
    deviceType: deviceType(),
    universe: universe(),
  };
  logEvent({ name, parameters });
};

export const trackPromotionBannerOptInClick = optInClick('promotion_banner_opt_in_click');
export const trackPromotionBannerPostOptInClick = optInClick('promotion_banner_post_opt_in_click');

interface EventBannerClick {
  banner: unknown;
  page: string;
  selection: unknown;
}

/**
 * Picks its fields by name, so anything else on the click is not logged. Banner and selection are
 * of unknown type and are passed on unchanged.
 */
const selectionClick =
  (name: string) =>
  ({ banner, page, selection }: EventBannerClick): void =>
    logEvent({ name, parameters: { page, selection, banner, deviceType: deviceType(), universe: universe() } });

export const trackEventBannerSelectionClick = selectionClick('event_banner_selection_click');
export const trackEventBannerClearSelectionClick = selectionClick('event_banner_clear_selection_click');
