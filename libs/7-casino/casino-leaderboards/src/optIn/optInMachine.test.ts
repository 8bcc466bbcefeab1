/*
 * Tests the way from a press on opt-in to its outcome, with real machines on the message bus and
 * the service's calls mocked. A test starts one or more machines, sets the session, presses, and
 * then checks the requests made and the messages heard. All of them share one service and one bus,
 * so machines are stopped and mocks restored after each test.
 */
import {
  kycCheckRequiredTopic,
  kycStatusUpdatedTopic,
  sessionLoginRequiredTopic,
} from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { ApiGatewayClient, RequestFailedError } from '@varantis/core-networking';
import { act, renderHook } from '@testing-library/react-native';

import { CasinoLeaderboardsError, LeaderboardRefusal } from '../api/LeaderboardsHttpV1V2Service';
import { createTestService, hear, logIn, logOut, settle, start, stopAll, testConfig } from '../shared/testing';
import { optInClicked, optInFailed, optInStarted, optInSuccess } from '../topics';
import { useJoinNote } from './joins';
import { createLeaderboardsOptInModuleFactory } from './module';
import { createOptInMachine } from './optInMachine';

const service = createTestService();
/**
 * Each call adds another machine on the same service, as when a carousel and a list are open
 * together.
 */
const run = () => start(createOptInMachine({ service }));
/**
 * Runs in act because a press can update a mounted hook, and settles before returning so that the
 * assertions see the outcome.
 */
const press = (boardId = '12') =>
  act(async () => {
    messageBus.emit(optInClicked, { boardId });
    await settle();
  });

let optIn: jest.SpyInstance;
beforeEach(() => {
  // By default joining succeeds without a rank or prize. Tests override this for a single call, or
  // restore the method to run the real one.
  optIn = jest.spyOn(service, 'optIn').mockResolvedValue({ currentRank: null, currentPrize: null });
});
afterEach(async () => {
  // Stops the machines while the mocks are still in place, so that none of them can reach the real
  // service.
  await stopAll();
  jest.restoreAllMocks();
});

it('asks a guest to log in, and an unverified player for their identity', async () => {
  const [login, identity] = [hear(sessionLoginRequiredTopic), hear(kycCheckRequiredTopic)];
  run();
  run();
  await logOut();
  await press();
  await logIn('1');
  messageBus.emit(kycStatusUpdatedTopic, { status: 'pending', hasAdHocDocRequests: false });
  // A renewed session says nothing of the player's identity.
  await logIn('1');
  await press();
  // The guest's press gives the one login request and the pending player's press the one identity
  // request, although two machines run. Neither press reaches the service.
  expect([login, identity, optIn].map((calls) => calls.mock.calls.length)).toEqual([1, 1, 0]);
  // The next player's status has not come yet.
  messageBus.emit(kycStatusUpdatedTopic, { status: 'unknown', hasAdHocDocRequests: false });
  await logIn('2');
  run();
  await press();
  // An 'unknown' status lets the player through, so the identity count stays at 1 and the first
  // join is sent. The machine that takes this press was started after the login, so it also has to
  // pick up a session that was announced before it existed.
  expect([identity, optIn].map((calls) => calls.mock.calls.length)).toEqual([1, 1]);
});

it('sends one request for one press, however many features run, and tells of a player without a rank', async () => {
  const done = hear(optInSuccess);
  run();
  run();
  await logIn('1');
  await press();
  expect(optIn.mock.calls).toEqual([['12', '1']]);
  expect(done.mock.calls).toEqual([
    [{ boardId: '12', playerId: '1', userName: 'mary@sandbox.test', stats: { currentRank: null, currentPrize: null } }],
  ]);
});

it('says why the service refused, until the next try', async () => {
  const failed = hear(optInFailed);
  // Rejects only once, so the second press gets the default success.
  optIn.mockRejectedValueOnce(new LeaderboardRefusal('This leaderboard has ended.'));
  run();
  await logIn('1');
  const { result } = renderHook(() => useJoinNote('12'));
  await press();
  expect(failed.mock.calls).toEqual([[{ boardId: '12', reason: 'This leaderboard has ended.' }]]);
  expect(result.current).toEqual({ text: 'This leaderboard has ended.', isError: true });
  // The machine accepts this press straight from its error state, without a dismissal. The old
  // refusal is deleted before the request goes out, which leaves no note after the success.
  await press();
  expect([result.current, optIn.mock.calls.length]).toEqual([undefined, 2]);
});

it('looks up what a lost answer has left open, and lets the player join another board meanwhile', async () => {
  const [started, done, failed] = [hear(optInStarted), hear(optInSuccess), hear(optInFailed)];
  const lost = new RequestFailedError(new Error('gone'));
  // The lost request is the cause inside the service's own error, so it has to be recognised
  // through that wrapper and not be reported as a refusal.
  optIn.mockRejectedValueOnce(new CasinoLeaderboardsError('gone', { cause: lost }));
  const details = { id: 12, name: 'Reef', status: 'OPEN' as const };
  const getBoardDetails = jest.spyOn(service, 'getBoardDetails').mockResolvedValue(details);
  run();
  await logIn('1');
  await press();
  await press();
  // The second press on board 12 sends nothing, because that join is still open. Neither success
  // nor failure is told while the outcome is unknown.
  expect([optIn.mock.calls.length, done.mock.calls.length, failed.mock.calls.length]).toEqual([1, 0, 0]);
  // This works only if the machine has left optingIn, so the join for board 12 must stop waiting
  // once its answer is lost.
  await press('14');
  expect(optIn).toHaveBeenLastCalledWith('14', '1');
  getBoardDetails.mockResolvedValue({ ...details, status: 'ACTIVATED' });
  // Moves on by one second at a time and settles in between, so that a timer set after a lookup
  // can still fire in a later step.
  for (let seconds = 0; seconds < 5; seconds += 1) {
    jest.advanceTimersByTime(1000);
    await settle();
  }
  // Board 14 was answered at once, and 12 is found joined only after its details say ACTIVATED.
  // The two started messages are one for each board, as the repeated press on 12 told nothing.
  expect(done.mock.calls.map(([{ boardId }]) => boardId)).toEqual(['14', '12']);
  expect([started.mock.calls.length, failed.mock.calls.length]).toEqual([2, 0]);
});

it('takes a success that says nothing of the player for no answer', async () => {
  const done = hear(optInSuccess);
  optIn.mockRestore();
  // Only the HTTP call is mocked here, so the service's real optIn reads a body that holds neither
  // rank nor prize.
  jest.spyOn(ApiGatewayClient, 'post').mockResolvedValue(Response.json({ ok: true }) as never);
  const details = { id: 12, name: 'Reef', status: 'OPEN' as const };
  const getBoardDetails = jest.spyOn(service, 'getBoardDetails').mockResolvedValue(details);
  run();
  await logIn('1');
  await press();
  // The one lookup shows that the outcome was treated as open. As the board still says OPEN, no
  // success is told.
  expect([getBoardDetails.mock.calls.length, done.mock.calls.length]).toEqual([1, 0]);
});

it('is hosted by a feature of another library, whatever configuration that has', async () => {
  optIn.mockRestore();
  const post = jest.spyOn(ApiGatewayClient, 'post').mockResolvedValue(Response.json({}) as never);
  const module = createLeaderboardsOptInModuleFactory({ config: { ...testConfig, apiV1Url: 'https://boards' } });
  // The hosting feature has a different address from the config handed to the factory, so the host
  // of the request shows which of the two was used.
  await module({ featureConfiguration: { apiV1Url: 'https://other' }, addStateMachine: start });
  await logIn('1');
  await press('15');
  expect(post.mock.calls.map(([url]) => new URL(String(url)).host)).toEqual(['boards']);
});
