/*
 * Checks that Android's intent filters and the app's own link patterns agree on which https
 * addresses open the app, and that version codes rise with versions. Each row sets an edition and
 * its web origins, then puts the same host and path to two matchers, one over `getNativeConfig()`
 * and one over `deeplinkingConfig`. Both depend on the current settings, so these must be set
 * before either matcher runs.
 */
import { deeplinkingConfig } from '../edition/deeplinkingConfig';
import { setSettingsForTests } from '../settings/settings';
import type { BrandId } from '../settings/types';
import { getNativeConfig, getVersionCode } from './nativeConfig';

afterEach(() => setSettingsForTests());

/** As Android matches: any host of a filter with any path of the same filter. */
const androidOpens = (host: string, path: string) =>
  getNativeConfig().intentFilters.some(
    ({ data }) =>
      data.some((entry) => entry.host === host) &&
      data.some((entry) => entry.path === path || (entry.pathPrefix && path.startsWith(entry.pathPrefix))),
  );

/**
 * Patterns must fit the whole path. For campaign links the first path segment decides:
 * "/Zz9Z/spring" splits into "", "Zz9Z" and "spring", so index 1 is compared with the template id.
 */
const appClaims = (host: string, path: string) =>
  deeplinkingConfig.appLinkPatterns.some(
    (entry) => entry.host === host && entry.patterns.some((pattern) => new RegExp(`^${pattern}$`).test(path)),
  ) || deeplinkingConfig.oneLinkHosts.some((entry) => entry.host === host && path.split('/')[1] === entry.templateId);

test.each<[BrandId, string, string, boolean]>([
  ['varantis-mississippi', 'bets.test', '/us/ms/bet/slip', true],
  ['varantis-mississippi', 'bets.test', '/us/ms/registration', true],
  ['varantis-mississippi', 'bets.test', '/us/ms/registration/help', false],
  ['varantis-mississippi', 'bets.test', '/us/ms/terms', false],
  ['varantis-mississippi', 'bets.test', '/us/nj/bet/slip', false],
  ['varantis-mississippi', 'www.test', '/sportsbook-and-casino/us/ms/bet/slip', true],
  ['varantis-mississippi', 'www.test', '/us/ms/bet/slip', false],
  ['varantis-mississippi', 'go.test', '/Zz9Z', true],
  ['varantis-mississippi', 'go.test', '/Zz9Z/spring', true],
  ['varantis-mississippi', 'go.test', '/Ab1C/another-app', false],
  ['varantis-sportsbook', 'bets.test', '/us/nj/bet/slip', true],
  ['varantis-sportsbook', 'www.test', '/sportsbook-and-casino/ca/on/registration', true],
  ['varantis-sportsbook', 'bets.test', '/us/ms/bet/slip', false],
  ['varantis-sportsbook', 'bets.test', '/ca/ab/casino/game/101', true],
  ['varantis-sportsbook', 'bets.test', '/us/ny/casino/game/101', false],
  ['varantis-orlenza-online', 'casino.test', '/us/nj/casino/game/101', true],
  ['varantis-orlenza-online', 'casino.test', '/us/nj/bet/slip', false],
  ['varantis-orlenza-online', 'www.test', '/sportsbook-and-casino/us/nj/casino/game/101', false],
])('%s, https://%s%s opens the app: %p', (edition, host, path, opens) => {
  // The template id differs from the default "Ab1C", so the "/Ab1C/another-app" row shows that the
  // host alone does not open the app.
  setSettingsForTests({
    edition,
    sportsbookWebOrigin: 'https://bets.test',
    casinoWebOrigin: 'https://casino.test',
    mainWebOrigin: 'https://www.test',
    oneLinkHost: 'go.test',
    oneLinkTemplateId: 'Zz9Z',
  });
  // Comparing both answers in one object makes a failure show which side disagrees.
  expect({ android: androidOpens(host, path), app: appClaims(host, path) }).toEqual({ android: opens, app: opens });
});

test('each later version has a higher code', () => {
  const codes = ['0.9.9', '1.0.0', '1.0.1', '1.0.12', '1.1.0', '1.12.3', '2.0.0'].map(getVersionCode);
  // Sorting a copy matters: `sort` works in place and would otherwise compare the array with
  // itself. The comparator keeps the order numeric, since as text 1000000 would come before 9009,
  // the code of 0.9.9.
  expect(codes).toEqual([...codes].sort((one, other) => one - other));
  // Two equal codes would still pass the sort check, so duplicates are counted separately.
  expect(new Set(codes).size).toBe(codes.length);
  expect(() => getVersionCode('1.1.0-rc.1')).toThrow('package.json');
});
