import type { Bet } from '../betting/Bet';
import type { Round } from '../casino/Casino';
import type { Account } from '../player';
import type { World } from '../world';

/** Lowest first; `from` is in tier credits. */
export const TIERS = [
  { name: 'Gold', code: 'GLD', from: 0 },
  { name: 'Platinum', code: 'PLT', from: 5_000 },
  { name: 'Diamond', code: 'DIA', from: 15_000 },
  { name: 'Auren', code: 'ARX', from: 25_000 },
  { name: 'Virelle', code: 'VRL', from: 75_000 },
  { name: 'Zenith Crest', code: 'ZNT', from: 150_000 },
] as const;

export type Tier = (typeof TIERS)[number];

/** A sports bet earns a credit for each dollar, the casino one for each five. */
const CENTS_PER_CREDIT = { sports: 100, casino: 500 };

/** Fewer are not turned into bonus cash. */
const LEAST_CREDITS = 100;

interface Membership {
  tierCredits: number;
  /** What was staked in the casino beyond the last whole credit. */
  casinoRestCents: number;
}

export class CreditsRefused extends Error {}

/** The loyalty programme. Reward credits are a purse of the ledger; tier credits only ever grow. */
export class Loyalty {
  private members = new Map<Account, Membership>();
  private conversions = 0;

  constructor(private readonly world: Pick<World, 'bus' | 'ledger' | 'bets' | 'bonuses'>) {
    const { bus } = world;
    bus.on('bet.settled', (bet) => this.rewardBet(bet));
    bus.on('bet.cashedOut', (bet) => this.rewardBet(bet));
    bus.on('casino.round', (round) => this.rewardRound(round));
  }

  /** Joining twice changes nothing. */
  join(account: Account, tierCredits = 0): void {
    if (!this.members.has(account)) this.members.set(account, { tierCredits, casinoRestCents: 0 });
  }

  isMember = (account: Account): boolean => this.members.has(account);

  /** The number on the member's card. */
  cardNumber = ({ playerId }: Account): string => `7014${playerId}`;

  standing(account: Account): { tier: Tier; tierCredits: number } | undefined {
    const member = this.members.get(account);
    if (!member) return undefined;
    const tier = TIERS.findLast(({ from }) => member.tierCredits >= from)!;
    return { tier, tierCredits: member.tierCredits };
  }

  /** What the open bets will earn; not yet whole. */
  pendingCredits(account: Account): number {
    const open = this.world.bets.betsOf(account).filter(({ status, paidBy }) => status === 'open' && paidBy === 'cash');
    return open.reduce((credits, { stakeCents }) => credits + stakeCents / CENTS_PER_CREDIT.sports, 0);
  }

  /** Turns reward credits into casino bonus cash: a hundred are a dollar, so a credit is a cent. */
  convert(account: Account, credits: number): void {
    if (!this.isMember(account)) throw new CreditsRefused('Only members have reward credits');
    if (!Number.isSafeInteger(credits) || credits < LEAST_CREDITS) throw new CreditsRefused('This amount is too small');
    this.conversions += 1;
    this.world.ledger.post(account, {
      reference: `credits:conversion:${this.conversions}`,
      kind: 'transfer',
      cents: { credits: -credits, casinoBonus: credits },
    });
  }

  reset(): void {
    this.members = new Map();
    this.conversions = 0;
  }

  private rewardBet({ id, account, paidBy, stakeCents, status }: Bet): void {
    if (paidBy !== 'cash' || status === 'void') return;
    this.reward(account, Math.floor(stakeCents / CENTS_PER_CREDIT.sports), `bet:${id}:credits`);
  }

  private rewardRound({ id, account, stakeCents }: Round): void {
    const member = this.members.get(account);
    if (!member) return;
    const cents = member.casinoRestCents + stakeCents;
    member.casinoRestCents = cents % CENTS_PER_CREDIT.casino;
    this.reward(account, Math.floor(cents / CENTS_PER_CREDIT.casino), `round:${id}:credits`);
  }

  private reward(account: Account, credits: number, reference: string): void {
    const member = this.members.get(account);
    if (!member || credits === 0 || this.world.ledger.find(account, reference)) return;
    const { bonuses, ledger } = this.world;
    member.tierCredits += credits * bonuses.factorOf(account, 'tier');
    ledger.post(account, {
      reference,
      kind: 'reward',
      cents: { credits: credits * bonuses.factorOf(account, 'reward') },
    });
  }
}
