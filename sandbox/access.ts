import type { IncomingMessage } from 'node:http';
import { networkInterfaces } from 'node:os';
import type { Hono } from 'hono';
import { LOOPBACK_NAMES, siteOfHost } from './pages/siteAddresses';

/** How the Android emulator reaches the machine that it runs on. */
const EMULATOR_HOST = '10.0.2.2';

export const bracketed = (host: string): string => (host.includes(':') ? `[${host}]` : host);
export const isEveryAddress = (host: string): boolean => host === '0.0.0.0' || host === '::';

const hostnameOf = (url: string) => (URL.canParse(url) ? new URL(url).hostname : '');

/**
 * Who may use the sandbox. Any page in a developer's browser can send requests to it, and by
 * pointing its own name at this machine could read the responses too, typed passwords included.
 */
export class Access {
  constructor(private readonly listeningOn: string) {}

  /** Before every route. */
  guard(app: Hono): void {
    app.use(async (c, next) => {
      const hostname = hostnameOf(`http://${c.req.header('host') ?? ''}`);
      if (!this.isKnown(hostname)) return c.json({ error: 'unknown host' }, 403);
      // Only other devices need this way to the sites. Here it would give a site the app's origin.
      if (c.req.path.startsWith('/sites/') && LOOPBACK_NAMES.includes(hostname)) {
        return c.json({ error: 'each site is at http://<name>.localhost' }, 404);
      }
      const origin = c.req.header('origin');
      if (c.req.path.startsWith('/sandbox/') && !this.maySteer(origin)) return c.json({ error: 'foreign origin' }, 403);
      if (origin === undefined || !this.isKnown(hostnameOf(origin))) return next();

      // The sites and the development server have other origins, from which browsers hide
      // responses and headers unless they are released by name.
      if (c.req.method === 'OPTIONS') c.res = new Response(null, { status: 204 });
      else await next();
      c.res.headers.set('access-control-allow-origin', origin);
      c.res.headers.set('access-control-allow-headers', c.req.header('access-control-request-headers') ?? '*');
      c.res.headers.set('access-control-allow-methods', 'GET,HEAD,POST,PUT,PATCH,DELETE,OPTIONS');
      c.res.headers.set('access-control-expose-headers', 'date,x-splashed,content-length,location,correlation-id,etag');
      c.res.headers.append('vary', 'origin');
      return undefined;
    });
  }

  /** Browsers let any page read a socket, so a foreign origin gets none on any path. */
  admitsSocket({ headers: { host = '', origin } }: IncomingMessage, path: string): boolean {
    if (!this.isKnown(hostnameOf(`http://${host}`))) return false;
    if (path.startsWith('/sandbox/')) return this.maySteer(origin);
    return origin === undefined || this.isKnown(hostnameOf(origin));
  }

  /** Tools and the phone app send no origin. A site stands for an outsider, and doesn't steer. */
  private maySteer(origin: string | undefined): boolean {
    return origin === undefined || this.isOwn(hostnameOf(origin));
  }

  private isKnown(hostname: string): boolean {
    return this.isOwn(hostname) || siteOfHost(hostname) !== undefined;
  }

  private isOwn(hostname: string): boolean {
    if (LOOPBACK_NAMES.includes(hostname) || hostname === bracketed(this.listeningOn).toLowerCase()) return true;
    if (!isEveryAddress(this.listeningOn)) return false;
    // Read each time: a laptop changes its network while the sandbox runs.
    const own = Object.values(networkInterfaces()).flatMap((entries) => entries ?? []);
    return hostname === EMULATOR_HOST || own.some(({ address }) => bracketed(address) === hostname);
  }
}
