/*
 * Checks the polling machine, the HTTP service and the views, using the real store and message bus
 * with services or network answers that the tests control. Time moves through jest's advance
 * calls, so fake timers have to be in force. The store is shared by the whole module and is
 * cleared before each test, while whatever a test starts is put into a list and stopped after it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { messageBus } from '@varantis/core-data-stream';
import { ApiGatewayClient } from '@varantis/core-networking';
import { onlineManager } from '@tanstack/react-query';
import { createActor } from 'xstate';

import { createLiveDealerMachine } from './liveDealerMachine';
import { HttpLiveDealerService, type LiveDealerService } from './liveDealerService';
import { liveDealerStore as store } from './liveDealerStore';
import { type LiveDealerGame, liveDealerEnabledTopic, liveDealerStatusTopic } from './liveGames';
import { MOCK_LIVE_DEALER_GAMES, MockLiveDealerService } from './MockLiveDealerService';
import { constructLiveDealerMinMaxValues, convertUTCTimeToLocal12h } from './tableTexts';
import { LiveDealerMinBet, LiveDealerSchedule, LiveDealerSeats, LiveDealerTileOverlay } from './views';

const table: LiveDealerGame = MOCK_LIVE_DEALER_GAMES['game-001'];

const stops: (() => void)[] = [];
// Taking everything out with splice(0) empties the list at the same time, so a later test doesn't
// stop the same thing twice.
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
  jest.restoreAllMocks();
});
// Without this, tables set by one test would show up in the next. The lowest-bet test, for one,
// begins by expecting no table at all.
beforeEach(() => store.clear());

describe('the machine', () => {
  // Starts a machine whose service and foreground signal are driven by hand. `told` holds the
  // machine's subscriber from subscribing until it unsubscribes, so its presence is the sign that
  // polling is on.
  function start() {
    let told: Parameters<LiveDealerService['subscribe']>[0] | undefined;
    let setForeground: (isInForeground: boolean) => void = () => {};
    const service: LiveDealerService = {
      subscribe(subscriber) {
        told = subscriber;
        return () => (told = undefined);
      },
    };
    const subscribeToForeground = (listener: typeof setForeground) => {
      setForeground = listener;
      return () => {};
    };
    const log: unknown[] = [];
    const actor = createActor(createLiveDealerMachine({ service, store, subscribeToForeground })).start();
    stops.push(
      () => actor.stop(),
      messageBus.on(liveDealerEnabledTopic, ({ enabled }) => log.push(enabled)),
      messageBus.on(liveDealerStatusTopic, ({ status }) => log.push(status)),
    );
    // The topics are sticky, so subscribing can bring in messages from before. Emptying the log
    // here leaves only what the test itself causes.
    log.length = 0;
    return {
      log,
      isPolling: () => told !== undefined,
      answer: () => told!.onData({ 301: table }),
      // Needs a live subscriber for each call. The fifth error in a row makes the machine
      // unsubscribe, so a run of failures must not go beyond that one.
      fail: (times: number) => {
        for (let time = 0; time < times; time += 1) told!.onError(new Error('down'));
      },
      setForeground: (isInForeground: boolean) => setForeground(isInForeground),
    };
  }

  it('polls in sight only, and tells that it is on with the first answer', () => {
    const feed = start();
    expect(feed.isPolling()).toBe(false);
    feed.setForeground(true);
    feed.answer();
    // Entering the polling state first switches the feature off and tells 'loading'. Only the
    // answer brings `true` and 'active', in that order.
    expect(feed.log).toEqual([false, 'loading', true, 'active']);
    expect(store.state$.games.peek()).toEqual({ 301: table });
    feed.setForeground(false);
    expect(feed.isPolling()).toBe(false);
  });

  // Both callbacks fire before their subscribe functions return: RESUME is sent while the machine
  // is still starting, and the data while it is entering the polling state. Neither event may get
  // lost.
  it('takes an answer that comes at once', () => {
    const service = new MockLiveDealerService();
    const subscribeToForeground = (listener: (isInForeground: boolean) => void) => {
      listener(true);
      return () => {};
    };
    const actor = createActor(createLiveDealerMachine({ service, store, subscribeToForeground })).start();
    stops.push(() => actor.stop());
    expect(store.state$.peek()).toEqual({ games: MOCK_LIVE_DEALER_GAMES, enabled: true, status: 'active' });
  });

  it('waits ever longer after five failures in a row, and a good answer makes it patient again', () => {
    const feed = start();
    feed.setForeground(true);
    // The wait starts at 60 s and doubles to 120 and 240. The next doubling would give 480 and is
    // capped at 300, where it stays. Four failures must not be enough in any round, which shows
    // that the count starts again after each wait.
    for (const minutes of [1, 2, 4, 5, 5]) {
      feed.fail(4);
      expect(feed.isPolling()).toBe(true);
      feed.fail(1);
      expect(store.state$.status.peek()).toBe('degraded');
      // One millisecond short of the wait the service is still left alone, and the next one brings
      // it back.
      jest.advanceTimersByTime(minutes * 60_000 - 1);
      expect(feed.isPolling()).toBe(false);
      jest.advanceTimersByTime(1);
      expect(feed.isPolling()).toBe(true);
    }
    feed.answer();
    // After the good answer the wait is one minute again, although the round before it took five.
    feed.fail(5);
    jest.advanceTimersByTime(60_000);
    expect(feed.isPolling()).toBe(true);
  });
});

it('hands on an error without the games of the last good answer', async () => {
  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => Response.json({ 301: table }));
  const log: string[] = [];
  const service = new HttpLiveDealerService('https://live.test', 20_000);
  stops.push(service.subscribe({ onData: () => log.push('data'), onError: () => log.push('error') }));
  await jest.advanceTimersByTimeAsync(10);
  expect(log).toEqual(['data']);
  // One table without its id voids the answer.
  get.mockImplementation(async () => Response.json({ 301: { ...table, tableId: undefined } }));
  // The span takes in the next poll at 20 s and its retries, so at least one poll fails for good.
  // How many do isn't the point, hence the comparison of sets. A 'data' entry here would mean that
  // the cached games were handed on again beside the error.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(new Set(log.slice(1))).toEqual(new Set(['error']));
});

it('goes on by itself after a gap in the network', async () => {
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => Response.json({ 301: table }));
  const onData = jest.fn();
  const service = new HttpLiveDealerService('https://live.test', 20_000);
  stops.push(service.subscribe({ onData, onError: () => {} }));
  await jest.advanceTimersByTimeAsync(10);
  // Polls that fall into the gap are held back rather than failed. Coming back online must release
  // one answer at once, and the usual interval of 20 s must then go on.
  onlineManager.setOnline(false);
  await jest.advanceTimersByTimeAsync(60_000);
  onData.mockClear();
  onlineManager.setOnline(true);
  await jest.advanceTimersByTimeAsync(10);
  expect(onData).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(onData).toHaveBeenCalledTimes(2);
});

describe('the views', () => {
  const label = (text: string) => screen.getByLabelText(text);

  // The base table has 7 seats with 0, 2, 4 and 6 taken, which leaves 3. Of nine seats only
  // numbers 0 to 6 are drawn, so of the taken 1, 7 and 8 only seat 1 counts, which leaves 6 of 7.
  it.each<[string, Partial<LiveDealerGame>, string]>([
    ['taken seats', {}, '3 of 7 seats available'],
    ['more seats than are shown', { seats: 9, seatsTaken: [1, 7, 8] }, '6 of 7 seats available'],
    ['no word of taken seats', { seats: 6, seatsTaken: null }, '6 of 6 seats available'],
    ['one player and no seats', { seats: 0, players: 1 }, '1 player at this table'],
  ])('a table with %s', (_case, change, text) => {
    render(<LiveDealerSeats gameId="301" game={{ ...table, ...change }} />);
    expect(label(text)).toBeOnTheScreen();
  });

  it('tells when a table opens or closes, in local time', () => {
    // The expected times go through the same conversion as the view, because the result depends on
    // the time zone of the device that runs the test.
    const operationSchedules = { type: 'Bounded', value: { startTime: '14:30', endTime: '02:00' } } as const;
    const { rerender } = render(<LiveDealerSchedule gameId="301" game={{ ...table, operationSchedules }} />);
    expect(label(`Table is open, closes at ${convertUTCTimeToLocal12h('02:00')}`)).toBeOnTheScreen();
    rerender(<LiveDealerSchedule gameId="301" game={{ ...table, operationSchedules, open: false }} />);
    expect(label(`Table is closed, opens at ${convertUTCTimeToLocal12h('14:30')}`)).toBeOnTheScreen();
  });

  it('a tile shows the lowest bet of its table, or else that of the game', () => {
    render(<LiveDealerMinBet gameId="301" fallback="$10.00" />);
    expect(screen.getByText('$10')).toBeOnTheScreen();
    // The store is written within act, so that the view has redrawn before the next line looks for
    // the new text.
    act(() => store.setGames({ 301: { ...table, betLimits: { min: 0.5, max: 2500.75, symbol: '$' } } }));
    expect(screen.getByText('$0.50')).toBeOnTheScreen();
    expect(constructLiveDealerMinMaxValues(store.state$.games[301]!.peek()).max).toBe('$2500.75');
  });

  // Neither a table nor a child is given here. With a child, such as the heart, the strip would
  // still be drawn.
  it('a tile of another game has no bar', () => {
    render(<LiveDealerTileOverlay gameId="101" />);
    expect(screen.toJSON()).toBeNull();
  });
});
