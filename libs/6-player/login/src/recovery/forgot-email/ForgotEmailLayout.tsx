/*
 * Keeps the flow's screens under one provider, so that they share its memory.
 */
import { RecoveryStack } from '../parts/RecoveryStack';
import { ForgotEmailProvider } from './ForgotEmailProvider';

export const ForgotEmailLayout = () => (
  <ForgotEmailProvider>
    <RecoveryStack label="Forgotten email address" />
  </ForgotEmailProvider>
);
