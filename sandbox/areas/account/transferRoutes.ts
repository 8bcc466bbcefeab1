/*
 * Tells a player how the transfer of their money stands, and lets a sandbox route set that state.
 * The PUT writes the player's transfer field and the GET reads it.
 */
import type { TransferRecordSchema } from '@varantis/my-account/transfer';
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { GLOBAL } from '../identity/paths';

const SwitchSchema = z.object({
  username: z.string(),
  status: z.enum(['IN_PROGRESS', 'RETRYING', 'COMPLETED']).optional(),
});

export function transferRoutes(app: Hono, { world }: Operator): void {
  app.get(`${GLOBAL}/global-ledger/transfer/:id`, (c) => {
    const player = world.sessionOf(c.req.header('authorization'))?.player;
    // The path's id is compared with the player's globalId, not with an account's playerId.
    if (!player || player.globalId !== c.req.param('id')) return c.json({ message: 'no session' }, 401);
    return c.json({ status: player.transfer ?? 'NONE' } satisfies z.input<typeof TransferRecordSchema>);
  });

  app.put('/sandbox/account/transfer', async (c) => {
    const { username, status } = await checkedBody(c, SwitchSchema);
    const player = world.playerByUsername(username);
    if (!player) return c.json({ error: 'there is no such player' }, 404);
    // Leaving status out stores undefined, which clears the transfer and makes the GET answer
    // NONE.
    player.transfer = status;
    return c.json({ ok: true });
  });
}
