/*
 * Tests the conversion of credits against a mocked gateway, with the real query cache and the real
 * tracking of open requests. GET stands for the account as the service knows it, POST for the
 * conversion itself. Changing what GET answers during a POST plays a conversion that went through
 * although its answer was lost.
 */
import { waitFor } from '@testing-library/react-native';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { VARANTIS_REWARDS_ACCOUNT_QUERY_KEY as ACCOUNT } from '@varantis/reward-center-data/loyalty';
import { queryClient } from '@varantis/sportsbook-shared';

import { convertCredits } from './convertCredits';

/**
 * Only the balance varies, so comparing a whole account also shows that the other fields were left
 * alone.
 */
const account = (rewardCreditBalance: number) => ({
  accountNumber: '1',
  rewardCreditBalance,
  tier: 'Gold',
  tierCode: 'GLD',
  tierScore: 0,
});
const credits = () => queryClient.getQueryData<ReturnType<typeof account>>(ACCOUNT)?.rewardCreditBalance;

let post: jest.SpiedFunction<typeof ApiGatewayClient.post>;
let get: jest.SpiedFunction<typeof ApiGatewayClient.get>;

beforeEach(() => {
  playerScope.change();
  post = jest.spyOn(ApiGatewayClient, 'post');
  get = jest.spyOn(ApiGatewayClient, 'get');
  // Service and cache start out agreeing on 1250; each test sets its own answer to the POST.
  get.mockImplementation(async () => Response.json(account(1250)));
  queryClient.setQueryData(ACCOUNT, account(1250));
});
afterAll(() => queryClient.clear());

it('lowers the cached balance at once, and only that', async () => {
  post.mockResolvedValue(Response.json({ remainingRewardCreditBalance: 250 }));
  await expect(convertCredits(1000)).resolves.toEqual({ credits: 1000, remaining: 250 });
  expect(queryClient.getQueryData(ACCOUNT)).toEqual(account(250));
  // The one GET is the balance read before sending; the new balance comes from the answer to the
  // POST.
  expect(get).toHaveBeenCalledTimes(1);
});

it('sends nothing more while a conversion is on its way, also from a page that was opened since', async () => {
  // The promise's executor runs at once, so `answer` is already the real resolver before the first
  // press.
  let answer = (_response: Response) => {};
  post.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const presses = [convertCredits(1000), convertCredits(100)];
  // The POST goes out only after the balance has been read, so it has to be waited for.
  await waitFor(() => expect(post).toHaveBeenCalled());
  answer(Response.json({ remainingRewardCreditBalance: 250 }));
  const outcome = { credits: 1000, remaining: 250 };
  await expect(Promise.all(presses)).resolves.toEqual([outcome, outcome]);
  expect(post).toHaveBeenCalledTimes(1);
});

it('finds out from the account what became of a request without an answer', async () => {
  post.mockImplementation(async () => {
    // The credits are gone although the POST fails: 250 is no more than 1250 - 1000, which counts
    // as done.
    get.mockImplementation(async () => Response.json(account(250)));
    throw new RequestFailedError();
  });
  await expect(convertCredits(1000)).resolves.toEqual({ credits: 1000, remaining: 250 });
  expect(credits()).toBe(250);
});

it('does not take credits that were spent elsewhere for a conversion that never arrived', async () => {
  // The cache still says 1250, but the balance read before sending is 200. Afterwards 200 is more
  // than 200 - 100, so nothing was converted. Measured against the cached 1250, the same 200 would
  // have passed for a conversion.
  get.mockImplementation(async () => Response.json(account(200)));
  post.mockRejectedValue(new RequestFailedError());
  await expect(convertCredits(100)).rejects.toThrow();
  expect(credits()).toBe(200);
});

it('sends nothing more while it is not known whether the credits are gone', async () => {
  // The cache reports the account that could not be read.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  post.mockImplementation(async () => {
    // From here on the account can't be read either, so the first request stays open and the
    // second try must not post.
    get.mockRejectedValue(new RequestFailedError());
    throw new RequestFailedError();
  });
  await expect(convertCredits(1000)).rejects.toThrow();
  await expect(convertCredits(1000)).rejects.toThrow();
  expect(post).toHaveBeenCalledTimes(1);

  // Now the account answers 250, which settles the open request against its own earlier balance of
  // 1250, without another POST.
  get.mockImplementation(async () => Response.json(account(250)));
  await expect(convertCredits(1000)).resolves.toEqual({ credits: 1000, remaining: 250 });
  expect(post).toHaveBeenCalledTimes(1);
});

it('takes a refusal for what it is, and lets the next try go out', async () => {
  // A 409 is an answer, so the request is closed as failed and doesn't block the next one.
  post.mockRejectedValueOnce(new ResponseNotOKError(new Response(null, { status: 409 })));
  await expect(convertCredits(1000)).rejects.toThrow('409');
  post.mockResolvedValue(Response.json({ remainingRewardCreditBalance: 250 }));
  await expect(convertCredits(1000)).resolves.toMatchObject({ remaining: 250 });
});
