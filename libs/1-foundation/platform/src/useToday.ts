import { useSyncExternalStore } from 'react';
import { platformNow } from './platformClock';

const LOOK_EVERY_MS = 60_000;

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;
let shown = 0;

/** At midday: a day with a change of the clock is an hour shorter or longer. */
export function middayOf(time: number): number {
  return new Date(time).setHours(12, 0, 0, 0);
}

const read = (): number => {
  if (!timer) shown = middayOf(platformNow());
  return shown;
};

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  // One clock for all rows of a list. A timer for midnight itself would come late on a phone that has slept.
  timer ??= setInterval(() => {
    const today = middayOf(platformNow());
    if (today === shown) return;
    shown = today;
    for (const each of listeners) each();
  }, LOOK_EVERY_MS);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}

/** The midday of the device's present day, for texts such as "Tomorrow" on a page that stays open overnight. */
export const useToday = (): number => useSyncExternalStore(subscribe, read, read);
