import { platformNow } from '@varantis/platform';

const DAY_MS = 86_400_000;
/** A longer timer would come hours late on a phone that has slept. */
const LONGEST_WAIT_MS = 60_000;

type Moment = string | number | Date | null | undefined;

/** A start that is missing or unreadable counts as near, so that such an event is followed. */
export function isBefore24HoursFromNow(startTime: Moment, now: Moment): boolean {
  if (startTime == null || now == null) return true;
  const ahead = new Date(startTime).getTime() - new Date(now).getTime();
  return Number.isNaN(ahead) || ahead <= DAY_MS;
}

export interface PricedEvent {
  id: string;
  started?: boolean | null;
  startTime?: string | number | null;
}

/** Prices of an event are followed only from a day before its start. */
export const isInPriceWindow = (event: PricedEvent | null | undefined, now: number = platformNow()): boolean =>
  !!event && (event.started === true || isBefore24HoursFromNow(event.startTime, now));

/** Runs `start` once the event is in the window, at once when it already is. Returns what ends both. */
export function whenInPriceWindow(event: PricedEvent, start: () => () => void): () => void {
  let stop: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = () => {
    const now = platformNow();
    if (isInPriceWindow(event, now)) {
      stop = start();
      return;
    }
    const wait = new Date(event.startTime ?? now).getTime() - DAY_MS - now;
    timer = setTimeout(look, Math.min(wait, LONGEST_WAIT_MS));
  };
  look();
  return () => {
    clearTimeout(timer);
    stop?.();
  };
}
