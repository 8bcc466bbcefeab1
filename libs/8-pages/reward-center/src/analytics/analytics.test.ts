/*
 * Checks what the banner and promo trackers hand to logEvent, and what the payload builders make
 * of incomplete banners. The analytics module stays real except for logEvent, which is a mock.
 * Tests of trackers read the outcome through lastEvent, which knows only the latest call, so they
 * must track first and read before the next tracking call.
 */
import * as analytics from '@varantis/core-analytics';
import {
  buildBannerGA4Payload,
  buildGA4Payload,
  buildTrackingDetails,
  trackBannerClick,
  trackBannerImpression,
  trackBonusEnginePromoIsInView,
  trackEventBannerClearSelectionClick,
  trackEventBannerSelectionClick,
  trackSelectPromotion,
} from '../bannerAnalytics';
import { buildGTMBonusCampaign, isStandAlone, trackPromoCardCtaClick } from '../promoAnalytics';

// Jest hoists this above the imports, so the trackers are loaded with the mock already in place.
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  logEvent: jest.fn(),
}));

/**
 * If nothing has been logged yet, the index on undefined throws and the test fails.
 */
const lastEvent = () => jest.mocked(analytics.logEvent).mock.lastCall![0];

test('a campaign is named only with its type and reward, and in small letters', () => {
  const promo = { campaign_id: 'c1', campaign_name: 'Big Week', campaign_type: 'boost' };
  trackPromoCardCtaClick(buildGTMBonusCampaign({ promo, source: 'card' }));
  // Without a reward type the whole campaign is dropped, so even the known id 'c1' is reported as
  // an empty string.
  expect(lastEvent().parameters).toMatchObject({ bonus_campaign_id: '', bonus_campaign_name: '', cta_text: '' });
  const complete = { ...promo, campaign_reward_type: 'profit-boost' };
  trackPromoCardCtaClick({ ...buildGTMBonusCampaign({ promo: complete, source: 'card' }), ctaText: 'Opt In' });
  expect(lastEvent()).toEqual({
    name: 'cta_click',
    parameters: expect.objectContaining({
      bonus_campaign_id: 'c1',
      bonus_campaign_name: 'big week',
      bonus_campaign_reward_type: 'profit-boost',
      bonus_campaign_source: 'card',
      cta_text: 'Opt In',
      registration_version: 'hybrid',
    }),
  });
});

// In the first row the empty campaignId wins over 'e1', because the fallback passes over only null
// and undefined. Of the type ids, 'promotion' is shortened to 'promo' and 'event' stays as it is.
test.each([
  [
    { campaignId: '', eventId: 'e1' },
    { id: '', locationId: '' },
  ],
  [
    { eventId: 'e1', bannerTypeId: 'promotion' },
    { id: 'e1', locationId: 'promo' },
  ],
  [
    { campaignId: 'c1', bannerTypeId: 'event' },
    { id: 'c1', locationId: 'event' },
  ],
])('the banner %j is known as %j', (banner, expected) => {
  expect(buildBannerGA4Payload({ banner, creativeSlot: 'home', source: 'home' })).toMatchObject(expected);
});

test("a banner's creative name is cleaned, its quick name is not", () => {
  // The quick name keeps the spaces and capitals of ' Big Week ', hence the gaps around it. The
  // collection's name 'Other' is not used, as a creative name is given.
  const names = { creativeName: 'big week', quickName: 'sportsbook promo carousel.banner. Big Week .clicked' };
  expect(buildGA4Payload({ creativeName: ' Big Week ', collectionDisplayName: 'Other' })).toMatchObject(names);
  expect(buildGA4Payload({})).toMatchObject({
    creativeName: '',
    quickName: 'sportsbook promo carousel.banner..clicked',
  });
});

test('a banner reports the fields of its layout', () => {
  // marketId belongs to the selection layouts, so 'optin' leaves it out, while the 'optin' fields
  // that this banner lacks come out as empty strings.
  const banner = { bannerLayoutId: 'optin', campaignId: 'c1', marketId: 'm1' };
  const details = buildTrackingDetails({ banner, page: 'home', position: 2 });
  expect(details).toMatchObject({ campaignId: 'c1', ctaUrl: '', ctaDisplayName: '', page: 'home', position: 2 });
  expect(details).not.toHaveProperty('marketId');
  trackBannerImpression(details);
  // An impression has the page beside the banner only and no universe; a click keeps the page
  // inside the banner too and adds the universe.
  expect(lastEvent().parameters).toMatchObject({ page: 'home', context: 'sportsbook', banner: { position: 2 } });
  expect(lastEvent().parameters?.banner).not.toHaveProperty('page');
  expect(lastEvent().parameters).not.toHaveProperty('universe');
  trackBannerClick(details);
  expect(lastEvent().parameters).toMatchObject({ banner: { page: 'home' }, universe: expect.any(String) });
});

test('a chosen promotion without a name leaves it out of the item', () => {
  trackSelectPromotion({ id: 'c1' });
  expect(lastEvent().parameters).toMatchObject({
    promo_id: 'c1',
    promo_name: '',
    ecommerce: { items: [{ promotion_id: 'c1', promotion_name: undefined }] },
  });
});

test("a banner's promotion is seen with its campaign, and only with what is known of it", () => {
  const campaign = {
    campaignId: 'c1',
    campaignName: 'Big Week',
    campaignType: 'boost',
    campaignRewardType: 'free-bet',
  };
  // Two names end up in one event: promotion_name comes from the collection, bonus_campaign_name
  // from the campaign.
  const banner = { ...campaign, collectionDisplayName: 'Week One' };
  trackBonusEnginePromoIsInView(buildBannerGA4Payload({ banner, creativeSlot: 'home', source: 'list' }));
  expect(lastEvent()).toMatchObject({
    name: 'view_promotion',
    parameters: {
      ecommerce: { items: [{ creative_slot: 'home', promotion_id: 'c1', promotion_name: 'week one' }] },
      bonus_campaign_name: 'big week',
      bonus_campaign_source: 'list',
    },
  });
});

test.each([
  ['event_banner_selection_click', trackEventBannerSelectionClick],
  ['event_banner_clear_selection_click', trackEventBannerClearSelectionClick],
])('%s says which price was pressed, where', (name, track) => {
  const click = { banner: { eventId: 'e1' }, page: 'home', selection: { id: 's1' } };
  track(click);
  // toEqual rather than toMatchObject, so an additional parameter with a value would fail the
  // test.
  expect(lastEvent()).toEqual({
    name,
    parameters: { ...click, deviceType: expect.anything(), universe: expect.any(String) },
  });
});

test('the rewards are pages of the app, not a site of their own', () => expect(isStandAlone()).toBe(false));
