import type { Bus } from './bus';
import type { Clock } from './clock';
import type { Account } from './player';

declare module './bus' {
  interface SandboxEvents {
    'ledger.posted': LedgerEntry;
  }
}

const PURSES = ['cash', 'heldCash', 'bonus', 'credits', 'casinoBonus', 'casinoCommitted'] as const;

/**
 * "heldCash" is the player's, but can't be staked. "bonus" pays sports bets, "casinoBonus" casino games.
 * "casinoCommitted" is a deposit that a casino bonus has bound: it can only be staked in the casino.
 */
export type Purse = (typeof PURSES)[number];

export interface Posting {
  /** Names the cause, such as "bet:<id>:stake". Within an account it counts once. */
  reference: string;
  kind: 'deposit' | 'withdrawal' | 'stake' | 'payout' | 'refund' | 'reward' | 'transfer' | 'adjustment';
  /** What each purse gains or, below zero, loses. All of it moves, or nothing does. */
  cents: Readonly<Partial<Record<Purse, number>>>;
}

export interface LedgerEntry extends Readonly<Posting> {
  readonly id: number;
  readonly playerId: string;
  readonly universe: string;
  readonly at: number;
}

export class InsufficientFunds extends Error {
  constructor(readonly purse: Purse) {
    super(`There is not enough in "${purse}"`);
  }
}

/** The only way to move money. Balances are sums of entries, and an entry never changes. */
export class Ledger {
  private all: LedgerEntry[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly bus: Bus,
  ) {}

  /** A repeated reference moves nothing and returns the first entry. No purse goes below zero. */
  post(account: Account, { reference, kind, cents }: Posting): LedgerEntry {
    const first = this.find(account, reference);
    if (first) return first;

    const balances = this.balanceCents(account);
    for (const purse of PURSES) {
      if (!(purse in cents)) continue;
      const amount = cents[purse];
      if (amount === undefined || !Number.isSafeInteger(amount)) throw new RangeError(`${amount} is not whole cents`);
      if (balances[purse] + amount < 0) throw new InsufficientFunds(purse);
    }
    const entry = Object.freeze({
      id: this.all.length + 1,
      playerId: account.playerId,
      universe: account.universe,
      at: this.clock.now(),
      reference,
      kind,
      cents: Object.freeze({ ...cents }),
    });
    this.all.push(entry);
    this.bus.emit('ledger.posted', entry);
    return entry;
  }

  /** A correction by hand. */
  adjustCash(account: Account, amountCents: number, reference = `adjustment:${this.all.length + 1}`): LedgerEntry {
    return this.post(account, { reference, kind: 'adjustment', cents: { cash: amountCents } });
  }

  find(account: Account, reference: string): LedgerEntry | undefined {
    return this.entries(account).find((entry) => entry.reference === reference);
  }

  /** Oldest first. */
  entries(...accounts: Account[]): LedgerEntry[] {
    return this.all.filter((entry) => accounts.some(({ playerId }) => playerId === entry.playerId));
  }

  balanceCents(account: Account): Record<Purse, number> {
    const balances = { cash: 0, heldCash: 0, bonus: 0, credits: 0, casinoBonus: 0, casinoCommitted: 0 };
    for (const { cents } of this.entries(account)) for (const purse of PURSES) balances[purse] += cents[purse] ?? 0;
    return balances;
  }

  reset(): void {
    this.all = [];
  }
}
