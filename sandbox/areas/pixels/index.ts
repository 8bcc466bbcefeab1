/*
 * Takes in two kinds of tracking call, pixel events posted as JSON and affiliate postbacks sent as
 * a query string, and refuses with a 400 those that lack something. What passes is kept in memory
 * and can be read back under /sandbox/pixels. The two lists belong to one call of routes, and a
 * world.reset empties both.
 */
import type { Area } from '../../operator';
import { refusalOf } from './pixelEvents';

interface PixelEvent {
  eventType: string;
  jurisdiction: string;
  body: Record<string, unknown>;
}

/** The service that passes events on to advertising partners, and the affiliates' postbacks. */
export const area: Area = {
  name: 'pixels',
  routes(app, operator) {
    let events: PixelEvent[] = [];
    let postbacks: Record<string, string>[] = [];
    operator.on('world.reset', () => {
      events = [];
      postbacks = [];
    });

    app.post('/pixels/pixel/:jurisdiction/:eventType', async (c) => {
      const { jurisdiction, eventType } = c.req.param();
      // A body that isn't JSON becomes null, which refusalOf turns away, so the sender gets a 400
      // and not a server error.
      const body: unknown = await c.req.json().catch(() => null);
      const refusal = refusalOf(eventType, body);
      if (refusal) return c.json({ error: refusal }, 400);
      events.push({ eventType, jurisdiction, body: body as PixelEvent['body'] });
      // Not 202, which is how the gateway challenges a machine.
      return c.json({ accepted: true });
    });

    app.get('/affiliates/postback', (c) => {
      const query = c.req.query();
      // An empty value counts as missing, just like an absent one.
      const missing = ['player_id', 'merchant_id', 'type', 'b_tag'].filter((key) => !query[key]);
      if (missing.length > 0) return c.text(`missing: ${missing.join(', ')}`, 400);
      postbacks.push(query);
      return c.text('OK');
    });

    app.get('/sandbox/pixels/events', (c) => c.json(events));
    app.get('/sandbox/pixels/postbacks', (c) => c.json(postbacks));
  },
};
