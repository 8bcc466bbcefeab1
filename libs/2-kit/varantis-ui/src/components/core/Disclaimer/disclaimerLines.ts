/*
 * Holds the wording of every jurisdiction's disclaimer as data. Each code maps to a function that
 * takes the facts known at display time and returns lines, each a list of plain runs and links.
 * Small builders make the shapes that several places share, and a place with its own wording
 * spells its lines out. The table calls some builders while it is being created, so they must be
 * defined above it. Its type demands an entry for every StateCode and for the default.
 */
import type { StateCode } from '@varantis/core-buildtime-config';
import { GAMBLER, getHelpline, type Helpline } from './helplines';
import { publicSites, RG_SLOGAN, stateCouncils } from './responsibleGaming';

interface LinkRun {
  text: string;
  url: string;
}
/** A plain run or a link. Runs follow each other without added blanks. */
export type Run = string | LinkRun;

/**
 * All are optional: each text reads only the facts it needs and ignores the others.
 */
export interface DisclaimerFacts {
  regionCode?: string;
  brandDisplayName?: string;
  rgHelpUrl?: string;
  showCasinoSpecific?: boolean;
}

type Lines = (facts: DisclaimerFacts) => Run[][];

/**
 * The slogan always follows the rule, and the full stop after it is set here, as the slogan comes
 * without one.
 */
const age = (rule = 'Must be 21 or older to gamble.'): Run => `${rule} ${RG_SLOGAN}.`;
const dial = ({ display, phone }: Helpline): Run => ({ text: display, url: phone });
const helplineOf = (code?: string): Run => dial(getHelpline(code));
const gambler = dial(GAMBLER);
/**
 * With no address the link has an empty url, which LinkText shows as plain text.
 */
const rgLink = (url = ''): Run => ({ text: 'Responsible Gaming.', url });
const canadianClosing: Run[] = ['Please play responsibly.'];

const councilLines = (regionCode = ''): Run[][] => {
  // Only the table's own keys count: a code such as "constructor" would otherwise find something
  // that every object inherits.
  const council = Object.hasOwn(stateCouncils, regionCode) ? stateCouncils[regionCode] : undefined;
  return council
    ? [
        [council.agency, council.link],
        ['Visit ', publicSites.generalHelp, ' or call 1-800-522-4700'],
      ]
    : [];
};
/**
 * The code is fixed when the table is built, so the council does not depend on the region passed
 * in. Leaving showCasinoSpecific undefined counts as true; only an explicit false reduces the text
 * to its first two lines.
 */
const withCouncil =
  (code: string, help: Run[]): Lines =>
  ({ showCasinoSpecific = true }) => [[age()], help, ...(showCasinoSpecific ? councilLines(code) : [])];
/**
 * The runs are made once, as the module loads, and the facts are ignored. A text that needs the
 * brand or the help address has to be a function of its own.
 */
const standard =
  (...help: Run[]): Lines =>
  () => [[age()], help];

/**
 * The helpline is looked up at display time, so several codes can share this text: "dc" gets
 * 1-800-522-4700, while "oh", which has no line of its own, gets 1-800-GAMBLER.
 */
const usual: Lines = ({ regionCode }) => [[age()], ['Gambling problem? Call ', helplineOf(regionCode)]];

/** Legal texts: each state's regulator has agreed to its own wording, capitals and full stops included. */
export const disclaimerLines = {
  wv: withCouncil('wv', ['Gambling Problem? Call ', gambler, ' or visit ', publicSites.wv]),
  nj: withCouncil('nj', [
    'Gambling Problem? If you or someone you know has a gambling problem and wants help, call ',
    gambler,
    ' (1-800-426-2537).',
  ]),
  // Written out because withCouncil sets the usual age rule and this one also names the
  // affiliation. The default for showCasinoSpecific has to match the one there.
  pa: ({ showCasinoSpecific = true }) => [
    [age("Must be 21 or older to gamble. Affiliated with Dunmore's Philadelphia.")],
    ['If you or someone you know has a gambling problem, help is available. Gambling Problem? Call ', gambler],
    ...(showCasinoSpecific ? councilLines('pa') : []),
  ],
  nv: standard('Gambling Problem? Call ', helplineOf('nv'), ', text 800426, or visit ', publicSites.chat),
  md: standard('Gambling Problem? For help, visit ', publicSites.md, ' or call or text ', gambler),
  nc: standard('Gambling Problem? Call ', helplineOf('nc'), ' or visit ', publicSites.nc),
  ma: ({ brandDisplayName = '', rgHelpUrl }) => [
    [age()],
    ['Gambling Problem? Call ', helplineOf('ma'), ' or visit ', publicSites.ma],
    [`${brandDisplayName} is committed to supporting `, rgLink(rgHelpUrl)],
  ],
  // The empty line is intended: lines are joined by line breaks, so it leaves a blank line above
  // the licence.
  az: ({ brandDisplayName = '', rgHelpUrl }) => [
    [age()],
    ['Gambling problem? Call ', helplineOf('az')],
    [`${brandDisplayName} is committed to supporting `, rgLink(rgHelpUrl)],
    [],
    ['Pellmont Inc, is licensed by the AZ Department of Gaming (#KT730).'],
  ],
  co: standard('Gambling Problem? Call or Text ', gambler),
  wy: standard('Gambling Problem? Call ', helplineOf('wy')),
  // The number for text messages is part of a plain run, so only the site and the helpline can be
  // pressed.
  on: () => [
    [age('Must be 21 or older and physically present in Ontario.')],
    ['Gambling Problem? For help, visit ', publicSites.on, ' or call ', helplineOf('on'), ' or Text CONNEX to 247247.'],
    canadianClosing,
  ],
  ab: () => [
    [age()],
    ['For help, visit ', publicSites.ab, ' or call the Alberta Mental Health Help Line at ', helplineOf('ab'), '.'],
    canadianClosing,
  ],
  // The first line opens with a link, so the rule passed to age begins with the colon that follows
  // it. The short number carries an sms: address, so that pressing it starts a message and not a
  // call.
  la: ({ rgHelpUrl = '' }) => [
    [{ text: 'Responsible Gaming Louisiana', url: rgHelpUrl }, age(': Must be 21 or older to gamble.')],
    [
      'Gambling Problem? Call ',
      helplineOf('la'),
      ', text ',
      { text: '800426', url: 'sms:800426' },
      ', or visit ',
      publicSites.chat,
      '.',
    ],
    ['Disclaimer: Not available in prohibited parishes. Licensed through Quenmark Bossier City.'],
  ],
  ks: () => [
    [age('Must be 21 or older to gamble. Affiliated with Tesmoor Casino.')],
    ['Gambling Problem? Call ', helplineOf('ks')],
  ],
  me: () => [
    [
      age(
        'Must be 21 or older to gamble. Licensed through the Kethany Nation, Dorrowin Nation, and Brevane Band (federally recognized tribes located in the State of Maine).',
      ),
    ],
    ['Gambling Problem? Call ', helplineOf('me')],
  ],
  in: standard(
    'If you or someone you know has a gambling problem and wants help, call ',
    helplineOf('in'),
    ' (1-800-994-8448).',
  ),
  ia: standard('Gambling Problem? Call ', helplineOf('ia'), ' or visit ', publicSites.ia),
  tn: () => [
    [age('Must be 21 or older and in Tennessee to gamble.')],
    ['Gambling Problem? Call or text the Tennessee REDLINE at ', helplineOf('tn'), '.'],
  ],
  ny: () => [
    [age('Must be 21 or older to gamble. Must be physically present in NY.')],
    ['Gambling Problem? Call ', helplineOf('ny'), ' or text HOPENY (467369)'],
  ],
  il: standard(
    'If you or someone you know has a gambling problem, crisis counseling and referral services can be accessed by calling ',
    gambler,
    ' (1-800-426-2537).',
  ),
  mo: standard(
    'Gambling Problem? If you or someone you know has a gambling problem, crisis counseling and referral services can be accessed by calling ',
    gambler,
    ' (1-800-426-2537).',
  ),
  // The name is part of the agreed wording, so brandDisplayName has no effect here.
  ms: ({ rgHelpUrl }) => [
    [age()],
    ['Gambling problem? Call ', helplineOf('ms')],
    ['Varantis Sportsbook Mississippi is committed to supporting ', rgLink(rgHelpUrl)],
  ],
  // The same notice in English and then in Spanish, both with the same helpline. It does not go
  // through age, so the slogan is not added.
  pr: () => [
    [
      'Must be 21. If playing causes you financial, family and occupational problems, call the ASSMCA PAS line at ',
      helplineOf('pr'),
    ],
    [
      'Debe tener 21 años. Si jugar le causa problemas económicos, familiares y ocupacionales, llame a la línea PAS de ASSMCA ',
      helplineOf('pr'),
    ],
  ],
  'wa-ov': ({ rgHelpUrl }) => [
    [age()],
    ['Gambling Problem? Call the Washington State Problem Gambling Helpline toll-free at ', helplineOf('wa-ov'), '.'],
    ['Varantis Sportsbook Orvanic is committed to supporting ', rgLink(rgHelpUrl)],
  ],
  dc: usual,
  ky: usual,
  mi: usual,
  oh: usual,
  va: usual,
  default: usual,
} satisfies Record<StateCode | 'default', Lines>;
