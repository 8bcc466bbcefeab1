import type { CasinoState } from '@varantis/core-buildtime-config';
import type { Bus } from '../bus';
import { HOUR_MS, type Clock } from '../clock';
import type { Ledger } from '../ledger';
import { currencyOf } from '../money';
import type { Account } from '../player';
import { findGame, type Game } from './games';
import { Jackpots } from './Jackpots';
import { LiveTables } from './LiveTables';

/** Where the operator has a casino. */
export const CASINO_STATES: readonly string[] = Object.keys({
  ab: true,
  me: true,
  mi: true,
  nj: true,
  on: true,
  pa: true,
  wv: true,
} satisfies Record<CasinoState, true>);

/** One finished round of a game played for money. Ranks, points and wagering follow from these. */
export interface Round {
  id: string;
  account: Account;
  game: Game;
  stakeCents: number;
  winCents: number;
  at: number;
}

/** From this win on, a slot in the States reports it to the tax office and to the player. */
const REPORTED_CENTS = 200_000;
export const getsTaxForm = ({ account, game, winCents }: Round): boolean =>
  currencyOf(account) === 'USD' && game.kind === 'slots' && winCents >= REPORTED_CENTS;

declare module '../bus' {
  interface SandboxEvents {
    'casino.round': Round;
  }
}

/** A game that a player has open. Its page knows nothing but the id. */
export interface GameSession {
  id: string;
  account: Account;
  /** Of the login that opened it: it ends with that one. */
  loginId: string;
  game: Game;
  mode: 'real' | 'demo';
  openedAt: number;
  /** What the player has to play with in a demo. */
  demoCents: number;
}

/** How a win is spread: each row is a chance and what it pays, in stakes. */
const PAYS: Record<Game['volatility'], readonly (readonly [chance: number, factor: number])[]> = {
  low: [
    [0.02, 10],
    [0.12, 3],
    [0.38, 1],
  ],
  medium: [
    [0.008, 40],
    [0.06, 6],
    [0.27, 1],
  ],
  high: [
    [0.002, 200],
    [0.03, 12],
    [0.18, 1],
  ],
};

const DEMO_CENTS = 100_000;
const FREE_SPIN_CENTS = 20;

const FREE_SPINS_LAST_MS = 7 * 24 * HOUR_MS;

/** A round that costs nothing. */
export interface FreeSpin {
  valueCents: number;
  endsAt: number;
}

/** The casino's games. Their money moves in the ledger, like every other. */
export class Casino {
  private sessions = new Map<string, GameSession>();
  private rounds: Round[] = [];
  /** What each is worth on the reels, by player id and game. */
  private freeSpins = new Map<string, FreeSpin[]>();
  readonly jackpots: Jackpots;
  readonly liveTables: LiveTables;

  constructor(
    private readonly clock: Clock,
    private readonly ledger: Ledger,
    private readonly bus: Bus,
  ) {
    this.jackpots = new Jackpots(clock, bus);
    this.liveTables = new LiveTables(clock);
  }

  open(account: Account, loginId: string, game: Game, mode: GameSession['mode']): GameSession {
    const id = `game-${this.clock.now().toString(36)}-${this.sessions.size + 1}`;
    const session = { id, account, loginId, game, mode, openedAt: this.clock.now(), demoCents: DEMO_CENTS };
    this.sessions.set(id, session);
    return session;
  }

  session(id: string): GameSession | undefined {
    return this.sessions.get(id);
  }

  /** What the player can stake in this game right now. */
  balanceCents({ account, mode, demoCents }: GameSession): number {
    if (mode === 'demo') return demoCents;
    const { cash, casinoCommitted } = this.ledger.balanceCents(account);
    return cash + casinoCommitted;
  }

  grantFreeSpins({ playerId }: Account, gameId: string, count: number, valueCents = FREE_SPIN_CENTS): void {
    const key = `${playerId} ${gameId}`;
    const endsAt = this.clock.now() + FREE_SPINS_LAST_MS;
    const more = Array.from({ length: count }, () => ({ valueCents, endsAt }));
    this.freeSpins.set(key, [...(this.freeSpins.get(key) ?? []), ...more]);
  }

  takeFreeSpins = ({ playerId }: Account, gameId: string): void => void this.freeSpins.delete(`${playerId} ${gameId}`);

  /** Those that are left, the next to end first. */
  freeSpinsOf({ playerId }: Account, gameId: string): FreeSpin[] {
    return (this.freeSpins.get(`${playerId} ${gameId}`) ?? []).filter(({ endsAt }) => endsAt > this.clock.now());
  }

  freeSpinsIn = (account: Account, gameId: string): number => this.freeSpinsOf(account, gameId).length;

  /**
   * One round; the player's free spins go first. Whoever calls has asked `mayPlay`. `fixedWinCents` is
   * for tests. Throws `InsufficientFunds` when the money doesn't reach.
   */
  play(session: GameSession, betCents: number, fixedWinCents?: number): Round {
    const { account, game } = session;
    const id = `${game.id}-${this.rounds.length + 1}`;
    const freeCents = session.mode === 'real' ? this.nextFreeSpin(account, game.id)?.valueCents : undefined;
    const stakeCents = freeCents === undefined ? betCents : 0;
    const winCents = fixedWinCents ?? this.drawWinCents(game, freeCents ?? betCents);
    const round = { id, account, game, stakeCents, winCents, at: this.clock.now() };
    if (session.mode === 'demo') {
      session.demoCents = Math.max(0, session.demoCents - stakeCents) + winCents;
      return round;
    }
    const studio = game.supplier.toLowerCase().replace(/[^a-z0-9]/g, '');
    const reference = `round:${studio}:${id}`;
    if (freeCents === undefined) {
      // What a bonus has bound goes first: it can be played nowhere else.
      const bound = Math.min(stakeCents, this.ledger.balanceCents(account).casinoCommitted);
      const cents = bound > 0 ? { cash: bound - stakeCents, casinoCommitted: -bound } : { cash: -stakeCents };
      this.ledger.post(account, { reference: `${reference}:bet`, kind: 'stake', cents });
    }
    if (winCents > 0) {
      this.ledger.post(account, { reference: `${reference}:win`, kind: 'payout', cents: { cash: winCents } });
    }
    this.rounds.push(round);
    this.bus.emit('casino.round', round);
    return round;
  }

  /** Oldest first. */
  roundsOf(account: Account): Round[] {
    return this.rounds.filter((round) => round.account === account);
  }

  /** For tests and switches: a round without an open game. */
  playFor(account: Account, gameId: string, stakeCents: number, winCents?: number): Round | undefined {
    const game = findGame(gameId);
    return game && this.play(this.open(account, 'switch', game, 'real'), stakeCents, winCents);
  }

  private nextFreeSpin(account: Account, gameId: string): FreeSpin | undefined {
    const [first, ...others] = this.freeSpinsOf(account, gameId);
    this.freeSpins.set(`${account.playerId} ${gameId}`, others);
    return first;
  }

  reset(): void {
    this.sessions = new Map();
    this.rounds = [];
    this.freeSpins = new Map();
    this.jackpots.reset();
    this.liveTables.reset();
  }

  private drawWinCents({ id, volatility, returnToPlayer }: Game, stakeCents: number): number {
    const draw = this.clock.chance(`casino:${id}`);
    let reached = 0;
    const pays = PAYS[volatility];
    const sum = pays.reduce((total, [chance, factor]) => total + chance * factor, 0);
    for (const [chance, factor] of pays) {
      reached += chance;
      if (draw < reached) return Math.round((stakeCents * factor * returnToPlayer) / sum);
    }
    return 0;
  }
}
