export type PlayerStatus = 'verified' | 'new' | 'suspended' | 'self-excluded' | 'dormant' | 'closed';

/**
 * One invented player behind wallet, limits, credits, bonuses and identity. The three ids differ
 * on purpose, so that mixing them up shows at once.
 */
export interface Player {
  /** The id of the player's account in one jurisdiction: the auth state's `playerId`. */
  playerId: string;
  /** The token's `eid` claim, sent as the header "PlayerId". */
  externalId: string;
  /** One person across all jurisdictions. */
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
    houseNumber: string;
    city: string;
    postCode: string;
    state: string;
    country: string;
    currency: 'USD' | 'CAD';
  };
  wallet: {
    /** All in cents. */
    playableBalance: number;
    nonPlayableBalance: number;
    withdrawableBalance: number;
  };
  permissions: string[];
  /** What the identity service knows beyond the profile. */
  identity?: PlayerIdentity;
  limits: Record<string, { valueCents: number; period: 'day' | 'week' | 'month' }>;
}

export interface PlayerIdentity {
  acceptedLatestTerms?: boolean;
  mergeNotify?: boolean;
  multiverse?: { universe: string; playerId: string }[];
  lastLoginAt?: string;
  /** Global ids of other players that are taken for the same person. */
  matches?: string[];
  passkeys?: PlayerPasskey[];
}

export interface PlayerPasskey {
  credentialId: string;
  createdAt: string;
  label: string;
  /** Base64url of the key in its public form, with which signatures are checked. */
  publicKey: string;
}

type PlayerSeed = Pick<Player, 'username'> & Partial<Player>;

let nextNumber = 0;

export function createPlayer(seed: PlayerSeed): Player {
  nextNumber += 1;
  const number = String(nextNumber).padStart(4, '0');
  const firstName = seed.username.split('@')[0] ?? 'Player';
  return {
    playerId: `10${number}`,
    externalId: `ext-20${number}`,
    globalId: `global-30${number}`,
    password: 'Sandbox1!',
    about: 'verified, with money to bet',
    status: 'verified',
    needsCode: false,
    wallet: { playableBalance: 123450, nonPlayableBalance: 0, withdrawableBalance: 100000 },
    permissions: ['place_bet', 'view_games', 'withdraw', 'deposit', 'view_history', 'edit_profile'].concat([
      'sportsbook.place-bet',
      'casino.play',
      'cashier.deposit',
      'cashier.withdraw',
    ]),
    limits: {},
    ...seed,
    profile: {
      firstName: firstName.charAt(0).toUpperCase() + firstName.slice(1),
      middleName: '',
      lastName: 'Sample',
      dateOfBirth: '1990-04-12',
      email: seed.username,
      mobileNumber: `60155501${number.slice(-2)}`,
      countryCallCode: '1',
      street: 'Capitol Street',
      houseNumber: '100',
      city: 'Jackson',
      postCode: '39201',
      state: 'MS',
      country: 'US',
      currency: 'USD',
      ...seed.profile,
    },
  };
}

/** The players one can log in as, each in a state of their own. */
export function inventPlayers(): Player[] {
  nextNumber = 0;
  const players = [
    createPlayer({ username: 'vera@sandbox.test' }),
    createPlayer({
      username: 'nick@sandbox.test',
      about: 'new, not verified, no money',
      status: 'new',
      wallet: { playableBalance: 0, nonPlayableBalance: 0, withdrawableBalance: 0 },
    }),
    createPlayer({ username: 'cody@sandbox.test', about: 'asked for the code 123456', needsCode: true }),
    createPlayer({ username: 'susan@sandbox.test', about: 'suspended', status: 'suspended' }),
    createPlayer({ username: 'xavier@sandbox.test', about: 'self-excluded', status: 'self-excluded' }),
    createPlayer({
      username: 'lisa@sandbox.test',
      about: 'has deposit and wager limits',
      limits: { deposit: { valueCents: 50000, period: 'week' }, wager: { valueCents: 20000, period: 'day' } },
    }),
  ];
  return [...players, ...inventTwins()];
}

/** One person with two accounts: they share a phone number and can be merged. */
function inventTwins(): Player[] {
  const tina = createPlayer({ username: 'tina@sandbox.test', about: 'has two accounts that can be merged' });
  const former = createPlayer({ username: 'tina.old@sandbox.test', about: "tina's other account" });
  former.profile.mobileNumber = tina.profile.mobileNumber;
  tina.identity = { matches: [former.globalId] };
  return [tina, former];
}
