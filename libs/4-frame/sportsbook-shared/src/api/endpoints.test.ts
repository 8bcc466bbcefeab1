/*
 * Checks the URLs built for jurisdictions, the test settings and bets. Universe, settings and
 * jurisdiction live in shared modules, not in the tests.
 */
import { setSettingsForTests, sportsbookConfig } from '@varantis/core-buildtime-config';
import { jurisdiction$, registerTempSbkUniverse } from '@varantis/core-jurisdiction';

import { buildApiEndpoint, resolveBetslipEndpoint } from './endpoints';

/**
 * Cuts off the configured host part, so the expected values hold for whatever base URL is set.
 */
const pathOf = (code: string | undefined, path: string) =>
  buildApiEndpoint(code, path).replace(sportsbookConfig.nonCriticalApiUrl, '');

// Otherwise a universe or brand set by one test would leak into the URLs of the next.
afterEach(() => {
  registerTempSbkUniverse(() => null);
  setSettingsForTests({});
});

// Just one leading slash is removed: `//v4/home` keeps its second. Without a code the location
// falls back to `co`.
test.each([
  ['ms', 'v4/home', 'regions/us/locations/ms/brands/vrn/sb/v4/home'],
  ['ms', '//v4/home?a=b c', 'regions/us/locations/ms/brands/vrn/sb//v4/home?a=b c'],
  ['ON', '/v4/home', 'regions/ca/locations/ON/brands/vrn/sb/v4/home'],
  ['on-pam', 'v4/home', 'regions/ca/locations/on-pam/brands/vrn/sb/v4/home'],
  [undefined, 'v3/sports-menu', 'regions/us/locations/co/brands/vrn/sb/v3/sports-menu'],
])('the URL for %s and %s', (code, path, expected) => {
  expect(pathOf(code, path)).toBe(expected);
});

test('a test universe replaces the location but not the country, and the test platform has its own brand', () => {
  registerTempSbkUniverse(() => 'temp-7');
  setSettingsForTests({ nftBuild: true });
  expect(pathOf('on', 'v4/home')).toBe('regions/ca/locations/temp-7/brands/nft/sb/v4/home');
});

test('a bet goes to the chosen state, and nowhere without one', () => {
  jurisdiction$.jurisdictionCode.set('pa');
  expect(resolveBetslipEndpoint('v2/bets')).toContain('regions/us/locations/pa/brands/vrn/sb/v2/bets');
  // An empty code must throw here, where `buildApiEndpoint` would fall back to the default
  // location.
  jurisdiction$.jurisdictionCode.set('');
  expect(() => resolveBetslipEndpoint('v2/bets')).toThrow('No jurisdiction set.');
});
