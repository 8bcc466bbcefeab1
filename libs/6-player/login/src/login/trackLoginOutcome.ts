/*
 * Turns the outcome of a login into analytics events. A success is read from the auth state, so it
 * has to be reported once the player is set there; a refusal is sorted by its error, and the first
 * case that fits decides the event.
 */
import {
  authState,
  getLoginErrorDisplay,
  getLoginErrorFlags,
  getLoginErrorPlace,
  isLoginMfaRequired,
  parseSessionIdFromToken,
} from '@varantis/core-auth';
import {
  LoginScreens,
  trackErrorEvent,
  trackLoginAccountBlocked,
  trackLoginPasswordExpired,
  trackLoginSuccess,
  type LoginMethod,
} from '../analytics/loginAnalytics';

export function trackLoggedIn(loginMethod: LoginMethod): void {
  const { playerId, sessionToken, user } = authState.peek();
  if (!playerId) return;
  trackLoginSuccess({
    playerId,
    pamSessionId: sessionToken ? parseSessionIdFromToken(sessionToken) : null,
    lastLogin: user?.lastLoginDatetime,
    loginMethod,
  });
}

/** Each refused login counts once, under what it is. */
export function trackLoginRefused(error: Error): void {
  // A demand for a code is a further step and not a refusal, so it sends nothing here.
  if (isLoginMfaRequired(error)) return;
  if (getLoginErrorFlags(error).isPasswordExpired) {
    trackLoginPasswordExpired();
    return;
  }
  const { title, code, status, backendError } = getLoginErrorDisplay(error);
  // Without a code even an error meant for the modal is sent as a general one below.
  if (code && getLoginErrorPlace(error) === 'modal') {
    trackLoginAccountBlocked({ errorCode: code, errorMessage: title });
    return;
  }
  trackErrorEvent({
    errorLocation: LoginScreens.CREDENTIALS,
    errorMessage: title,
    errorType: status ? 'api' : 'client',
    errorCode: code,
    httpStatus: status,
    backendError,
  });
}
