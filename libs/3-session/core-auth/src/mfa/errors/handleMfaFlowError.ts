/*
 * Turns anything thrown while a code is sent or checked into one reaction of the screen. The error
 * is first normalized, then logged and reported, then given to the caller's own callback, and last
 * shown as a text or handed to the lockout. The text depends on the step, because the same status
 * means different things for sending and for checking.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { LOGIN_ERROR_RULES, MFA_ERRORS } from '../../choices';
import { AuthServiceLoginError } from '../../errors/authErrors';
import { createAuthFlowDebugLog, isAuthFlowDebugEnabled } from '../../state/debugLog';
import { normalizeMfaError, type NormalizedMfaError } from './normalizeMfaError';

/** "send" is sending a code, also again; "verify" is checking one. */
export type MfaErrorKind = 'send' | 'verify';

/**
 * Replaces texts for failed sends only; those for a failed check are fixed.
 */
export interface MfaErrorMessages {
  send404?: string;
  send409?: string;
  send422?: string;
}

export interface MfaErrorHandlers {
  errorMessages?: MfaErrorMessages;
  onPushError?: (error: unknown) => void;
  onAuthError?: (error: unknown) => void;
  setDisplayError: (text: string) => void;
  /** Takes over when the platform sends no more codes for now. */
  onRateLimited: (error: NormalizedMfaError) => void;
}

/** Why a login is refused whose code was right. */
const LOGIN_REFUSALS = new Set(LOGIN_ERROR_RULES.map(({ code }) => code));
// These two codes do not mean a refusal after a right code, so they fall through to the text for
// their status: `CREDENTIALS_INVALID` with 404 reads as an incorrect code.
LOGIN_REFUSALS.delete('REQUIRES_MFA');
LOGIN_REFUSALS.delete('CREDENTIALS_INVALID');

function textFor(error: NormalizedMfaError, kind: MfaErrorKind, own: MfaErrorMessages): string {
  const isLoginError = error.original instanceof AuthServiceLoginError;
  // Such a refusal has the status of an expired code.
  if (isLoginError && LOGIN_REFUSALS.has(error.bodyCode as string)) return error.message;
  const byStatus: Record<string, string | undefined> =
    kind === 'send'
      ? {
          404: own.send404 ?? MFA_ERRORS.playerNotFound,
          409: own.send409 ?? MFA_ERRORS.generic,
          422: own.send422 ?? MFA_ERRORS.multipleAccounts,
        }
      : {
          403: MFA_ERRORS.expired,
          404: MFA_ERRORS.incorrect,
          429: MFA_ERRORS.tooManyIncorrect,
        };
  // An unknown status, such as null or 500, finds no entry; a login error then shows its own
  // message if it has one, and the rest get the generic text.
  return byStatus[String(error.status)] ?? ((isLoginError && error.message) || MFA_ERRORS.generic);
}

function report(error: NormalizedMfaError, kind: MfaErrorKind): void {
  const { status, bodyCode, message, original } = error;
  // Something thrown that is no Error, such as a string, is wrapped so that the report still has
  // one.
  monitoring.captureError(original instanceof Error ? original : new Error(message), {
    domain: DOMAIN.AUTH,
    metric: kind === 'send' ? 'mfa.push_failed' : 'mfa.authenticate_failed',
    screen: 'mfa',
    context: createEventContext({
      ...(status === null ? {} : { status }),
      ...(bodyCode === null ? {} : { bodyCode }),
      error_message: message,
    }),
  });
}

export function handleMfaFlowError(caught: unknown, kind: MfaErrorKind, handlers: MfaErrorHandlers): void {
  const error = normalizeMfaError(caught);
  const { status, bodyCode, blockedUntil, retryAfterSeconds, message } = error;
  const log = createAuthFlowDebugLog(isAuthFlowDebugEnabled(), 'CoreAuth/MFA');
  const details = { type: kind, status, bodyCode, blockedUntil, retryAfterSeconds, message };
  log('mfaFlow: normalized error', details);
  report(error, kind);
  // Callbacks get the value as it was thrown, not the normalized record.
  if (kind === 'send') handlers.onPushError?.(caught);
  else handlers.onAuthError?.(caught);

  // Only a 429 for sending starts the lockout. For a check it is shown as too many incorrect
  // codes, and sending stays open.
  if (kind === 'send' && status === 429) handlers.onRateLimited(error);
  else handlers.setDisplayError(textFor(error, kind, handlers.errorMessages ?? {}));
}
