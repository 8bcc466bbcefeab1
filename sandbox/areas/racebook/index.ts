/*
 * Gives a player who may bet on races a token, and lets the racing page trade it for a first name
 * and a cash balance. Both routes share one map from token to session id, which is emptied when
 * the world is reset. The page itself is served in two forms, and only the one for the app signs a
 * player in.
 */
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { mayPlay } from '../../world/mayPlay';
import { writeCents } from '../../world/money';
import { REGION } from '../identity/paths';
import { racebookPage } from './racebookPage';

const loginSchema = z.strictObject({ location: z.strictObject({ latitude: z.number(), longitude: z.number() }) });

/** The racing partner: a token for a player whose racebook check has passed, and the site that takes it. */
export const area: Area = {
  name: 'racebook',
  routes(app, operator) {
    const { world } = operator;
    // Holds the id and not the session, so that a token yields nothing once its session has left
    // the world.
    const sessionIdByToken = new Map<string, string>();
    operator.on('world.reset', () => sessionIdByToken.clear());

    app.post(`${REGION}/v2/racebook-sessions/`, async (c) => {
      const session = world.sessionOf(c.req.header('authorization'));
      if (!session) return c.json({ code: 'Unauthorized', message: 'No session' }, 401);
      await checkedBody(c, loginSchema);
      const verdict = mayPlay(world, session, 'racebook');
      if (!verdict.isAllowed) return c.json({ code: verdict.reason, message: 'The player may not bet' }, 403);
      // Entries are never removed one by one, so the size grows with each token and keeps them
      // apart: the first ends in 1, the next in 2, even for the same player.
      const token = `rb-${session.account.playerId}-${sessionIdByToken.size + 1}`;
      sessionIdByToken.set(token, session.id);
      return c.text(token);
    });

    app.post('/sites/racebook/session', async (c) => {
      // An unknown token leaves the id undefined and no session is found. The answer is then a
      // plain null, which the page shows as "Viewing only".
      const sessionId = sessionIdByToken.get(await c.req.text());
      const session = [...world.sessions.values()].find(({ id }) => id === sessionId);
      const name = session?.player.profile.firstName;
      if (!session) return c.json(null);
      const { cash } = world.ledger.balanceCents(session.account);
      return c.json({ name, cash: writeCents(cash, session.account) });
    });
    app.get('/sites/racebook/app', (c) => c.html(racebookPage({ isInApp: true })));
    app.get('/sites/main/racebook', (c) => c.html(racebookPage({ isInApp: false })));
  },
};
