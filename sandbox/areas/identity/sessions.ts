import { randomUUID } from 'node:crypto';
import type { Operator } from '../../operator';
import type { Player } from '../../world/player';
import type { PlayerSession } from '../../world/world';

const SESSION_MS = 8 * 60 * 60 * 1000;

const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Readable like the platform's own tokens, and signed by nobody. */
function createToken(player: Player, universe: string, sid: string): string {
  const claims = {
    uni: universe,
    eid: player.externalId,
    sub: player.playerId,
    gid: player.globalId,
    iss: 'sandbox',
    expiration: new Date(Date.now() + SESSION_MS).toISOString(),
    jti: randomUUID(),
    sid,
  };
  return `${part({ alg: 'none' })}.${part(claims)}.sandbox`;
}

export function openSession(operator: Operator, player: Player, universe: string): PlayerSession {
  const id = randomUUID();
  const session = { id, token: createToken(player, universe, id), player, startedAt: Date.now() };
  operator.world.sessions.set(id, session);
  return session;
}

export interface Ending {
  name?: string;
  underlyingReason?: string;
  /** Leaves the session alive, as while a message is still on its way. */
  keep?: boolean;
}

/** Ends a session from the platform's side and tells the player's push session. */
export function endSession(operator: Operator, session: PlayerSession, ending: Ending): void {
  const { name = 'terminated', underlyingReason, keep } = ending;
  if (!keep) operator.world.sessions.delete(session.id);
  const { uni } = JSON.parse(Buffer.from(session.token.split('.')[1] ?? '', 'base64url').toString()) as { uni: string };
  operator.emit('push', {
    topic: `PAM/v3/${uni}/${session.player.playerId}/Session`,
    value: { id: session.id, name, type: 'terminated', underlyingReason },
  });
}
