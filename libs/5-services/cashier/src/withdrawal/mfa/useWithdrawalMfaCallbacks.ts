import { useMfaPushV1 } from '@varantis/core-auth/mfa';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { assign, getState, markVisit } from '../../store/cashierState';
import { close, goBack } from '../../store/navigation';
import { useCashierStore } from '../../store/useCashierStore';
import { completeWithdrawal } from '../submitWithdrawal';

/** What the code screen of the native withdrawal does. */
export function useWithdrawalMfaCallbacks() {
  const isResubmitting = useCashierStore(({ withdrawal }) => withdrawal.isSubmitting);
  const push = useMfaPushV1();
  return {
    isResubmitting,
    handleSuccess: (mfaId: string): void => void completeWithdrawal(mfaId),
    /** Only a code is sent, the way that the first one went: the withdrawal itself waits as it is. */
    async handleResend(): Promise<void> {
      const { mfaId, sent } = getState().withdrawal;
      if (!mfaId) return;
      const isSameVisit = markVisit();
      const universe = getCurrentApiUniverse() ?? '';
      const { id } = await push.mutateAsync({ userIdentifier: { mfaId }, universe });
      // By now another withdrawal may wait for a code of its own.
      if (isSameVisit() && getState().withdrawal.sent === sent) assign('withdrawal', { mfaId: id });
    },
    goBack,
    close,
  };
}
