import { VerificationLayout } from '@varantis/identity/verification';
import { RegistrationOverlayHost } from './RegistrationOverlayHost';

/** Verification follows a sign-up too, whose sheets may then still wait to be shown. */
export const VerificationRoutes = () => (
  <VerificationLayout>
    <RegistrationOverlayHost />
  </VerificationLayout>
);
