/* oxlint-disable device/no-device-time -- here the device's clock becomes the platform's */
import { steadyNow } from './steadyNow';

/** A header names whole seconds. */
const HEADER_MS = 1000;

/** The same moment by two clocks: the platform's, and the one of the device that nobody can set. */
let known: { platform: number; steady: number } | undefined;

/**
 * The time by the platform's clock, in milliseconds since 1970. A phone's own may be hours off, so whatever
 * the platform has dated is compared, counted down and shown by this one. Until an answer has come it is the
 * device's.
 */
export function platformNow(): number {
  // The device's own clock has no say any more: whoever sets it ahead would be told that a session has lasted for
  // hours, or an offer run out.
  return known ? Math.round(known.platform + steadyNow() - known.steady) : Date.now();
}

interface DatedAnswer {
  /** Its `Date` header. A browser may keep it from the app. */
  date: string | null;
  /** From the request to the answer: the header was written somewhere in between. */
  waitedMs: number;
  /** It may come from a cache, and then tells the time at which it was first given. */
  mayBeOld: boolean;
}

/** Changes no more than the answer proves, so a countdown doesn't jump with each of them. */
export function learnPlatformTime({ date, waitedMs, mayBeOld }: DatedAnswer): void {
  const earliest = Date.parse(date ?? '');
  if (Number.isNaN(earliest)) return;
  const latest = earliest + HEADER_MS + waitedMs;
  const now = platformNow();
  if (known && mayBeOld && now > latest) return;
  const platform = Math.min(Math.max(now, earliest), latest);
  if (!known || platform !== now) known = { platform, steady: steadyNow() };
}

export function forgetPlatformTimeForTests(): void {
  known = undefined;
}
