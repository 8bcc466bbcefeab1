/*
 * Drives a DiffusionAdapter against a push server that lives in the test, with time and frames
 * under the test's control. A pushed value takes two steps to a handler: pass() lets it arrive in
 * the queue, and frames.next() lets the adapter drain a share of it. Connection tests switch the
 * server's mode or cut the line, move time on and compare the states and the number of lines
 * opened.
 */
import { AppState } from 'react-native';

import type { NetworkDetector } from '../network/NetworkDetector';
import { ConnectionState } from '../stream/ConnectionState';
import type { StreamConnectOptions } from '../stream/StreamAdapter';
import { holdFrames } from '../testing/frames';
import { PushServer } from '../testing/PushServer';
import { buildConnectionOptions } from './buildConnectionOptions';
import { DiffusionAdapter } from './DiffusionAdapter';

const online: NetworkDetector = { isOnline: async () => true, onOnline: () => () => {} };
const pass = (ms = 100) => jest.advanceTimersByTimeAsync(ms);

let server: PushServer;
let frames: ReturnType<typeof holdFrames>;
let adapter: DiffusionAdapter;
let restore: () => void;

beforeEach(() => {
  server = new PushServer();
  restore = server.install();
  frames = holdFrames();
  adapter = new DiffusionAdapter();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  // With a fixed random number the waits between two tries are the same in every run, so they can
  // be compared with exact times.
  jest.spyOn(Math, 'random').mockReturnValue(0);
});

afterEach(() => {
  // The adapter leaves first, while the test server and the held frames are still in place.
  adapter.disconnect();
  frames.restore();
  restore();
});

async function connect(options: Partial<StreamConnectOptions> = {}) {
  const connected = adapter.connect({
    url: 'push.example/pam',
    autoReconnect: true,
    networkDetector: online,
    ...options,
  });
  // Time has to move before the promise is awaited: awaited first, it would wait for timers that
  // nobody advances.
  await pass();
  await connected;
}

async function follow(topics: string | string[], handler: (topic: string, value: unknown) => void = () => {}) {
  const subscribed = adapter.subscribe(topics, handler);
  await pass();
  return subscribed;
}

it('paces a burst to 8 messages a frame, in order across subscriptions, whoever throws', async () => {
  await connect();
  const seen: unknown[] = [];
  await follow('a', (_topic, value) => {
    seen.push(value);
    if (value === 0) throw new Error('a handler');
  });
  await follow('b', (_topic, value) => seen.push(value));
  // Even values go to 'a' and odd ones to 'b', so the order can only hold if both subscriptions
  // share one queue. The 20 messages take three frames, 8 + 8 + 4, and the value whose handler
  // throws counts like the others.
  for (let value = 0; value < 20; value += 1) server.push(value % 2 ? 'b' : 'a', value);
  await pass();
  const counts = [seen.length];
  while (frames.count() > 0) {
    frames.next();
    counts.push(seen.length);
  }
  expect(counts).toEqual([0, 8, 16, 20]);
  expect(seen).toEqual(Array.from({ length: 20 }, (_, value) => value));
});

it('spends no frame on the backlog of a subscription that has ended', async () => {
  await connect();
  const seen: unknown[] = [];
  const leave = await follow('a', (_topic, value) => seen.push(value));
  await follow('b', (_topic, value) => seen.push(value));
  for (let value = 0; value < 20; value += 1) server.push('a', value);
  server.push('b', 'suspended');
  await pass();
  // If the 20 values of 'a' still counted, they would use up two frames and half of a third before
  // 'suspended' had its turn.
  leave();
  frames.next();
  expect(seen).toEqual(['suspended']);
});

it('delivers without frames while nobody sees the app, so that nothing piles up', async () => {
  await connect();
  const seen: unknown[] = [];
  await follow('a', (_topic, value) => seen.push(value));
  for (let value = 0; value < 20; value += 1) server.push('a', value);
  // In the foreground nothing is delivered without a frame, however long it takes.
  await pass(3_000);
  expect(seen).toEqual([]);
  const app = AppState as { currentState: unknown };
  const { currentState } = app;
  // Only the state changes and no event is sent, so the waiting delivery has to find out by
  // itself. It then hands over all 20 at once, not 8.
  app.currentState = 'background';
  await pass(1_000);
  app.currentState = currentState;
  expect(seen).toHaveLength(20);
  server.push('a', 'back');
  await pass();
  // Back in the foreground, the next value waits for a frame again.
  frames.next();
  expect(seen).toHaveLength(21);
});

it('shows whoever comes back to a phone no old value, though its timers stood still', async () => {
  await connect();
  const seen: unknown[] = [];
  await follow('a', (_path, value) => seen.push(value));
  // Spied on before the first push, so that the listener added for the waiting delivery is caught
  // and can be told 'background' below.
  const listen = jest.spyOn(AppState, 'addEventListener');
  server.push('a', 0);
  await pass();
  for (const [, tell] of listen.mock.calls) tell('background');
  for (let value = 1; value < 20; value += 1) server.push('a', value);
  await pass();
  frames.next();
  // One frame has to be enough for everything that came in meanwhile; at 8 a frame, old values
  // would be on screen first.
  expect(seen).toHaveLength(20);
});

it('selects a topic for its first subscriber and gives it back after the last', async () => {
  await connect();
  const stopFirst = await follow('a');
  server.push('a', 'known');
  await pass();
  const second = jest.fn();
  const stopSecond = await follow(['a', 'b'], second);
  frames.next();
  // The second one caused no selection, so the server does not repeat the value for it.
  expect(second).toHaveBeenCalledWith('a', 'known');
  // The second subscription still holds 'a', so the server must keep it selected.
  stopFirst();
  await pass();
  expect([...server.open[0]!.selected]).toEqual(['a', 'b']);
  stopSecond();
  // Called twice on purpose: the second call finds the record ended and must not give a topic back
  // again.
  stopSecond();
  await pass();
  expect(server.open[0]!.selected.size).toBe(0);
  expect(server.faults).toEqual([]);
});

it('drops what is queued for a subscription that has ended', async () => {
  await connect();
  const handler = jest.fn();
  const stop = await follow('a', handler);
  server.push('a', 'their balance');
  await pass();
  // The value is already in the queue at this point, so ending the subscription has to reach it
  // there.
  stop();
  frames.next();
  expect(handler).not.toHaveBeenCalled();
});

it('passes no subscription for a topic that the server refuses, and keeps nothing of it', async () => {
  await connect();
  server.refused.add('b');
  const subscribed = adapter.subscribe(['a', 'b'], () => {});
  // The expectation is attached before time moves on; otherwise the rejection would come while
  // nobody handles it.
  const outcome = expect(subscribed).rejects.toThrow('no such topic');
  await pass();
  await outcome;
  // Gives the adapter time to hand back 'a', which the server had accepted before 'b' failed the
  // subscription.
  await pass();
  expect(server.open[0]!.selected.size).toBe(0);
  expect(adapter.getSubscriptionsForRestore()).toEqual([]);
});

it('notices a dead line by itself, comes back and restores what is still wanted', async () => {
  await connect();
  const kept = jest.fn();
  const ended = jest.fn();
  await follow('kept', kept);
  const stop = await follow('ended', ended);
  const states: string[] = [];
  adapter.onConnectionChange((state) => states.push(state));
  server.mode = 'stalled';
  await pass(15_000);
  // Ended while the line is dead, so the reconnection must leave it out although it was there when
  // the line was lost.
  stop();
  await pass(15_000);
  server.mode = 'up';
  await pass(15_000);
  // The first state is 'paused' and not 'disconnected', because the health check noticed the loss
  // and no event of the session did. The second 'paused' is the one try that failed.
  expect(states).toEqual(['paused', 'reconnecting', 'paused', 'reconnecting', 'connected']);
  expect(server.open).toHaveLength(1);
  expect([...server.open[0]!.selected]).toEqual(['kept']);
  server.push('kept', 1);
  server.push('ended', 1);
  await pass();
  frames.next();
  expect(kept).toHaveBeenCalledTimes(1);
  expect(ended).not.toHaveBeenCalled();
});

it('tries as often as it may, waits twice as long each time, and starts afresh when asked', async () => {
  await connect({ maxReconnectAttempts: 3 });
  // The first line is that of connect() itself and is no attempt to reconnect.
  const attempts = () => server.lines.length - 1;
  server.mode = 'down';
  server.cut();
  expect(adapter.state).toBe(ConnectionState.DISCONNECTED);
  const counted: number[] = [];
  await pass(9_900);
  // Each pair of waits looks just before and just after the next try is due. The tries come about
  // 10, 11 and 13 s after the cut: one when the ping fails, the next ones 1 s and 2 s after a
  // failure.
  for (const wait of [100, 900, 200, 1_800, 200, 3_700]) {
    await pass(wait);
    counted.push(attempts());
  }
  expect(counted).toEqual([1, 1, 2, 2, 3, 3]);
  expect(adapter.state).toBe(ConnectionState.PAUSED);
  // The third failure is followed by its wait of 4 s as well; only then does the adapter find its
  // tries used up and give up.
  await pass(1_000);
  expect(adapter.state).toBe(ConnectionState.ERROR);
  await pass(60_000);
  expect(attempts()).toBe(3);
  adapter.reconnect().catch(() => {});
  await pass(2_000);
  // Two more: one at once, as asked, and one a second later. The next would be due 2 s after that.
  expect(attempts()).toBe(5);
});

it('has all its tries again after a reconnection that worked', async () => {
  await connect({ maxReconnectAttempts: 3 });
  server.mode = 'down';
  server.cut();
  // By now two of the three tries have failed; the third, due at about 13 s, finds the server up
  // again.
  await pass(11_500);
  server.mode = 'up';
  await pass(2_000);
  expect([adapter.state, server.lines.length]).toEqual([ConnectionState.CONNECTED, 4]);

  server.mode = 'down';
  server.cut();
  await pass(60_000);
  // Three new tries after the four earlier lines make 7; had the old failures still counted, there
  // would be fewer.
  expect([adapter.state, server.lines.length]).toEqual([ConnectionState.ERROR, 7]);
});

it('never waits longer than 30 s between two tries', async () => {
  // Zero means no limit, so the series goes on long enough to reach the longest wait.
  await connect({ maxReconnectAttempts: 0 });
  const triedAt: number[] = [];
  adapter.onConnectionChange((state) => state === ConnectionState.RECONNECTING && triedAt.push(Date.now()));
  server.mode = 'down';
  server.cut();
  await pass(140_000);
  const waits = triedAt.slice(1).map((time, index) => Math.round((time - triedAt[index]!) / 1000));
  // Doubling would give 32 after 16; from there on each wait stays at 30.
  expect(waits).toEqual([1, 2, 4, 8, 16, 30, 30, 30]);
});

it('neither tries nor counts while the phone is offline', async () => {
  let isOnline = true;
  let comeOnline = () => {};
  const networkDetector: NetworkDetector = {
    isOnline: async () => isOnline,
    onOnline: (callback) => {
      comeOnline = callback;
      return () => {};
    },
  };
  // With a single try allowed, one that was spent or counted offline would leave none for the
  // moment the network returns.
  await connect({ networkDetector, maxReconnectAttempts: 1 });
  isOnline = false;
  server.cut();
  await pass(120_000);
  expect(server.lines).toHaveLength(1);
  // Has to come before comeOnline(), since the adapter asks the detector again before it tries.
  isOnline = true;
  comeOnline();
  await pass();
  expect(adapter.isConnected()).toBe(true);
});

it('is left with nothing when it is disconnected while it connects', async () => {
  const connected = adapter.connect({ url: 'push.example', networkDetector: online });
  const outcome = expect(connected).rejects.toThrow();
  // Short enough for the session to be still opening when disconnect() is called.
  await pass(30);
  adapter.disconnect();
  await pass();
  await outcome;
  await pass(60_000);
  expect(server.open).toEqual([]);
  expect(adapter.state).toBe(ConnectionState.DISCONNECTED);
  await expect(adapter.subscribe('a', () => {})).rejects.toThrow('Not connected. Call connect() before subscribe().');
});

// The scheme is cut off and the path split from the host. A principal without credentials is left
// out, as the third row shows, and credentials become UTF-8 bytes: 'é' is 195, 169. The session's
// own reconnecting is off in each row, because the adapter does that itself.
it.each([
  [{ url: 'wss://push.example/pam' }, { host: 'push.example', path: '/pam' }],
  [{ url: 'push.example' }, { host: 'push.example', path: '' }],
  [
    { url: 'h', principal: 'p' },
    { host: 'h', path: '' },
  ],
  [
    { url: 'h', principal: 'p', credentials: 'é' },
    { host: 'h', path: '', principal: 'p', credentials: new Uint8Array([195, 169]) },
  ],
])('turns %j into what a session needs', (options, expected) => {
  expect(buildConnectionOptions(options)).toEqual({ secure: true, reconnect: false, ...expected });
});
