import type { Area } from '../../operator';
import { idsOf, playerOfTopic, playerValue, refuseForeignTopic, refusePlayer } from './playerTopics';
import { PushHub } from './PushHub';
import { sportValue } from './sportTopics';

const PLAYER_PATH = /\/pam$/;
const SPORTS_PATH = /\/regions\/[^/]+\/locations\/[^/]+\/brands\/[^/]+(\/(livescores|cashout|microbetting))?$/;

/**
 * The push service. Other areas tell it what changed: "push" {topic, value} sends as it stands,
 * "player.changed" (a player) sends the wallet, "event.changed" (a sports event) sends its prices.
 */
export const area: Area = {
  name: 'push',
  routes(app, operator) {
    const { world } = operator;
    const hub = new PushHub({
      refuse: (path, principal, credentials) =>
        PLAYER_PATH.test(path) ? refusePlayer(world, principal, credentials) : undefined,
      refuseTopic: refuseForeignTopic,
      firstValue: (topic) => playerValue(world, topic) ?? sportValue(world, topic),
    });

    for (const path of [PLAYER_PATH, SPORTS_PATH]) {
      operator.onUpgrade(path, (socket, request) =>
        hub.accept(socket, new URL(request.url ?? '/', 'http://sandbox').pathname),
      );
    }

    operator.on('push', ({ topic, value }: { topic: string; value: unknown }) => void hub.publish(topic, value));
    operator.on('player.changed', (player: Parameters<typeof idsOf>[0]) => {
      const ids = idsOf(player);
      hub.refresh((topic) => topic.endsWith('/Wallet') && ids.includes(playerOfTopic(topic) ?? ''));
    });
    operator.on('event.changed', ({ id }: { id: string }) => hub.refresh((topic) => topic.split('/').includes(id)));
    operator.on('world.reset', () => hub.reset());

    app.get('/sandbox/push/sessions', (c) => c.json(hub.list()));
    // "?drop=1" cuts the line without a word, as a lost network does.
    app.delete('/sandbox/push/sessions/:id?', (c) => {
      const id = c.req.param('id');
      return c.json({ closed: hub.close({ id: id ? Number(id) : undefined, drop: c.req.query('drop') === '1' }) });
    });
    app.post('/sandbox/push/topics', async (c) => {
      const { topic, value } = await c.req.json<{ topic?: unknown; value?: unknown }>();
      if (typeof topic !== 'string' || value === undefined)
        return c.json({ error: 'topic and value are expected' }, 400);
      return c.json({ told: hub.publish(topic, value) });
    });
    app.put('/sandbox/push/pings', async (c) => {
      const { answered, session } = await c.req.json<{ answered?: boolean; session?: number }>();
      hub.setPings(answered !== false, session);
      return c.json({ answered: answered !== false });
    });
  },
};
