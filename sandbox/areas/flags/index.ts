/*
 * Answers feature flag evaluations over HTTP and lets flags be overridden while the server runs.
 * The routes share one `FlagTable`, so a PUT counts from the next evaluation on, until a DELETE or
 * the `world.reset` event clears the overrides.
 */
import { createHash } from 'node:crypto';
import type { Context } from 'hono';
import type { Area } from '../../operator';
import { FlagTable } from './FlagTable';

const BASE = '/regions/:country/locations/:code/brands/:brand/sb/ofrep/v1/evaluate/flags';

async function stateOf(c: Context): Promise<string | undefined> {
  // A body that isn't JSON is treated like one without a context, so callers only have to handle
  // undefined.
  const body = (await c.req.json().catch(() => null)) as { context?: { state?: unknown } } | null;
  return typeof body?.context?.state === 'string' ? body.context.state : undefined;
}

export const area: Area = {
  name: 'flags',
  routes(app, operator) {
    const table = new FlagTable();
    operator.on('world.reset', () => table.reset());

    app.post(BASE, async (c) => {
      const state = await stateOf(c);
      if (!state) return c.json({ errorCode: 'INVALID_CONTEXT' }, 400);
      const flags = table.all(state).map((flag) => ({ ...flag, reason: 'TARGETING_MATCH' }));
      // The state is hashed along with the flags, so two states with equal flags still get
      // different tags.
      const etag = `"${createHash('sha1')
        .update(state + JSON.stringify(flags))
        .digest('hex')}"`;
      if (c.req.header('if-none-match') === etag) return c.body(null, 304, { etag });
      return c.json({ flags }, 200, { etag });
    });

    app.post(`${BASE}/:key`, async (c) => {
      const key = c.req.param('key') ?? '';
      // Unlike the full list, a single flag can be asked for without a state: overrides for "*"
      // and the switched-on flags still apply.
      const value = table.evaluate(key, (await stateOf(c)) ?? '');
      if (value === undefined) return c.json({ key, errorCode: 'FLAG_NOT_FOUND' }, 404);
      return c.json({ key, value, reason: 'TARGETING_MATCH' });
    });

    app.get('/sandbox/flags', (c) => c.json(table.all(c.req.query('state') ?? 'ms')));
    app.put('/sandbox/flags/:key', async (c) => {
      const body = (await c.req.json().catch(() => null)) as { value?: unknown; state?: string } | null;
      if (typeof body?.value !== 'boolean') return c.json({ error: '"value" is true or false' }, 400);
      // Without a `state` the override is stored under "*", and one set for a particular state
      // still wins over it.
      table.set(c.req.param('key'), body.value, body.state);
      return c.json({ ok: true });
    });
    app.delete('/sandbox/flags', (c) => {
      table.reset();
      return c.json({ ok: true });
    });
  },
};
