import { authState, AuthServiceLoginError, AuthStatus } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';

/** Stands above the form as a refusal of the platform does. */
export const createLoginError = (title: string, displaySubtext: string, code: string): AuthServiceLoginError =>
  new AuthServiceLoginError(title, {
    status: 401,
    payload: { status: 401, body: null, displayMessage: title, displaySubtext, code },
  });

/** Whoever is told that their password is wrong resets it, and reads the same again. */
const createNoAccountHereError = (): AuthServiceLoginError =>
  createLoginError(
    `You have no account in ${getCurrentJurisdiction()?.jurisdictionDisplay ?? 'this state'}`,
    'Your password is right. Log in where your account is, or join here with another email address.',
    // Not that of unknown credentials, whose address is taken along to the sign-up.
    'NO_ACCOUNT_HERE',
  );

/** The credentials are right, but the player has no account in this state yet. */
export function hasPendingOfflineCsaLogin(): boolean {
  const { status, csaInfo, tempAuthToken } = authState.peek();
  return status === AuthStatus.UNAUTHENTICATED && csaInfo !== null && tempAuthToken !== null;
}

type OfflineCsaResolution =
  | { action: 'dismissForCsa' }
  | { action: 'showCredentialsError'; error: AuthServiceLoginError };

export const resolvePendingOfflineCsaAfterLogin = (isCsaEnabled: boolean): OfflineCsaResolution =>
  isCsaEnabled ? { action: 'dismissForCsa' } : { action: 'showCredentialsError', error: createNoAccountHereError() };
