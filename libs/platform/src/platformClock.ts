/* oxlint-disable device/no-device-time -- here the device's clock becomes the platform's */

/** A header names whole seconds. */
const HEADER_MS = 1000;
/** So far apart, the device's clock was set, or the device slept. */
const JUMP_MS = 2000;

/** The same moment by three clocks: the platform's, the device's, and the one that nobody can set. */
let known: { platform: number; device: number; steady: number } | undefined;

const steadyNow = (): number => performance.now();

/**
 * The time by the platform's clock, in milliseconds since 1970. A phone's own may be hours off, so whatever
 * the platform has dated is compared, counted down and shown by this one. Until an answer has come it is the
 * device's.
 */
export function platformNow(): number {
  const device = Date.now();
  if (!known) return device;
  // One of the two stands still: the device's when it is set back, the steady one while a phone sleeps.
  return Math.round(known.platform + Math.max(device - known.device, steadyNow() - known.steady));
}

const hasJumped = ({ device, steady }: NonNullable<typeof known>): boolean =>
  Math.abs(Date.now() - device - (steadyNow() - steady)) > JUMP_MS;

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
  const isSure = known !== undefined && !hasJumped(known);
  const now = platformNow();
  if (isSure && mayBeOld && now > latest) return;
  const platform = Math.min(Math.max(now, earliest), latest);
  if (!isSure || platform !== now) known = { platform, device: Date.now(), steady: steadyNow() };
}

export function forgetPlatformTimeForTests(): void {
  known = undefined;
}
