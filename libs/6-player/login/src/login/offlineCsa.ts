import { authState, AuthServiceLoginError, AuthStatus } from '@varantis/core-auth';

const TITLE = 'Invalid username or password';

const createCredentialsInvalidLoginError = (): AuthServiceLoginError =>
  new AuthServiceLoginError(TITLE, {
    status: 401,
    payload: {
      status: 401,
      body: null,
      displayMessage: TITLE,
      displaySubtext: 'Please check your credentials and try again.',
      code: 'CREDENTIALS_INVALID',
    },
  });

/** The credentials are right, but the player has no account in this state yet. */
export function hasPendingOfflineCsaLogin(): boolean {
  const { status, csaInfo, tempAuthToken } = authState.peek();
  return status === AuthStatus.UNAUTHENTICATED && csaInfo !== null && tempAuthToken !== null;
}

type OfflineCsaResolution =
  | { action: 'dismissForCsa' }
  | { action: 'showCredentialsError'; error: AuthServiceLoginError };

export const resolvePendingOfflineCsaAfterLogin = (isCsaEnabled: boolean): OfflineCsaResolution =>
  isCsaEnabled
    ? { action: 'dismissForCsa' }
    : { action: 'showCredentialsError', error: createCredentialsInvalidLoginError() };
