/*
 * Runs a self-exclusion through the platform's HTTP interface, once for six months and once for
 * good. It asks for the exclusion, fails and then passes the second factor, and checks at each
 * stage whether the player can still log in. The same mfaId is carried through all steps, so their
 * order matters.
 */
import { createTestPlatform } from '../../testPlatform';
import { HOUR_MS } from '../../world/clock';
import { mayPlay } from '../../world/mayPlay';

it.each([
  [{ type: 'temporary', period: 'P6M' }, 200],
  [{ type: 'permanent' }, 403],
])(
  'holds players to an exclusion of %j from its record on, which answers a year later with %d',
  async (wish, later) => {
    const { operator, fetch, openSession } = createTestPlatform();
    const { world } = operator;
    // With the clock frozen, time moves just by the advance below.
    world.clock.freeze();
    const session = openSession('vera@sandbox.test');
    const call = async (method: string, path: string, body?: object, mfaId = '') => {
      const headers = { authorization: session.token, 'Mfa-Id': mfaId };
      const response = await fetch(`http://localhost/pam/${path}`, { method, headers, body: JSON.stringify(body) });
      return { status: response.status, body: (await response.json()) as { ActionRequiresMfa?: { mfaId: string } } };
    };
    const exclude = (mfaId?: string) => {
      const path = `exclusion-api/v1/excluded-players/universe/bq-ms/player-id/${session.account.playerId}/exclusion`;
      return call('POST', path, { exclusionPeriod: wish }, mfaId);
    };
    const logIn = async () => {
      const body = { username: 'vera@sandbox.test', password: 'Sandbox1!', universe: 'bq-ms' };
      return (await call('POST', 'identity/v2/login', body)).status;
    };

    // The first request carries no second factor, so it is answered with a challenge whose id the
    // later calls send back.
    const { mfaId } = (await exclude()).body.ActionRequiresMfa!;
    await call('PATCH', `identity/mfa/${mfaId}/authenticate?code=111111`);
    // After a wrong code the exclusion is refused, and nothing may have been recorded: the login
    // still works.
    expect([(await exclude(mfaId)).status, await logIn()]).toEqual([403, 200]);

    await call('PATCH', `identity/mfa/${mfaId}/authenticate?code=123456`);
    expect([(await exclude(mfaId)).status, await logIn()]).toEqual([200, 403]);
    // The session opened before the exclusion must lose the right to play as well.
    expect(mayPlay(world, session)).toEqual({ isAllowed: false, reason: 'self-excluded' });

    // 365 days outlast the six months but not the permanent exclusion, hence 200 and 403.
    world.clock.advance(365 * 24 * HOUR_MS);
    expect(await logIn()).toBe(later);
  },
);
