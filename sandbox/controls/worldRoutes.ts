/*
 * Lets the world's clock, players and ledger be read over HTTP, and the clock and cash balances be
 * changed. Every handler uses the clock and ledger of the one world passed in, so a change made
 * here holds for the rest of the sandbox too. An unknown player or account is answered with 404.
 */
import type { Hono } from 'hono';
import { z } from 'zod';
import { HOUR_MS, isoTime } from '../world/clock';
import { InsufficientFunds } from '../world/ledger';
import type { World } from '../world/world';
import { checkedBody } from './checkedBody';

/** A year. A timestamp sent in place of a duration would run decades of recurring tasks. */
const LONGEST_STEP_MS = 366 * 24 * HOUR_MS;

const ClockChange = z.strictObject({
  advanceMs: z.int().nonnegative().max(LONGEST_STEP_MS).optional(),
  frozen: z.boolean().optional(),
});

/**
 * The amount is in whole cents and may be negative.
 */
const Adjustment = z.strictObject({
  username: z.string(),
  amountCents: z.int32(),
  universe: z.string().optional(),
  reference: z.string().min(1).optional(),
});

/** The world's time, players and money, to look at and to steer by hand. */
export function worldRoutes(app: Hono, world: World): void {
  const { clock, ledger } = world;
  const time = () => ({ now: isoTime(clock.now()), frozen: clock.isFrozen });

  app.get('/sandbox/clock', (c) => c.json(time()));
  app.post('/sandbox/clock', async (c) => {
    const data = await checkedBody(c, ClockChange);
    // Compared with true and false, because a missing value must leave the clock as it is.
    // Freezing or resuming comes before the advance, so one request can stop the clock and then
    // move it by an exact step.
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
          // Picked by name, so that nothing else the account carries gets into the answer.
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
    const data = await checkedBody(c, Adjustment);
    const current = world.accountByUsername(data.username);
    // A universe selects among the same player's accounts; if none matches, the answer is 404 and
    // not the account found by username.
    const account =
      current && data.universe
        ? world.accountsOf(current.player).find(({ universe }) => universe === data.universe)
        : current;
    if (!account) return c.json({ error: 'no such account' }, 404);
    try {
      return c.json(ledger.adjustCash(account, data.amountCents, data.reference));
    } catch (refusal) {
      // Only a lack of funds is an answer to the caller. Anything else is thrown on, so that a
      // real error doesn't pass for a refusal.
      if (refusal instanceof InsufficientFunds) return c.json({ error: refusal.message }, 409);
      throw refusal;
    }
  });
}
