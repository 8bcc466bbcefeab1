/*
 * Runs the list machine against a test service and a real store, and drives it by messages and by
 * logging in and out. The expectations look at the store's contents, the calls to the service and
 * the routes that were navigated to. Service and store are shared by the tests, so each test
 * starts from fresh spies and ends with a reset store.
 */
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';

import type { BoardInfo } from '../api/records';
import { createRouterLeaderboardsNavigationService } from '../navigation';
import { createTestService, hear, logIn, logOut, settle, start, stopAll } from '../shared/testing';
import { listBoardSelected, listCtaClicked, listLoaded, optInStarted, optInSuccess } from '../topics';
import { sortBoards } from './boards';
import { createListMachine } from './listMachine';
import { initListStore } from './store';
import { getLockedMessage } from './tiers';

/**
 * Jest lifts jest.mock above this line and lets its factory name an outer variable only if that
 * begins with "mock".
 */
const mockRouter = { navigate: jest.fn(), replace: jest.fn(), dismissTo: jest.fn() };
// A getter, so that mockRouter is read when the router is used and not while it is still
// uninitialised.
jest.mock('expo-router', () => ({
  get router() {
    return mockRouter;
  },
}));

/**
 * Each board has a prize, so that the last test can see it survive an update that doesn't mention
 * it.
 */
const board = (id: number, status: BoardInfo['status'], priority: number): BoardInfo => ({
  id,
  name: `Board ${id}`,
  status,
  priority,
  currentPrize: '$5',
});

const service = createTestService();
const store = initListStore();
const navigationService = createRouterLeaderboardsNavigationService({ boardBasePath: '/promos/leaderboard' });
const run = () => start(createListMachine({ service, store, navigationService }));
const shown = () => store.boards$.get().map(({ id }) => id);

let getCurrentBoards: jest.SpyInstance;
beforeEach(() => {
  getCurrentBoards = jest
    .spyOn(service, 'getCurrentBoards')
    .mockResolvedValue([board(1, 'OPEN', 10), board(2, 'OPEN', 5)]);
  jest.spyOn(service, 'getCompletedBoards').mockResolvedValue([board(9, 'COMPLETED', 1)]);
  jest.spyOn(service, 'getHowToPlaySlug').mockResolvedValue('how');
  jest.clearAllMocks();
});
// The machines stop before the store is reset, or a late answer could fill it again for the next
// test.
afterEach(async () => {
  await stopAll();
  store.reset();
  jest.restoreAllMocks();
});

it('puts the boards that the player is on first, then the more important ones', () => {
  // Boards 3 and 2 are joined and come first, by priority 5 and 1. Boards 1 and 4 tie at 10 and
  // keep their order, as the sort is stable.
  const boards = [board(1, 'OPEN', 10), board(2, 'ACTIVATED', 1), board(3, 'ACTIVATED', 5), board(4, 'OPEN', 10)];
  expect(sortBoards(boards).map(({ id }) => id)).toEqual([3, 2, 1, 4]);
  expect(getLockedMessage('ZNT')).toBe('LOCKED TO ZENITH CREST TIER - INVITE ONLY');
});

it('shows the boards of whoever plays, and keeps them through a refresh that fails', async () => {
  const loaded = hear(listLoaded);
  run();
  await logOut();
  expect([getCurrentBoards.mock.calls, shown()]).toEqual([[[false]], [1, 2]]);
  await logIn('1');
  // The same player again, as after a new token: no third request may follow.
  await logIn('1');
  expect(getCurrentBoards.mock.calls).toEqual([[false], [true]]);
  expect(store.historyBoards$.get().map(({ id }) => id)).toEqual([9]);
  getCurrentBoards.mockRejectedValueOnce(new Error('lost'));
  messageBus.emit(forYouRefreshRequestedTopic, {});
  await settle();
  // Two loads were announced, the guest's and the player's; the failed refresh announces none.
  expect([shown(), store.isLoading$.get(), loaded.mock.calls.length]).toEqual([[1, 2], false, 2]);
});

it('takes no answer that was meant for another player', async () => {
  let answer = (_boards: BoardInfo[]) => {};
  // Just the first request hangs; the one made for the guest after logging out gets the usual
  // boards 1 and 2. The late board 7 must then be dropped.
  getCurrentBoards.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  run();
  await logIn('1');
  await logOut();
  answer([board(7, 'ACTIVATED', 1)]);
  await settle();
  expect(shown()).toEqual([1, 2]);
});

it('answers a press once, however many lists run, and marks a board that was joined', async () => {
  // Two machines hear each press, yet each press below leads to one navigation.
  run();
  run();
  await logIn('1');
  messageBus.emit(listBoardSelected, { boardId: '2', boardName: 'b', status: 'OPEN', destination: 'details' });
  // An empty gameId counts as none, so the press leads to the collection.
  messageBus.emit(listCtaClicked, { boardId: '2', boardName: 'b', gameId: '', collectionId: 'slots' });
  expect(mockRouter.navigate.mock.calls).toEqual([['/promos/leaderboard/2/details'], ['/casino/category/slots']]);

  messageBus.emit(optInStarted, { boardId: '2' });
  expect(store.optInStatus$.get()).toEqual({ 2: 'pending' });
  messageBus.emit(optInSuccess, { boardId: '2', playerId: '1', userName: '', stats: { currentRank: 3 } });
  // It stays where it is, under the player's finger, and keeps what the answer leaves out.
  expect(store.boards$.get()[1]).toMatchObject({ id: 2, status: 'ACTIVATED', currentRank: 3, currentPrize: '$5' });
});
