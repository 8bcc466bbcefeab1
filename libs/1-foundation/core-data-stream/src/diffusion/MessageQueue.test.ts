/*
 * Checks that a queue under steady load keeps its order and lets go of what was taken, with 500
 * messages waiting throughout.
 */
import { MessageQueue } from './MessageQueue';

it.each([10_000, 100_000])('holds no more after %i messages than what is waiting', (count) => {
  const queue = new MessageQueue();
  const handler = () => {};
  const taken: unknown[] = [];
  for (let value = 0; value < 500; value += 1) queue.push({ handler, path: 'p', value });
  for (let value = 500; value < count; value += 1) {
    queue.push({ handler, path: 'p', value });
    taken.push(...queue.take(1).map((message) => message.value));
  }
  expect(queue.length).toBe(500);
  expect(taken.every((value, index) => value === index)).toBe(true);
  // The array is cut once 1,025 messages are taken, when it has 1,525 entries, so it stays under
  // this bound.
  expect((queue as unknown as { items: unknown[] }).items.length).toBeLessThan(3_000);
  queue.take(1_000);
  expect((queue as unknown as { items: unknown[] }).items).toHaveLength(0);
});
