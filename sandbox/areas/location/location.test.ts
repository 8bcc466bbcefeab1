/*
 * Runs the location check from licence to verdict through the real routes, on one operator with a
 * frozen clock. Both tests share that world, so the second starts where the first left the clock
 * and the sessions. The racebook area is mounted as well, to show that a sportsbook packet does
 * not open it.
 */
import { Hono } from 'hono';
import { createOperator } from '../../operator';
import { MINUTE_MS } from '../../world/clock';
import { mayPlay } from '../../world/mayPlay';
import { area as racebook } from '../racebook';
import { area as location } from '.';

const PAM = '/regions/us/locations/ms/brands/vrn/pam';
const operator = createOperator({ frozen: true });
const { world } = operator;
const app = new Hono();
for (const area of [location, racebook]) area.routes(app, operator);

/**
 * Puts a session straight into the world, with the username as both id and token, so the
 * authorization header is simply the username. Logging in again under the same name replaces the
 * session.
 */
function logIn(username: string) {
  const account = world.accountByUsername(username)!;
  const session = { id: username, token: username, account, player: account.player, startedAt: world.clock.now() };
  world.sessions.set(session.id, session);
  // A call with a body is a POST, one without is a GET.
  const call = (path: string, body?: string) =>
    app.request(path, { method: body ? 'POST' : 'GET', body, headers: { authorization: username } });
  return {
    verdict: () => mayPlay(world, session),
    submit: async (packet: string, prefix = 'geocomply', pam = PAM) =>
      (await call(`${pam}/${prefix}/transaction`, packet)).status,
    openRacebook: async () =>
      (await call(`${PAM}/v2/racebook-sessions/`, '{"location":{"latitude":1,"longitude":2}}')).status,
    // Goes the way of the client: fetch a licence, then trade it at the vendor for a packet.
    async locate() {
      const { license } = (await (await call(`${PAM}/geocomply/license`)).json()) as { license: string };
      const request = JSON.stringify({ license, userId: account.playerId, reason: 'Login' });
      return ((await (await call('/geolocation/locate', request)).json()) as { packet: string }).packet;
    },
  };
}

test('a packet opens play for its own player and product, and sending it again does not prolong that', async () => {
  const [vera, lisa] = [logIn('vera@sandbox.test'), logIn('lisa@sandbox.test')];
  const packet = await vera.locate();
  expect([
    await lisa.submit(packet),
    await vera.submit(packet, 'geocomply-racebook'),
    await vera.submit(packet),
  ]).toEqual([400, 400, 200]);
  expect([vera.verdict(), lisa.verdict()]).toEqual([
    { isAllowed: true },
    { isAllowed: false, reason: 'location-missing' },
  ]);
  expect(await vera.openRacebook()).toBe(403);

  // The packet is accepted again at 29 minutes, yet play ends at 30. Had the second sending
  // restarted the time, the verdict would still allow play.
  world.clock.advance(29 * MINUTE_MS);
  expect(await vera.submit(packet)).toBe(200);
  world.clock.advance(MINUTE_MS);
  expect(vera.verdict()).toEqual({ isAllowed: false, reason: 'location-expired' });
  expect(await vera.submit(packet)).toBe(409);
});

test('a location that another state has accepted opens no play in this one', async () => {
  const vera = logIn('vera@sandbox.test');
  // The packet itself is good, as the 200 shows. Only the state in the path differs, and the
  // verdict is then "rejected" rather than "missing".
  expect(await vera.submit(await vera.locate(), 'geocomply', PAM.replace('/ms/', '/nj/'))).toBe(200);
  expect(vera.verdict()).toEqual({ isAllowed: false, reason: 'location-rejected' });
});
