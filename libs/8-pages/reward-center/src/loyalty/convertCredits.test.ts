/*
 * Checks how convertCredits settles a conversion, above all when the server's answer never comes.
 * The post is made to succeed, fail or hang, while the mocked get plays the account's balance as
 * it changes over time. From that balance, and from the bonus cash where it is given, the outcome
 * has to be judged as done, failed or left. The tests move Jest's fake clock forward, so the order
 * of presses, new balances and time steps is part of each case.
 */
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { announceSpending, spendCredits } from '@varantis/reward-center-data/creditSpending';
import { VARANTIS_REWARDS_ACCOUNT_QUERY_KEY as ACCOUNT } from '@varantis/reward-center-data/loyalty';
import { queryClient } from '@varantis/sportsbook-shared';
import { clearStorageForTests } from '@varantis/storage';
import { showToast } from '@varantis/ui/Toast';

import { convertCredits } from './convertCredits';

// The rest of the module stays real; just the player's external id is fixed.
jest.mock('@varantis/reward-center-data/growth', () => ({
  ...jest.requireActual('@varantis/reward-center-data/growth'),
  getExternalId: () => 'bonnie',
}));
jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));

/**
 * Everything but the balance is constant, so comparing whole accounts also shows that no other
 * field was touched.
 */
const account = (rewardCreditBalance: number) => ({
  accountNumber: '1',
  rewardCreditBalance,
  tier: 'Gold',
  tierCode: 'GLD',
  tierScore: 0,
});
/**
 * Reads the balance from the query cache, which is separate from what the mocked server would
 * answer.
 */
const credits = () => queryClient.getQueryData<ReturnType<typeof account>>(ACCOUNT)?.rewardCreditBalance;
/**
 * Needs Jest's fake timers. The async variant also lets promise callbacks run between timers,
 * which the repeated balance checks depend on.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
/**
 * A partial outcome for toMatchObject; the request's other fields, such as the time of the wish,
 * are left out.
 */
const converted = (credits: number, remaining: number) => ({
  state: 'done',
  request: { credits },
  result: { remaining },
});

let post: jest.SpiedFunction<typeof ApiGatewayClient.post>;
let get: jest.SpiedFunction<typeof ApiGatewayClient.get>;

// The mocked server and the cache both start at 1,250 credits. Stored data is cleared so that a
// spending left open by one test can't be picked up by the next.
beforeEach(() => {
  clearStorageForTests();
  playerScope.change();
  post = jest.spyOn(ApiGatewayClient, 'post');
  get = jest.spyOn(ApiGatewayClient, 'get');
  get.mockImplementation(async () => Response.json(account(1250)));
  queryClient.setQueryData(ACCOUNT, account(1250));
});
afterAll(() => queryClient.clear());

// The 250 comes from the answer to the post. A single get during the whole conversion shows that
// the account isn't fetched again after the success.
it('lowers the cached balance at once, and only that', async () => {
  post.mockResolvedValue(Response.json({ remainingRewardCreditBalance: 250 }));
  await expect(convertCredits(1000)).resolves.toMatchObject(converted(1000, 250));
  expect(queryClient.getQueryData(ACCOUNT)).toEqual(account(250));
  expect(get).toHaveBeenCalledTimes(1);
});

// The second press asks for 100 credits but gets the outcome of the first, with its 1,000, since
// it joins the open conversion instead of starting its own.
it('sends nothing more while a conversion is on its way, also from a page that was opened since', async () => {
  // A placeholder until the promise below is created. Its executor runs at once, so by the time
  // answer is called it is the real resolver.
  let answer = (_response: Response) => {};
  post.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const presses = [convertCredits(1000), convertCredits(100)];
  await pass(100);
  answer(Response.json({ remainingRewardCreditBalance: 250 }));
  await expect(Promise.all(presses)).resolves.toMatchObject([converted(1000, 250), converted(1000, 250)]);
  expect(post).toHaveBeenCalledTimes(1);
});

// Both failures leave it open whether the credits were taken. The second press comes after 5
// seconds, the balance drops by exactly 1,000 after 6, and both presses must then report the same
// conversion.
it.each([
  ['no answer', new RequestFailedError()],
  ['a server in trouble', new ResponseNotOKError(new Response(null, { status: 504 }))],
])('after %s it waits for credits that go seconds later, and sends no second request', async (_what, error) => {
  post.mockRejectedValue(error);
  const presses = [convertCredits(1000)];
  await pass(5000);
  presses.push(convertCredits(1000));
  await pass(1000);
  get.mockImplementation(async () => Response.json(account(250)));
  await pass(5000);
  await expect(Promise.all(presses)).resolves.toMatchObject([converted(1000, 250), converted(1000, 250)]);
  expect(post).toHaveBeenCalledTimes(1);
  expect(credits()).toBe(250);
});

// The balance rises to 1,300 and 1,400 before it falls to 1,310. That fall is 90 and not 100,
// because another 10 were earned in between, and the balance ends above where it began. It still
// has to count as converted.
it('knows that the credits are gone though the player has earned others meanwhile', async () => {
  post.mockRejectedValue(new RequestFailedError());
  const outcome = convertCredits(100);
  for (const balance of [1300, 1400, 1310]) {
    await pass(4000);
    get.mockImplementation(async () => Response.json(account(balance)));
  }
  await pass(120_000);
  await expect(outcome).resolves.toMatchObject(converted(100, 1310));
});

// In the first case the cache says 1,250 while the server already says 200, so the loss came
// before the press. In the second 550 go at once, more than the 100 asked for. In the third 50, 50
// and 40 go, 140 in all. The bonus cash stays at 500 cents throughout, so none of them is a
// conversion.
it.each([
  ['before the press', [], 200],
  ['while its answer is missing, more of them', [700], 700],
  ['while its answer is missing, in steps', [1200, 1150, 1110], 1110],
])('does not take credits that were spent elsewhere %s for a conversion that never arrived', async (_, later, left) => {
  const answer = (balance: number) =>
    get.mockImplementation(async () => Response.json({ ...account(balance), casinoBonusBalanceCents: 500 }));
  // Without later balances the server answers with the final one from the start.
  answer(later.length > 0 ? 1250 : left);
  post.mockRejectedValue(new RequestFailedError());
  const outcome = convertCredits(100);
  for (const balance of later) {
    await pass(4000);
    answer(balance);
  }
  await pass(120_000);
  await expect(outcome).resolves.toMatchObject({ state: 'failed' });
  expect(credits()).toBe(left);
});

// 600 credits disappear though 100 were to be converted, so the balance alone would speak against
// it. The bonus cash rises from 500 to 600 cents, which is what 100 credits bring at 100 to the
// dollar, and that settles it.
it('knows by the bonus cash that credits were converted, though others went elsewhere', async () => {
  post.mockRejectedValue(new RequestFailedError());
  const answer = (balance: number, casinoBonusBalanceCents: number) =>
    get.mockImplementation(async () => Response.json({ ...account(balance), casinoBonusBalanceCents }));
  answer(1250, 500);
  const outcome = convertCredits(100);
  await pass(4000);
  answer(650, 600);
  await pass(5000);
  await expect(outcome).resolves.toMatchObject(converted(100, 650));
});

// The balance falls by 500 for a purchase of 250, so the fall can't be taken as proof that the
// purchase went through.
it('does not take more credits than a purchase costs for its price', async () => {
  const purchase = spendCredits({ on: 'shop', credits: 250, wishedAt: '2' }, () =>
    Promise.reject(new RequestFailedError()),
  );
  await pass(4000);
  get.mockImplementation(async () => Response.json(account(750)));
  await pass(120_000);
  await expect(purchase).resolves.toMatchObject({ state: 'failed' });
});

// The balance never moves, so the purchase ends as failed. The conversion that waited for it isn't
// sent afterwards: it ends as 'left', and the member has to press again.
it('waits for a purchase in the shop, whose credits would pass for converted ones', async () => {
  post.mockRejectedValue(new RequestFailedError());
  const purchase = spendCredits({ on: 'shop', credits: 250, wishedAt: '1' }, () =>
    Promise.reject(new RequestFailedError()),
  );
  await pass(2000);
  const conversion = convertCredits(1000);
  await pass(120_000);
  await expect(purchase).resolves.toMatchObject({ state: 'failed' });
  await expect(conversion).resolves.toMatchObject({ state: 'left' });
  expect(post).not.toHaveBeenCalled();
});

// Unlike the 504 above, a 409 settles the matter at once, without the clock being moved. Nothing
// stays open, so the second call sends its own request.
it('takes a refusal for what it is, and lets the next try go out', async () => {
  post.mockRejectedValueOnce(new ResponseNotOKError(new Response(null, { status: 409 })));
  await expect(convertCredits(1000)).resolves.toMatchObject({ state: 'failed' });
  post.mockResolvedValue(Response.json({ remainingRewardCreditBalance: 250 }));
  await expect(convertCredits(1000)).resolves.toMatchObject(converted(1000, 250));
});

// 1,000 credits at 100 to the dollar make 10.00; the jurisdiction decides the currency sign.
it.each([
  ['ms', '$10.00'],
  ['on', 'C$10.00'],
])('tells whoever has left the page what they got, in the money of "%s"', async (state, amount) => {
  setCurrentJurisdiction(state);
  post.mockResolvedValue(Response.json({ remainingRewardCreditBalance: 250 }));
  announceSpending(await convertCredits(1000));
  expect(showToast).toHaveBeenLastCalledWith(`${amount} was added to your Casino Bonus Cash.`);
  resetJurisdictionForTests();
});
