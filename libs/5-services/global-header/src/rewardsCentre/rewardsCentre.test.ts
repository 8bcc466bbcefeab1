/*
 * Checks which tabs hide the centre's navigation, which pages are closed to a logged-out player on
 * desktop, and that a referral address follows the settings. Functions and records are used
 * directly, with nothing rendered.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { BRAND_REFERRAL_URLS } from './brands';
import { DETAIL_VIEW_TAB_SEGMENTS, isAuthBlockedDesktopRoute, resolveHiddenTabSegments } from './tabSegments';

it.each([
  [{ isCasinoOnly: false, isWeb: true }, ['leaderboard', 'casino']],
  [{ isCasinoOnly: true, isWeb: false }, ['leaderboard', 'casino', 'promo']],
  [{ isCasinoOnly: true, isWeb: true }, ['casino', 'promo']],
])('%j hides the tabs over %j, which are pages of one thing', (build, expected) => {
  // A casino-only web build drops 'leaderboard' from the common list and adds 'promo', which
  // leaves casino and promo.
  expect(resolveHiddenTabSegments(build)).toEqual(expected);
  expect(DETAIL_VIEW_TAB_SEGMENTS).toEqual(expect.arrayContaining(expected));
});

it('blocks pages of a player for who is logged out, on desktop only', () => {
  const blocked = { isDesktopWeb: true, onRewardsBase: true, isAuthenticated: false, tabSegment: 'refer' };
  expect(isAuthBlockedDesktopRoute(blocked)).toBe(true);
  // Each change breaks just one condition, which shows that none of them blocks without the
  // others.
  for (const change of [
    { isDesktopWeb: false },
    { onRewardsBase: false },
    { isAuthenticated: true },
    { tabSegment: '' },
    { tabSegment: 'games' },
  ]) {
    expect(isAuthBlockedDesktopRoute({ ...blocked, ...change })).toBe(false);
  }
});

it('reads the referral hosts when they are asked for', () => {
  // Set after the import: a plain string built at load would miss it.
  setSettingsForTests({ brockfieldWebOrigin: 'https://b.example' });
  expect(BRAND_REFERRAL_URLS['brockfield-nevada']).toBe('https://b.example/us/nv/referral');
  setSettingsForTests();
});
