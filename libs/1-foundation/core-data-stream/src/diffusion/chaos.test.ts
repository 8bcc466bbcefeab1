/*
 * Drives an adapter against a PushServer through 150 random steps: subscriptions, departures,
 * pushes, cuts, changes of server mode, reconnects and frames. Then the server stays up, each of
 * the six topics gets a final value and the waiting frames run. What must remain is one session
 * with exactly the wanted topics selected, and the final values at the subscribers that are left.
 */
import { holdFrames } from '../testing/frames';
import { PushServer } from '../testing/PushServer';
import { DiffusionAdapter } from './DiffusionAdapter';

/** A small generator with a seed, so that a failure can be run again. */
function seeded(seed: number) {
  let state = seed;
  return (below: number) => {
    // The shift by zero makes the sum unsigned, so the quotient stays below 1 and the result runs
    // from 0 to below - 1.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
}

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

async function live(seed: number) {
  const random = seeded(seed);
  const server = new PushServer();
  const restore = server.install();
  const frames = holdFrames();
  const adapter = new DiffusionAdapter();
  const wanted = new Map<number, { topics: string[]; last: Map<string, unknown>; stop?: () => void }>();
  const gone = new Set<number>();
  const faults: string[] = [];
  let id = 0;

  const follow = () => {
    id += 1;
    const own = id;
    // Drawing t3 twice gives a subscription to t3 alone.
    const topics = [...new Set([`t${random(6)}`, `t${random(6)}`])];
    const entry: { topics: string[]; last: Map<string, unknown>; stop?: () => void } = { topics, last: new Map() };
    adapter
      .subscribe(topics, (topic, value) => {
        if (gone.has(own)) faults.push(`${own} heard ${topic} after it had ended`);
        entry.last.set(topic, value);
      })
      .then(
        (stop) => {
          // Wanted only once the stop function is there: leave can then call it unchecked, and a
          // subscription that failed is not expected to get values.
          entry.stop = stop;
          wanted.set(own, entry);
        },
        () => {},
      );
  };
  const leave = () => {
    // With nobody subscribed the draw gives index 0, which finds nothing, and the step does
    // nothing.
    const [own, entry] = [...wanted][random(Math.max(1, wanted.size))] ?? [];
    if (own === undefined) return;
    entry!.stop!();
    // From here on a value that reaches this subscriber is a fault.
    gone.add(own);
    wanted.delete(own);
  };
  const steps = [
    follow,
    follow,
    leave,
    () => server.push(`t${random(6)}`, random(1000)),
    () => server.push(`t${random(6)}`, random(1000)),
    () => server.cut(random(2) ? 1000 : 1006),
    () => void (server.mode = 'stalled'),
    () => void (server.mode = 'down'),
    () => void (server.mode = 'up'),
    () => void (server.mode = 'up'),
    () => void adapter.reconnect().catch(() => {}),
    frames.next,
  ];

  const networkDetector = { isOnline: async () => true, onOnline: () => () => {} };
  void adapter
    .connect({ url: 'push.example', autoReconnect: true, maxReconnectAttempts: 0, networkDetector })
    .catch(() => {});
  await pass(100);
  for (let step = 0; step < 150; step += 1) {
    steps[random(steps.length)]!();
    await pass(random(4) === 0 ? random(8_000) : random(60));
  }
  server.mode = 'up';
  await pass(90_000);
  // The earlier pushes were numbers, so an old value can't pass for one of these texts.
  for (let topic = 0; topic < 6; topic += 1) server.push(`t${topic}`, `final ${topic}`);
  await pass(100);
  // A frame may ask for another one, so the count is read again after each.
  while (frames.count() > 0) frames.next();

  const topics = new Set([...wanted.values()].flatMap((entry) => entry.topics));
  const result = {
    faults: [...faults, ...server.faults],
    sessions: server.open.length,
    selected: [...(server.open[0]?.selected ?? [])].sort(),
    wanted: [...topics].sort(),
    blank: [...wanted.values()].flatMap((entry) =>
      entry.topics.filter((topic) => entry.last.get(topic) !== `final ${topic.slice(1)}`),
    ),
  };
  adapter.disconnect();
  frames.restore();
  restore();
  return result;
}

it.each(Array.from({ length: 40 }, (_, index) => index + 1))(
  'ends with every wanted topic selected exactly once, whatever the line went through (seed %i)',
  async (seed) => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    jest.spyOn(console, 'debug').mockImplementation(() => {});
    const { wanted, ...result } = await live(seed);
    expect(result).toEqual({ faults: [], sessions: 1, selected: wanted, blank: [] });
  },
);
