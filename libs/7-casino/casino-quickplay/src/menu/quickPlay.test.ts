/*
 * Tests the quick-play machine, manager and store together, driven by messages on the bus. `start`
 * builds them around a service whose requests wait in `answers` until a test settles them, and a
 * launcher that a test switches on and off. The clock is jest's fake one and moves only when a
 * test advances it.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import {
  gameClosedTopic,
  launchRequestedTopic,
  messageBus,
  quickPlayFeatureDisabledTopic,
} from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { createQuickPlayManager } from './managerActor';
import { createQuickPlayMachine } from './quickPlayMachine';
import { createQuickPlayStore } from './quickPlayStore';
import { type QuickPlayGame, quickPlayDrawerClosedTopic, quickPlayGameSelectedTopic } from './topics';

// A launcher brings the whole of a game's page with it.
jest.mock('@varantis/game-launcher/overlay', () => ({}));

const game = (gameId: string): QuickPlayGame => ({
  gameId,
  name: `Game ${gameId}`,
  gameType: 'slots',
  supplierGameId: gameId,
  supplierName: 'Studio',
  supplierId: 'studio',
  tile: '',
  allAssets: {},
  inMaintenance: false,
});

/**
 * No time passes, but promise callbacks get to run, so the store has taken in an answer or a
 * failure.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const logIn = (playerId: string, sessionToken = playerId) =>
  messageBus.emit(sessionStateTopic, {
    status: 'loggedIn',
    playerId,
    sessionToken,
    userName: '',
    fullName: '',
    loggedInAt: '',
  });
const logOut = () => messageBus.emit(sessionStateTopic, { status: 'loggedOut' });

const stops: (() => void)[] = [];
// The bus is shared, so an actor left running would react to the next test. `splice(0)` empties
// the list as it hands it over, and no stop is called twice.
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
});

function start() {
  const store = createQuickPlayStore();
  // Kept in the order of asking, so a test can answer late or out of turn.
  const answers: { playerId: string; answer: (games: QuickPlayGame[]) => void; fail: () => void }[] = [];
  const service = {
    getQuickPlayGames: (playerId: string) =>
      new Promise<QuickPlayGame[]>((answer, reject) =>
        answers.push({ playerId, answer, fail: () => reject(new Error('down')) }),
      ),
  };
  // An object, so that a test can change the value after the manager was made.
  const launcher = { isRunning: true };
  const manager = createQuickPlayManager({ store, service, isLauncherRunning: () => launcher.isRunning });
  const actor = createActor(createQuickPlayMachine({ store, service, manager })).start();
  const launches: { gameId: string; correlationId: string }[] = [];
  stops.push(
    () => actor.stop(),
    messageBus.on(launchRequestedTopic, (request) => launches.push(request)),
  );
  return { store, answers, launcher, launches };
}

it('fills the menu for each player anew, and never with the list of the one before', async () => {
  logOut();
  const { store, answers } = start();
  const { status, games, lastPlayedGame } = store.state$;
  logIn('a');
  // The pick serves as a mark: it would be gone if the renewed token started the menu afresh.
  messageBus.emit(quickPlayGameSelectedTopic, game('1'));
  // The same player with a new token keeps the menu.
  logIn('a', 'renewed');
  expect(lastPlayedGame.peek()?.gameId).toBe('1');
  logIn('b');
  expect(lastPlayedGame.peek()).toBeNull();
  // Two requests for three logins: the renewed token caused none.
  expect(answers.map(({ playerId }) => playerId)).toEqual(['a', 'b']);
  // The answer for `a` arrives while `b` is still waiting, and must neither fill the menu nor make
  // it ready.
  answers[0]!.answer([game('1')]);
  await settle();
  expect(status.peek()).toBe('loading');
  answers[1]!.answer([game('2')]);
  await settle();
  expect([status.peek(), games.peek().map(({ gameId }) => gameId)]).toEqual(['ready', ['2']]);
  logOut();
  expect([status.peek(), games.peek()]).toEqual(['idle', []]);
});

it('asks again after a failure, and stops when the player switches the menu off', async () => {
  const { store, answers } = start();
  logIn('a');
  answers[0]!.fail();
  await settle();
  expect(store.state$.status.peek()).toBe('error');
  // The pause after a first failure is over by 15 seconds.
  await jest.advanceTimersByTimeAsync(15_000);
  expect(answers).toHaveLength(2);
  // The second request is still unanswered here. Neither ten minutes nor another login may add a
  // third.
  messageBus.emit(quickPlayFeatureDisabledTopic, {});
  await jest.advanceTimersByTimeAsync(600_000);
  logIn('b');
  expect(answers).toHaveLength(2);
});

it('opens the very first game, though its launcher starts only with the drawer, and opens it once', async () => {
  const { store, answers, launcher, launches } = start();
  logIn('a');
  answers[0]!.answer([game('1'), game('2')]);
  await settle();
  launcher.isRunning = false;
  messageBus.emit(quickPlayGameSelectedTopic, game('1'));
  // Ignored, because game 1 is already active though its launch still waits.
  messageBus.emit(quickPlayGameSelectedTopic, game('2'));
  await jest.advanceTimersByTimeAsync(500);
  expect(launches).toEqual([]);
  launcher.isRunning = true;
  // Room for ten checks at 50 ms. The first sends the request, and the others would reveal a
  // second one.
  await jest.advanceTimersByTimeAsync(500);
  expect(launches).toMatchObject([{ gameId: '1', mode: 'real', source: 'quickplay', target: 'quickplay' }]);

  const { correlationId } = launches[0]!;
  const closed = { correlationId, gameId: '1', gameSessionId: '', sessionDuration: 1 };
  // Another launcher's game has closed, which must leave this one active.
  messageBus.emit(gameClosedTopic, { ...closed, target: 'global' });
  expect(store.state$.activeGame.peek()?.gameId).toBe('1');
  messageBus.emit(gameClosedTopic, { ...closed, target: 'quickplay' });
  expect(store.state$.activeGame.peek()).toBeNull();
  expect(store.state$.lastPlayedGame.peek()?.gameId).toBe('1');
});

it('a drawer that is closed before the launcher runs opens nothing later', async () => {
  const { answers, launcher, launches } = start();
  logIn('a');
  answers[0]!.answer([game('1')]);
  await settle();
  launcher.isRunning = false;
  messageBus.emit(quickPlayGameSelectedTopic, game('1'));
  // Closing ends the wait, so the launcher that runs from the next line on finds no request.
  messageBus.emit(quickPlayDrawerClosedTopic, {});
  launcher.isRunning = true;
  await jest.advanceTimersByTimeAsync(500);
  expect(launches).toEqual([]);
});
