/**
 * Holds the states and provinces as lookup tables keyed by two-letter code, each entry carrying
 * its name and the same code again. Both tables come from one helper, and the combined table and
 * the list of Canadian codes are derived from them, so a region is added in one place only.
 */
interface Region {
  description: string;
  externalCode: string;
}

/**
 * Turns { AB: 'Alberta' } into { AB: { description: 'Alberta', externalCode: 'AB' } }, so key and
 * externalCode can't drift apart. The order of the input is kept.
 */
const table = (names: Record<string, string>): Record<string, Region> =>
  Object.fromEntries(
    Object.entries(names).map(([externalCode, description]) => [externalCode, { description, externalCode }]),
  );

/** By name, as the lists show them. */
export const STATE_IDS = table({
  AL: 'Alabama',
  AK: 'Alaska',
  AZ: 'Arizona',
  AR: 'Arkansas',
  CA: 'California',
  CO: 'Colorado',
  CT: 'Connecticut',
  DE: 'Delaware',
  FL: 'Florida',
  GA: 'Georgia',
  HI: 'Hawaii',
  ID: 'Idaho',
  IL: 'Illinois',
  IN: 'Indiana',
  IA: 'Iowa',
  KS: 'Kansas',
  KY: 'Kentucky',
  LA: 'Louisiana',
  ME: 'Maine',
  MD: 'Maryland',
  MA: 'Massachusetts',
  MI: 'Michigan',
  MN: 'Minnesota',
  MS: 'Mississippi',
  MO: 'Missouri',
  MT: 'Montana',
  NE: 'Nebraska',
  NV: 'Nevada',
  NH: 'New Hampshire',
  NJ: 'New Jersey',
  NM: 'New Mexico',
  NY: 'New York',
  NC: 'North Carolina',
  ND: 'North Dakota',
  OH: 'Ohio',
  OK: 'Oklahoma',
  OR: 'Oregon',
  PA: 'Pennsylvania',
  PR: 'Puerto Rico',
  RI: 'Rhode Island',
  SC: 'South Carolina',
  SD: 'South Dakota',
  TN: 'Tennessee',
  TX: 'Texas',
  UT: 'Utah',
  VT: 'Vermont',
  VA: 'Virginia',
  WA: 'Washington',
  DC: 'Washington, D.C.',
  WV: 'West Virginia',
  WI: 'Wisconsin',
  WY: 'Wyoming',
});

/**
 * Ordered by name and not by code, which is why NT stands before NS.
 */
export const PROVINCE_IDS = table({
  AB: 'Alberta',
  BC: 'British Columbia',
  MB: 'Manitoba',
  NB: 'New Brunswick',
  NL: 'Newfoundland and Labrador',
  NT: 'Northwest Territories',
  NS: 'Nova Scotia',
  NU: 'Nunavut',
  ON: 'Ontario',
  PE: 'Prince Edward Island',
  QC: 'Quebec',
  SK: 'Saskatchewan',
  YT: 'Yukon',
});

/**
 * A code in both tables would keep only the province. None is shared today.
 */
export const REGION_IDS = { ...STATE_IDS, ...PROVINCE_IDS };

export const CANADIAN_REGISTRATION_REGIONS = Object.keys(PROVINCE_IDS);
