import { AccountFlowLayout, type FlowNotification } from '@varantis/account-flow';
import type { ReactNode } from 'react';

interface VerificationStepProps {
  title?: string;
  subtitle?: string;
  notification?: FlowNotification | null;
  /** Buttons, which stay in view. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** The body of a screen under the header of verification. */
export const VerificationStep = (props: VerificationStepProps) => <AccountFlowLayout {...props} />;
