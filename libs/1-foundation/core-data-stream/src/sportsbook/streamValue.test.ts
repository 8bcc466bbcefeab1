/*
 * Pins down when a value behind a subscription starts and stops its source: observing counts,
 * plain reading does not. Starts and stops are recorded in a log or a mock, and settle() runs what
 * is pending between the steps, so that their order can be asserted.
 */
import { observe } from '@varantis/state';

import { streamValue } from './streamValue';

const settle = () => jest.advanceTimersByTimeAsync(0);

it('starts with the first observer and stops with the last, however often it is read', async () => {
  const log: string[] = [];
  let push: (value: { price: number }) => void = () => {};
  const value$ = streamValue({ price: 0 }, (set) => {
    log.push('start');
    push = set;
    return () => log.push('stop');
  });
  expect(value$.price.peek()).toBe(0);
  value$.get();
  await settle();
  value$.get();
  await settle();
  expect(log).toEqual([]);

  const seen: unknown[] = [];
  const stopFirst = observe(() => void seen.push(value$.price.get()));
  await settle();
  const stopSecond = observe(() => void value$.get());
  await settle();
  push({ price: 2 });
  // No settle() comes before this line: a push has to reach the observer synchronously.
  expect(seen).toEqual([0, 2]);
  stopFirst();
  await settle();
  expect(log).toEqual(['start']);
  stopSecond();
  await settle();
  expect(log).toEqual(['start', 'stop']);

  // An observer that leaves in the same tick must not upset the bookkeeping: the next one still
  // finds the source started, and its end still stops it.
  observe(() => void value$.price.get())();
  await settle();
  const stopThird = observe(() => void value$.price.get());
  await settle();
  expect(log.slice(-1)).toEqual(['start']);
  stopThird();
  await settle();
  expect(log.slice(-1)).toEqual(['stop']);
});

it('starts at once for somebody who observes without having read', async () => {
  const start = jest.fn(() => () => {});
  observe(() => void streamValue({ price: 0 }, start).price.get());
  await settle();
  expect(start).toHaveBeenCalledTimes(1);
});

// Each refetch of a page makes thousands of these, and each holds on to its page's records.
it('can be collected once nobody holds it', async () => {
  jest.useRealTimers();
  jest.requireActual('node:v8').setFlagsFromString('--expose-gc');
  // The flag exposes gc only to contexts created after it was set, hence the new context.
  const collect = jest.requireActual('node:vm').runInNewContext('gc') as () => void;
  const nextTask = () => new Promise((resolve) => setTimeout(resolve));

  // A function of its own, so that value$ and start go out of scope and nothing but the weak
  // reference leaves it.
  async function observeOnce() {
    const start = () => () => {};
    const value$ = streamValue({ price: 0 }, start);
    const stop = observe(() => void value$.get());
    await nextTask();
    stop();
    return new WeakRef(start);
  }
  const held = await observeOnce();
  await nextTask();
  collect();
  expect(held.deref()).toBeUndefined();
});
