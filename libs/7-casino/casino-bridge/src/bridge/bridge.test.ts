/*
 * Tests the bridge's machines from outside: a test changes a shared store or emits on the message
 * bus, then checks what the bus, the free spins store or the router received. The machines run for
 * real, and only navigation and the free spins service are replaced. Stores and bus are shared by
 * all tests here and are not reset between them, so a test first sets the state that it depends
 * on. Whatever it starts or subscribes goes into one list, which is emptied after each test.
 */
import { act, renderHook } from '@testing-library/react-native';
import { authState, AuthStatus, DEFAULT_USER } from '@varantis/core-auth';
import { gameClosedTopic, messageBus, routeStateTopic, varantisRewardsStateTopic } from '@varantis/core-data-stream';
import { Kyc } from '@varantis/core-kyc/store';
import { varantisRewards$ } from '@varantis/reward-center-data/loyalty';
import { createActor } from 'xstate';

import { freespinGameIds$, useHasFreespins } from '../freespins/freespins';
import {
  analyticsEventTopic,
  kycStatusUpdatedTopic,
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  sessionStateTopic,
} from '../topics';
import { createFreespinsMachine, type FreespinsAnswer, MockFreespinsService } from './freespinsModule';
import { createKycBridgeMachine } from './kycModule';
import { createVarantisRewardsBridgeMachine } from './moneyModules';
import { createLoginNavigationService, createSessionBridgeMachine } from './sessionModule';

/**
 * Jest moves jest.mock above this line and lets its factory use outer variables only if their
 * names begin with "mock". The inner arrow reads mockPush when push is called, by which time it
 * exists.
 */
const mockPush = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (path: string) => mockPush(path) } }));

/**
 * Clears what belongs to a player. The status is left out, as each use sets its own.
 */
const nobody = { user: null, error: null, sessionToken: null, playerId: null };
const logIn = (playerId: string) =>
  authState.assign({
    status: AuthStatus.AUTHENTICATED,
    user: { ...DEFAULT_USER, id: playerId },
    playerId,
    sessionToken: `token-${playerId}`,
  });
const logOut = () => authState.assign({ ...nobody, status: AuthStatus.UNAUTHENTICATED });

/**
 * Uses stops, which is declared below. That works because run is called only from within tests,
 * after the whole module was evaluated.
 */
const run = (machine: Parameters<typeof createActor>[0]) => {
  const actor = createActor(machine).start();
  stops.push(() => actor.stop());
  return actor;
};
const stops: (() => void)[] = [];
/**
 * Returns the live array: payloads that arrive later appear in it too.
 */
const hear = (topic: Parameters<typeof messageBus.on>[0]) => {
  const heard: unknown[] = [];
  stops.push(messageBus.on(topic, (payload) => heard.push(payload)));
  return heard;
};
afterEach(() => {
  // splice(0) empties the list as it hands the entries over, so nothing is stopped a second time
  // after the next test.
  for (const stop of stops.splice(0)) stop();
  mockPush.mockClear();
});

it('publishes real changes of the session only', () => {
  authState.assign({ ...nobody, status: AuthStatus.LOADING });
  run(createSessionBridgeMachine(createLoginNavigationService('/login')));
  const heard = hear(sessionStateTopic);
  expect(heard).toEqual([]);
  logIn('p1');
  logOut();
  // A wrong password.
  authState.assign({ status: AuthStatus.ERROR, error: new Error('wrong') });
  // Three changes, two messages: a failed login by someone already logged out changes nothing for
  // the casino.
  expect(heard.map((state) => (state as { status: string }).status)).toEqual(['loggedIn', 'loggedOut']);
  expect(heard[0]).toMatchObject({ playerId: 'p1', accountId: 'p1', sessionToken: 'token-p1' });
});

it('ends the former session while the player moves to an account in another state', () => {
  logIn('nj1');
  run(createSessionBridgeMachine(createLoginNavigationService('/login')));
  const heard = hear(sessionStateTopic);
  authState.assign({ ...nobody, status: AuthStatus.LOADING });
  // LOADING after a login already ends the old session, before the new account is known.
  expect(heard.at(-1)).toEqual({ status: 'loggedOut' });
  // The new id and token come first, while the status is still LOADING. They don't make a login
  // until logIn sets AUTHENTICATED.
  authState.assign({ playerId: 'pa1', sessionToken: 'token-pa1' });
  expect(heard).toHaveLength(2);
  logIn('pa1');
  expect(heard.at(-1)).toMatchObject({ playerId: 'pa1' });
});

it('opens the login for the casino, and tells when it was closed without one', () => {
  logOut();
  run(createSessionBridgeMachine(createLoginNavigationService('/login')));
  const dismissed = hear(sessionLoginDismissedTopic);
  const visit = (pathname: string) => messageBus.emit(routeStateTopic, { pathname, params: {} });
  visit('/casino');
  messageBus.emit(sessionLoginRequiredTopic, { redirectTo: '/casino/game/1' });
  // The return path is encoded, so its slashes can't be mistaken for part of the login's own
  // address.
  expect(mockPush).toHaveBeenCalledWith('/login?redirectTo=%2Fcasino%2Fgame%2F1');
  // The login isn't on display yet, so hearing the old page once more must not count as closing
  // it.
  visit('/casino');
  visit('/login');
  // A detour from the login to the forgotten password still belongs to logging in.
  visit('/support/forgot-password');
  expect(dismissed).toHaveLength(0);
  visit('/casino');
  // Back at the casino without a session: now the login counts as dismissed, once.
  expect(dismissed).toHaveLength(1);
  messageBus.emit(sessionLoginRequiredTopic, {});
  visit('/login');
  logIn('p1');
  visit('/casino');
  // The second login succeeded, so the same way back adds no further message.
  expect(dismissed).toHaveLength(1);
});

it('asks nobody to log in whose session is only being restored', () => {
  run(createSessionBridgeMachine(createLoginNavigationService('/login')));
  // The second round's check also covers the end of the first: had the restored login still led to
  // the login page, mockPush would have been called by then.
  for (const settle of [() => logIn('p1'), logOut]) {
    authState.assign({ ...nobody, status: AuthStatus.LOADING });
    messageBus.emit(sessionLoginRequiredTopic, {});
    expect(mockPush).not.toHaveBeenCalled();
    settle();
  }
  // Only the round that settles as logged out opens the login. Its request named no redirectTo, so
  // the path has no query.
  expect(mockPush.mock.calls).toEqual([['/login']]);
});

it('tells the identity status anew for each player, and none in between', () => {
  run(createKycBridgeMachine());
  const heard = hear(kycStatusUpdatedTopic);
  // Counts from here, so anything heard on subscribing stays out of the comparison.
  const before = heard.length;
  const pending = { status: 'awaiting-review', adhocDocRequests: [] } as never;
  Kyc.setResult(pending);
  // A new object with the same content: it must not be told again.
  Kyc.setResult({ status: 'awaiting-review', adhocDocRequests: [] } as never);
  Kyc.setResult(null);
  Kyc.setResult(pending);
  // Four results give three messages. The repeat is dropped, null becomes "unknown", and the same
  // pending result is told anew after it.
  expect(heard.slice(before)).toMatchObject([{ status: 'pending' }, { status: 'unknown' }, { status: 'pending' }]);
});

it("keeps a late answer about free spins from the next player's games", async () => {
  // Holds the resolvers in the order of the requests, so the test decides which answer comes
  // first: the first entry belongs to player a, the last to player b.
  const answers: ((answer: FreespinsAnswer) => void)[] = [];
  const getFreespins = () => new Promise<FreespinsAnswer>((resolve) => answers.push(resolve));
  run(createFreespinsMachine({ getFreespins }));
  const session = { status: 'loggedIn', userName: '', fullName: '', sessionToken: 't', loggedInAt: '' } as const;
  messageBus.emit(sessionStateTopic, { ...session, playerId: 'a', accountId: 'a' });
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  messageBus.emit(sessionStateTopic, { ...session, playerId: 'b', accountId: 'b' });
  answers.at(-1)!({ status: 'ok', gameIds: ['of b'] });
  // The answer for a arrives last, after b's. It must not overwrite the newer one.
  answers[0]!({ status: 'ok', gameIds: ['of a'] });
  // Promise callbacks run as microtasks, so the test gives them two turns before it looks.
  await Promise.resolve();
  await Promise.resolve();
  expect([...freespinGameIds$.peek()]).toEqual(['of b']);
});

it.each([
  ['keeps them when the casino fails', 'error', ['game-123', 'game-456']],
  ['forgets those that were played', 'success-empty', []],
] as const)('asks for the free spins again once a game has closed, and %s', async (_what, later, expected) => {
  // The machine gets a closure that reads this variable at each request, so assigning another
  // service later changes the next answer without a new machine.
  let service = new MockFreespinsService();
  run(createFreespinsMachine({ getFreespins: () => service.getFreespins() }));
  const player = { playerId: 'a', accountId: 'a', userName: '', fullName: '', sessionToken: 't', loggedInAt: '' };
  messageBus.emit(sessionStateTopic, { status: 'loggedIn', ...player });
  const { result } = renderHook(() => useHasFreespins('game-123'));
  // Moves the fake timers by nothing, which still lets pending promises and timers due now finish.
  // act applies the hook's update before it is read.
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(result.current).toBe(true);
  service = new MockFreespinsService(later);
  messageBus.emit(gameClosedTopic, { correlationId: 'c', gameId: '1', gameSessionId: 's', sessionDuration: 9 });
  await act(() => jest.advanceTimersByTimeAsync(0));
  // After "error" both games are still there; after "success-empty" the list is empty. A failed
  // request is thus told apart from an answer without games.
  expect([...freespinGameIds$.peek()]).toEqual(expected);
  expect(result.current).toBe(later === 'error');
});

it.each([
  [undefined, { status: 'unknown' }],
  [
    { status: 'opted-in', data: { rewardCreditBalance: 5, tier: 'Gold' } },
    { status: 'ready', rewardCreditBalance: 5, tier: 'Gold' },
  ],
  [
    { status: 'client-error', error: new Error('down') },
    { status: 'unavailable', reason: 'down' },
  ],
  [{ status: 'not-opted-in' }, { status: 'unavailable', reason: 'User has not opted in to Varantis Rewards' }],
])('tells the loyalty account %p as %p', (result, told) => {
  // Set before the machine starts, so this checks that a state already present is published, not
  // just later changes.
  varantisRewards$.set(result as never);
  run(createVarantisRewardsBridgeMachine());
  // Reads the latest payload from the bus, so no listener has to be there beforehand. For the
  // failed account, the error's message "down" becomes the reason.
  expect(messageBus.last(varantisRewardsStateTopic)).toEqual(told);
});

it("drops the analytics vendor's own parameters", () => {
  const heard = hear(analyticsEventTopic);
  // No machine runs here, so GA_session is removed on the way from emit to the listener, and every
  // listener of this topic is spared it.
  messageBus.emit(analyticsEventTopic, { name: 'cta_click', event: { cta_text: 'play', GA_session: 'x' } });
  expect(heard).toEqual([{ name: 'cta_click', event: { cta_text: 'play' } }]);
});
