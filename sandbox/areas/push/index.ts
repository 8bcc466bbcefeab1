import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { CashOutFeed } from './CashOutFeed';
import { playerOfTopic, playerValue, refuseForeignTopic, refusePlayer } from './playerTopics';
import { floodPrices } from './priceFlood';
import { PushHub } from './PushHub';
import { SportFeed } from './SportFeed';

declare module '../../world/bus' {
  interface SandboxEvents {
    /** Sent as it stands to whoever follows the topic. Who comes later gets it too, unless it is said in passing. */
    push: { topic: string; value: unknown; isPassing?: boolean };
  }
}

const PLAYER_PATH = /\/pam$/;
const CASINO_PATH = /\/casino-notices$/;
const SPORTS_PATH = /\/regions\/[^/]+\/locations\/[^/]+\/brands\/[^/]+(\/(livescores|cashout|microbetting))?$/;

const Message = z.strictObject({ topic: z.string(), value: z.json() });
const Pings = z.strictObject({ answered: z.boolean().optional(), session: z.number().optional() });
const Flood = z.strictObject({ perSecond: z.int().min(0).max(10_000) });

/** The push service. It sends a wallet after each ledger entry, and prices and scores as they move. */
export const area: Area = {
  name: 'push',
  routes(app, operator) {
    const { world } = operator;
    const hub: PushHub = new PushHub({
      refuse: (path, principal, credentials) =>
        PLAYER_PATH.test(path) || CASINO_PATH.test(path) ? refusePlayer(world, principal, credentials) : undefined,
      refuseTopic: refuseForeignTopic,
      firstValue: (topic) => playerValue(world, topic) ?? cashOuts.value(topic),
      beforeSelect: (topic) => feed.follow(topic),
    });
    const feed = new SportFeed(hub, operator);
    const cashOuts = new CashOutFeed(hub, world);
    const publish = (topic: string, value: unknown) => {
      // Or the feed would take the world's value for news, and overwrite this one.
      feed.follow(topic.replace(/^\?/, ''));
      return hub.publish(topic, value);
    };
    let stopFlood: (() => void) | undefined;

    for (const path of [PLAYER_PATH, CASINO_PATH, SPORTS_PATH]) {
      operator.onUpgrade(path, (socket, request) =>
        hub.accept(socket, new URL(request.url ?? '/', 'http://sandbox').pathname),
      );
    }

    operator.on('push', ({ topic, value, isPassing }) => {
      publish(topic, value);
      if (isPassing) hub.forget(topic);
    });
    operator.on('ledger.posted', ({ playerId }) =>
      hub.refresh((topic) => topic.endsWith('/Wallet') && playerOfTopic(topic) === playerId),
    );
    operator.on('event.changed', ({ id }) => {
      feed.updateSelected(id);
      cashOuts.updateSelected();
    });
    operator.on('cashOut.registered', ({ betIds }) => cashOuts.register(betIds));
    for (const change of ['bet.changed', 'bet.settled', 'bet.cashedOut'] as const) {
      operator.on(change, () => cashOuts.updateSelected());
    }
    operator.on('world.reset', () => {
      cashOuts.reset();
      hub.reset();
      // An open app would go on showing the balance and the prices of before.
      hub.refresh(() => true);
      feed.reset();
    });

    app.get('/sandbox/push/sessions', (c) => c.json(hub.list()));
    // "?drop=1" cuts the line without a word, as a lost network does.
    app.delete('/sandbox/push/sessions/:id?', (c) => {
      const id = c.req.param('id');
      return c.json({ closed: hub.close({ id: id ? Number(id) : undefined, drop: c.req.query('drop') === '1' }) });
    });
    app.post('/sandbox/push/topics', async (c) => {
      const { topic, value } = await checkedBody(c, Message);
      return c.json({ told: publish(topic, value) });
    });
    app.put('/sandbox/push/flood', async (c) => {
      const { perSecond } = await checkedBody(c, Flood);
      stopFlood?.();
      stopFlood = perSecond > 0 ? floodPrices(hub, world.clock, perSecond) : undefined;
      return c.json({ perSecond });
    });
    app.put('/sandbox/push/pings', async (c) => {
      const { answered, session } = await checkedBody(c, Pings);
      hub.setPings(answered !== false, session);
      return c.json({ answered: answered !== false });
    });
  },
};
