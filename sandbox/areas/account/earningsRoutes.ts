/*
 * Reports what a player has won less what they staked, once over the account's whole life and once
 * since a given time, both summed in cents by totalsOf.
 */
import type { PlayerEarningsSchema } from '@varantis/my-account/information';
import type { Hono } from 'hono';
import type { z } from 'zod';
import type { Operator } from '../../operator';
import { GLOBAL } from '../identity/paths';
import { totalsOf } from './playerTotals';

export function earningsRoutes(app: Hono, { world }: Operator): void {
  app.get(`${GLOBAL}/win-loss-earnings/1/:universe/:playerId`, (c) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    if (account?.playerId !== c.req.param('playerId')) return c.json({ message: 'no session' }, 401);
    const { wonCents, stakedCents } = totalsOf(world, account);
    // Without a from query this passes undefined, so totalsOf falls back to its own default and
    // the session sum equals the lifetime one.
    const session = totalsOf(world, account, { from: c.req.query('from') });
    return c.json({
      lifetimeEarnings: wonCents - stakedCents,
      sessionEarnings: { amount: session.wonCents - session.stakedCents },
    } satisfies z.input<typeof PlayerEarningsSchema>);
  });
}
