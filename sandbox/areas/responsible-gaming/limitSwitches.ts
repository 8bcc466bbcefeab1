/*
 * Sets and reads any player's limits by username, for steering the sandbox without that player's
 * session. Both routes answer with the limits as world.limits holds them, not in the shape the
 * player's routes use.
 */
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { HOUR_MS } from '../../world/clock';

/**
 * Being strict, it refuses unknown keys, so a misspelt hoursAgo fails instead of quietly counting
 * as 0.
 */
const Change = z.strictObject({
  username: z.string(),
  kind: z.enum(['deposit', 'wager', 'loss', 'time']),
  period: z.enum(['daily', 'weekly', 'monthly', 'perwager']),
  /** Cents, or hours for the time limit; null takes it away. */
  value: z.int().min(0).nullable(),
  /** The player asked for it so long ago. */
  hoursAgo: z.number().min(0).default(0),
});

export function limitSwitches(app: Hono, { world }: Operator): void {
  app.put('/sandbox/responsible-gaming/limits', async (c) => {
    const { username, kind, period, value, hoursAgo } = await checkedBody(c, Change);
    const account = world.accountByUsername(username);
    if (!account) return c.json({ error: 'no such player' }, 404);
    // The age is passed in milliseconds: an hoursAgo of 24 becomes 24 * HOUR_MS.
    world.limits.wish(account, kind, period, value, hoursAgo * HOUR_MS);
    return c.json(world.limits.of(account));
  });

  app.get('/sandbox/responsible-gaming/limits', (c) => {
    const account = world.accountByUsername(c.req.query('username') ?? '');
    return account ? c.json(world.limits.of(account)) : c.json({ error: '"username" names no player' }, 404);
  });
}
