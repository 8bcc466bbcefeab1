import { onChanceToReconnect } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';

import { betBuildingService } from '../quotes';
import { betslipStore$ } from '../store';
import { refreshBetBuilding } from '../store/betslip-actions';

const RETRY_MS = 5000;

/** Has the betslip priced as soon as the back-end can be reached again. Returns the way to stop. */
export function retryAfterOutage(): () => void {
  function retry(): void {
    // A request on a slow line must not be cut off by the next.
    if (betBuildingService.isWorthRepeating() && !betslipStore$.isBetBuildingLoading.peek()) refreshBetBuilding();
  }

  let timer: ReturnType<typeof setInterval> | undefined;
  const stopObserving = observe(() => {
    clearInterval(timer);
    timer = betBuildingService.isWorthRepeating() ? setInterval(retry, RETRY_MS) : undefined;
  });
  const stopListening = onChanceToReconnect(retry);
  return () => {
    stopObserving();
    stopListening();
    clearInterval(timer);
  };
}
