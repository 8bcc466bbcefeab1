/*
 * Cuts one market group of one event into list items. `buildGroupContext` prepares the template
 * once, and the builders read that context instead of working things out again. `flattenGroup`
 * picks the path by template type; the usual order is view toggle, filters, markets, footer, with
 * a template header above them for stacked groups. The user's choices are looked up in `state` by
 * `groupKey`, while `id` goes into item keys. Most builders return an array, empty when there is
 * nothing to draw, so callers can spread the results without checks.
 */
import { getGroupViewKey, type MarketGroupProps, type ViewEvent } from '@varantis/sportsbook-shared/markets';
import {
  buildGridMarkets,
  deriveStaticMarketRowProps,
  createMetaData,
  type MarketHeaderRecord,
  type MarketRecord,
  pairOf,
  type PreparedMarketGroup,
  prepareMarketGroup,
  prepareTemplateHeader,
  SELECTION_ROW_MAX_COLUMNS,
} from '@varantis/ui/sbk/MarketData';
import type { MarketHeaderProps } from '@varantis/ui/sbk/MarketHeader';
import { chunk, getSelectionRowColSpan, resolveSelectionRowColumns } from '@varantis/ui/sbk/MarketRow';

import type { FlattenState } from '../listState';
import type { CompetitionListItem, ItemOf } from './items';

/**
 * Stands for "no filter chosen" and is also what the filter bar gets as its active value then.
 */
const ALL_FILTER = 'All';

const getGroupKey = (event: ViewEvent, group: MarketGroupProps): string => `grp-${event.id}-${group.key}`;

/**
 * `flattenGroup` asks this before it looks at the template type, so a group with a streaming topic
 * stays one item whatever its type.
 */
export const isStreamingGroup = (group: MarketGroupProps): boolean =>
  Boolean(group.streamingTemplateProps?.streamingTopic);

/**
 * Anything but a number, undefined included, means no limit.
 */
export const resolveShowLimit = (limit: unknown): number | 'all' => (typeof limit === 'number' ? limit : 'all');

/** One group of one event, with everything that its items share worked out once. */
export interface GroupContext {
  marketGroup: MarketGroupProps;
  event: ViewEvent;
  template: PreparedMarketGroup;
  state: FlattenState;
  /** The key of the group in `state`. */
  groupKey: string;
  /** What the keys of the group's items have after their prefix. */
  id: string;
}

/**
 * `groupKey` is built from the group's own `key` and `id` from its view key, so the two aren't
 * interchangeable: a lookup in `state` by `id` would miss.
 */
export const buildGroupContext = (
  marketGroup: MarketGroupProps,
  event: ViewEvent,
  state: FlattenState,
): GroupContext => ({
  marketGroup,
  event,
  state,
  template: prepareMarketGroup(marketGroup.marketTemplateProps),
  groupKey: getGroupKey(event, marketGroup),
  id: `${event.id}-${getGroupViewKey(marketGroup)}`,
});

export interface MarketEntry {
  /**
   * The index is taken before filtering and travels with the market, since competitors and section
   * titles are found by it.
   */
  market: MarketRecord;
  marketIndex: number;
}

/**
 * A choice stored for a group that now has no filters is ignored.
 */
const activeFilterOf = ({ template, state, groupKey }: GroupContext) =>
  (template.computedFilters && state.activeFilters.get(groupKey)) || ALL_FILTER;

/** A filter that the group no longer has shows all markets. */
export function filterMarkets(group: GroupContext): MarketEntry[] {
  const { markets, computedFilters, computedCompetitors } = group.template;
  const entries = markets.map((market, marketIndex) => ({ market, marketIndex }));
  const active = activeFilterOf(group);
  // The state holds a filter's value, but competitors refer to its id, hence the lookup. An
  // unknown value or an id of 0 ends in the unfiltered list.
  const filterId = computedFilters?.find(({ value }) => value === active)?.id;
  if (!filterId) return entries;
  // Markets are kept through their competitors: one that no competitor in the chosen filter group
  // points to drops out.
  const kept = new Set(computedCompetitors.filter((one) => one.filterGroup === filterId).map((one) => one.marketIndex));
  return entries.filter(({ marketIndex }) => kept.has(marketIndex));
}

/** The entries before "Show More", and that button if there are any behind it. */
export function foldEntries<Entry>({ id, groupKey, state }: GroupContext, entries: Entry[], limit: number | 'all') {
  // Ten entries with a limit of 4 show four and a button with 6 remaining; expanded, they show ten
  // and a button with -1. Four entries or fewer get no button, even if the group is still marked
  // as expanded.
  if (limit === 'all' || entries.length <= limit) return { shown: entries, showMore: [] };
  const isExpanded = state.expandedGroups.has(groupKey);
  const button: ItemOf<'show-more'> = {
    type: 'show-more',
    key: `${isExpanded ? 'sl' : 'sm'}-${id}`,
    props: { groupKey, remainingCount: isExpanded ? -1 : entries.length - limit },
  };
  return { shown: isExpanded ? entries : entries.slice(0, limit), showMore: [button] };
}

const hasText = (header?: MarketHeaderRecord | null) => Boolean(header?.title || header?.description);
/**
 * Spread last into a section's header, so that it overrides what the market's own header says.
 */
const SECTION_HEADER = { noLabels: true, preserveGridCells: false };

const headerItem = (id: string, props: MarketHeaderProps): ItemOf<'market-header'> => ({
  type: 'market-header',
  key: `mh-${id}`,
  props: { ...props, noBorder: true },
});

/** A six-pack's match labels its own columns, and a row that scrolls has no fixed ones. */
export function buildMarketHeaderItem({ id, template }: GroupContext): ItemOf<'market-header'>[] {
  const { computedMarketHeader: header, type } = template;
  if (!header) return [];
  if (type === 'sixpack' && pairOf(template.markets[0])) {
    // Passing just title and description drops the labels, which would otherwise appear twice.
    return hasText(header) ? [headerItem(id, { title: header.title, description: header.description })] : [];
  }
  const labels = type === 'scrollable' ? [] : header.labels;
  // A header with neither labels nor text gives no item, not an empty strip.
  return labels?.length || hasText(header) ? [headerItem(id, { ...header, labels })] : [];
}

export function buildFilterNavItem(group: GroupContext): ItemOf<'filter-nav'>[] {
  const { id, groupKey, template } = group;
  if (!template.computedFilters) return [];
  const props = { groupKey, preparedFilters: template.computedFilters, activeFilter: activeFilterOf(group) };
  return [{ type: 'filter-nav', key: `fn-${id}`, props }];
}

/**
 * Grid is the default where the template supports it; the state records the groups that were
 * switched to the list.
 */
export const isGridMode = ({ template, state, groupKey }: GroupContext): boolean =>
  Boolean(template.supportsGridView) && !state.listModeGroups.has(groupKey);

export function buildViewToggleItem(group: GroupContext): ItemOf<'view-toggle'>[] {
  if (!group.template.supportsGridView) return [];
  const props = { groupKey: group.groupKey, selectionMode: isGridMode(group) ? 'grid' : 'list' } as const;
  return [{ type: 'view-toggle', key: `vt-${group.id}`, props }];
}

export function buildGridItems(group: GroupContext, entries: MarketEntry[]) {
  if (entries.length === 0) return [];
  const { id, marketGroup, event, template } = group;
  // The defaults replace undefined but not null, and a null `gridShowLimit` means no limit. The
  // limit counts rows: 3 rows of 2 columns show six cards, so a seventh leaves 1 behind the
  // button.
  const { gridColumns = 2, gridShowLimit = 3, computedMarketHeader: header, sport, league, competitionType } = template;
  const cards = buildGridMarkets(
    entries.map(({ market }) => market),
    header,
  );
  const { shown, showMore } = foldEntries(group, cards, gridShowLimit === null ? 'all' : gridShowLimit * gridColumns);
  const marketTemplateTitle = template.header?.title ?? header?.title;
  const rows = chunk(shown, gridColumns).map((markets, row): ItemOf<'grid-row'> => ({
    type: 'grid-row',
    key: `gr-${id}-${row * gridColumns}`,
    marketGroup,
    event,
    props: { markets, gridColumns, sport, league, competitionType, marketTemplateTitle },
  }));
  return [...(header?.description ? [headerItem(id, { description: header.description })] : []), ...rows, ...showMore];
}

/** A six-pack always has one, if only for its same-game-parlay mark. */
export function buildEventFooterItem({ event, template }: GroupContext): ItemOf<'event-footer'>[] {
  if (!template.eventDetails && template.type !== 'sixpack') return [];
  const props = { ...template.eventDetails, hasSGP: template.hasSGP ?? false };
  // The key names the event and not the group, so footers from two groups of one event would
  // clash. `withOneFooter` leaves one of them.
  return [{ type: 'event-footer', key: `ef-${event.id}`, event, props }];
}

function buildMarketRowItem(
  group: GroupContext,
  { market, marketIndex }: MarketEntry,
  hasLabelsAbove: boolean,
): CompetitionListItem {
  const { id, marketGroup, event, template } = group;
  const row = deriveStaticMarketRowProps(market, marketIndex, template);
  // A market without an id falls back to its index in the whole group, which a filter doesn't
  // shift.
  const key = `${id}-${market.id ?? marketIndex}`;
  // `hasLabelsAbove` goes to plain rows alone; a scrollable group's header has had its labels
  // removed.
  if (template.type !== 'scrollable') {
    return { type: 'market-row', key: `mr-${key}`, marketGroup, event, marketIndex, props: { ...row, hasLabelsAbove } };
  }
  const props = {
    ...row,
    initialScrolledSelectionIndex: market.initialScrolledSelectionIndex,
    forceScrollableNav: template.forceScrollableNav,
    scrollableAutoCenterSelected: template.scrollableAutoCenterSelected,
  };
  return { type: 'market-row-scrollable', key: `mrs-${key}`, marketGroup, event, marketIndex, props };
}

/**
 * The limit can be passed in because a six-pack shows its markets in full, whatever its
 * `showLimit` says.
 */
function buildListModeItems(group: GroupContext, entries: MarketEntry[], limit = group.template.showLimit) {
  if (entries.length === 0) return [];
  const header = buildMarketHeaderItem(group);
  // Asked of the header item that was really built, so rows count on labels only if some are drawn
  // above them.
  const hasLabels = Boolean(header[0]?.props.labels?.length);
  const { shown, showMore } = foldEntries(group, entries, resolveShowLimit(limit));
  return [...header, ...shown.map((entry) => buildMarketRowItem(group, entry, hasLabels)), ...showMore];
}

function buildSelectionRows(group: GroupContext, { market, marketIndex }: MarketEntry): ItemOf<'selection-row'>[] {
  const { id, marketGroup, event, template } = group;
  // May find nothing: the sport then comes from the template, and the filter group becomes 'all'.
  const competitor = template.computedCompetitors.find((one) => one.marketIndex === marketIndex);
  const about = {
    ...market,
    // The labels stand once above all sections, and a screen reader needs them at every button.
    marketHeader: market.marketHeader?.labels ? market.marketHeader : template.computedMarketHeader,
    marketTemplateTitle: market.marketHeader?.title,
    sport: competitor?.sport ?? template.sport,
  };
  const selections = (market.selections ?? []).map((selection, i) => ({
    ...selection,
    description: selection.description || (market.buttonOnly && market.name) || selection.description,
    metadata: { ...createMetaData({ ...about, i }), ...selection.metadata },
  }));
  // Worked out from the full number of selections, so a shorter last line gets the same column
  // count as the lines above it.
  const columns = resolveSelectionRowColumns(selections.length);
  return chunk(selections, SELECTION_ROW_MAX_COLUMNS).map((line, row) => ({
    type: 'selection-row',
    key: `sr-${id}-${market.id ?? marketIndex}-${row * SELECTION_ROW_MAX_COLUMNS}`,
    marketGroup,
    event,
    marketIndex,
    props: { selections: line, columns, filterGroup: competitor?.team ?? 'all' },
  }));
}

function buildRowGroupedItems(group: GroupContext, entries: MarketEntry[]): CompetitionListItem[] {
  if (entries.length === 0) return [];
  const { id } = group;
  const { markets, computedMarketHeader: header, showLimit } = group.template;
  const items: CompetitionListItem[] = [];
  if (header?.description) items.push(headerItem(id, { description: header.description, ...SECTION_HEADER }));
  if (header?.labels?.length) {
    // Measured on the first market of the group, not of the filtered entries, so the labels keep
    // their width when the filter changes.
    const colSpan = getSelectionRowColSpan(resolveSelectionRowColumns(markets[0]?.selections?.length ?? 0));
    items.push({ type: 'selection-labels', key: `lbl-${id}`, props: { labels: header.labels, colSpan } });
  }
  const { shown, showMore } = foldEntries(group, entries, resolveShowLimit(showLimit));
  let section = -1;
  for (const entry of shown) {
    // Looked up among all markets: a filter may have removed the one that carries the section's title.
    let start = entry.marketIndex;
    // Walks back to the nearest titled market, but not past the current section or index 0. Say
    // markets 0 and 3 have titles and the filter keeps 1, 2 and 4: market 1 leads back to 0 and
    // gets that header, market 2 ends at 0 again and adds none, and market 4 stops at 3 and starts
    // a new section. This relies on entries in rising order of `marketIndex`, which
    // `filterMarkets` keeps.
    while (start > Math.max(section, 0) && !markets[start]?.marketHeader?.title) start--;
    const sectionHeader = markets[start]?.marketHeader;
    if (start !== section && hasText(sectionHeader)) {
      items.push(headerItem(`${id}-${start}`, { ...sectionHeader, ...SECTION_HEADER }));
    }
    section = start;
    items.push(...buildSelectionRows(group, entry));
  }
  return [...items, ...showMore];
}

/**
 * Toggle, filter bar and footer don't depend on the entries, so a filter that matches no market
 * still leaves the bar there to choose another.
 */
function flattenColumns(group: GroupContext): CompetitionListItem[] {
  const entries = filterMarkets(group);
  const asRows = group.template.type === 'rowgrouped' ? buildRowGroupedItems : buildListModeItems;
  return [
    ...buildViewToggleItem(group),
    ...buildFilterNavItem(group),
    ...(isGridMode(group) ? buildGridItems(group, entries) : asRows(group, entries)),
    ...buildEventFooterItem(group),
  ];
}

function flattenStacked(group: GroupContext): CompetitionListItem[] {
  const { id, groupKey, marketGroup, template, state } = group;
  const header = prepareTemplateHeader(template);
  // Without anything to show in a header there would be nothing to press, so the group is drawn as
  // if open.
  if (!header || !(hasText(header) || header.headerDetails.length > 0)) return flattenColumns(group);
  // `toggledGroups` records a departure from the initial state, not "open". A group with
  // `initiallyOpen` false that is in the set gives false !== true, so it is open; one that starts
  // open and is in the set is closed.
  const isOpen = !header.collapsible || (template.initiallyOpen ?? true) !== state.toggledGroups.has(groupKey);
  return [
    { type: 'template-header', key: `th-${id}`, marketGroup, props: { groupKey, header, isOpen } },
    ...(isOpen ? flattenColumns(group) : []),
  ];
}

const flattenMarketTemplate = ({ id, marketGroup, event, template }: GroupContext): CompetitionListItem[] => [
  { type: 'market-template', key: `mt-${id}`, marketGroup, event, templateType: template.type },
];

/** The items of one group. What can't be cut into rows stays one item, drawn by the kit's template. */
export function flattenGroup(group: GroupContext): CompetitionListItem[] {
  const { type, markets, scrollType } = group.template;
  if (isStreamingGroup(group.marketGroup)) return flattenMarketTemplate(group);
  // Handled before the check for empty markets, because a six-pack without markets still brings
  // its footer.
  if (type === 'sixpack') {
    const entries = markets.map((market, marketIndex) => ({ market, marketIndex }));
    return [...buildListModeItems(group, entries, 'all'), ...buildEventFooterItem(group)];
  }
  if (markets.length === 0) return [];
  switch (type) {
    case 'stacked':
    case 'combined':
      return flattenStacked(group);
    case 'standard':
    case 'markettabs':
    case 'selectiontabs':
    case 'rowgrouped':
      return flattenColumns(group);
    case 'scrollable':
      if (scrollType !== 'row') return flattenMarketTemplate(group);
      return [
        ...buildFilterNavItem(group),
        ...buildListModeItems(group, filterMarkets(group)),
        ...buildEventFooterItem(group),
      ];
    default:
      return flattenMarketTemplate(group);
  }
}
