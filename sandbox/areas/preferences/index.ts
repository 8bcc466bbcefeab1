import type { Area } from '../../operator';

interface Preferences {
  homeDefault?: string;
  acceptPriceChangeType?: string;
}

const BASE = '/regions/:country/locations/:code/brands/:brand/sb/user-preferences';

/** What the platform keeps of a player's choices, from one login to the next. */
export const area: Area = {
  name: 'preferences',
  routes(app, operator) {
    const kept = new Map<string, Preferences>();
    operator.on('world.reset', () => kept.clear());
    // The app names a player by the account's id or by the session's: both mean one person.
    const keyOf = (id = '') => operator.world.playerById(id)?.globalId ?? id;
    const keep = (id: string | undefined, change: Preferences) =>
      kept.set(keyOf(id), { ...kept.get(keyOf(id)), ...change });

    app.get(`${BASE}/:id`, (c) => {
      const { homeDefault, acceptPriceChangeType } = kept.get(keyOf(c.req.param('id'))) ?? {};
      return c.json({ userPreferences: { homeDefault }, bettingPreferences: { acceptPriceChangeType } });
    });
    app.post(`${BASE}/home-default`, async (c) => {
      const { userChoice } = await c.req.json<{ userChoice?: string }>();
      keep(c.req.header('PlayerId'), { homeDefault: userChoice });
      return c.json({ ok: true });
    });
    app.put(`${BASE}/:id/betting-preferences`, async (c) => {
      const { acceptPriceChangeType } = await c.req.json<Preferences>();
      keep(c.req.param('id'), { acceptPriceChangeType });
      return c.json({ ok: true });
    });
  },
};
