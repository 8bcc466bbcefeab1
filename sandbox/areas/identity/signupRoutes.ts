import { randomUUID } from 'node:crypto';
import type { Hono } from 'hono';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL } from './paths';
import { openSession } from './sessions';

/** Fields that the platform refuses, by the names under which it reports them. */
const RULES: Record<string, RegExp> = {
  email: /^[^@\s]+@[^@\s]+\.[^@\s]+$/,
  firstName: /^[\p{L} '’.-]+$/u,
  lastName: /^[\p{L} '’.-]+$/u,
  mobileNumber: /^\D*(1\D*)?(\d\D*){10}$/,
  zipCode: /^\d{5}$/,
};

export function signupRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;

  for (const path of ['signup', 'signup-register']) {
    app.post(`${GLOBAL}/identity/v2/${path}`, async (c) => {
      // The record travels as plain text.
      const record = JSON.parse((await c.req.text()) || '{}') as Record<string, string | undefined>;
      const { email = '', password, universe = 'bq-ms' } = record;
      const wrong = Object.keys(RULES).filter((name) => {
        const value = record[name];
        return name === 'email' ? !RULES.email!.test(email) : value !== undefined && !RULES[name]!.test(value);
      });
      if (wrong.length > 0) return c.json({ details: { errors: wrong.map((field) => ({ field })) } }, 400);
      if (world.playerByUsername(email)) {
        return c.json({ __type: 'PlayerAlreadyExists', details: { errors: ['email'] } }, 409);
      }

      const mfaId = c.req.header('Mfa-Id');
      if ((desk.rules.signupNeedsCode || mfaId) && !desk.spend(mfaId)) {
        const challenge = desk.challenge(record.mobileNumber ?? email);
        if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
        return c.json({ ActionRequiresMfa: { mfaId: challenge.id, channel: 'sms' } }, 403);
      }

      const player = world.addPlayer(
        {
          username: email.trim().toLowerCase(),
          status: 'new',
          ...(password && { password }),
          openingCashCents: 0,
        },
        universe,
      );
      Object.assign(player.profile, {
        ...(record.firstName && { firstName: record.firstName }),
        ...(record.middleName && { middleName: record.middleName }),
        ...(record.lastName && { lastName: record.lastName }),
        ...(record.dateOfBirth && { dateOfBirth: record.dateOfBirth }),
        ...(record.mobileNumber && { mobileNumber: record.mobileNumber.replace(/\D/g, '').slice(-10) }),
        ...(record.streetLine1 && { street: record.streetLine1, houseNumber: '' }),
        ...(record.city && { city: record.city }),
        ...(record.state && { state: record.state }),
        ...(record.zipCode && { postCode: record.zipCode }),
      });
      const { id, token, account, startedAt } = openSession(operator, world.openAccount(player, universe));
      return c.json({
        player: {
          playerId: account.playerId,
          globalId: player.globalId,
          session: {
            id,
            accountId: account.playerId,
            externalAccessToken: token,
            startsAt: isoTime(startedAt),
          },
        },
        identity: { idToken: `id-${player.globalId}`, deviceFootprint: randomUUID() },
      });
    });
  }
}
