/*
 * Sends a code to a phone number and checks it, with no challenge to start from, so the first code
 * is sent on mount. The id of the latest push stays inside the strategy until a right code hands
 * it to `onSuccess`, as the proof a later request can carry.
 */
import { useMfaAuthenticateV2, useMfaPush } from '../api/mfaMutations';
import type { MfaStrategy } from '../flow/types';
import { useMfaIdRef } from '../flow/useMfaIdRef';
import { pushStrategy } from './pushStrategy';

interface MfaPushStrategyOptions {
  phoneNumber: string;
  universe: string;
  onSuccess?: (mfaId: string) => unknown;
}

/** Proves a phone number. */
export function useMfaPushStrategy({ phoneNumber, universe, onSuccess }: MfaPushStrategyOptions): MfaStrategy {
  const push = useMfaPush();
  const check = useMfaAuthenticateV2();
  return pushStrategy({
    mfaId: useMfaIdRef(),
    push: () => push.mutateAsync({ phoneNumber, universe }),
    check: check.mutateAsync,
    reset: check.reset,
    complete: (mfaId) => onSuccess?.(mfaId),
    isLoading: push.isPending || check.isPending,
    sendCodeOnMount: true,
  });
}
