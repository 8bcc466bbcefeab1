import { createServer, type Server } from 'node:http';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { getPath } from 'hono/utils/url';
import { WebSocketServer } from 'ws';
import { Access, bracketed, isEveryAddress } from './access';
import { controlRoutes } from './controls/controlRoutes';
import { inCanadianDollars } from './controls/inCanadianDollars';
import { misbehave } from './controls/misbehave';
import { createOperator, type Area, type Operator, type UpgradeHandler } from './operator';
import { appPages, inBrandsName, type PageSettings, type WebFolders } from './pages/appPages';
import { sitePrefix } from './pages/siteAddresses';
import { sites } from './pages/sites';
import type { ClockOptions } from './world/clock';
import { homeIn } from './world/homes';

/** Without an exported web app the sandbox answers calls only. */
export interface SandboxOptions extends WebFolders {
  /** 0 takes any free port. */
  port?: number;
  /** Loopback unless a setting says otherwise: the sandbox knows no real login. */
  host?: string;
  /** What the served page tells the app about its edition and environment. */
  page?: PageSettings;
  /** The world's clock runs unless this freezes it. */
  clock?: ClockOptions;
}

export interface Sandbox {
  operator: Operator;
  origin: string;
  close(): Promise<void>;
}

function areas(): Area[] {
  const folder = join(__dirname, 'areas');
  return (
    readdirSync(folder, { withFileTypes: true })
      .filter((entry) => entry.isDirectory())
      .map((entry) => entry.name)
      .sort()
      // Areas are found by their folder, so that a new one needs no list to be edited.
      .map((name) => (require(join(folder, name, 'index')) as { area: Area }).area)
  );
}

export async function startSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const upgrades: { path: RegExp; handler: UpgradeHandler }[] = [];
  let origin = '';
  const page: PageSettings = { ...options.page };
  const operator = createOperator(
    options.clock,
    { origin: () => origin, onUpgrade: (path, handler) => upgrades.push({ path, handler }) },
    () => homeIn(page.edition),
  );

  const host = options.host ?? '127.0.0.1';
  const access = new Access(host);
  const app = new Hono({ getPath: (request) => sitePrefix(request.url) + getPath(request) });
  access.guard(app);
  controlRoutes(app, operator, page);
  app.use(misbehave(operator));
  // After the rules: around them it would take the type off the answers that they make up.
  app.use(compress());
  app.use(inCanadianDollars);
  app.use(inBrandsName(page));
  for (const area of areas()) area.routes(app, operator);
  app.on(['GET', 'HEAD'], '/sandbox/connectivity', (c) => c.body(null, 204));
  sites(app);
  appPages(app, options, page);

  const server = createServer(getRequestListener(app.fetch));
  // A phone sends a press once only: on a connection that is being closed it would be lost.
  server.keepAliveTimeout = 60_000;
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    const url = request.url ?? '/';
    const path = URL.canParse(url, 'http://sandbox') ? new URL(url, 'http://sandbox').pathname : undefined;
    if (path === undefined || !access.admitsSocket(request, path)) {
      socket.destroy();
      return;
    }
    operator.requests.add({ method: 'UPGRADE', path, query: '', headers: {}, body: '' });
    const found = upgrades.find((entry) => entry.path.test(path));
    if (!found || operator.controls.take('UPGRADE', path)?.drop) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (ws) => {
      // A malformed frame closes its socket; without a listener it would end the process.
      ws.on('error', () => undefined);
      found.handler(ws, request);
    });
  });

  origin = await listen(server, options.port ?? 0, host);
  return {
    operator,
    origin,
    close: () =>
      new Promise((resolve) => {
        operator.world.clock.freeze();
        for (const client of sockets.clients) client.terminate();
        server.closeAllConnections();
        server.close(() => resolve());
      }),
  };
}

function listen(server: Server, port: number, host: string): Promise<string> {
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => {
      const address = server.address();
      const taken = typeof address === 'object' && address ? address.port : port;
      resolve(`http://${host === '127.0.0.1' || isEveryAddress(host) ? 'localhost' : bracketed(host)}:${taken}`);
    });
  });
}
