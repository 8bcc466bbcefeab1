/*
 * Turns competitions and their events into one flat array of items that a list can draw row by
 * row. Events pass through `flattenEvent`, which joins the items of their market groups, puts the
 * header in front and moves one footer to the end. Only then are the first and last items marked,
 * because the marks go by position. The marks are written onto the items themselves, which were
 * built in the same pass. What the user has opened, filtered or expanded comes in through `state`
 * and is not changed here.
 */
import type { ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';

import type { ListedCompetition } from '../keepPlaces';
import { EMPTY_FLATTEN_STATE, type FlattenState } from '../listState';
import { buildGroupContext, flattenGroup } from './flattenGroup';
import type { CompetitionListItem, CompetitionRef, ItemOf, ListItem } from './items';

/** Makes one card of the items from `startIndex` on. */
export function stampCardStyle(items: ListItem[], startIndex = 0): void {
  // An empty range, or a `startIndex` past the end, stamps nothing. With one item `first` and
  // `last` are the same object, so 'only' replaces the 'first' just written.
  const first = items[startIndex];
  const last = items.at(-1);
  if (!first || !last) return;
  first.cardStyle = 'first';
  last.cardStyle = first === last ? 'only' : 'last';
}

/**
 * A lone item gets both marks, and an empty event gets none.
 */
export function markEventBounds(items: ListItem[]): void {
  const [first, last] = [items[0], items.at(-1)];
  if (first) first.startsEvent = true;
  if (last) last.endsEvent = true;
}

/** A feed may list an event twice, and a virtualised list would then draw one view for both. */
export function withUniqueKeys<Item extends ListItem>(items: Item[]): Item[] {
  // Three items with the key "a" come out as "a", "a~1" and "a~2". Repeats are copied, so the item
  // passed in keeps its key.
  const counts = new Map<string, number>();
  return items.map((item) => {
    const count = counts.get(item.key) ?? 0;
    counts.set(item.key, count + 1);
    return count === 0 ? item : { ...item, key: `${item.key}~${count}` };
  });
}

/** Any group may bring a footer: the event keeps the first, as its last item. */
export function withOneFooter<Item extends ListItem>(items: Item[]): Item[] {
  const footer = items.find(({ type }) => type === 'event-footer');
  return footer ? [...items.filter(({ type }) => type !== 'event-footer'), footer] : items;
}

/**
 * The card's own id stands in for a missing competition id, so `competitionId` is filled either
 * way.
 */
export const toCompetitionRef = ({ id, competitionId, name, sportId }: ListedCompetition): CompetitionRef => ({
  cardId: id,
  competitionId: competitionId ?? id,
  competitionName: name ?? '',
  sportId: sportId ?? '',
});

/**
 * The types whose renderers open the event on a press, and so read `routeEventToCompetition`. A
 * grid row doesn't.
 */
const PRESSABLE_TYPES: ReadonlySet<string> = new Set([
  'event-header',
  'event-footer',
  'market-row',
  'market-row-scrollable',
  'selection-row',
  'market-template',
]);

function flattenEvent(event: ViewEvent, state: FlattenState): CompetitionListItem[] {
  const items = (event.keyMarketGroups ?? []).flatMap((group) => flattenGroup(buildGroupContext(group, event, state)));
  if (event.eventHeaderProps) {
    const props = { ...event.eventHeaderProps, disablePagination: true, disableSkeleton: true } as const;
    items.unshift({ type: 'event-header', key: `eh-${event.id}`, event, props });
  }
  return withOneFooter(items);
}

export function flattenEvents(
  events: readonly ViewEvent[],
  stampCardStyles = true,
  state = EMPTY_FLATTEN_STATE,
  routeEventToCompetition = false,
): CompetitionListItem[] {
  return events.flatMap((event) => {
    // Strictly true: an event with no `display` value is left out too.
    if (event.display !== true) return [];
    const items = flattenEvent(event, state);
    if (routeEventToCompetition) {
      for (const item of items) if (PRESSABLE_TYPES.has(item.type)) item.routeEventToCompetition = true;
    }
    if (stampCardStyles) stampCardStyle(items);
    else markEventBounds(items);
    return items;
  });
}

/** An open competition is one card, from its header down to "View All". */
export function frameCompetitions<Item>(
  competitions: readonly ViewCompetition[],
  openIds: ReadonlySet<string>,
  itemsOf: (competition: ViewCompetition) => Item[],
) {
  return competitions.flatMap((competition): (Item | ItemOf<'competition-header' | 'view-all'>)[] => {
    const { id, events } = competition;
    // A competition without events loses its header as well, so no empty card can be opened.
    if (!events?.length) return [];
    const props = toCompetitionRef(competition);
    const isOpen = openIds.has(id);
    const header = { type: 'competition-header', key: `ch-${id}`, props: { ...props, isOpen } } as const;
    // `itemsOf` isn't called for a closed competition, which saves the work of flattening its
    // events.
    if (!isOpen) return [header];
    return [header, ...itemsOf(competition), { type: 'view-all', key: `va-${id}`, props, cardStyle: 'last' }];
  });
}

export const flattenCompetitions = (
  competitions: readonly ViewCompetition[],
  openIds: ReadonlySet<string> = new Set(),
  state = EMPTY_FLATTEN_STATE,
): CompetitionListItem[] =>
  frameCompetitions(competitions, openIds, ({ events, displayAsEvent }) =>
    flattenEvents(events, false, state, Boolean(displayAsEvent)),
  );
