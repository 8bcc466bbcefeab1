import { VerifyMFAScreen as FlowCodeScreen } from '@varantis/account-flow';
import type { VerifyMFALayoutProps } from '@varantis/core-auth/mfa';
import { NeedHelpLink } from '../need-help/NeedHelpLink';

/** The code step of a flow, with the login's help under its field. */
export function VerifyMFAScreen(props: Omit<VerifyMFALayoutProps, 'parts'>) {
  return <FlowCodeScreen {...props} NeedHelpLink={NeedHelpLink} />;
}
