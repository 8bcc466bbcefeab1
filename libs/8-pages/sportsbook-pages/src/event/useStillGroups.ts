import { useHoldsStill } from '@varantis/sportsbook-shared';
import {
  ALTERNATIVE_THREE_PACK,
  MOVING_LINES_SLIDER,
  SLIDER,
  SQUARES,
  STANDARD_THREE_PACK,
  type MarketDisplayGroup,
  type MarketDisplayRow,
} from '@varantis/sportsbook-shared/api';
import { transformDetailedEvent } from '@varantis/sportsbook-shared/markets';
import { currentOddsType } from '@varantis/sportsbook-shared/odds';
import { useState } from 'react';

import type { DetailedEvent } from './useEventDetailData';

/** Takes the first item that fits out of the list. */
function take<Item>(items: Item[], fits: (item: Item) => boolean): Item | undefined {
  const index = items.findIndex(fits);
  return index < 0 ? undefined : items.splice(index, 1)[0];
}

const idsOf = ({ selectionIds, selections }: MarketDisplayRow) =>
  [...(selectionIds ?? []), ...(selections ?? []).map(({ id }) => id)].flatMap((id) => id || []);

/** What these draw is one market, in one size: another one takes its place. */
const ONE_MARKET_TYPES: ReadonlySet<string | undefined> = new Set([
  SLIDER,
  MOVING_LINES_SLIDER,
  STANDARD_THREE_PACK,
  ALTERNATIVE_THREE_PACK,
  SQUARES,
]);

/** `offered` are the selections of the response before. */
function keepRows(
  shown: readonly MarketDisplayRow[],
  fresh: readonly MarketDisplayRow[],
  offered: ReadonlySet<string>,
): MarketDisplayRow[] {
  const rest = [...fresh];
  const updates = shown.map((row, index) => {
    const ids = idsOf(row);
    return take(rest, (one) => (ids.length > 0 ? idsOf(one).some((id) => ids.includes(id)) : one === fresh[index]));
  });
  const added = rest.filter((row) => idsOf(row).length > 0);
  const kept = shown.map((row, index) => {
    const update = updates[index];
    if (update) {
      const selectionIds = update.selectionIds?.map((id, cell) => id ?? row.selectionIds?.[cell] ?? null);
      return { ...update, selectionIds };
    }
    // Nobody is about to press what was closed before.
    return (!idsOf(row).some((id) => offered.has(id)) && added.shift()) || row;
  });
  return [...kept, ...added];
}

function keepGroup(
  shown: MarketDisplayGroup,
  fresh: MarketDisplayGroup | undefined,
  offered: ReadonlySet<string>,
): MarketDisplayGroup {
  // Its questions follow one another in the same place.
  if (fresh?.streamingTopic || (fresh && ONE_MARKET_TYPES.has(fresh.marketDisplayTypeId))) return fresh;
  const marketDisplayRows = keepRows(shown.marketDisplayRows ?? [], fresh?.marketDisplayRows ?? [], offered);
  const ids = new Set(marketDisplayRows.flatMap(idsOf));
  const added = [...(fresh?.markets ?? [])];
  const markets = (shown.markets ?? []).flatMap((market) => {
    const update = take(added, ({ id }) => id === market.id);
    if (update) return update;
    // Closed until a push says otherwise.
    return market.selections?.some(({ id }) => ids.has(id)) ? { ...market, active: false } : [];
  });
  return { ...(fresh ?? shown), markets: [...markets, ...added], marketDisplayRows };
}

const isSameGroup = (one: MarketDisplayGroup, other: MarketDisplayGroup) =>
  one.marketDisplayTypeId === other.marketDisplayTypeId &&
  one.marketDisplayGroupDisplayName === other.marketDisplayGroupDisplayName &&
  one.streamingTopic === other.streamingTopic;

function keepGroups(last: StillEvent, fresh: DetailedEvent): DetailedEvent {
  const added = [...fresh.originalMarketDisplayGroups];
  const offered = new Set(
    last.event.originalMarketDisplayGroups.flatMap(({ marketDisplayRows = [] }) => marketDisplayRows.flatMap(idsOf)),
  );
  const kept = last.shown.originalMarketDisplayGroups.map((group) =>
    keepGroup(
      group,
      take(added, (one) => isSameGroup(one, group)),
      offered,
    ),
  );
  const event = transformDetailedEvent({ ...fresh, keyMarketGroups: [...kept, ...added] }, currentOddsType());
  // By its markets' ids a group that has gained one would be another, and what the player has folded would open.
  const keyMarketGroups = event.keyMarketGroups.map((group, index) => ({
    ...group,
    key: last.shown.keyMarketGroups[index]?.key ?? group.key,
  }));
  return { ...event, keyMarketGroups };
}

interface StillEvent {
  /** As received. */
  event: DetailedEvent;
  holdsStill: boolean;
  shown: DetailedEvent;
}

/**
 * The event with its prices where the player sees them. After a suspension the page is loaded anew, and by then markets
 * have come and gone: while the player looks at it, one that is gone keeps its place, closed, and a new one stands at
 * the end of its group, or where one was closed before. The kick-off makes another page of it.
 */
export function useStillGroups(event: DetailedEvent): DetailedEvent {
  const holdsStill = useHoldsStill();
  const [last, setLast] = useState<StillEvent>({ event, holdsStill, shown: event });
  if (last.event === event && last.holdsStill === holdsStill) return last.shown;
  let shown = event;
  if (holdsStill && last.holdsStill && last.event.started === event.started) shown = keepGroups(last, event);
  setLast({ event, holdsStill, shown });
  return shown;
}
