import type { MiddlewareHandler } from 'hono';

/** What editors and services write for Canada is in its own dollars. */
export const inCanadianDollars: MiddlewareHandler = async (c, next) => {
  await next();
  const isForCanada = c.req.path.startsWith('/regions/ca/') || /^(on|ab)$/.test(c.req.header('x-jurisdiction') ?? '');
  if (!isForCanada || !c.res.headers.get('content-type')?.startsWith('application/json')) return;
  const text = await c.res.text();
  c.res = new Response(text.replace(/(?<!C)\$(?=\d)/g, 'C$$'), c.res);
};
