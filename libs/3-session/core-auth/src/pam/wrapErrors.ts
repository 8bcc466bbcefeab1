import { AuthServiceLoginError, toError, type LoginErrorPayload } from '../errors/authErrors';
import { loginFailed } from '../errors/loginFailed';
import { normalizePamLoginError } from '../errors/loginErrors';
import { normalizePamGatewayMfaError } from './normalizePamGatewayMfaError';

type Normalize = (refusal: { status: number | null; body: unknown }) => LoginErrorPayload;

async function bodyOf(response: Response): Promise<unknown> {
  try {
    return JSON.parse(await response.clone().text());
  } catch {
    return null;
  }
}

/** A refusal by HTTP becomes an error with the player's text; every other error stays what it is. */
async function wrap(error: unknown, normalize: Normalize): Promise<Error> {
  const response =
    error !== null && typeof error === 'object' && 'response' in error ? (error.response as Response | null) : null;
  if (typeof response?.status !== 'number') return toError(error);
  const { status } = response;
  const body = await bodyOf(response);
  const payload = normalize({ status, body });
  return new AuthServiceLoginError(payload.displayMessage, { status, body, payload });
}

export async function wrapLoginError(error: unknown): Promise<Error> {
  // An accepted login whose answer is empty or no JSON.
  if ((error as Error | null)?.name === 'SyntaxError') return loginFailed();
  return wrap(error, normalizePamLoginError);
}

export const wrapGatewayMfaError = (error: unknown): Promise<Error> => wrap(error, normalizePamGatewayMfaError);
