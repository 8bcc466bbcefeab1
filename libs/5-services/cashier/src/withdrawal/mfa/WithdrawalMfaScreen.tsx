/*
 * Runs the code check for a withdrawal inside the shared verification layout. The strategy knows
 * how to check and resend a code, `useMfaFlow` turns it into handlers and display state, and the
 * provider gives these to the layout. An accepted code is reported and then passed on through
 * `onSuccess`, which receives the id that was verified.
 */
import { formatE164Phone } from '@varantis/account-flow';
import { useUser, type MfaChannel } from '@varantis/core-auth';
import { useMfaFlow, VerifyDeviceProvider, VerifyMFALayout } from '@varantis/core-auth/mfa';
import { DOMAIN } from '@varantis/core-monitoring';
import { useRef } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { captureEvent } from '../../reports/capture';
import { useFullHeight } from '../../sheet/layout';
import { useWithdrawalMfaStrategy } from './useWithdrawalMfaStrategy';

interface WithdrawalMfaScreenProps {
  mfaId: string;
  onSuccess: (mfaId: string) => void;
  onResend?: () => Promise<void>;
  onBack: () => void;
  onClose: () => void;
  /** The withdrawal is being sent again with the code's id. */
  isResubmitting?: boolean;
}

/** The sheet's own header has the title and both ways out. */
const parts = { ModalContentHeader: () => null };

/** The sheet that it stands in keeps clear of the status bar already. */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/** Asks for the code without which the operator holds a withdrawal back. */
export function WithdrawalMfaScreen(props: WithdrawalMfaScreenProps) {
  const { mfaId, onSuccess, onResend, onBack, onClose, isResubmitting = false } = props;
  const { user } = useUser();
  // A ref, since `changeChannel` sets it and the resend reads it in the same call, before another
  // render. While it is undefined, a resend goes through `onResend`.
  const channel = useRef<MfaChannel>(undefined);
  const strategy = useWithdrawalMfaStrategy({
    mfaId,
    phone: user?.mobileNumber ? formatE164Phone(user.mobileNumber) : null,
    getChannel: () => channel.current,
    onResend,
    onSuccess(verifiedId) {
      captureEvent({ domain: DOMAIN.WITHDRAWAL, metric: 'withdrawal_mfa.completed', result: 'Success' });
      onSuccess(verifiedId);
    },
  });
  const flow = useMfaFlow({ strategy });
  const height = useFullHeight();

  async function changeChannel(next: MfaChannel): Promise<void> {
    const before = channel.current;
    // The new channel must be set before the resend, which reads it through `getChannel`. If no
    // code goes out, the former one returns, so a later plain resend does not use the channel that
    // failed, and the throw tells the caller.
    channel.current = next;
    if (await flow.handleResend()) return;
    channel.current = before;
    throw new Error('No code was sent');
  }

  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <VerifyDeviceProvider
        contact={user?.mobileNumber ?? ''}
        onVerify={flow.handleCodeSubmit}
        onResend={flow.handleResend}
        onChangeChannel={changeChannel}
        displayError={flow.displayError}
        isRateLimited={flow.isRateLimited}
        isLoading={flow.isLoading || isResubmitting}
        dismissRootFlowOnSuccess={false}
      >
        <View style={{ height }}>
          <VerifyMFALayout onBack={onBack} onClose={onClose} avoidsKeyboard={false} parts={parts} />
        </View>
      </VerifyDeviceProvider>
    </SafeAreaInsetsContext>
  );
}
