/*
 * Runs the live-score hooks, the cash-out service and `StreamConnection` against a push server
 * that can be switched up and down, on fake time. Jurisdiction, flags and network detector are
 * replaced, so a test decides when a jurisdiction becomes known, the network returns or the app
 * comes to the front. Each test acts, lets time run with `pass`, then compares the store's
 * `isConnected` with the lines and topics the server holds. The later tests share the cash-out
 * store, so each of them ends its connection.
 */
import { act, renderHook } from '@testing-library/react-native';
import { observable, observe } from '@varantis/state';
import type { PropsWithChildren } from 'react';
import { AppState } from 'react-native';

import { getStreamManager } from '../stream/streamManagers';
import { PushServer } from '../testing/PushServer';
import { CashoutDiffusionService } from './cashoutDiffusionService';
import { createDiffusionConnector } from './createDiffusionConnector';
import { StreamConnection } from './StreamConnection';
import {
  LIVESCORES_DIFFUSION_MANAGER,
  livescoresDiffusionState$,
  logCashoutDiffusion,
  logLivescoresDiffusion,
  cashoutDiffusionState$,
} from './streams';
import { SyncPauseContext } from '../stream/SyncPauseContext';
import { useLivescoresSubscription } from './useLivescoresSubscription';
import { useMarketStatSubscription } from './useMarketStatSubscription';

jest.mock('@varantis/core-jurisdiction', () => ({
  jurisdiction$: jest
    .requireActual<typeof import('@varantis/state')>('@varantis/state')
    .observable<{ jurisdictionCode: string | null }>({ jurisdictionCode: null }),
}));
jest.mock('@varantis/feature-flags', () => ({ useFlag: (_key: string, value: boolean) => ({ value }) }));
/**
 * Jest lifts `jest.mock` above the imports and lets the factory refer to this variable because its
 * name begins with `mock`.
 */
const mockOnlineListeners = new Set<() => void>();
jest.mock('../network/createNetworkDetector', () => ({
  createNetworkDetector: async () => ({
    isOnline: async () => true,
    onOnline: (listener: () => void) => {
      mockOnlineListeners.add(listener);
      return () => mockOnlineListeners.delete(listener);
    },
  }),
}));
const comeOnline = () => mockOnlineListeners.forEach((listener) => listener());
const { jurisdiction$ } = jest.requireMock<{
  jurisdiction$: ReturnType<typeof observable<{ jurisdictionCode: string | null }>>;
}>('@varantis/core-jurisdiction');

/**
 * Wrapped in `act`, so that the renders caused by timers and promises are done before the next
 * expectation.
 */
const pass = (ms = 200) => act(() => jest.advanceTimersByTimeAsync(ms));

let server: PushServer;
let restore: () => void;
let becomeActive: () => void;

beforeEach(() => {
  server = new PushServer();
  restore = server.install();
  mockOnlineListeners.clear();
  jurisdiction$.jurisdictionCode.set(null);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  const listeners = new Set<(state: 'active') => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  // Reaches just the listeners not yet removed, so a connection that has disposed of its own hears
  // nothing.
  becomeActive = () => listeners.forEach((listener) => listener('active'));
});
afterEach(() => restore());

it('serves live scores that were wanted before the stream was there, even when it failed first', async () => {
  const connect = createDiffusionConnector({
    state$: livescoresDiffusionState$,
    manager: LIVESCORES_DIFFUSION_MANAGER,
    log: logLivescoresDiffusion,
    resolveSocketUrl: (code) => `push.example/${code}/livescores`,
  });
  const isPaused$ = observable(false);
  const wrapper = ({ children }: PropsWithChildren) => (
    <SyncPauseContext.Provider value={isPaused$}>{children}</SyncPauseContext.Provider>
  );
  const event = { id: 'e1', sportId: 'Tennis', started: true };
  const { result } = renderHook(() => useLivescoresSubscription(event), { wrapper });
  const statistic = renderHook(() => useMarketStatSubscription('m1', 's1', true)).result.current;
  // Reading inside an observer keeps the statistic in use; once `stopWatching` runs, its topics
  // must leave the server.
  const stopWatching = observe(() => void statistic.get());

  // The second call must share the first one's connection: a single open socket is expected
  // further down.
  void connect();
  void connect();
  await pass();
  expect(server.lines).toHaveLength(0);
  server.mode = 'down';
  jurisdiction$.jurisdictionCode.set('ms');
  await pass();
  expect(livescoresDiffusionState$.isConnected.peek()).toBe(false);

  // Whoever waits for the flag subscribes at that very moment.
  const early: Promise<unknown>[] = [];
  // Subscribes within the change of the flag itself, which works only if the adapter was
  // registered before the flag rose.
  const stopEarly = observe(() => {
    if (livescoresDiffusionState$.isConnected.get()) {
      early.push(getStreamManager(LIVESCORES_DIFFUSION_MANAGER).subscribe('early', () => {}));
    }
  });
  server.mode = 'up';
  becomeActive();
  await pass();
  expect(await Promise.all(early)).toHaveLength(1);
  stopEarly();

  // The stream belongs to the first known jurisdiction: a later `nj` leaves the socket at `ms`.
  jurisdiction$.jurisdictionCode.set('nj');
  // Plain text where scores are expected must leave the result undefined.
  server.push('?livescores/e1', 'no record');
  await pass();
  expect(result.current.peek()).toBeUndefined();
  expect(server.open.map(({ url }) => url)).toEqual(['wss://push.example/ms/livescores']);
  expect([...server.open[0]!.selected].sort()).toEqual([
    '?livescores/e1',
    '?playerStats/m1',
    '?playerStats/m1/s1',
    'early',
  ]);

  // Values arrive under the topic without the `?` with which it was selected.
  server.tellAll({ type: 'value', topic: 'livescores/e1', value: { scores: 1 } });
  server.tellAll({ type: 'value', topic: 'playerStats/m1/s1', value: { line: '2.5' } });
  await pass();
  expect(result.current.peek()).toEqual({ scores: 1 });
  // Only the topic of `s1` was given a value, whose `line` becomes `altTargetLine`; `marketStat`
  // stays undefined.
  expect(statistic.peek()).toEqual({ marketStat: undefined, altTargetLine: '2.5' });

  stopWatching();
  act(() => isPaused$.set(true));
  await pass();
  expect(result.current.peek()).toBeUndefined();
  // Pausing gives up the live scores, and the end of the observer the statistic, so just the
  // direct subscription remains.
  expect([...server.open[0]!.selected]).toEqual(['early']);
});

it('keeps one cash-out connection for each player, and none for a guest', async () => {
  const player$ = observable<string | null>(null);
  const service = new CashoutDiffusionService({
    state$: cashoutDiffusionState$,
    manager: 'cashout-test',
    log: logCashoutDiffusion,
  });
  service.wireToAuth(
    (code) => `push.example/${code}/cashout`,
    () => player$.get(),
  );
  jurisdiction$.jurisdictionCode.set('ms');
  await pass();
  expect(server.lines).toHaveLength(0);
  player$.set('A');
  await pass(10);
  // B follows A after 10 ms: two lines were begun, and only one may stay open.
  player$.set('B');
  await pass();
  expect([server.lines.length, server.open.length]).toEqual([2, 1]);
  expect(cashoutDiffusionState$.isConnected.peek()).toBe(true);
  player$.set(null);
  await pass(60_000);
  expect(server.open).toHaveLength(0);
  expect(cashoutDiffusionState$.isConnected.peek()).toBe(false);
});

// The second row does nothing, so the retry timer alone must bring the stream back.
it.each([
  ['at once when the network returns', comeOnline, 200],
  ['by itself within two seconds', () => {}, 2_100],
])('opens a stream whose first attempt failed %s, but not one that was ended', async (_when, happens, withinMs) => {
  const connection = new StreamConnection({
    state$: cashoutDiffusionState$,
    manager: 'retry-test',
    log: logCashoutDiffusion,
  });
  server.mode = 'down';
  void connection.open('push.example/cashout');
  await pass(10);
  server.lines[0]!.cut(1006);
  await pass(10);
  expect(cashoutDiffusionState$.isConnected.peek()).toBe(false);
  server.mode = 'up';
  happens();
  await pass(withinMs);
  expect(cashoutDiffusionState$.isConnected.peek()).toBe(true);

  connection.end();
  // Neither the event nor a leftover timer may open the ended stream; a minute gives both time to
  // show.
  happens();
  await pass(60_000);
  expect(server.open).toEqual([]);
});

it('goes on trying after the adapter gave up, so that prices come back without a press', async () => {
  const connection = new StreamConnection({
    state$: cashoutDiffusionState$,
    manager: 'outage-test',
    log: logCashoutDiffusion,
  });
  server.mode = 'down';
  void connection.open('push.example/cashout');
  // Fifteen minutes down outlast the adapter's own attempts; after that a retry must succeed
  // within 62 seconds of the server's return.
  await pass(15 * 60_000);
  server.mode = 'up';
  await pass(62_000);
  expect(cashoutDiffusionState$.isConnected.peek()).toBe(true);
  connection.end();
});
