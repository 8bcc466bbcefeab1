/*
 * Checks how a failed login becomes a title, a code, a place on the screen, a set of flags or a
 * code challenge. Most cases send a body through normalizePamLoginError first, as a real refusal
 * would go, and then question the resulting error. Errors built by hand cover what that path does
 * not produce, such as an empty message.
 */
import { LOGIN_ERROR_BODY_KEYS } from '../choices';
import { AuthNotInitializedError, AuthServiceLoginError, AuthValidationError } from './authErrors';
import {
  getLoginErrorDisplay,
  getLoginErrorFlags,
  getLoginErrorMessage,
  getLoginErrorPlace,
  normalizePamLoginError,
  parseLoginMfaChallengeFromError,
  summarizeAuthErrorBody,
} from './loginErrors';

/**
 * Status and body are set on the error as well as in its payload, because the flags and the
 * challenge are read from the error itself, while the display is read from the payload.
 */
const refused = (body: unknown, status: number | undefined = 403) => {
  const payload = normalizePamLoginError({ status: status ?? null, body });
  return new AuthServiceLoginError(payload.displayMessage, { status, body, payload });
};

// None of these errors has a payload, so both functions must fall back to the same title.
it.each([
  [new AuthValidationError('Username is required'), 'Username is required'],
  [new AuthNotInitializedError(), 'Authentication is not ready. Please refresh the page.'],
  [new Error('[core-buildtime-config/pam-api] no code'), 'Please select your state to continue.'],
  [new Error('as it is'), 'as it is'],
  ['text', 'Login failed. Please try again.'],
])('titles %s', (error, title) => {
  expect(getLoginErrorDisplay(error)).toEqual({ title, subtext: null });
  expect(getLoginErrorMessage(error)).toBe(title);
});

it.each([
  [LOGIN_ERROR_BODY_KEYS.REQUIRES_MFA, 'REQUIRES_MFA', 'step'],
  [LOGIN_ERROR_BODY_KEYS.TOO_MANY_FAILED_LOGINS, 'ACCOUNT_SUSPENDED_FAILED_LOGINS', 'modal'],
  [LOGIN_ERROR_BODY_KEYS.ACCOUNT_LOCKED_POST_MERGE, 'ACCOUNT_LOCKED_POST_MERGE', 'step'],
  [LOGIN_ERROR_BODY_KEYS.PASSWORD_EXPIRED, 'PASSWORD_EXPIRED', 'banner'],
  [LOGIN_ERROR_BODY_KEYS.InvalidCredentials, 'CREDENTIALS_INVALID', 'banner'],
  [LOGIN_ERROR_BODY_KEYS.ACCOUNT_SUSPENDED, 'ACCOUNT_SUSPENDED', 'modal'],
  [LOGIN_ERROR_BODY_KEYS.ACCOUNT_DORMANT, 'ACCOUNT_DORMANT', 'modal'],
  [LOGIN_ERROR_BODY_KEYS.SELF_EXCLUDED, 'SELF_EXCLUDED', 'modal'],
  [LOGIN_ERROR_BODY_KEYS.PLAYER_LOGIN_FORBIDDEN, 'DAILY_PLAY_TIME_EXCEEDED', 'modal'],
  ['something else', 'UNKNOWN', 'banner'],
])('gives "%s" the code %s and shows it in one place', (name, code, place) => {
  // The same name as plain text, as a key and inside a nested message: all three must lead to one
  // code, since the body is searched as text.
  for (const body of [name, { [name]: {} }, { errors: [{ message: `x ${name}` }] }]) {
    expect(getLoginErrorDisplay(refused(body)).code).toBe(code);
    expect(getLoginErrorPlace(refused(body))).toBe(place);
  }
});

it('finds flags anywhere in a body', () => {
  // The body is a string that merely looks like JSON; it is searched as it stands, without being
  // parsed.
  expect(getLoginErrorFlags(refused('{"message":"your PasswordExpired"}'))).toEqual({
    accountRequiresMfa: false,
    isAccountSuspendedFailedLogins: false,
    isAccountLockedPostMerge: false,
    isPasswordExpired: true,
  });
});

it('falls back to its own message when the payload has none', () => {
  // The display takes the payload's empty text as it is, while getLoginErrorMessage treats empty
  // as missing and goes on to the error's own message.
  const payload = { status: 400, body: null, code: 'X', displayMessage: '' };
  const error = new AuthServiceLoginError('own', { payload });
  expect(getLoginErrorDisplay(error).title).toBe('');
  expect(getLoginErrorMessage(error)).toBe('own');
});

// The first body has the name as a key with the details beneath it; the second has it as a value,
// with the id lying beside it.
it.each([
  [{ ActionRequiresMfa: { mfaId: 'm', channel: 'email' } }, { mfaId: 'm', channel: 'email', reason: null }],
  [{ error: { __type: 'ActionRequiresMfa', mfaId: 'n' } }, { mfaId: 'n', channel: null, reason: null }],
])('reads the challenge of %j', (body, challenge) => {
  expect(parseLoginMfaChallengeFromError(refused(body))).toEqual(challenge);
});

it('knows a challenge without a body only by its status', () => {
  // The 403 in the payload does not count: without a status on the error itself there is no
  // challenge.
  const payload = { status: 403, body: null, code: 'REQUIRES_MFA', displayMessage: '' };
  expect(parseLoginMfaChallengeFromError(new AuthServiceLoginError('', { payload }))).toBeNull();
  expect(parseLoginMfaChallengeFromError(new AuthServiceLoginError('', { status: 403, payload }))).toEqual({
    mfaId: null,
    channel: null,
    reason: null,
  });
});

// 301 characters are cut to 300 plus the ellipsis, and a blank or empty body gives no summary at
// all.
it.each([
  ['x'.repeat(301), `${'x'.repeat(300)}…`],
  ['  ', undefined],
  [{}, undefined],
  [null, undefined],
  [{ a: 1 }, '{"a":1}'],
  [{ player: { access_token: 'secret' } }, '{"player":{"access_token":"[REDACTED]"}}'],
])('summarises a body', (body, summary) => {
  expect(summarizeAuthErrorBody(body)).toBe(summary);
});
