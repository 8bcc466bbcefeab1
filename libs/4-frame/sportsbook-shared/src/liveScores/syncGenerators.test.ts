/*
 * Tests the observables that turn stream topics into values for the screen. The manager's
 * `subscribe` is replaced by one that keeps each handler under its topic. A test must observe
 * first and then `settle`, since only then is there a handler for `push` to call. Stopping takes
 * the handler out again.
 */
import { getStreamManager, type StreamHandler } from '@varantis/core-data-stream';
import { LIVESCORES_DIFFUSION_MANAGER, livescoresDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { observe } from '@varantis/state';
import { livescoresSyncGenerator, playerStatSyncGenerator } from './syncGenerators';

const followed = new Map<string, StreamHandler>();
/**
 * Subscribing is asynchronous: this moves the fake timers and lets pending promises run.
 */
const settle = () => jest.advanceTimersByTimeAsync(10);
const push = (topic: string, message: unknown) => followed.get(topic)!(topic, message);

beforeEach(() => {
  followed.clear();
  livescoresDiffusionState$.isConnected.set(true);
  jest.spyOn(getStreamManager(LIVESCORES_DIFFUSION_MANAGER), 'subscribe').mockImplementation(async (topic, handler) => {
    followed.set(String(topic), handler);
    return () => void followed.delete(String(topic));
  });
});

const event = { id: 'e1', sportId: 'basketball', name: '|Summit| at |Harbor|' };
/**
 * Harbor comes first here but second in the event's name, so a side matched by position instead of
 * by team would show the wrong score.
 */
const scored = (points: unknown) => ({
  period: 3,
  lastPlay: null,
  scores: [
    { team: 'Harbor', points },
    { team: 'Summit', points: 61 },
  ],
});

it('subscribes only while it is observed', async () => {
  const sync$ = livescoresSyncGenerator(event)!;
  // `peek` reads without observing, so it must leave `followed` empty.
  sync$.peek();
  await settle();
  expect(followed.size).toBe(0);
  const stop = observe(() => sync$.get());
  await settle();
  expect([...followed.keys()]).toEqual(['?livescores/e1']);
  stop();
  await settle();
  expect(followed.size).toBe(0);
});

it('tells of changes only, keeps its value over a malformed message and says when the match is over', async () => {
  const sync$ = livescoresSyncGenerator(event, ['Summit', 'Harbor'])!;
  const seen: string[] = [];
  const stop = observe(() => {
    const { away, home, gameState } = sync$.get();
    seen.push(`${gameState} ${away?.score}:${home?.score}`);
  });
  await settle();
  // Period 0 gives the same empty value as the start, the second 58 equals the first, and `{}` is
  // no score: none of the three adds to `seen`.
  const messages = [{ ...scored(0), period: 0 }, scored(58), scored(58), scored({}), scored(60)];
  for (const message of [...messages, { ...scored(60), postMatch: true }, null]) push('?livescores/e1', message);
  const nothing = 'undefined undefined:undefined';
  expect(seen).toEqual([nothing, 'Q3 61:58', 'Q3 61:60', 'Final 61:60', nothing]);
  stop();
});

it("describes a player's statistic, also when it is 0", async () => {
  const sync$ = playerStatSyncGenerator('m1')!;
  const stop = observe(() => sync$.get());
  await settle();
  push('?playerStats/m1', { stat: 0 });
  expect(sync$.peek()).toEqual({ description: 'Current: 0' });
  push('?playerStats/m1', {});
  expect(sync$.peek()).toEqual({});
  stop();
});
