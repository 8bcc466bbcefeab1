import { useState } from 'react';
import { useIsInSight } from './useIsInSight';

/**
 * The items in the order in which the player sees them. After a login a page's lists come anew, sorted for the player:
 * while the page is in sight nothing changes places under a finger, and what is new goes to the end. With the next
 * `refreshCount` the player has asked for the new order.
 */
export function useStillOrder<Item>(
  items: readonly Item[],
  idOf: (item: Item, index: number) => string,
  refreshCount = 0,
): Item[] {
  const isInSight = useIsInSight();
  const byId = new Map(items.map((item, index) => [idOf(item, index), item]));
  const ids = [...byId.keys()];
  const [order, setOrder] = useState({ ids, refreshCount });
  const isStill = isInSight && refreshCount === order.refreshCount;
  const seen = isStill ? order.ids.filter((id) => byId.has(id)) : [];
  const next = [...seen, ...ids.filter((id) => !seen.includes(id))];
  // After a log-out nothing is there for a moment: what comes then has its old place.
  if (next.length > 0 && (next.join() !== order.ids.join() || refreshCount !== order.refreshCount)) {
    setOrder({ ids: next, refreshCount });
  }
  return next.map((id) => byId.get(id)!);
}
