/*
 * Runs the requests, queries and caches for bets against a faked `ApiGatewayClient`, so a test
 * decides what the back-end says. `respond` records a request in `sent` and takes its reply from
 * `answers`; the tests then check addresses, headers, or what a hook shows. Query cache, login and
 * jurisdiction are shared by all tests, so `beforeEach` sets them back first. Time moves by hand:
 * `load` renders a hook, and `settle` lets its replies arrive.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, type HeaderMap } from '@varantis/core-networking';
import { jurisdictionScope, playerScope } from '@varantis/platform';
import { queryClient, removeQueries } from '@varantis/sportsbook-shared';
import type { ReactNode } from 'react';

import {
  BetRules,
  betslipKeys,
  extractNextPageParam,
  fetchGlobalBetHistory,
  fetchGlobalBetStats,
  fetchGlobalSettledBets,
  fetchMovingLines,
  fetchMyBets,
  fetchRewardCreditsBalance,
  fetchUpsellQuickPicks,
  getCurrentBetCount,
  getSelectedLabel,
  parseRegions,
  refreshBets,
  useGlobalMyBetsQuery,
  useMyBetsQuery,
  useOpenBetsCache,
  useRewardCreditsBalanceQuery,
} from '.';
import { useMyBetsCache, useResetGlobalMyBetsQuery } from './betCaches';

// Jest lifts this call above the imports, so the factory has to fetch Node's module itself. Real
// random ids matter here, because a constant would make ids equal that have to differ.
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
// The other flags stay real. With this one off, `useRewardCreditsBalanceQuery` would stay disabled
// and never ask for a balance.
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual<object>('@varantis/feature-flags'),
  useVarantisRewardsFlag: () => true,
}));

/**
 * Three parts joined by dots, with base64 JSON in the middle. Its `eid` is what
 * `readBettingSession` hands out as `externalId`, so `tokenOf('ext-1')` leads to the header
 * `PlayerId: ext-1`.
 */
const tokenOf = (externalId: string) => `h.${btoa(JSON.stringify({ eid: externalId }))}.s`;
/**
 * Status and token are set together, because the credits query wants an authenticated player and a
 * token with an external id.
 */
const login = (externalId: string) =>
  authState.assign({ status: AuthStatus.AUTHENTICATED, sessionToken: tokenOf(externalId) });

interface Sent {
  /**
   * What follows "/sb/" in the address, query included.
   */
  path: string;
  headers: HeaderMap;
  /**
   * Parsed from JSON, and there for a POST alone.
   */
  body?: unknown;
}
/**
 * In the order the requests went out, those that fail included.
 */
let sent: Sent[];
/** What the back-end says to a path without its query. */
let answers: Record<string, (request: Sent) => unknown>;

// The cache outlives a test, so a list left there would be shown instead of being asked for.
beforeEach(() => {
  queryClient.clear();
  sent = [];
  answers = {};
  const respond = async (url: string, headers: HeaderMap = {}, body?: unknown) => {
    const path = url.split('/sb/')[1]!;
    const request = { path, headers, body };
    sent.push(request);
    // A handler may return a promise, to answer late or to reject. Where there is no handler, or
    // it gives null, the reply is an empty list of bets.
    return Response.json((await answers[path.split('?')[0]!]?.(request)) ?? { bets: [] });
  };
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation((url, headers) => respond(url, headers));
  // The client takes the body before the headers, `respond` the other way round.
  jest
    .spyOn(ApiGatewayClient, 'post')
    .mockImplementation((url, body, headers) => respond(url, headers, JSON.parse(String(body))));
  // Hands both scopes the means to drop queries, which the tests with `change()` depend on.
  playerScope.connect({ removeQueries });
  jurisdictionScope.connect({ removeQueries });
  jurisdiction$.jurisdictionCode.set('ms');
  login('ext-1');
});

/**
 * Works with fake timers. The 50 ms outlast the slowest delay set in a handler, which is 30 ms,
 * and the async variant lets promises run on between timers.
 */
const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(50)));
/**
 * Has to be the client that the code under test imports: the hooks read it through the provider,
 * while the cache handles and `fetchQuery` use it directly.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
async function load<Result>(useHook: () => Result) {
  const rendered = renderHook(useHook, { wrapper });
  await settle();
  return rendered;
}

test('each call asks the right address, as the player it is about', async () => {
  // Keys match the path as sent, hence "c%2Fd" for the event "c/d". These two calls need answers
  // of their own, since `{ bets: [] }` is neither a list of offers nor a balance.
  answers['v4/sports/a/competitions/b/events/c%2Fd/quick-picks/upsell'] = () => [];
  answers['v3/varantis/accounts/ext-1/rewards'] = () => ({ rewardCreditBalance: 250 });
  // One after the other, so that places in `sent` are fixed: 0 is this call, 5 the history by ids.
  await fetchMyBets();
  await fetchMyBets({ status: 'OPEN', pageSize: 10 });
  await fetchGlobalSettledBets({ page_size: 10, placed_before: '2026-01-02T03:04:05Z' });
  await fetchGlobalSettledBets({ page_size: 10 }, true);
  await fetchGlobalBetStats('ev 1');
  await fetchGlobalBetHistory(['b1', 'b2'], 'open');
  await fetchUpsellQuickPicks({ selectionId: 's', sportId: 'a', competitionId: 'b', eventId: 'c/d', isInPlay: false });
  await fetchRewardCreditsBalance();
  expect(sent.map(({ path }) => path)).toEqual([
    'v2/bets/history',
    'v2/bets/history?status=open&page_size=10',
    'v2/bets/history?page_size=10&placed_before=2026-01-02T03%3A04%3A05Z&status=settled',
    'v2/global/bets/settled/history?page_size=10',
    'v2/global/stats?eventId=ev%201',
    'v2/global/bets/open/history',
    'v4/sports/a/competitions/b/events/c%2Fd/quick-picks/upsell?selectionId=s&inPlay=false',
    'v3/varantis/accounts/ext-1/rewards?betslip=true',
  ]);
  expect(sent.every(({ headers }) => headers.PlayerId === 'ext-1')).toBe(true);
  expect(sent[0]!.headers.SessionId).toBe(tokenOf('ext-1'));
  expect(sent[5]!.body).toEqual(['b1', 'b2']);
  // A set as large as the list means that no id came twice.
  expect(new Set(sent.map(({ headers }) => headers['correlation-id'])).size).toBe(sent.length);
});

test('a page that breaks its schema is reported and shown all the same', async () => {
  const report = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  // The unknown icon type breaks the schema, but `bets` is still a list, which is all that
  // `hasBets` asks for.
  answers['v2/bets/history'] = () => ({ bets: [{ id: 'b1', titleIcon: { type: 'rocket' } }] });
  expect((await fetchMyBets()).bets).toHaveLength(1);
  expect(report).toHaveBeenCalledWith(expect.objectContaining({ metric: 'zod.parse_failure' }));
});

test.each<[string, unknown]>([
  ['an empty body', null],
  ['no list', { next: null }],
  ['something else', { bets: 'none' }],
])('an answer with %s is a failed request, and no empty list', async (_, body) => {
  // Replaces `respond`, which would turn the null body into an empty list and so hide the case.
  jest.mocked(ApiGatewayClient.get).mockImplementation(async () => Response.json(body));
  jest.mocked(ApiGatewayClient.post).mockImplementation(async () => Response.json(body));
  // The first two go through `getJson` and the third posts by itself, so both ways are covered.
  for (const fetchBets of [fetchMyBets, fetchGlobalSettledBets, () => fetchGlobalBetHistory(['b1'], 'open')]) {
    await expect(fetchBets()).rejects.toThrow('Network request failed');
  }
});

test('moving lines come with their gaps filled, and lines without a number left out', async () => {
  const selections = [
    { selectionType: 'over', price: { a: -110, d: 1.91, f: '10/11' } },
    { selectionType: 'under', price: null },
  ];
  answers['v4/events/1/markets/2/moving-lines'] = () => ({ linePrices: [{ line: null }, { line: 0, selections }] });
  // `toEqual` passes over undefined fields, so the selection without a price shows just its
  // decimal of 0.
  expect(await fetchMovingLines('1', '2')).toEqual({
    active: true,
    display: true,
    linePrices: [
      {
        line: 0,
        active: true,
        display: true,
        selections: [
          {
            selectionType: 'over',
            price: { a: -110, d: 1.91, f: '10/11', american: '-110', decimal: 1.91, fractional: '10/11' },
          },
          { selectionType: 'under', price: { decimal: 0 } },
        ],
      },
    ],
  });
  answers['v4/events/1/markets/2/moving-lines'] = () => ({});
  expect(await fetchMovingLines('1', '2')).toBeNull();
});

// The paging state wins when a link has both cursors. "12e4" isn't made of digits alone, so it
// stays a paging state.
test.each([
  ['/bets?pagingState=abc&page_number=2', 'pagingState=abc'],
  ['/bets?page_number=12', 'page_number=12'],
  ['/bets?pagingState=12e4', 'pagingState=12e4'],
])('the page after "%s" is asked for by %s', async (next, query) => {
  answers['v2/bets/history'] = () => ({ bets: [{ id: 'b1' }], next });
  const { result } = await load(() => useMyBetsQuery('open'));
  await act(async () => void (await result.current.fetchNextPage()));
  expect(sent.at(-1)!.path).toBe(`v2/bets/history?status=open&page_size=10&${query}`);
});

// The second link does hold a cursor, but without bets on the page it isn't followed, or the list
// might never end.
test('a link without a cursor, or after an empty page, ends the list', () => {
  const bets = [{ id: 'b1' }];
  expect(extractNextPageParam({ bets, next: '/bets' })).toBeUndefined();
  expect(extractNextPageParam({ bets: [], next: '/bets?page_number=2' })).toBeUndefined();
});

describe('bets of all states', () => {
  // Negative minutes roll back into the day before, so `placedAt(-1)` is one minute older than
  // `placedAt(0)` and b1 is the newest bet.
  const placedAt = (minute: number) => new Date(Date.UTC(2026, 0, 1, 0, minute)).toISOString();
  let ids: string[];
  beforeEach(() => {
    // With pages of ten, 25 ids give 10, 10 and 5.
    ids = Array.from({ length: 25 }, (_, index) => `b${index + 1}`);
    // Reads `ids` when asked, not now, so a test can change the bets between two loads.
    answers['v2/global/stats'] = () => ({
      universes: { 'bq-ms': { sportsbookBets: ids.map((betId, index) => ({ betId, placedAt: placedAt(-index) })) } },
    });
    // Sends back the ids it was asked for, so what is shown reveals which ids were wanted and in
    // which order.
    answers['v2/global/bets/open/history'] = ({ body }) => ({ bets: (body as string[]).map((id) => ({ id })) });
  });
  const shown = (result: { current: ReturnType<typeof useGlobalMyBetsQuery> }) =>
    result.current.data?.pages.map((page) => page.bets.map(({ id }) => id));

  test('come in pages of ten, newest first', async () => {
    const { result } = await load(() => useGlobalMyBetsQuery('all', 'open'));
    // Checked after pages one, two and three. The last call finds no further page, so the lengths
    // stay as they are.
    for (const left of [true, true, false]) {
      expect(result.current.hasNextPage).toBe(left);
      void result.current.fetchNextPage();
      await settle();
    }
    expect(shown(result)?.map((page) => page.length)).toEqual([10, 10, 5]);
    expect(shown(result)?.[0]?.[0]).toBe('b1');
  });

  test('are all there beside a place that is null, and without a time', async () => {
    answers['v2/global/stats'] = () => ({
      universes: { 'bq-nj': null, 'bq-ms': { sportsbookBets: [{ betId: 'b1', placedAt: null }], retailBets: null } },
    });
    const { result } = await load(() => useGlobalMyBetsQuery('all', 'open'));
    expect(shown(result)).toEqual([['b1']]);
  });

  // The cache hooks can be called outside a component here, because they just return a constant
  // object.
  test.each([
    [
      'a refresh by the player',
      () => queryClient.refetchQueries({ queryKey: betslipKeys.globalMyBets('bq-ms', 'open') }),
    ],
    ['a refresh after a bet', refreshBets],
    ['a change to the tab of open bets', () => useOpenBetsCache().reset()],
    ['a change to all bets', () => useMyBetsCache().reset()],
  ])('hold a new bet after %s, however slow the statistics are', async (_, refresh) => {
    const { result } = await load(() => useGlobalMyBetsQuery('bq-ms', 'open'));
    // Keeps the earlier handler, which the slow one below calls after its delay.
    const statistics = answers['v2/global/stats']!;
    answers['v2/global/stats'] = async (request) => {
      await new Promise((resolve) => setTimeout(resolve, 30));
      return statistics(request);
    };
    // In front it gets index 0, and with it the newest time, so it sorts first.
    ids = ['new', ...ids];
    // More than the 5 seconds for which a first page accepts cached statistics. Sooner, a refetch
    // of the list alone would work from the old ids.
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    void refresh();
    await settle();
    await settle();
    expect(shown(result)?.[0]?.[0]).toBe('new');
  });

  test('fail when their statistics do, and are empty when the last bet is gone', async () => {
    ids = [];
    const { result, unmount } = await load(() => useGlobalMyBetsQuery('all', 'open'));
    expect(shown(result)).toEqual([[]]);
    // Just the statistics were asked for: with no ids the page is empty without a request for the
    // history.
    expect(sent).toHaveLength(1);
    // Both are needed for a fresh start, or the second load would find the empty list in the
    // cache.
    unmount();
    queryClient.clear();
    answers['v2/global/stats'] = () => Promise.reject(new Error('broken'));
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const broken = await load(() => useGlobalMyBetsQuery('all', 'open'));
    // Both are asked for again before that.
    await act(async () => void (await jest.advanceTimersByTimeAsync(30_000)));
    expect(broken.result.current.isError).toBe(true);
  });
});

test("a refresh drops lists that nobody reads, so that they don't open as they were", async () => {
  const { unmount } = await load(() => useMyBetsQuery('open'));
  // Leaves the list in the cache without an observer, the case in which a refresh has nothing to
  // load again. With `refetchOnMount: false` it would later open with its old bets.
  unmount();
  await refreshBets();
  expect(queryClient.getQueryData(betslipKeys.myBets('open'))).toBeUndefined();
});

test('the bets of one place are forgotten alone', () => {
  // Same status, different place: the keys part ways at the universe.
  const [here, there] = ['bq-ms', 'bq-on'].map((universe) => betslipKeys.globalMyBets(universe, 'open'));
  for (const queryKey of [here!, there!]) queryClient.setQueryData(queryKey, { pages: [] });
  useResetGlobalMyBetsQuery()('bq-ms', 'open');
  expect([here, there].map((queryKey) => queryClient.getQueryData(queryKey!))).toEqual([undefined, { pages: [] }]);
});

test('the next player sees neither the credits nor the bets of this one, not even from a late response', async () => {
  const credits = (balance: number) => () => ({ rewardCreditBalance: balance });
  answers['v3/varantis/accounts/ext-1/rewards'] = credits(500);
  answers['v3/varantis/accounts/ext-2/rewards'] = credits(7);
  const { result } = await load(() => useRewardCreditsBalanceQuery());
  expect(result.current.data?.rewardCreditBalance).toBe(500);
  queryClient.setQueryData(betslipKeys.eventBetStats('1007'), { universes: {} });

  // Does nothing until the handler below runs and puts the resolver of its pending reply here.
  let release = () => {};
  answers['v3/varantis/accounts/ext-1/rewards'] = () =>
    new Promise((resolve) => (release = () => resolve({ rewardCreditBalance: 501 })));
  // Not awaited, since it can't end before `release` is called.
  void result.current.refetch();
  await settle();
  await act(async () => {
    // The order is the point: the old player's data goes, the next one logs in, and then the reply
    // with 501 arrives. It must not replace the 7 of ext-2.
    playerScope.change();
    login('ext-2');
    release();
  });
  await settle();
  expect(result.current.data?.rewardCreditBalance).toBe(7);
  expect(queryClient.getQueryData(betslipKeys.eventBetStats('1007'))).toBeUndefined();
});

test('the rules for bets are asked for in each state, and not without one', async () => {
  answers['bets/configuration'] = () => ({ minTotalStake: 10 });
  // Without a state the query is disabled, so the calls checked below begin with "ms".
  jurisdiction$.jurisdictionCode.set(null);
  await load(() => BetRules());
  for (const state of ['ms', 'pa']) {
    act(() => {
      jurisdictionScope.change();
      jurisdiction$.jurisdictionCode.set(state);
    });
    await settle();
  }
  // Takes the full addresses, because `sent` keeps what follows "/sb/" and the state isn't in that
  // part.
  const { calls } = jest.mocked(ApiGatewayClient.get).mock;
  expect(calls.map(([url]) => url.split('/locations/')[1]!.slice(0, 2))).toEqual(['ms', 'pa']);
});

test('the places to filter by are those with bets, and the one where the player is', () => {
  const bets = (count: number) => Array.from({ length: count }, (_, index) => ({ betId: `b${index}` }));
  const everywhere = parseRegions(
    { universes: { 'bq-pa': { sportsbookBets: bets(2), retailBets: bets(1) }, 'bq-zz': { sportsbookBets: bets(3) } } },
    'bq-ms',
  );
  // "all" adds up the sportsbook bets, 2 + 3 = 5, and leaves the retail bet to its own entry.
  // "bq-ms" is listed with 0 because the player is there, and "bq-zz", which has no name, shows
  // its code.
  expect(everywhere.map(({ universe, label, betCount }) => [universe, label, betCount])).toEqual([
    ['all', 'All Locations', 5],
    ['retail', 'Retail Sportsbook Bets', 1],
    ['bq-ms', 'Mississippi', 0],
    ['bq-pa', 'Pennsylvania', 2],
    ['bq-zz', 'ZZ', 3],
  ]);
  expect([getSelectedLabel('all', 'bq-ms', everywhere), getCurrentBetCount('all', 'bq-ms', everywhere)]).toEqual([
    'All Locations',
    5,
  ]);
  // A selection that isn't in the list falls back to the player's own place.
  expect(getSelectedLabel('bq-nj', 'bq-ms', everywhere)).toBe('Mississippi');
  expect(parseRegions({ universes: { 'bq-ms': { sportsbookBets: bets(1) } } }, 'bq-ms')).toHaveLength(1);
});
