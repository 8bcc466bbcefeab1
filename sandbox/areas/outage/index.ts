/*
 * Connects the checks an app makes at start to their answers. One StartSwitches object serves the
 * status and update routes, and the PUT and DELETE routes under /sandbox act on that same object.
 * State documents, the region lookup and the update page don't touch it, so taking a region down
 * here leaves its document as it was.
 */
import type { Area } from '../../operator';
import { documentFor } from './outageDocument';
import { regionAt } from './regionAt';
import { StartSwitches } from './StartSwitches';
import { updatePage } from './updatePage';

/** What the app asks before it opens: is the region up, is this version allowed, where is the player. */
export const area: Area = {
  name: 'outage',
  routes(app, operator) {
    const switches = new StartSwitches(operator);

    app.get('/splash/us/outage/status/:file', (c) =>
      c.json(switches.statusOf(c.req.param('file').replace(/\.json$/, ''))),
    );
    app.get('/splash/us/outage/states/:file', (c) => {
      // The ending is cut off first, so "nj.json" looks up "nj"; a region without a document gets
      // a 404.
      const document = documentFor(c.req.param('file').replace(/\.json$/, ''));
      return document ? c.json(document) : c.json({ error: 'not found' }, 404);
    });
    app.get('/splash/configs/sportsbook/forced-update-details', (c) =>
      c.json({ name: 'sportsbook', propertySources: [{ name: 'forced-update', source: switches.updateDetails() }] }),
    );
    app.get('/splash/us/location/region', (c) =>
      c.json({ region: regionAt(Number(c.req.query('lat')), Number(c.req.query('lng'))) }),
    );
    app.get('/sites/:site/:state/app-update', updatePage);
    app.get('/sites/main/sportsbook-and-casino/:state/app-update', updatePage);

    app.put('/sandbox/outage/regions/:region', async (c) => {
      // A body that is absent or can't be parsed leaves kind undefined, and the region is still
      // taken down.
      const { kind } = await c.req.json<{ kind?: string }>().catch(() => ({ kind: undefined }));
      switches.takeDown(c.req.param('region'), kind);
      return c.json({ ok: true });
    });
    app.delete('/sandbox/outage/regions/:region', (c) => {
      switches.bringUp(c.req.param('region'));
      return c.json({ ok: true });
    });
    app.put('/sandbox/outage/version', async (c) => {
      switches.requireVersion(await c.req.json());
      return c.json({ ok: true });
    });
  },
};
