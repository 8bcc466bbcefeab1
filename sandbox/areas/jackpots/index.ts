/*
 * Serves the jackpot levels held in world.casino and lets a tester move them. The lobby route
 * looks up each jackpot it is asked for and answers in the shape of JackpotApiResponseSchema,
 * while the two sandbox routes set an amount or make a jackpot fall. All three work on the same
 * jackpots object, so a changed amount shows in the next lobby call. Amounts are whole cents
 * inside and become a dollar string only in the lobby's answer.
 */
import type { JackpotApiResponseSchema } from '@varantis/casino-lobby/jackpots';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { isoTime } from '../../world/clock';

const Asked = z.object({ jackpots: z.array(z.object({ jackpotId: z.string(), gameSupplierId: z.string() })) });
const Amount = z.strictObject({ cents: z.int().min(0) });
const Winner = z.strictObject({ username: z.string().optional() });

/** How high the casino's jackpots stand. */
export const area: Area = {
  name: 'jackpots',
  routes(app, { world }) {
    const { jackpots } = world.casino;

    app.post('/casino/jackpots', async (c) => {
      const asked = await checkedBody(c, Asked);
      return c.json({
        jackpots: asked.jackpots.flatMap(({ jackpotId, gameSupplierId }) => {
          const cents = jackpots.cents(jackpotId);
          // Leaves an unknown id out of the answer instead of failing the whole call. The test is
          // for undefined, so a jackpot at 0 cents stays listed as "0.00"; 123456 cents become
          // "1234.56".
          if (cents === undefined) return [];
          return {
            jackpotId,
            gameSupplierId,
            jackpotValue: (cents / 100).toFixed(2),
            currencyCode: 'USD',
            supplierCommStatus: 'OK',
            jackpotType: 'PROGRESSIVE',
            jackpotName: jackpots.nameOf(jackpotId) ?? null,
            lastReceivedFromSupplier: isoTime(world.clock.now()),
            gameIds: jackpots.gamesOf(jackpotId),
            hotness: null,
            secondsLeftToHit: null,
            status: 'ACTIVE',
          };
        }),
        responseTimestamp: isoTime(world.clock.now()),
      } satisfies z.input<typeof JackpotApiResponseSchema>);
    });

    app.put('/sandbox/jackpots/:id', async (c) => {
      const id = c.req.param('id');
      const { cents } = await checkedBody(c, Amount);
      if (jackpots.cents(id) === undefined) return c.json({ error: 'no such jackpot' }, 404);
      jackpots.set(id, cents);
      return c.json({ cents });
    });
    app.post('/sandbox/jackpots/:id/win', async (c) => {
      const id = c.req.param('id');
      const { username } = await checkedBody(c, Winner);
      const account = username === undefined ? undefined : world.accountByUsername(username);
      // Has to come before fall(), so that a mistyped name gives a 404 and leaves the jackpot as
      // it was.
      if (username !== undefined && !account) return c.json({ error: 'nobody has this name' }, 404);
      const cents = jackpots.fall(id);
      if (cents === undefined) return c.json({ error: 'no such jackpot' }, 404);
      // Without a username the jackpot falls but no round is played. The round goes to the first
      // of the jackpot's games, so gamesOf must give at least one.
      if (account) world.casino.playFor(account, jackpots.gamesOf(id)[0]!, 100, cents);
      return c.json({ cents });
    });
  },
};
