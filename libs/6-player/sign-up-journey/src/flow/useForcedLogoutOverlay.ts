import { pamDiffusionState } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useIsFocused } from 'expo-router';
import { useLayoutEffect } from 'react';
import { flowActions } from './flowActions';
import { restrictedAccountOverlay } from './overlays';

/**
 * Says why a session ended in a sheet of registration or verification, in place of the app's own
 * dialog. `isReady` is false while a journey that is about to begin would take the sheet away.
 */
export function useForcedLogoutOverlay(isReady = true): void {
  const reason = useValue(pamDiffusionState.logoutReason);
  const isInFront = useIsFocused();
  const isHeard = isReady && isInFront;
  useLayoutEffect(() => {
    // The time limit has a notice of its own, with what the player can do about it.
    if (!reason || !isHeard || reason === 'time-limit-reached') return;
    const isRestricted = reason === 'prohibited' || reason === 'suspended' || reason === 'self-excluded';
    flowActions.showOverlay(isRestricted ? restrictedAccountOverlay(reason) : { kind: 'login-error-unverified' });
    pamDiffusionState.logoutReason.set(null);
  }, [reason, isHeard]);
}
