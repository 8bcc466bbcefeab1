import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defaultSettings } from '../settings/defaults';
import { checkRelease } from './checkRelease';

const page = readFileSync(join(__dirname, '../../../../../docs/make-a-release.md'), 'utf8');
/** The record that the page shows, filled in as it tells its reader to. */
const documented = JSON.parse(
  (/```json([^`]+)```/.exec(page)?.[1] ?? '').replaceAll('.example', '.test').replaceAll('""', '"k3y"'),
) as Record<string, unknown>;
const inCert = {
  runtimeEnv: 'cert',
  sportsbookWebCertOrigin: 'https://sportsbook.cert.test',
  geniusPlayerUatOrigin: 'https://player.cert.test',
  geniusPlayerOrigin: undefined,
};

test.each([
  {},
  { ...inCert, certOrigin: 'https://api.cert.test', appEnvAccessCode: '', geolocationBypassAllowed: true },
  { captchaEnabled: false, captchaApiKey: '' },
])('the documented settings make a release, changed by %j', (change) => {
  expect(checkRelease({ ...documented, ...change })).toEqual([]);
});

test.each([
  [{ wafScriptUrl: undefined }, '"wafScriptUrl" is missing'],
  [{ connectivityProbeUrl: 'https://api.example/up' }, '"connectivityProbeUrl" still holds a placeholder'],
  [{ captchaApiKey: defaultSettings.captchaApiKey }, '"captchaApiKey" still holds a placeholder'],
  [inCert, '"certOrigin" is missing'],
  [{ geniusPlayerOrigin: undefined }, '"geniusPlayerOrigin" is missing'],
  [{ edition: 'brockfield-nevada' }, '"brockfieldWebOrigin" is missing'],
  [{ cardFieldsOrigin: undefined }, '"cardFieldsOrigin" is missing'],
  [{ venmoClientToken: defaultSettings.venmoClientToken }, '"venmoClientToken" still holds a placeholder'],
  [{ edition: 'varantis-orlenza-online' }, 'its operator has to settle first'],
  [{ edition: 'quenmark-online-casino' }, 'its operator has to settle first'],
  [{ edition: 'varantis-poker' }, 'it is licensed for poker'],
  [{ edition: 'varantis-atlantis' }, '"edition" is no setting, or its value'],
  [{ prodOrign: 'https://api.test' }, '"prodOrign" is no setting'],
  [{ gatewayOrigin: 'http://api.test' }, '"gatewayOrigin" must be an https URL'],
  [{ oneLinkHost: 'https://go.test' }, '"oneLinkHost" must be a host name'],
  [{ wafDomain: 'https://varantis.test' }, '"wafDomain" must be a host name'],
  [{ captchaApiKey: ' ' }, '"captchaApiKey" begins or ends with white space'],
  [{ tempSbkNamespace: 'trial' }, '"tempSbkNamespace" would send'],
  [{ updateUrl: 'https://updates.test' }, '"updateCertificateFile" is missing'],
  [{ recorderUrl: 'https://api.test/recorder' }, '"recorderUrl" would send'],
  [{ geolocationBypassAllowed: true }, '"geolocationBypassAllowed" would let'],
  [{ venueCheckInOnWeb: true }, '"venueCheckInOnWeb" would let'],
  [{ nftBuild: true }, '"nftBuild" would send'],
  [
    { geolocationBypassAllowed: true, runtimeEnv: 'internalprod', internalProdOrigin: 'https://api.test' },
    '"geolocationBypassAllowed" would let',
  ],
])('%j is refused in one sentence: %s', (change, sentence) => {
  expect(checkRelease({ ...documented, ...change })).toEqual([expect.stringContaining(sentence)]);
});

test('an edition with a casino needs what its games use', () => {
  const missing = checkRelease({ ...documented, edition: 'varantis-sportsbook' });
  expect(missing).toContainEqual(expect.stringContaining('"jackpotServiceUrl" is missing'));
  const given = {
    jackpotServiceUrl: 'https://a.test',
    liveTablesOrigin: 'https://b.test',
    tierGameSocketUrl: 'wss://c.test',
  };
  const rest = checkRelease({ ...documented, ...given, edition: 'varantis-sportsbook' });
  expect(rest).toHaveLength(missing.length - 3);
});
