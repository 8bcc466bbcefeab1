import { biometricState } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useEffect, useMemo } from 'react';
import { biometricService } from './service';

/** Whether biometric login is on, and whether the player is yet to learn that it was reset. */
export function useBiometricSettings() {
  const isEnabled = useValue(biometricState.isEnabled);
  const resetCalloutPending = useValue(biometricState.resetCalloutPending);
  useEffect(() => {
    void biometricService.ensureInitialized();
  }, []);
  return useMemo(() => ({ isEnabled, resetCalloutPending }), [isEnabled, resetCalloutPending]);
}
