import { observable } from '@varantis/state';

/** Kept by the biometric login; here, so that the auth library can tell when a login still runs. */
export const biometricState = observable({
  isEnabled: false,
  resetCalloutPending: false,
  biometricAutoLoginInProgress: false,
  savePromptDecisionPending: false,
});

/** Lives until the app's process ends; nobody watches it. */
export const sessionState = {
  promptSuppressedThisSession: false,
  biometricLoginAttemptsThisSession: 0,
  biometricDismissedThisSession: false,
  lastLoginViaBiometric: false,
};
