import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import Module from 'node:module';

const CALLS = 1000;
const PER_ROUND = 50;
/** What the gateway asks of every request, whoever sends it. */
const HEADERS = { accept: 'application/json', 'x-aws-waf-token': 't', 'x-qtl-sportsbook-app-env': 'AbCdEfGhIjKl' };

const median = (values: number[]): number => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** The client's library also holds parts for the phone, which plain Node can't load and no call here uses. */
function withoutThePhone(): () => void {
  const phoneOnly = /^(react-native|expo|@react-native|uniwind)([-/]|$)/;
  const standIn: unknown = new Proxy(function nothing() {}, {
    get: (_target, name) => (name === 'currentState' ? 'active' : name === Symbol.toPrimitive ? () => '' : standIn),
    apply: () => standIn,
    construct: () => standIn as object,
  });
  const loader = Module as unknown as { _load(request: string, ...rest: unknown[]): unknown };
  const load = loader._load;
  loader._load = (request, ...rest) => (phoneOnly.test(request) ? standIn : load.call(loader, request, ...rest));
  return () => {
    loader._load = load;
  };
}

async function startServer(): Promise<{ server: Server; origin: string }> {
  const server = createServer((request, response) => {
    response.setHeader('content-type', 'application/json');
    response.end(request.url?.startsWith('/waf/token') ? '{"token":"t","expiresInMs":600000}' : '{"ok":true}');
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return { server, origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}` };
}

async function time(times: number[], call: () => Promise<Response>): Promise<void> {
  for (let i = 0; i < PER_ROUND; i += 1) {
    const startedAt = performance.now();
    await (await call()).json();
    times.push(performance.now() - startedAt);
  }
}

/**
 * What the gateway client costs: a thousand calls through it beside a thousand plain ones with the
 * same headers, against a server on this machine. 1 means that it costs nothing.
 */
export async function measureGateway(): Promise<number> {
  const { server, origin } = await startServer();
  const restore = withoutThePhone();
  const info = console.info;
  console.info = () => {};
  process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify({
    gatewayOrigin: origin,
    wafScriptUrl: `${origin}/waf/challenge.js`,
  });
  try {
    const { ApiGatewayClient } = require('@varantis/core-networking') as typeof import('@varantis/core-networking');
    const plain = () => fetch(`${origin}/wallet`, { headers: HEADERS });
    const gateway = () => ApiGatewayClient.get(`${origin}/wallet`);

    for (let round = 0; round < 4; round += 1) {
      await time([], plain);
      await time([], gateway);
    }
    const plainTimes: number[] = [];
    const gatewayTimes: number[] = [];
    // Taken in turns, so that a busy moment of the machine falls on both.
    while (gatewayTimes.length < CALLS) {
      await time(plainTimes, plain);
      await time(gatewayTimes, gateway);
    }
    return median(gatewayTimes) / median(plainTimes);
  } finally {
    console.info = info;
    restore();
    server.close();
    server.closeAllConnections();
  }
}
