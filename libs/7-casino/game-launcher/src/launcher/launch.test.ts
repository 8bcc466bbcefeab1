/*
 * Runs the guard and the root machine together over the message bus, with both services replaced
 * by questions that a test answers when it likes. A test presses a game, gives answers and session
 * or location messages in a chosen order, and compares what was announced with the guard's phase
 * and the launcher's state. The machines are joined only by the bus: the guard's approval sets the
 * root machine going. Time is fake, so a time limit passes only when a test advances the clock.
 */
import {
  geoCheckRequiredTopic,
  geoStatusTopic,
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  sessionStateTopic,
} from '@varantis/casino-bridge/topics';
import {
  gameClosedTopic,
  gameCloseRequestedTopic,
  geoModalRequestedTopic,
  iframeLoadedTopic,
  iframeLoadErrorTopic,
  launchApprovedTopic,
  launchRequestedTopic,
  messageBus,
} from '@varantis/core-data-stream';
import { setSafeguardRunning } from '@varantis/platform';
import { createActor } from 'xstate';

import type { GameInfo } from '../guard/launchInfo';
import { createGuardMachine } from '../guard/guardMachine';
import { createGameLauncherGuardStore } from '../guard/guardStore';
import { createGameLauncherStore } from './launcherStore';
import { createRootMachine } from './rootMachine';
import type { LaunchUrl } from './services';

/** Answers in the order in which the test gives them. */
function questions<T>() {
  // Keeps one resolver for each name, so asking again under the same name replaces the earlier
  // one. A name must have been asked before it is answered, and answering settles too, so that the
  // code behind the promise has run by the time it returns.
  const asked = new Map<string, (answer: T) => void>();
  return {
    ask: (name: string) => new Promise<T>((resolve) => asked.set(name, resolve)),
    async answer(name: string, value: T) {
      asked.get(name)!(value);
      await settle();
    },
    names: () => [...asked.keys()],
  };
}
/**
 * Moves the clock by nothing, which still lets waiting promise callbacks run, while timeouts that
 * lie ahead stay pending.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * Neither in maintenance nor limited to certain brands, so the launches here depend on the player
 * and the location.
 */
const infoOf = (gameId: string): GameInfo => ({
  gameId,
  name: `Game ${gameId}`,
  inMaintenance: false,
  supplierName: 'IGT',
  supplierNameNormalized: 'igt',
  gameType: 'slots',
});

const logIn = (playerId: string) =>
  messageBus.emit(sessionStateTopic, {
    status: 'loggedIn',
    playerId,
    accountId: playerId,
    userName: playerId,
    fullName: playerId,
    sessionToken: `token-${playerId}`,
    loggedInAt: '',
  });
const logOut = () => messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
const press = (gameId: string, mode: 'real' | 'demo' = 'real') =>
  messageBus.emit(launchRequestedTopic, { gameId, mode, source: 'test', correlationId: `c-${gameId}` });
const closePage = () => messageBus.emit(gameCloseRequestedTopic, {});

let stops: (() => void)[] = [];
/**
 * The array is handed out at once and fills as messages come. It must therefore be asked for
 * before the messages it should catch, and can be read at several points of a test.
 */
function hear(topic: Parameters<typeof messageBus.on>[0]) {
  const heard: unknown[] = [];
  stops.push(messageBus.on(topic, (payload) => heard.push(payload)));
  return heard;
}

function start({ skipGeoCheck = false } = {}) {
  const onApproved = jest.fn();
  const infos = questions<GameInfo>();
  const addresses = questions<LaunchUrl>();
  const guard$ = createGameLauncherGuardStore();
  const store = createGameLauncherStore();
  const guard = createGuardMachine({
    guard$,
    gameInfoService: { getGameInfo: infos.ask },
    skipGeoCheck,
    target: 'global',
    closeOtherGames: () => {},
    onApprovedCallback: { fn: onApproved },
  });
  const root = createRootMachine({
    store,
    launcherService: { getLauncherUrl: ({ gameId }) => addresses.ask(gameId) },
    iframeTimeoutMs: 60_000,
    target: 'global',
  });
  for (const machine of [root, guard]) {
    const actor = createActor(machine).start();
    stops.push(() => actor.stop());
  }
  const phase = () => guard$.phase.peek();
  // Gives for example 'loading c'. At rest the game's id is empty, and trimming leaves just
  // 'idle'.
  const shown = () => `${store.uiState$.peek()} ${store.state$.gameId.peek()}`.trim();
  return { infos, addresses, phase, shown, onApproved };
}

// Sent before a test calls start(), so the machines begin with ann logged in and her location
// accepted. A test that needs something else sends it afterwards.
beforeEach(() => {
  logIn('ann');
  messageBus.emit(geoStatusTopic, { status: 'in-bounds' });
  setSafeguardRunning('location check', true);
});
afterEach(() => {
  for (const stop of stops) stop();
  stops = [];
});

it('opens the game that was pressed last, once, however late the answers come', async () => {
  const { infos, addresses, shown } = start();
  const approved = hear(launchApprovedTopic);
  press('a');
  press('b');
  press('b');
  await infos.answer('b', infoOf('b'));
  await infos.answer('a', infoOf('a'));
  // Three presses lead to one approval: b overtook a, and pressing b again added nothing. The
  // answer for a comes last and changes nothing either.
  expect(approved).toMatchObject([{ gameId: 'b', playerId: 'ann' }]);
  press('b');
  expect(addresses.names()).toEqual(['b']);

  closePage();
  press('c');
  await infos.answer('c', infoOf('c'));
  // By now b has been closed and c pressed. The root machine finds that its launch is no longer
  // the current one and drops the address, so c stays at 'loading'.
  await addresses.answer('b', { url: 'https://b', gameSessionId: 'b' });
  expect(shown()).toBe('loading c');
  await addresses.answer('c', { url: 'https://c', gameSessionId: 'c' });
  messageBus.emit(iframeLoadedTopic, { correlationId: 'c-c', gameId: 'c' });
  expect(shown()).toBe('playing c');
});

it.each([
  ['a player who leaves', logOut],
  ['a page that is closed', closePage],
])('%s ends a launch that is still being checked', async (_name, leave) => {
  const { infos, phase } = start();
  const approved = hear(launchApprovedTopic);
  press('a');
  leave();
  // With bob logged in before the answer comes, a launch that had merely been waiting would now go
  // through in his name. The guard must be idle and nothing approved.
  logIn('bob');
  await infos.answer('a', infoOf('a'));
  expect([phase(), approved]).toEqual(['idle', []]);
});

it('takes a game for money away with its player, and leaves a demo open', async () => {
  const { infos, addresses, shown } = start();
  const closed = hear(gameClosedTopic);
  // The first round ends with a logout, so the demo is opened with nobody logged in. The second
  // logout leaves it open, because only a game in mode 'real' is tied to its player.
  for (const [gameId, mode] of [
    ['a', 'real'],
    ['b', 'demo'],
  ] as const) {
    press(gameId, mode);
    await infos.answer(gameId, infoOf(gameId));
    await addresses.answer(gameId, { url: 'https://game', gameSessionId: gameId });
    logOut();
  }
  expect(closed).toMatchObject([{ gameId: 'a' }]);
  expect(shown()).toBe('loadingIframe b');
});

it('gives up on a page that never loads, and says so to whoever waits for the game’s end', async () => {
  const { infos, addresses, shown } = start();
  const failed = hear(iframeLoadErrorTopic);
  press('a');
  await infos.answer('a', infoOf('a'));
  await addresses.answer('a', { url: 'https://a', gameSessionId: 'a' });
  // Exactly the limit given in start(). The timer itself only emits the load error; the root
  // machine hears that message and moves to 'error', which is why both are compared.
  await jest.advanceTimersByTimeAsync(60_000);
  expect([shown(), failed]).toEqual(['error a', [{ correlationId: 'c-a', gameId: 'a' }]]);
});

it('goes on by itself after a login, and not after one that was closed', async () => {
  const { infos, phase, onApproved } = start();
  const logins = hear(sessionLoginRequiredTopic);
  const approved = hear(launchApprovedTopic);
  logOut();
  for (const gameId of ['a', 'b']) {
    press(gameId);
    await infos.answer(gameId, infoOf(gameId));
    // Round a closes the login and ends idle. Round b logs bob in and ends dispatched without
    // another press.
    if (gameId === 'a') messageBus.emit(sessionLoginDismissedTopic, {});
    else logIn('bob');
    await settle();
    expect(phase()).toBe(gameId === 'a' ? 'idle' : 'dispatched');
  }
  expect(logins).toHaveLength(2);
  expect(approved).toMatchObject([{ gameId: 'b', playerId: 'bob' }]);
  // Whoever was logged in before hears of it at once.
  closePage();
  press('c');
  await infos.answer('c', infoOf('c'));
  expect(onApproved).toHaveBeenCalledTimes(1);
});

it.each([
  ['in-bounds', 1, 0],
  ['out-of-bounds', 0, 1],
] as const)('a location that turns out %s decides', async (status, approvals, modals) => {
  const { infos } = start();
  const approved = hear(launchApprovedTopic);
  const explained = hear(geoModalRequestedTopic);
  messageBus.emit(geoStatusTopic, { status: 'out-of-bounds' });
  const checks = hear(geoCheckRequiredTopic);
  // The known 'out-of-bounds' does not settle the launch. It makes the guard ask for a new check,
  // and until that is answered there is neither an approval nor a modal, hence [1, 0, 0].
  press('a');
  await infos.answer('a', infoOf('a'));
  expect([checks.length, approved.length, explained.length]).toEqual([1, 0, 0]);
  // 'checking' is no verdict, so the guard has to go on waiting for the status after it.
  messageBus.emit(geoStatusTopic, { status: 'checking' });
  messageBus.emit(geoStatusTopic, { status });
  await settle();
  expect([approved.length, explained.length]).toEqual([approvals, modals]);
});

it('leaves the location to a launcher whose surroundings check it themselves', async () => {
  const { infos } = start({ skipGeoCheck: true });
  const approved = hear(launchApprovedTopic);
  const checks = hear(geoCheckRequiredTopic);
  messageBus.emit(geoStatusTopic, { status: 'out-of-bounds' });
  press('a');
  await infos.answer('a', infoOf('a'));
  expect([approved.length, checks.length]).toEqual([1, 0]);
});
