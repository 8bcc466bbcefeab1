/*
 * Checks the growth address for three editions and the session headers with and without a reader.
 * The settings are reset after each test, but the jurisdiction and the registered reader are
 * shared module state that stays. Each test therefore sets the jurisdiction it needs, and the
 * order inside the header test matters.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { buildGrowthUrl } from './buildGrowthUrl';
import { getSessionHeaders, registerSessionReader } from './sessionHeaders';

afterEach(() => setSettingsForTests());

it.each([
  ['varantis-sportsbook', 'on', 'regions/ca/locations/on/brands/vrn'],
  ['brockfield-nevada', 'nj', 'regions/us/locations/nj/brands/bq'],
  ['varantis-mississippi', 'ms', 'regions/us/locations/ms/brands/vrn'],
] as const)('%s in %s asks under %s', (edition, code, place) => {
  setSettingsForTests({ edition, gatewayOrigin: 'https://gateway.example' });
  jurisdiction$.jurisdictionCode.set(code);
  expect(buildGrowthUrl('v2/promos?a=1')).toBe(`https://gateway.example/${place}/gw/growth/v2/promos?a=1`);
});

it('has no growth address without a jurisdiction', () => {
  jurisdiction$.jurisdictionCode.set(null);
  expect(() => buildGrowthUrl('promos')).toThrow('No jurisdiction');
});

it('sends empty session headers without a session', () => {
  // Has to come before the first registration: until then the module's own reader answers, and
  // nothing here brings it back.
  expect(getSessionHeaders()).toEqual({ SessionId: '', PlayerId: '' });
  registerSessionReader(() => ({ sessionToken: 'a.b.c', externalId: 'eid' }));
  expect(getSessionHeaders()).toEqual({ SessionId: 'a.b.c', PlayerId: 'eid' });
  registerSessionReader(() => ({ sessionToken: null, externalId: null }));
  expect(getSessionHeaders()).toEqual({ SessionId: '', PlayerId: '' });
});
