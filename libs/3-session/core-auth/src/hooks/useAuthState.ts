/*
 * Gathers the whole auth state into one view for components, reading each field through its own
 * subscription. Both flags come from a single read of the status, so they can't both be true; for
 * a guest or after an error both are false.
 */
import { useValue } from '@varantis/state';
import { authState } from '../state/authState';
import { authUser$ } from '../state/authUser';
import { AuthStatus, type AuthState } from '../state/types';

interface AuthStateView extends AuthState {
  isAuthenticated: boolean;
  isLoading: boolean;
}

export function useAuthState(): AuthStateView {
  const status = useValue(authState.status);
  return {
    status,
    user: useValue(authUser$),
    isAuthenticated: status === AuthStatus.AUTHENTICATED,
    isLoading: status === AuthStatus.LOADING,
    error: useValue(() => authState.error.get()),
    sessionToken: useValue(authState.sessionToken),
    playerId: useValue(authState.playerId),
    sessionStartsAt: useValue(authState.sessionStartsAt),
    csaInfo: useValue(() => authState.csaInfo.get()),
    tempAuthToken: useValue(authState.tempAuthToken),
  };
}
