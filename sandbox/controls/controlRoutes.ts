/*
 * Adds the endpoints under /sandbox that steer a running operator and read back what it kept:
 * rules, logged requests, recorder entries and page settings. Each body is checked against a
 * schema before anything is changed, so a refused one leaves the state as it was. The handlers
 * work on the very objects passed in, so a change reaches whatever else holds them.
 */
import type { Hono } from 'hono';
import { z } from 'zod';
import type { Operator } from '../operator';
import type { PageSettings } from '../pages/appPages';
import { checkedBody } from './checkedBody';
import { pathTest, type Rule } from './controls';
import { worldRoutes } from './worldRoutes';

/**
 * Turns code that throws into the yes or no that refine needs. What the attempt returns is
 * ignored.
 */
function succeeds(attempt: () => unknown): boolean {
  try {
    attempt();
    return true;
  } catch {
    return false;
  }
}

/** Strict, because a rule with a misspelt key would do nothing and let a check by hand pass. */
const RuleBody = z.strictObject({
  path: z.string().refine((path) => succeeds(() => pathTest(path)), 'Not a regular expression'),
  method: z.string().toUpperCase().optional(),
  times: z.int().positive().optional(),
  delayMs: z.int32().nonnegative().optional(),
  hold: z.boolean().optional(),
  drop: z.boolean().optional(),
  dropResponse: z.boolean().optional(),
  late: z.boolean().optional(),
  status: z.int().min(200).max(599).optional(),
  body: z.unknown().optional(),
  headers: z
    .record(z.string(), z.string())
    .refine((headers) => succeeds(() => new Headers(headers)), 'Not valid headers')
    .optional(),
} satisfies Record<keyof Rule, z.ZodType>);

/**
 * Loose, so that keys not named here, such as an entry's data, are kept and not stripped.
 */
const SinkEntries = z.array(z.looseObject({ channel: z.string(), name: z.string(), at: z.number() }));
const PageChange = z.record(z.string(), z.unknown());

/**
 * What tests and curious developers steer by hand. Registered before the switches, so that a rule
 * for every path still leaves a way to take it back.
 */
export function controlRoutes(app: Hono, operator: Operator, page: PageSettings): void {
  app.post('/sandbox/rules', async (c) => c.json({ id: operator.controls.add(await checkedBody(c, RuleBody)) }));
  app.delete('/sandbox/rules/:id?', (c) => {
    const id = c.req.param('id');
    // No id removes every rule. An id that isn't a number becomes NaN, which equals no entry's id,
    // so nothing is removed.
    operator.controls.remove(id === undefined ? undefined : Number(id));
    return c.json({ ok: true });
  });

  app.get('/sandbox/requests', (c) => c.json(operator.requests.list(c.req.query('path'))));
  app.delete('/sandbox/requests', (c) => {
    // Numbering goes on after this, so a request's number isn't given out twice.
    operator.requests.clear();
    return c.json({ ok: true });
  });

  app.post('/sandbox/recorder', async (c) => {
    operator.recorder.add(await checkedBody(c, SinkEntries));
    return c.json({ ok: true });
  });
  app.get('/sandbox/recorder', (c) => c.json(operator.recorder.list(c.req.query('channel'))));
  app.delete('/sandbox/recorder', (c) => {
    operator.recorder.clear();
    return c.json({ ok: true });
  });

  app.get('/sandbox/page', (c) => c.json(page));
  // Merges into the shared object: settings that aren't sent keep their values, and the answer
  // shows all of them.
  app.put('/sandbox/page', async (c) => c.json(Object.assign(page, await checkedBody(c, PageChange))));

  worldRoutes(app, operator.world);
  app.post('/sandbox/reset', (c) => {
    operator.controls.remove();
    operator.requests.clear();
    operator.recorder.clear();
    operator.world.reset();
    return c.json({ ok: true });
  });
}
