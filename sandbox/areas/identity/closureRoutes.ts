/*
 * Lets a logged-in player read the reasons for closing an account, close it and reopen it. Closing
 * records the earlier status in the player's identity and reopening reads it back, so the two
 * depend on the same field.
 */
import type { ClosureReasonsSchema } from '@varantis/my-account/closure';
import type { Hono } from 'hono';
import type { z } from 'zod';
import type { Operator } from '../../operator';
import { GLOBAL } from './paths';

const REASONS = [
  { id: '11', name: 'Trouble getting started', suspendReason: 'trouble_getting_started', directToSupport: true },
  { id: '12', name: 'Technical issues', suspendReason: 'technical_issues', directToSupport: true },
  { id: '13', name: 'Prefer playing on a competitor', suspendReason: 'prefer_competitor', directToSupport: false },
  { id: '14', name: 'I spend more than I want to', suspendReason: 'spending', directToSupport: false },
  {
    id: '15',
    name: "I don't want to use my account anymore",
    suspendReason: 'no_longer_want_account',
    directToSupport: false,
  },
] satisfies z.input<typeof ClosureReasonsSchema>;

/** A closed account keeps its money, and its player may log in to reopen it. */
export function closureRoutes(app: Hono, { world }: Operator): void {
  const account = `${GLOBAL}/global-accounts/account`;

  app.get(`${account}/closure-reasons`, (c) => c.json(REASONS));

  app.delete(account, (c) => {
    const player = world.sessionOf(c.req.header('authorization'))?.player;
    if (!player) return c.json({ message: 'no session' }, 401);
    // A second closing must not record "closed" as the earlier status, or reopening would change
    // nothing. It still gets 204.
    if (player.status !== 'closed') {
      player.identity = { ...player.identity, statusBeforeClosure: player.status };
      player.status = 'closed';
    }
    return c.body(null, 204);
  });

  app.post(`${account}/closure/reopen`, (c) => {
    const player = world.sessionOf(c.req.header('authorization'))?.player;
    if (!player) return c.json({ message: 'no session' }, 401);
    // A player who was "dormant" becomes "dormant" again; without a recorded status it is
    // "verified". An account that is not closed stays as it is.
    if (player.status === 'closed') player.status = player.identity?.statusBeforeClosure ?? 'verified';
    return c.body(null, 204);
  });
}
