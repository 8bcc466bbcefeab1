/*
 * Checks the live value of one selection against a faked price stream. The spy on `subscribe`
 * stores each handler in `subscriptions`, `push` hands messages to the stored handlers, and
 * `watch` records what an observer sees as short strings. Subscribing is asynchronous and timers
 * are moved by hand, so a test has to `settle` after it starts watching: a push before that
 * reaches no handler.
 */
import { getStreamManager, type StreamHandler } from '@varantis/core-data-stream';
import { PRICING_DIFFUSION_MANAGER, pricingDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { observe } from '@varantis/state';

import { selectionSyncGenerator } from './selectionSync';

/**
 * The sync tells topics apart by their ends: `/1/2/3` is the selection, `/1/2` the market, and the
 * rest is taken for the event.
 */
const EVENT = 'BE/bq-ms/1';
const MARKET = 'BE/bq-ms/v2/1/2';
const SELECTION = 'BE/bq-ms/1/2/3';

/**
 * Keyed by handler, so that each unsubscribe removes its own entry and the size is the number of
 * live subscriptions.
 */
const subscriptions = new Map<StreamHandler, string | string[]>();
const settle = () => jest.advanceTimersByTimeAsync(10);
/**
 * Handlers get the message whichever topics they asked for.
 */
const push = (topic: string, message: unknown) => subscriptions.forEach((_topics, handler) => handler(topic, message));

const open = { active: true, display: true };
const HOUR_MS = 3_600_000;
/**
 * The market's line is -3.5, and the away side shows it with the sign turned, as +3.5.
 */
const awaySync = (a = -110, event: typeof open & { startTime?: string } = open) =>
  selectionSyncGenerator(
    { id: '3', marketId: '2', type: 'away', price: { a }, ...open },
    { id: '2', type: 'two-way-handicap', line: -3.5, ...open },
    { id: '1', ...event },
  );

/**
 * The first entry is the page's own value, recorded before any push.
 */
function watch(sync$: ReturnType<typeof awaySync>) {
  const seen: string[] = [];
  const stop = observe(() => {
    const { line, price, isDisabled } = sync$.get();
    seen.push(`${line} ${price?.a}${isDisabled ? ' closed' : ''}`);
  });
  return { seen, stop };
}

beforeEach(() => {
  subscriptions.clear();
  jurisdiction$.jurisdictionCode.set('ms');
  pricingDiffusionState$.isConnected.set(true);
  jest.spyOn(getStreamManager(PRICING_DIFFUSION_MANAGER), 'subscribe').mockImplementation(async (topics, handler) => {
    subscriptions.set(handler, topics);
    return () => void subscriptions.delete(handler);
  });
});

test('its topics are subscribed while it is observed, and not by a single read', async () => {
  const sync$ = awaySync();
  expect(sync$.peek().line).toBe('+3.5');
  await settle();
  expect(subscriptions.size).toBe(0);

  // The second visit shows that the same observable can subscribe again after it was dropped.
  for (let visit = 0; visit < 2; visit++) {
    const { stop } = watch(sync$);
    await settle();
    expect([...subscriptions.values()]).toEqual([[`?${MARKET}`, `?${SELECTION}`]]);
    stop();
    await settle();
    sync$.peek();
    await settle();
    expect(subscriptions.size).toBe(0);
  }
});

test('prices of a match far ahead are followed from a day before its start, also on a page that was open while the phone slept', async () => {
  const startTime = new Date(Date.now() + 30 * HOUR_MS).toISOString();
  const { stop } = watch(awaySync(-110, { ...open, startTime }));
  await jest.advanceTimersByTimeAsync(HOUR_MS);
  // 29 hours are left here. The clock then jumps 8 hours without running timers, which leaves 21,
  // and the next minute of timers must notice it.
  expect(subscriptions.size).toBe(0);
  // No timer has gone on meanwhile.
  jest.setSystemTime(Date.now() + 8 * HOUR_MS);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(subscriptions.size).toBe(1);
  stop();
  await settle();
  expect(subscriptions.size).toBe(0);
});

test('it follows price, line and suspensions, and tells only of changes', async () => {
  const { seen, stop } = watch(awaySync());
  await settle();
  // These two repeat the page's values and so add no entry. Of the nine pushes in this test, five
  // change something, which with the first value makes six entries.
  push(MARKET, { ...open, line: -3.5 });
  push(SELECTION, { ...open, price: { a: -110 } });
  push(MARKET, { line: 2.25 });
  push(SELECTION, { price: { a: 120 } });
  // A message that doesn't fit the schema leaves the last price, 120, in place.
  push(SELECTION, { price: 'soon' });
  push(MARKET, { active: false });
  // An open selection doesn't open its market.
  push(SELECTION, open);
  push(MARKET, { active: true });
  push(SELECTION, { price: null });
  stop();
  expect(seen).toEqual([
    '+3.5 -110',
    '-2.25 -110',
    '-2.25 120',
    '-2.25 120 closed',
    '-2.25 120',
    '-2.25 undefined closed',
  ]);
});

test('a suspension whose price is "N/A" closes the selection', async () => {
  const { seen, stop } = watch(awaySync());
  await settle();
  // The `active` flag closes it: "N/A" is not null, so it counts as a price and is passed on.
  push(SELECTION, { active: false, price: { a: 'N/A', d: 'N/A', f: 'N/A' } });
  stop();
  expect(seen).toEqual(['+3.5 -110', '+3.5 N/A closed']);
});

test('odds that are all null close the selection', async () => {
  const { seen, stop } = watch(awaySync());
  await settle();
  push(SELECTION, { price: { a: null, d: null, f: null } });
  stop();
  expect(seen).toEqual(['+3.5 -110', '+3.5 undefined closed']);
});

test('a page refetched while the stream is down shows its own price, and catches up with the stream', async () => {
  const before = watch(awaySync());
  await settle();
  push(SELECTION, { price: { a: 120 } });
  pricingDiffusionState$.isConnected.set(false);

  // Made while the first is still observed, so a value shared between the two would show up as
  // 120.
  const after = watch(awaySync(150));
  before.stop();
  await settle();
  pricingDiffusionState$.isConnected.set(true);
  await settle();
  push(SELECTION, { price: { a: 160 } });
  after.stop();
  expect(after.seen).toEqual(['+3.5 150', '+3.5 160']);
});

test('a selection whose event was suspended when the page loaded opens with it', async () => {
  const { seen, stop } = watch(awaySync(-110, { ...open, active: false }));
  await settle();
  expect([...subscriptions.values()].flat()).toContain(`?${EVENT}`);
  // Opening the market alone adds no entry, since the event is still suspended.
  push(MARKET, open);
  push(EVENT, open);
  stop();
  expect(seen).toEqual(['+3.5 -110 closed', '+3.5 -110']);
});
