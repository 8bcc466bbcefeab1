/*
 * Derives the state of the live tables afresh on every call, from the clock, a fixed list of
 * seats, dealers and hours, and the dice keyed by game and time slot. The only thing stored is a
 * set of overrides by game id, which win over the derived values until a reset clears them.
 */
import { type Clock, HOUR_MS, MINUTE_MS } from '../clock';
import { Dice } from '../sports/dice';
import { type Game, GAMES } from './games';

/** In UTC: [from, to]. A window may pass midnight. */
type Window = readonly [from: string, to: string];

interface Table {
  /** 0: as many as like may join. */
  seats: number;
  dealers: readonly string[];
  hours?: { type: 'Bounded' | 'Schedule'; window: Window };
}

/**
 * Keyed by the game's name, not its id. A live game whose name has no entry here falls back to an
 * unlimited table that is open all day with a single dealer.
 */
const TABLES: Record<string, Table> = {
  'Live Blackjack A': { seats: 7, dealers: ['Marisol', 'Dorian', 'Anneke'] },
  'Live Blackjack VIP': {
    seats: 7,
    dealers: ['Leopold', 'Sanna'],
    hours: { type: 'Bounded', window: ['16:00', '09:00'] },
  },
  'Live Roulette': { seats: 0, dealers: ['Ivette', 'Kasper', 'Noor'] },
  'Lightning Wheel Live': { seats: 0, dealers: ['Emeric', 'Talia'] },
  'Live Baccarat': { seats: 7, dealers: ['Junko', 'Pavel'] },
  'Live Dice Night': { seats: 0, dealers: ['Roscoe'], hours: { type: 'Schedule', window: ['22:00', '10:30'] } },
  'Game Show: Big Spin': { seats: 0, dealers: ['Bellamy', 'Coralie'] },
  'Live Poker Table': { seats: 6, dealers: ['Ottilie', 'Magnus'] },
};

export interface TableState {
  game: Game;
  isOpen: boolean;
  seats: number;
  taken: number[];
  players: number;
  dealer: string;
  hours?: Table['hours'];
}

type TableChange = Partial<Pick<TableState, 'isOpen' | 'taken' | 'players'>>;

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));

function isWithin(now: number, [from, to]: Window): boolean {
  const minute = (now % (24 * HOUR_MS)) / MINUTE_MS;
  const [start, end] = [minutesOf(from), minutesOf(to)];
  // A window that passes midnight is the union of two stretches. With 22:00 to 10:30 the bounds
  // are 1320 and 630, so 23:00 (1380) and 09:00 (540) are inside and 12:00 (720) is not. Equal
  // bounds mean open all day.
  return start < end ? minute >= start && minute < end : minute >= start || minute < end;
}

/** Live tables open and close by their hours, and players come and go. All of it follows from the world's time. */
export class LiveTables {
  private changes = new Map<string, TableChange>();

  constructor(private readonly clock: Clock) {}

  all(): TableState[] {
    return GAMES.filter(({ kind }) => kind === 'live').map((game) => this.state(game));
  }

  /** What stands until the next reset, whatever the hour. */
  change(gameId: string, change: TableChange): void {
    // Merged with earlier overrides, so setting the players keeps a seat list that was set before.
    this.changes.set(gameId, { ...this.changes.get(gameId), ...change });
  }

  reset(): void {
    this.changes.clear();
  }

  private state(game: Game): TableState {
    const { seats, dealers, hours } = TABLES[game.name] ?? { seats: 0, dealers: ['Robin'] };
    const now = this.clock.now();
    const change = this.changes.get(game.id) ?? {};
    const isOpen = change.isOpen ?? (!hours || isWithin(now, hours.window));
    // Each seat changes hands at moments of its own, every few minutes.
    const isTaken = (seat: number) => {
      // Seats 0 to 6 get stays of 3, 8, 6, 4, 9, 7 and 5 minutes, so they don't all change at
      // once.
      const stay = (3 + ((seat * 5) % 7)) * MINUTE_MS;
      return new Dice(game.id, seat, Math.floor(now / stay)).happens(0.55);
    };
    // A closed table is empty even when its seats or players were overridden.
    const taken = isOpen ? (change.taken ?? Array.from({ length: seats }, (_, seat) => seat).filter(isTaken)) : [];
    const crowd = Math.round(new Dice(game.id, Math.floor(now / MINUTE_MS)).between(18, 240));
    const players = isOpen ? (change.players ?? (seats > 0 ? taken.length : crowd)) : 0;
    const dealer = dealers[Math.floor(now / HOUR_MS) % dealers.length]!;
    return { game, isOpen, seats, taken, players, dealer, hours };
  }
}
