import type { Area } from '../../operator';

/** The retail service of one state, and the one for players without a state. */
const BASES = ['/regions/:country/locations/:code/brands/:brand/sb', '/sb'];

/** A kiosk hands its session to the player whose bearer token comes along, and shows the same code. */
export const area: Area = {
  name: 'retail',
  routes(app, operator) {
    const acquired = new Set<string>();
    operator.on('world.reset', () => acquired.clear());

    for (const base of BASES) {
      app.post(`${base}/devices/:slotId/sessions/:deviceSessionId/acquire`, (c) => {
        if (!operator.world.sessionOf(c.req.header('authorization'))) return c.json({ error: 'no session' }, 401);
        const kiosk = `${c.req.param('slotId')}/${c.req.param('deviceSessionId')}`;
        if (acquired.has(kiosk)) return c.json({ error: 'already taken' }, 409);
        acquired.add(kiosk);
        return c.json({ challenge: '7K2P' });
      });
    }
  },
};
