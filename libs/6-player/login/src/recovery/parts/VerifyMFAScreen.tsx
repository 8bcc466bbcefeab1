import {
  VerifyDeviceProvider,
  VerifyMFALayout,
  type MfaFlow,
  type VerifyMFALayoutProps,
} from '@varantis/core-auth/mfa';
import {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
  ModalContentHeader,
  useModalShellScreen,
} from '@varantis/modal-shell';
import type { ComponentProps } from 'react';
import { NeedHelpLink } from '../need-help/NeedHelpLink';

const parts = {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
  ModalContentHeader,
  NeedHelpLink,
  useModalShellScreen,
};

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
      <VerifyMFALayout onBack={onBack} onClose={onClose} notice={notice} parts={parts} />
    </VerifyDeviceProvider>
  );
}
