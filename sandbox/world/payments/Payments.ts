import { HOUR_MS, MINUTE_MS, type Clock } from '../clock';
import { InsufficientFunds, type Ledger } from '../ledger';
import type { Limits } from '../limits/Limits';
import type { Account } from '../player';
import { sum } from '../sports/dice';
import { createProfile, type PaymentProfile, type SavedOption } from './profiles';

export type DepositStatus = 'approved' | 'pending' | 'declined';

/** How the player's next payment goes, where it is not to go well. */
interface NextPayment {
  deposit?: DepositStatus;
  withdrawal?: 'rejected' | 'requiresMfa';
  refund?: 'declined';
}

type SavedWith = Omit<SavedOption, 'id' | 'identifier' | 'hiddenReasons'>;

export interface Deposit {
  reference: string;
  cents: number;
  method: string;
  status: DepositStatus;
  at: number;
  /** While the player is on the provider's page, nothing has moved. */
  isAwaitingProvider: boolean;
  description: string;
  /** Whether the player can have it sent back. */
  isRefundable: boolean;
  isRefunded: boolean;
  /** What the player saves with it, once it isn't declined. */
  save?: SavedWith;
  /** The key of the last refund that was declined. */
  declinedRefund?: string;
}

export interface Withdrawal {
  reference: string;
  cents: number;
  option?: SavedOption;
  at: number;
  stage: 'REQUESTED' | 'IN_REVIEW' | 'PROCESSING';
  canCancel: boolean;
}

/** How the service said no. */
export interface PaymentRefusal {
  status: number;
  code: string;
  message: string;
  title?: string;
}

interface Wallet extends PaymentProfile {
  deposits: Deposit[];
  /** Those on their way. */
  withdrawals: Withdrawal[];
  endedWithdrawals: (Withdrawal & { end: 'rejected' | 'cancelled' })[];
  /** By their references: what was refused before it became a payment, and the codes that withdrawals wait for. */
  refusals: Map<string, PaymentRefusal>;
  heldFor: Map<string, string>;
  next: NextPayment;
  lock: { isOn: boolean; setAt?: number };
  /** When each payment was begun, by its reference. */
  orders: Map<string, number>;
}

/** The player took longer than this over a payment. */
export const ORDER_MS = 15 * MINUTE_MS;

/** How long a payment that the player has put off is on its way. */
const PUT_OFF_MS = 2 * MINUTE_MS;

/** A reference stands for one payment: another amount or method under it is refused. */
export class ReferenceTaken extends Error {}

/** The player allows themselves less. The message says what is left. */
export class OverLimit extends Error {}

interface DepositOrder {
  reference: string;
  cents: number;
  method: string;
  description: string;
  /** The bank says no, whatever the switches say. */
  isDeclined?: boolean;
  /** The provider has a page on which the player approves the payment. */
  hasPage: boolean;
  save?: SavedWith;
}

/** The payment service's rules. All money moves through the ledger. */
export class Payments {
  private wallets = new Map<Account, Wallet>();

  constructor(
    private readonly clock: Clock,
    private readonly ledger: Ledger,
    private readonly limits: Limits,
  ) {}

  reset(): void {
    this.wallets.clear();
  }

  of(account: Account): Wallet {
    let wallet = this.wallets.get(account);
    if (!wallet) {
      const profile = createProfile(account.player);
      wallet = {
        ...profile,
        deposits: [],
        withdrawals: [],
        endedWithdrawals: [],
        refusals: new Map(),
        heldFor: new Map(),
        next: {},
        lock: { isOn: false },
        orders: new Map(),
      };
      this.wallets.set(account, wallet);
      for (const [index, { method, description, cents, daysAgo }] of profile.refundableCents.entries()) {
        wallet.deposits.push({
          reference: `${account.playerId}-earlier-${index + 1}`,
          cents,
          method,
          description,
          status: 'approved',
          at: this.clock.now() - daysAgo * 24 * HOUR_MS,
          isAwaitingProvider: false,
          isRefundable: true,
          isRefunded: false,
        });
      }
      if (account.player.hasPastYears) this.recallDeposits(account, 24, 720);
    }
    return wallet;
  }

  /** Deposits from before the world began, spread over its last days. Their money is in the opening balance. */
  recallDeposits(account: Account, count: number, days = 30): void {
    const { deposits } = this.of(account);
    const stepMs = (days * 24 * HOUR_MS) / (count + 1);
    for (let index = count; index > 0; index -= 1) {
      deposits.push({
        reference: `${account.playerId}-past-${index}`,
        cents: 1000 + 500 * (index % 9),
        method: 'Cards',
        description: 'Visa ending in 4242',
        status: 'approved',
        at: Math.round(this.clock.now() - index * stepMs),
        isAwaitingProvider: false,
        isRefundable: false,
        isRefunded: false,
      });
    }
  }

  /** Names the player's next payment. */
  openOrder(account: Account, kind: 'deposit' | 'withdrawal'): string {
    const { orders } = this.of(account);
    const reference = `${kind}-${account.playerId}-${orders.size + 1}`;
    orders.set(reference, this.clock.now());
    return reference;
  }

  /** A repeated reference gives the first deposit, also when that one was declined. */
  deposit(account: Account, order: DepositOrder): Deposit {
    const wallet = this.of(account);
    const { reference, cents, method } = order;
    const first = wallet.deposits.find((each) => each.reference === reference);
    if (first) {
      if (first.cents !== cents || first.method !== method) throw new ReferenceTaken();
      return first;
    }
    const problem = this.limitProblem(account, cents);
    if (problem) throw new OverLimit(problem);
    const status = order.isDeclined ? 'declined' : (wallet.next.deposit ?? 'approved');
    delete wallet.next.deposit;
    const deposit: Deposit = {
      reference,
      cents,
      method,
      description: order.description,
      status: order.hasPage ? 'pending' : status,
      at: this.clock.now(),
      isAwaitingProvider: order.hasPage,
      isRefundable: false,
      isRefunded: false,
      save: order.save,
    };
    wallet.deposits.push(deposit);
    if (!order.hasPage) this.conclude(account, deposit);
    return deposit;
  }

  /** Why the player's own limits forbid a deposit. What waits for a provider counts as paid in. */
  limitProblem(account: Account, cents: number, settling?: Deposit): string | undefined {
    const waiting = this.of(account).deposits.filter((each) => each.status === 'pending' && each !== settling);
    return this.limits.depositProblem(account, cents, (since) =>
      sum(waiting.filter(({ at }) => at >= since).map((each) => each.cents)),
    );
  }

  /** The player has decided on the provider's page. Says no more than once what it says first. */
  settle(account: Account, reference: string, status: DepositStatus): Deposit | undefined {
    const deposit = this.of(account).deposits.find((each) => each.reference === reference && each.isAwaitingProvider);
    if (!deposit) return undefined;
    deposit.isAwaitingProvider = false;
    // The limit may have been lowered while the player was on that page.
    const isOverLimit = status !== 'declined' && this.limitProblem(account, deposit.cents, deposit) !== undefined;
    deposit.status = isOverLimit ? 'declined' : status;
    this.conclude(account, deposit);
    return deposit;
  }

  /** The player has left the provider's page. False when they had decided there. */
  cancelDeposit(account: Account, reference: string): boolean {
    return this.settle(account, reference, 'declined') !== undefined;
  }

  private conclude(account: Account, deposit: Deposit): void {
    const { reference, cents, status, save } = deposit;
    if (status === 'declined') return;
    if (save) this.save(account, save);
    if (status === 'pending') {
      this.clock.after(PUT_OFF_MS, () => {
        deposit.status = 'approved';
        this.conclude(account, deposit);
      });
      return;
    }
    this.ledger.post(account, { reference: `payment:${reference}`, kind: 'deposit', cents: { cash: cents } });
  }

  private save(account: Account, option: SavedWith): SavedOption {
    const { options } = this.of(account);
    const known = options.find(({ method, label }) => method === option.method && label === option.label);
    if (known) return known;
    const number = `${account.player.globalId.slice(-4)}-n${options.length + 1}`;
    const saved = { ...option, id: `upo-${number}`, identifier: `token-${number}`, hiddenReasons: [] };
    options.push(saved);
    return saved;
  }

  linkBank(account: Account, label = 'Capitol Trust **6789'): SavedOption {
    return this.save(account, { method: 'Online Banking', label });
  }

  /** A repeated reference gives the first withdrawal. */
  withdraw(account: Account, reference: string, cents: number, instrument: string): Withdrawal | 'rejected' {
    const wallet = this.of(account);
    const first = wallet.withdrawals.find((each) => each.reference === reference);
    if (first) return first;
    const ended = wallet.endedWithdrawals.find((each) => each.reference === reference);
    if (ended) return ended.end === 'rejected' ? 'rejected' : ended;
    const isRejected = wallet.next.withdrawal === 'rejected';
    delete wallet.next.withdrawal;
    const option = wallet.options.find(({ id, identifier }) => id === instrument || identifier === instrument);
    const withdrawal: Withdrawal = {
      reference,
      cents,
      option,
      at: this.clock.now(),
      stage: 'REQUESTED',
      canCancel: true,
    };
    if (isRejected || !wallet.canWithdraw || !this.payOut(account, withdrawal)) {
      wallet.endedWithdrawals.push({ ...withdrawal, end: 'rejected' });
      return 'rejected';
    }
    wallet.withdrawals.push(withdrawal);
    return withdrawal;
  }

  /** False when the balance is too low. */
  private payOut(account: Account, { reference, cents }: Withdrawal): boolean {
    try {
      this.ledger.post(account, { reference: `payment:${reference}`, kind: 'withdrawal', cents: { cash: -cents } });
      return true;
    } catch (error) {
      if (error instanceof InsufficientFunds) return false;
      throw error;
    }
  }

  /** The money returns to the balance. False when it is too late, or the player has locked it. */
  cancelWithdrawal(account: Account, reference: string): boolean {
    const wallet = this.of(account);
    const withdrawal = wallet.withdrawals.find((each) => each.reference === reference);
    if (!withdrawal?.canCancel || wallet.lock.isOn) return false;
    wallet.withdrawals = wallet.withdrawals.filter((each) => each !== withdrawal);
    wallet.endedWithdrawals.push({ ...withdrawal, end: 'cancelled' });
    this.ledger.post(account, {
      reference: `payment:${reference}:cancelled`,
      kind: 'withdrawal',
      cents: { cash: withdrawal.cents },
    });
    return true;
  }

  refundable(account: Account): Deposit[] {
    return this.of(account).deposits.filter(({ isRefundable, isRefunded }) => isRefundable && !isRefunded);
  }

  /** Sends a deposit back to where it came from. Undefined when there is none under this reference. */
  refund(account: Account, reference: string, key?: string): { deposit: Deposit; isApproved: boolean } | undefined {
    const wallet = this.of(account);
    const deposit = wallet.deposits.find((each) => each.reference === reference && each.isRefundable);
    if (!deposit) return undefined;
    if (deposit.isRefunded) return { deposit, isApproved: true };
    const decline = () => {
      deposit.declinedRefund = key;
      return { deposit, isApproved: false };
    };
    const isDeclined = wallet.next.refund === 'declined';
    delete wallet.next.refund;
    if (isDeclined) return decline();
    try {
      const cents = { cash: -deposit.cents };
      this.ledger.post(account, { reference: `payment:${reference}:refunded`, kind: 'refund', cents });
    } catch (error) {
      if (error instanceof InsufficientFunds) return decline();
      throw error;
    }
    deposit.isRefunded = true;
    return { deposit, isApproved: true };
  }
}
