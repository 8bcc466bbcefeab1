import { VerifyMFALayout, type CodeScreenParts, type VerifyMFALayoutProps } from '@varantis/core-auth/mfa';
import {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
  ModalContentHeader,
  useModalShellScreen,
} from '@varantis/modal-shell';

const shellParts = { ModalContentHeader, useModalShellScreen, FLOW_SCREEN_CONTENT_CLASS, FLOW_SCREEN_SHELL_CLASS };

type VerifyMFAScreenProps = Omit<VerifyMFALayoutProps, 'parts'> & Pick<CodeScreenParts, 'NeedHelpLink'>;

/**
 * The code step of every flow. It stands inside a `VerifyDeviceProvider`. The one of
 * `@varantis/login/VerifyMFAScreen` has the help link filled in.
 */
export function VerifyMFAScreen({ NeedHelpLink, ...props }: VerifyMFAScreenProps) {
  return <VerifyMFALayout {...props} parts={{ ...shellParts, NeedHelpLink }} />;
}
