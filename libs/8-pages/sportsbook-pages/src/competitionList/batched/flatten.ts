/*
 * Turns events, or whole competitions, into one flat array of list items in which neighbouring
 * markets of a group share a batch item. Competitions pass through `frameCompetitions`, which
 * calls back into `flattenEvents`; that walks the events and hands each market group to
 * `flattenGroup`, where the template type decides how the markets are cut. The player's choices
 * come in as a `FlattenState` argument, and nothing is kept between calls. Card styling runs last,
 * since it depends on which items an event ends up with.
 */
import { type MarketGroupProps, type ViewCompetition, type ViewEvent } from '@varantis/sportsbook-shared/markets';
import type { MarketRecord } from '@varantis/ui/sbk/MarketData';

import { EMPTY_FLATTEN_STATE, type FlattenState } from '../listState';
import { frameCompetitions, markEventBounds, stampCardStyle, withOneFooter } from '../rows/flatten';
import {
  buildEventFooterItem,
  buildFilterNavItem,
  buildGridItems,
  buildGroupContext,
  buildMarketHeaderItem,
  buildViewToggleItem,
  filterMarkets,
  foldEntries,
  type GroupContext,
  isGridMode,
  isStreamingGroup,
  type MarketEntry,
  resolveShowLimit,
} from '../rows/flattenGroup';
import type { ItemOf, ListItem } from '../rows/items';

export interface EventMeta {
  event: ViewEvent;
  routeEventToCompetition: boolean;
}

type OfGroup = ListItem & { marketGroup: MarketGroupProps; eventMeta: EventMeta };

export type MarketBatchItem = OfGroup & {
  type: 'market-batch';
  templateType: string;
  markets: MarketRecord[];
  /** The place of the first of `markets` in its group. */
  startIndex: number;
  /**
   * True only on the first batch of a group whose batches own the header; where a separate
   * market-header item is built, it is false on every batch.
   */
  renderHeader: boolean;
};

export type StreamingGroupItem = OfGroup & { type: 'streaming-group' };

/** Everything around the markets is as in the row-level list. */
export type BatchedListItem =
  | MarketBatchItem
  | StreamingGroupItem
  | (ListItem & {
      type: 'event-header';
      eventMeta: EventMeta;
      eventHeaderProps: NonNullable<ViewEvent['eventHeaderProps']>;
    })
  | ItemOf<
      | 'competition-header'
      | 'view-all'
      | 'event-footer'
      | 'market-header'
      | 'show-more'
      | 'filter-nav'
      | 'view-toggle'
      | 'grid-row'
    >;

const DEFAULT_OPTIONS = { batchSize: 1, sixpackBatchSize: 2, hasCardStructure: true };

export type BatchOptions = Partial<typeof DEFAULT_OPTIONS>;

/** Runs of at most `size` markets that are neighbours in their group, since a batch counts on from its first. */
function cutIntoRuns(entries: MarketEntry[], size: number) {
  const runs: { startIndex: number; markets: MarketRecord[] }[] = [];
  for (const { market, marketIndex } of entries) {
    const run = runs.at(-1);
    // Both room and adjacency are needed. At size 2, indices 0, 1, 2 give runs 0+2 and 2+1, while
    // a filter that leaves 1 and 3 gives 1+1 and 3+1, because 3 does not follow 1.
    if (run && run.markets.length < size && run.startIndex + run.markets.length === marketIndex)
      run.markets.push(market);
    else runs.push({ startIndex: marketIndex, markets: [market] });
  }
  return runs;
}

function flattenGroup(group: GroupContext, eventMeta: EventMeta, options: typeof DEFAULT_OPTIONS): BatchedListItem[] {
  const { id, marketGroup, template } = group;
  const { type, markets } = template;
  // Tested before the markets are, so a streaming group keeps its item even while it has no
  // markets.
  if (isStreamingGroup(marketGroup)) return [{ type: 'streaming-group', key: `sg-${id}`, marketGroup, eventMeta }];
  if (markets.length === 0) return [];

  const batches = (entries: MarketEntry[], size: number, ownsHeader: boolean) =>
    cutIntoRuns(entries, size).map((run, index): MarketBatchItem => ({
      ...run,
      type: 'market-batch',
      key: `mb-${id}-${run.markets[0]?.id ?? run.startIndex}`,
      templateType: type,
      marketGroup,
      eventMeta,
      renderHeader: ownsHeader && index === 0,
    }));
  const footer = buildEventFooterItem(group);
  // Batches carry this flag in `eventMeta`, but the footer is built from the group context alone
  // and has to be marked here.
  if (eventMeta.routeEventToCompetition) for (const item of footer) item.routeEventToCompetition = true;

  // Indices are taken from the unfiltered markets, so a batch's `startIndex` is a place in the
  // whole group.
  const all = markets.map((market, marketIndex) => ({ market, marketIndex }));
  // Six-packs return before filters, controls and the show limit are applied, so all their markets
  // are listed.
  if (type === 'sixpack') return [...batches(all, options.sixpackBatchSize, true), ...footer];
  // These lay their markets out together, under labels that every batch would repeat.
  const isOneLayout = type === 'rowgrouped' || (type === 'scrollable' && template.scrollType === 'col');
  // An infinite size puts the whole group into one batch, again without a filter or a limit.
  if (type === 'slider' || type === 'micromarket' || type === 'squares')
    return [...batches(all, Infinity, true), ...footer];

  // The filter comes before the limit, so the limit counts only markets that passed it.
  const entries = filterMarkets(group);
  const controls = [...buildViewToggleItem(group), ...buildFilterNavItem(group)];
  if (isGridMode(group)) return [...controls, ...buildGridItems(group, entries), ...footer];
  const { shown, showMore } = foldEntries(group, entries, resolveShowLimit(template.showLimit));
  const rows = isOneLayout
    ? batches(shown, Infinity, true)
    : [...buildMarketHeaderItem(group), ...batches(shown, options.batchSize, false)];
  return [...controls, ...rows, ...showMore, ...footer];
}

export function flattenEvents(
  events: readonly ViewEvent[],
  given: BatchOptions = {},
  state: FlattenState = EMPTY_FLATTEN_STATE,
  routeEventToCompetition = false,
): BatchedListItem[] {
  const options = { ...DEFAULT_OPTIONS, ...given };
  return events.flatMap((event) => {
    if (event.display !== true) return [];
    const { id, eventHeaderProps, keyMarketGroups = [] } = event;
    const eventMeta = { event, routeEventToCompetition };
    // Each group may bring a footer of its own, so the surplus is removed once the groups are
    // joined.
    const items = withOneFooter(
      keyMarketGroups.flatMap((group) => flattenGroup(buildGroupContext(group, event, state), eventMeta, options)),
    );
    // Has to be in front before styling, so that the header becomes the top of the card.
    if (eventHeaderProps) items.unshift({ type: 'event-header', key: `eh-${id}`, eventMeta, eventHeaderProps });
    if (options.hasCardStructure) stampCardStyle(items);
    else markEventBounds(items);
    return items;
  });
}

export function flattenCompetitions(
  competitions: readonly ViewCompetition[],
  openIds: ReadonlySet<string> = new Set(),
  state: FlattenState = EMPTY_FLATTEN_STATE,
  options: BatchOptions = {},
): BatchedListItem[] {
  // `hasCardStructure` stands after the spread so that no caller can override it: here the
  // competition is the card, and its events are only marked within it.
  return frameCompetitions(competitions, openIds, ({ events, displayAsEvent }) =>
    flattenEvents(events, { ...options, hasCardStructure: false }, state, Boolean(displayAsEvent)),
  );
}
