import { X509Certificate } from 'node:crypto';
import { editions } from '../edition/editions';
import { defaultSettings, type Settings } from '../settings/defaults';
import { readSettings } from '../settings/readSettings';
import type { BrandId, RuntimeEnv } from '../settings/types';

type Name = keyof Settings;

/** How a certificate says that its key may sign code. */
const CODE_SIGNING = '1.3.6.1.5.5.7.3.3';

/** Defaults that are the operator's own values. All other texts only show what a value looks like. */
const STANDING: Name[] = [
  'edition',
  'runtimeEnv',
  'tempSbkEnvironment',
  'splashPlatform',
  'splashPlatformCasino',
  'splashPlatformQuenmark',
  'loyaltyAppId',
  'freeToPlayLinkHost',
  'systemPlatform',
  'geolocationWebEnv',
  'offerContentKey',
  'offerContentToken',
  'registrationContentKey',
  'registrationContentToken',
  'geniusCustomerId',
  'imgOperatorId',
];

/** Settings that only some environments use; those of production also take real payments there. */
const PRODUCTION: RuntimeEnv[] = ['prod', 'internalprod', 'uat'];
const BY_ENVIRONMENT: Partial<Record<Name, RuntimeEnv[]>> = {
  certOrigin: ['cert'],
  testOrigin: ['test'],
  internalProdOrigin: ['internalprod', 'uat'],
  sportsbookWebTestOrigin: ['test'],
  sportsbookWebCertOrigin: ['cert'],
  appEnvAccessCode: PRODUCTION,
  geniusPlayerOrigin: PRODUCTION,
  geniusPlayerUatOrigin: ['test', 'cert'],
};

/** Switches for developers and tests, and what they would do where payments are real. */
const SWITCHES = {
  geolocationBypassAllowed: 'let players skip the location check',
  venueCheckInOnWeb: 'let players check in at a venue from anywhere',
  nftBuild: 'send players to a test platform',
};

/** Sites that only their own edition names. */
const BY_EDITION: Partial<Record<Name, BrandId>> = {
  brockfieldWebOrigin: 'brockfield-nevada',
  casinoWebOrigin: 'varantis-orlenza-online',
  quenmarkWebOrigin: 'quenmark-online-casino',
};

const OF_CASINO: Name[] = [
  'casinoOneLinkTemplateId',
  'quenmarkOneLinkTemplateId',
  'jackpotServiceUrl',
  'liveTablesOrigin',
  'leaderboardsApiV1Url',
  'leaderboardsApiNoAuthUrl',
  'leaderboardsApiV2Url',
  'leaderboardsApiInfoUrl',
  'gameAssetsOrigin',
  'pictureServiceHost',
  'tierGameSocketUrl',
  'tierGameApiKey',
  'tierGameMemberTokenUrl',
];

/** Whatever the build can come across: a new setting is needed until an exception says otherwise. */
function isNeeded(name: Name, settings: Settings): boolean {
  const { edition, runtimeEnv, captchaEnabled, updateUrl, geolocationInstallerIds } = settings;
  // An update is code: the phone runs it only with the operator's signature.
  if (name === 'updateCertificateFile') return updateUrl !== '';
  if (typeof defaultSettings[name] !== 'string' || defaultSettings[name] === '') return false;
  // Empty, it shows the game alone.
  if (name === 'inGameExperience') return false;
  // Left out, these have a value; given as an empty text, they have none.
  if (STANDING.includes(name)) return settings[name] === '';
  if (name === 'captchaScriptUrl' || name === 'captchaApiKey') return captchaEnabled;
  if (name === 'geolocationInstallerOrigin') return geolocationInstallerIds !== '';
  if (OF_CASINO.includes(name)) return editions[edition].casinoJurisdictions.length > 0;
  return (BY_ENVIRONMENT[name]?.includes(runtimeEnv) ?? true) && (BY_EDITION[name] ?? edition) === edition;
}

const isUrlSetting = (name: string) => /(Origin|Url|Root|Endpoint)$/.test(name);

/** The addresses in a setting that holds URLs or names of hosts. */
const addressesIn = (name: string, value: string): URL[] =>
  isUrlSetting(name) || /(Hosts?|Domain)$/.test(name)
    ? value
        .split(/\s+/)
        .map((each) => (/^\w+:\/\//.test(each) ? each : `https://${each}`))
        .flatMap((each) => (URL.canParse(each) ? new URL(each) : []))
    : [];

/** Names that are set aside for documents. */
const isPlaceholder = ({ hostname }: URL) => /(^|\.)example(\.(com|net|org))?\.?$/.test(hostname);
/** A number in place of a name, or a name that only one machine or network knows. */
const isLocal = ({ hostname }: URL) => /^[\d.]+$|^\[|(^|\.)(localhost|local|test|invalid)\.?$/.test(hostname);

/** The maps app is known by an address without https, and sockets have a scheme of their own. */
const schemeOf = (name: Name) => (name === 'mapAppLinkOrigin' ? /^https?:/ : /Socket/.test(name) ? /^wss:/ : /^https:/);

function problemOf(name: Name, value: unknown, isNeeded: boolean): string | null {
  if (typeof value !== 'string' || value === '') return isNeeded ? `"${name}" is missing, and the app needs it.` : null;
  if (value !== value.trim()) return `"${name}" begins or ends with white space: remove it.`;
  const addresses = addressesIn(name, value);
  if (addresses.some(isPlaceholder) || (isNeeded && value === defaultSettings[name])) {
    return `"${name}" still holds a placeholder: give the real value.`;
  }
  if (addresses.some(isLocal)) return `"${name}" names a host that players can't reach: give its public name.`;
  if (addresses.some(({ username, password }) => username || password)) {
    return `"${name}" holds a user name or a password, which anybody can read in the app: remove it.`;
  }
  if (isUrlSetting(name) && !(schemeOf(name).test(value) && URL.canParse(value))) {
    return `"${name}" must be ${/Socket/.test(name) ? 'a wss' : 'an https'} URL.`;
  }
  if ((name === 'oneLinkHost' || name === 'wafDomain') && !/^[\w.-]+$/.test(value))
    return `"${name}" must be a host name alone.`;
  return null;
}

/** One sentence for each thing that forbids a release with these settings. None shows a value: it may be a key. */
export function checkRelease(given: Record<string, unknown>): string[] {
  const names = Object.keys(given) as Name[];
  const unreadable = names.filter((name) => readSettings([{ name, value: { [name]: given[name] } }]).problem);
  const undecided = ['edition', 'runtimeEnv'].filter((name) => !(name in given));
  const basics = [
    ...unreadable.map((name) => `"${name}" is no setting, or its value is not one that it takes.`),
    ...undecided.map((name) => `"${name}" is missing, and the app needs it.`),
  ];
  // What else is needed follows from these.
  if (basics.length > 0) return basics;

  const { settings } = readSettings([{ name: 'the release', value: given }]);
  const { unreleasable } = editions[settings.edition];
  if (unreleasable) return [`"${settings.edition}" can't be released: ${unreleasable}`];
  const problems = (Object.keys(defaultSettings) as Name[])
    .filter((name) => name !== 'recorderUrl')
    .flatMap((name) => problemOf(name, given[name], isNeeded(name, settings)) ?? []);
  if (settings.recorderUrl) problems.push('"recorderUrl" would send players\' data to the recorder: remove it.');
  if (settings.tempSbkNamespace) {
    problems.push('"tempSbkNamespace" would send players to a temporary back-end: remove it.');
  }
  if (PRODUCTION.includes(settings.runtimeEnv)) {
    if (settings.geolocationWebEnv === defaultSettings.geolocationWebEnv) {
      problems.push(
        `"geolocationWebEnv" is the location vendor's trial environment, which can't serve "${settings.runtimeEnv}": name the real one.`,
      );
    }
    for (const [name, effect] of Object.entries(SWITCHES)) {
      if (settings[name as keyof typeof SWITCHES]) {
        problems.push(`"${name}" would ${effect} in "${settings.runtimeEnv}": remove it.`);
      }
    }
  }
  return problems;
}

/** Whether this is a certificate whose key may sign updates. */
function signsCode(text: string): boolean {
  try {
    // Node's types say otherwise, but a certificate may name no usage.
    return Boolean((new X509Certificate(text).keyUsage as string[] | undefined)?.includes(CODE_SIGNING));
  } catch {
    return false;
  }
}

interface PushServiceFile {
  client: { client_info: { android_client_info: { package_name: string } } }[];
}

function knowsApp(text: string, bundleId: string): boolean {
  try {
    const { client } = JSON.parse(text) as PushServiceFile;
    return client.some(({ client_info }) => client_info.android_client_info.package_name === bundleId);
  } catch {
    // It is another file.
    return false;
  }
}

/** The same for the files that the settings name. `read` gives a file's text, or null where there is none. */
export function checkReleaseFiles(given: Partial<Settings>, read: (path: string) => string | null): string[] {
  const { bundleId } = editions[given.edition ?? defaultSettings.edition];
  const checks = {
    pushServiceFile: [
      (text: string) => knowsApp(text, bundleId),
      `no google-services.json for the app ${bundleId}: download that app's.`,
    ],
    updateCertificateFile: [signsCode, 'no certificate for the signing of code: give the one of the key "main".'],
  } as const;
  return Object.entries(checks).flatMap(([name, [isRight, problem]]) => {
    const path = given[name as keyof typeof checks];
    if (!path) return [];
    const text = read(path);
    if (text === null) return `"${name}" names ${path}, which is not there: give its path from the project's root.`;
    return isRight(text) ? [] : `"${name}" names ${path}, which is ${problem}`;
  });
}
