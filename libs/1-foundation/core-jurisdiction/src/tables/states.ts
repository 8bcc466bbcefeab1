import type { StateCode } from '@varantis/core-buildtime-config';

/** What a state or province wants beyond what holds everywhere. */
type StateRule =
  /** The sign-up asks for the player's gender, or ethnicity. */
  | 'gender'
  | 'ethnicity'
  /** The sign-up takes pictures of the player's papers. */
  | 'documentsAtSignUp'
  /** The sign-up asks whether the player joins the loyalty programme. */
  | 'rewardsChoice'
  /** One checkbox for each term, in place of one sentence. */
  | 'termsOneByOne'
  /** The sign-up asks whether the player wants offers by mail. */
  | 'marketingChoice'
  /** New players are shown their rights. */
  | 'playerRights'
  /** The national directory, which knows people by their phone number, doesn't reach there. */
  | 'noIdentityLookup'
  /** Gender and ethnicity are asked after the login, of whoever hasn't answered yet. */
  | 'demographicsAfterLogin'
  /** An account that was not used for long is paused until its owner has proved their identity again. */
  | 'dormancy'
  /** At a venue an employee checks the player's papers, and the app only shows the way. */
  | 'frontDesk';

interface State {
  /** As `Intl` names it. */
  timeZone: string;
  /** The capital, or where most people live: maps begin there. */
  center: readonly [lat: number, lng: number];
  /** The regulator's own page on self-exclusion, checked against its publications before a release. */
  regulatorUrl?: string;
  /** Where the regulator wants a reality check for everybody: the longest pause between two. */
  realityCheckMinutes?: number;
  rules: readonly StateRule[];
}

/** One row for each place where we hold a licence. docs/add-a-state.md says what else a new one needs. */
const STATES: Readonly<Record<StateCode, State>> = {
  ab: {
    timeZone: 'America/Edmonton',
    center: [51.05, -114.07],
    rules: ['termsOneByOne', 'marketingChoice', 'noIdentityLookup'],
  },
  az: { timeZone: 'America/Phoenix', center: [33.45, -112.07], rules: [] },
  co: { timeZone: 'America/Denver', center: [39.74, -104.99], rules: [] },
  dc: { timeZone: 'America/New_York', center: [38.91, -77.04], rules: [] },
  il: { timeZone: 'America/Chicago', center: [41.88, -87.63], rules: [] },
  in: { timeZone: 'America/Indiana/Indianapolis', center: [39.77, -86.16], rules: [] },
  ia: { timeZone: 'America/Chicago', center: [41.59, -93.62], realityCheckMinutes: 60, rules: [] },
  ks: { timeZone: 'America/Chicago', center: [39.05, -95.68], rules: [] },
  ky: { timeZone: 'America/New_York', center: [38.25, -85.76], rules: [] },
  la: { timeZone: 'America/Chicago', center: [29.95, -90.07], rules: [] },
  me: { timeZone: 'America/New_York', center: [43.66, -70.26], rules: [] },
  md: { timeZone: 'America/New_York', center: [39.29, -76.61], rules: [] },
  ma: {
    timeZone: 'America/New_York',
    center: [42.36, -71.06],
    regulatorUrl: 'https://massgaming.com/',
    rules: ['gender', 'termsOneByOne', 'marketingChoice', 'playerRights'],
  },
  mi: {
    timeZone: 'America/Detroit',
    center: [42.33, -83.05],
    regulatorUrl: 'https://www.michigan.gov/mgcb',
    rules: [],
  },
  ms: {
    timeZone: 'America/Chicago',
    center: [32.3, -90.18],
    regulatorUrl: 'https://www.msgamingcommission.com/',
    rules: [],
  },
  mo: { timeZone: 'America/Chicago', center: [38.63, -90.2], rules: ['documentsAtSignUp'] },
  nv: { timeZone: 'America/Los_Angeles', center: [36.17, -115.14], rules: ['rewardsChoice', 'dormancy'] },
  nj: {
    timeZone: 'America/New_York',
    center: [40.22, -74.76],
    regulatorUrl: 'https://www.njoag.gov/',
    rules: ['gender'],
  },
  ny: {
    timeZone: 'America/New_York',
    center: [40.71, -74.01],
    rules: ['gender', 'ethnicity', 'playerRights', 'demographicsAfterLogin'],
  },
  nc: { timeZone: 'America/New_York', center: [35.23, -80.84], rules: [] },
  oh: { timeZone: 'America/New_York', center: [39.96, -83.0], rules: [] },
  on: {
    timeZone: 'America/New_York',
    center: [43.65, -79.38],
    rules: ['termsOneByOne', 'marketingChoice', 'noIdentityLookup'],
  },
  pa: {
    timeZone: 'America/New_York',
    center: [39.95, -75.17],
    regulatorUrl: 'https://responsibleplay.pa.gov/',
    realityCheckMinutes: 60,
    rules: ['documentsAtSignUp'],
  },
  pr: { timeZone: 'America/Puerto_Rico', center: [18.47, -66.11], rules: ['noIdentityLookup'] },
  tn: { timeZone: 'America/Chicago', center: [36.16, -86.78], realityCheckMinutes: 60, rules: [] },
  va: { timeZone: 'America/New_York', center: [37.54, -77.44], rules: [] },
  'wa-ov': {
    timeZone: 'America/Los_Angeles',
    center: [47.61, -122.33],
    regulatorUrl: 'https://wsgc.wa.gov/',
    rules: ['frontDesk'],
  },
  wv: { timeZone: 'America/New_York', center: [38.35, -81.63], realityCheckMinutes: 60, rules: [] },
  wy: { timeZone: 'America/Denver', center: [41.14, -104.82], rules: [] },
};

/** By the code as it is stored, in lower case. Nothing for national mode and for the codes of test houses. */
export const getState = (code: string | null | undefined): State | undefined =>
  code && Object.hasOwn(STATES, code) ? STATES[code as StateCode] : undefined;

export const hasStateRule = (code: string | null | undefined, rule: StateRule): boolean =>
  getState(code)?.rules.includes(rule) ?? false;
