import { HOUR_MS } from '../clock';
import type { Account, Player } from '../player';
import type { World } from '../world';

/** What a friend does, in this order, until both are awarded. */
const STEPS = ['Sign Up', 'First Deposit', 'First Bet'] as const;
const CASINO_STEPS = ['Sign Up', 'First Deposit', 'First Game'] as const;

export const AWARD_CENTS = 2_500;
const DAY_MS = 24 * HOUR_MS;
const LASTS_MS = 30 * DAY_MS;

export interface Referral {
  by: Account;
  friend: Pick<Player['profile'], 'firstName' | 'lastName'>;
  /** Nobody, for friends from before the world began. */
  account?: Account;
  /** When each step was done. */
  doneAt: (number | undefined)[];
  expiresAt: number;
  awardedAt?: number;
  /** Why it can't go on. */
  problem?: 'Ineligible' | 'Error';
}

/**
 * Who invited whom. Both are awarded once the friend has signed up, paid in and placed a bet: with a free bet, or in
 * a casino with bonus money for its games.
 */
export class Referrals {
  private referrals: Referral[] = [];
  private codes = new Map<string, Account>();

  constructor(private readonly world: World) {
    const { bus } = world;
    bus.on('ledger.posted', ({ playerId, kind }) => {
      if (kind === 'deposit') this.advance(playerId, 1);
    });
    bus.on('bet.placed', ({ account, paidBy }) => {
      if (paidBy === 'cash') this.advance(account.playerId, 2);
    });
    bus.on('casino.round', ({ account, stakeCents }) => {
      if (stakeCents > 0 && world.home().isCasino) this.advance(account.playerId, 2);
    });
  }

  get steps(): readonly string[] {
    return this.world.home().isCasino ? CASINO_STEPS : STEPS;
  }

  /** The code is the same whenever it is asked for. */
  codeOf(account: Account): string {
    const known = [...this.codes].find(([, owner]) => owner === account);
    if (known) return known[0];
    const name = account.player.profile.firstName
      .toUpperCase()
      .replace(/[^A-Z]/g, '')
      .slice(0, 4)
      .padEnd(4, 'X');
    let year = 2026;
    while (this.codes.has(`RAF-${name}${year}`)) year += 1;
    const code = `RAF-${name}${year}`;
    this.codes.set(code, account);
    return code;
  }

  ownerOf(code: string): Account | undefined {
    return this.codes.get(code.toUpperCase());
  }

  /** Oldest first. */
  madeBy(account: Account): Referral[] {
    return this.referrals.filter(({ by }) => by === account);
  }

  /** The one through which a player came. */
  of(account: Account): Referral | undefined {
    return this.referrals.find((referral) => referral.account === account);
  }

  /** A newcomer brings a friend's code. An unknown one changes nothing. */
  join(code: string, account: Account): void {
    const by = this.ownerOf(code);
    if (!by || by === account || this.of(account)) return;
    const now = this.world.clock.now();
    const { firstName, lastName } = account.player.profile;
    this.referrals.push({ by, account, friend: { firstName, lastName }, doneAt: [now], expiresAt: now + LASTS_MS });
  }

  /** Friends from before the world began, one in each state that a referral can be in. */
  recallFriends(by: Account): void {
    const now = this.world.clock.now();
    const day = (days: number) => now + days * DAY_MS;
    const friend = (name: string, rest: Pick<Referral, 'doneAt' | 'expiresAt'> & Partial<Referral>) => {
      const [firstName = '', lastName = ''] = name.split(' ');
      this.referrals.push({ by, friend: { firstName, lastName }, ...rest });
    };
    friend('Nora Whitfield', { doneAt: [day(-12), day(-11)], expiresAt: day(5) });
    friend('Marcus Bell', { doneAt: [day(-20), day(-19), day(-18)], expiresAt: day(10), awardedAt: day(-18) });
    friend('Priya Raman', { doneAt: [], expiresAt: day(24) });
    friend('Dale Hutchins', { doneAt: [day(-34)], expiresAt: day(-4) });
    friend('Theo Lindgren', { doneAt: [day(-8)], expiresAt: day(22), problem: 'Ineligible' });
    friend('Carla Mendez', { doneAt: [day(-6), day(-6)], expiresAt: day(1), problem: 'Error' });
  }

  reset(): void {
    this.referrals = [];
    this.codes = new Map();
  }

  private advance(playerId: string, step: number): void {
    const referral = this.referrals.find(({ account }) => account?.playerId === playerId);
    const now = this.world.clock.now();
    if (!referral?.account || referral.awardedAt || referral.problem || referral.expiresAt <= now) return;
    referral.doneAt[step] ??= now;
    if (!this.steps.every((_, index) => referral.doneAt[index])) return;
    referral.awardedAt = now;
    for (const one of [referral.by, referral.account]) this.award(one, `referral:${playerId}`);
  }

  private award(account: Account, reference: string): void {
    const { home, ledger, bonuses } = this.world;
    if (!home().isCasino) bonuses.grantFreeBet(account, AWARD_CENTS);
    else ledger.post(account, { reference, kind: 'reward', cents: { casinoBonus: AWARD_CENTS } });
  }
}
