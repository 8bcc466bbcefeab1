/*
 * Turns the facts about a region into the text of its gambling disclaimer. Each entry of
 * `disclaimerLines` is a function that takes `DisclaimerFacts` and returns lines, and each line is
 * a list of text and link runs. Small builders make the recurring runs, `withCouncil` and
 * `standard` make two common shapes of entry, and the remaining entries are written out because
 * their wording or their use of the facts differs. Keys are lowercase and must match exactly.
 */
import { FOOTER_HELPLINES, GAMBLER, type Helpline, publicSites, RG_SLOGAN, stateCouncils } from './responsibleGaming';

export interface LinkRun {
  text: string;
  url: string;
}
/** A plain run or a link. Runs follow each other without added blanks. */
export type Run = string | LinkRun;

/**
 * Every fact is optional and each entry sets its own fallback. `showCasinoSpecific` matters only
 * to `wv`, `nj` and `pa`, and `regionCode` only to `default`.
 */
export interface DisclaimerFacts {
  regionCode?: string;
  brandDisplayName?: string;
  rgHelpUrl?: string;
  showCasinoSpecific?: boolean;
}

type Lines = (facts: DisclaimerFacts) => Run[][];

/**
 * The slogan comes without a full stop, so it is added here, while `rule` must bring its own: the
 * default gives "Must be 21 or older to gamble. Keep the Fun in the Game®."
 */
const age = (rule = 'Must be 21 or older to gamble.'): Run => `${rule} ${RG_SLOGAN}.`;
/**
 * Text and digits are passed separately because the shown number may contain letters:
 * 1-800-BETSOFF is dialled as 18002387633. Neither is derived from the other, so change them
 * together.
 */
const tel = (text: string, digits: string): Run => ({ text, url: `tel:${digits}` });
/**
 * Unlike `tel`, this adds no prefix: `phone` already starts with `tel:`.
 */
const dial = ({ display, phone }: Helpline): Run => ({ text: display, url: phone });
/**
 * The own-key test keeps an inherited name such as `constructor` from being taken for a helpline.
 * A code without an entry gets the default number.
 */
const helplineOf = (code = ''): Run =>
  dial((Object.hasOwn(FOOTER_HELPLINES, code) && FOOTER_HELPLINES[code]) || FOOTER_HELPLINES.default);
const gambler = dial(GAMBLER);
const rgLink = (url = ''): Run => ({ text: 'Responsible Gaming.', url });
const canadianClosing: Run[] = ['Please play responsibly.'];

/**
 * Gives two lines for a region that has a council and an empty list for any other, so a caller can
 * spread the result without adding a blank line.
 */
export const councilLines = (regionCode = ''): Run[][] => {
  const council = Object.hasOwn(stateCouncils, regionCode) ? stateCouncils[regionCode] : undefined;
  return council
    ? [
        [council.agency, council.link],
        ['Visit ', publicSites.generalHelp, ' or call 1-800-522-4700'],
      ]
    : [];
};
/**
 * `code` is fixed when the table is built; the `regionCode` in the facts is not consulted. For
 * `wv` the result has four lines, or two when `showCasinoSpecific` is false. Leaving that fact out
 * counts as true.
 */
const withCouncil =
  (code: string, help: Run[]): Lines =>
  ({ showCasinoSpecific = true }) => [[age()], help, ...(showCasinoSpecific ? councilLines(code) : [])];
/**
 * The facts are ignored. Each call builds a new outer list but hands out the same `help` array, so
 * callers must not change it in place.
 */
const standard =
  (...help: Run[]): Lines =>
  () => [[age()], help];

/** Legal texts: each state's regulator has agreed to its own wording, capitals and full stops included. */
export const disclaimerLines = {
  wv: withCouncil('wv', ['Gambling Problem? Call ', gambler, ' or visit ', publicSites.wv]),
  nj: withCouncil('nj', [
    'Gambling Problem? If you or someone you know has a gambling problem and wants help, call ',
    gambler,
    ' (1-800-426-2537).',
  ]),
  // Written out because `withCouncil` has no way to pass another age rule; the council lines
  // follow the same switch.
  pa: ({ showCasinoSpecific = true }) => [
    [age("Must be 21 or older to gamble. Affiliated with Dunmore's Philadelphia.")],
    ['If you or someone you know has a gambling problem, help is available. Gambling Problem? Call ', gambler],
    ...(showCasinoSpecific ? councilLines('pa') : []),
  ],
  nv: standard(
    'Gambling Problem? Call ',
    tel('1-800-522-4700', '18005224700'),
    ', text 800426, or visit ',
    publicSites.chat,
  ),
  md: standard('Gambling Problem? For help, visit ', publicSites.md, ' or call or text ', gambler),
  nc: standard('Gambling Problem? Call ', tel('1-877-718-5543', '18777185543'), ' or visit ', publicSites.nc),
  ma: ({ brandDisplayName = '', rgHelpUrl }) => [
    [age()],
    ['Gambling Problem? Call ', tel('1-800-327-5050', '18003275050'), ' or visit ', publicSites.ma],
    [`${brandDisplayName} is committed to supporting `, rgLink(rgHelpUrl)],
  ],
  // The empty list is a line without runs, which separates the licence line from the text before
  // it.
  az: ({ brandDisplayName = '', rgHelpUrl }) => [
    [age()],
    ['Gambling problem? Call ', helplineOf('az')],
    [`${brandDisplayName} is committed to supporting `, rgLink(rgHelpUrl)],
    [],
    ['Pellmont Inc, is licensed by the AZ Department of Gaming (#KT730).'],
  ],
  co: standard('Gambling Problem? Call or Text ', gambler),
  wy: standard('Gambling Problem? Call ', helplineOf('wy')),
  on: () => [
    [age('Must be 21 or older and physically present in Ontario.')],
    [
      'Gambling Problem? For help, visit ',
      publicSites.on,
      ' or call ',
      tel('1-866-531-2600', '18665312600'),
      ' or Text CONNEX to 247247.',
    ],
    canadianClosing,
  ],
  ab: () => [
    [age()],
    [
      'For help, visit ',
      publicSites.ab,
      ' or call the Alberta Mental Health Help Line at ',
      tel('1-877-303-2642', '18773032642'),
      '.',
    ],
    canadianClosing,
  ],
  // The age rule starts with a colon because it continues the link before it, and runs are joined
  // without blanks. The `sms:` link is written out since `tel` makes only `tel:` links.
  la: ({ rgHelpUrl = '' }) => [
    [{ text: 'Responsible Gaming Louisiana', url: rgHelpUrl }, age(': Must be 21 or older to gamble.')],
    [
      'Gambling Problem? Call ',
      tel('1-877-770-STOP', '18777707867'),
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
    tel('1-800-9-WITH-IT', '18009948448'),
    ' (1-800-994-8448).',
  ),
  ia: standard('Gambling Problem? Call ', tel('1-800-BETSOFF', '18002387633'), ' or visit ', publicSites.ia),
  tn: () => [
    [age('Must be 21 or older and in Tennessee to gamble.')],
    ['Gambling Problem? Call or text the Tennessee REDLINE at ', tel('1-800-889-9789', '18008899789'), '.'],
  ],
  ny: () => [
    [age('Must be 21 or older to gamble. Must be physically present in NY.')],
    ['Gambling Problem? Call ', tel('877-8-HOPENY', '18778467369'), ' or text HOPENY (467369)'],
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
  ms: ({ rgHelpUrl }) => [
    [age()],
    ['Gambling problem? Call ', tel('1-800-522-4700', '18005224700')],
    ['Varantis Sportsbook Mississippi is committed to supporting ', rgLink(rgHelpUrl)],
  ],
  // The same notice in English and Spanish, with the same number in both. It does not go through
  // `age`, so it carries no slogan.
  pr: () => [
    [
      'Must be 21. If playing causes you financial, family and occupational problems, call the ASSMCA PAS line at ',
      tel('1-800-981-0023', '18009810023'),
    ],
    [
      'Debe tener 21 años. Si jugar le causa problemas económicos, familiares y ocupacionales, llame a la línea PAS de ASSMCA ',
      tel('1-800-981-0023', '18009810023'),
    ],
  ],
  'wa-ov': ({ rgHelpUrl }) => [
    [age()],
    ['Gambling Problem? Call the Washington State Problem Gambling Helpline toll-free at ', helplineOf('wa-ov'), '.'],
    ['Varantis Sportsbook Orvanic is committed to supporting ', rgLink(rgHelpUrl)],
  ],
  // Passing the region on lets a code without its own wording still show its own number: `dc`
  // gives 1-800-522-4700, and a code without a helpline gives 1-800-GAMBLER.
  default: ({ regionCode }) => [[age()], ['Gambling problem? Call ', helplineOf(regionCode)]],
} satisfies Record<string, Lines>;
