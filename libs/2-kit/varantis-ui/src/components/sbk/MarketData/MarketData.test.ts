/*
 * Pins down how raw market groups become the props that templates, rows, headers and buttons draw
 * from. Most cases call one preparation function with a small literal group and compare the fields
 * that carry a rule. The six-pack and filter cases also run a hook against an observable, because
 * their rules concern when a value is read and what is remembered between calls. Expected team
 * labels and colours come from the real team lookup, so a change to that data can fail these tests
 * too.
 */
import { act, renderHook } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { synced } from '@varantis/state/synced';
import { useSync } from '../../core/Composer';
import {
  buildGridMarkets,
  deriveStaticMarketRowProps,
  createMetaData,
  isRowVisible,
  type MarketRecord,
  prepareMarketGroup,
  prepareTemplateHeader,
  resolveType,
  type TemplateState,
  useFilterChange,
} from '.';
import { prepareMarketHeader } from './marketHeader';
import { resolveTemplateView } from './marketGroup';

/**
 * Only the number of selections matters to `resolveType`, so the markets carry nothing else.
 */
const withSelections = (count: number): MarketRecord => ({
  selections: Array.from({ length: count }, (_, id) => ({ id: `${id}` })),
});
/**
 * Exactly two competitors make this a head-to-head market for `pairOf`. Neither has a
 * `displayName`, which is why the spoken one is expected to be empty further down.
 */
const match = { competitors: [{ team: 'Denver Altitude' }, { team: 'Riverside Harriers' }] };

test.each([
  [undefined, 3, undefined, 'standard', undefined],
  ['constructor', 2, undefined, 'standard', undefined],
  [undefined, 4, 'row', 'scrollable', 'col'],
  ['stacked', 4, undefined, 'scrollable', 'col'],
  ['scrollable', 8, 'row', 'scrollable', 'row'],
  ['sixpack', 6, undefined, 'sixpack', undefined],
  ['rowgrouped', 6, undefined, 'rowgrouped', undefined],
] as const)(
  'a %s group of up to %i selections, scrolling by %s, draws as %s (%s)',
  (type, count, scrollType, resolved, scrolling) => {
    // The narrow market comes first to show that the widest one decides: with 1 and 4 selections
    // the group scrolls, as 4 is above the limit of 3. The 'row' request is honoured only when the
    // given type is already 'scrollable'; a group widened into it gets 'col'. 'constructor' checks
    // that a name found on every object does not pass for a template.
    const markets = [withSelections(1), withSelections(count)];
    expect(resolveType(type, markets)).toBe(resolved);
    expect(prepareMarketGroup({ type, markets, scrollType }).scrollType).toBe(scrolling);
  },
);

test('every market has a competitor entry, a match two, and filters find their teams with or without pipes', () => {
  const { computedCompetitors, computedFilters } = prepareMarketGroup(
    {
      markets: [{}, { competitor: { team: 'Miami Riptide' } }, match],
      filters: ['|Denver Altitude|', { id: 7, team: 'Miami Riptide' }, '|Nobody|'],
    },
    6,
  );
  // The start index 6 moves markets 0, 1 and 2 to 6, 7 and 8. The empty market still has its
  // entry. A filter without an id takes its position plus one, so the first is 1 and the third is
  // 3, while the second keeps its own 7.
  expect(computedCompetitors.map(({ id, filterGroup }) => [id, filterGroup])).toEqual([
    ['6-0', null],
    ['7-0', 7],
    ['8-0', 1],
    ['8-1', null],
  ]);
  // Labels lose the pipes and values keep them. "Nobody" matches no entry, so it stays in the bar
  // with its plain name and no colour.
  expect(computedFilters?.map(({ id, label, value, iconData }) => [id, label, value, iconData?.primaryColor])).toEqual([
    [0, 'All', 'All', undefined],
    [1, 'DEN Altitude', '|Denver Altitude|', '#14284B'],
    [7, 'MIA Riptide', 'Miami Riptide', '#0B7A83'],
    [3, 'Nobody', '|Nobody|', undefined],
  ]);
  // No entry belongs to the one filter here, and a bar that would filter everything away is
  // dropped.
  expect(prepareMarketGroup({ markets: [match], filters: ['Nobody'] }).computedFilters).toBeNull();
});

test('a six-pack gives each team its own live score, none to a player, and subscribes only once a row is drawn', () => {
  const subscribe = jest.fn();
  // `subscribe` runs when the observable is first read, so the mock shows exactly when that
  // happens.
  const sync = observable(synced({ initial: {}, subscribe: () => void subscribe() }));
  const markets = [{ competitor: { team: 'Hosts' } }, { competitor: { team: 'Hosts', displayName: 'Ana Ruiz' } }];
  const group = prepareMarketGroup({
    type: 'sixpack',
    markets,
    eventDetails: { away: { team: 'Guests' }, home: { team: 'Hosts' }, sync },
  });
  // The first market's name equals the home team, so it gets that side's score. The second is
  // looked up by its display name, which is neither side, although its team is "Hosts".
  const [team, player] = markets.map(
    (market, index) => deriveStaticMarketRowProps(market, index, group).marketCompetitorProps.competitor,
  );
  expect(player?.sync).toBeUndefined();
  // This check has to come before the hook is rendered, since the hook reads the score and so
  // opens the subscription.
  expect(subscribe).not.toHaveBeenCalled();

  const { result } = renderHook(() => useSync(team!));
  act(() => sync.set({ away: { score: '3' }, home: { score: '10', possession: true } }));
  expect(result.current).toMatchObject({ score: '10', possession: true });
  expect(subscribe).toHaveBeenCalledTimes(1);
});

test.each([
  ['sixpack', 'soccer', match, ['DEN', 'Draw', 'R. HAR']],
  ['sixpack', 'basketball', match, []],
  ['sixpack', 'soccer', { competitor: { team: 'Denver Altitude' } }, ['Spread']],
  ['slider', 'soccer', match, []],
])('the labels of a %s in %s', (type, sport, market, labels) => {
  // The slider drops its labels before the sport is considered, so soccer makes no difference to
  // it. A six-pack with a single competitor is no pair and keeps the label it was given.
  expect(prepareMarketHeader({ type, sport, markets: [market], marketHeader: { labels: ['Spread'] } })?.labels).toEqual(
    labels,
  );
});

test('a header lists its own icon, injury protection and same-game parlays in that order; an empty one is none', () => {
  // The header's own 'sm' must survive the default 'lg'. The parlay entry loses its divider
  // because injury protection stands before it.
  const header = { title: 'Points', trailingIcon: { name: 'ui_info', size: 'sm' } };
  expect(prepareTemplateHeader({ header, hasSGP: true, injuryProtectionEligible: true })).toMatchObject({
    collapsible: true,
    headerDetails: [
      { leftIcon: { name: 'ui_info', size: 'sm' } },
      { leftIcon: { name: 'icon_ui_injury_protection' } },
      { leftIcon: { name: 'ui_sgp' }, showDivider: false },
    ],
  });
  // A header object without keys counts as missing, even when a flag would have added an icon.
  expect(prepareTemplateHeader({ header: {}, hasSGP: true })).toBeNull();
});

test('a card’s buttons take the label of their column, unless they are described already or are totals', () => {
  // The trailing space in "Over " is deliberate input: it must still be recognised as a total,
  // which leaves its description undefined.
  const selections = [{ id: 'a' }, { id: 'b' }, { id: 'c', description: 'Own' }, { id: 'd', lineLabel: 'Over ' }];
  const [card] = buildGridMarkets([{ id: 'm', selections }], { labels: ['First', { text: 'Last' }, 'Any', 'Over'] });
  expect(card?.selections?.map(({ description }) => description)).toEqual(['First', 'Last', 'Own', undefined]);
});

test.each([
  ['slider', 1, 'list', false, 'list view'],
  ['slider', null, 'list', false, 'slider view'],
  ['standard', null, 'grid', true, 'grid view'],
  ['standard', null, 'grid', false, 'list view'],
  ['rowgrouped', null, 'grid', true, undefined],
] as const)(
  'a %s with filter %s in %s mode (grid offered: %s) reports %s',
  (type, activeFilter, selectionMode, hasGrid, view) => {
    // For a slider the filter id picks the view and the selection mode is ignored, so 'list' with
    // no filter is still the slider view.
    expect(resolveTemplateView(type, { activeFilter, selectionMode }, hasGrid)).toBe(view);
  },
);

test.each([
  [{ competitor: { displayName: 'Ana', team: 'Hosts' } }, ['Under', 'Ana', 'Hosts']],
  [{ ...match, sport: 'basketball' }, ['Under', '', 'Riverside Harriers']],
  [{ ...match, sport: 'soccer' }, ['money line', '', '']],
])('the second button of %j is spoken with %j', (input, words) => {
  // Position 1 selects the second label and, in a match, the second competitor. A lone competitor
  // is named for any button. In soccer the middle button is the draw, so neither team may be
  // spoken.
  const { columnHeader, displayName, team } = createMetaData({
    ...input,
    marketHeader: { labels: ['Over', { text: 'Under' }] },
    i: 1,
  });
  expect([columnHeader, displayName, team]).toEqual(words);
});

test.each([
  [null, 3, [0, 1]],
  [2, 2, [1, 2]],
  [2, 'all', [1, 2, 3]],
  [null, 0, []],
] as const)('filter %s with a limit of %s shows rows %j, a match counting twice', (activeFilter, showLimit, shown) => {
  // Row 0 is a match and takes two entries. With no filter and a limit of 3, row 1 has 2 entries
  // ahead and shows, while row 2 has 3 ahead and is hidden. With filter 2 and a limit of 2, rows 1
  // and 2 have 0 and 1 ahead, and row 3 has 2.
  const entries = [
    [0, 1],
    [0, 1],
    [1, 2],
    [2, 2],
    [3, 2],
  ].map(([marketIndex = 0, filterGroup = 0]) => ({ marketIndex, filterGroup }));
  expect([0, 1, 2, 3].filter((row) => isRowVisible({ activeFilter, showLimit }, entries, row))).toEqual(shown);
});

test('each filter keeps its own show limit', () => {
  const $state = observable<TemplateState>({
    isOpen: true,
    activeFilter: null,
    showLimit: 'all',
    selectionMode: 'list',
    gridExpanded: false,
  });
  const { result } = renderHook(() => useFilterChange($state, 3));
  // The string is parsed to the number 2. Leaving the unfiltered view stores 'all' under key 0,
  // and filter 2, not visited before, starts at the default 3.
  result.current('2');
  expect($state.peek()).toMatchObject({ activeFilter: 2, showLimit: 3 });
  // Id 0 means no filter and is stored as null, yet its limit is found under 0, which brings 'all'
  // back.
  result.current(0);
  expect($state.peek()).toMatchObject({ activeFilter: null, showLimit: 'all' });
});
