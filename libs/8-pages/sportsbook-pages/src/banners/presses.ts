/*
 * Handles the presses on a page's banners: what is reported, where the player is led, and what
 * goes on the betslip. Each exported handler gets a BannerPlace, from which the helpers build the
 * details for the reports. The layout of the banner decides the path: static ones lead to a
 * referral, the racebook or a promotion, opt-in ones to their promotion, and others nowhere.
 * Reports go out before the navigation they belong to.
 */
import { hasSelection } from '@varantis/betslip-data';
import { generateUUID, logEvent, type AnalyticsParameters } from '@varantis/core-analytics';
import { getRouteMappings, mapRoute, resolveRoute } from '@varantis/core-deeplinking';
import { RACEBOOK_ROUTE_PATH } from '@varantis/core-geolocation/routes';
import {
  buildGA4Payload,
  buildGTMBonusCampaign,
  buildTrackingDetails,
  trackBannerClick,
  trackBannerCtaClick,
  trackPromotionBannerOptInClick,
  trackPromotionBannerPostOptInClick,
  trackSelectPromotion,
} from '@varantis/reward-center/bannerAnalytics';
import { BANNER_LAYOUT, getMapsFromBanners, type PageBanner } from '@varantis/reward-center-data/banners';
import { promoDetailPath } from '@varantis/reward-center-data/routes';
import { ROUTES } from '@varantis/sportsbook-shared';
import { removePipes } from '@varantis/sportsbook-shared/api';
import { InternalQuickLinkPaths } from '@varantis/sportsbook-shared/quickLinks';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import {
  createFSTrackingMetadata,
  trackBannerClick as trackSportsbookBannerClick,
  type PageTrackingDetails,
} from '@varantis/sportsbook-shared/tracking';
import { toggleBetslipSelection, transformStandardToSelectionInput, type PressedButton } from '../presses';

/**
 * Just the two methods that presses use, so that a plain object can stand in for the router in
 * tests.
 */
export interface BannerRouter {
  navigate(href: string | { pathname: string; params?: Record<string, string> }): void;
  setParams(params: { referral: string }): void;
}

/** Where a banner stands, and what its presses need to know. */
export interface BannerPlace {
  banner: PageBanner;
  /** In its carousel, from 0. */
  index: number;
  /** As reports name the page. */
  page: string;
  /**
   * Goes into the sportsbook's own reports, while the page goes into those of the reward center.
   */
  section: string;
  router: BannerRouter;
  isMDMPromoMigrationEnabled: boolean;
  customerReferral: boolean;
}

const detailsOf = ({ banner, page, index }: BannerPlace) => buildTrackingDetails({ banner, page, position: index });
const selectDetailsOf = ({ banner }: BannerPlace) => buildGA4Payload(banner);
/**
 * Brings names to one form for the reports: " Bet Now " becomes "bet now".
 */
const reportedName = (name: string | undefined) => removePipes(name).trim().toLowerCase();
// Not by a default: the newer service sends null for what a banner doesn't have.
const bannerName = ({ collectionDisplayName }: PageBanner) => `banner ${(collectionDisplayName ?? '').toLowerCase()}`;

/** A path that was put together from missing ids leads nowhere. */
const isValidPath = (path: unknown): path is string =>
  typeof path === 'string' && path !== '' && !/null|undefined|\/\//.test(path);

/**
 * The ranking's fields are laid over those of the summary, and without a summary both are left
 * out. A banner without an event id gets a random one, new at each press.
 */
function createTrackingData({ event, eventId, personalizationMetadata }: PageBanner, section: string) {
  const { summary, ...ranking } = personalizationMetadata ?? {};
  const context: PageTrackingDetails = { section, isBanner: true, ...(summary && { ...summary, ...ranking }) };
  return { id: eventId || generateUUID(), event, context };
}

/**
 * Whether the selection was removed has to be told by the caller, because by now the betslip has
 * already changed.
 */
function reportSelection({ banner, section }: BannerPlace, selection: SelectionInput, isRemoved: boolean): void {
  const { id, context, event } = createTrackingData(banner, section);
  const parameters = createFSTrackingMetadata(id, selection, context, event) as unknown as AnalyticsParameters;
  logEvent({ name: isRemoved ? 'remove_from_betslip' : 'add_to_betslip', parameters });
}

/** Puts a banner's selection on the betslip, at the price that its button shows, or takes it off. */
export function onSelectionClick(place: BannerPlace, button: PressedButton): void {
  const selection = transformStandardToSelectionInput(button, getMapsFromBanners([place.banner]));
  // A button that can't be turned into a selection changes nothing and is not reported.
  if (!selection) return;
  // Asked before the toggle. Afterwards the answer would be the opposite, and additions would be
  // reported as removals.
  const isRemoved = hasSelection(selection.selectionId);
  toggleBetslipSelection(selection);
  reportSelection(place, selection, isRemoved);
  trackSelectPromotion({ ...selectDetailsOf(place), creativeName: reportedName(selection.selectionName) });
  // Banners with two selections are done here. Only the layout with a single one also counts as a
  // press on a call to action.
  if (place.banner.bannerLayoutId !== BANNER_LAYOUT.SELECTION_1) return;
  trackBannerCtaClick({
    ctaText: place.banner.ctaDisplayName,
    location: bannerName(place.banner),
    component: `${place.page} page banner carousel`,
    ...buildGTMBonusCampaign({ banner: place.banner, source: `${place.page}-page-event-banner-cta` }),
  });
}

/** From the name of a banner's event to the event's page. */
export function openBannerEvent(place: BannerPlace, eventPath: string): void {
  trackSelectPromotion({ ...selectDetailsOf(place), creativeName: 'non-cta click' });
  trackBannerClick(detailsOf(place));
  // The press is reported even if the path is no good. A doubled slash gives away an empty id:
  // "/a//b" is refused, and so is a full address because of its "://".
  if (isValidPath(eventPath)) place.router.navigate(eventPath);
}

/**
 * The last part of the landing page's path: "/promos/free-bet" gives "free-bet". A null address
 * gives undefined, and one that ends in a slash gives an empty text.
 */
const slugOf = ({ landingPageUrl }: PageBanner) => landingPageUrl?.split('/').pop();

/**
 * With the migration a banner is known by its vertical, before it by its landing page. Keep both
 * ways while the flag can have either value.
 */
const isReferralBanner = ({ banner, isMDMPromoMigrationEnabled }: BannerPlace) =>
  isMDMPromoMigrationEnabled
    ? banner.vertical === 'referral'
    : Boolean(banner.landingPageUrl?.includes('spread-the-word'));

/**
 * The order matters: a referral is looked for first, then the racebook, and what is left opens the
 * promotion's details. A referral sets a parameter on the present route and doesn't navigate to
 * another. With customerReferral off, such a banner goes on to the other two checks.
 */
function handleStaticBannerClick(place: BannerPlace): void {
  const { banner, router, isMDMPromoMigrationEnabled } = place;
  trackSelectPromotion(selectDetailsOf(place));
  trackBannerClick(detailsOf(place));
  if (place.customerReferral && isReferralBanner(place)) router.setParams({ referral: 'invite' });
  else if (banner.landingPageUrl?.includes(InternalQuickLinkPaths.RACEBOOK)) router.navigate(RACEBOOK_ROUTE_PATH);
  else {
    const { collectionId } = banner;
    router.navigate(promoDetailPath({ collectionId, isMDMPromoMigrationEnabled, slug: slugOf(banner) }));
  }
}

function handleOptInBannerClick({ banner, router, isMDMPromoMigrationEnabled }: BannerPlace): void {
  const { campaignId, collectionId } = banner;
  router.navigate(promoDetailPath({ campaignId, collectionId, isMDMPromoMigrationEnabled, slug: slugOf(banner) }));
}

/** A press on a promotion's banner, beside its button. */
export function onBannerPress(place: BannerPlace): void {
  const { banner, index, section } = place;
  const { OPTIN, STATIC, STATIC_PROMOTION } = BANNER_LAYOUT;
  const isStatic = banner.bannerLayoutId === STATIC || banner.bannerLayoutId === STATIC_PROMOTION;
  // Static banners are left out because handleStaticBannerClick sends this report itself. Without
  // the condition they would be counted twice.
  if (!isStatic) trackBannerClick(detailsOf(place));
  trackSportsbookBannerClick({
    banner_position: index,
    banner_type: banner.bannerTypeId ?? '',
    banner_name: banner.collectionDisplayName ?? '',
    section,
  });
  if (isStatic) return handleStaticBannerClick(place);
  // Nobody knows where one of another layout is meant to lead.
  if (banner.bannerLayoutId !== OPTIN) return;
  trackSelectPromotion({
    ...selectDetailsOf(place),
    creativeName: 'non-cta click',
    varantisScreenName: 'Banner Container - Banner Click',
  });
  handleOptInBannerClick(place);
}

/** Leads a player on who has joined. The campaign goes along, so that the page can tell of it. */
function handleOptedInBannerCtaClick({ banner, router }: BannerPlace): void {
  const { ctaUrl, campaignId, collectionId } = banner;
  // Missing, empty and "/" all mean the home page, which is named by its full route.
  if (!ctaUrl || ctaUrl === '/') return router.navigate(ROUTES.HOME.path());
  const route = resolveRoute(mapRoute(ctaUrl, getRouteMappings()));
  // Ids that are missing add nothing. With the campaign "c1" and the collection "7", "/a" becomes
  // "/a?campaignId=c1&collectionId=7", while "/a?b=1" goes on with "&". With neither id the route
  // stays as it is, without a dangling "?".
  const parameters = new URLSearchParams({ ...(campaignId && { campaignId }), ...(collectionId && { collectionId }) });
  router.navigate(parameters.size > 0 ? `${route}${route.includes('?') ? '&' : '?'}${parameters}` : route);
}

interface CtaPress extends BannerPlace {
  isAuthenticated: boolean;
  optIn: (campaignId: string) => void;
}

/** The button of a promotion's banner: it joins, and then leads on. */
export function handleCTAClick({ isAuthenticated, optIn, ...place }: CtaPress): void {
  const { banner, page, router } = place;
  // Comes before every report, so a press by someone who isn't logged in is not counted as an
  // opt-in.
  if (!isAuthenticated) return router.navigate('/login');
  if (banner.opt_in_status?.customer_opted_in) {
    trackPromotionBannerPostOptInClick(detailsOf(place));
    trackSelectPromotion({
      ...selectDetailsOf(place),
      creativeName: reportedName(banner.ctaDisplayName),
      varantisScreenName: 'Details Promo - Opt In',
    });
    return handleOptedInBannerCtaClick(place);
  }
  trackBannerCtaClick({
    ctaText: 'Opt In',
    location: bannerName(banner),
    component: `${page} page banner carousel`,
    ...buildGTMBonusCampaign({ banner, source: `${page}-page-banner-optin-button` }),
  });
  trackPromotionBannerOptInClick(detailsOf(place));
  trackSelectPromotion({
    ...selectDetailsOf(place),
    creativeName: 'opt-in click',
    varantisScreenName: 'Banner Container - CTA Click',
  });
  // Nothing is opened after this. Leading on takes another press, once the banner's opt_in_status
  // says that the player has joined.
  optIn(banner.campaignId ?? '');
}
