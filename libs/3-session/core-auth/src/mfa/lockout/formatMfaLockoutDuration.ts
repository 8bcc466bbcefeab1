/*
 * Words the time left of a lockout, rounded to one unit, for the player's message.
 */
import { platformNow } from '@varantis/platform';

export function formatMfaLockoutDuration(seconds: number): string {
  if (seconds < 90) {
    const whole = Math.max(1, Math.ceil(seconds));
    return whole === 1 ? '1 second' : `${whole} seconds`;
  }
  // At least 2 here, since 90 / 60 rounds up, so minutes need no singular.
  const minutes = Math.round(seconds / 60);
  if (minutes < 90) return `${minutes} minutes`;
  const hours = Math.round(seconds / 3600);
  return hours === 1 ? '1 hour' : `${hours} hours`;
}

export const mfaLockoutMessage = (blockedUntil: number, now = platformNow()): string =>
  `Maximum requested codes. Please wait ${formatMfaLockoutDuration((blockedUntil - now) / 1000)} before trying again.`;
