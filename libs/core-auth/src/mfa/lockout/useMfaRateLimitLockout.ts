import { platformNow } from '@varantis/platform';
import { useEffect, useReducer } from 'react';
import { mfaLockoutMessage } from './formatMfaLockoutDuration';
import { getMfaRateLimitBlockedUntil } from './mfaRateLimit';

/** A longer timer would fire at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** Reads the lockout at every render, and draws its screen anew once it is over. */
export function useMfaRateLimitLockout(): { isRateLimited: boolean; message: string | null } {
  // The compiler would keep the first answer of a call without arguments.
  'use no memo';
  const [, drawAnew] = useReducer((count: number) => count + 1, 0);
  const blockedUntil = getMfaRateLimitBlockedUntil();

  useEffect(() => {
    if (blockedUntil === null) return undefined;
    const wait = Math.max(blockedUntil - platformNow(), 0) + 1;
    const timer = setTimeout(drawAnew, Math.min(wait, LONGEST_TIMER_MS));
    return () => clearTimeout(timer);
  }, [blockedUntil]);

  return {
    isRateLimited: blockedUntil !== null,
    message: blockedUntil === null ? null : mfaLockoutMessage(blockedUntil),
  };
}
