import { DiffusionAdapter } from '../diffusion/DiffusionAdapter';
import type { PushSession } from '../diffusion/client/PushSession';
import { TopicValues } from '../diffusion/client/TopicValues';

const TICK_MS = 50;

export interface BenchLoad {
  messagesPerSecond: number;
  /** The stream falls silent after so many. */
  most: number;
}

/** A push session without a server: it sends so many prices a second, round all selected topics. */
export function createBenchSource({ messagesPerSecond, most }: BenchLoad) {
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
  let startedAt = performance.now();
  const timer = setInterval(() => {
    if (topics.length === 0) {
      startedAt = performance.now();
      return;
    }
    // A late timer catches up, as messages do that waited in the network.
    const due = Math.min(most, Math.floor(((performance.now() - startedAt) / 1000) * messagesPerSecond));
    for (; sent < due; sent += 1) {
      values.receive(topics[sent % topics.length]!, { price: 1 + ((sent * 7) % 400) / 100 });
    }
  }, TICK_MS);

  return { adapter: new DiffusionAdapter(async () => session), sent: () => sent };
}
