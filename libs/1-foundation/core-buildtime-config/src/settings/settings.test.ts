/*
 * Checks how settings given by the page reach the exported configuration, when they are ignored,
 * and how unreadable ones are reported. The page's record is a global, so a test sets it first and
 * then calls `setSettingsForTests()` to have it read.
 */
import { availableJurisdictions, brandCode, getSettings, sportsbookConfig } from '../index';
import { readSettings } from './readSettings';
import { setSettingsForTests } from './settings';

const page = globalThis as { __VARANTIS_SETTINGS__?: unknown };

// The global and the environment variable go first, because the reset after them reads the
// settings anew.
afterEach(() => {
  delete page.__VARANTIS_SETTINGS__;
  delete process.env.EXPO_PUBLIC_BUILD;
  setSettingsForTests();
});

test('the page chooses edition and origins, a release build does not listen to it', () => {
  page.__VARANTIS_SETTINGS__ = { edition: 'varantis-sportsbook', gatewayOrigin: 'http://localhost:4600/gateway/' };
  setSettingsForTests();
  expect(availableJurisdictions).toEqual(expect.arrayContaining(['nj', 'on']));
  // The origin's own end slash is removed on reading, so the one seen here was appended later;
  // keeping both would give two.
  expect(sportsbookConfig.nonCriticalApiUrl).toBe('http://localhost:4600/gateway/');

  process.env.EXPO_PUBLIC_BUILD = 'release';
  setSettingsForTests();
  expect(availableJurisdictions).toEqual(['ms']);
  expect(getSettings().gatewayOrigin).toBe(getSettings().prodOrigin);
});

test('a wrong edition or record is told in one sentence and the app goes on', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Two entries fail, one for an unknown edition and one for a number where text belongs; the
  // valid address beside them must still apply.
  page.__VARANTIS_SETTINGS__ = { edition: 'varantis-atlantis', captchaApiKey: 5, helpBaseUrl: 'http://localhost/help' };
  setSettingsForTests();
  expect(brandCode).toBe('vrn');
  expect(getSettings().helpBaseUrl).toBe('http://localhost/help');
  expect(warn.mock.calls).toEqual([
    [
      '[core-buildtime-config] These settings can\'t be read, so the app goes on with its built-in values: "edition", "captchaApiKey".',
    ],
  ]);
});

// Broken JSON, an array, a number and null all fail to give a record. Null counts as unreadable,
// whereas undefined and an empty string are skipped silently.
test.each(['{', '[]', 7, null])('a source that holds %p is named, its value is not', (value) => {
  const { settings, problem } = readSettings([{ name: 'the settings of the page', value }]);
  expect(settings.edition).toBe('varantis-mississippi');
  expect(problem).toContain('the settings of the page');
});
