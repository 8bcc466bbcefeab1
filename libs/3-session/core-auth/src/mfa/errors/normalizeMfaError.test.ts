/*
 * Feeds `normalizeMfaError` each shape of failure it knows, along with values that are no errors
 * at all, and checks the record that comes out.
 */
import { AuthServiceLoginError } from '../../errors/authErrors';
import { createMfaHttpStatusError } from './createMfaHttpStatusError';
import { normalizeMfaError } from './normalizeMfaError';

/**
 * Its 429 differs from the 500 on the login error itself, which shows that the payload's status
 * wins.
 */
const payload = { status: 429, body: null, code: 'MFA_PUSH_RATE_LIMIT', displayMessage: 'Maximum requested codes' };
const gateway = (fields: object) => Object.assign(new Error('refused'), { response: { status: 404 } }, fields);

// Each detail is looked up by itself: the wait of 120 comes from the body before the 5 in the
// data, while `blockedUntil` is found only in the data. An object without a prototype cannot be
// turned into text, so its message is empty.
test.each<[string, unknown, object]>([
  [
    'login error',
    new AuthServiceLoginError('x', { status: 500, payload: { ...payload, displaySubtext: 'Please wait.' } }),
    { status: 429, message: 'Please wait.', bodyCode: 'MFA_PUSH_RATE_LIMIT' },
  ],
  ['gateway error', gateway({ body: { code: 'X' } }), { status: 404, message: 'refused', bodyCode: 'X' }],
  ['status error', createMfaHttpStatusError(404), { status: 404, message: 'HTTP 404', bodyCode: null }],
  ['plain error', new Error('offline'), { status: null, message: 'offline' }],
  ['text', 'broken', { status: null, message: 'broken' }],
  ['nothing', undefined, { status: null, message: 'undefined' }],
  ['object without a text', Object.create(null), { status: null, message: '' }],
  [
    'wait as text in the body, end in the data',
    gateway({
      body: { RateLimitExceeded: { retryAfterSeconds: '120' } },
      data: { RateLimitExceeded: { blockedUntil: 'later', retryAfterSeconds: 5 } },
    }),
    { retryAfterSeconds: 120, blockedUntil: 'later' },
  ],
  ['no real wait', { status: 429, RateLimitExceeded: { retryAfterSeconds: '-5' } }, { retryAfterSeconds: null }],
])('%s', (_name, error, expected) => {
  // Compares only the fields a row names, and for each row also the original value.
  expect(normalizeMfaError(error)).toMatchObject({ ...expected, original: error });
});
