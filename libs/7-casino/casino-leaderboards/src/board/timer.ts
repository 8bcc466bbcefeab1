import { getTimeRemaining, type TimeRemaining, useTimeRemaining } from '@varantis/casino-ui/leaderboards';

const TICK_MS = 30_000;

interface Timer {
  timer: string;
  /** Less than a day is left. */
  isElapsedSoon: boolean;
}

function labelOf({ days, hours, minutes }: TimeRemaining): Timer {
  const weeks = Math.floor(days / 7);
  const isElapsedSoon = days < 1;
  const units = [`${weeks}w`, `${days}d`, `${hours}h`, `${minutes}m`];
  const largest = [weeks, days, hours, minutes].findIndex((count) => count > 0);
  return { timer: `${units[largest] ?? '<1m'} left`, isElapsedSoon };
}

export const computeTimer = (startAt?: string | null, endAt?: string | null): Timer =>
  labelOf(getTimeRemaining(endAt, { startAt }));

/** "2w left", "6d left", renewed while the board runs. Nothing where its dates aren't known. */
export function useTimer(startAt?: string | null, endAt?: string | null): Timer {
  const remaining = useTimeRemaining(endAt, TICK_MS, { startAt });
  return startAt && endAt ? labelOf(remaining) : { timer: '', isElapsedSoon: false };
}
