import { platformNow } from '@varantis/platform';

import { type BoardDetails, BoardStatus } from '../api/records';

/** A timer can't wait for weeks, and the service may take a moment to close a board. */
const [SOONEST_MS, LATEST_MS] = [10_000, 600_000];

/** Asks for a board anew soon after its end, so that whoever watches sees the results. */
export function createEndWatch(reload: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = () => clearTimeout(timer);
  return {
    stop,
    watch({ status, endAt }: BoardDetails): void {
      stop();
      if (status === BoardStatus.COMPLETED || !endAt) return;
      const left = Date.parse(endAt) - platformNow();
      timer = setTimeout(reload, Math.min(Math.max(left + 1000, SOONEST_MS), LATEST_MS));
    },
  };
}
