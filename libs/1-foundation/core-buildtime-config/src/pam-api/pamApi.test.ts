/*
 * Checks how environment, edition and jurisdiction together select a platform address, and what
 * happens when no address or no jurisdiction is there. Most tests first set short origins and then
 * call the public functions, which read the settings at call time. The fallback test hands
 * `resolvePamUrlFromEnvMap` its own map instead, so it depends on no settings.
 */
import { setSettingsForTests } from '../index';
import {
  getGlobalPamBaseUrl,
  getPamRegionCountryState,
  getRegionPamBaseUrl,
  pamApiOrigin,
  requirePamJurisdictionCode,
} from './pamApi';
import { PAM_JURISDICTION_REQUIRED_ERROR_PREFIX } from './requirePamJurisdictionCode';
import { resolvePamUrlFromEnvMap } from './resolvePamUrl';

/**
 * A different letter for each origin lets the expected address show which one was chosen.
 */
const origins = {
  testOrigin: 'http://t',
  certOrigin: 'http://c',
  prodOrigin: 'http://p',
  internalProdOrigin: 'http://i',
};

afterEach(() => setSettingsForTests());

// Codes without an entry fall to the default: "mi" in cert, "ab" in test, and "nj" for the Nevada
// brand. "constructor" must do so too, although every plain object inherits a property of that
// name.
test.each([
  ['prod', 'varantis-mississippi', 'ms', 'http://p/pam'],
  ['cert', 'varantis-mississippi', 'ms', 'http://c/pam-development'],
  ['cert', 'varantis-sportsbook', 'on', 'http://c/pam-can'],
  ['cert', 'varantis-sportsbook', 'ab', 'http://c/pam-ca-ab'],
  ['cert', 'varantis-sportsbook', 'mi', 'http://c/pam'],
  ['cert', 'varantis-sportsbook', 'outposts', 'http://c/pam-nft'],
  ['test', 'varantis-sportsbook', 'rpt-gli', 'http://t/pam-rpt'],
  ['test', 'varantis-sportsbook', 'ab', 'http://t/pam'],
  ['uat', 'varantis-sportsbook', 'wa-ov', 'http://p/pam-wa-ov'],
  ['prod', 'brockfield-nevada', 'nv', 'http://p/pam-bq'],
  ['prod', 'brockfield-nevada', 'nj', 'http://p/pam'],
  ['prod', 'varantis-sportsbook', 'constructor', 'http://p/pam'],
] as const)('global base in %s of %s for "%s"', (runtimeEnv, edition, code, url) => {
  setSettingsForTests({ runtimeEnv, edition, ...origins });
  expect(getGlobalPamBaseUrl(code)).toBe(url);
});

test('the regional base names country, state and brand; the environment has an origin of its own', () => {
  setSettingsForTests({ ...origins, runtimeEnv: 'uat' });
  expect(getRegionPamBaseUrl('on')).toBe('http://p/regions/ca/locations/on/brands/vrn/pam');
  expect(getPamRegionCountryState(null)).toEqual({ country: 'us', state: 'ms' });
  // Unlike the base addresses, which use the production origin in uat, this function returns the
  // internal one.
  expect(pamApiOrigin('uat')).toBe('http://i');
  expect(pamApiOrigin('elsewhere')).toBeUndefined();
});

test('an empty address counts as none, and a combination without one is named', () => {
  const context = { runtimeEnv: 'prod', brand: 'varantis-poker', state: 'nj' } as const;
  const options = { scope: 'ledger', sourceFile: 'ledger.ts' };
  // Every candidate before the last is missing or empty: the brand has no states and an empty
  // default, and the environment's "nj" is empty. That leaves the environment's default.
  const map = { prod: { default: 'http://p', states: { nj: '' }, brands: { 'varantis-poker': { default: '' } } } };
  expect(resolvePamUrlFromEnvMap(map, context, options)).toBe('http://p');
  expect(() => resolvePamUrlFromEnvMap({}, context, options)).toThrow(
    "[core-buildtime-config] No ledger PAM URL for env='prod', brand='varantis-poker', state='nj'. Add a matching branch in ledger.ts.",
  );
});

test('a missing jurisdiction is an error that callers recognise, an empty one is not', () => {
  // Only the prefix is matched, because callers rely on that and not on the rest of the message.
  expect(() => requirePamJurisdictionCode(null)).toThrow(PAM_JURISDICTION_REQUIRED_ERROR_PREFIX);
  expect(requirePamJurisdictionCode('')).toBe('');
});
