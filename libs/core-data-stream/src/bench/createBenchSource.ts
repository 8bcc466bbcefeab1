import { DiffusionAdapter } from '../diffusion/DiffusionAdapter';
import type { PushSession } from '../diffusion/client/PushSession';
import { TopicValues } from '../diffusion/client/TopicValues';

const TICK_MS = 50;

/** A push session without a server: it sends so many prices a second, round all selected topics. */
export function createBenchSource(messagesPerSecond: number) {
  const values = new TopicValues();
  const topics: string[] = [];
  let sent = 0;

  const session: PushSession = {
    on: () => {},
    off: () => {},
    close: () => clearInterval(timer),
    ping: async () => {},
    addValueStream: (selectors) => values.addStream(selectors),
    select: async (topic) => {
      values.select(topic);
      topics.push(topic);
    },
    unsubscribe: async (given) => {
      for (const topic of given) {
        values.unselect(topic);
        topics.splice(topics.indexOf(topic), 1);
      }
    },
  };
  const startedAt = performance.now();
  const timer = setInterval(() => {
    // A late timer catches up, as messages do that waited in the network.
    const due = Math.floor(((performance.now() - startedAt) / 1000) * messagesPerSecond);
    for (; sent < due; sent += 1) {
      const topic = topics[sent % topics.length];
      if (topic) values.receive(topic, { price: 1 + ((sent * 7) % 400) / 100 });
    }
  }, TICK_MS);

  return { adapter: new DiffusionAdapter(async () => session), sent: () => sent };
}
