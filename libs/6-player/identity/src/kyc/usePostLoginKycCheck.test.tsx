/*
 * Plays the server for the login check: the gateway's post is spied on and each test queues the
 * answers, failures or never-ending promises it needs. A test then logs a player in, sends a push
 * or moves the clock, and reads the outcome from Kyc. The stores outlive a single test, so each
 * one starts logged out, with the player scope changed and the hook freshly rendered.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AuthStatus, authState, pamDiffusionState } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';

import { Kyc } from '@varantis/core-kyc/store';
import { joinKycResult } from './fetchKycResult';
import { usePostLoginKycCheck } from './usePostLoginKycCheck';

const mockRouter = { push: jest.fn(), dismiss: jest.fn(), canDismiss: () => true };
jest.mock('expo-router', () => ({ useRouter: () => mockRouter }));

const answer = (status: string) => Response.json({ result: { status } });
const push = (type: string) => act(async () => pamDiffusionState.kyc.set({ topic: 'KYC', message: { type } }));
/**
 * The async variant also runs promise callbacks, so wait(0) is enough to let a late answer arrive.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function logIn(playerId: string) {
  return act(async () => authState.assign({ status: AuthStatus.AUTHENTICATED, playerId }));
}

let post: jest.SpyInstance;

beforeEach(() => {
  jurisdiction$.jurisdictionCode.set('ms');
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, playerId: null });
  // Drops whatever the test before left pending; otherwise a question that never settles could be
  // joined here instead of posting a new one.
  playerScope.change();
  post = jest.spyOn(ApiGatewayClient, 'post');
  renderHook(usePostLoginKycCheck);
});

it('asks again until the status is known, and then follows the decisions', async () => {
  expect(post).not.toHaveBeenCalled();
  // The failed post leaves the status loading, and the retry within 2000 ms takes the second
  // answer.
  post.mockRejectedValueOnce(new RequestFailedError()).mockResolvedValueOnce(answer('awaiting-review'));
  await logIn('101');
  expect(Kyc.isLoading()).toBe(true);
  await wait(2000);
  expect(Kyc.getStatus()).toBe('awaiting-review');

  post.mockResolvedValueOnce(answer('approved'));
  await push('KycComplete');
  expect(Kyc.isVerified()).toBe(true);

  // A reconnection repeats the last push, which may be long out of date.
  const statuses: unknown[] = [];
  Kyc.subscribe((result) => statuses.push(result?.status));
  post.mockResolvedValueOnce(answer('awaiting-docs'));
  await push('KycFailed');
  // No 'rejected' in between: the push only prompts a question, and the server's answer decides.
  expect(statuses).toEqual(['approved', 'awaiting-docs']);

  // When that question fails, the push itself has to do, so KycFailed becomes a rejection.
  post.mockRejectedValueOnce(new RequestFailedError());
  await push('KycFailed');
  expect(Kyc.isRejected()).toBe(true);
});

it('does not give one player the status of the one before', async () => {
  let respond = (_response: Response) => {};
  post.mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  await logIn('101');
  playerScope.change();
  // The second player's question never settles, so any status at the end could only come from the
  // first player's answer.
  post.mockReturnValueOnce(new Promise(() => {}));
  await logIn('102');
  respond(answer('approved'));
  await wait(0);
  expect(Kyc.isLoading()).toBe(true);
});

it('takes no answer to an older question after that to a newer one', async () => {
  post.mockResolvedValueOnce(answer('awaiting-review'));
  await logIn('101');
  let respond = (_response: Response) => {};
  // The older question stays open while the newer one is answered 'approved'; its late
  // 'awaiting-review' must not overwrite that.
  post.mockReturnValueOnce(new Promise((resolve) => (respond = resolve))).mockResolvedValueOnce(answer('approved'));
  await push('KycFailed');
  await push('KycComplete');
  respond(answer('awaiting-review'));
  await wait(0);
  expect(Kyc.isVerified()).toBe(true);
});

it('leaves the question to an open verification, whose quiz another one would end', async () => {
  Kyc.notifyVerificationOpen();
  await logIn('101');
  // Covers five of the check's looks, one every 2000 ms, each of which finds the verification
  // still open.
  await wait(10_000);
  expect(post).not.toHaveBeenCalled();
  post.mockResolvedValueOnce(answer('approved'));
  Kyc.notifyVerificationClosed();
  // Closing doesn't prompt the question by itself; the next look, at most 2000 ms later, does.
  await wait(2000);
  expect(Kyc.isVerified()).toBe(true);
});

it('shares its question with a verification that opens meanwhile, but not with the next player', async () => {
  post.mockReturnValue(new Promise(() => {}));
  await logIn('101');
  void joinKycResult();
  expect(post).toHaveBeenCalledTimes(1);
  playerScope.change();
  void joinKycResult();
  expect(post).toHaveBeenCalledTimes(2);
});

it('leads whose account is restricted to verification, and does not ask again', async () => {
  const body = { details: { underlyingReason: 'prohibited' } };
  post.mockRejectedValueOnce(new ResponseNotOKError(Response.json(body, { status: 403 })));
  await logIn('101');
  // A restriction counts as an answer, so even a full minute brings no retry.
  await wait(60_000);
  expect(post).toHaveBeenCalledTimes(1);
  expect(Kyc.isRejected()).toBe(true);
  Kyc.openVerification();
  expect(mockRouter.push).toHaveBeenCalledWith('/verification/check');
});
