/*
 * Lists the casino's live tables, keyed by game id, in the shape the lobby reads, and lets a
 * tester change one. The list is described afresh from world.casino.liveTables on each call, so a
 * change shows in the next one.
 */
import type { LiveDealerGamesMapSchema } from '@varantis/casino-lobby/live-dealer';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import type { TableState } from '../../world/casino/LiveTables';

const Change = z.strictObject({
  isOpen: z.boolean().optional(),
  taken: z.array(z.int().min(0)).optional(),
  players: z.int().min(0).optional(),
});

type LiveGame = z.input<typeof LiveDealerGamesMapSchema>[string];

/**
 * The first match wins, so the order matters: a name with both "Blackjack" and "Dice" counts as
 * Blackjack. A name that matches none becomes a Game Show.
 */
const TYPES: [word: RegExp, type: string][] = [
  [/blackjack/i, 'Blackjack'],
  [/roulette|wheel/i, 'Roulette'],
  [/baccarat/i, 'Baccarat'],
  [/poker/i, 'Poker'],
  [/dice/i, 'Dice'],
];

/**
 * No hours means the table never closes. Both other kinds carry the same window, but a Schedule
 * wraps it as the current one and names no next.
 */
function schedule(hours: TableState['hours']): LiveGame['operationSchedules'] {
  if (!hours) return { type: 'FullTime' };
  const [startTime, endTime] = hours.window;
  return hours.type === 'Bounded'
    ? { type: 'Bounded', value: { startTime, endTime } }
    : { type: 'Schedule', value: { current: { startTime, endTime }, next: null } };
}

/**
 * Limits go out in dollars, so 2500 cents become 25. The unified type drops the space: "Game Show"
 * gives "GAMESHOW". A table without seats reports null for the taken ones rather than an empty
 * list.
 */
function describe({ game, isOpen, seats, taken, players, dealer, hours }: TableState): LiveGame {
  const type = TYPES.find(([word]) => word.test(game.name))?.[1] ?? 'Game Show';
  return {
    betLimits: { min: game.minCents / 100, max: game.maxCents / 100, symbol: '$' },
    dealer: isOpen ? { name: dealer } : null,
    display: game.name,
    gameProvider: game.supplier,
    gameSubType: null,
    gameType: type,
    gameTypeUnified: type.toUpperCase().replace(' ', ''),
    gameVertical: 'LIVECASINO',
    language: 'en',
    name: game.name,
    open: isOpen,
    operationSchedules: schedule(hours),
    players,
    seats,
    seatsTaken: seats > 0 ? taken : null,
    tableId: `table-${game.id}`,
  };
}

/** The casino's live tables as they stand. */
export const area: Area = {
  name: 'live-tables',
  routes(app, { world }) {
    const { liveTables } = world.casino;
    app.get('/casino/live-tables/live_games', (c) =>
      c.json(Object.fromEntries(liveTables.all().map((table) => [table.game.id, describe(table)]))),
    );
    app.put('/sandbox/live-tables/:id', async (c) => {
      const id = c.req.param('id');
      // Looks the table up first, so an unknown id gets a 404 before the body is read.
      if (!liveTables.all().some(({ game }) => game.id === id)) return c.json({ error: 'no such table' }, 404);
      liveTables.change(id, await checkedBody(c, Change));
      return c.json({ ok: true });
    });
  },
};
