/*
 * Runs the flow hook with made-up strategies and checks what a code screen would see: the text for
 * each failure, the lockout after a refused send, and the busy mark around the first code. Errors
 * pass through the real handling and the real lockout, so the tests cover these together with the
 * hook.
 */
import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { MFA_ERRORS } from '../../choices';
import { AuthServiceLoginError } from '../../errors/authErrors';
import { createMfaHttpStatusError } from '../errors/createMfaHttpStatusError';
import { clearMfaRateLimitBlockedUntil } from '../lockout/mfaRateLimit';
import type { MfaStrategy } from './types';
import { useMfaFlow } from './useMfaFlow';

const works = async () => undefined;
/**
 * Every step succeeds unless a test replaces it, and no code is sent on mount.
 */
const strategy = (steps: Partial<MfaStrategy> = {}): MfaStrategy => ({
  sendCode: works,
  resendCode: works,
  authenticateCode: works,
  isLoading: false,
  sendCodeOnMount: false,
  ...steps,
});
/**
 * Rejects only when called, so no rejected promise lies around unhandled before the hook runs the
 * step.
 */
const refuse = (error: unknown) => () => Promise.reject(error);
const loginError = (status: number, code: string, displayMessage: string) =>
  new AuthServiceLoginError('x', { payload: { status, body: null, code, displayMessage } });

// The lockout lives outside React and would outlast the hook, locking sends in the next test.
afterEach(clearMfaRateLimitBlockedUntil);

// The login errors show the order of choice: 404 with `CREDENTIALS_INVALID` takes the text for the
// status, 503 has no such text and shows its own, and `ACCOUNT_SUSPENDED` keeps its own although
// 403 would otherwise mean an expired code.
test.each<[string, unknown, string]>([
  ['verify', createMfaHttpStatusError(403), MFA_ERRORS.expired],
  ['verify', createMfaHttpStatusError(404), MFA_ERRORS.incorrect],
  ['verify', createMfaHttpStatusError(429), MFA_ERRORS.tooManyIncorrect],
  ['verify', createMfaHttpStatusError(500), MFA_ERRORS.generic],
  ['verify', loginError(404, 'CREDENTIALS_INVALID', 'Incorrect'), MFA_ERRORS.incorrect],
  ['verify', loginError(503, 'UNAVAILABLE', 'Try later'), 'Try later'],
  ['verify', loginError(403, 'ACCOUNT_SUSPENDED', 'Your account is suspended'), 'Your account is suspended'],
  ['send', createMfaHttpStatusError(404), MFA_ERRORS.playerNotFound],
  ['send', createMfaHttpStatusError(409), MFA_ERRORS.generic],
  ['send', createMfaHttpStatusError(422), 'Nothing to change'],
  ['send', 'broken', MFA_ERRORS.generic],
])('%s: %s shows its text', async (kind, error, text) => {
  // Both steps fail alike, so `kind` alone decides which one is tried.
  const failing = strategy({ authenticateCode: refuse(error), resendCode: refuse(error) });
  const onAuthError = jest.fn();
  const { result } = renderHook(() =>
    useMfaFlow({ strategy: failing, errorMessages: { send422: 'Nothing to change' }, onAuthError }),
  );
  await act(async () => {
    // A failed resend resolves to false, while a failed check rejects with the very error the
    // strategy threw.
    if (kind === 'send') expect(await result.current.handleResend()).toBe(false);
    else await expect(result.current.handleCodeSubmit('123456')).rejects.toBe(error);
  });
  expect(result.current).toMatchObject({ displayError: text, isRateLimited: false, isLoading: false });
  expect(onAuthError).toHaveBeenCalledTimes(kind === 'send' ? 0 : 1);
  act(() => result.current.clearErrors());
  expect(result.current.displayError).toBeNull();
});

test('a refused send locks further ones, not the check of a code, until its time is over', async () => {
  const resendCode = jest.fn(refuse(createMfaHttpStatusError(429)));
  const { result } = renderHook(() => useMfaFlow({ strategy: strategy({ resendCode }) }));
  await act(async () => expect(await result.current.handleResend()).toBe(false));
  // The refusal names no wait, and the lockout still runs for 60 seconds.
  expect(result.current).toMatchObject({
    isRateLimited: true,
    displayError: 'Maximum requested codes. Please wait 60 seconds before trying again.',
  });
  await act(async () => expect(await result.current.handleResend()).toBe(false));
  // The second press was stopped before it reached the strategy, so the count stays at one.
  expect(resendCode).toHaveBeenCalledTimes(1);
  await act(() => result.current.handleCodeSubmit('123456'));
  // One millisecond past the 60 seconds, so the deadline has surely passed.
  act(() => jest.advanceTimersByTime(60_001));
  expect(result.current).toMatchObject({ isRateLimited: false, displayError: null });
});

test('the first code goes out once, also where effects run twice, and keeps the screen busy', async () => {
  const sendCode = jest.fn(works);
  // The strategy itself reports `isLoading` false, so the busy mark can only come from the hook.
  const first = strategy({ sendCode, sendCodeOnMount: true });
  const { result } = renderHook(() => useMfaFlow({ strategy: first }), { wrapper: StrictMode });
  // Busy from the start: the count of running requests begins at one when a first code is due.
  expect(result.current.isLoading).toBe(true);
  // An empty async step lets the pending send settle and its state updates be applied.
  await act(async () => undefined);
  expect(sendCode).toHaveBeenCalledTimes(1);
  expect(result.current.isLoading).toBe(false);
});
