/*
 * Checks how a jurisdiction is written for targeting in different editions, and how platform
 * lists, groups and relay names are resolved.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { buildContextState } from './contextState';
import { expandPlatformGroup, getRelayPlatform, isPlatformEnabled } from './platforms';

afterEach(() => setSettingsForTests());

// The Canadian prefix goes before any brand suffix: brockfield-nevada turns `nj` into `nj-bq`, but
// `on` stays `ca-on`. The `qmk` suffix is for `mi` alone.
it.each([
  ['varantis-mississippi', 'nj', 'nj'],
  ['varantis-mississippi', 'on', 'ca-on'],
  ['brockfield-nevada', 'nj', 'nj-bq'],
  ['brockfield-nevada', 'on', 'ca-on'],
  ['quenmark-online-casino', 'mi', 'mi-qmk'],
  ['quenmark-online-casino', 'nj', 'nj'],
] as const)('%s targets %s as %s', (edition, code, state) => {
  setSettingsForTests({ edition });
  expect(buildContextState(code)).toBe(state);
});

// The same difference in capitals passes for a single entry and fails for a group member.
// `constructor` stands for names that each object inherits, which must not count as groups.
it.each([
  [['digital-all'], 'rn-android', true],
  [['RN-ANDROID'], 'rn-android', true],
  [['CASINO-ALL'], 'Casino-orlenza-ios', false],
  [['constructor'], 'rn-android', false],
  [[], 'rn-android', false],
  [undefined, 'rn-android', false],
])('the list %p allows %s: %p', (list, platform, allowed) => expect(isPlatformEnabled(list, platform)).toBe(allowed));

it('spreads groups out and names platforms for relays', () => {
  expect(expandPlatformGroup('hybrid-only')).toEqual(['hybrid-ios', 'hybrid-android', 'hybrid-desktop']);
  expect(expandPlatformGroup('nobody')).toEqual([]);
  expect(['casino-quenmark-ios', 'rn-android', 'rn-web'].map(getRelayPlatform)).toEqual([
    'native-ios',
    'app-android',
    'desktop',
  ]);
});
