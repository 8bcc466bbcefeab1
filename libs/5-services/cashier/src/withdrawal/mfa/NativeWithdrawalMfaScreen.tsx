/*
 * Passes the stored code id and the callbacks to the code screen, and shows nothing while there is
 * no id. An id stored after a resend reaches it as a new `mfaId`.
 */
import { useCashierStore } from '../../store/useCashierStore';
import { useWithdrawalMfaCallbacks } from './useWithdrawalMfaCallbacks';
import { WithdrawalMfaScreen } from './WithdrawalMfaScreen';

export function NativeWithdrawalMfaScreen() {
  const mfaId = useCashierStore(({ withdrawal }) => withdrawal.mfaId);
  const { handleSuccess, handleResend, goBack, close, isResubmitting } = useWithdrawalMfaCallbacks();
  if (!mfaId) return null;
  return (
    <WithdrawalMfaScreen
      mfaId={mfaId}
      onSuccess={handleSuccess}
      onResend={handleResend}
      onBack={goBack}
      onClose={close}
      isResubmitting={isResubmitting}
    />
  );
}
