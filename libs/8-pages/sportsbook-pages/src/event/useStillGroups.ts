import { useIsInSight } from '@varantis/sportsbook-shared';
import type { MarketDisplayGroup, MarketDisplayRow } from '@varantis/sportsbook-shared/api';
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
  [...(selectionIds ?? []), ...(selections ?? []).map(({ id }) => id)].filter((id) => !!id);

function keepRows(shown: readonly MarketDisplayRow[], fresh: readonly MarketDisplayRow[]): MarketDisplayRow[] {
  const added = [...fresh];
  const kept = shown.map((row, index) => {
    const ids = idsOf(row);
    const current = take(added, (one) =>
      ids.length > 0 ? idsOf(one).some((id) => ids.includes(id)) : one === fresh[index],
    );
    if (!current) return row;
    return {
      ...current,
      selectionIds: current.selectionIds?.map((id, cell) => id ?? row.selectionIds?.[cell] ?? null),
    };
  });
  return [...kept, ...added.filter((row) => idsOf(row).length > 0)];
}

function keepGroup(shown: MarketDisplayGroup, fresh: MarketDisplayGroup | undefined): MarketDisplayGroup {
  // Its questions follow one another in the same place.
  if (fresh?.streamingTopic) return fresh;
  const added = [...(fresh?.markets ?? [])];
  // Closed until a push says otherwise.
  const markets = shown.markets?.map(
    (market) => take(added, ({ id }) => id === market.id) ?? { ...market, active: false },
  );
  return {
    ...(fresh ?? shown),
    markets: [...(markets ?? []), ...added],
    marketDisplayRows: keepRows(shown.marketDisplayRows ?? [], fresh?.marketDisplayRows ?? []),
  };
}

const isSameGroup = (one: MarketDisplayGroup, other: MarketDisplayGroup) =>
  one.marketDisplayTypeId === other.marketDisplayTypeId &&
  one.marketDisplayGroupDisplayName === other.marketDisplayGroupDisplayName &&
  one.streamingTopic === other.streamingTopic;

function keepGroups(shown: readonly MarketDisplayGroup[], fresh: readonly MarketDisplayGroup[]): MarketDisplayGroup[] {
  const added = [...fresh];
  return [
    ...shown.map((group) =>
      keepGroup(
        group,
        take(added, (one) => isSameGroup(one, group)),
      ),
    ),
    ...added,
  ];
}

/**
 * The event with its prices where the player sees them. After a suspension the page is loaded anew, and by then markets
 * have come and gone: while the player looks at it, one that is gone keeps its place, closed, and a new one stands at
 * the end of its group. The kick-off makes another page of it.
 */
export function useStillGroups(event: DetailedEvent): DetailedEvent {
  const isInSight = useIsInSight();
  const [last, setLast] = useState({ event, isInSight, shown: event });
  if (last.event === event && last.isInSight === isInSight) return last.shown;
  let shown = event;
  if (isInSight && last.isInSight && last.event.started === event.started) {
    const groups = keepGroups(last.shown.originalMarketDisplayGroups, event.originalMarketDisplayGroups);
    shown = transformDetailedEvent({ ...event, keyMarketGroups: groups }, currentOddsType());
  }
  setLast({ event, isInSight, shown });
  return shown;
}
