/*
 * Holds the display name of each jurisdiction code and answers whether a code is known. The type
 * check at the table's end demands a name for every code of the build configuration.
 */
import type { JurisdictionCode } from '@varantis/core-buildtime-config';

/** In this order detection looks a region's name up. */
export const JURISDICTION_DISPLAY_NAMES = {
  ab: 'Alberta',
  az: 'Arizona',
  co: 'Colorado',
  dc: 'Washington DC',
  dge: 'DGE (NJ)',
  gli: 'GLI',
  il: 'Illinois',
  in: 'Indiana',
  ia: 'Iowa',
  ks: 'Kansas',
  ky: 'Kentucky',
  la: 'Louisiana',
  me: 'Maine',
  md: 'Maryland',
  ma: 'Massachusetts',
  mi: 'Michigan',
  'mi-pam': 'Michigan (PAM)',
  ms: 'Mississippi',
  mo: 'Missouri',
  nc: 'North Carolina',
  nf1: 'NFT 1',
  nf2: 'NFT 2',
  nf4: 'NFT 4',
  nj: 'New Jersey',
  'nj-pam': 'New Jersey (PAM)',
  nv: 'Nevada',
  ny: 'New York',
  oh: 'Ohio',
  on: 'Ontario',
  'on-pam': 'Ontario (PAM)',
  outposts: 'Outposts',
  pa: 'Pennsylvania',
  pr: 'Puerto Rico',
  'rpt-dge': 'RPT-DGE',
  'rpt-gli': 'RPT-GLI',
  tn: 'Tennessee',
  va: 'Virginia',
  'wa-ov': 'Washington (Orvanic)',
  wv: 'West Virginia',
  wy: 'Wyoming',
} satisfies Record<JurisdictionCode, string> & Record<string, string>;

/**
 * A Map finds only the table's own keys, whereas a plain object would also answer to inherited
 * ones such as "constructor".
 */
const names = new Map(Object.entries(JURISDICTION_DISPLAY_NAMES));

/**
 * Case counts: "NJ" is unknown, so callers lower the code first.
 */
export const isKnownJurisdiction = (code: string): boolean => names.has(code);

/**
 * An unknown code is shown in capitals: "xx" gives "XX".
 */
export const toJurisdictionDisplayName = (code: string): string => names.get(code) ?? code.toUpperCase();
