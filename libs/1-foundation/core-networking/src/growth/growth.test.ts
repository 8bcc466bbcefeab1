/*
 * Checks the growth address and the bundle id that come out for a given edition. Each case sets
 * the edition, and for addresses the jurisdiction too, before it calls, since both helpers read
 * them at call time.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { buildGrowthUrl } from './buildGrowthUrl';
import { getBundleId } from './getBundleId';

afterEach(() => setSettingsForTests());

it.each([
  ['varantis-sportsbook', 'on', 'regions/ca/locations/on/brands/vrn'],
  ['brockfield-nevada', 'nj', 'regions/us/locations/nj/brands/bq'],
  ['varantis-mississippi', 'ms', 'regions/us/locations/ms/brands/vrn'],
  // A link can open a promotion before the player has said where they are.
  ['varantis-sportsbook', null, 'regions/us/locations/co/brands/vrn'],
] as const)('%s in %s asks under %s', (edition, code, place) => {
  setSettingsForTests({ edition, gatewayOrigin: 'https://gateway.example' });
  // The null of the last row makes buildGrowthUrl fall back to 'co', hence regions/us.
  jurisdiction$.jurisdictionCode.set(code);
  expect(buildGrowthUrl('v2/promos?a=1')).toBe(`https://gateway.example/${place}/gw/growth/v2/promos?a=1`);
});

it('names the app by the bundle of its edition', () => {
  setSettingsForTests({ edition: 'quenmark-online-casino' });
  expect(getBundleId()).toBe('vuz.aduvoroderiziva.quenmark');
});
