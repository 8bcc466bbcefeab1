/*
 * Pins which status and body lead to which code and subtext, and that both are handed through
 * unchanged.
 */
import { normalizePamGatewayMfaError } from './normalizePamGatewayMfaError';

// The first two rows share a body name: 429 is decided before the name is looked for, 500 only by
// it.
it.each([
  [429, { e: 'MfaTechnicalError' }, 'MFA_PUSH_RATE_LIMIT', 'Please wait before requesting another code.'],
  [500, 'MfaTechnicalError', 'MFA_PUSH_UNAVAILABLE', 'Please try again in a few minutes.'],
  [400, { message: ' Call us. ' }, 'MFA_PUSH_BAD_REQUEST', 'Call us.'],
  [502, null, 'MFA_PUSH_FAILED', 'Something went wrong (HTTP 502). Please try again or contact support.'],
  [null, null, 'MFA_PUSH_FAILED', 'Something went wrong. Please try again or contact support.'],
])('tells %s %j', (status, body, code, displaySubtext) => {
  expect(normalizePamGatewayMfaError({ status, body })).toMatchObject({ status, body, code, displaySubtext });
});
