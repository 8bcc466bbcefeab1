/*
 * Tests the sportsbook over HTTP requests to an app held in memory. Each test starts its own
 * operator, so changes to one world don't reach another test. Most of the table-driven checks hold
 * pages against the app's own schemas, while the later tests change the world, directly or through
 * the sandbox switches, and read the effect from the same pages that the app would ask for.
 */
import * as Wire from '@varantis/sportsbook-shared/api';
import { Hono } from 'hono';
import type { z } from 'zod';
import { createOperator } from '../../operator';
import { HOUR_MS, isoTime } from '../../world/clock';
import { EVENTS, linesOf } from '../../world/sports/fixtures';
import { area as betting } from '../betting';
import { area } from '.';

const GATEWAY = '/regions/us/locations/ms/brands/vrn';
/**
 * Relative to the sb/ base below, so it climbs one level and lands beside it under the gateway.
 */
const SEARCH = '../gw/search/v2';

function start() {
  const operator = createOperator({ frozen: true });
  const app = new Hono();
  // Both areas get the same operator, so bets are priced from the world that the pages show.
  for (const one of [area, betting]) one.routes(app, operator);
  // A path with a leading slash, such as /sandbox/..., replaces the gateway prefix; the others are
  // resolved below sb/.
  const send = (path: string, init?: RequestInit) =>
    app.request(new URL(path, `http://localhost${GATEWAY}/sb/`).href, init);
  const get = async <Body>(path: string, headers?: Record<string, string>) => {
    const response = await send(path, { headers });
    // The path stands on both sides only so that a failure names it.
    expect([path, response.status]).toEqual([path, 200]);
    return (await response.json()) as Body;
  };
  const post = (path: string, body: unknown, method = 'POST') => send(path, { method, body: JSON.stringify(body) });
  return { ...operator, send, get, post };
}

/** Every value under a key, at any depth. */
function valuesOf<Value>(body: unknown, key: string): Value[] {
  if (typeof body !== 'object' || body === null) return [];
  // A value found under the key is not searched further. An array found there is flattened by one
  // level, so "selections" yields single selections, while strings, flags and objects come out as
  // they are.
  return Object.entries(body).flatMap(([name, value]) => (name === key ? (value as Value[]) : valuesOf(value, key)));
}

/**
 * Each page is paired with the schema it must fit. The last entry adds the detail page of each
 * fixture, so a new fixture is covered without a line of its own.
 */
const PAGES: [path: string, schema: z.ZodType][] = [
  ['v4/home', Wire.V4DtosHomePageSchema],
  ['v4/home/groups/football?tab=liga-dorada', Wire.V4DtosEventDisplayGroupSchema],
  ['v5/home/tabs', Wire.HomePageTabsResponseSchema],
  ['v5/home/tabs/basketball/quick-picks', Wire.NonEventPageQuickPickResponseSchema],
  ['v4/quick-links', Wire.QuickLinkSchema.array()],
  ['v3/sports-menu', Wire.SportsMenuResponseSchema],
  ['v4/navigation-items/counts', Wire.V4DtosNavigationCountsSchema],
  ['v4/live/tabs', Wire.V4DtosLivePageDtoSchema],
  ['v4/boosts', Wire.V4DtosOddsBoostSchema],
  ['v4/boosts/basketball', Wire.V4DtosOddsBoostSchema],
  ['v4/parlay-hub/quick-picks', Wire.V4DtosQuickPickHubSchema],
  ['v4/sports/homepage/quick-picks', Wire.NonEventPageQuickPickResponseSchema],
  ['v4/sports/icehockey/competitions/pro-hockey/quick-picks', Wire.NonEventPageQuickPickResponseSchema],
  ['v4/sports/basketball/schedule?competitionId=pro-basketball', Wire.V4DtosSportScheduleDtoSchema],
  ['v4/sports/basketball/tabs', Wire.V4DtosSportPageDtoSchema],
  ['v4/sports/football/competitions/crown-league/tabs/player-props', Wire.V4DtosSportPageDtoSchema],
  ['v4/sports/golf/tabs', Wire.V4DtosSportPageDtoSchema],
  [`v3/events/${EVENTS.liveBasketball}/quick-picks?numberOfBets=10`, Wire.V3DtosAutomatedQuickPickDtoSchema],
  [`v4/events/${EVENTS.showcase}/market-groups/game-lines`, Wire.V4DtosEventForSportDtoSchema],
  [`${SEARCH}/tabs?query=points`, Wire.SearchServiceV2SearchResponseDtoSchema],
  ...Object.values(EVENTS).map((id): [string, z.ZodType] => [`v4/events/${id}`, Wire.V4DtosEventDetailPageSchema]),
];

it.each(PAGES)("%s fits the app's schema, and its data paths lead somewhere", async (path, schema) => {
  const { get } = start();
  const body = await get<object>(path);
  expect(schema.safeParse(body).error).toBeUndefined();
  expect(body).not.toEqual([]);
  // The paths in a search answer begin at v2/ and not at the sb/ base, so they are not followed
  // here. The set keeps a repeated path from being fetched twice.
  const dataPaths = path.startsWith(SEARCH) ? [] : [...new Set(valuesOf<string>(body, 'dataPath'))];
  for (const page of [body, ...(await Promise.all(dataPaths.map((dataPath) => get(dataPath))))]) {
    // Catches what a schema may let through: a missing value printed into a text, or a price that
    // was NaN or infinite, which JSON writes as null.
    expect(JSON.stringify(page)).not.toMatch(/undefined|NaN|"[ad]":null/);
    for (const group of valuesOf<Wire.MarketDisplayGroup>(page, 'keyMarketGroups')) {
      // Each id in a row must belong to a selection sent with the same group; null is allowed
      // because it marks an empty cell.
      const known = [null, ...valuesOf<Wire.Selection>(group.markets, 'selections').map(({ id }) => id)];
      expect(valuesOf<string>(group, 'selectionIds').filter((id) => !known.includes(id))).toEqual([]);
    }
  }
});

it('has a group for every template, and a six-pack with a closed price and an empty cell', async () => {
  const { get } = start();
  // Groups are spread over the tabs of an event, so each tab is fetched and the results are joined
  // in tab order.
  const groupsOf = async (id: string) => {
    const { tabs = [] } = await get<Wire.EventDetailPage>(`v4/events/${id}`);
    const pages = await Promise.all(tabs.map(({ dataPath }) => get(dataPath!)));
    return valuesOf<Wire.MarketDisplayGroup>(pages, 'keyMarketGroups');
  };
  const groups = (await Promise.all([EVENTS.showcase, EVENTS.liveSoccer, EVENTS.golf].map(groupsOf))).flat();
  const types = groups.map(({ marketDisplayTypeId }) => marketDisplayTypeId!);
  // An id that the map lacks is compared as it stands. Comparing sets fails both on a template
  // without a group and on a group without a known template.
  expect(new Set(types.map((id) => Wire.marketDisplayGroupTypeMap[id] ?? id))).toEqual(
    new Set([...Object.values(Wire.marketDisplayGroupTypeMap), 'alt_player_prop']),
  );
  // The second market is skipped; the spread is the first and the total the third.
  const [spread, , total] = groups[0]!.markets!;
  expect([spread!.line, total!.line]).toEqual([-3.5, 47.5]);
  // indexOf picks the first group of that layout, here a slider with seven lines and then a grid
  // of a hundred open squares.
  expect(valuesOf(groups[types.indexOf('moving_lines_slider')], 'linePrices')).toHaveLength(7);
  expect(valuesOf(groups[types.indexOf('squares')], 'selections')).toEqual(
    Array(100).fill(expect.objectContaining({ active: true })),
  );

  // The two gaps differ: the missing cell is null in the row, whereas the closed price is still
  // sent, with active set to false.
  const [gaps] = await groupsOf(EVENTS.withGaps);
  expect(gaps!.marketDisplayRows![0]!.selectionIds![1]).toBeNull();
  expect(gaps!.markets![1]!.selections![1]).toMatchObject({ type: 'home', active: false });
});

it.each([0, 7.3, 100])('after %d hours the home page has open quick picks of every kind', async (hours) => {
  const { get, world } = start();
  // The clock moves before the first request, so the picks are those of the later hour.
  world.clock.advance(hours * HOUR_MS);
  const picks = await get<Wire.QuickPickDto[]>('v4/sports/homepage/quick-picks');
  // Each entry is a bet type with its number of legs. Further picks are allowed.
  expect(picks.map(({ betType, legs }) => `${betType} ${legs.length}`)).toEqual(
    expect.arrayContaining(['single 1', 'sgp 2', 'parlay 6', 'flex 4']),
  );
  // The times are compared as text, which follows the order of time as long as they share one ISO
  // form.
  const now = isoTime(world.clock.now());
  expect(picks.filter(({ displayFrom, displayTo }) => displayFrom! > now || displayTo! < now)).toEqual([]);
  expect(valuesOf(picks, 'active')).not.toContain(false);
});

it("prices a quick pick's legs as its card does, and leaves out a leg that clashes or is closed", async () => {
  const { get, post, world } = start();
  const parlayOf = async (legs: unknown[]) => {
    const body = await (await post('v2/bets/details', { legs })).json();
    return (body as { parlays: { price: unknown; legs: { included: boolean }[] }[] }).parlays[0]!;
  };
  const picks = await get<Wire.QuickPickDto[]>('v4/sports/homepage/quick-picks');
  // The legs of a pick are sent back as they came, and the price worked out for them must match
  // the one on the card.
  for (const pick of picks.filter(({ editable }) => editable)) {
    expect((await parlayOf(pick.legs)).price).toMatchObject(pick.price!);
  }

  const { moneyline, total, spread } = linesOf(EVENTS.showcase);
  world.catalogue.event(spread.id).steer(spread.id, { active: false });
  // The spread was just closed, so its leg is out. Moneyline and over go in; under clashes with
  // the over before it, and the last selection doesn't exist. Hence false, true, true, false,
  // false, in the order sent.
  const { legs } = await parlayOf(
    [
      [spread.id, spread.home],
      [moneyline.id, moneyline.home],
      [total.id, total.over],
      [total.id, total.under],
      [total.id, 'unknown'],
    ].map(([marketId, selectionId]) => ({ eventId: EVENTS.showcase, marketId, selectionId })),
  );
  expect(legs.map(({ included }) => included)).toEqual([false, true, true, false, false]);
});

it.each([
  ['v4/home', 'collectionId'],
  ['v4/quick-links', 'path'],
])('%s has an order for each player', async (path, key) => {
  const { get } = start();
  const order = async (headers?: Record<string, string>) => valuesOf<string>(await get(path, headers), key);
  const [plain, first, second] = [await order(), await order({ PlayerId: '1' }), await order({ PlayerId: '2' })];
  // Asking again as the same player must give the same order, while the three orders differ from
  // one another and, once sorted, hold the same items.
  expect(await order({ PlayerId: '1' })).toEqual(first);
  expect(new Set([plain, first, second].map(String)).size).toBe(3);
  expect(first.toSorted()).toEqual(plain.toSorted());
});

it('finds events, markets and players, within a context and a tab, and keeps conversions', async () => {
  const { get, post, world, recorder } = start();
  const hits = async (query: string, path = 'tabs') =>
    (await get<Wire.SearchResponse>(`${SEARCH}/${path}?query=${query}`)).hits;
  const { home } = world.catalogue.event(EVENTS.showcase);
  const inEvent = `context/event/${EVENTS.showcase}/tabs`;

  expect((await hits('atletico'))[0]!.event.name).toContain('Atlético');
  // Four letters are enough, since a typed word needs only to begin a word of the name.
  expect(await hits(home.shortName.slice(0, 4), inEvent)).toMatchObject([{ recordType: { name: 'EVENT_STATIC' } }]);
  expect(await hits('squares', inEvent)).toMatchObject([{ recordType: { name: 'MARKET_STATIC' } }]);
  const passer = home.roster[0]!.name;
  // "passing" is met by the group and the player's name by a row, so only that player's row is
  // left.
  const found = await hits(`${passer} passing`, inEvent);
  expect(valuesOf(found, 'marketDisplayRows')).toMatchObject([{ displayName: passer }]);
  expect(new Set(valuesOf(await hits('goals', 'tabs/icehockey'), 'sportId'))).toEqual(new Set(['icehockey']));
  // One search has words but a context where they match nothing; the other has no words at all.
  expect([await hits('squares', 'context/sport/tennis/tabs'), await hits('?!')]).toEqual([[], []]);

  const conversion = { type: 'click', name: 'Item Clicked', queryId: 'q', objectIds: ['1'], positions: [1] };
  await post(`${SEARCH}/inject-events`, [conversion]);
  expect(recorder.list('search')).toMatchObject([{ data: conversion }]);
});

it('takes an ended event off the lists, and a removed one off the book', async () => {
  const { get, post, send } = start();
  await post(`/sandbox/sportsbook/events/${EVENTS.liveHockey}/end`, {});
  await post(`/sandbox/sportsbook/events/${EVENTS.in23Hours}/start`, { minutesIn: 5 });
  await send(`/sandbox/sportsbook/events/${EVENTS.liveSoccer}`, { method: 'DELETE' });
  const live = valuesOf<Wire.SportEvent>(await get('v4/live/tabs'), 'events').map(({ id }) => id);
  const asked = [EVENTS.liveHockey, EVENTS.in23Hours, EVENTS.liveSoccer];
  // In the order asked: ended, started five minutes ago, removed.
  expect(asked.map((id) => live.includes(id))).toEqual([false, true, false]);
  expect(await get('v4/navigation-items/counts')).toEqual({ liveCount: live.length });
  // An ended event can still be opened, inactive and without groups, whereas a removed one gives
  // 404.
  expect(await get(`v4/events/${EVENTS.liveHockey}`)).toMatchObject({ event: { active: false, keyMarketGroups: [] } });
  expect((await send(`v4/events/${EVENTS.liveSoccer}`)).status).toBe(404);
});

// An id has up to three parts: event, market and selection. A price fits only the third level and
// a line only a market that has one, so a wrong level gives 400; a part that doesn't exist gives
// 404.
it.each([
  ['1007-spread-home', { american: 150 }, 204],
  ['1007-spread', { line: 0 }, 204],
  ['1007', { active: false }, 204],
  ['1007-spread', { american: 150 }, 400],
  ['1007-spread-home', { american: 50 }, 400],
  ['1007-moneyline', { line: 1 }, 400],
  ['1007-spread-over', { active: false }, 404],
])('steering %s with %j gives %d', async (id, body, status) => {
  expect((await start().post(`/sandbox/sportsbook/offers/${id}`, body, 'PUT')).status).toBe(status);
});

it('makes a competition of many events, and an event of many markets', async () => {
  const { get, post } = start();
  const add = async (body: object) =>
    (await (await post('/sandbox/sportsbook/competitions', body)).json()) as {
      competitionId: string;
      eventIds: string[];
    };
  const { competitionId } = await add({ events: 500 });
  expect(valuesOf(await get(`v4/sports/basketball/competitions/${competitionId}/tabs`), 'events')).toHaveLength(500);
  const { eventIds } = await add({ events: 1, marketsEach: 205 });
  // Three markets come on top of the 205 asked for.
  expect(valuesOf(await get(`v4/events/${eventIds[0]}`), 'markets')).toHaveLength(208);
});
