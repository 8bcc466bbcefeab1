/*
 * Resets a forgotten password, reveals a forgotten e-mail address and changes a known password. A
 * challenge spent through the `Mfa-Id` header guards these steps. Resetting expects one that was
 * obtained beforehand; the other two routes answer 403 with a new challenge when a code is due,
 * and the client repeats the request with its id.
 */
import type { Hono } from 'hono';
import type { Operator } from '../../operator';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL } from './paths';
import { playersBy } from './playersBy';

export function recoveryRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;
  // An owner can be a username, an e-mail address or a phone number, since the push route files
  // the contact as typed; hence playersBy and not a lookup by username.
  const playerBy = (owner = '') => playersBy(world, owner)[0];

  app.patch(`${GLOBAL}/identity/forgot-password`, async (c) => {
    const { password } = await c.req.json<{ password?: string }>();
    const mfaId = c.req.header('Mfa-Id');
    // Read before spending, so the owner is known whatever that does to the challenge.
    const owner = desk.find(mfaId)?.owner;
    if (!desk.spend(mfaId)) return c.json({ __type: 'MfaRefused' }, 403);
    const player = playerBy(owner);
    if (!player || !password) return c.json({ __type: 'PlayerNotFound' }, 404);
    player.password = password;
    desk.outcomes.delete(player.username);
    return c.body('', 200);
  });

  app.patch(`${GLOBAL}/identity/v2/forgot-username`, async (c) => {
    const { phoneNumber } = await c.req.json<{ phoneNumber?: { phone?: string } }>();
    const player = playerBy(phoneNumber?.phone);
    if (!player) return c.json({ __type: 'PlayerNotFound' }, 404);
    if (desk.spend(c.req.header('Mfa-Id'))) return c.json({ email: player.profile.email });
    const challenge = desk.challenge(player.username);
    if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
    return c.json({ ActionRequiresMfa: { mfaId: challenge.id, channel: 'sms' } }, 403);
  });

  app.patch(`${GLOBAL}/identity/change-password`, async (c) => {
    const session = world.sessionOf(c.req.header('authorization'));
    const { oldPassword, newPassword } = await c.req.json<Record<string, string>>();
    // Checked first, so a wrong old password neither spends a challenge nor opens one.
    if (!session || session.player.password !== oldPassword) {
      return c.json({ __type: 'IncorrectPassword' }, 401);
    }
    if (!newPassword) return c.json({ __type: 'InvalidPassword' }, 400);
    const { player } = session;
    // The same condition as in the isRequested route; the two have to change together.
    const asksForCode = player.needsCode || desk.withCodes.has(player.globalId);
    if (asksForCode && !desk.spend(c.req.header('Mfa-Id'))) {
      const challenge = desk.challenge(player.username);
      if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
      return c.json({ ActionRequiresMfa: { mfaId: challenge.id, channel: 'sms' } }, 403);
    }
    player.password = newPassword;
    return c.body('', 200);
  });
}
