/*
 * Runs the sportsbook query hooks in a real `queryClient`, with `fetch` answered by a sandbox
 * platform. A test lays rules over the sandbox's own answers, renders a hook with `load` or
 * `loaded`, moves the fake clock with `pass`, and then compares the hook's result or the list of
 * requests sent. The cache, the auth service and the jurisdiction live outside the tests, so what
 * one test leaves there has to be put back before the next.
 */
import { QueryClientProvider, onlineManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { authService, authState, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction, jurisdiction$ } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { jurisdictionScope, playerScope } from '@varantis/platform';
import type { ReactNode } from 'react';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import type { QuickLink } from '../api';
import { useEventDisplayGroupQuery, useHomeQuery, useHomeTabContentQuery, useHomeTabsQuery } from '../home';
import {
  useGetCompetitionScheduleQuery,
  useGetEventQuery,
  useGetMarketDisplayGroupQuery,
  useLivePageQuery,
  useOddsBoostQuery,
  useScoreboardProviderQuery,
  useSportCompetitionQuery,
} from '../pageQueries';
import { useScoreboardConfigQuery } from '../pageQueries/scoreboardQueries';
import { useQuickLinksQuery } from '../quickLinks/useQuickLinksQuery';
import {
  useGetAutomatedQuickPicksQuery,
  useQuickPicksForTabQuery,
  useQuickPicksHubQuery,
  useQuickPicksQuery,
  type QuickPickCard,
} from '../quickPicks';
import { useSearchQuery } from '../search';
import { trackSportsbookSearchConversion } from '../searchConversions';
import { useAllSportsQuery, useLiveCountQuery } from '../sportsMenu';
import { queryClient } from './queryClient';
import { removeQueries } from './removeQueries';

/**
 * Jest moves the `jest.mock` calls above the imports and lets their factories refer to outer
 * variables whose names begin with `mock`. The values are read at each call, so a test can change
 * them between renders.
 */
let mockIsFocused = true;
let mockFlags: Record<string, boolean> = {};
const mockRouter = { navigate: jest.fn() };

jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused, useRouter: () => mockRouter }));
// Just two functions are replaced. Both read the same record, so the hook and `getFlag` agree
// about personalisation, and a flag that a test doesn't set is off.
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual<object>('@varantis/feature-flags'),
  getFlag: (key: string) => mockFlags[key] ?? false,
  useSportsbookPersonalizationFlag: () => mockFlags.ff_sportsbookPersonalization ?? false,
}));

const BASE = '/regions/us/locations/ms/brands/vrn';
const MINUTE = 60_000;

let platform: TestPlatform;

/** Lets the time pass, and the requests that it starts be answered. */
const pass = (ms = 0) =>
  act(async () => {
    // `setImmediate` is real here, so each round gives pending promises a turn. Ten rounds settle
    // what was already under way, the eleventh moves the clock by `ms`, and the others let the
    // requests started by that move be answered.
    for (let round = 0; round < 20; round += 1) {
      jest.advanceTimersByTime(round === 10 ? ms : 0);
      await new Promise<void>((resolve) => setImmediate(resolve));
    }
    // Answers can set timers of no delay, such as the delayed refetch in `removeQueries`. Moving
    // the clock by 0 runs those without letting time pass.
    for (let round = 0; round < 20; round += 1) {
      await new Promise<void>((resolve) => setImmediate(resolve));
      jest.advanceTimersByTime(0);
    }
  });

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

async function load<Result, Props = undefined>(useHook: (props: Props) => Result, initialProps?: Props) {
  // The cache renders again only for fields that were read, and a test reads them afterwards.
  const hook = renderHook((props: Props) => ({ ...useHook(props) }), { wrapper, initialProps });
  await pass();
  return hook;
}

/**
 * A query that failed gives undefined here in spite of the type, and the test then fails where it
 * first reads the data.
 */
const loaded = async <Data,>(useHook: () => { data?: Data }) => (await load(useHook)).result.current.data!;
/**
 * Gives the requests in the order sent, without the region prefix and with their query string, so
 * a test can compare whole lists and also notice a request too many.
 */
const requested = (part = '/brands/vrn/') =>
  platform.sent(part).map(({ path, query }) => `${path.replace(BASE, '')}${query}`);
/**
 * A rule set later goes before an earlier one. Tests use this to lay a rule with `times` over a
 * lasting one, which takes over when the count is used up.
 */
const respond = (path: string, body: unknown, times?: number) => platform.rule({ path, status: 200, body, times });
const expectFailures = () => jest.spyOn(console, 'error').mockImplementation(() => {});

// Gives the scopes the real `removeQueries`. Without it a logout in a test would leave the
// previous player's answers in the cache.
playerScope.connect({ removeQueries });
jurisdictionScope.connect({ removeQueries });

beforeEach(() => {
  // `pass` waits for `setImmediate`; if that were faked too, it would wait for ever.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  platform = createTestPlatform();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  mockIsFocused = true;
  mockFlags = {};
  queryClient.clear();
  jurisdiction$.jurisdictionCode.set('ms');
  // The test of an unanswered request goes offline and doesn't come back by itself.
  onlineManager.setOnline(true);
});

describe("the sandbox's pages, each reached through the one before", () => {
  let reported: jest.SpyInstance;
  // `convertEach` leaves out an item it can't convert and the query still succeeds. A sandbox item
  // that no longer converts would therefore show up in this spy and perhaps nowhere else.
  beforeEach(() => {
    reported = jest.spyOn(monitoring, 'captureError');
  });
  // Nothing was left out as broken.
  afterEach(() => expect(reported).not.toHaveBeenCalled());

  it('menu, sport, tab, event and schedule', async () => {
    const menu = (await load(() => useAllSportsQuery('ms'))).result.current;
    expect(menu.liveCount).toBeGreaterThan(0);
    // The ids come from the answer before, not from constants, so the test also proves that one
    // page gives what the next one needs.
    const { sportId, competitionGroups } = menu.data[0]!;
    const ids = { jurisdictionCode: 'ms', sportId, competitionId: competitionGroups[0]!.competitions[0]!.id };

    const page = await loaded(() => useSportCompetitionQuery(ids));
    const tab = page.tabs![1]!;
    expect(await loaded(() => useSportCompetitionQuery({ ...ids, dataPath: tab.dataPath }))).toMatchObject({
      selectedTabId: tab.id,
    });

    const eventId = page.competitions[0]!.events[0]!.id;
    const { event } = await loaded(() => useGetEventQuery({ eventId }));
    expect(event.keyMarketGroups[0]?.marketTemplateProps?.markets).not.toHaveLength(0);
    expect(await loaded(() => useGetCompetitionScheduleQuery(ids))).toContainEqual(
      expect.objectContaining({ eventId }),
    );
    expect(await loaded(() => useGetAutomatedQuickPicksQuery(eventId, false))).not.toHaveLength(0);
  });

  it('live page, boosts and one of their filters', async () => {
    const { sports } = await loaded(() => useLivePageQuery({ jurisdictionCode: 'ms' }));
    expect(sports[0]?.competitions[0]?.events[0]?.started).toBe(true);

    const filter = (await loaded(() => useOddsBoostQuery('ms'))).secondaryTabs[1]!;
    // The tab stays at `all`, so the list is narrowed by the back-end's filter alone.
    const filtered = await loaded(() => useOddsBoostQuery('ms', 'all', filter.dataPath));
    expect(filtered.selectedSecondaryTabId).toBe(filter.id);
    expect(filtered.competitions).not.toHaveLength(0);
  });

  it("home, a group's tab, and every quick link that the phone offers", async () => {
    const { eventDisplayGroups } = await loaded(() => useHomeQuery('ms'));
    expect(eventDisplayGroups.flatMap((group) => group.promotedBoosts ?? [])).not.toHaveLength(0);
    const tab = eventDisplayGroups.find((group) => group.tabs?.length)!.tabs![1]!;
    expect(await loaded(() => useEventDisplayGroupQuery({ dataPath: tab.dataPath }))).toMatchObject({
      selectedTabId: tab.id,
    });

    const links = await loaded(() => useQuickLinksQuery(null));
    const received: QuickLink[] = await (await platform.fetch(`http://localhost${BASE}/sb/v4/quick-links`)).json();
    const shown = links.map(({ label }) => label);
    // Compares the raw answer with the converted links by label. It fails when a further link is
    // dropped, and also when one of these three starts to be shown.
    expect(received.filter(({ displayName }) => !shown.includes(displayName)).map(({ path }) => path)).toEqual([
      'live',
      'casino',
      'all_sports_menu',
    ]);
  });

  it("tabbed home, a tab's picks, the markets of a leg, and the hub", async () => {
    const home = await loaded(() => useHomeTabsQuery('ms'));
    const idsOf = (picks: QuickPickCard[]) => picks.map(({ id }) => id);
    // The first list is taken as it comes; the second holds only the picks that pass as active.
    expect(idsOf(await loaded(() => useQuickPicksQuery('homepage', 'ms')))).toEqual(idsOf(home.quickPicks));

    const tab = home.tabs![1]!;
    const { quickPicks } = await loaded(() => useHomeTabContentQuery(tab.dataPath));
    expect(idsOf(await loaded(() => useQuickPicksForTabQuery(tab.id, 'ms')))).toEqual(idsOf(quickPicks));

    const { dataPath, selectionId } = quickPicks[0]!.legs[0]!;
    const event = await loaded(() => useGetMarketDisplayGroupQuery({ dataPath, inactiveSelectionIds: [] }));
    // The id is given in an array because Jest would read dots in a plain string as a path into
    // nested objects.
    expect(event.keyMarketGroups[0]?.sportsbook.selectionMap).toHaveProperty([selectionId]);

    const { tabs, secondaryTabs } = (await loaded(() => useQuickPicksHubQuery('ms'))).navigationData!;
    const sameGame = secondaryTabs.find(({ displayName }) => displayName === 'Same Game')!;
    const hub = await loaded(() => useQuickPicksHubQuery('ms', tabs[1]!.dataPath, sameGame.dataPath));
    // Comparing sets checks two things at once: no pick has another badge, and there is at least
    // one pick, since an empty set would differ.
    expect(new Set(hub.quickPicks.map(({ badge }) => badge))).toEqual(new Set(['sgp']));
  });

  it('search for a team: its event comes with its markets open', async () => {
    const { event } = await loaded(() => useGetEventQuery({ eventId: '1007' }));
    // The search text is a team name taken from the event itself, so a hit for that same event
    // must exist.
    const { hits } = await loaded(() => useSearchQuery({ query: event.eventDisplay!.teams![0]! }));
    const [group] = hits.find((hit) => hit.event?.id === event.id)!.event!.keyMarketGroups!;
    expect(group?.marketTemplateProps).toMatchObject({ type: 'sixpack', initiallyOpen: true });
  });
});

describe('requests', () => {
  const ids = { jurisdictionCode: 'ms', sportId: 'golf', competitionId: 'a&b', eventId: '9' };

  // Each row pairs a url with the hook that has to send it. Ids must not change the shape of the
  // url: `a&b` goes out as `a%26b`, and `../../wallet` stays one segment as `..%2F..%2Fwallet`. A
  // `dataPath` takes the place of the path made from ids and keeps its own query: `v4/e?tab=2`
  // gets the event flag added with `&`, not with a second `?`.
  it.each<[string, () => unknown]>([
    ['/sb/v4/sports/golf/competitions/a%26b/tabs', () => useSportCompetitionQuery(ids)],
    ['/sb/v4/other?tab=2', () => useSportCompetitionQuery({ ...ids, dataPath: 'v4/other?tab=2' })],
    [
      '/sb/v4/events/..%2F..%2Fwallet?useEventPayloadWithTabNav=true',
      () => useGetEventQuery({ eventId: '../../wallet' }),
    ],
    ['/sb/v4/e?tab=2&useEventPayloadWithTabNav=true', () => useGetEventQuery({ ...ids, dataPath: 'v4/e?tab=2' })],
    ['/sb/v4/sports/golf/schedule?competitionId=a%26b', () => useGetCompetitionScheduleQuery(ids)],
    ['/sb/v3/scoreboards/golf/9', () => useScoreboardProviderQuery(ids)],
    ['/sb/v3/scoreboards/golf/competitions/a%26b', () => useScoreboardProviderQuery({ ...ids, useCompetition: true })],
    ['/sb/v4/sports/golf/competitions/7/quick-picks', () => useQuickPicksQuery('golf', 'ms', '7')],
    [
      '/sb/v3/events/9/quick-picks?numberOfLegs=6&numberOfBets=10&sortBy=ODDS&order=DESC&inPlay=true',
      () => useGetAutomatedQuickPicksQuery('9', true),
    ],
    ['/gw/search/v2/tabs?query=a+b&section=all_sports', () => useSearchQuery({ query: 'a b', section: 'all_sports' })],
    [
      '/gw/search/v2/context/event/1%2F2/tabs/t1?query=a',
      () => useSearchQuery({ query: 'a', tabId: 't1', context: { type: 'event', id: '1/2' } }),
    ],
  ])('%s', async (url, useHook) => {
    // Held requests get no answer, so nothing is converted, retried or polled, and the list below
    // has exactly the first request.
    platform.rule({ path: BASE, hold: true });
    await load(useHook);
    expect(requested()).toEqual([url]);
  });

  // Percent-encoding leaves dots as they are, so `..` as a segment would lead to the parent path.
  // It has to be refused before a request is made, which is why the event query ends in an error
  // while the disabled ones just stay idle.
  it('sends nothing for an id made of dots, or without what identifies the page', async () => {
    expectFailures();
    const { result } = await load(() => {
      useAllSportsQuery(undefined);
      useOddsBoostQuery('');
      useHomeQuery('ms', { enabled: false });
      useHomeTabContentQuery('');
      useScoreboardProviderQuery({ ...ids, enabled: false });
      return useGetEventQuery({ eventId: '..' });
    });
    // The retries wait one second and then two. The hook shows an error only after the last of
    // them has failed.
    await pass(1_000);
    await pass(2_000);
    expect(result.current.isError).toBe(true);
    expect(requested()).toEqual([]);
  });
});

describe('failures', () => {
  // The rows need no more than `isError` or `error`, because not every hook returns both:
  // `useOddsBoostQuery` has just `error`.
  const queries: [string, () => { isError?: boolean; error?: unknown }][] = [
    ['sports menu', () => useAllSportsQuery('ms')],
    ['live count', () => useLiveCountQuery('ms')],
    ['sport', () => useSportCompetitionQuery({ jurisdictionCode: 'ms', sportId: 'golf' })],
    ['live', () => useLivePageQuery({ jurisdictionCode: 'ms' })],
    ['event', () => useGetEventQuery({ eventId: '9' })],
    ['boosts', () => useOddsBoostQuery('ms')],
    ['market group', () => useGetMarketDisplayGroupQuery({ dataPath: 'v4/g', inactiveSelectionIds: [] })],
    ['scoreboard config', () => useScoreboardConfigQuery({ sportId: 'golf', competitionId: '7' })],
    ['scoreboard provider', () => useScoreboardProviderQuery({ sportId: 'golf', eventId: '9' })],
    ['home', () => useHomeQuery('ms')],
    ['home tabs', () => useHomeTabsQuery('ms')],
    ['display group', () => useEventDisplayGroupQuery({ dataPath: 'v4/g' })],
    ['quick picks', () => useQuickPicksQuery('homepage', 'ms')],
    ['quick picks hub', () => useQuickPicksHubQuery('ms')],
    ['trending bets', () => useGetAutomatedQuickPicksQuery('9', false)],
    ['quick links', () => useQuickLinksQuery(null)],
    ['search', () => useSearchQuery({ query: 'a' })],
  ];

  it.each(queries)('a malformed %s response is an error, not an empty page', async (_name, useHook) => {
    expectFailures();
    // This is valid JSON of the wrong type. Parsing succeeds, so the error has to come from the
    // check of the shape; without that check the page would look empty.
    respond(BASE, '"maintenance"');
    const { result } = await load(useHook);
    await pass(1_000);
    await pass(2_000);
    expect(result.current.isError ?? Boolean(result.current.error)).toBe(true);
  });

  it.each([
    ['an empty answer', { status: 204 }],
    ['a page in place of the data', { status: 200, body: '<html>' }],
    ['trouble at the service', { status: 503 }],
  ])('%s is not the last word: it is asked for again, and later once more', async (_name, answer) => {
    expectFailures();
    respond('v4/quick-links', [{ type: 'SPORT', path: 'x', displayName: 'Golf' }]);
    // The three bad answers go to the first request and its two retries. The lasting rule above
    // answers the fourth request.
    platform.rule({ path: 'v4/quick-links', ...answer, times: 3 });
    const { result } = await load(() => useQuickLinksQuery(null));
    await pass(1_000);
    await pass(2_000);
    expect(result.current.isError).toBe(true);
    // Nobody calls `refetch` here: a query that ended in an error has to ask again by itself
    // within 30 seconds.
    await pass(30_000);
    expect(result.current.data).toMatchObject([{ label: 'Golf' }]);
  });

  // Trouble at the service is worth two more attempts. A 404 is a refusal that a retry would not
  // change, so it ends after one.
  it.each([
    [503, 3],
    [404, 1],
  ])('a %d is reported once, after %d attempts', async (status, attempts) => {
    expectFailures();
    const reported = jest.spyOn(monitoring, 'captureUserEvent');
    platform.rule({ path: 'v4/home', status });
    const { result } = await load(() => useHomeQuery('ms'));
    await pass(1_000);
    await pass(2_000);
    expect(result.current.isError).toBe(true);
    expect(requested()).toHaveLength(attempts);
    // Comparing the whole array also checks its length: three attempts make one report, not three.
    // Events of other domains are filtered out, as they don't belong to the load.
    expect(reported.mock.calls.map(([event]) => event).filter(({ domain }) => domain === 'findability')).toMatchObject([
      { metric: 'home_page_call', screen: 'home', result: 'Failure' },
    ]);
  });

  it('an unanswered request ends, also offline, and the next try works', async () => {
    expectFailures();
    onlineManager.setOnline(false);
    respond('v4/home', { eventDisplayGroups: [] });
    // Holds the first request alone; the rule above answers the next one.
    platform.rule({ path: 'v4/home', hold: true, times: 1 });
    const { result } = await load(() => useHomeQuery('ms'));
    // The request is given up within 15 seconds. This is not followed by an automatic retry,
    // because the rule above would have answered it and the state would be a success instead of an
    // error.
    await pass(15_000);
    expect(result.current.isError).toBe(true);

    void result.current.refetch();
    await pass();
    expect(result.current.isSuccess).toBe(true);
  });

  it('a broken group, event or link costs only itself', async () => {
    // Of these four, the null and the one whose name is a number are left out, so ids 1 and 3
    // remain in group `b`. Group `a` has no events list at all and goes as a whole, as does the
    // null beside it.
    const events = [null, { id: '1' }, { id: '2', name: 7 }, { id: '3' }];
    respond('v4/home', { eventDisplayGroups: [null, { collectionId: 'a' }, { collectionId: 'b', events }] });
    respond('v4/quick-links', [
      null,
      { type: 'SPORT', path: 1 },
      { type: 'SPORT', path: 'x', displayName: 'Golf', badge: null },
    ]);
    expect((await loaded(() => useHomeQuery('ms'))).eventDisplayGroups).toMatchObject([
      { collectionId: 'b', events: [{ id: '1' }, { id: '3' }] },
    ]);
    expect(await loaded(() => useQuickLinksQuery(null))).toMatchObject([{ label: 'Golf' }]);
  });
});

describe('polling', () => {
  it('stops while the page is covered, and catches up when it is back', async () => {
    respond('quick-picks', []);
    const { rerender } = await load(() => useQuickPicksQuery('homepage', 'ms'));
    const show = async (isFocused: boolean, ms = 0) => {
      mockIsFocused = isFocused;
      // The mocked `useIsFocused` tells nobody that it changed, so the hook learns of it only by
      // being rendered again.
      rerender(undefined);
      await pass(ms);
      return requested().length;
    };
    // The first load and one poll after a minute make two. Ten covered seconds are less than a
    // period, so coming back asks nothing. After three covered minutes the return asks once, not
    // once for each minute missed.
    expect(await show(true, MINUTE)).toBe(2);
    expect(await show(false, 10_000)).toBe(2);
    expect(await show(true)).toBe(2);
    expect(await show(false, 3 * MINUTE)).toBe(2);
    expect(await show(true)).toBe(3);
  });

  // Picks that came with the content count as fresh for a minute. An empty list does not, so it is
  // asked for straight away.
  it.each([
    ['after a minute when they came with the content', [{ id: 'inline' } as QuickPickCard], 0],
    ['at once when none came with the content', [], 1],
  ])("a tab's picks are asked for %s, and not again after a failure", async (_name, initialData, atOnce) => {
    expectFailures();
    platform.rule({ path: 'v5/home/tabs/top/quick-picks', status: 500 });
    const { result } = await load(() => useQuickPicksForTabQuery('top', 'ms', { initialData }));
    expect(requested()).toHaveLength(atOnce);
    await pass(MINUTE);
    await pass(MINUTE);
    // Two minutes have passed in both cases, but the failure ended the polling and was not
    // retried. The picks given at the start stay in place, as the next line checks.
    expect(requested()).toHaveLength(1);
    expect(result.current.data).toEqual(initialData);
  });

  it('trending bets are polled for as long as the response gives a period', async () => {
    respond('quick-picks', { quickPicks: [] });
    // The first answer asks for a poll after 5 seconds. The second has no `pollInterval`, so the
    // ten minutes that follow add no request to the two.
    respond('quick-picks', { quickPicks: [], pollInterval: 5_000 }, 1);
    await load(() => useGetAutomatedQuickPicksQuery('9', true));
    await pass(5_000);
    await pass(10 * MINUTE);
    expect(requested()).toHaveLength(2);
  });
});

describe('whose data is shown', () => {
  const logIn = async (name: string) => {
    await act(async () => void (await authService.login({ username: `${name}@sandbox.test`, password: 'Sandbox1!' })));
    await pass();
    return authState.playerId.peek();
  };
  const homeOf = (collectionId: string) => ({ eventDisplayGroups: [{ collectionId, events: [] }] });
  // The sandbox keeps header names in lower case. A request that names no player gives undefined,
  // which is how an unranked home page is recognised.
  const rankedFor = () => platform.sent('v4/home').map(({ headers }) => headers.playerid);

  // The auth service outlives a test. It is reset and started anew so that no test begins with the
  // player whom another one logged in.
  beforeEach(async () => {
    await hydratePersistedJurisdiction();
    authService.reset();
    await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  });

  it("the next player never sees the previous one's home page", async () => {
    mockFlags.ff_sportsbookPersonalization = true;
    const vera = await logIn('vera');
    respond('v4/home', homeOf('for vera'));
    const { result } = await load(() => useHomeQuery('ms'));
    expect(result.current.data?.eventDisplayGroups).toMatchObject([{ collectionId: 'for vera' }]);

    // From here on home requests get no answer, so any data still shown could only be the first
    // player's.
    platform.rule({ path: 'v4/home', hold: true });
    await act(async () => void (await authService.logout()));
    await pass();
    const lisa = await logIn('lisa');
    expect(result.current.data).toBeUndefined();
    // There is one request for each state: the first player's, the one after the logout without an
    // id, and the next player's with the new id. An id taken at an earlier render would show up
    // here as a repeated value.
    expect(rankedFor()).toEqual([vera, undefined, lisa]);
  });

  it('the player is not named while personalisation is off', async () => {
    await logIn('vera');
    respond('v4/home', homeOf('all'));
    await load(() => useHomeQuery('ms'));
    // The player is logged in, but the flags were emptied before the test, so the request must
    // leave the id out.
    expect(rankedFor()).toEqual([undefined]);
  });

  it("a search is run again in the new state, without the old state's hits meanwhile", async () => {
    respond('/locations/ms/', { tabs: [], hits: [] });
    // The new state's request stays open, so hits seen after the change would have to be the old
    // state's.
    platform.rule({ path: '/locations/nj/', hold: true });
    const { result } = await load(() => useSearchQuery({ query: 'owls' }));
    expect(result.current.data).toBeDefined();
    act(() => jurisdiction$.jurisdictionCode.set('nj'));
    await pass();
    expect(result.current.data).toBeUndefined();
    expect(platform.sent('/locations/nj/')).toHaveLength(1);
  });

  it('a search keeps its hits while the next text loads, but shows none when emptied or skipped', async () => {
    platform.rule({ path: '/gw/search/', hold: true });
    // The first search alone is answered. The next text stays loading, which makes it visible that
    // the earlier hits are kept.
    respond('/gw/search/', { tabs: [], hits: [{ objectId: 'without an event' }] }, 1);
    const { result, rerender } = await load(useSearchQuery, { query: 'owl', skip: false as boolean });
    rerender({ query: 'owls', skip: false });
    expect(result.current.data?.hits).toEqual([{ objectId: 'without an event' }]);
    rerender({ query: '', skip: false });
    expect(result.current.data).toBeUndefined();
    // The hits for `owl` are in the cache already, so this shows that `skip` hides them and
    // doesn't merely prevent a request.
    rerender({ query: 'owl', skip: true });
    expect(result.current.data).toBeUndefined();
  });
});

it('boosts: a tab filters without a request, and a filter takes no tab away', async () => {
  const competition = (id: string) => ({ id, name: id, events: [] });
  respond('/v4\\/boosts$/', { competitions: [competition('a'), competition('b')] });
  respond('v4/boosts/super', { competitions: [competition('b')] });
  const { result, rerender } = await load(([tab, filter]: string[]) => useOddsBoostQuery('ms', tab, filter), ['all']);
  const tabs = [{ id: 'all' }, { id: 'a' }, { id: 'b' }];

  rerender(['a']);
  expect(result.current.data).toMatchObject({ tabs, selectedTabId: 'a', competitions: [{ id: 'a' }] });
  void result.current.refetch();
  await pass();
  // The first entry is the load, the second the refetch. Choosing tab `a` added none, and the
  // hook's two queries, which are the same one without a filter, shared a single refetch.
  expect(requested()).toEqual(['/sb/v4/boosts', '/sb/v4/boosts']);

  rerender(['all', 'super']);
  await pass();
  // The filtered answer has no competition `a`, yet its tab is still there, because the tabs come
  // from the unfiltered list.
  expect(result.current.data).toMatchObject({ tabs, selectedSecondaryTabId: 'super', competitions: [{ id: 'b' }] });
});

it('a quick link opens its page and reports the press; one that is switched off is left out', async () => {
  const reported = jest.spyOn(monitoring, 'captureUserEvent');
  respond('v4/quick-links', [
    { type: 'INTERNAL', path: 'casino', displayName: 'Casino' },
    { type: 'INTERNAL', path: 'boost', displayName: 'Boosts' },
  ]);
  const items = await loaded(() => useQuickLinksQuery(null));
  // The casino link is the one left out. The other is written `boost` in the answer, but opens and
  // reports as `boosts`.
  expect(items).toHaveLength(1);
  items[0]!.onClick();
  expect(mockRouter.navigate).toHaveBeenLastCalledWith('/(home)/boosts');
  expect(reported).toHaveBeenLastCalledWith(expect.objectContaining({ context: '{"name":"boosts"}' }));
});

it('a search conversion is sent only with search on, and its failure is only reported', async () => {
  const reported = jest.spyOn(monitoring, 'captureError');
  platform.rule({ path: 'inject-events', status: 500 });
  const click = { type: 'click', objectId: 'o', queryId: 'q', position: 3 } as const;
  // Search is still off, so this call must send nothing. The call with an empty list further down
  // must send nothing either, which leaves one request in the end.
  await trackSportsbookSearchConversion([click], 'ms');
  mockFlags.ff_algoliaSearch = true;
  await trackSportsbookSearchConversion([], 'ms');
  // The service answers 500, and the awaited call still has to resolve: a rejection would fail the
  // test here, before the report is checked.
  await trackSportsbookSearchConversion([click], 'ms');

  // The single `objectId` and `position` of the click go out as lists, `['o']` and `[3]`, and the
  // type `click` gets its event name.
  expect(platform.sent(`${BASE}/gw/search/v2/inject-events`).map(({ body }) => JSON.parse(body))).toEqual([
    [{ type: 'click', name: 'Item Clicked', queryId: 'q', objectIds: ['o'], positions: [3] }],
  ]);
  expect(reported).toHaveBeenCalledWith(expect.any(Error), { domain: 'search', metric: 'conversion_tracking_error' });
});
