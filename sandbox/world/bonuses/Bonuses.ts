import { HOUR_MS, type Clock } from '../clock';
import type { Ledger } from '../ledger';
import type { Bus } from '../bus';
import type { Account } from '../player';
import type { Home } from '../homes';
import { DAYS_TO_CLAIM, findWelcomeOffer, stateOf } from './welcomeOffers';

/** A stake that the operator pays. Its money waits in the purse "bonus". */
export interface FreeBet {
  id: string;
  amountCents: number;
  couponCode: string;
  campaignId: string;
  expiresAt: number;
  isUsed: boolean;
}

/** Raises the profit of a bet or, as a reset, gives back the stake of a lost one as a free bet. */
export interface Boost {
  id: string;
  campaignId: string;
  name: string;
  about: string;
  tokenType: 'profit-boost' | 'tiered-profit-boost' | 'BetReset';
  /** From how many legs on it gives how much: 0.25 is a quarter of the profit. */
  steps: readonly (readonly [fromLegs: number, percentage: number])[];
  /** Only so much of the stake is boosted. */
  maxStakeCents: number;
  maxExtraCents: number;
  /** For these matches only, the next ones of a league when it was granted. */
  matches?: { leagueId: string; count: number };
  grantedAt: number;
  endsAt: number;
  usesLeft: number;
}

/** While it lasts, settled bets earn so many times the credits. */
export interface Multiplier {
  id: string;
  campaignId: string;
  kind: 'reward' | 'tier';
  factor: number;
  endsAt: number;
}

type Campaign = Omit<Boost, 'id' | 'grantedAt' | 'endsAt' | 'usesLeft'>;

export const BOOSTS = {
  profit: {
    campaignId: 'profit-boost-25',
    name: '25% Profit Boost',
    about: 'Adds 25% to the profit of any one bet. Up to $50 of the stake is boosted.',
    tokenType: 'profit-boost',
    steps: [[1, 0.25]],
    maxStakeCents: 5_000,
    maxExtraCents: 25_000,
  },
  tiered: {
    campaignId: 'parlay-escalator',
    name: 'Parlay Escalator',
    about: 'The more legs, the higher the boost: 10% for three legs, up to 50% for seven or more.',
    tokenType: 'tiered-profit-boost',
    steps: [
      [3, 0.1],
      [4, 0.2],
      [5, 0.3],
      [6, 0.4],
      [7, 0.5],
    ],
    maxStakeCents: 2_500,
    maxExtraCents: 50_000,
  },
  gridiron: {
    campaignId: 'gridiron-kickoff',
    name: '50% Gridiron Boost',
    about: 'Adds 50% to the profit of a bet on the next match of the Pro Gridiron League.',
    tokenType: 'profit-boost',
    steps: [[1, 0.5]],
    maxStakeCents: 2_500,
    maxExtraCents: 25_000,
    matches: { leagueId: 'pro-football', count: 1 },
  },
  hoops: {
    campaignId: 'hoops-week',
    name: '30% Hoops Boost',
    about: 'Adds 30% to the profit of a bet on the next seven matches of Continental Basketball.',
    tokenType: 'profit-boost',
    steps: [[1, 0.3]],
    maxStakeCents: 5_000,
    maxExtraCents: 25_000,
    matches: { leagueId: 'pro-basketball', count: 7 },
  },
  reset: {
    campaignId: 'second-chance',
    name: 'Second Chance Bet Reset',
    about: 'If your bet loses, you get your stake back as a Bonus Bet, up to $25.',
    tokenType: 'BetReset',
    steps: [[1, 0]],
    maxStakeCents: 2_500,
    maxExtraCents: 0,
  },
} satisfies Record<string, Campaign>;

/** What an account starts with beside its money. */
export interface OpeningRewards {
  freeBetsCents?: number[];
  /** A free bet on its last day. */
  lastDayFreeBetCents?: number;
  boosts?: (keyof typeof BOOSTS)[];
  multipliers?: Multiplier['kind'][];
  /** 100 are worth a dollar. */
  credits?: number;
}

const LASTS_MS = 7 * 24 * HOUR_MS;

/** The welcome offer that an account was opened with. It goes with the first bet, or in a casino game, after a deposit. */
interface WelcomeClaim {
  code: string;
  claimedAt: number;
  endsAt: number;
  hasBet: boolean;
}

/** The free bets and boosts of each account. Reward credits are a purse of the ledger. */
export class Bonuses {
  private freeBets = new Map<Account, FreeBet[]>();
  private boosts = new Map<Account, Boost[]>();
  private multipliers = new Map<Account, Multiplier[]>();
  private welcomeClaims = new Map<Account, WelcomeClaim>();

  constructor(
    private readonly clock: Clock,
    private readonly ledger: Ledger,
    bus: Bus,
    private readonly home: () => Home,
  ) {
    bus.on('bet.placed', ({ account, paidBy, boost }) => this.endWelcomeOffer(account, paidBy === 'cash' && !boost));
    bus.on('casino.round', ({ account, stakeCents }) => {
      if (stakeCents > 0 && home().isCasino) this.endWelcomeOffer(account, true);
    });
  }

  /** Those that can be staked, the next to expire first. */
  freeBetsOf(account: Account): FreeBet[] {
    const isUsable = ({ isUsed, expiresAt }: FreeBet) => !isUsed && expiresAt > this.clock.now();
    return (this.freeBets.get(account) ?? []).filter(isUsable).sort((one, other) => one.expiresAt - other.expiresAt);
  }

  boostsOf(account: Account): Boost[] {
    const isUsable = ({ usesLeft, endsAt }: Boost) => usesLeft > 0 && endsAt > this.clock.now();
    return (this.boosts.get(account) ?? []).filter(isUsable);
  }

  grantFreeBet(account: Account, amountCents: number, lastsMs = LASTS_MS): FreeBet {
    const owned = this.freeBets.get(account) ?? [];
    const number = owned.length + 1;
    const freeBet = {
      id: `free-bet-${account.playerId}-${number}`,
      amountCents,
      couponCode: `FREEBET${number}`,
      campaignId: 'free-bets',
      expiresAt: this.clock.now() + lastsMs,
      isUsed: false,
    };
    this.ledger.post(account, { reference: freeBet.id, kind: 'reward', cents: { bonus: amountCents } });
    this.freeBets.set(account, [...owned, freeBet]);
    return freeBet;
  }

  /** After a bet that was void. */
  giveBack(account: Account, freeBetId: string | undefined): void {
    const freeBet = this.freeBets.get(account)?.find(({ id }) => id === freeBetId);
    if (freeBet) freeBet.isUsed = false;
  }

  grantBoost(account: Account, kind: keyof typeof BOOSTS, uses = 1): Boost {
    const owned = this.boosts.get(account) ?? [];
    const now = this.clock.now();
    const id = `boost-${account.playerId}-${owned.length + 1}`;
    const boost: Boost = { ...BOOSTS[kind], id, grantedAt: now, endsAt: now + LASTS_MS, usesLeft: uses };
    this.boosts.set(account, [...owned, boost]);
    return boost;
  }

  multipliersOf(account: Account): Multiplier[] {
    return (this.multipliers.get(account) ?? []).filter(({ endsAt }) => endsAt > this.clock.now());
  }

  /** How many times the usual credits a bet earns now. */
  factorOf(account: Account, kind: Multiplier['kind']): number {
    return Math.max(1, ...this.multipliersOf(account).flatMap((one) => (one.kind === kind ? one.factor : [])));
  }

  grantMultiplier(account: Account, kind: Multiplier['kind'], factor = 2): Multiplier {
    const owned = this.multipliers.get(account) ?? [];
    const id = `multiplier-${account.playerId}-${owned.length + 1}`;
    const multiplier = {
      id,
      campaignId: `${kind}-credits-x${factor}`,
      kind,
      factor,
      endsAt: this.clock.now() + LASTS_MS,
    };
    this.multipliers.set(account, [...owned, multiplier]);
    return multiplier;
  }

  grantCredits(account: Account, credits: number): void {
    const reference = `credits:${this.ledger.entries(account).length}`;
    this.ledger.post(account, { reference, kind: 'reward', cents: { credits } });
  }

  open(account: Account, rewards: OpeningRewards): void {
    const { freeBetsCents = [], lastDayFreeBetCents, boosts = [], multipliers = [], credits = 0 } = rewards;
    for (const amountCents of freeBetsCents) this.grantFreeBet(account, amountCents);
    if (lastDayFreeBetCents) this.grantFreeBet(account, lastDayFreeBetCents, 23 * HOUR_MS);
    for (const kind of boosts) this.grantBoost(account, kind, 5);
    for (const kind of multipliers) this.grantMultiplier(account, kind);
    if (credits > 0) this.grantCredits(account, credits);
  }

  /** An account has one welcome offer; asked again for it, nothing changes. */
  claimWelcomeOffer(account: Account, code: string): 'claimed' | 'refused' {
    const claimed = this.welcomeClaims.get(account);
    if (claimed) return claimed.code === code.toUpperCase() ? 'claimed' : 'refused';
    const offer = findWelcomeOffer(code, stateOf(account), this.home());
    if (!offer || offer.hasEnded) return 'refused';
    const claimedAt = this.clock.now();
    const endsAt = claimedAt + DAYS_TO_CLAIM * 24 * HOUR_MS;
    this.welcomeClaims.set(account, { code: code.toUpperCase(), claimedAt, endsAt, hasBet: false });
    return 'claimed';
  }

  welcomeClaimOf(account: Account): WelcomeClaim | undefined {
    return this.welcomeClaims.get(account);
  }

  hasDeposited(account: Account): boolean {
    return this.ledger.entries(account).some(({ kind }) => kind === 'deposit');
  }

  /** A first bet with another bonus, or without a deposit, earns nothing, and there is no second chance. */
  private endWelcomeOffer(account: Account, isPlainBet: boolean): void {
    const claim = this.welcomeClaims.get(account);
    if (!claim || claim.hasBet) return;
    claim.hasBet = true;
    if (!isPlainBet || !this.hasDeposited(account) || this.clock.now() > claim.endsAt) return;
    this.open(account, findWelcomeOffer(claim.code, stateOf(account), this.home())?.rewards ?? {});
  }

  reset(): void {
    this.welcomeClaims = new Map();
    this.freeBets = new Map();
    this.boosts = new Map();
    this.multipliers = new Map();
  }
}
