// The countdown of a code with which a bet is placed at a counter.

const DAY_MS = 86_400_000;

export const BET_AHEAD_PADDED_DAY = '+ 24 Hours';
export const BET_AHEAD_INPLAY_OR_EXPIRED = 'Inplay or Expired';

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

export function isBetAheadExpired(expiresAt: string, now: number): boolean {
  // A time that can't be read gives NaN, which compares as false with everything, so it needs its
  // own check to count as expired.
  const at = Date.parse(expiresAt);
  return Number.isNaN(at) || at < now;
}

export function betAheadTimeLeft(expiresAt: string, now: number): string {
  if (isBetAheadExpired(expiresAt, now)) return BET_AHEAD_INPLAY_OR_EXPIRED;
  const left = Date.parse(expiresAt) - now;
  // Exactly 24 hours still shows as "24:00:00".
  if (left > DAY_MS) return BET_AHEAD_PADDED_DAY;
  const seconds = left / 1000;
  // With 61,500 ms left this is 0.017 hours, 1.025 minutes and 1.5 seconds, each cut down to
  // "00:01:01".
  return [seconds / 3600, (seconds % 3600) / 60, seconds % 60].map(twoDigits).join(':');
}
