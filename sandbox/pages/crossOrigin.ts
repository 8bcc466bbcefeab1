import type { MiddlewareHandler } from 'hono';

/**
 * The app usually comes from the sandbox's own origin. The development server with reload has
 * another port, and browsers then hide answers and headers unless they are released by name.
 */
export const crossOrigin: MiddlewareHandler = async (c, next) => {
  const origin = c.req.header('origin');
  const isLocal = origin !== undefined && /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);
  if (isLocal && c.req.method === 'OPTIONS') {
    c.res = new Response(null, { status: 204 });
  } else {
    await next();
  }
  if (!isLocal) return;
  c.res.headers.set('access-control-allow-origin', origin);
  c.res.headers.set('access-control-allow-headers', c.req.header('access-control-request-headers') ?? '*');
  c.res.headers.set('access-control-allow-methods', 'GET,HEAD,POST,PUT,PATCH,DELETE,OPTIONS');
  c.res.headers.set('access-control-expose-headers', 'x-splashed,content-length,location,correlation-id,etag');
};
