import { Hono } from 'hono';
import type { HttpBindings } from '@hono/node-server';
import type { Rule } from './controls/controls';
import { misbehave } from './controls/misbehave';
import { createOperator } from './operator';
import { area as betting } from './areas/betting';
import { area as identity } from './areas/identity';
import { area as sportsbook } from './areas/sportsbook';
import { area as video } from './areas/video';

/**
 * The platform without a server: the app's requests are answered in the test's own process. It is
 * the only file of the sandbox that a library's unit test may import.
 */
export function createTestPlatform() {
  const operator = createOperator();
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.use(misbehave(operator));
  for (const area of [betting, identity, sportsbook, video]) area.routes(app as unknown as Hono, operator);

  const request = (path: string, method: string, body: object) =>
    app.request(path, { method, body: JSON.stringify(body) });

  return {
    operator,
    async fetch(url: RequestInfo | URL, init?: RequestInit) {
      const address = String(url);
      if (new URL(address).hostname.startsWith('waf.')) {
        return Response.json({ token: 'bot-control', expiresInMs: 1e9 });
      }
      const response = await app.request(address, init);
      // Only an answer from the network knows where it came from.
      return Object.defineProperty(response, 'url', { value: address });
    },
    rule: (rule: Rule) => operator.controls.add(rule),
    outcome: (username: string, outcome?: string) =>
      request('/sandbox/identity/outcomes', 'PUT', { username, outcome }),
    end: (username: string, ending: object) => request('/sandbox/identity/end', 'POST', { username, ...ending }),
    sent: (path: string) => operator.requests.list(path),
  };
}

export type TestPlatform = ReturnType<typeof createTestPlatform>;
