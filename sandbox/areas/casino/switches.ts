/*
 * Lets a caller steer the casino through sandbox routes: switch single games, line up the wins of
 * coming rounds, or play rounds for an account. Switches and wins wait in memory until they are
 * read by other code or cleared by `reset`, while rounds go straight to the world.
 */
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { World } from '../../world/world';

const Game = z.strictObject({
  inMaintenance: z.boolean().optional(),
  errorCode: z.string().optional(),
  brands: z.array(z.object({ brand: z.string(), enabled: z.boolean().optional() })).optional(),
});

const Round = z.strictObject({
  username: z.string(),
  gameId: z.string(),
  stakeCents: z.int().positive(),
  winCents: z.int().min(0).optional(),
  times: z.int().min(1).max(500).default(1),
});

/** What a test or a developer can do to the casino's games. */
export class GameSwitches {
  private games = new Map<string, z.infer<typeof Game>>();
  /**
   * A queue: the route adds at the end and `nextWinCents` takes from the front, giving undefined
   * once it is empty.
   */
  private wins: number[] = [];

  of = (gameId: string): z.infer<typeof Game> => this.games.get(gameId) ?? {};

  /** What the next round is to win; nothing leaves it to chance. */
  nextWinCents = (): number | undefined => this.wins.shift();

  reset(): void {
    this.games.clear();
    this.wins = [];
  }

  routes(app: Hono, world: World): void {
    app.put('/sandbox/casino/games/:id', async (c) => {
      // The body replaces the whole entry, so sending an empty object lifts earlier switches.
      this.games.set(c.req.param('id'), await checkedBody(c, Game));
      return c.json({ ok: true });
    });
    app.post('/sandbox/casino/next-wins', async (c) => {
      this.wins.push(...(await checkedBody(c, z.array(z.int().min(0)))));
      return c.json({ waiting: this.wins.length });
    });
    app.post('/sandbox/casino/rounds', async (c) => {
      const { username, gameId, stakeCents, winCents, times } = await checkedBody(c, Round);
      const account = world.accountByUsername(username);
      if (!account) return c.json({ error: 'nobody has this name' }, 404);
      let played = 0;
      // Rounds run one by one, and the first that cannot be played ends the request.
      for (; played < times; played += 1) {
        if (!world.casino.playFor(account, gameId, stakeCents, winCents)) return c.json({ error: 'no such game' }, 404);
      }
      return c.json({ played });
    });
  }
}
