/*
 * Wraps the login calls of the service for screens. Each goes through run, which keeps the loading
 * flag and the error and rethrows; the rejection is then turned into an outcome with ok: false, so
 * callers need no try.
 */
import type { LoginCredentials, LoginMfaInput, ResendLoginMfaInput } from '../facade/adapter';
import { authService } from '../facade/authService';
import { toError } from '../errors/authErrors';
import { useAuthAction } from './useAuthAction';

export type LoginOutcome = { ok: true } | { ok: false; error: Error };
export type ResendOutcome = { ok: true; id: string } | { ok: false; error: Error };

const failed = (error: unknown) => ({ ok: false as const, error: toError(error) });

/** The login's actions never fail: each tells its outcome. */
export function useLogin() {
  const { run, isLoading, error, setError } = useAuthAction();
  // Drops what the service returned: ok: true says that the call didn't fail, not that a session
  // was opened.
  const done = () => ({ ok: true as const });

  return {
    login: (credentials: LoginCredentials): Promise<LoginOutcome> =>
      run(() => authService.login(credentials)).then(done, failed),
    completeLoginMfa: (input: LoginMfaInput): Promise<LoginOutcome> =>
      run(() => authService.completeLoginMfa(input)).then(done, failed),
    resendLoginMfaPush: (input: ResendLoginMfaInput): Promise<ResendOutcome> =>
      run(() => authService.resendLoginMfaPush(input)).then(({ id }) => ({ ok: true as const, id }), failed),
    clearError: () => setError(null),
    // Lets a screen show a failure of its own in the same place; it stays until clearError or the
    // next action.
    failWithError: (failure: Error) => setError(failure),
    isLoading,
    error,
  };
}
