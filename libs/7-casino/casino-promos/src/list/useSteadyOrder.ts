import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import type { Promo } from '../records';
import { getPromoKey } from './ordering';

/** The keys that are still there in their old order, and each new one behind the key that it follows now. */
export function keepOrder(before: readonly string[], now: readonly string[]): string[] {
  const order = before.filter((key) => now.includes(key));
  now.forEach((key, index) => {
    if (!order.includes(key)) order.splice(index === 0 ? 0 : order.indexOf(now[index - 1]!) + 1, 0, key);
  });
  return order;
}

/** A bonus that is taken or given up changes its place only once the player looks elsewhere, never under their finger. */
export function useSteadyOrder(promos: readonly Promo[]): Promo[] {
  const isShown = useIsFocused();
  const [before, setBefore] = useState<readonly string[]>([]);
  const byKey = new Map(promos.map((promo, index) => [getPromoKey(promo, index, promos), promo]));
  const order = keepOrder(isShown ? before : [], [...byKey.keys()]);
  if (order.join() !== before.join()) setBefore(order);
  return order.map((key) => byKey.get(key)!);
}
