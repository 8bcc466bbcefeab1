import type { MfaChannel } from '@varantis/core-auth';
import {
  createMfaHttpStatusError,
  useMfaAuthenticate,
  useMfaIdRef,
  useMfaPushV1,
  type MfaStrategy,
} from '@varantis/core-auth/mfa';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { useIsShown } from '@varantis/platform';
import { markVisit } from '../../store/cashierState';

interface WithdrawalMfaStrategyOptions {
  mfaId: string;
  /** Null without a number on file. */
  phone: string | null;
  getChannel: () => MfaChannel | undefined;
  onSuccess: (mfaId: string) => void;
  /** Asked for a new code while no channel is chosen. */
  onResend?: () => Promise<void>;
}

/** The code that a withdrawal waits for. Its request sent the first one already. */
export function useWithdrawalMfaStrategy(options: WithdrawalMfaStrategyOptions): MfaStrategy {
  const { mfaId, phone, getChannel, onSuccess, onResend } = options;
  const current = useMfaIdRef(mfaId);
  const check = useMfaAuthenticate();
  const push = useMfaPushV1();
  const isShown = useIsShown();
  return {
    sendCode: async () => undefined,
    async authenticateCode(code) {
      const id = current.get();
      if (!id) throw new Error('No mfaId available for withdrawal MFA');
      const isSameVisit = markVisit();
      const { succeeded } = await check.mutateAsync({ mfaId: id, code });
      if (!succeeded) throw createMfaHttpStatusError(404, 'Incorrect authentication code');
      // Whoever has gone back or closed the cashier meanwhile withdraws nothing.
      if (isShown.current && isSameVisit()) onSuccess(id);
    },
    async resendCode() {
      const channel = getChannel();
      if (!channel) {
        await onResend?.();
        return;
      }
      if (!phone) throw new Error('No phone number available for MFA push');
      const universe = getCurrentApiUniverse() ?? '';
      const { id } = await push.mutateAsync({ userIdentifier: { phone }, universe, channel });
      current.set(id);
    },
    isLoading: check.isPending || push.isPending,
    sendCodeOnMount: false,
  };
}
