import { MFA_ERRORS } from '../../choices';
import { useMfaAuthenticateV3 } from '../api/mfaMutations';
import { incorrectCode } from '../errors/createMfaHttpStatusError';
import type { MfaStrategy } from '../flow/types';
import { useProfileUpdateWithMfa, type ProfilePatch, type ProfileUpdateOptions } from './useProfileUpdateWithMfa';

interface MfaUpdatePlayerStrategyOptions extends Omit<ProfileUpdateOptions, 'initialPatch'> {
  patch: ProfilePatch;
}

/** A profile change on the code screen. The screen that calls this must stay: it holds patch and proof. */
export function useMfaUpdatePlayerStrategy(options: MfaUpdatePlayerStrategyOptions): MfaStrategy {
  const { patch, ...rest } = options;
  const isHandedOver = Boolean(options.initialChallengeId);
  const update = useProfileUpdateWithMfa({ ...rest, initialPatch: isHandedOver ? patch : undefined });
  const prove = useMfaAuthenticateV3();
  return {
    sendCode: () => update.initiateUpdate(patch),
    resendCode: update.resendCurrentLeg,
    async authenticateCode(code) {
      const mfaId = update.challengeId;
      if (!mfaId) throw new Error('No challengeId available');
      const { succeeded, mfaProof } = await prove.mutateAsync({ mfaId, code, sessionToken: '' });
      if (!succeeded) throw incorrectCode();
      // Without a proof nothing can be changed: the screen must not close as if it had been.
      if (!mfaProof) throw new Error(MFA_ERRORS.generic);
      await update.completeWithProof(mfaProof);
    },
    isLoading: prove.isPending || update.isLoading,
    // A code screen that is mounted anew for the next challenge finds its code already sent.
    sendCodeOnMount: update.challengeId === null,
  };
}
