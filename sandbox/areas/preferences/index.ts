import type { Context } from 'hono';
import type { Area } from '../../operator';
import type { Account, Player } from '../../world/player';

interface Preferences {
  homeDefault?: string;
  acceptPriceChangeType?: string;
}

const BASE = '/regions/:country/locations/:code/brands/:brand/sb/user-preferences';
const UNKNOWN = { message: 'no such player' };

/** What the platform keeps of a player's choices, from one login to the next. */
export const area: Area = {
  name: 'preferences',
  routes(app, operator) {
    const { world } = operator;
    const kept = new Map<Player, Preferences>();
    operator.on('world.reset', () => kept.clear());

    function keep(c: Context, account: Account | undefined, change: Preferences) {
      if (!account) return c.json(UNKNOWN, 404);
      kept.set(account.player, { ...kept.get(account.player), ...change });
      return c.json({ ok: true });
    }

    // The home screen goes by the account's id. Betting preferences go by the external one, and are
    // read with the header "PlayerId".
    app.get(`${BASE}/:id`, (c) => {
      const id = c.req.param('id');
      const account = c.req.header('PlayerId') ? world.accountByExternalId(id) : world.accountByPlayerId(id);
      if (!account) return c.json(UNKNOWN, 404);
      const { homeDefault, acceptPriceChangeType } = kept.get(account.player) ?? {};
      return c.json({ userPreferences: { homeDefault }, bettingPreferences: { acceptPriceChangeType } });
    });
    app.post(`${BASE}/home-default`, async (c) => {
      const { userChoice } = await c.req.json<{ userChoice?: string }>();
      return keep(c, world.accountByPlayerId(c.req.header('PlayerId')), { homeDefault: userChoice });
    });
    app.put(`${BASE}/:id/betting-preferences`, async (c) => {
      const { acceptPriceChangeType } = await c.req.json<Preferences>();
      return keep(c, world.accountByExternalId(c.req.param('id')), { acceptPriceChangeType });
    });
  },
};
