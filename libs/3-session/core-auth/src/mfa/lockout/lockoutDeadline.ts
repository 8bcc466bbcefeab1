import { platformNow } from '@varantis/platform';

import { MFA_DEFAULT_LOCKOUT_MS } from '../../choices';
import type { NormalizedMfaError } from '../errors/normalizeMfaError';

/** Numbers below this are seconds since the epoch, not milliseconds. */
const SMALLEST_MILLISECONDS = 1e11;

function asInstant(value: unknown): number {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  if (typeof number === 'number' && Number.isFinite(number)) {
    return number < SMALLEST_MILLISECONDS ? number * 1000 : number;
  }
  return typeof value === 'string' ? Date.parse(value) : Number.NaN;
}

/** The wait is taken before the time of day: a phone's clock may be wrong. A refusal may name neither. */
export function lockoutDeadline(
  { retryAfterSeconds, blockedUntil }: Pick<NormalizedMfaError, 'retryAfterSeconds' | 'blockedUntil'>,
  now = platformNow(),
): number {
  if (retryAfterSeconds !== null) return now + retryAfterSeconds * 1000;
  const instant = asInstant(blockedUntil);
  return instant > now ? instant : now + MFA_DEFAULT_LOCKOUT_MS;
}
