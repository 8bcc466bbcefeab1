import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defaultSettings } from '../settings/defaults';
import { editions } from '../edition/editions';
import { checkRelease, checkReleaseFiles } from './checkRelease';

const page = readFileSync(join(__dirname, '../../../../../docs/make-a-release.md'), 'utf8');
/** The record that the page shows, filled in as it tells its reader to. */
const documented = JSON.parse(
  (/```json([^`]+)```/.exec(page)?.[1] ?? '').replaceAll('.example', '.games').replaceAll('""', '"k3y"'),
) as Record<string, unknown>;
const inCert = {
  runtimeEnv: 'cert',
  sportsbookWebCertOrigin: 'https://sportsbook.cert.games',
  geniusPlayerUatOrigin: 'https://player.cert.games',
  geniusPlayerOrigin: undefined,
};

test.each([
  {},
  { ...inCert, certOrigin: 'https://api.cert.games', appEnvAccessCode: '', geolocationBypassAllowed: true },
  { captchaEnabled: false, captchaApiKey: '', inGameExperience: '' },
])('the documented settings make a release, changed by %j', (change) => {
  expect(checkRelease({ ...documented, ...change })).toEqual([]);
});

test.each([
  [{ wafScriptUrl: undefined }, '"wafScriptUrl" is missing'],
  [{ prodOrigin: 'https://api.example.com' }, '"prodOrigin" still holds a placeholder'],
  [{ prodOrigin: 'https://localhost:4600' }, '"prodOrigin" names a host that players can\'t reach'],
  [{ prodOrigin: 'https://127.1' }, '"prodOrigin" names a host that players can\'t reach'],
  [{ prodOrigin: 'https://[::1]' }, '"prodOrigin" names a host that players can\'t reach'],
  [{ hostedCashierBrowserHosts: 'pay.games bank.test' }, '"hostedCashierBrowserHosts" names a host that'],
  [{ prodOrigin: 'https://app:s3cret@api.games' }, '"prodOrigin" holds a user name or a password'],
  [{ geolocationWebEnv: undefined }, '"geolocationWebEnv" is the location vendor\'s trial environment'],
  [{ geolocationWebEnv: '' }, '"geolocationWebEnv" is missing'],
  [{ splashPlatform: '' }, '"splashPlatform" is missing'],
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
  [{ prodOrign: 'https://api.games' }, '"prodOrign" is no setting'],
  [{ gatewayOrigin: 'http://api.games' }, '"gatewayOrigin" must be an https URL'],
  [{ oneLinkHost: 'https://go.games' }, '"oneLinkHost" must be a host name'],
  [{ wafDomain: 'https://varantis.games' }, '"wafDomain" must be a host name'],
  [{ captchaApiKey: ' ' }, '"captchaApiKey" begins or ends with white space'],
  [{ tempSbkNamespace: 'trial' }, '"tempSbkNamespace" would send'],
  [{ updateUrl: 'https://updates.games' }, '"updateCertificateFile" is missing'],
  [{ recorderUrl: 'https://api.games/recorder' }, '"recorderUrl" would send'],
  [{ geolocationBypassAllowed: true }, '"geolocationBypassAllowed" would let'],
  [{ venueCheckInOnWeb: true }, '"venueCheckInOnWeb" would let'],
  [{ nftBuild: true }, '"nftBuild" would send'],
  [
    { geolocationBypassAllowed: true, runtimeEnv: 'internalprod', internalProdOrigin: 'https://api.games' },
    '"geolocationBypassAllowed" would let',
  ],
])('%j is refused in one sentence: %s', (change, sentence) => {
  expect(checkRelease({ ...documented, ...change })).toEqual([expect.stringContaining(sentence)]);
});

test('an edition with a casino needs what its games use', () => {
  const missing = checkRelease({ ...documented, edition: 'varantis-sportsbook' });
  expect(missing).toContainEqual(expect.stringContaining('"jackpotServiceUrl" is missing'));
  const given = {
    jackpotServiceUrl: 'https://a.games',
    liveTablesOrigin: 'https://b.games',
    tierGameSocketUrl: 'wss://c.games',
  };
  const rest = checkRelease({ ...documented, ...given, edition: 'varantis-sportsbook' });
  expect(rest).toHaveLength(missing.length - 3);
});

/** It may sign code. */
const CERTIFICATE = `-----BEGIN CERTIFICATE-----
MIICJDCCAY2gAwIBAgIUGraCwUKsO3JViLZJS3aUCRWNBi8wDQYJKoZIhvcNAQEL
BQAwEjEQMA4GA1UEAwwHdXBkYXRlczAgFw0yNjEyMjkwMTE4NTRaGA8yMTI2MTIw
NTAxMTg1NFowEjEQMA4GA1UEAwwHdXBkYXRlczCBnzANBgkqhkiG9w0BAQEFAAOB
jQAwgYkCgYEAuvk67JHQAHINEvg0D0v9zS0gyi6bW2NZFiAHKDZmhUpoWbkR1qaB
DgE/AXMl/5Ks6V+T1K4lHH2iPOKgAB6KHC66Aypa8a/O0h5TU0qb68KIBJ2ljEZA
rMyok4zFu3vPrJkd+IGLmo9iXrqFokLhARNGzXRvB2XkB/DVIcTLuO8CAwEAAaN1
MHMwHQYDVR0OBBYEFLIbCvUVqLqe+h5rCwhGymYaMFmaMB8GA1UdIwQYMBaAFLIb
CvUVqLqe+h5rCwhGymYaMFmaMA8GA1UdEwEB/wQFMAMBAf8wCwYDVR0PBAQDAgeA
MBMGA1UdJQQMMAoGCCsGAQUFBwMDMA0GCSqGSIb3DQEBCwUAA4GBAGvDBRxS9dkK
O0CNyoYgXRw2Ev/WBB5xHVJ5O98yBt5SJsvxzh2XXPemcusnHdVOOxlpIT1veWyE
fddYDazKQdAhR+RIQfqJj0OPc9YwvEhlGIWXpMDzsltNa0dHp4+Voe/9iiA10oFa
rVFyJ3tiT6WIFHwl9v/KVWbwuHeILWqM
-----END CERTIFICATE-----`;
const pushService = (package_name: string) =>
  JSON.stringify({ client: [{ client_info: { android_client_info: { package_name } } }] });

test.each([
  [
    'the service’s file for the app',
    'pushServiceFile',
    pushService(editions['varantis-mississippi'].bundleId),
    undefined,
  ],
  ['that of another app', 'pushServiceFile', pushService('com.another.app'), 'is no google-services.json for the app'],
  ['another record', 'pushServiceFile', '{}', 'is no google-services.json for the app'],
  ['no file', 'pushServiceFile', null, 'is not there'],
  ['a certificate for code', 'updateCertificateFile', CERTIFICATE, undefined],
  ['a damaged certificate', 'updateCertificateFile', CERTIFICATE.replace('MII', 'MIJ'), 'is no certificate'],
])('%s as "%s"', (_what, name, text, problem) => {
  const problems = checkReleaseFiles({ edition: 'varantis-mississippi', [name]: 'a/file' }, () => text);
  expect(problems).toEqual(problem ? [expect.stringContaining(problem)] : []);
});
