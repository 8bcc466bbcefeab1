/*
 * Decides whether a set of settings may go into a release and answers with one sentence per
 * problem, or an empty list. `checkRelease` first makes sure that the values can be read and that
 * the edition and environment are named, because `neededBy` derives the required names from them.
 * `problemOf` then judges the required and the given settings one by one, and a last group of
 * checks refuses settings that a release must not carry.
 */
import { defaultSettings, type Settings } from '../settings/defaults';
import { readSettings } from '../settings/readSettings';
import type { BrandId, RuntimeEnv } from '../settings/types';

type Name = keyof Settings;

/** Settings whose default only shows their form. Whoever makes the app use another one adds it here. */
const NEEDED: Name[] = [
  'splashApiBaseUrl',
  'connectivityProbeUrl',
  'sportsbookWebOrigin',
  'mainWebOrigin',
  'helpBaseUrl',
  'liveChatUrl',
  'liveChatAppId',
  'careersUrl',
  'playStoreUrl',
  'appStoreUrl',
  'oneLinkHost',
  'oneLinkTemplateId',
  'appsFlyerDevKey',
  'wafScriptUrl',
  'wafDomain',
  'retailAuthKey',
  'geolocationWebClientUrl',
  'geolocationWebKey',
  'dmaLocationUrl',
  'imgStreamingApiRoot',
  'scoreboardWidgetUrl',
];

/**
 * Typed as a full record, so a new environment doesn't compile until its needs are listed.
 */
const NEEDED_BY_ENVIRONMENT: Record<RuntimeEnv, Name[]> = {
  prod: ['prodOrigin', 'appEnvAccessCode', 'geniusPlayerOrigin'],
  // Pixels go to the production gateway from every environment; these two use its accounts as well.
  internalprod: ['prodOrigin', 'internalProdOrigin', 'appEnvAccessCode', 'geniusPlayerOrigin'],
  uat: ['prodOrigin', 'internalProdOrigin', 'appEnvAccessCode', 'geniusPlayerOrigin'],
  cert: ['prodOrigin', 'certOrigin', 'geniusPlayerUatOrigin'],
  test: ['prodOrigin', 'testOrigin', 'geniusPlayerUatOrigin'],
};

/**
 * Editions that aren't listed need no site beyond the two web origins that `NEEDED` asks of
 * everyone.
 */
const OWN_SITE: Partial<Record<BrandId, Name>> = {
  'brockfield-nevada': 'brockfieldWebOrigin',
  'varantis-orlenza-online': 'casinoWebOrigin',
  'quenmark-online-casino': 'quenmarkWebOrigin',
  'varantis-poker': 'pokerWebOrigin',
};

/**
 * The poker edition in "prod" with no optional feature needs 3 names for the environment, 21 for
 * everyone and 1 for its own site: 25 in all.
 */
function neededBy({ edition, runtimeEnv, captchaEnabled, updateUrl, geolocationInstallerIds }: Settings): Name[] {
  const needed = [...NEEDED_BY_ENVIRONMENT[runtimeEnv], ...NEEDED];
  if (OWN_SITE[edition]) needed.push(OWN_SITE[edition]);
  if (captchaEnabled) needed.push('captchaScriptUrl', 'captchaApiKey');
  if (geolocationInstallerIds) needed.push('geolocationInstallerOrigin');
  // An update is code: the phone runs it only with the operator's signature.
  if (updateUrl) needed.push('updateCertificateFile');
  return needed;
}

/**
 * Goes by the end of the name, so a new URL setting gets the https check only if its name ends in
 * one of these words.
 */
const isUrlSetting = (name: string) => /(Origin|Url|Root|Endpoint)$/.test(name);
/** No real host lies under ".example". */
const hasExampleHost = (value: string) => /^(\w+:\/\/)?[^/]*\.example(:\d+)?(\/|$)/i.test(value);

function problemOf(name: Name, value: unknown, isNeeded: boolean): string | null {
  if (typeof value !== 'string' || value === '') return isNeeded ? `"${name}" is missing, and the app needs it.` : null;
  if (value !== value.trim()) return `"${name}" begins or ends with white space: remove it.`;
  // An optional setting may repeat its default; a needed one may not.
  if (hasExampleHost(value) || (isNeeded && value === defaultSettings[name])) {
    return `"${name}" still holds a placeholder: give the real value.`;
  }
  if (isUrlSetting(name) && !(value.startsWith('https://') && URL.canParse(value))) {
    return `"${name}" must be an https URL.`;
  }
  if ((name === 'oneLinkHost' || name === 'wafDomain') && !/^[\w.-]+$/.test(value))
    return `"${name}" must be a host name alone.`;
  return null;
}

/** One sentence for each thing that forbids a release with these settings. None shows a value: it may be a key. */
export function checkRelease(given: Record<string, unknown>): string[] {
  const names = Object.keys(given) as Name[];
  // Each setting is read by itself, so that a problem can be tied to its name.
  const unreadable = names.filter((name) => readSettings([{ name, value: { [name]: given[name] } }]).problem);
  const undecided = ['edition', 'runtimeEnv'].filter((name) => !(name in given));
  const basics = [
    ...unreadable.map((name) => `"${name}" is no setting, or its value is not one that it takes.`),
    ...undecided.map((name) => `"${name}" is missing, and the app needs it.`),
  ];
  // What else is needed follows from these.
  if (basics.length > 0) return basics;

  const { settings } = readSettings([{ name: 'the release', value: given }]);
  const needed = neededBy(settings);
  // The set checks a name once even if it is both needed and given. The value comes from `given`,
  // so a needed setting left to its default counts as missing. `recorderUrl` is skipped because it
  // is refused below whatever it holds.
  const problems = [...new Set([...needed, ...names])]
    .filter((name) => name !== 'recorderUrl')
    .flatMap((name) => problemOf(name, given[name], needed.includes(name)) ?? []);
  if (settings.recorderUrl) problems.push('"recorderUrl" would send players\' data to the recorder: remove it.');
  if (settings.tempSbkNamespace) {
    problems.push('"tempSbkNamespace" would send players to a temporary back-end: remove it.');
  }
  // Refused in "prod" alone; the other environments may allow the bypass.
  if (settings.geolocationBypassAllowed && settings.runtimeEnv === 'prod') {
    problems.push('"geolocationBypassAllowed" would let players skip the location check in "prod": remove it.');
  }
  return problems;
}
