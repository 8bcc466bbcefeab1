/*
 * Confirms a change of password with a code, starting from the challenge of an earlier step. A
 * resend replaces that challenge here and through `setMfaId`. Once the code is accepted, the same
 * challenge id goes along with both passwords to `changePassword`.
 */
import type { MfaChannel } from '../../identity/mfaSchemas';
import { useMfaAuthenticate, useMfaPushV1 } from '../api/mfaMutations';
import type { MfaStrategy } from '../flow/types';
import { useMfaIdRef } from '../flow/useMfaIdRef';
import { phonePushBody } from './phonePushBody';
import { pushStrategy } from './pushStrategy';

interface MfaChangePasswordStrategyOptions {
  phoneNumber: string | null | undefined;
  universe: string;
  currentPassword: string;
  newPassword: string;
  /** The challenge of the step before, and where a newer one is kept. */
  mfaId: string | null | undefined;
  setMfaId: (mfaId: string) => void;
  getChannel?: () => MfaChannel | null | undefined;
  changePassword: (input: { currentPassword: string; newPassword: string; mfaId: string }) => Promise<unknown>;
  onSuccess?: () => unknown;
}

export function useMfaChangePasswordStrategy(options: MfaChangePasswordStrategyOptions): MfaStrategy {
  const { currentPassword, newPassword, setMfaId, changePassword, onSuccess } = options;
  const push = useMfaPushV1();
  const check = useMfaAuthenticate();
  return pushStrategy({
    mfaId: useMfaIdRef(options.mfaId),
    // `phonePushBody` throws when there is no number; inside an async function that becomes a
    // rejection which the caller of `resendCode` can catch.
    push: async () => push.mutateAsync(phonePushBody(options)),
    onPushed: setMfaId,
    check: check.mutateAsync,
    reset: check.reset,
    // Runs only after a right code. If the change is refused, `onSuccess` is skipped and the error
    // leaves through `authenticateCode`, so it reaches the screen by the same way as a wrong code.
    complete: async (mfaId) => {
      await changePassword({ currentPassword, newPassword, mfaId });
      await onSuccess?.();
    },
    isLoading: push.isPending || check.isPending,
    sendCodeOnMount: false,
  });
}
