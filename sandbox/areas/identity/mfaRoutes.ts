/*
 * Hands out code challenges and judges the codes typed for them, as Hono routes over the state in
 * the shared desk. The usual order is push, answer, spend: a push route returns a challenge id,
 * the authenticate and proof routes judge the `code` query parameter and mark that challenge, and
 * enabling or disabling codes spends the one named in the `Mfa-Id` header. Nothing is kept here
 * between requests, so each step finds its challenge in the desk by id.
 */
import type { Context, Hono } from 'hono';
import type { Operator } from '../../operator';
import { isoTime, MINUTE_MS } from '../../world/clock';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL } from './paths';
import { playersBy } from './playersBy';

/** Every other code is wrong. */
export const CODES = { right: '123456', expired: '000000', tooMany: '999999', unknown: '404404' };

const IN_FIVE_MINUTES = 5 * MINUTE_MS;

export function mfaRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;

  // Without a challenge the answer is 429, with a wait only if the desk knows when the block ends.
  // Rounding up keeps clients from returning too early: 90,500 ms left gives 91 seconds.
  function push(c: Context, owner: string) {
    const challenge = desk.challenge(owner);
    if (!challenge) {
      const until = desk.blockedUntil(owner);
      if (until === undefined) return c.json({ RateLimitExceeded: {} }, 429);
      const retryAfterSeconds = Math.ceil((until - world.clock.now()) / 1000);
      return c.json({ RateLimitExceeded: { blockedUntil: isoTime(until), retryAfterSeconds } }, 429);
    }
    const expires = isoTime(world.clock.now() + IN_FIVE_MINUTES);
    return c.json({ id: challenge.id, at: isoTime(world.clock.now()), expires });
  }

  /** The status of a code that is refused outright, or whether it was right. */
  function check(c: Context): 403 | 404 | 429 | boolean {
    const code = c.req.query('code') ?? '';
    // These two are answered before the challenge is looked up, so they give 403 and 429 even for
    // an id that doesn't exist.
    if (code === CODES.expired) return 403;
    if (code === CODES.tooMany) return 429;
    const challenge = desk.find(c.req.param('id'));
    if (code === CODES.unknown || !challenge) return 404;
    // Follows the latest judged attempt: a wrong code after a right one sets it back to false.
    challenge.passed = code === CODES.right;
    if (challenge.passed) challenge.apply?.();
    return challenge.passed;
  }

  app.post(`${GLOBAL}/identity/mfa/push`, async (c) => {
    const { userIdentifier } = await c.req.json<{ userIdentifier?: Record<string, string> }>();
    const { mfaId, phone, email } = userIdentifier ?? {};
    const contact = phone ?? email ?? '';
    const known = playersBy(world, contact).length;
    // An mfaId wins over the contact and pushes again to the owner of that earlier challenge.
    // Otherwise the contact must match exactly one player, and the owner is the contact as typed,
    // not the username.
    const owner = mfaId ? desk.find(mfaId)?.owner : known === 1 && contact;
    if (owner) return push(c, owner);
    return known > 1 ? c.json({ __type: 'MultiplePlayersFound' }, 422) : c.json({ __type: 'PlayerNotFound' }, 404);
  });

  app.post(`${GLOBAL}/identity/v2/mfa/push`, async (c) => {
    const { mobileNumber } = await c.req.json<{ mobileNumber: string }>();
    return push(c, mobileNumber);
  });

  for (const path of ['mfa/:id/authenticate', 'v2/mfa/:id/authenticate']) {
    app.patch(`${GLOBAL}/identity/${path}`, (c) => {
      const result = check(c);
      // A number is a refusal; a boolean is a judged code, so a wrong code still answers 200 with
      // `succeeded: false`.
      if (typeof result === 'number') return c.json({ __type: 'MfaRefused' }, result);
      const mfaId = c.req.param('id');
      const at = isoTime(world.clock.now());
      return c.json({ id: `attempt-${mfaId}`, mfaId, code: c.req.query('code'), succeeded: result, at });
    });
  }

  app.post(`${GLOBAL}/identity/mfa/v3/:id/proof`, (c) => {
    const result = check(c);
    if (typeof result === 'number') return c.json({ __type: 'MfaRefused' }, result);
    const mfaId = c.req.param('id');
    const challenge = result ? desk.find(mfaId) : undefined;
    return c.json({ succeeded: result, mfaId, ...(challenge && { mfaProof: desk.prove(challenge) }) });
  });

  for (const wanted of ['enable', 'disable']) {
    app.put(`${GLOBAL}/identity/mfa/${wanted}`, (c) => {
      const session = world.sessionOf(c.req.header('authorization'));
      if (!session) return c.json({}, 401);
      if (!desk.spend(c.req.header('Mfa-Id'))) return c.json({ __type: 'MfaRefused' }, 403);
      if (wanted === 'enable') desk.withCodes.add(session.player.globalId);
      else desk.withCodes.delete(session.player.globalId);
      return c.body(null, 204);
    });
  }

  app.get(`${GLOBAL}/identity/mfa/:globalId/isRequested`, (c) => {
    const player = world.playerByGlobalId(c.req.param('globalId'));
    if (!player) return c.json({ __type: 'PlayerNotFound' }, 404);
    // Disabling codes clears only the second condition; a player with needsCode is still asked.
    const isRequested = player.needsCode || desk.withCodes.has(player.globalId);
    return c.json({ isRequested });
  });
}
