import { getAuthApiErrorPayload, getLoginErrorPlace } from '../../errors/loginErrors';
import { authState } from '../../state/authState';
import { LOGIN_ERROR_MODAL_CONTENT, type LoginErrorModalCode } from './loginErrorModalContent';

/** The failed login that the modal tells about; null when there is none, or when the form tells it. */
export function getLoginErrorModalCode(): LoginErrorModalCode | null {
  const error = authState.error.get();
  const code = getAuthApiErrorPayload(error)?.code;
  if (!code || getLoginErrorPlace(error) !== 'modal') return null;
  return Object.hasOwn(LOGIN_ERROR_MODAL_CONTENT, code) ? (code as LoginErrorModalCode) : null;
}
