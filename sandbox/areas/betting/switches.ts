/*
 * Adds routes that change the betting world from outside: the wager tax, a referral of the next
 * bet, moves of a selection, rewards for a player, and a list of a player's bets. The moves are
 * the only state kept here. They wait in a queue until the placement calls the returned
 * beforePlacement(), which applies and empties it.
 */
import type { Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { BOOSTS } from '../../world/bonuses/Bonuses';
import { eventIdOf } from '../../world/sports/fixtures';
import { americanPrice } from '../../world/sports/prices';

/**
 * Strict, so a misspelt key is refused instead of being silently ignored.
 */
const Move = z.strictObject({
  id: z.string(),
  american: z.int().optional(),
  line: z.number().optional(),
  active: z.boolean().optional(),
});

/**
 * The boost names come from BOOSTS itself, so a new one is accepted here without a change.
 */
const Rewards = z.strictObject({
  username: z.string(),
  freeBetCents: z.int().positive().optional(),
  boost: z.enum(Object.keys(BOOSTS) as (keyof typeof BOOSTS)[]).optional(),
  credits: z.int().positive().optional(),
});

/** For tests and for steering by hand. */
export function switches(app: Hono, { world, on }: Operator) {
  // Shared by the route that adds moves and the hook that applies them. A reset of the world drops
  // what is still waiting.
  let moves: z.output<typeof Move>[] = [];
  on('world.reset', () => (moves = []));

  app.put('/sandbox/betting/tax', async (c) => {
    const { cents } = await checkedBody(c, z.strictObject({ cents: z.int().nonnegative() }));
    world.bets.wagerTaxCents = cents;
    return c.body(null, 204);
  });
  app.post('/sandbox/betting/refer-next', (c) => {
    world.bets.refersNext = true;
    return c.body(null, 204);
  });
  app.post('/sandbox/betting/before-placement', async (c) => {
    moves.push(await checkedBody(c, Move));
    return c.body(null, 204);
  });
  app.post('/sandbox/betting/rewards', async (c) => {
    const { username, freeBetCents, boost, credits } = await checkedBody(c, Rewards);
    const account = world.accountByUsername(username);
    if (!account) throw new HTTPException(404, { res: Response.json({ error: 'no such player' }, { status: 404 }) });
    // Rewards that were not asked for go in as empty lists, so one call can grant any mix of them.
    world.bonuses.open(account, {
      freeBetsCents: freeBetCents ? [freeBetCents] : [],
      boosts: boost ? [boost] : [],
      credits,
    });
    return c.body(null, 204);
  });
  app.get('/sandbox/betting/bets', (c) => {
    const account = world.accountByUsername(c.req.query('username') ?? '');
    // An unknown player gets an empty list here, not the 404 that the rewards route answers.
    const bets = account ? world.bets.betsOf(account) : [];
    return c.json(
      bets.map(({ id, kind, status, stakeCents, potentialReturnsCents, settlement, legs }) => ({
        id,
        kind,
        status,
        stakeCents,
        potentialReturnsCents,
        payoutCents: settlement?.payoutCents,
        legs: legs.map(({ selection, line, result }) => ({ selectionId: selection.id, line, result })),
      })),
    );
  });

  return {
    /** What a test wants to happen between the player's press and the book's look at the bet. */
    beforePlacement() {
      for (const { id, american, ...steering } of moves) {
        // Spreading undefined adds no key, so a move without odds doesn't pass a price to steer().
        const price = american === undefined ? undefined : { price: americanPrice(american) };
        world.catalogue.event(eventIdOf(id)).steer(id, { ...steering, ...price });
      }
      // Emptied after use, so each move affects one placement only.
      moves = [];
    },
  };
}
