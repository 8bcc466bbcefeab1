/*
 * Tests how received events, groups and markets become props for the market templates, the event
 * headers and whole pages. The builders make new records on each call, so a test may alter a group
 * before it is transformed. `template` and `buttonsOf` then take it through
 * `transformMarketGroup`, down to the level that the test looks at. A selection's id is its
 * market's id and its side, as in `11away`, so an expected button can be traced back to its
 * market.
 */
import { monitoring } from '@varantis/core-monitoring';
import { isObservable } from '@varantis/state';

import type { Market, MarketDisplayGroup, SportEvent } from '../api';
import {
  oddsBoostResponseTransformer,
  transformEventDetailResponse,
  transformEventHeaderProps,
  transformGetMarketDisplayGroupResponse,
  transformLivePageData,
  transformMarketGroup,
  transformSportResponse,
  type MarketGroupInput,
} from '.';

/**
 * Counted from the time of the run, so that an event stays ahead of its start whenever the tests
 * run.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/**
 * The names carry pipes, so a test sees whether they were removed. `more` is spread last and can
 * replace the selections as a whole.
 */
const market = (
  id: string,
  type: string,
  line: number | undefined,
  sides: string[],
  more: Partial<Market> = {},
): Market => ({
  id,
  type,
  line,
  active: true,
  display: true,
  byoEligible: true,
  selections: sides.map((side) => ({
    id: `${id}${side}`,
    marketId: id,
    type: side,
    name: `|${side}|`,
    price: { a: -110 },
    active: true,
    display: true,
  })),
  ...more,
});

/**
 * Each row takes one side of both markets, and its null is an empty third cell. The first column
 * has no name of its own, and the spread's line is held once for both sides.
 */
const sixPack = (): MarketDisplayGroup => ({
  marketDisplayTypeId: 'standard_six_pack',
  marketDisplayGroupDisplayName: 'Game Lines',
  columnHeaders: [{ hasSGP: true }, { name: 'over' }, { name: '' }],
  markets: [
    market('11', 'two-way-handicap', 3.5, ['away', 'home'], { templateName: '|Spread|' }),
    market('12', 'over-under', 47.5, ['over', 'under']),
  ],
  marketDisplayRows: [
    { team: '|Owls|', displayName: '|Owls|', selectionIds: ['11away', '12over', null] },
    { team: '|Foxes|', displayName: '|Foxes|', selectionIds: ['11home', '12under', null] },
  ],
});

/**
 * The second row holds the harder cases: `gone` is an id that no market has, and the row is marked
 * as a skeleton. Rank 0 in the first row must not be taken for a missing rank.
 */
const props = (type: string, more: Partial<MarketDisplayGroup> = {}): MarketDisplayGroup => ({
  marketDisplayTypeId: type,
  marketDisplayGroupDisplayName: 'Player Points',
  teams: ['|Owls|', '|Foxes|'],
  columnHeaders: [{ name: 'OVER', hasSGP: true }],
  markets: [
    market('21', 'over-under', 20.5, ['over']),
    market('22', 'standard-market-template', undefined, ['under'], { specialConditions: 'Must start' }),
  ],
  marketDisplayRows: [
    {
      displayName: '|Ana Reyes|',
      selectionIds: ['21over'],
      selections: [{ id: '21over', displayName: 'Low' }],
      rank: 0,
      jerseyNumber: 7,
    },
    {
      displayName: '|Bo Lind|',
      selectionIds: ['22under', 'gone'],
      selections: [{ id: '22under', displayName: '|High|' }, { id: 'gone' }],
      isSkeleton: true,
    },
  ],
  ...more,
});

/**
 * Not started, and without `byoEligible`, so a test of play or of the parlay mark has to pass
 * these itself.
 */
const event = (more: Partial<SportEvent> = {}): SportEvent => ({
  id: '1',
  name: '|Owls| at |Foxes|',
  sportId: 'baseball',
  competitionName: 'Coast League',
  active: true,
  startTime: inHours(2),
  keyMarketGroups: [sixPack()],
  ...more,
});

/**
 * The overrides go to three places: `more` to the event, `input` to the transform's other options,
 * and the group is passed as it is.
 */
const template = (group: MarketDisplayGroup, more: Partial<SportEvent> = {}, input: Partial<MarketGroupInput> = {}) =>
  transformMarketGroup({ event: event(more), group, ...input }).marketTemplateProps;

/**
 * Flattened row by row: in a six-pack, indexes 0 to 2 are the first team's cells and 3 to 5 the
 * second's.
 */
const buttonsOf = (...args: Parameters<typeof template>) =>
  template(...args).markets.flatMap((row) => row.selections ?? []);

describe('a six-pack', () => {
  test('gives each side its own line, and each empty cell its own id', () => {
    const buttons = buttonsOf(sixPack());
    // The one line of 3.5 becomes -3.5 for away and +3.5 for home, while the total's 47.5 has no
    // sign on either side. An empty cell's id is made of event, row and column: `1-1-null-2` is
    // the third cell of the second row, so it differs from `1-0-null-2`.
    expect(buttons.map(({ id, lineLabel, line, isPlaceholder }) => [id, lineLabel, line, isPlaceholder])).toEqual([
      ['11away', undefined, '-3.5', undefined],
      ['12over', 'over ', '47.5', undefined],
      ['1-0-null-2', undefined, undefined, true],
      ['11home', undefined, '+3.5', undefined],
      ['12under', 'under ', '47.5', undefined],
      ['1-1-null-2', undefined, undefined, true],
    ]);
    // The button's test id joins the ids of event, market and selection.
    expect(buttons[0]).toMatchObject({ isDisabled: false, dataQa: { marketButton: 'MarketButton_1_11_11away' } });
  });

  test('shows a line of 0 as a pick, keeps the line of a suspended selection, and no price as an empty cell', () => {
    const group = sixPack();
    const [spread, total] = group.markets as [Market, Market];
    // 0 is a line and not a missing one, so a plain truth check on it would lose the "PICK".
    spread.line = 0;
    total.selections![0]!.active = false;
    total.selections![1]!.price = null;
    // The two gaps skip the empty cell at index 2 and the home spread at 3.
    const [away, over, , , under] = buttonsOf(group);
    expect([away?.lineLabel, over?.line, over?.isDisabled, under?.isPlaceholder]).toEqual(['PICK', '47.5', true, true]);
  });

  test('names its columns, and carries the parlay mark once and only with its event', () => {
    const { marketHeader, hasSGP, header } = template(sixPack(), { byoEligible: true }, { showExpanderHeader: true });
    // "Spread" comes from the market's `templateName`, since its column has no name. The first
    // column asks for the parlay mark, but its label has false because the group carries the mark.
    expect(marketHeader?.labels).toEqual(['Spread', 'Over', ''].map((text) => ({ text, hasSGP: false })));
    // The last value is false although the markets are eligible: the event's own `byoEligible` is
    // needed too.
    expect([hasSGP, header, template(sixPack()).hasSGP]).toEqual([true, undefined, false]);
  });

  test('names the starting pitchers until the start', () => {
    const metadata = { currentAwayStartingPitcher: 'A. Cole', currentHomeStartingPitcher: 'H. Diaz' };
    // The metadata is the same in both calls, so only `started` can take the pitchers away.
    const competitors = (started: boolean) =>
      template(sixPack(), { metadata, started }).markets.map(({ competitor: it }) => [
        it?.team,
        it?.displayName,
        it?.description,
      ]);
    // A row's name that only repeats its team gives no `displayName`.
    expect(competitors(false)).toEqual([
      ['Owls', undefined, 'A. Cole'],
      ['Foxes', undefined, 'H. Diaz'],
    ]);
    expect(competitors(true)).toEqual([
      ['Owls', undefined, undefined],
      ['Foxes', undefined, undefined],
    ]);
  });

  test('comes with its key and the records that a press looks up', () => {
    const { key, sportsbook } = transformMarketGroup({ event: event(), group: sixPack() });
    // The market ids are part of the key, so two groups with the same type and name still differ
    // when their markets do.
    expect(key).toBe('standard_six_packGame Lines11-12');
    // The order is that of the markets and their selections; by rows, `12over` would come second.
    expect(Object.keys(sportsbook.selectionMap)).toEqual(['11away', '11home', '12over', '12under']);
    expect(sportsbook.eventMap['1']).not.toHaveProperty('keyMarketGroups');
  });
});

const streaming = { streamingTopic: 'micro/1' };

// A topic alone doesn't settle it: with the same `micro/1`, the scroll row's price is followed and
// the grid's is not. An empty topic counts as none. An inactive selection is left unfollowed in a
// standard group but followed in a three-pack.
test.each<[string, MarketDisplayGroup, Partial<SportEvent>, string[], boolean]>([
  ['in any other group', props('standard'), { startTime: inHours(25) }, [], true],
  ['in a streaming group', props('microbetting', streaming), {}, [], false],
  ['in a streaming grid', props('selection_grid', streaming), {}, [], false],
  ['in a streaming scroll row', props('single_row_scroll', streaming), {}, [], true],
  ['with an empty topic', props('standard', { streamingTopic: '' }), {}, [], true],
  ['when inactive', props('standard'), {}, ['21over'], false],
  ['when inactive in a three-pack', props('standard_three_pack'), {}, ['21over'], true],
])('whether a price is followed %s', (_name, group, more, inactiveSelections, isFollowed) => {
  // The first button is `21over` in each of these groups, which is why that id is given as
  // inactive.
  const [button] = buttonsOf(group, more, { inactiveSelections });
  expect([isObservable(button?.sync), button?.isInactive]).toEqual([isFollowed, inactiveSelections.length > 0]);
});

// Only the keys named here are compared, but a list must have the right length, so `{}` stands for
// a row that must exist and is not looked into. The three-pack folds both rows into one, whose id
// joins all their selection ids. `SQUARES` has a case because the type is matched by its exact
// letters. In the grid's ids the space of "Player Points" becomes an underscore.
test.each<[string, object]>([
  [
    'alt_player_prop',
    {
      type: undefined,
      showLimit: 6,
      filters: ['Owls', 'Foxes'],
      marketHeader: { labels: [{ text: 'OVER', hasSGP: true }], description: 'Must start' },
      markets: [
        { cardImageType: 'team', competitor: { displayName: 'Ana Reyes', rank: '0', logoType: 'helmet' } },
        { selections: [{ description: undefined }, { id: '1-1-gone-1', isLoading: true, isPlaceholder: false }] },
      ],
    },
  ],
  [
    'standard_three_pack',
    {
      type: 'sixpack',
      showLimit: undefined,
      markets: [{ id: '21over-22under-gone', competitors: [{ team: 'Owls' }, { team: 'Foxes' }] }],
    },
  ],
  [
    'squares',
    {
      filters: undefined,
      corner: 'CL',
      marketHeader: { title: 'Must start' },
      markets: [{ id: '1-squares-Player Points' }],
    },
  ],
  ['SQUARES', { type: undefined, markets: [{ id: '1-SQUARES-Player Points' }] }],
  [
    'full_width_selections',
    {
      markets: [
        { marketHeader: { title: 'Ana Reyes', useSideSGPLabel: true }, selections: [{ description: undefined }] },
        { selections: [{ description: 'under' }, {}] },
      ],
    },
  ],
  [
    'single_row_scroll',
    { scrollType: 'row', markets: [{}, { selections: [{ description: 'under' }, { isPlaceholder: true }] }] },
  ],
  [
    'microbetting',
    { markets: [{ marketTemplateType: 'micromarket', marketHeader: { title: 'Ana Reyes', hasSGP: true } }, {}] },
  ],
  [
    'selection_grid',
    {
      markets: [
        { id: 'selection-grid-row-1-Player_Points-0', selections: [{ description: undefined }] },
        { selections: [{ description: 'High' }, { id: 'selection-grid-row-1-Player_Points-1-gone-1' }] },
      ],
    },
  ],
])('the template of a %s group', (type, expected) => {
  // Every case starts from the same two rows, so the differences come from the display type alone.
  expect(template(props(type))).toMatchObject(expected);
});

test("a player's steps are named on their buttons when no column header names them", () => {
  // Index 1 is `22under`. With the "OVER" header in place, the same button has no description, as
  // the table above expects.
  expect(buttonsOf(props('alt_player_prop', { columnHeaders: undefined }))[1]?.description).toBe('under');
});

test("a player's statistic is followed only in play, in a group of nothing but overs and unders", () => {
  const follows = (group: MarketDisplayGroup, started: boolean) =>
    isObservable(template(group, { started }).markets[0]?.competitor?.sync);
  // No row shows market 23, yet its one `generic` selection is enough to stop the statistic. The
  // selections' types count and not the market's, since `22` isn't an over-under market and
  // doesn't stop it.
  const mixed = props('standard');
  mixed.markets?.push(market('23', 'standard-market-template', undefined, ['generic']));
  expect([follows(props('standard'), true), follows(props('standard'), false), follows(mixed, true)]).toEqual([
    true,
    false,
    false,
  ]);
});

test("a group's own boost flag counts before its market's name, and a boost's row has a name for a competitor", () => {
  // The name is recognised despite its pipes and mixed case, so false in the next line can only
  // come from the group's flag.
  const markets = [market('21', 'standard-market-template', undefined, ['over'], { name: '|ODDS boost|' })];
  expect(template(props('standard', { markets, isOddsBoost: false })).isOddsBoost).toBe(false);
  // Without the flag the market's name decides, and the player's name moves from the competitor to
  // the row.
  const [row] = template(props('standard', { markets })).markets;
  expect([row?.name, row?.competitor]).toEqual(['Ana Reyes', {}]);
});

describe('event headers', () => {
  test('the first-named team is "away" before any score has come, as it is in the live score', () => {
    const header = transformEventHeaderProps(
      event({ name: '|Owls| vs |Foxes|', eventDisplay: { showEventHeader: true, teams: ['Owls', 'Foxes'] } }),
    );
    // The event's name is left out because the teams are shown, and a missing competition type
    // becomes an empty text.
    expect(header).toMatchObject({
      showTeamsInEventHeader: true,
      eventDetails: { eventName: undefined, away: { team: 'Owls' }, home: { team: 'Foxes' } },
      eventHeaderEvent: { teams: ['Owls', 'Foxes'], started: false, competitionType: '' },
    });
    // A header doesn't ask to be followed in any case, so this needs an eligible sport, a start
    // within the price window and the live-score flag.
    expect(isObservable(header?.eventDetails.sync)).toBe(true);
  });

  test('a tournament has its name, and neither sides nor a live score', () => {
    // This event starts as far ahead as the one above, so the missing `sync` doesn't come from its
    // start time. Without `teams` in its display it keeps its name.
    const header = transformEventHeaderProps(
      event({ name: '|Dunes Open|', sportId: 'golf', eventDisplay: { showEventHeader: true } }),
    );
    expect(header).toMatchObject({
      eventHeaderEvent: undefined,
      eventDetails: { eventName: 'Dunes Open', away: undefined, sync: undefined },
    });
  });
});

describe('pages', () => {
  // Takes unknown values, so a test can put null or half an event among the real ones.
  const sport = (events: unknown[]) => ({
    sportId: 'baseball',
    competitions: [{ id: 'c', name: 'Coast League', events: events as SportEvent[] }],
  });
  // Hidden by `display: false`, and still expected in the list.
  const withHeader = event({ id: '2', display: false, eventDisplay: { showEventHeader: true } });

  test("a list gives an event's details to its header or else to its groups, and keeps hidden events", () => {
    const [competition] = transformLivePageData({ sports: [sport([event(), withHeader])] }).sports[0]!.competitions;
    const seen = competition?.events.map(({ eventHeaderProps, keyMarketGroups }) => {
      const { eventDetails, initiallyOpen } = keyMarketGroups![0]!.marketTemplateProps;
      return [!!eventHeaderProps, eventDetails?.away?.team, initiallyOpen];
    });
    // Without a header the group must name the teams itself; with one, the group's details stay
    // empty, or the teams would be shown twice.
    expect(seen).toEqual([
      [false, 'Owls', true],
      [true, undefined, true],
    ]);
    // The competition in the response has no sport id; it is taken from the sport that holds it.
    expect(competition?.sportId).toBe('baseball');
  });

  test('a broken event or group costs only itself, and is reported', () => {
    // The spy only counts: `captureError` itself still runs.
    const captureError = jest.spyOn(monitoring, 'captureError');
    const groups = [null, props('standard', { marketDisplayRows: [null as never] }), sixPack()] as MarketDisplayGroup[];
    const { competitions } = transformSportResponse(
      sport([null, { name: 'no id' }, event({ id: '3', name: 7 as never }), event({ keyMarketGroups: groups })]),
    );
    // Event 1 stays with one group of three, its six-pack.
    expect(competitions[0]?.events.map(({ id, keyMarketGroups }) => [id, keyMarketGroups?.length])).toEqual([['1', 1]]);
    // Three events fail (null, one without an id, one whose name is a number) and two groups
    // (null, and one with a null row), which makes 5.
    expect(captureError).toHaveBeenCalledTimes(5);
  });

  test.each<[string, () => unknown]>([
    ['competitions', () => transformSportResponse({} as never)],
    ["a competition's events", () => transformLivePageData({ sports: [{ competitions: [{ id: 'c' } as never] }] })],
    ['its event', () => transformEventDetailResponse({} as never)],
  ])('a page without %s is an error', (_name, transform) => {
    // Unlike one broken event, a missing list leaves nothing to show, so the transform throws
    // instead of giving an empty page.
    expect(transform).toThrow('The response has');
  });

  test('the event page keeps received and transformed groups in step, closed unless they ask otherwise', () => {
    const slider = props('slider', { contextDisplay: { useMarketHeader: true, expandMarkets: true } });
    const page = transformEventDetailResponse({
      event: event({ started: true, keyMarketGroups: [sixPack(), null as never, slider] }),
    });
    const [first, second] = page.event.keyMarketGroups.map((group) => group.marketTemplateProps);
    // The null between the groups is dropped from both lists. If only one list dropped it, index 1
    // would pair the slider with another group. `toBe` also asks for the received object itself
    // and not a copy.
    expect(page.event.originalMarketDisplayGroups[1]).toBe(slider);
    expect([first?.initiallyOpen, first?.eventDetails]).toEqual([
      false,
      { isLive: true, startTime: page.event.startTime },
    ]);
    // `expandMarkets` opens the slider, while the six-pack, which doesn't ask, stays closed.
    expect(second).toMatchObject({
      initiallyOpen: true,
      eventDetails: undefined,
      header: { title: 'Player Points' },
      marketHeader: { labels: [{ hasSGP: false }] },
    });
  });

  test('the boosts page has a tab for each competition and each filter', () => {
    const boostFilters = [
      { displayName: 'All', datapath: 'everything' },
      { displayName: 'Today', datapath: 'today' },
    ];
    // The filter `everything` becomes this tab with an empty path, and doesn't stand beside it as
    // a third one.
    const all = { id: 'all', displayName: 'All', dataPath: '' };
    // The first event's own sport id is empty, so "baseball" has to come from the response.
    expect(
      oddsBoostResponseTransformer({ ...sport([event({ sportId: '' }), withHeader]), boostFilters }),
    ).toMatchObject({
      tabs: [all, { id: 'c', displayName: 'Coast League', dataPath: 'c' }],
      secondaryTabs: [all, { id: 'today', dataPath: 'today' }],
      selectedSecondaryTabId: 'all',
      competitions: [{ sportId: 'baseball' }],
    });
    // An empty response is no error here, and the chosen tab's id is kept even though no tab has
    // it.
    expect(oddsBoostResponseTransformer({}, undefined, 'today')).toMatchObject({
      secondaryTabs: [],
      selectedSecondaryTabId: 'today',
    });
  });

  test("a leg's page greys the selections that it is given", () => {
    const [group] = transformGetMarketDisplayGroupResponse(event(), 'american', ['12over']).keyMarketGroups;
    // Only `12over` was given. The spread beside it has false, and the empty cell has no flag at
    // all.
    expect(group?.marketTemplateProps.markets[0]?.selections?.map(({ isInactive }) => isInactive)).toEqual([
      false,
      true,
      undefined,
    ]);
  });
});
