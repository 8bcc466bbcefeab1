/*
 * Picks the text and the code for a verification code that could not be sent. The cases in told
 * are tried in order and the first match wins, so moving one changes what the player reads; the
 * exported function then adds the status and body as they came.
 */
import type { LoginErrorPayload } from '../errors/authErrors';
import { bodyAsText } from '../errors/loginErrors';

interface Refusal {
  status: number | null;
  body: unknown;
}

function messageOf(body: unknown): string | undefined {
  // Null and primitives are sorted out first, because the in operator throws on them.
  if (body === null || typeof body !== 'object' || !('message' in body)) return undefined;
  // A blank message trims to an empty string and counts as absent; ' Call us. ' gives 'Call us.'.
  return (typeof body.message === 'string' && body.message.trim()) || undefined;
}

/**
 * Shared by the 400 cases, which differ only in their subtext.
 */
const COULD_NOT_SEND = { displayMessage: 'Could not send code', code: 'MFA_PUSH_BAD_REQUEST' };

function told({ status, body }: Refusal): Omit<LoginErrorPayload, 'status' | 'body'> {
  // The error names below are looked for anywhere in the body's text, not in one particular field.
  const text = bodyAsText(body);
  if (status === 429) {
    return {
      displayMessage: 'Maximum requested codes',
      displaySubtext: 'Please wait before requesting another code.',
      code: 'MFA_PUSH_RATE_LIMIT',
    };
  }
  if (status === 404) {
    return {
      displayMessage: 'We could not send a code',
      displaySubtext:
        'No player was found for this request, or the channel is not available. Try the other delivery option or contact support.',
      code: 'MFA_PUSH_NOT_FOUND',
    };
  }
  // The name counts under any status but the 429 and 404 handled above, so a 400 that carries it
  // is told as an outage.
  if (status === 503 || text.includes('MfaTechnicalError')) {
    return {
      displayMessage: 'Verification is temporarily unavailable',
      displaySubtext: 'Please try again in a few minutes.',
      code: 'MFA_PUSH_UNAVAILABLE',
    };
  }
  if (status === 400 && text.includes('InvalidUniverse')) {
    return {
      ...COULD_NOT_SEND,
      displaySubtext: 'The region for this request is not valid. Try signing in again from the home jurisdiction.',
    };
  }
  if (status === 400 && text.includes('MultiplePlayersFound')) {
    return {
      ...COULD_NOT_SEND,
      displaySubtext: 'More than one account matched this request. Please contact support.',
    };
  }
  const message = messageOf(body);
  // The platform's own words are shown only for a 400: a 500 with the message 'Call us.' gets the
  // general text below.
  if (status === 400 && message) return { ...COULD_NOT_SEND, displaySubtext: message };
  const http = status === null ? '' : ` (HTTP ${status})`;
  return {
    displayMessage: 'Could not send verification code',
    displaySubtext: `Something went wrong${http}. Please try again or contact support.`,
    code: 'MFA_PUSH_FAILED',
  };
}

/** Turns a refused code request into what the player reads. */
export const normalizePamGatewayMfaError = (refusal: Refusal): LoginErrorPayload => ({
  status: refusal.status,
  body: refusal.body,
  ...told(refusal),
});
