/*
 * Checks that a second change for the same owner waits until the first, whose answer was lost, is
 * settled by the record. Jest's fake timers move the time on.
 */
import { createOutcomes, RequestFailedError } from '@varantis/core-networking';
import { clearStorageForTests } from '@varantis/storage';
import { z } from 'zod';
import { carryOut } from './outcomes';

it('lets a change whose answer is lost come to its end before it sends the next one', async () => {
  clearStorageForTests();
  // Plays the server's record: `readRecord` finds a change done once its days are in this list.
  const made: string[] = [];
  const changes = createOutcomes<{ days: string }, string>({
    name: 'cool-off',
    request: z.object({ days: z.string() }),
    owner: () => 'vera',
    mayTakeMs: 60_000,
    readRecord: async ({ days }) => (made.includes(days) ? { done: days } : undefined),
  });
  const ask = (days: string, call: () => Promise<string>) => carryOut(changes, 'break', { days }, call);
  const first = ask('7', () => Promise.reject(new RequestFailedError(new Error('cut'))));
  const second = jest.fn(async () => '3');
  const next = ask('3', second);
  // The record still shows nothing and the 60 seconds allowed are not over, so the second call
  // must wait.
  await jest.advanceTimersByTimeAsync(4000);
  expect(second).not.toHaveBeenCalled();
  // The first change turns up late. Its promise then resolves to `7` from the record, although its
  // own call was rejected, and the second is sent once.
  made.push('7');
  await jest.advanceTimersByTimeAsync(5000);
  await expect(Promise.all([first, next])).resolves.toEqual(['7', '3']);
  expect(second).toHaveBeenCalledTimes(1);
});
