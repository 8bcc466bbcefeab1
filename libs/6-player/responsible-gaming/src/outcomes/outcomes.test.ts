/*
 * Runs `carryOut` against a small made-up service with fake time, to show what a player is told
 * when an answer is lost, refused or late. The array `made` is that service's record: a test
 * pushes to it to say that a change was carried out after all.
 */
import { createOutcomes, RequestFailedError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { z } from 'zod';
import { carryOut, tellWhatHolds, unmadeChange$ } from './outcomes';

/** A service that records breaks, and loses its answers. */
let made: string[];
/**
 * The name is the same on each call, so a second instance can resume what the first one left open.
 * That is how a restart is played.
 */
const create = () =>
  createOutcomes<{ days: string }, string>({
    name: 'cool-off',
    request: z.object({ days: z.string() }),
    owner: () => 'vera',
    mayTakeMs: 60_000,
    readRecord: async ({ days }) => (made.includes(days) ? { done: days } : undefined),
    onLateOutcome: (outcome) => tellWhatHolds(outcome, UNMADE),
  });
const UNMADE = 'Your Cool Off has not changed';
const lost = () => Promise.reject(new RequestFailedError(new Error('cut')));
const ask = (changes: ReturnType<typeof create>, days: string, call: () => Promise<string>) =>
  carryOut(changes, 'break', { days }, call, UNMADE);

beforeEach(() => {
  clearStorageForTests();
  made = [];
  unmadeChange$.set(null);
});

it('lets a change whose answer is lost come to its end before it sends the next one', async () => {
  const changes = create();
  const first = ask(changes, '7', lost);
  const second = jest.fn(async () => '3');
  const next = ask(changes, '3', second);
  await jest.advanceTimersByTimeAsync(4000);
  expect(second).not.toHaveBeenCalled();
  // The record now proves the first change, so the next reading ends it with '7' and lets the
  // second one go out.
  made.push('7');
  await jest.advanceTimersByTimeAsync(5000);
  await expect(Promise.all([first, next])).resolves.toEqual(['7', '3']);
  expect(second).toHaveBeenCalledTimes(1);
  expect(unmadeChange$.peek()).toBeNull();
});

it.each(['', ', also after a restart'])(
  'says that a change was never made wherever the player is%s, and leaves a refusal to its page',
  async (restart) => {
    // An ordinary error counts as an answer: `carryOut` throws it on and sets no message.
    await expect(ask(create(), '3', () => Promise.reject(new Error('refused')))).rejects.toThrow('refused');
    expect(unmadeChange$.peek()).toBeNull();
    ask(create(), '7', lost).catch(() => undefined);
    await jest.advanceTimersByTimeAsync(1000);
    if (restart) {
      playerScope.change();
      await create().resume();
    }
    // With the second before it this makes 71 seconds, past the 60 of `mayTakeMs`, and `made` is
    // still empty.
    await jest.advanceTimersByTimeAsync(70_000);
    expect(unmadeChange$.title.peek()).toBe(UNMADE);
    // The same title with a good outcome takes the message down.
    await ask(create(), '7', async () => '7');
    expect(unmadeChange$.peek()).toBeNull();
  },
);
