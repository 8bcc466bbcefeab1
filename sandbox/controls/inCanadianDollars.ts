import type { MiddlewareHandler } from 'hono';

/** "$5" becomes "C$5". */
export const toCanadianDollars = (text: string): string => text.replace(/(?<!C)\$(?=\d)/g, 'C$$');

/** What editors and services write for Canada is in its own dollars, also in the pictures of promotions. */
export const inCanadianDollars: MiddlewareHandler = async (c, next) => {
  await next();
  const isForCanada =
    /^\/regions\/ca\/|\/promotions\/(on|ab)\//.test(c.req.path) ||
    /^(on|ab)$/.test(c.req.header('x-jurisdiction') ?? '');
  if (!isForCanada || !/^(application\/json|image\/svg)/.test(c.res.headers.get('content-type') ?? '')) return;
  const text = await c.res.text();
  c.res = new Response(toCanadianDollars(text), c.res);
};
