/*
 * Tests the merge prompt in three parts: the gate that decides whether to ask, the search for
 * further accounts, and the toast with the result. The search and the toast work on the real
 * shared merge state, and only the accounts API is replaced.
 */
import { mergeAccounts$, resetMergeAccounts, setMergeResult } from '@varantis/account-flow/merge';
import { authService, type AccountMatchResponse, type GlobalAccountsApi } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';
import { act, render, screen } from '@testing-library/react-native';
import { findMergeCandidates } from './findMergeCandidates';
import { MergeResultToast } from './MergeResultToast';
import { shouldPromptSelfServiceMerge } from './shouldPromptSelfServiceMerge';

/**
 * Leaves out acceptedLatestTerms and mergeNotify, so the row with {} also proves that unknown
 * values do not hold the prompt back.
 */
const due = { flagEnabled: true, isAuthenticated: true, authFlowInProgress: false, promptedThisSession: false };

it.each([
  [{}, true],
  [{ acceptedLatestTerms: true, mergeNotify: false }, true],
  [{ acceptedLatestTerms: false }, false],
  [{ mergeNotify: true }, false],
  [{ suppress: true }, false],
  [{ flagEnabled: false }, false],
  [{ authFlowInProgress: true }, false],
  [{ promptedThisSession: true }, false],
])('with %j the prompt is due: %s', (change, expected) => {
  expect(shouldPromptSelfServiceMerge({ ...due, ...change })).toBe(expected);
});

const match: AccountMatchResponse = {
  matchTarget: { globalId: 'g1', universes: ['bq-ms'], email: 'a@b.co', phone: '1' },
  targetMatches: [{ globalId: 'g2', universes: ['bq-nj'], mismatchingFields: null }],
};

/**
 * The cast will do because findMergeCandidates calls getAccountMatch and nothing else on this API.
 */
function answerWith(answer: Promise<AccountMatchResponse | null>) {
  const api = { getAccountMatch: () => answer } as unknown as GlobalAccountsApi;
  jest.spyOn(authService, 'getGlobalAccountsApi').mockReturnValue(api);
}

// The merge state outlives a single test, so a match or a prompted mark from one would otherwise
// be there in the next.
beforeEach(resetMergeAccounts);

it.each([
  [match, true],
  [{ ...match, targetMatches: [] }, false],
  [null, false],
])('finds further accounts only where there are some', async (answer, expected) => {
  answerWith(Promise.resolve(answer));
  const search = findMergeCandidates('g1');
  // Looked at before the search is awaited: the mark has to be set in the same turn as the call,
  // or a second drawing could ask again.
  expect(mergeAccounts$.promptedThisSession.peek()).toBe(true);
  expect(await search).toBe(expected);
  expect(mergeAccounts$.matchResponse.peek()).toEqual(expected ? match : null);
});

// The second search sets promptedThisSession for the new player, so that flag cannot tell the late
// answer apart. Only the playerScope mark taken before the first request shows that its player has
// gone.
it("keeps one player's late answer from the next, who was asked about in the meantime", async () => {
  let answer = (_match: AccountMatchResponse) => {};
  answerWith(new Promise((resolve) => (answer = resolve)));
  const first = findMergeCandidates('g1');
  playerScope.change();
  answerWith(Promise.resolve(null));
  await findMergeCandidates('g9');
  answer(match);
  expect(await first).toBe(false);
  expect(mergeAccounts$.matchResponse.peek()).toBeNull();
});

// The failure comes at 2000 ms, is still there at 4000, when the success's own timer would have
// ended it at 3000, and goes at 5000.
it('shows how a merge ended, each result for three seconds', () => {
  render(<MergeResultToast />);
  act(() => setMergeResult('success'));
  expect(screen.getByText("We've Merged Your Accounts!")).toBeTruthy();
  act(() => jest.advanceTimersByTime(2000));
  act(() => setMergeResult('failure'));
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText("We didn't merge your accounts.")).toBeTruthy();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByTestId('merge-result-toast')).toBeNull();
});
