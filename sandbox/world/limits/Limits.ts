import type { Bus } from '../bus';
import { calendarPeriod, HOUR_MS, type CalendarPeriod, type Clock } from '../clock';
import type { Ledger } from '../ledger';
import { writeCents } from '../money';
import type { Account } from '../player';
import { sum } from '../sports/dice';
import type { PlayerSession } from '../world';
import { playedMs } from './playedMs';

declare module '../bus' {
  interface SandboxEvents {
    /** The player's hours for today are used up. */
    'session.timeIsUp': PlayerSession;
  }
}

export type LimitKind = 'deposit' | 'wager' | 'loss' | 'time';
/** "perwager" limits each single bet. */
export type LimitPeriod = CalendarPeriod | 'perwager';

interface Change {
  createdAt: number;
  effectiveAt: number;
}

export interface Limit {
  readonly kind: LimitKind;
  readonly period: LimitPeriod;
  /** Cents; hours for the time limit. */
  active?: Change & { value: number };
  /** A looser value, or null for none, which has to wait. */
  pending?: Change & { value: number | null; isConfirmed: boolean };
}

/** What held from a moment on. */
type LimitEvent = Pick<Limit, 'kind' | 'period'> & { at: number; value: number | null };

export type LimitValues<Value = number> = Partial<Record<LimitKind, Partial<Record<LimitPeriod, Value>>>>;

/** After this wait a player whose state asks for it can confirm a looser limit. */
const CONFIRMED_AFTER_MS = 24 * HOUR_MS;
/** The app gets the answer to what it has just sent, and its push session is up, before the session ends. */
const LAST_WORDS_MS = 5000;

const SPANS: Record<CalendarPeriod, string> = { daily: 'today', weekly: 'this week', monthly: 'this month' };

const TIME_ZONES: Record<string, string | undefined> = {
  'bq-ms': 'America/Chicago',
  'bq-nv': 'America/Los_Angeles',
  'bq-wa-ov': 'America/Los_Angeles',
  'bq-ca-ab': 'America/Edmonton',
};

/** What players allow themselves in each state. A tighter limit holds at once, a looser one only after its wait. */
export class Limits {
  private records = new Map<Account, Limit[]>();
  private events = new Map<Account, LimitEvent[]>();
  private past: PlayerSession[] = [];
  private readonly told = new WeakSet<PlayerSession>();
  private cancelCheck?: () => void;

  constructor(
    private readonly clock: Clock,
    private readonly ledger: Ledger,
    private readonly bus: Bus,
    private readonly running: () => Iterable<PlayerSession>,
  ) {}

  reset(): void {
    this.records.clear();
    this.events.clear();
    this.past = [];
    this.cancelCheck = undefined;
  }

  /** What the player chose before the world began. */
  open(account: Account): void {
    const { openingLimits = {}, looserLimits = {} } = account.player;
    const each = <Value>(
      values: LimitValues<Value>,
      change: (kind: LimitKind, period: LimitPeriod, v: Value) => void,
    ) =>
      Object.entries(values).forEach(([kind, periods]) =>
        Object.entries(periods).forEach(([period, value]) => change(kind as LimitKind, period as LimitPeriod, value)),
      );
    each(openingLimits, (kind, period, value) => this.change(account, kind, period, value));
    each(looserLimits, (kind, period, value) => this.wish(account, kind, period, value, 2 * CONFIRMED_AFTER_MS));
  }

  /** A change that the player asked for some time ago. */
  wish(account: Account, kind: LimitKind, period: LimitPeriod, value: number | null, agoMs: number): void {
    this.change(account, kind, period, value);
    const pending = this.of(account, kind).find((limit) => limit.period === period)?.pending;
    if (!pending) return;
    pending.createdAt -= agoMs;
    pending.effectiveAt = this.intervalOf(account, period, pending.createdAt).endsAt;
  }

  /** As they stand now: a change whose wait is over has taken effect. */
  of(account: Account, kind?: LimitKind): Limit[] {
    const limits = this.records.get(account) ?? [];
    for (const limit of limits) this.takeEffect(account, limit);
    return limits.filter((limit) => (!kind || limit.kind === kind) && (limit.active ?? limit.pending));
  }

  /** First and last millisecond of what a limit counts. */
  intervalOf(account: Account, period: LimitPeriod, now = this.clock.now()) {
    const zone = TIME_ZONES[account.universe] ?? 'America/New_York';
    return calendarPeriod(now, period === 'perwager' ? 'daily' : period, zone);
  }

  /** Null takes the limit away. */
  change(account: Account, kind: LimitKind, period: LimitPeriod, value: number | null): void {
    const limits = this.of(account);
    const known = limits.find((each) => each.kind === kind && each.period === period);
    const limit = known ?? { kind, period };
    this.records.set(account, known ? limits : [...limits, limit]);
    const createdAt = this.clock.now();
    if ((value ?? Infinity) > (limit.active?.value ?? Infinity)) {
      // Sent again, the same wish does not wait anew.
      if (limit.pending?.value === value) return;
      const effectiveAt = this.intervalOf(account, period).endsAt;
      limit.pending = { value, createdAt, effectiveAt, isConfirmed: !account.player.confirmsLooserLimits };
      return;
    }
    limit.pending = undefined;
    if (value === null || value === limit.active?.value) return;
    this.set(account, limit, { value, createdAt, effectiveAt: createdAt });
    if (kind === 'time') this.planCheck();
  }

  /** Looser limits that wait for the player's word. */
  toConfirm(account: Account, kind: LimitKind): (Limit & { pending: NonNullable<Limit['pending']> })[] {
    return this.of(account, kind).flatMap(({ pending, ...limit }) =>
      pending && !pending.isConfirmed && pending.createdAt + CONFIRMED_AFTER_MS <= this.clock.now()
        ? { ...limit, pending }
        : [],
    );
  }

  answer(account: Account, kind: LimitKind, isAccepted: boolean, periods: readonly string[]): void {
    for (const { period } of this.toConfirm(account, kind)) {
      const limit = this.of(account, kind).find((each) => each.period === period);
      if (!limit?.pending || !periods.includes(period)) continue;
      const effectiveAt = Math.max(limit.pending.effectiveAt, this.clock.now());
      limit.pending = isAccepted ? { ...limit.pending, effectiveAt, isConfirmed: true } : undefined;
    }
  }

  /** What held when, the newest last. */
  historyOf(account: Account): readonly LimitEvent[] {
    this.of(account);
    return (this.events.get(account) ?? []).toSorted((one, other) => one.at - other.at);
  }

  /** Counted over the running period, from the ledger. */
  usedCents(account: Account, kind: 'deposit' | 'wager' | 'loss', period: CalendarPeriod): number {
    const { startsAt } = this.intervalOf(account, period);
    const entries = this.ledger.entries(account).filter(({ at }) => at >= startsAt);
    const cash = (isCounted: (entry: (typeof entries)[number]) => boolean) =>
      sum(entries.filter(isCounted).map(({ cents }) => cents.cash ?? 0));
    if (kind === 'deposit') return cash((entry) => entry.kind === 'deposit');
    const stakes = -cash((entry) => entry.kind === 'stake');
    if (kind === 'wager') return stakes;
    const returned = cash(({ reference, kind: cause }) => cause === 'payout' || /^bet:.*:refund$/.test(reference));
    return Math.max(0, stakes - returned);
  }

  /** Why a deposit is too high. `heldCents` tells what is on its way since a moment, and not in the ledger yet. */
  depositProblem(account: Account, cents: number, heldCents: (since: number) => number): string | undefined {
    return this.problem(account, 'deposit', cents, (period) => heldCents(this.intervalOf(account, period).startsAt));
  }

  /** Why these bets, paid in cash, are too high; `bet` is the one that is too high by itself. */
  betProblems(account: Account, stakesCents: readonly number[]): { message: string; bet?: number }[] {
    const single = this.of(account, 'wager').find(({ period }) => period === 'perwager')?.active;
    const tooHigh = stakesCents.flatMap((cents, bet) =>
      single && cents > single.value
        ? { bet, message: `This bet is over your single wager limit of ${writeCents(single.value, account)}.` }
        : [],
    );
    const total = sum([...stakesCents]);
    const totals = (['wager', 'loss'] as const).flatMap((kind) => {
      const message = this.problem(account, kind, total);
      return message ? { message } : [];
    });
    return total > 0 ? [...tooHigh, ...totals] : [];
  }

  /** How long the player may stay logged in today. */
  timeLeftMs(account: Account): number {
    const limit = this.of(account, 'time')[0]?.active;
    if (!limit) return Infinity;
    const sessions = [...this.past, ...this.running()].filter((session) => session.account === account);
    const now = this.clock.now();
    return limit.value * HOUR_MS - playedMs(sessions, this.intervalOf(account, 'daily').startsAt, now);
  }

  sessionBegan(): void {
    this.planCheck();
  }

  sessionEnded(session: PlayerSession): void {
    this.past.push({ ...session, endedAt: this.clock.now() });
  }

  /** The limit with the least room decides. */
  private problem(
    account: Account,
    kind: 'deposit' | 'wager' | 'loss',
    cents: number,
    heldCents: (period: CalendarPeriod) => number = () => 0,
  ): string | undefined {
    const [least] = this.of(account, kind)
      .flatMap(({ period, active }) => {
        if (!active || period === 'perwager') return [];
        const left = active.value - this.usedCents(account, kind, period) - heldCents(period);
        return { period, value: active.value, left };
      })
      .sort((one, other) => one.left - other.left);
    if (!least || cents <= least.left) return undefined;
    const limit = `your ${least.period} ${kind} limit of ${writeCents(least.value, account)}`;
    if (least.left <= 0) return `You have reached ${limit}.`;
    const verb = { deposit: 'deposit', wager: 'bet', loss: 'stake' }[kind];
    return `This would take you over ${limit}. You can still ${verb} ${writeCents(least.left, account)} ${SPANS[least.period]}.`;
  }

  private set(account: Account, limit: Limit, { value, ...change }: Change & { value: number | null }): void {
    limit.active = value === null ? undefined : { value, ...change };
    const { kind, period } = limit;
    const event = { kind, period, value, at: change.effectiveAt };
    this.events.set(account, [...(this.events.get(account) ?? []), event]);
  }

  private takeEffect(account: Account, limit: Limit): void {
    const { pending } = limit;
    if (!pending?.isConfirmed || pending.effectiveAt > this.clock.now()) return;
    limit.pending = undefined;
    this.set(account, limit, pending);
  }

  /** Looks again when the first player's time is up. */
  private planCheck(): void {
    this.cancelCheck?.();
    const sessions = [...this.running()].filter((session) => !this.told.has(session));
    const next = Math.min(...sessions.map(({ account }) => this.timeLeftMs(account)));
    if (next === Infinity) return;
    this.cancelCheck = this.clock.after(Math.max(next, LAST_WORDS_MS), () => {
      for (const session of sessions) {
        if (this.timeLeftMs(session.account) > 0) continue;
        this.told.add(session);
        this.bus.emit('session.timeIsUp', session);
      }
      this.planCheck();
    });
  }
}
