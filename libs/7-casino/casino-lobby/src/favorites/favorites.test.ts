/*
 * Follows favourites from the press of a heart to the topics that views read, with the real
 * machine and message bus. start() gives the machine a service whose calls are kept in the order
 * they were made, and each one ends when the test finishes it. The last tests check the delays and
 * refusals of the mock service. All of them need jest's fake timers.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { createFavoritesService } from './createFavoritesService';
import { createFavoritesMachine } from './machine';
import { favoriteIds } from './manager';
import { MockFavoritesService } from './MockFavoritesService';
import type { FavoriteGame } from './schema';
import { favoritesChangedTopic, favoritesEnabledTopic, favoritesGamesTopic, favoritesToggleTopic } from './topics';

const game = (gameId: string): FavoriteGame => ({ gameId, name: gameId, gameType: 'SLOTS', allAssets: {} });
/**
 * Moves the clock by nothing, which still lets waiting promise callbacks run.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

it('counts a change from the press on', () => {
  const operations = [
    { action: 'remove', gameId: 'B' },
    { action: 'add', gameId: 'C' },
    { action: 'remove', gameId: 'A' },
    { action: 'add', gameId: 'B' },
  ] as const;
  // From A, B: removing B leaves A, adding C gives A, C, removing A leaves C, and adding B again
  // puts it at the end.
  expect(favoriteIds([game('A'), game('B')], operations)).toEqual(['C', 'B']);
});

/** A service whose every call waits for the test. */
function start(lists: Record<string, string[]>) {
  const calls: { name: string; finish: (isOk?: boolean) => Promise<void> }[] = [];
  const call = (name: string, work: () => unknown) =>
    new Promise<never>((resolve, reject) => {
      const finish = async (isOk = true) => {
        // The work is done now and not when the call was made, so a fetch gives the list as it
        // stands at its finish, and a refused call leaves the list untouched.
        if (isOk) resolve(work() as never);
        else reject(new Error('refused'));
        await settle();
      };
      calls.push({ name, finish });
    });
  const actor = createActor(
    createFavoritesMachine({
      service: {
        fetch: (player) => call(`fetch ${player}`, () => lists[player]!.map(game)),
        add: (player, id) => call(`add ${id}`, () => void lists[player]!.push(id)),
        remove: (player, id) =>
          call(`remove ${id}`, () => (lists[player] = lists[player]!.filter((one) => one !== id))),
      },
    }),
  ).start();
  stops.push(() => actor.stop());
  return { calls, names: () => calls.map(({ name }) => name) };
}
const stops: (() => void)[] = [];
afterEach(() => {
  // splice(0) empties the list while handing over its content, so no actor is stopped again after
  // a later test.
  for (const stop of stops.splice(0)) stop();
});

const logIn = (playerId: string) =>
  messageBus.emit(sessionStateTopic, {
    status: 'loggedIn',
    playerId,
    userName: '',
    fullName: '',
    sessionToken: '',
    loggedInAt: '',
  });
const press = (gameId: string) => messageBus.emit(favoritesToggleTopic, { gameId });
/**
 * Undefined until hearts have been published for the first time.
 */
const hearts = () => messageBus.last(favoritesChangedTopic)?.ids;

it('sends presses one after another, and takes back what was refused', async () => {
  const { calls, names } = start({ ann: ['A'] });
  logIn('ann');
  // Pressed before the first list has come. It must be dropped: no call for it turns up among the
  // names below.
  press('too early');
  await calls[0]!.finish();
  expect(messageBus.last(favoritesEnabledTopic)).toEqual({ enabled: true });
  press('B');
  press('B');
  press('C');
  // The hearts already count all three presses, with B on and off again, though no more than the
  // first has been sent.
  expect([hearts(), names().slice(1)]).toEqual([['A', 'C'], ['add B']]);
  // B was already being added when it was pressed again, so the two presses don't cancel out: its
  // removal follows, and C waits for that.
  await calls[1]!.finish();
  await calls[2]!.finish();
  expect(names().slice(2)).toEqual(['remove B', 'add C']);
  // C is refused, so its heart empties again and A alone is left.
  await calls[3]!.finish(false);
  expect(hearts()).toEqual(['A']);
  // The list is read again at the end, since a refusal may have been a lost answer.
  await calls[4]!.finish();
  expect(hearts()).toEqual(['A']);
});

it('shows no heart of one player to the next', async () => {
  const { calls } = start({ ann: ['A'], bob: ['B'] });
  logIn('ann');
  await calls[0]!.finish();
  expect(hearts()).toEqual(['A']);
  press('C');
  // Her list is on its way again when she leaves.
  await calls[1]!.finish();
  logIn('bob');
  // Checked before Bob's own list has come: the login alone must have cleared Ann's hearts and
  // games and switched the hearts off.
  expect([hearts(), messageBus.last(favoritesGamesTopic), messageBus.last(favoritesEnabledTopic)]).toEqual([
    [],
    { games: [] },
    { enabled: false },
  ]);
  // Ann's late answer, which holds A and C, must change nothing now. The call after it is Bob's.
  await calls[2]!.finish();
  expect(hearts()).toEqual([]);
  await calls[3]!.finish();
  expect(hearts()).toEqual(['B']);
});

it.each([
  ['success', 300, 'starburst blackjack-classic'],
  ['success-empty', 300, ''],
  ['slow', 3000, 'starburst blackjack-classic'],
  ['error-fetch', 300, 'Failed to fetch favorites'],
] as const)('without a casino, "%s" answers after %i ms', async (scenario, delay, expected) => {
  const answers: string[] = [];
  void createFavoritesService({ version: 'mock', scenario })
    .fetch('ann')
    .then(
      (games) => answers.push(games.map(({ gameId }) => gameId).join(' ')),
      (error: Error) => answers.push(error.message),
    );
  // One millisecond short of the delay there must be no answer yet, which pins the exact time.
  await jest.advanceTimersByTimeAsync(delay - 1);
  expect(answers).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(answers).toEqual([expected]);
});

it('without a casino, a refusal can be asked for at any time', async () => {
  const service = new MockFavoritesService();
  // The clock has to move while the call waits; awaiting the call alone would never end, as its
  // timer stands still.
  const add = () => Promise.all([service.add(), jest.advanceTimersByTimeAsync(300)]);
  await add();
  service.setScenario('error-add');
  await expect(add()).rejects.toThrow('Failed to add favorite');
});
