import type { AdhocDocRequest, KycStatus } from '@varantis/core-kyc/store';
import type { OpeningRewards } from './bonuses/Bonuses';
import { HOUR_MS } from './clock';
import type { Home } from './homes';
import type { Quiz } from './identityChecks';
import type { LimitValues } from './limits/Limits';

export type PlayerStatus = 'verified' | 'new' | 'suspended' | 'self-excluded' | 'dormant' | 'closed';

/**
 * A player's account in one state, with money of its own in the ledger. Its two ids and the
 * player's global one differ on purpose, so that mixing them up shows at once.
 */
export interface Account {
  /** The auth state's `playerId`. */
  playerId: string;
  /** The token's `eid` claim, sent as the header "PlayerId". */
  externalId: string;
  /** The state as the platform names it: "bq-ms", "bq-ca-on". */
  universe: string;
  player: Player;
}

/** One invented person, the same in every state. */
export interface Player {
  globalId: string;
  username: string;
  password: string;
  status: PlayerStatus;
  /** What makes this player worth logging in as. */
  about: string;
  /** Asked for a one-time code at login. */
  needsCode: boolean;
  profile: {
    firstName: string;
    middleName: string;
    lastName: string;
    dateOfBirth: string;
    email: string;
    mobileNumber: string;
    countryCallCode: string;
    street: string;
    /** What follows the street line, such as an apartment. */
    houseNumber: string;
    city: string;
    postCode: string;
    state: string;
    country: string;
    currency: 'USD' | 'CAD';
  };
  /** What each of their accounts starts with. */
  openingCashCents: number;
  /** Of that what came from another state and can't be staked at home. */
  openingHeldCents?: number;
  /** Where they have accounts besides the one at home. */
  otherUniverses?: string[];
  /** Where they may not have an account. */
  ineligibleUniverses?: string[];
  /** The move of their money between states. */
  transfer?: 'IN_PROGRESS' | 'RETRYING' | 'COMPLETED';
  openingRewards?: OpeningRewards;
  /** A member of the loyalty programme has some, or 0. */
  tierCredits?: number;
  /** One in each state of a referral. */
  hasInvitedFriends?: boolean;
  /** They play the month's mission, and have come this far. */
  tierGamePoints?: number;
  /** The promo code that they signed up with, as the world began. */
  welcomeCode?: string;
  /** Bets of every kind and result, from before the world began. */
  hasLongHistory?: boolean;
  /** Bets and deposits that reach back two years, and a win that has to be declared. */
  hasPastYears?: boolean;
  permissions: string[];
  /** A break from betting, in the world's time. */
  coolOffEndsAt?: number;
  /** What the identity service knows beyond the profile. */
  identity?: PlayerIdentity;
  /** Every break they took, the newest last. Periods are ISO 8601 durations. */
  exclusions?: Exclusion[];
  /** In each of their accounts. */
  openingLimits?: LimitValues;
  /** A looser limit waits for their word, as some states ask. */
  confirmsLooserLimits?: boolean;
  /** Wished for two days before the world began, with null for none. */
  looserLimits?: LimitValues<number | null>;
  /** Their opening cash was paid in by themselves. */
  hasPaidIn?: boolean;
  /** When they last answered the monthly invitation to set limits: null for never, yesterday unless given. */
  limitsAcknowledgedAt?: string | null;
  /** They bet more than is good for them, and have to watch a film about it. */
  isAtRisk?: boolean;
  /** Between two reminders of how long they have played. */
  realityCheckMinutes?: number;
}

export interface Exclusion {
  type: 'cool-off' | 'temporary' | 'permanent';
  createdAt: string;
  /** An ISO 8601 duration; null for a permanent one. */
  period: string | null;
  /** In the world's time. */
  endsAt?: number;
}

interface PlayerIdentity {
  /** Without one it follows from the player's status. */
  kycStatus?: KycStatus;
  /** The account may not be used, and why. */
  restriction?: string;
  /** The questions that the player is answering. */
  quiz?: Quiz;
  /** Further papers that the operator wants to see. */
  documentRequests?: AdhocDocRequest[];
  reviewStartedAt?: number;
  /** The papers have to be shown in person. */
  docsTethered?: boolean;
  /** Not used for so long that the operator paused it. */
  isPaused?: boolean;
  acceptedLatestTerms?: boolean;
  /** What Ontario wants to know of its players. */
  employment?: { occupation?: string; jobTitle?: string; employerName?: string };
  /** They, or somebody close to them, hold a high public office. */
  isPepHio?: boolean;
  /** What they told of themselves; without an answer they are asked, in states that want to know. */
  demographics?: { gender?: string; ethnicity?: string };
  mergeNotify?: boolean;
  lastLoginAt?: string;
  /** Global ids of other players that are taken for the same person. */
  matches?: string[];
  /** Former matches, kept so that a merge whose response was lost can be repeated. */
  merged?: string[];
  passkeys?: PlayerPasskey[];
  /** What a closed account goes back to when it is reopened. */
  statusBeforeClosure?: PlayerStatus;
}

export interface PlayerPasskey {
  credentialId: string;
  createdAt: string;
  label: string;
  /** Base64url of the key in its public form, with which signatures are checked. */
  publicKey: string;
}

export type PlayerSeed = Pick<Player, 'username'> &
  Partial<Omit<Player, 'profile'>> & { profile?: Partial<Player['profile']> };

export function createPlayer(seed: PlayerSeed, serial: number, { address }: Home): Player {
  const number = String(serial).padStart(4, '0');
  const firstName = seed.username.split('@')[0] ?? 'Player';
  return {
    globalId: `global-30${number}`,
    password: 'Sandbox1!',
    about: 'verified, with money to bet',
    status: 'verified',
    needsCode: false,
    openingCashCents: 123_450,
    permissions: ['place_bet', 'view_games', 'withdraw', 'deposit', 'view_history', 'edit_profile'].concat([
      'sportsbook.place-bet',
      'casino.play',
      'cashier.deposit',
      'cashier.withdraw',
    ]),
    ...seed,
    profile: {
      firstName: firstName.charAt(0).toUpperCase() + firstName.slice(1),
      middleName: '',
      lastName: 'Sample',
      dateOfBirth: '1990-04-12',
      email: seed.username,
      // Numbers that begin with 601 are left to newcomers.
      mobileNumber: `66255501${number.slice(-2)}`,
      countryCallCode: '1',
      houseNumber: '',
      ...address,
      country: 'US',
      currency: 'USD',
      ...seed.profile,
    },
  };
}

/** The players one can log in as, each in a state of their own. */
export function inventPlayers(addPlayer: (seed: PlayerSeed, universe?: string) => Player, now: number): void {
  // They are members of the loyalty programme; who signs up is asked first.
  const add = (seed: PlayerSeed, universe?: string) => addPlayer({ tierCredits: 0, ...seed }, universe);
  add({ username: 'vera@sandbox.test' });
  add({ username: 'nick@sandbox.test', about: 'new, not verified, no money', status: 'new', openingCashCents: 0 });
  add({ username: 'cody@sandbox.test', about: 'asked for the code 123456', needsCode: true });
  add({ username: 'susan@sandbox.test', about: 'suspended', status: 'suspended' });
  add({ username: 'xavier@sandbox.test', about: 'self-excluded', status: 'self-excluded' });
  add({
    username: 'lisa@sandbox.test',
    about: 'has deposit and wager limits',
    openingLimits: { deposit: { weekly: 50_000 }, wager: { daily: 20_000 } },
  });

  // One person who signed up twice: the two share a phone number and can be merged.
  const tina = add({ username: 'tina@sandbox.test', about: 'has two accounts that can be merged' });
  const former = add({ username: 'tina.old@sandbox.test', about: "tina's other account" });
  former.profile.mobileNumber = tina.profile.mobileNumber;
  tina.identity = { matches: [former.globalId] };

  add({
    username: 'bonnie@sandbox.test',
    about: 'has bonus bets of $10 and $25, a profit boost, the parlay escalator and 5,000 reward credits',
    openingRewards: { freeBetsCents: [1000, 2500], boosts: ['profit', 'tiered'], credits: 5000 },
    tierCredits: 2500,
  });
  add({
    username: 'wanda@sandbox.test',
    about: 'has made her first deposit: her welcome offer waits for her first bet, and she has a bonus bet of $10 too',
    openingCashCents: 5000,
    hasPaidIn: true,
    welcomeCode: 'WELCOME50',
    openingRewards: { freeBetsCents: [1000] },
  });
  add({
    username: 'noah@sandbox.test',
    about: 'has just signed up: his welcome offer waits for his first deposit',
    openingCashCents: 0,
    welcomeCode: 'WELCOME50',
  });
  add({
    username: 'victor@sandbox.test',
    about: 'has $25,000: bets of $1,000 and more go to a trader',
    openingCashCents: 2_500_000,
  });
  add({
    username: 'iris@sandbox.test',
    about: 'has money, and an identity to confirm',
    identity: { kycStatus: 'awaiting-docs' },
  });
  add({ username: 'caleb@sandbox.test', about: 'in a cool-off for a week', coolOffEndsAt: now + 168 * HOUR_MS });
  add({
    username: 'paula@sandbox.test',
    about: 'pays with Visa 4242; her Mastercard has expired, her PayPal is suspended',
  });
  add({ username: 'rhea@sandbox.test', about: 'has deposits that can be refunded' });
  add({ username: 'dora@sandbox.test', about: 'may not make deposits' });
  add({
    username: 'tess@sandbox.test',
    about: 'has an account in New Jersey too, and $80 from there that she may not stake at home',
    otherUniverses: ['bq-nj'],
    openingHeldCents: 8000,
  });
  add({
    username: 'rita@sandbox.test',
    about: 'wished for higher limits, and is asked to confirm them',
    confirmsLooserLimits: true,
    openingLimits: { deposit: { daily: 5000, weekly: 20_000 }, wager: { perwager: 2500 }, time: { daily: 2 } },
    looserLimits: { deposit: { daily: 10_000, weekly: null }, wager: { perwager: 5000 }, time: { daily: 5 } },
  });
  add({
    username: 'theo@sandbox.test',
    about: 'has paid in more than $2,500, and is told so',
    openingCashCents: 260_000,
    hasPaidIn: true,
  });
  add({
    username: 'rory@sandbox.test',
    about: 'is reminded every 15 minutes how long he has played',
    realityCheckMinutes: 15,
  });
  add({
    username: 'wendy@sandbox.test',
    about: 'won a ten-leg parlay, so she has tax forms, and a statement of last year to ask for',
    hasPastYears: true,
  });
  add({
    username: 'milo@sandbox.test',
    about: 'has never thought about limits, and is invited to set some',
    limitsAcknowledgedAt: null,
  });
  add({
    username: 'ada@sandbox.test',
    about: 'bets a lot lately, and has to watch a film about responsible gaming',
    isAtRisk: true,
  });
  add({
    username: 'hazel@sandbox.test',
    about: 'bets a lot: a long history, and open bets of every kind',
    hasLongHistory: true,
  });

  // One for each station of the identity check.
  const station = (username: string, about: string, identity: PlayerIdentity) =>
    add({ username: `${username}@sandbox.test`, about: `identity: ${about}`, identity });
  station('kate', 'has questions about herself to answer', { kycStatus: 'awaiting-kba' });
  station('remy', 'his documents are being reviewed', { kycStatus: 'awaiting-review', reviewStartedAt: now - HOUR_MS });
  station('rex', 'could not be verified', { kycStatus: 'rejected' });
  station('addie', 'is asked for two more pictures', {
    kycStatus: 'awaiting-adhoc-docs',
    documentRequests: [
      { id: 'request-1', documentTypes: ['Passport'] },
      { id: 'request-2', documentTypes: ['SelfieWithId'] },
    ],
  });
  add({
    username: 'tobias@sandbox.test',
    about: 'identity: has to come to a sportsbook',
    otherUniverses: ['bq-nv'],
    identity: { kycStatus: 'tethered', docsTethered: true },
  });
  station('devin', 'his device is checked', { kycStatus: 'device-verification' });
  station('prue', 'on a restricted list', { restriction: 'prohibited' });
  add(
    {
      username: 'dorian@sandbox.test',
      about: 'identity: paused in Nevada since he was last seen',
      identity: { kycStatus: 'awaiting-docs', isPaused: true },
    },
    'bq-nv',
  );
  station('reese', 'has to confirm her details', { kycStatus: 'awaiting-reattest' });
  const owen = add(
    {
      username: 'owen@sandbox.test',
      about: 'has to confirm his details in Ontario',
      identity: {
        kycStatus: 'awaiting-reattest',
        employment: { occupation: 'Accounting and Finance', jobTitle: 'Clerk', employerName: 'Lakeshore Mills' },
      },
    },
    'bq-ca-on',
  );
  const toronto = { street: '100 King Street', city: 'Toronto', state: 'ON', postCode: 'M5V 2T6', country: 'CA' };
  Object.assign(owen.profile, toronto, { mobileNumber: '4165550135', currency: 'CAD' });
  add({ username: 'clara@sandbox.test', about: 'has closed her account, and may reopen it', status: 'closed' });

  add({ username: 'jersey@sandbox.test', about: 'has an account in New Jersey only, and can open others' }, 'bq-nj');
  add(
    {
      username: 'ines@sandbox.test',
      about: 'has an account in New Jersey only, and may not have one in Mississippi or Pennsylvania',
      ineligibleUniverses: ['bq-ms', 'bq-pa'],
    },
    'bq-nj',
  );
  add({
    username: 'terry@sandbox.test',
    about: 'has new terms to accept',
    identity: { acceptedLatestTerms: false },
  });
  add(
    {
      username: 'nyla@sandbox.test',
      about: 'is asked in New York for her gender and ethnicity',
      identity: { demographics: {} },
    },
    'bq-ny',
  );
  add({ username: 'jo@sandbox.test', about: 'has not joined the loyalty programme', tierCredits: undefined });
  add(
    {
      username: 'gloria@sandbox.test',
      about: 'plays in New Jersey: a Diamond member with 9,750 reward credits to spend',
      openingRewards: { credits: 9750 },
      tierCredits: 18_240,
    },
    'bq-nj',
  );
  add({
    username: 'pearl@sandbox.test',
    about: 'has a bonus of every kind, one of them on its last day',
    openingRewards: {
      freeBetsCents: [1000],
      lastDayFreeBetCents: 2500,
      boosts: ['gridiron', 'hoops', 'profit', 'tiered', 'reset'],
      multipliers: ['reward', 'tier'],
      credits: 5000,
    },
  });
  add({
    username: 'frida@sandbox.test',
    about: 'has invited six friends, one in each state of a referral',
    hasInvitedFriends: true,
  });
  add({
    username: 'tyler@sandbox.test',
    about: "is in the middle of the month's mission, with rewards to claim",
    tierGamePoints: 560,
    tierCredits: 560,
  });

  // Where there is a casino, besides New Jersey.
  const openingRewards = { credits: 5000, freeBetsCents: [1000] };
  const plays = (name: string, about: string, universe: string, profile: Partial<Player['profile']>) =>
    add({ username: `${name}@sandbox.test`, about, openingRewards, profile }, universe);
  const canadian = { country: 'CA', currency: 'CAD' } as const;
  plays('olive', 'plays in Ontario, in Canadian dollars', 'bq-ca-on', {
    ...canadian,
    ...toronto,
    mobileNumber: '4165550151',
  });
  plays('alva', 'plays in Alberta, in Canadian dollars', 'bq-ca-ab', {
    ...canadian,
    street: '200 Centre Street',
    city: 'Calgary',
    state: 'AB',
    postCode: 'T2P 5C5',
    mobileNumber: '4035550152',
  });
  plays('mae', 'plays in Maine', 'bq-me', {
    street: '20 Monument Way',
    city: 'Portland',
    state: 'ME',
    postCode: '04101',
    mobileNumber: '2075550153',
  });
}
