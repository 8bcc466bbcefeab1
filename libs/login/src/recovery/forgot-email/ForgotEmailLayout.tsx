/*
 * Puts the recovery stack inside the provider, so its screens share one context.
 */
import { RecoveryStack } from '../parts/RecoveryStack';
import { ForgotEmailProvider } from './ForgotEmailProvider';

export const ForgotEmailLayout = () => (
  <ForgotEmailProvider>
    <RecoveryStack />
  </ForgotEmailProvider>
);
