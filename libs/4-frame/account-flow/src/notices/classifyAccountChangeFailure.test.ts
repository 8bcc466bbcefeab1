/*
 * Checks the reason and code that a failed account change gets, with 409 tried at both stages,
 * since it means a taken field on submit and a wrong code at "otp".
 */
import { classifyAccountChangeFailure } from './classifyAccountChangeFailure';

const answer = (status: number, body: object = {}) => Object.assign(new Error('no'), { status, body });

it.each([
  [answer(500), 'submit', 'network_error', 500],
  [answer(409), 'submit', 'field_taken', 409],
  [answer(409), 'otp', 'invalid_otp', 409],
  [answer(410), 'otp', 'code_expired', 410],
  [answer(400, { code: 'Code-EXPIRED' }), 'otp', 'code_expired', 'Code-EXPIRED'],
  [answer(409, { RateLimitExceeded: { retryAfterSeconds: 9 } }), 'submit', 'rate_limited', 409],
  [new Error('offline'), 'otp', 'network_error', null],
] as const)('%s at "%s" is %s', (failure, stage, failure_reason, error_code) => {
  // `error_message` is not compared, so its wording is free to change.
  expect(classifyAccountChangeFailure(failure, stage)).toMatchObject({ failure_reason, error_code });
});
