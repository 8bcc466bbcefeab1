import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Operator } from '../../operator';
import { HOUR_MS, isoTime } from '../../world/clock';
import type { Account } from '../../world/player';
import type { PlayerSession } from '../../world/world';

const SESSION_MS = 8 * HOUR_MS;

const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Readable like the platform's own tokens, and signed by nobody. */
function createToken(account: Account, sid: string, now: number): string {
  const claims = {
    uni: account.universe,
    eid: account.externalId,
    sub: account.playerId,
    gid: account.player.globalId,
    iss: 'sandbox',
    expiration: isoTime(now + SESSION_MS),
    jti: randomUUID(),
    sid,
  };
  return `${part({ alg: 'none' })}.${part(claims)}.sandbox`;
}

export function openSession({ world }: Operator, account: Account): PlayerSession {
  const id = randomUUID();
  const startedAt = world.clock.now();
  const session = { id, token: createToken(account, id, startedAt), player: account.player, account, startedAt };
  world.beginSession(session);
  return session;
}

export const Ending = z.strictObject({
  name: z.string().optional(),
  underlyingReason: z.string().optional(),
  /** Leaves the session alive, as while a message is still on its way. */
  keep: z.boolean().optional(),
});
type Ending = z.infer<typeof Ending>;

/** Ends a session from the platform's side and tells the player's push session. */
export function endSession(operator: Operator, session: PlayerSession, ending: Ending): void {
  const { name = 'terminated', underlyingReason, keep } = ending;
  const value = { id: session.id, name, type: 'terminated', underlyingReason };
  if (!keep) {
    operator.world.endSession(session);
    operator.world.endings.set(session.token, value);
  }
  const { universe, playerId } = session.account;
  operator.emit('push', { topic: `PAM/v3/${universe}/${playerId}/Session`, value });
}
