/*
 * Keeps the flow's screens under one provider, so that they share its memory.
 */
import { RecoveryStack } from '../parts/RecoveryStack';
import { ForgotPasswordProvider } from './ForgotPasswordProvider';

export const ForgotPasswordLayout = () => (
  <ForgotPasswordProvider>
    <RecoveryStack label="Forgotten password" />
  </ForgotPasswordProvider>
);
