/*
 * Turns a refused login into what the player sees and what the next step needs.
 * normalizePamLoginError chooses a rule from the body or the status and makes the payload that an
 * AuthServiceLoginError carries. The other functions start from such an error: the payload gives
 * text, code and place, while the error's own status and body give the flags and the details of a
 * code challenge. Errors of other kinds have no payload and are told by their class, name or
 * message.
 */
import {
  LOGIN_ERROR_BODY_KEYS,
  LOGIN_ERROR_BY_STATUS,
  LOGIN_ERROR_RULES,
  LOGIN_FAILED,
  type LoginErrorPlace,
} from '../choices';
import { ActionRequiresMfaSchema, type MfaChannel } from '../identity/mfaSchemas';
import { extractMfaIdFromUnknown } from '../identity/mfaWire';
import { redactSensitiveJsonForLog } from '../state/debugLog';
import {
  AuthNotInitializedError,
  AuthServiceLoginError,
  AuthValidationError,
  type LoginErrorPayload,
} from './authErrors';

interface LoginErrorFlags {
  accountRequiresMfa: boolean;
  isAccountSuspendedFailedLogins: boolean;
  isAccountLockedPostMerge: boolean;
  isPasswordExpired: boolean;
}

/**
 * Code, status and backendError are filled only from a payload; for other errors the title stands
 * alone.
 */
export interface LoginErrorDisplay {
  title: string;
  subtext: string | null;
  code?: string;
  status?: number | null;
  backendError?: string;
}

export interface LoginMfaChallenge {
  mfaId: string | null;
  channel: MfaChannel | null;
  reason: string | null;
}

// The text by which the address settings tell that no jurisdiction is chosen.
const JURISDICTION_MISSING = '[core-buildtime-config/pam-api]';
const NO_CONNECTION = 'We could not reach our service. Please check your connection and try again.';
const LONGEST_SUMMARY = 300;

export const getAuthApiErrorPayload = (error: unknown): LoginErrorPayload | null =>
  error instanceof AuthServiceLoginError ? (error.payload ?? null) : null;

/**
 * Reads the error's own fields, not the payload's, and turns missing ones into null so that
 * callers have one empty value to test.
 */
function getLoginErrorResponse(error: unknown): { status: number | null; body: unknown } {
  if (!(error instanceof AuthServiceLoginError)) return { status: null, body: null };
  return { status: error.status ?? null, body: error.body ?? null };
}

/**
 * Gives a text to search, whatever the body is. Null and undefined become a pair of quotes, and a
 * body that JSON cannot express, such as one that refers to itself, becomes the empty string
 * instead of throwing.
 */
export function bodyAsText(body: unknown): string {
  if (typeof body === 'string') return body;
  try {
    return JSON.stringify(body ?? '') ?? '';
  } catch {
    return '';
  }
}

/**
 * Unlike the payload's single code, several flags can be true at once: a body that names both an
 * expired password and a needed code sets two. An error of another class sets none.
 */
export function getLoginErrorFlags(error: unknown): LoginErrorFlags {
  const text = bodyAsText(getLoginErrorResponse(error).body);
  return {
    accountRequiresMfa: text.includes(LOGIN_ERROR_BODY_KEYS.REQUIRES_MFA),
    isAccountSuspendedFailedLogins: text.includes(LOGIN_ERROR_BODY_KEYS.TOO_MANY_FAILED_LOGINS),
    isAccountLockedPostMerge: text.includes(LOGIN_ERROR_BODY_KEYS.ACCOUNT_LOCKED_POST_MERGE),
    isPasswordExpired: text.includes(LOGIN_ERROR_BODY_KEYS.PASSWORD_EXPIRED),
  };
}

/** For diagnostics, which leave the device: a half-made session in the body keeps its token. */
export function summarizeAuthErrorBody(body: unknown): string | undefined {
  if (body === null || body === undefined) return undefined;
  const text = typeof body === 'string' ? body.trim() : bodyAsText(redactSensitiveJsonForLog(body));
  // An object without content says nothing in a diagnosis; a body that arrived as the string '{}'
  // is kept.
  if (text === '' || (typeof body !== 'string' && (text === '{}' || text === 'null'))) return undefined;
  return text.length > LONGEST_SUMMARY ? `${text.slice(0, LONGEST_SUMMARY)}…` : text;
}

function titleOf(error: unknown): string {
  if (!(error instanceof Error)) return 'Login failed. Please try again.';
  if (error instanceof AuthValidationError) return error.message;
  if (error instanceof AuthNotInitializedError) {
    return 'Authentication is not ready. Please refresh the page.';
  }
  // Known by its text, not by a class, so a change of that prefix in the address settings must be
  // made here too.
  if (error.message.includes(JURISDICTION_MISSING)) return 'Please select your state to continue.';
  // The client's own words are for developers.
  if (error.name === 'RequestFailedError') return NO_CONNECTION;
  // Also reached by an AuthServiceLoginError that has no payload.
  return error.message;
}

export function getLoginErrorDisplay(error: unknown): LoginErrorDisplay {
  const payload = getAuthApiErrorPayload(error);
  if (!payload) return { title: titleOf(error), subtext: null };
  return {
    title: payload.displayMessage,
    subtext: payload.displaySubtext ?? null,
    code: payload.code,
    status: payload.status,
    backendError: summarizeAuthErrorBody(payload.body),
  };
}

/**
 * An empty displayMessage counts as missing here, hence || and not ??; getLoginErrorDisplay would
 * show it as an empty title.
 */
export const getLoginErrorMessage = (error: unknown): string =>
  getAuthApiErrorPayload(error)?.displayMessage || titleOf(error);

export const isLoginMfaRequired = (error: unknown): boolean => getAuthApiErrorPayload(error)?.code === 'REQUIRES_MFA';

/**
 * Null means that no code step is to open. A challenge whose fields are all null still opens it.
 */
export function parseLoginMfaChallengeFromError(error: unknown): LoginMfaChallenge | null {
  if (!isLoginMfaRequired(error)) return null;
  const { status, body } = getLoginErrorResponse(error);
  // A refusal that came without a body still leads to the code step, where a new code can be asked.
  if (body === null) return status === null ? null : { mfaId: null, channel: null, reason: null };
  // safeParse reports a body of another shape instead of throwing, so the looser search for an id
  // below still gets its turn.
  const parsed = ActionRequiresMfaSchema.safeParse(body);
  const challenge = parsed.success ? parsed.data.ActionRequiresMfa : undefined;
  if (!challenge) return { mfaId: extractMfaIdFromUnknown(body), channel: null, reason: null };
  return {
    mfaId: challenge.mfaId,
    channel: challenge.channel ?? null,
    reason: challenge.reason ?? null,
  };
}

/** Where this failure is told, so that the form's banner and the app-wide modal never both do. */
export function getLoginErrorPlace(error: unknown): LoginErrorPlace {
  // Looked up by code, not by body. CREDENTIALS_INVALID is found here even when the status chose
  // it; RATE_LIMITED, UNAVAILABLE and UNKNOWN are not in this table and fall to the banner.
  const code = getAuthApiErrorPayload(error)?.code;
  return LOGIN_ERROR_RULES.find((rule) => rule.code === code)?.place ?? 'banner';
}

/** Turns the platform's refusal of a login into what the player reads. */
export function normalizePamLoginError(response: { status: number | null; body: unknown }): LoginErrorPayload {
  const { status, body } = response;
  const text = bodyAsText(body);
  // A cause named in the body wins over the status: 500 with 'PasswordExpired' gives
  // PASSWORD_EXPIRED, 503 without a known name gives UNAVAILABLE, and 404 without one ends at
  // LOGIN_FAILED. The search is case-sensitive, and a null status matches no range.
  const rule =
    LOGIN_ERROR_RULES.find(({ bodyKey }) => text.includes(bodyKey)) ??
    LOGIN_ERROR_BY_STATUS.find(({ from, to }) => status !== null && status >= from && status <= to) ??
    LOGIN_FAILED;
  return {
    status,
    body,
    code: rule.code,
    displayMessage: rule.displayMessage,
    displaySubtext: rule.displaySubtext,
  };
}
