import { Callout } from '@varantis/ui/Callout';

/** Why the finger or the face opens nothing any more, and what does. */
export const BiometricResetNotice = () => (
  <Callout
    status="info"
    title="Biometric login was reset"
    description="Log in with your password. You can turn it on again in your account settings."
  />
);
