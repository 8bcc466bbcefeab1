import { observable } from '@varantis/state';
import { AuthStatus, type AuthState } from './types';

export const emptyAuthState = (status: AuthStatus): AuthState => ({
  status,
  user: null,
  error: null,
  sessionToken: null,
  playerId: null,
  sessionStartsAt: null,
  csaInfo: null,
  tempAuthToken: null,
});

/** Whole records are written by the facade alone; others change single fields at most. */
export const authState = observable<AuthState>(emptyAuthState(AuthStatus.LOADING));
