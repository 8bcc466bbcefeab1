/*
 * Presses banners without drawing them, by calling onBannerPress and handleCTAClick with a mock
 * router and looking at where it was sent. The first test follows one banner from its details
 * through joining to its onward link. The table then checks which layouts open a page at all.
 */
import type { PageBanner } from '@varantis/reward-center-data/banners';
import { handleCTAClick, onBannerPress, type BannerPlace } from './presses';

/**
 * Shared by all tests, so calls add up. The first test expects an exact list and has to come
 * before any other navigation.
 */
const router = { navigate: jest.fn(), setParams: jest.fn() };
const page = { index: 0, page: 'home', section: 'home', customerReferral: true, isMDMPromoMigrationEnabled: true };

it('a banner of the newer service, which sends null for what is missing, can be pressed and joined', () => {
  const missing = { landingPageUrl: null, collectionDisplayName: null, bannerTitle: null, ctaUrl: null };
  const banner = { ...missing, bannerLayoutId: 'optin', campaignId: 'c1', collectionId: '7' } as unknown as PageBanner;
  const place: BannerPlace = { ...page, banner, router };
  onBannerPress(place);
  expect(router.navigate.mock.calls).toEqual([[{ pathname: '/(modals_reward_center)/promos/promo/collectionid/7' }]]);
  const optIn = jest.fn();
  handleCTAClick({ ...place, isAuthenticated: true, optIn });
  expect(optIn).toHaveBeenCalledWith('c1');
  // From inside the Live tab "/" would be that tab's first page.
  const joined = { ...banner, opt_in_status: { customer_opted_in: true } } as PageBanner;
  // The missing ctaUrl is still null here, which is what sends the player home.
  handleCTAClick({ ...place, banner: joined, isAuthenticated: true, optIn });
  expect(router.navigate).toHaveBeenLastCalledWith('/(home)');
});

it.each([
  ['static', 1],
  ['static_promotion', 1],
  ['a layout of next year', 0],
])('a press on a banner of the layout "%s" opens %d pages', (bannerLayoutId, opened) => {
  router.navigate.mockClear();
  onBannerPress({ ...page, router, banner: { bannerLayoutId, collectionId: '7' } });
  expect(router.navigate).toHaveBeenCalledTimes(opened);
});
