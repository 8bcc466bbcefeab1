/*
 * Tells whether a login, a biometric auto-login or an open save-prompt decision is still under
 * way; any one suffices.
 */
import { useValue } from '@varantis/state';
import { authState } from '../state/authState';
import { biometricState } from '../state/biometricState';
import { AuthStatus } from '../state/types';

export const useIsAuthFlowInProgress = (): boolean =>
  useValue(
    () =>
      authState.status.get() === AuthStatus.LOADING ||
      biometricState.biometricAutoLoginInProgress.get() ||
      biometricState.savePromptDecisionPending.get(),
  );
