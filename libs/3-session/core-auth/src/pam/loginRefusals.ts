/*
 * Builds ready-made login errors for outcomes that the login flow names itself. Each goes through
 * refusal, which copies message, status and body from the payload to the error and attaches the
 * payload as well, so that readers of either find the same facts.
 */
import { MFA_ERRORS } from '../choices';
import { AuthServiceLoginError, type LoginErrorPayload } from '../errors/authErrors';
import { normalizePamLoginError } from '../errors/loginErrors';

/**
 * A null status becomes undefined in the error's own options, while the payload keeps the null.
 */
const refusal = (payload: LoginErrorPayload) =>
  new AuthServiceLoginError(payload.displayMessage, {
    status: payload.status ?? undefined,
    body: payload.body,
    payload,
  });

/** The challenge stands in the body, where the code step reads it. */
export const codeRequired = (body: unknown) =>
  refusal({
    status: 403,
    body,
    displayMessage: 'Additional verification required',
    displaySubtext: 'Please complete the verification step to sign in.',
    code: 'REQUIRES_MFA',
  });

export const wrongCode = () =>
  refusal({
    status: 404,
    body: {},
    displayMessage: MFA_ERRORS.incorrect,
    code: 'CREDENTIALS_INVALID',
  });

/**
 * Silence is told as an HTTP 504 without a body, so its text comes from the same place as that of
 * a real one.
 */
export const loginUnanswered = () => refusal(normalizePamLoginError({ status: 504, body: null }));

export const sessionNotStored = () =>
  refusal({
    status: null,
    body: null,
    displayMessage: 'We could not save your login on this device',
    displaySubtext: 'Your device may be out of storage. Free up some space and try again.',
    code: 'STORAGE_FAILED',
  });
