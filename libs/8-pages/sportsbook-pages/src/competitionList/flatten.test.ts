/*
 * Checks how events and competitions become list items, both row by row and in batches, and the
 * rules around that: joining short events, choosing what is listed and when the list is
 * virtualised. Small builders fill in only the fields that a case needs and cast the rest away.
 * Many expectations are a single string of item keys made by `outline`, so one comparison covers
 * which items there are and their order. A state reaches a group only through `KEY`, which has to
 * match the default ids of the builders.
 */
import type { MarketGroupProps, ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';
import type { MarketRecord, MarketTemplateProps } from '@varantis/ui/sbk/MarketData';

import * as batched from './batched/flatten';
import { joinEvents } from './joinEvents';
import { getActiveCompetitions, shouldUseFlashList } from './listRules';
import { EMPTY_FLATTEN_STATE, type FlattenState } from './listState';
import { flattenCompetitions, flattenEvents, withUniqueKeys } from './rows/flatten';
import type { CompetitionListItem, ListItem } from './rows/items';

/**
 * Ids start again at `s0` for each market, so they are unique only within one.
 */
const selections = (count: number) => Array.from({ length: count }, (_, i) => ({ id: `s${i}`, odds: '+100' }));

/** Even markets are about the Reds, odd ones about the Blues. */
const markets = (count: number, buttons = 2): MarketRecord[] =>
  Array.from({ length: count }, (_, i) => ({
    id: `m${i}`,
    competitor: { displayName: `Player ${i}`, team: i % 2 ? 'Blues' : 'Reds' },
    selections: selections(buttons),
  }));

/**
 * `template` is spread last, so a case can replace the two default markets. Without a topic the
 * group has no streaming props.
 */
const group = (template: Partial<MarketTemplateProps>, key = 'g', streamingTopic?: string) =>
  ({
    key,
    marketTemplateProps: { markets: markets(2), ...template },
    streamingTemplateProps: streamingTopic ? { streamingTopic } : undefined,
  }) as MarketGroupProps;

/**
 * `more` comes last and can override the id and `display`, which is how hidden or second events
 * are made.
 */
const event = (keyMarketGroups: MarketGroupProps[], more: Partial<ViewEvent> = {}) =>
  ({ id: 'e', display: true, keyMarketGroups, ...more }) as ViewEvent;

const competition = (id: string, events: ViewEvent[], more: Partial<ViewCompetition> = {}) =>
  ({ id, name: id, sportId: 'basketball', events, ...more }) as ViewCompetition;

/**
 * Made of the default event id `e` and the default group key `g`; if either changes, the states
 * below no longer touch any group.
 */
const KEY = 'grp-e-g';
const chosen = (state: Partial<FlattenState>) => ({ ...EMPTY_FLATTEN_STATE, ...state });
const expanded = chosen({ expandedGroups: new Set([KEY]) });
const filtered = (value: string) => chosen({ activeFilters: new Map([[KEY, value]]) });
const eventHeaderProps = { eventDetails: {}, showTeamsInEventHeader: false, isOddsBoost: false };
const marketHeader = { labels: ['Over', 'Under'] };
const filters = ['Reds', 'Blues'];

/** Keys without the part that they all share, and the count of a show-more button. */
const outline = (items: (CompetitionListItem | batched.BatchedListItem)[]) =>
  items
    .map((item) => item.key.replace('-e-g', '') + (item.type === 'show-more' ? `(${item.props.remainingCount})` : ''))
    .join(' ');

/**
 * Items without a `cardStyle` are left out, so the middle slices of a card do not appear in the
 * result.
 */
const cardStyles = (items: ListItem[]) =>
  items.flatMap(({ key, cardStyle }) => (cardStyle ? `${key} ${cardStyle}` : []));

test('an event is its header, its groups in order, and the first footer as the end of its card', () => {
  const groups = [
    group({ type: 'sixpack', marketHeader, hasSGP: true }, 'six'),
    group({ supportsGridView: true, markets: markets(7), eventDetails: {} }, 'grid'),
    group({ type: 'sixpack' }, 'live', '?microbetting/e'),
  ];
  // The second event has the same groups but is not displayed, so it must add nothing.
  const items = flattenEvents([event(groups, { eventHeaderProps }), event(groups, { id: 'hidden', display: false })]);
  expect(items.map(({ type, key }) => `${type} ${key}`)).toEqual([
    'event-header eh-e',
    'market-header mh-e-six',
    'market-row mr-e-six-m0',
    'market-row mr-e-six-m1',
    'view-toggle vt-e-grid',
    'grid-row gr-e-grid-0',
    'grid-row gr-e-grid-2',
    'grid-row gr-e-grid-4',
    'show-more sm-e-grid',
    'market-template mt-e-?microbetting/e',
    'event-footer ef-e',
  ]);
  // Three grid rows of two show six of the seven markets, which leaves one.
  expect(items[8]).toMatchObject({ props: { remainingCount: 1, groupKey: 'grp-e-grid' } });
  // Only the first group has `hasSGP`, so this tells whose footer was kept, although it stands
  // after the last group.
  expect(items.at(-1)).toMatchObject({ props: { hasSGP: true } });
  expect(cardStyles(items)).toEqual(['eh-e first', 'ef-e last']);
  // A card of a single item is both its top and its bottom, and an event without groups yields no
  // items at all.
  expect(cardStyles(flattenEvents([event([group({ type: 'slider' })]), event([])]))).toEqual(['mt-e-g only']);
});

/**
 * One market with two competitors; the case that uses it expects no separate header item even
 * though `marketHeader` is given.
 */
const match = [{ id: 'm0', competitors: [{ team: 'Reds' }, { team: 'Blues' }], selections: selections(3) }];
/**
 * Only `m0` and `m2` have a title, so `m1` and `m3` belong to the section opened before them. With
 * four selections each market spans two rows, keyed from selections 0 and 3.
 */
const sections = markets(4, 4).map((market, i) =>
  i % 2 ? market : { ...market, marketHeader: { title: `Half ${i}` } },
);
const stacked = { type: 'stacked', header: { title: 'Margins' }, initiallyOpen: false };

// A number in brackets is the remaining count: ten markets with a limit of 2 leave `sm(8)`. An
// expanded group ends in `sl(-1)`, which is of type `show-more` too, as `outline` prints a count
// for no other type. In the filter case six markets hold three Blues, of which the limit shows two
// and leaves one. In the sections case `mh-0` and `mh-2` must survive although the markets that
// carry their titles are filtered out.
test.each<[string, Partial<MarketTemplateProps>, FlattenState | undefined, string]>([
  ['a limit', { markets: markets(10), showLimit: 2 }, undefined, 'mr-m0 mr-m1 sm(8)'],
  ['a limit, expanded', { markets: markets(3), showLimit: 2 }, expanded, 'mr-m0 mr-m1 mr-m2 sl(-1)'],
  ['a limit of none', { showLimit: 0 }, undefined, 'sm(2)'],
  ['a limit that all fit', { showLimit: 2 }, undefined, 'mr-m0 mr-m1'],
  ['no markets', { markets: [], marketHeader, eventDetails: {} }, undefined, ''],
  [
    'a filter, before the limit',
    { markets: markets(6), filters, showLimit: 2 },
    filtered('Blues'),
    'fn mr-m1 mr-m3 sm(1)',
  ],
  ['a filter that is gone', { filters }, filtered('Greens'), 'fn mr-m0 mr-m1'],
  ['an expanded grid', { markets: markets(7), supportsGridView: true }, expanded, 'vt gr-0 gr-2 gr-4 gr-6 sl(-1)'],
  [
    'a grid as a list',
    { supportsGridView: true, marketHeader },
    chosen({ listModeGroups: new Set([KEY]) }),
    'vt mh mr-m0 mr-m1',
  ],
  ['a six-pack with a limit', { type: 'sixpack', showLimit: 1, filters }, undefined, 'mr-m0 mr-m1 ef-e'],
  ['a match, which labels itself', { type: 'sixpack', markets: match, marketHeader }, undefined, 'mr-m0 ef-e'],
  ['a closed stack', stacked, undefined, 'th'],
  ['a toggled stack', stacked, chosen({ toggledGroups: new Set([KEY]) }), 'th mr-m0 mr-m1'],
  [
    'a stack that never closes',
    { ...stacked, header: { title: 'Margins', collapsible: false } },
    undefined,
    'th mr-m0 mr-m1',
  ],
  ['rows that scroll', { type: 'scrollable', scrollType: 'row', marketHeader }, undefined, 'mrs-m0 mrs-m1'],
  ['too many columns', { markets: markets(2, 4), scrollType: 'row' }, undefined, 'mt'],
  [
    'sections whose titled markets are filtered out',
    { type: 'rowgrouped', markets: sections, marketHeader, filters },
    filtered('Blues'),
    'fn lbl mh-0 sr-m1-0 sr-m1-3 mh-2 sr-m3-0 sr-m3-3',
  ],
  [
    'a section of two markets',
    { type: 'rowgrouped', markets: sections, showLimit: 2 },
    undefined,
    'mh-0 sr-m0-0 sr-m0-3 sr-m1-0 sr-m1-3 sm(2)',
  ],
])('a group with %s', (_name, template, state, expected) => {
  expect(outline(flattenEvents([event([group(template)])], true, state))).toBe(expected);
});

test('a filtered row keeps its index in the whole group, and its own market', () => {
  // The skipped first item is the filter navigation.
  const [, row] = flattenEvents([event([group({ filters })])], true, filtered('Blues'));
  // The row is the first one shown, yet its index stays 1, its place before filtering.
  expect(row).toMatchObject({ marketIndex: 1, props: { marketId: 'm1', dataFilterGroup: 'Blues' } });
});

test('an open competition is one card, whose presses lead to it when it is shown as an event', () => {
  const events = [event([group({ marketHeader, markets: markets(1) })], { eventHeaderProps })];
  // `empty` is open but has no events and must vanish altogether; `closed` keeps just its header.
  const items = flattenCompetitions(
    [competition('empty', []), competition('closed', events), competition('open', events, { displayAsEvent: true })],
    new Set(['empty', 'open']),
  );
  expect(outline(items)).toBe('ch-closed ch-open eh-e mh mr-m0 va-open');
  // The header of the open competition has no style here because `CompetitionHeader` picks its own
  // from `isOpen`.
  expect(cardStyles(items)).toEqual(['va-open last']);
  // The event header and the market row carry the flag, the market header does not.
  expect(outline(items.filter((item) => item.routeEventToCompetition))).toBe('eh-e mr-m0');
});

test('an event that is listed twice gets keys of its own', () => {
  const listed = event([group({})], { eventHeaderProps });
  const items = withUniqueKeys(flattenEvents([listed, listed]));
  // Each listing gives an event header and two rows, so two listings need six different keys.
  expect(new Set(items.map(({ key }) => key)).size).toBe(6);
});

// `mb-m0:0+2` is a batch that starts at index 0 and holds two markets. Three six-pack markets at
// the default size of 2 give 0+2 and 2+1. The filtered group asks for one single batch but gets
// two, because markets 1 and 3 are not neighbours.
test.each<[string, Partial<MarketTemplateProps>, FlattenState | undefined, string]>([
  ['a six-pack in pairs', { type: 'sixpack', markets: markets(3) }, undefined, 'mb-m0:0+2 mb-m2:2+1 event-footer'],
  [
    'a limit',
    { markets: markets(5), showLimit: 2, marketHeader },
    undefined,
    'market-header mb-m0:0+1 mb-m1:1+1 show-more',
  ],
  [
    'the gaps of a filter',
    { type: 'rowgrouped', markets: markets(4), filters },
    filtered('Blues'),
    'filter-nav mb-m1:1+1 mb-m3:3+1',
  ],
  ['a slider whole', { type: 'slider', showLimit: 1 }, undefined, 'mb-m0:0+2'],
])('batches take %s', (_name, template, state, expected) => {
  const items = batched.flattenEvents([event([group(template)])], {}, state);
  const described = items.map((item) =>
    item.type === 'market-batch' ? `${outline([item])}:${item.startIndex}+${item.markets.length}` : item.type,
  );
  expect(described.join(' ')).toBe(expected);
});

// The columns are section, template types, the two flags and the result. `undefined` types mean no
// competitions at all, which passes, while an empty array means an event without groups, which
// does not. An undefined type inside the array counts as `standard`, which is not allowed either.
// The last row shows the second flag lifting the layout check.
test.each([
  ['boosts', ['sixpack'], true, true, false],
  ['sport', ['sixpack'], false, true, false],
  ['sport', undefined, true, false, true],
  ['live', ['sixpack', 'sixpack'], true, false, true],
  ['live', ['sixpack', 'rowgrouped'], true, false, false],
  ['live', [undefined], true, false, false],
  ['live', [], true, false, false],
  ['competition', ['sixpack', 'standard'], true, true, true],
])(
  '%s with %j, flags %s and %s: virtualised is %s',
  (section, types, isFlashListEnabled, isFlashListV2Enabled, expected) => {
    const competitions = types ? [competition('c', [event(types.map((type) => group({ type })))])] : [];
    expect(shouldUseFlashList({ section, competitions, isFlashListEnabled, isFlashListV2Enabled })).toBe(expected);
  },
);

test('only competitions with a displayed event that has markets and matches the text are listed', () => {
  const named = (name: string, more?: Partial<ViewEvent>) => event([group({})], { name, ...more });
  // The names in `hidden` and `bare` match the text as well, so only the display and market rules
  // can remove them.
  const all = [
    competition('both', [named('Kings at Lakeside'), named('Comets at Harbor')]),
    competition('hidden', [named('Lakeside', { display: false })]),
    competition('bare', [named('Lakeside', { keyMarketGroups: [] })]),
  ];
  const names = (text: string) => getActiveCompetitions(all, text).map(({ events }) => events.map(({ name }) => name));
  // The search ignores case and also drops the other event of the competition that stays.
  expect(names('LAK')).toEqual([['Kings at Lakeside']]);
  expect(names('')).toEqual([['Kings at Lakeside', 'Comets at Harbor']]);
});

test('a streaming group keeps its key when a refetch brings other markets', () => {
  // The group key differs between the two calls while the topic stays, so equal item keys prove
  // that the key comes from the topic.
  const keys = (groupKey: string) => flattenEvents([event([group({}, groupKey, 'topic')])]).map(({ key }) => key);
  expect([keys('first markets'), keys('next markets')]).toEqual([['mt-e-topic'], ['mt-e-topic']]);
});

test.each([
  ['row-level', flattenEvents],
  ['batched', batched.flattenEvents],
])('in the %s list a match is one item, and what can grow or is long is none', (_form, flatten) => {
  // `match` and `next` are short enough to join. `folded` holds a show-more item, which is not a
  // joinable type. `long` has twelve rows and a footer, or six batches and a footer, both above
  // the limit of five slices.
  const events = [
    event([group({ type: 'sixpack', marketHeader })], { id: 'match' }),
    event([group({ showLimit: 1 })], { id: 'folded' }),
    event([group({ type: 'sixpack', markets: markets(12) })], { id: 'long' }),
    event([group({ type: 'sixpack' })], { id: 'next' }),
  ];
  const slices: ListItem[] = flatten(events);
  const joined = joinEvents(slices);
  expect(joined.filter(({ type }) => type === 'event').map(({ key }) => key)).toEqual(['ev-ef-match', 'ev-ef-next']);
  // Unpacking the joined events must give back the input exactly, so joining neither loses,
  // repeats nor reorders an item.
  expect(joined.flatMap((item) => ('slices' in item ? item.slices : [item]))).toEqual(slices);
});
