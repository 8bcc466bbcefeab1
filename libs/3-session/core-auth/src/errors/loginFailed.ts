import { LOGIN_FAILED } from '../choices';
import { AuthServiceLoginError } from './authErrors';

/** A login that opened no session and names no reason. */
export function loginFailed(body: unknown = null, status = 200): AuthServiceLoginError {
  const { displayMessage, displaySubtext, code } = LOGIN_FAILED;
  return new AuthServiceLoginError(displayMessage, {
    status,
    body,
    payload: { status, body, displayMessage, displaySubtext, code },
  });
}
