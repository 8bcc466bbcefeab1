import { VerifyMFAScreen as FlowCodeScreen } from '@varantis/account-flow';
import { VerifyDeviceProvider, type MfaFlow, type VerifyMFALayoutProps } from '@varantis/core-auth/mfa';
import type { ComponentProps } from 'react';
import { NeedHelpLink } from '../need-help/NeedHelpLink';

type Provider = ComponentProps<typeof VerifyDeviceProvider>;

interface VerifyMFAScreenProps
  extends
    Pick<VerifyMFALayoutProps, 'onBack' | 'onClose' | 'notice'>,
    Pick<Provider, 'contact' | 'sentToNewContact' | 'onVerify'> {
  mfa: MfaFlow;
  /** In place of the flow's own way to send another code. */
  onResend?: Provider['onResend'];
}

/** The code step of a flow that goes on by itself once the code was right, with the login's help under its field. */
export function VerifyMFAScreen({
  mfa,
  onResend = mfa.handleResend,
  onBack,
  onClose,
  notice,
  ...provider
}: VerifyMFAScreenProps) {
  return (
    <VerifyDeviceProvider
      {...provider}
      onResend={onResend}
      displayError={mfa.displayError}
      isRateLimited={mfa.isRateLimited}
      isLoading={mfa.isLoading}
      dismissRootFlowOnSuccess={false}
    >
      <FlowCodeScreen onBack={onBack} onClose={onClose} notice={notice} NeedHelpLink={NeedHelpLink} />
    </VerifyDeviceProvider>
  );
}
