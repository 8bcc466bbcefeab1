/** Compared exactly by every address builder; their paths use the country "ca", all others "us". */
export const CANADIAN_JURISDICTIONS: readonly string[] = ['on', 'ab'];

const codes = [
  'ab',
  'az',
  'co',
  'dge',
  'dc',
  'gli',
  'il',
  'in',
  'ia',
  'ks',
  'ky',
  'la',
  'me',
  'md',
  'ma',
  'mi',
  'ms',
  'mo',
  'nv',
  'nj',
  'ny',
  'nc',
  'oh',
  'on',
  'pa',
  'pr',
  'rpt-dge',
  'rpt-gli',
  'tn',
  'va',
  'wa-ov',
  'wv',
  'wy',
] as const;
export type JurisdictionCode = (typeof codes)[number];

/** Where players are, as opposed to the codes of the houses that test the app. */
export type StateCode = Exclude<JurisdictionCode, 'dge' | 'gli' | 'rpt-dge' | 'rpt-gli'>;

/** Every sportsbook jurisdiction, in the order in which developer pickers list them. */
export const allSportsbookJurisdictions: readonly string[] = codes;

/** Where casino games may be played. Whether this edition has a casino there: `isCasinoSupportedState`. */
export const _CASINO_STATES = ['ab', 'me', 'mi', 'nj', 'wv', 'on', 'pa'] as const;
export type CasinoState = (typeof _CASINO_STATES)[number];

/** What a region parameter of an incoming link may name. The edition's own list is checked later. */
export const SUPPORTED_JURISDICTION_CODES: readonly string[] = allSportsbookJurisdictions;

/** The route override by which a link asks for retail mode. */
export const RETAIL_MODE_DEEPLINK_VALUE = 'retail';

export const countryOf = (code: string | null | undefined): 'ca' | 'us' =>
  code && CANADIAN_JURISDICTIONS.includes(code) ? 'ca' : 'us';
