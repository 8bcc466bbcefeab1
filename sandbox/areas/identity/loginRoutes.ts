/*
 * Logs players in and out, moves them to another state and tells a client whether its session
 * still lives. A password login checks the credentials, lets outcomeOf choose the ending, and then
 * opens a session, asks for a code or refuses. A login or a hand-off leaves a token at the desk,
 * and that token stands for the player when another universe registers them or logs them in.
 * Failures, chosen outcomes and challenges are kept at the desk between calls.
 */
import type { HandoffSchema, TokenLoginSchema } from '@varantis/post-login/activation';
import { randomUUID } from 'node:crypto';
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import type { Account, Player, PlayerStatus } from '../../world/player';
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

const Registration = z.strictObject({
  selectedLanguage: z.string(),
  oddsFormat: z.string(),
  registrationChannel: z.string(),
  termsAndConditionsVersion: z.string(),
  gender: z.string().min(1).optional(),
  residency: z.string().min(1).optional(),
  maritalStatus: z.string().min(1).optional(),
});
const TokenLogin = z.strictObject({ token: z.string(), grant_type: z.enum(['idToken', 'pamExternalAccessToken']) });

/**
 * Other statuses do not stop a login by themselves. A closed player gets a session, marked with
 * closed.
 */
const REFUSED_STATUS: Partial<Record<PlayerStatus, LoginOutcome>> = {
  suspended: 'AccountSuspended',
  dormant: 'AccountDormant',
};
/**
 * With 5, four wrong tries get 401 and the fifth is the first to get 403.
 */
const MOST_FAILURES = 5;

/** The session as every kind of login tells it. */
function startSession(operator: Operator, account: Account) {
  const { player, playerId: accountId } = account;
  const { id, token: externalAccessToken, startedAt } = openSession(operator, account);
  // Read before it is overwritten below: the client is told of the login before this one, and of
  // none at the first.
  const lastLogin = player.identity?.lastLoginAt;
  const startsAt = isoTime(startedAt);
  player.identity = { ...player.identity, lastLoginAt: startsAt };
  return {
    session: { id, accountId, externalAccessToken, startsAt },
    last_login_date_time: lastLogin,
    closed: player.status === 'closed',
  };
}

export function loginRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;

  function outcomeOf(player: Player, mfaId: string | undefined): LoginOutcome | undefined {
    const wished = desk.outcomes.get(player.username);
    // Spent before the outcome is chosen, so a passed challenge is used up even if the login is
    // then refused.
    const passed = desk.spend(mfaId);
    // A chosen code outcome gives way to a passed challenge, and the player's record is not
    // consulted then.
    if (wished?.startsWith('code-')) return passed ? undefined : wished;
    if (wished) return wished;
    const refused = isSelfExcluded(player, world.clock) ? 'SelfExcluded' : REFUSED_STATUS[player.status];
    if (refused) return refused;
    const asksForCode = player.needsCode || desk.withCodes.has(player.globalId);
    // The first try ends in "code-in-403"; the next one, with the id of a passed challenge in
    // Mfa-Id, gets through.
    return asksForCode && !passed ? 'code-in-403' : undefined;
  }

  function opened(player: Player, universe: string, deviceFootprint: string = randomUUID()) {
    // Without an account in this universe the answer has no player part, but its idToken can still
    // be used to register.
    const account = world.accountIn(player, universe);
    return {
      ...(account && { player: startSession(operator, account) }),
      identity: {
        idToken: desk.issue(player),
        deviceFootprint,
        csaInfo: {
          registrations: world.accountsOf(player).map((each) => ({ universe: each.universe })),
          ineligibleUniverses: player.ineligibleUniverses ?? [],
        },
      },
    };
  }

  app.post(`${GLOBAL}/identity/v2/login`, async (c) => {
    const { username = '', password, universe, deviceFootprint } = await c.req.json<LoginBody>();
    if (!universe) return c.json({ message: 'universe is missing' }, 400);
    const player = world.playerByUsername(username);
    // An unknown name and a wrong password are counted and answered alike. The count belongs to
    // the name as it was typed.
    if (!player || player.password !== password) {
      const failures = (desk.failures.get(username) ?? 0) + 1;
      desk.failures.set(username, failures);
      const isLocked = failures >= MOST_FAILURES;
      const name = isLocked ? 'TooManyFailedLoginAttempts' : 'IncorrectUsernameOrPassword';
      return c.json({ __type: name, message: name }, isLocked ? 403 : 401);
    }
    // Only failures in a row add up: after four wrong tries, a right one and another wrong one,
    // the count is 1.
    desk.failures.delete(username);

    const outcome = outcomeOf(player, c.req.header('Mfa-Id'));
    switch (outcome) {
      case undefined:
        // A default parameter replaces undefined but not null, so null is turned into undefined to
        // get a new footprint.
        return c.json(opened(player, universe, deviceFootprint?.footprint ?? undefined));
      case 'code-in-200':
      case 'code-in-403': {
        const challenge = desk.challenge(player.username);
        // There is no challenge once the player has used up their codes, and so no id to send.
        if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
        const ActionRequiresMfa = { mfaId: challenge.id, reason: 'NEW_DEVICE', channel: desk.rules.loginChannel };
        return c.json({ ActionRequiresMfa }, outcome === 'code-in-200' ? 200 : 403);
      }
      case 'half-session':
        return c.json({ player: { session: { id: 'half' } } });
      case 'empty':
        return c.body('', 200);
      // The refusals end here, with the outcome's name as both type and message.
      default:
        return c.json({ __type: outcome, message: outcome }, 403);
    }
  });

  app.post(`${REGION}/players/v1/logout`, (c) => {
    const session = world.sessionOf(c.req.header('authorization'));
    if (!session) return c.json({ message: 'no session' }, 401);
    world.endSession(session);
    const isHandoff = c.req.query('handoff') === 'true';
    // The hand-off token is kept at the desk, apart from the session, so it can be issued after
    // the session has ended.
    return c.json(
      isHandoff ? ({ handoffToken: desk.issue(session.player) } satisfies z.input<typeof HandoffSchema>) : {},
    );
  });

  // Another state takes a player over for a token: of a login there, or of a hand-off from here.

  app.post(`${REGION}/players/v1/:universe/register`, async (c) => {
    // This bearer is a token from the desk, not that of a session.
    const player = desk.ownerOf(c.req.header('authorization')?.replace(/^Bearer /i, ''));
    if (!player) return c.json({ message: 'the token is not known' }, 401);
    await checkedBody(c, Registration);
    const { universe } = c.req.param();
    if (world.accountIn(player, universe)) return c.json({ message: 'there is an account' }, 409);
    if (player.ineligibleUniverses?.includes(universe)) return c.json({ message: 'not eligible' }, 403);
    // The token is not withdrawn here, so the login that follows can use the same one.
    world.openAccount(player, universe, 0);
    return c.json({ universe });
  });

  app.post(`${REGION}/players/v1/:universe/login`, async (c) => {
    const { token } = await checkedBody(c, TokenLogin);
    const player = desk.ownerOf(token);
    if (!player) return c.json({ message: 'the token is not known' }, 401);
    const account = world.accountIn(player, c.req.param('universe'));
    if (!account) return c.json({ message: 'no account here' }, 403);
    // Withdrawn only when an account was found: after the 403 above, the player can register with
    // the token and try again. A second login with it gets 401.
    desk.withdraw(token);
    return c.json(startSession(operator, account) satisfies z.input<typeof TokenLoginSchema>);
  });

  app.post(`${REGION}/v2/session-limits/keepalive`, (c) => {
    const bearer = c.req.header('authorization') ?? '';
    if (world.sessionOf(bearer)) return c.body(null, 204);
    // Endings are looked up by the bare token, without "Bearer". A recorded one tells the client
    // why the session ended; otherwise the general message has to do.
    return c.json(world.endings.get(bearer.replace(/^Bearer /i, '')) ?? { message: 'the session has ended' }, 401);
  });
}
