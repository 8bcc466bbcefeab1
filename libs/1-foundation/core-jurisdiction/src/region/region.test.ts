/*
 * Checks how regions from a position, a path and a query are read, and how codes become back-end
 * and display names, all under one edition.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import {
  detectedRegionToJurisdiction,
  getApiUniverse,
  isCanadianRegion,
  isCrossStateActivationEnabled,
  parseRegionParam,
  toJurisdictionDisplayName,
} from '../index';
import { stripRegionPrefix } from './stripRegionPrefix';

// The edition decides which codes may be chosen, so it is set before any test body runs; the rows
// below hold only plain inputs.
beforeAll(() => setSettingsForTests({ edition: 'varantis-sportsbook' }));
afterAll(() => setSettingsForTests());

// "New Jersey" is found by its display name, "NJ" is taken as a code itself, and "Washington"
// alone must not turn into dc.
test.each([
  [' New Jersey ', 'nj'],
  ['NJ', 'nj'],
  ['District of Columbia', 'dc'],
  ['Washington, D.C.', 'dc'],
  ['Washington', null],
  ['Mississippi', null],
  ['wa-ov', null],
  ['Texas', null],
  ['', null],
])('the detected region "%s" gives %s', (region, code) => {
  expect(detectedRegionToJurisdiction(region)).toBe(code);
});

// Only whole segments at the start count: "/user" merely begins like "/us", and a region after
// "/bet" stays, trailing slash included.
test.each([
  ['/us/nj/bet/Football', '/bet/Football'],
  ['/sportsbook-and-casino/US/NJ/registration/', '/registration'],
  ['/ca/on', '/'],
  ['/us', '/'],
  ['/us//nj//', '/'],
  ['/us/promotions', '/promotions'],
  ['/user/profile', '/user/profile'],
  ['/bet/us/nj/', '/bet/us/nj/'],
])('"%s" without its region is "%s"', (path, rest) => {
  expect(stripRegionPrefix(path)).toBe(rest);
});

// Only the first of several values is read. "constructor" guards against taking an inherited
// property for a code.
test.each([
  [[' MS ', 'nj'], 'ms'],
  ['xx', undefined],
  ['constructor', undefined],
  [undefined, undefined],
  [[], undefined],
])('the region parameter %j gives %s', (value, code) => {
  expect(parseRegionParam(value)).toBe(code);
});

test('codes are read exactly by the back-end name, kindly by the Canadian check', () => {
  // "ab" gains "ca-" but "ON" does not, as case matters here; the Canadian check below accepts
  // "ON".
  expect(['ab', 'wa-ov', 'nj-pam', 'ON'].map(getApiUniverse)).toEqual(['bq-ca-ab', 'bq-wa-ov', 'bq-nj-pam', 'bq-ON']);
  expect(['ON', 'AB-PAM', 'ca-on', undefined].map(isCanadianRegion)).toEqual([true, true, false, false]);
  expect(['', null, 'ab', 'wa-ov', 'nj'].map(isCrossStateActivationEnabled)).toEqual([
    false,
    false,
    false,
    false,
    true,
  ]);
  // An unknown code comes back in upper case, and "toString" must not find an inherited method.
  expect(['mi-pam', 'xx', 'MS', 'toString'].map(toJurisdictionDisplayName)).toEqual([
    'Michigan (PAM)',
    'XX',
    'MS',
    'TOSTRING',
  ]);
});
