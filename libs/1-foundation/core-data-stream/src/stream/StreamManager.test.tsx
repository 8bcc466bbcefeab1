/*
 * Tests the stream managers, the reference counter and the subscription hook on top of a
 * MockAdapter, whose states and messages are driven by hand. Managers are looked up by name, so
 * each test uses a new name and inherits no adapter or count from the one before.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ConnectionState } from './ConnectionState';
import { MockAdapter } from './MockAdapter';
import { ReferenceCounter } from './ReferenceCounter';
import { getStreamManager, setStreamAdapter } from './streamManagers';
import { useStreamSubscription } from './useStreamSubscription';

const options = { url: 'push.example', principal: 'bq-ms/10001', credentials: 'the-token' };
let debug: jest.SpyInstance;
let name = 0;

beforeEach(() => {
  name += 1;
  debug = jest.spyOn(console, 'debug').mockImplementation(() => {});
});

async function connected() {
  const adapter = new MockAdapter();
  // Not awaited yet: the promise resolves only after the mock's delay, and the fake clock has to
  // be moved on first.
  const connecting = adapter.connect(options);
  await act(() => jest.advanceTimersByTimeAsync(100));
  await connecting;
  setStreamAdapter(adapter, `m${name}`);
  return { adapter, manager: getStreamManager(`m${name}`) };
}

it('writes no credentials into the log', async () => {
  await connected();
  // The logged object is compared as a whole, so a principal or credentials left in it would fail
  // the test.
  expect(debug).toHaveBeenCalledWith('[MockAdapter] connect', { url: 'push.example' });
});

it('counts the holders of a topic, those from before a lost connection apart', async () => {
  const { adapter, manager } = await connected();
  const stopOld = await manager.subscribe(['a', 'b'], () => {});
  const handler = jest.fn();
  await manager.subscribe('a', handler);
  expect(manager.getSubscriptionCount('a')).toBe(2);
  adapter.setState(ConnectionState.DISCONNECTED);
  expect(manager.getSubscriptionCount('a')).toBe(0);
  await manager.subscribe('a', () => {});
  // This release belongs to the lost connection. Called once or twice, it must not lower the count
  // of 1 that the new holder of "a" has.
  stopOld();
  stopOld();
  expect(manager.getSubscriptionCount('a')).toBe(1);
  adapter.simulateMessage('a', 1);
  expect(handler).toHaveBeenCalledWith('a', 1);
});

it('relays the states of its present adapter alone', async () => {
  const states: string[] = [];
  getStreamManager(`m${name}`).onConnectionChange((state) => states.push(state));
  const first = await connected();
  await connected();
  first.adapter.setState(ConnectionState.ERROR);
  // The manager tells a new listener its state at once, then "connected" for each adapter put in
  // place, even when that repeats the last state. The error of the replaced adapter does not
  // appear.
  expect(states).toEqual(['uninitialised', 'connected', 'connected']);
  await expect(getStreamManager('nobody').subscribe('a', () => {})).rejects.toThrow('no adapter');
});

it('gives back a topic that was never counted without a trace', () => {
  const counter = new ReferenceCounter();
  // "a" counts twice but is reported as new once, so one release leaves it at 1. Releasing the
  // unknown "c" reports it as free and adds no entry, hence the size of 2.
  expect(counter.increment(['a', 'a', 'b'])).toEqual(['a', 'b']);
  expect(counter.decrement(['a', 'c'])).toEqual(['c']);
  expect([counter.get('a'), counter.get('c'), counter.size]).toEqual([1, 0, 2]);
});

it('subscribes a view while it is connected, with its newest handler, until it goes', async () => {
  const { adapter, manager } = await connected();
  const subscribe = jest.spyOn(manager, 'subscribe');
  // One array for all renders, so that the handler is the only thing the rerender changes.
  const topics = ['a'];
  const handlers = [jest.fn(), jest.fn()];
  const { rerender, unmount } = renderHook(
    ({ handler }: { handler: jest.Mock }) => useStreamSubscription(topics, handler, { manager: manager.name }),
    { initialProps: { handler: handlers[0]! } },
  );
  await act(async () => {});
  rerender({ handler: handlers[1]! });
  adapter.simulateMessage('a', 1);
  // The new handler gets the message although subscribe() ran only once.
  expect(handlers.map((handler) => handler.mock.calls.length)).toEqual([0, 1]);
  expect(subscribe).toHaveBeenCalledTimes(1);

  await act(async () => adapter.setState(ConnectionState.PAUSED));
  expect(manager.getSubscriptionCount('a')).toBe(0);
  await act(async () => adapter.setState(ConnectionState.CONNECTED));
  expect(manager.getSubscriptionCount('a')).toBe(1);
  unmount();
  expect(manager.getSubscriptionCount('a')).toBe(0);
});

it('releases a subscription that is ready only after its view has gone, and tells a failure', async () => {
  const { manager } = await connected();
  const { unmount } = renderHook(() => useStreamSubscription('a', () => {}, { manager: manager.name }));
  // The view goes before the pending subscription has settled; once it is ready, it has to be
  // released at once.
  unmount();
  await act(async () => {});
  expect(manager.getSubscriptionCount('a')).toBe(0);

  jest.spyOn(manager, 'subscribe').mockRejectedValue('refused');
  const { result } = renderHook(() => useStreamSubscription('a', () => {}, { manager: manager.name }));
  await act(async () => {});
  // A rejection with a bare string reaches the view wrapped in an Error.
  expect(result.current.error).toEqual(new Error('refused'));
});
