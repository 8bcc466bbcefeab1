import { observe } from '@varantis/state';

import { betslipStore$ } from '../store';
import type { BetslipPrice } from '../store';
import { patchStraight } from '../store/straights';

/** How long a moved price is marked. Whether the player still has to accept it is another matter. */
const MARKED_MS = 5000;

const timers = new Map<string, { odds?: BetslipPrice; timer: ReturnType<typeof setTimeout> }>();

export function clearAllPriceChangeTimers(): void {
  for (const { timer } of timers.values()) clearTimeout(timer);
  timers.clear();
}

/** Takes the marks away again, whether a push, a quote or a refusal brought them. Returns the way to stop. */
export const clearPriceMarksInTime = (): (() => void) =>
  observe(() => {
    for (const { selectionId, odds, priceChangeDirection } of betslipStore$.straights.get()) {
      const running = timers.get(selectionId);
      if (priceChangeDirection === 'none' || (running && running.odds === odds)) continue;
      clearTimeout(running?.timer);
      const timer = setTimeout(() => {
        timers.delete(selectionId);
        patchStraight(selectionId, () => ({ priceChangeDirection: 'none' }));
      }, MARKED_MS);
      timers.set(selectionId, { odds, timer });
    }
  });
