import { Hono } from 'hono';
import type { HttpBindings } from '@hono/node-server';
import type { Rule } from './controls/controls';
import { misbehave } from './controls/misbehave';
import { createOperator } from './operator';
import { area as account } from './areas/account';
import { area as bets } from './areas/bets';
import { area as betting } from './areas/betting';
import { area as casinoPromotions } from './areas/casino-promotions';
import { area as identity } from './areas/identity';
import { openSession } from './areas/identity/sessions';
import { area as loyalty } from './areas/loyalty';
import { area as offers } from './areas/offers';
import { area as payments } from './areas/payments';
import { area as responsibleGaming } from './areas/responsible-gaming';
import { area as sportsbook } from './areas/sportsbook';
import { area as video } from './areas/video';

export { neededFields } from './oddVersions';

/**
 * The platform without a server: the app's requests are answered in the test's own process. It is
 * the only file of the sandbox that a library's unit test may import.
 */
export function createTestPlatform() {
  const operator = createOperator();
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.use(misbehave(operator));
  for (const area of [
    account,
    bets,
    betting,
    casinoPromotions,
    identity,
    loyalty,
    offers,
    payments,
    responsibleGaming,
    sportsbook,
    video,
  ])
    area.routes(app as unknown as Hono, operator);

  const request = (path: string, method: string, body: object) =>
    app.request(path, { method, body: JSON.stringify(body) });

  return {
    operator,
    async fetch(url: RequestInfo | URL, init?: RequestInit) {
      const address = String(url);
      if (new URL(address).hostname.startsWith('waf.')) {
        return Response.json({ token: 'bot-control', expiresInMs: 1e9 });
      }
      // A rule may break off the connection, as a lost network does.
      let isLost = false;
      const lose = () => (isLost = true);
      const socket = { destroy: lose, destroySoon: lose, write: () => true };
      const response = await app.request(address, init, { incoming: { socket } } as never);
      if (isLost) throw new TypeError('Network request failed');
      // Only an answer from the network knows where it came from.
      return Object.defineProperty(response, 'url', { value: address });
    },
    rule: (rule: Rule) => operator.controls.add(rule),
    outcome: (username: string, outcome?: string) =>
      request('/sandbox/identity/outcomes', 'PUT', { username, outcome }),
    end: (username: string, ending: object) => request('/sandbox/identity/end', 'POST', { username, ...ending }),
    /** A session that betting is open to, without the way through the login form. */
    openSession(username: string) {
      const { world } = operator;
      const session = openSession(operator, world.accountByUsername(username)!);
      const state = session.account.universe.split('-').at(-1)!;
      world.locations.judge(session.id, 'sportsbook', state, world.clock.now());
      return session;
    },
    sent: (path: string) => operator.requests.list(path),
  };
}

export type TestPlatform = ReturnType<typeof createTestPlatform>;
