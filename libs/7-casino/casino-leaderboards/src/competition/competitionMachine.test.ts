/*
 * Runs the competition machine with a real store and message bus, while the service's answers are
 * mocked and the clock is moved by hand. Before each test the service is set to return the top
 * ten, the ranks asked for and the player's own entry, and the route is set to the board's page. A
 * test then starts the machine, tells it of a login or another event, and reads the store, the
 * number of requests or the calls to the router.
 */
import { messageBus, routeStateTopic } from '@varantis/core-data-stream';

import { ResponseNotOKError } from '@varantis/core-networking';

import { CasinoLeaderboardsError } from '../api/LeaderboardsHttpV1V2Service';
import type { BoardEntry } from '../api/records';
import { createRouterLeaderboardsNavigationService } from '../navigation';
import { createRankStorage } from '../ranking/lastRanks';
import { createTestService, hear, logIn, logOut, settle, start, stopAll } from '../shared/testing';
import { competitionRankChanged, competitionVisibleRangeChanged, optInSuccess } from '../topics';
import { createCompetitionMachine } from './competitionMachine';
import { createCompetitionStore } from './store';

/**
 * Jest lifts jest.mock above the other statements and lets its factory refer to outside variables
 * only if their names begin with "mock".
 */
const mockRouter = { navigate: jest.fn(), replace: jest.fn() };
// A getter puts off reading mockRouter until the router is used; the factory itself may run before
// that constant has its value.
jest.mock('expo-router', () => ({
  get router() {
    return mockRouter;
  },
}));

const service = createTestService();
/**
 * The score falls as the rank number grows: rank 87 has 913 points unless a test gives another
 * score.
 */
const entry = (rank: number, userName = 'Ace B', score = 1000 - rank): BoardEntry => ({ rank, userName, score });
/**
 * Both ends count, so ranks(1, 10) has ten entries.
 */
const ranks = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => entry(from + index));
/**
 * Read anew at each request, so a test can move the player between two answers by assigning it.
 */
let own: BoardEntry | undefined;

let getScores: jest.SpyInstance;
let getBoardDetails: jest.SpyInstance;
beforeEach(() => {
  own = entry(87, 'Me');
  getScores = jest.spyOn(service, 'getScores').mockImplementation(async (_id, from, to) => ({
    topScores: ranks(1, 10),
    rangeScores: ranks(from, to),
    totalCount: 200,
    currentScore: own,
  }));
  getBoardDetails = jest
    .spyOn(service, 'getBoardDetails')
    .mockResolvedValue({ id: 12, name: 'Reef Royale', status: 'OPEN' });
  // Forgets the calls recorded so far, those of mockRouter included, but keeps the implementations
  // set just above.
  jest.clearAllMocks();
  messageBus.emit(routeStateTopic, { pathname: '/promos/leaderboard/12', params: {} });
});
// The machines are stopped first; otherwise one still running could call the service after its
// mocks are gone.
afterEach(async () => {
  await stopAll();
  jest.restoreAllMocks();
});

function run() {
  const store = createCompetitionStore();
  const navigationService = createRouterLeaderboardsNavigationService();
  const options = { service, store, navigationService, boardId: '12', storage: createRankStorage() };
  start(createCompetitionMachine({ ...options, rankAnimationEnabled: true }));
  return store;
}
const see = (range: { start: number; end: number }) => messageBus.emit(competitionVisibleRangeChanged, range);
/**
 * A timer may start a request, whose answer is a promise. Moving the clock alone doesn't bring it
 * in, so settle follows before anything is checked.
 */
const wait = async (ms: number) => {
  jest.advanceTimersByTime(ms);
  await settle();
};

it('opens on the player, and asks for the ranks in view once the list rests', async () => {
  const store = run();
  await logIn('1');
  // Rank 87 has the index 86, since the index counts from 0.
  expect([store.scrollTarget$.get(), store.myRank$.get()?.index, store.isLoading$.get()]).toEqual([
    'player',
    86,
    false,
  ]);
  // The player's own entry is there before the ranks around it.
  expect([store.scores$.get()[87], store.scores$.get()[86]]).toEqual([own, undefined]);
  // This range is given up after 50 ms, when the next one starts the wait of 100 ms again. At 99
  // ms there is still only the first request; one more millisecond brings the second.
  see({ start: 20, end: 30 });
  await wait(50);
  see({ start: 80, end: 92 });
  await wait(99);
  expect(getScores).toHaveBeenCalledTimes(1);
  await wait(1);
  expect(getScores).toHaveBeenCalledTimes(2);
  expect(store.scores$.get()[86]).toEqual(entry(86));
  // A shift by two ranks, to 82 and 94, costs no further request.
  see({ start: 82, end: 94 });
  await wait(100);
  expect(getScores).toHaveBeenCalledTimes(2);
});

it('tells of another rank, and leaves nothing of the player at the old one', async () => {
  const changed = hear(competitionRankChanged);
  const store = run();
  await logIn('1');
  own = entry(60, 'Me', 999);
  // Half a minute is long enough for the scores to be asked for again. The new answer has the
  // player at 60 in place of 87, and as a smaller number is the better rank, the direction is
  // "up".
  await wait(30_000);
  expect(changed.mock.calls).toEqual([[{ boardId: '12', oldRank: 87, newRank: 60, direction: 'up' }]]);
  expect([store.showRankAnimation$.get(), store.scores$.get()[60], store.scores$.get()[87]]).toEqual([
    true,
    own,
    undefined,
  ]);
  await wait(5000);
  expect(store.showRankAnimation$.get()).toBe(false);
});

it('rests below another page, and catches up when it is seen again', async () => {
  run();
  await logIn('1');
  // A whole minute on the game's page brings no request. Back on the board the second one comes at
  // once, without the clock being moved.
  messageBus.emit(routeStateTopic, { pathname: '/casino/game/101', params: {} });
  await wait(60_000);
  expect(getScores).toHaveBeenCalledTimes(1);
  messageBus.emit(routeStateTopic, { pathname: '/promos/leaderboard/12', params: {} });
  await settle();
  expect(getScores).toHaveBeenCalledTimes(2);
});

it('offers the game as soon as the player has joined this board, not another', async () => {
  const store = run();
  await logIn('1');
  const joined = { playerId: '1', userName: '' };
  // Joining board 13 must leave this one as it was; only the message with its own id changes the
  // status.
  messageBus.emit(optInSuccess, { boardId: '13', ...joined });
  expect(store.boardDetails$.get()?.status).toBe('OPEN');
  messageBus.emit(optInSuccess, { boardId: '12', ...joined });
  expect([store.boardDetails$.get()?.status, store.optInStatus$.get()]).toEqual(['ACTIVATED', 'completed']);
});

it('sends a guest away, but nobody whose session is not known yet', async () => {
  const store = run();
  // Told by an earlier test, and so known at once.
  expect(mockRouter.replace).toHaveBeenCalledTimes(1);
  await logIn('1');
  // Logging out while the board is open leads away too, and clears the player's rank and name from
  // the store.
  await logOut();
  expect(mockRouter.replace).toHaveBeenLastCalledWith('/promos');
  expect([store.myRank$.get(), store.displayName$.get()]).toEqual([null, null]);
});

// The number is the count of requests to each endpoint. A 404 in the cause is final and stays at
// 1, with the error kept; a lost connection is tried again, and the success clears the error.
it.each([
  ['a board that does not exist', new ResponseNotOKError(new Response('', { status: 404 })), 1],
  ['a lost connection', new Error('gone'), 2],
])('after %s it asks so often within half a minute: %#', async (_case, cause, times) => {
  const error = new CasinoLeaderboardsError('failed', { cause });
  // Only the first request fails: a second would get the good answer set before each test.
  getBoardDetails.mockRejectedValueOnce(error);
  getScores.mockRejectedValueOnce(error);
  const store = run();
  await logIn('1');
  expect([store.error$.get(), store.isLoading$.get()]).toEqual([error, false]);
  await wait(30_000);
  expect([getBoardDetails.mock.calls.length, getScores.mock.calls.length]).toEqual([times, times]);
  expect(store.error$.get()).toBe(times === 1 ? error : null);
});
