/*
 * Runs the polling and the ticker machine together on a clock moved by hand, against a service
 * whose answers the tests set in variables. Most tests follow an amount from its registration
 * through the poll and the store to what is shown; the last ones try the rising value and the
 * formatting alone. The store and the query cache are emptied between tests, but registered
 * jackpots stay, so later tests also ask for those of earlier ones.
 */
import { act, renderHook } from '@testing-library/react-native';
import { messageBus } from '@varantis/core-data-stream';
import { queryClient } from '@varantis/sportsbook-shared';
import type { View } from 'react-native';
import { createActor } from 'xstate';

import { formatJackpotValue } from './climb';
import type { JackpotApiResponse, JackpotService } from './jackpotService';
import { jackpotStore as store } from './jackpotStore';
import { createPollingMachine } from './pollingMachine';
import { createTickerMachine } from './tickerMachine';
import { type JackpotReference, pollCompletedTopic, registerJackpots } from './topics';
import { JACKPOT_FALLBACK_TEXT, useIncrementedValue, useJackpotText } from './useJackpotText';

const MINUTE = 60_000;
const reef = { jackpotId: 'reef', supplierId: 'S1' };
const mint = { jackpotId: 'mint', supplierId: 'S2' };

/**
 * What the service would say now; tests change it between polls. A jackpot missing here is
 * answered with an empty amount, which the poller takes for none.
 */
let amounts: Record<string, string>;
/**
 * One entry for each request, also for one that fails, as it is noted before the throw.
 */
let asked: JackpotReference[][];
let isDown: boolean;
const service: JackpotService = {
  async fetchJackpots(references) {
    asked.push([...references]);
    if (isDown) throw new Error('down');
    const jackpots = references.map(({ jackpotId, gameSupplierId }) => ({
      jackpotId,
      gameSupplierId,
      jackpotValue: amounts[jackpotId] ?? '',
      currencyCode: 'USD',
      jackpotName: jackpotId,
      status: 'ACTIVE',
    }));
    // The cast covers fields the schema asks for but the poller does not read, such as gameIds.
    return { jackpots } as JackpotApiResponse;
  },
};

const stops: (() => void)[] = [];
/**
 * A random of 0.5 makes the climb predictable: a step is due 4.5 seconds after the last, and a
 * target of 1,000,000 is first shown as 1,000,000 × (1 − 0.0006) = 999,400.
 */
function startEngine() {
  store.clear();
  const actors = [
    createActor(createPollingMachine({ service, store })),
    createActor(createTickerMachine({ store, random: () => 0.5 })),
  ];
  for (const actor of actors) {
    actor.start();
    stops.push(() => actor.stop());
  }
}
/**
 * The async variant also lets promises settle between timers; without that no answer would get
 * from the service to the store.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shown = (id: string) => store.jackpots$[id]!.values.displayValue.peek();

beforeEach(() => {
  amounts = { reef: '1000000.00', mint: '500.00' };
  asked = [];
  isDown = false;
});
afterEach(() => {
  // Taking the stops out of the list while reading it keeps them from running again after the next
  // test.
  for (const stop of stops.splice(0)) stop();
  queryClient.clear();
});

it('asks once for all that registered before and after the start, and leaves out games without a supplier', async () => {
  registerJackpots([reef, { jackpotId: 'lost', supplierId: '' }, { supplierId: 'S3' }], 'row 1');
  registerJackpots([mint], 'row 2');
  startEngine();
  // Longer than the 50 ms in which registrations are gathered, so the request is out before the
  // next one registers.
  await pass(100);
  // A game of another studio shares the jackpot.
  registerJackpots([{ ...reef, supplierId: 'S3' }], 'row 3');
  await pass(100);
  // Still a single request: the query is keyed by jackpot ids, and another supplier for reef adds
  // none.
  expect(asked).toEqual([
    [
      { jackpotId: 'reef', gameSupplierId: 'S1' },
      { jackpotId: 'mint', gameSupplierId: 'S2' },
    ],
  ]);
});

it('asks soon for a jackpot that registers just before an answer to the others arrives', async () => {
  const answer = service.fetchJackpots;
  // Only the first request is slow. It goes out at 50 ms and is answered at 250, so the jackpot
  // that registers at 240 is still being gathered when the answer comes.
  const slow = jest.spyOn(service, 'fetchJackpots').mockImplementationOnce(async (references) => {
    await new Promise((resolve) => setTimeout(resolve, 200));
    return answer(references);
  });
  startEngine();
  registerJackpots([reef], 'lobby');
  await pass(240);
  amounts.late = '700.00';
  registerJackpots([{ jackpotId: 'late', supplierId: 'S1' }], 'game-info');
  await pass(200);
  slow.mockRestore();
  expect(shown('late')).toBeGreaterThan(0);
});

it('climbs, never passes the amount that was told, and falls at once when the jackpot is won', async () => {
  startEngine();
  registerJackpots([reef], 'lobby');
  await pass(100);
  let last = shown('reef');
  expect(last).toBeGreaterThan(990_000);
  // Fourteen minutes end before the second poll at fifteen, so the whole climb is towards one
  // target.
  for (let minute = 0; minute < 14; minute += 1) {
    await pass(MINUTE);
    expect(shown('reef')).toBeGreaterThan(last);
    last = shown('reef');
  }
  expect(last).toBeLessThanOrEqual(1_000_000);

  amounts.reef = '250000.00';
  const { result } = renderHook(() => useJackpotText('reef'));
  // The second poll falls into this minute. The ticker then starts anew at 250,000 × 0.9994 =
  // 249,850, hence the two beginnings allowed below.
  await pass(MINUTE);
  expect(shown('reef')).toBeLessThanOrEqual(250_000);
  expect(result.current).toMatch(/^\$2(49|50),/);
});

it('keeps its amounts through a failure, tries again soon, and ignores what is no number', async () => {
  startEngine();
  registerJackpots([reef, mint], 'lobby');
  await pass(100);
  isDown = true;
  // The poll in this time fails, and since only an answer writes targets, the store keeps what it
  // had.
  await pass(15 * MINUTE);
  expect(shown('reef')).toBeGreaterThan(0);
  isDown = false;
  amounts = { reef: 'n/a', mint: '900.00' };
  await pass(MINUTE);
  // One bad amount does not spoil the answer: reef is skipped and keeps its old target, while mint
  // takes its new one.
  expect(store.jackpots$.reef!.values.targetValue.peek()).toBe(1_000_000);
  expect(store.jackpots$.mint!.values.targetValue.peek()).toBe(900);
});

it('tells of each poll once: of one that changes nothing, of a lost one, and of an amount that is missing', async () => {
  const told: string[][] = [];
  // It stays registered from before.
  amounts.late = '700.00';
  stops.push(messageBus.on(pollCompletedTopic, ({ errors }) => told.push(errors)));
  startEngine();
  registerJackpots([reef], 'lobby');
  await pass(100);
  // A row that comes into view again.
  registerJackpots([reef], 'lobby');
  await pass(15 * MINUTE);
  isDown = true;
  await pass(15 * MINUTE);
  isDown = false;
  amounts.reef = '';
  await pass(MINUTE);
  // In order: the first poll, one with the same amounts, the failed one, and its retry.
  // Registering reef again added none.
  expect(told).toEqual([[], [], ['down'], ['reef: no amount']]);
});

it('a badge that is drawn before the engine runs gets its amount, too', async () => {
  // Without an entry in the store the hook has only its fallback. Starting the engine clears the
  // store once more under the mounted hook, which must still hear of what comes later.
  store.clear();
  const { result } = renderHook(() => useJackpotText('reef'));
  expect(result.current).toBe(JACKPOT_FALLBACK_TEXT);
  startEngine();
  registerJackpots([reef], 'lobby');
  await pass(100);
  expect(result.current).toMatch(/^\$999,/);
});

// The last two columns are the value drawn first and the one after 1.1 seconds.
it.each([
  ['rises', 100, 120, true, 100, 120],
  ['shows a lower amount at once', 120, 100, true, 100, 100],
  ['has nothing to show yet', 100, 120, false, 0, 0],
  ['has nothing to rise from', 0, 100, true, 0, 0],
])('an amount that %s', async (_case, previous, target, isReady, first, end) => {
  const { result } = renderHook(() => useIncrementedValue(previous, target, isReady));
  expect(result.current).toBe(first);
  await pass(1100);
  expect(result.current).toBeCloseTo(end, 6);
});

// After 50 ms a place in view has only begun to rise, while one far below the window already has
// the full amount.
it.each([
  ['in view', 600, 101],
  ['out of view', 9000, 120],
])('a place %s, where an amount is after its first step', async (_case, y, expected) => {
  const measureInWindow: View['measureInWindow'] = (tell) => tell(0, y, 80, 20);
  const place = { current: { measureInWindow } as View };
  const { result } = renderHook(() => useIncrementedValue(100, 120, true, place));
  await pass(50);
  expect(result.current).toBe(expected);
});

// 0.004 is above zero and so is written, though it rounds to no cents; zero itself gives an empty
// text.
it.each([
  [1_234_567.891, '$1,234,567.89'],
  [0.004, '$0.00'],
  [0, ''],
  [-3, ''],
  [Number.NaN, ''],
  [Infinity, ''],
])('%p is written "%s"', (value, text) => expect(formatJackpotValue(value)).toBe(text));
