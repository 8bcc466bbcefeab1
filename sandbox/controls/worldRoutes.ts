import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { isoTime } from '../world/clock';
import { InsufficientFunds } from '../world/ledger';
import type { World } from '../world/world';

const ClockChange = z.strictObject({ advanceMs: z.int().nonnegative().optional(), frozen: z.boolean().optional() });

const Adjustment = z.strictObject({
  username: z.string(),
  amountCents: z.int(),
  universe: z.string().optional(),
  reference: z.string().optional(),
});

const bodyOf = (c: Context): Promise<unknown> => c.req.json().catch(() => null);

/** The world's time, players and money, to look at and to steer by hand. */
export function worldRoutes(app: Hono, world: World): void {
  const { clock, ledger } = world;
  const time = () => ({ now: isoTime(clock.now()), frozen: clock.isFrozen });

  app.get('/sandbox/clock', (c) => c.json(time()));
  app.post('/sandbox/clock', async (c) => {
    const { data, error } = ClockChange.safeParse(await bodyOf(c));
    if (error) return c.json({ error: z.prettifyError(error) }, 400);
    if (data.frozen === true) clock.freeze();
    if (data.frozen === false) clock.resume();
    if (data.advanceMs !== undefined) clock.advance(data.advanceMs);
    return c.json(time());
  });

  app.get('/sandbox/players', (c) =>
    c.json(
      world.players.map((player) => ({
        ...player,
        accounts: world.accountsOf(player).map((account) => {
          const { playerId, externalId, universe } = account;
          return { playerId, externalId, universe, balanceCents: ledger.balanceCents(account) };
        }),
      })),
    ),
  );

  app.get('/sandbox/ledger', (c) => {
    const player = world.playerByUsername(c.req.query('username') ?? '');
    return player ? c.json(ledger.entries(...world.accountsOf(player))) : c.json({ error: 'no such player' }, 404);
  });
  app.post('/sandbox/ledger', async (c) => {
    const { data, error } = Adjustment.safeParse(await bodyOf(c));
    if (error) return c.json({ error: z.prettifyError(error) }, 400);
    const current = world.accountByUsername(data.username);
    const account =
      current && data.universe
        ? world.accountsOf(current.player).find(({ universe }) => universe === data.universe)
        : current;
    if (!account) return c.json({ error: 'no such account' }, 404);
    try {
      return c.json(ledger.adjustCash(account, data.amountCents, data.reference));
    } catch (refusal) {
      if (refusal instanceof InsufficientFunds) return c.json({ error: refusal.message }, 409);
      throw refusal;
    }
  });
}
