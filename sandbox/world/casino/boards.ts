/*
 * Keeps the casino competitions and the points of the players who joined them. Each round on the
 * bus adds to the boards its account is a member of, and standings mix those points with rivals
 * computed from the clock when asked. Boards and members are linked by board id. There are no
 * boards until reset has run, so rounds before that count for nothing.
 */
import type { Bus } from '../bus';
import { type Clock, HOUR_MS } from '../clock';
import type { Account } from '../player';
import type { Round } from './Casino';

export interface Board {
  id: number;
  name: string;
  about: string;
  /** Points are what was staked, or what single rounds won. */
  counts: 'STAKE' | 'WIN';
  priority: number;
  startsAt: number;
  endsAt: number;
  rivals: number;
  /** Of the ranks from the first on, in cents. */
  prizesCents: readonly number[];
  gameId?: string;
  kind?: 'slots' | 'table' | 'live' | 'arcade';
  tier?: string;
  colors: readonly [string, string];
}

export interface Standing {
  rank: number;
  userName: string;
  points: number;
  isOwn: boolean;
}

const FIRST =
  'Ace Bella Coral Dusty Ember Finn Goldie Hazy Indy Jolly Kit Lucky Misty Nova Otis Penny Quinn Rio Sunny Tex';
const NAMES = FIRST.split(' ');

/**
 * Prizes fall as first divided by rank: 50,000 over 10 ranks gives 50,000, 25,000, 16,667 and so
 * on down to 5,000.
 */
const spread = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => Math.round(first / (index + 1)));

/** Casino competitions. Players rank by their rounds; invented rivals keep the table full and moving. */
export class Boards {
  private all: Board[] = [];
  /**
   * Points by account, under the board's id. An entry with 0 points still means the player has
   * joined.
   */
  private members = new Map<number, Map<Account, number>>();

  constructor(
    private readonly clock: Clock,
    bus: Bus,
  ) {
    bus.on('casino.round', (round) => this.count(round));
  }

  reset(): void {
    const now = this.clock.now();
    const day = 24 * HOUR_MS;
    // The rest is spread last, so whatever a board names replaces the default. Dates are relative
    // to the moment of the reset.
    const board = (id: number, name: string, about: string, rest: Partial<Board>): Board => ({
      id,
      name,
      about,
      counts: 'STAKE',
      priority: id,
      startsAt: now - day,
      endsAt: now + 2 * day,
      rivals: 40,
      prizesCents: spread(50_000, 10),
      colors: ['#1F6F4F', '#08251A'],
      ...rest,
    });
    this.members = new Map();
    this.all = [
      board(11, 'Weekend Warm-Up', 'Any slot counts, all weekend long.', { kind: 'slots', priority: 90 }),
      board(12, 'Reef Royale', 'For players of Lucky Reef.', {
        gameId: '101',
        rivals: 200,
        priority: 80,
        prizesCents: spread(250_000, 50),
        colors: ['#0E7C9B', '#052B45'],
      }),
      board(13, 'Big Win Battle', 'Your best win of the day counts.', {
        counts: 'WIN',
        priority: 70,
        endsAt: now + 5 * HOUR_MS,
        colors: ['#8F2FB8', '#2A0B45'],
      }),
      board(14, 'Table Masters', 'For players of the tables.', {
        kind: 'table',
        priority: 60,
        rivals: 25,
        colors: ['#A02835', '#2E0A10'],
      }),
      board(15, 'Platinum Club Race', 'A race among members from the Platinum tier up.', {
        tier: 'PLT',
        priority: 50,
        prizesCents: spread(1_000_000, 20),
        colors: ['#55616F', '#14181D'],
      }),
      board(16, 'Arcade Dash', 'Quick games, quick points.', {
        kind: 'arcade',
        priority: 40,
        colors: ['#C9702C', '#3D1C0A'],
      }),
      board(17, 'Last Week’s Slots Derby', 'It has ended. Thanks for playing!', {
        startsAt: now - 9 * day,
        endsAt: now - 2 * day,
        rivals: 120,
      }),
    ];
  }

  list = (): readonly Board[] => this.all;
  find = (id: number): Board | undefined => this.all.find((board) => board.id === id);
  /**
   * The end itself is already outside, which agrees with how rounds are counted.
   */
  hasEnded = (board: Board): boolean => board.endsAt <= this.clock.now();
  isMember = (board: Board, account: Account): boolean => this.members.get(board.id)?.has(account) ?? false;

  /** False when the player has joined already. */
  join(board: Board, account: Account, points = 0): boolean {
    // Joining again leaves the points already earned untouched.
    if (this.isMember(board, account)) return false;
    const members = this.members.get(board.id) ?? new Map<Account, number>();
    this.members.set(board.id, members.set(account, points));
    return true;
  }

  /** For tests: as many rivals, or points, as a case needs. */
  change(board: Board, change: Partial<Pick<Board, 'rivals' | 'endsAt' | 'tier'>>): void {
    // Changes the listed object in place; the next reset builds new boards and so drops it.
    Object.assign(board, change);
  }

  setPoints(board: Board, account: Account, points: number): void {
    // Also makes a member of an account that has not joined.
    this.members.set(board.id, (this.members.get(board.id) ?? new Map()).set(account, points));
  }

  /** Best first. A player without points has no rank yet. */
  standings(board: Board, account?: Account): Standing[] {
    // Time stops at the board's end, so rivals of an ended board no longer climb, and it is never
    // negative before the start.
    const hours = Math.max(0, (Math.min(this.clock.now(), board.endsAt) - board.startsAt) / HOUR_MS);
    // Rivals are a function of index, board id and hours, so they need no storage. After 24 hours
    // the first has 9,600 / 2 = 4,800 points and the second 9,600 / 3 + 6 = 3,206. The steps
    // through 20 names and 26 letters repeat a full name only from the 261st rival on.
    const rivals = Array.from({ length: board.rivals }, (_, index) => ({
      userName: `${NAMES[(index * 7 + board.id) % NAMES.length]} ${String.fromCharCode(65 + ((index * 11 + board.id) % 26))}`,
      points: Math.round((hours * 400) / (index + 2) + ((index * 13) % 7)),
      isOwn: false,
    }));
    const players = [...(this.members.get(board.id) ?? [])]
      .filter(([, points]) => points > 0)
      .map(([member, points]) => {
        const { firstName, lastName } = member.player.profile;
        return { userName: `${firstName} ${lastName.charAt(0)}`, points, isOwn: member === account };
      });
    // The sort is stable and rivals come first, so a player level with a rival ranks below. Equal
    // points still get different ranks.
    return [...rivals, ...players]
      .sort((one, other) => other.points - one.points)
      .map((entry, index) => ({ rank: index + 1, ...entry }));
  }

  private count({ account, game, stakeCents, winCents, at }: Round): void {
    for (const board of this.all) {
      const members = this.members.get(board.id);
      const known = members?.get(account);
      const isMeant = (!board.gameId || board.gameId === game.id) && (!board.kind || board.kind === game.kind);
      // Compared with undefined because a new member's 0 points must still be able to grow.
      if (!members || known === undefined || !isMeant || at >= board.endsAt) continue;
      // Stakes add up in whole units, rounded down per round: two rounds of 150 cents give 2
      // points, not 3. For wins only the best single round stands.
      members.set(
        account,
        board.counts === 'STAKE' ? known + Math.floor(stakeCents / 100) : Math.max(known, Math.floor(winCents / 100)),
      );
    }
  }
}
