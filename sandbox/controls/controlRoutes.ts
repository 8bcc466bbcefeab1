import type { Hono } from 'hono';
import type { Operator } from '../operator';
import type { PageSettings } from '../pages/appPages';
import type { Rule } from './controls';
import type { SinkEntry } from './recorder';
import { worldRoutes } from './worldRoutes';

/**
 * What tests and curious developers steer by hand. Registered before the switches, so that a rule
 * for every path still leaves a way to take it back.
 */
export function controlRoutes(app: Hono, operator: Operator, page: PageSettings): void {
  app.post('/sandbox/rules', async (c) => c.json({ id: operator.controls.add(await c.req.json<Rule>()) }));
  app.delete('/sandbox/rules/:id?', (c) => {
    const id = c.req.param('id');
    operator.controls.remove(id === undefined ? undefined : Number(id));
    return c.json({ ok: true });
  });

  app.get('/sandbox/requests', (c) => c.json(operator.requests.list(c.req.query('path'))));
  app.delete('/sandbox/requests', (c) => {
    operator.requests.clear();
    return c.json({ ok: true });
  });

  app.post('/sandbox/recorder', async (c) => {
    const entries: unknown = await c.req.json().catch(() => null);
    if (!Array.isArray(entries)) return c.json({ error: 'a list of entries is expected' }, 400);
    operator.recorder.add(entries as SinkEntry[]);
    return c.json({ ok: true });
  });
  app.get('/sandbox/recorder', (c) => c.json(operator.recorder.list(c.req.query('channel'))));
  app.delete('/sandbox/recorder', (c) => {
    operator.recorder.clear();
    return c.json({ ok: true });
  });

  app.get('/sandbox/page', (c) => c.json(page));
  app.put('/sandbox/page', async (c) => c.json(Object.assign(page, await c.req.json<PageSettings>())));

  worldRoutes(app, operator.world);
  app.post('/sandbox/reset', (c) => {
    operator.controls.remove();
    operator.requests.clear();
    operator.recorder.clear();
    operator.world.reset();
    return c.json({ ok: true });
  });
}
