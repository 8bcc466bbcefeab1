import type { Area } from '../../operator';
import { playerOfTopic, playerValue, refuseForeignTopic, refusePlayer } from './playerTopics';
import { PushHub } from './PushHub';
import { sportValue } from './sportTopics';

declare module '../../world/bus' {
  interface SandboxEvents {
    /** Sent as it stands to whoever follows the topic. */
    push: { topic: string; value: unknown };
  }
}

const PLAYER_PATH = /\/pam$/;
const SPORTS_PATH = /\/regions\/[^/]+\/locations\/[^/]+\/brands\/[^/]+(\/(livescores|cashout|microbetting))?$/;

/** The push service. It sends a wallet after each ledger entry, and an event's prices when it changes. */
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

    operator.on('push', ({ topic, value }) => void hub.publish(topic, value));
    operator.on('ledger.posted', ({ playerId }) =>
      hub.refresh((topic) => topic.endsWith('/Wallet') && playerOfTopic(topic) === playerId),
    );
    operator.on('event.changed', ({ id }) => hub.refresh((topic) => topic.split('/').includes(id)));
    operator.on('world.reset', () => {
      hub.reset();
      // An open app would go on showing the balance and the prices of before.
      hub.refresh(() => true);
    });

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
