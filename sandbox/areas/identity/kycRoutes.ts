import type { KycResponseSchema } from '@varantis/registration/kyc';
import type { KycStatus } from '@varantis/core-kyc/store';
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { kycStatusOf } from '../../world/standing';
import { GLOBAL } from './paths';

const STATUSES = [
  'approved',
  'rejected',
  'awaiting-ssn',
  'awaiting-kba',
  'awaiting-docs',
  'awaiting-adhoc-docs',
  'awaiting-review',
  'awaiting-reattest',
  'tethered',
  'device-verification',
] as const satisfies readonly KycStatus[];

/** Only decisions are pushed. What the player has to do next, the app asks for. */
const PUSHED: Partial<Record<KycStatus, string>> = {
  approved: 'KycComplete',
  rejected: 'KycFailed',
  'awaiting-review': 'KycManualReview',
};

const Decision = z.strictObject({ username: z.string(), status: z.enum(STATUSES) });

export function kycRoutes(app: Hono, operator: Operator): void {
  const { world } = operator;

  app.post(`${GLOBAL}/kyc/api/v3/player/kyc`, (c) => {
    const player = world.sessionOf(c.req.header('authorization'))?.player;
    if (!player) return c.json({ message: 'no session' }, 401);
    const status = kycStatusOf(player) as (typeof STATUSES)[number];
    return c.json({ result: { status } } satisfies z.input<typeof KycResponseSchema>);
  });

  app.put('/sandbox/identity/kyc', async (c) => {
    const { username, status } = await checkedBody(c, Decision);
    const player = world.playerByUsername(username);
    if (!player) return c.json({ error: 'no such player' }, 404);
    player.identity = { ...player.identity, kycStatus: status };
    const type = PUSHED[status];
    for (const { universe, playerId } of type ? world.accountsOf(player) : []) {
      operator.emit('push', { topic: `PAM/v3/${universe}/${playerId}/KYC`, value: { type } });
    }
    return c.json({ status });
  });
}
