/*
 * Checks MessageBus with two topics of one channel: 'opened', which keeps nothing, and the sticky
 * 'state', whose schema trims the name and fills in step 0. Every test gets a new bus, so no
 * sticky payload passes from one test to the next, and a silenced console.warn whose calls can be
 * inspected.
 */
import { z } from 'zod';

import { createChannel } from './createChannel';
import { MessageBus } from './MessageBus';
import { Topic } from './Topic';

const channel = createChannel('shop');
const opened = channel.topic('opened', { schema: z.object({ id: z.string() }) });
const state = channel.topic('state', {
  sticky: true,
  schema: z.object({ name: z.string().transform((name) => name.trim()), step: z.number().default(0) }),
});

let bus: MessageBus;
let warn: jest.SpyInstance;
beforeEach(() => {
  bus = new MessageBus();
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
});

it('hands a late subscriber the last payload of a sticky topic, and of no other', () => {
  bus.emit(opened, { id: 'a' });
  bus.emit(state, { name: ' one ' });
  const seen: unknown[] = [];
  bus.on(opened, (payload) => seen.push(payload));
  bus.on(state, (payload) => seen.push(payload));
  expect(seen).toEqual([{ name: 'one', step: 0 }]);
  expect(bus.last(state)).toEqual({ name: 'one', step: 0 });
});

it('keeps a bad payload from everybody, and its content out of the log', () => {
  bus.emit(state, { name: 'good' });
  const handler = jest.fn();
  bus.on(state, handler);
  bus.emit(state, { name: 42, secret: 'token' } as never);
  // The one call is the replay of 'good' when the handler was added; the payload with the number
  // 42 reaches nobody and does not replace it.
  expect(handler).toHaveBeenCalledTimes(1);
  expect(bus.last(state)).toEqual({ name: 'good', step: 0 });
  expect(JSON.stringify(warn.mock.calls)).toContain('name');
  expect(JSON.stringify(warn.mock.calls)).not.toMatch(/42|token/);
});

it('goes by the name, whatever object and schema the subscriber declared', () => {
  const own = new Topic({ name: 'shop.opened', schema: z.looseObject({}) });
  const handler = jest.fn();
  bus.on(own, handler);
  bus.emit(opened, { id: 'a' });
  expect(handler).toHaveBeenCalledWith({ id: 'a' });
});

it('goes on after a handler that throws, and leaves out one that has just left', () => {
  const seen: string[] = [];
  bus.on(opened, () => {
    // The third handler is already on the list of this delivery, so leaving must count at the
    // moment of the call and not only for later emits.
    stopThird();
    throw new Error('first');
  });
  bus.on(opened, () => seen.push('second'));
  const stopThird = bus.on(opened, () => seen.push('third'));
  bus.emit(opened, { id: 'a' });
  expect(seen).toEqual(['second']);
});

it('tells every handler the newest payload last, even when one of them publishes', () => {
  const seen: number[] = [];
  bus.on(state, ({ name, step }) => {
    if (step === 1) bus.emit(state, { name, step: 2 });
  });
  bus.on(state, ({ step }) => seen.push(step));
  bus.emit(state, { name: 'a', step: 1 });
  // The inner emit waits until both handlers have had step 1; delivered at once, it would make
  // this [2, 1].
  expect(seen).toEqual([1, 2]);
});
