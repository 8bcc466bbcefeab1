import { useEffect, useReducer } from 'react';
import { mfaLockoutMessage } from './formatMfaLockoutDuration';
import { getMfaRateLimitBlockedUntil } from './mfaRateLimit';

/** A timer for the end itself would come late on a phone that has slept. */
const LOOK_EVERY_MS = 1000;

/** Reads the lockout at every render, and draws its screen anew once it is over. */
export function useMfaRateLimitLockout(): { isRateLimited: boolean; message: string | null } {
  // The compiler would keep the first answer of a call without arguments.
  'use no memo';
  const [, drawAnew] = useReducer((count: number) => count + 1, 0);
  const blockedUntil = getMfaRateLimitBlockedUntil();

  useEffect(() => {
    if (blockedUntil === null) return undefined;
    const timer = setInterval(() => {
      if (getMfaRateLimitBlockedUntil() !== blockedUntil) drawAnew();
    }, LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, [blockedUntil]);

  return {
    isRateLimited: blockedUntil !== null,
    message: blockedUntil === null ? null : mfaLockoutMessage(blockedUntil),
  };
}
