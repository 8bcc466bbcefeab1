import { randomUUID } from 'node:crypto';
import type { Hono } from 'hono';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import type { Player, PlayerStatus } from '../../world/player';
import { isSelfExcluded } from '../../world/standing';
import type { IdentityDesk, LoginOutcome } from './IdentityDesk';
import { GLOBAL, REGION } from './paths';
import { openSession } from './sessions';

interface LoginBody {
  username?: string;
  password?: string;
  universe?: string;
  /** The footprint is the device's own, whoever logs in on it. */
  deviceFootprint?: { footprint?: string | null };
}

const REFUSED_STATUS: Partial<Record<PlayerStatus, LoginOutcome>> = {
  suspended: 'AccountSuspended',
  dormant: 'AccountDormant',
};
const MOST_FAILURES = 5;

export function loginRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;

  function outcomeOf(player: Player, mfaId: string | undefined): LoginOutcome | undefined {
    const wished = desk.outcomes.get(player.username);
    const passed = desk.spend(mfaId);
    if (wished?.startsWith('code-')) return passed ? undefined : wished;
    if (wished) return wished;
    const refused = isSelfExcluded(player, world.clock) ? 'SelfExcluded' : REFUSED_STATUS[player.status];
    if (refused) return refused;
    const asksForCode = player.needsCode || desk.withCodes.has(player.globalId);
    return asksForCode && !passed ? 'code-in-403' : undefined;
  }

  function opened(player: Player, universe: string, footprint: string = randomUUID()) {
    // A first login in another state opens the account there, so that every edition can be tried.
    const { id, token, account, startedAt } = openSession(operator, world.openAccount(player, universe));
    const lastLogin = player.identity?.lastLoginAt;
    const startsAt = isoTime(startedAt);
    player.identity = { ...player.identity, lastLoginAt: startsAt };
    return {
      player: {
        session: { id, accountId: account.playerId, externalAccessToken: token, startsAt },
        last_login_date_time: lastLogin,
        closed: player.status === 'closed',
      },
      identity: { idToken: `id-${player.globalId}`, deviceFootprint: footprint },
    };
  }

  app.post(`${GLOBAL}/identity/v2/login`, async (c) => {
    const { username = '', password, universe, deviceFootprint } = await c.req.json<LoginBody>();
    if (!universe) return c.json({ message: 'universe is missing' }, 400);
    const player = world.playerByUsername(username);
    if (!player || player.password !== password) {
      const failures = (desk.failures.get(username) ?? 0) + 1;
      desk.failures.set(username, failures);
      const isLocked = failures >= MOST_FAILURES;
      const name = isLocked ? 'TooManyFailedLoginAttempts' : 'IncorrectUsernameOrPassword';
      return c.json({ __type: name, message: name }, isLocked ? 403 : 401);
    }
    desk.failures.delete(username);

    const outcome = outcomeOf(player, c.req.header('Mfa-Id'));
    switch (outcome) {
      case undefined:
        return c.json(opened(player, universe, deviceFootprint?.footprint ?? undefined));
      case 'code-in-200':
      case 'code-in-403': {
        const challenge = desk.challenge(player.username);
        if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
        const ActionRequiresMfa = { mfaId: challenge.id, reason: 'NEW_DEVICE', channel: desk.rules.loginChannel };
        return c.json({ ActionRequiresMfa }, outcome === 'code-in-200' ? 200 : 403);
      }
      case 'cross-state':
        return c.json({
          identity: {
            idToken: `id-${player.globalId}`,
            csaInfo: { registrations: [{ universe: 'bq-nj' }], ineligibleUniverses: [] },
          },
        });
      case 'half-session':
        return c.json({ player: { session: { id: 'half' } } });
      case 'empty':
        return c.body('', 200);
      default:
        return c.json({ __type: outcome, message: outcome }, 403);
    }
  });

  app.post(`${REGION}/players/v1/logout`, (c) => {
    const session = world.sessionOf(c.req.header('authorization'));
    if (!session) return c.json({ message: 'no session' }, 401);
    world.endSession(session);
    const isHandoff = c.req.query('handoff') === 'true';
    return c.json(isHandoff ? { handoffToken: `handoff-${session.player.globalId}` } : {});
  });

  app.post(`${REGION}/v2/session-limits/keepalive`, (c) =>
    world.sessionOf(c.req.header('authorization'))
      ? c.body(null, 204)
      : c.json({ message: 'the session has ended' }, 401),
  );
}
