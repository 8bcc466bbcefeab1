/*
 * Pins down how the helpers and schemas for security codes treat regular, odd and missing values.
 * The tables feed plain values straight into the functions, with no network or mocks, and the edge
 * rows fix the limits: search depth, phone length and fallback order.
 */
import {
  MfaAttemptResponseSchema,
  MfaChallengeSchema,
  MfaFailureReasonSchema,
  MfaPushResponseSchema,
  MfaV3ProofResponseSchema,
} from './mfaSchemas';
import {
  buildMfaSubtitle,
  extractMfaIdFromUnknown,
  extractTempAuthTokenFromLoginPayload,
  formatPhoneForPush,
  parseActionRequiresMfa,
} from './mfaWire';

// Twelve digits such as 441234567890 leave the last ten as the number and 44 as the country code.
// Ten or fewer, even none, get country code 1.
it.each([
  ['(601) 555-0100', '6015550100', '1'],
  ['+1 601 555 0100', '6015550100', '1'],
  ['441234567890', '1234567890', '44'],
  ['none', '', '1'],
])('splits the phone number %s', (phone, mobileNumber, countryCode) => {
  expect(formatPhoneForPush(phone)).toEqual({ mobileNumber, countryCode });
});

/**
 * Each level adds one wrapper: `nested(2)` is `{ value: { value: { mfaId: 'deep' } } }`.
 */
const nested = (levels: number) => {
  let value: unknown = { mfaId: 'deep' };
  for (let level = 0; level < levels; level += 1) value = { value };
  return value;
};

// With eight wrappers the id lies at depth 8, the last one searched; a ninth puts it out of reach.
// Parsing a text costs a level as well.
it.each([
  [{ body: '{"error":{"mfaId":"in text"}}' }, 'in text'],
  [[{}, { mfaId: 'second' }], 'second'],
  [{ ActionRequiresMfa: { mfaId: 'c' } }, 'c'],
  [nested(8), 'deep'],
  [nested(9), null],
  ['no json', null],
  [undefined, null],
])('finds the challenge id in %j', (value, id) => {
  expect(extractMfaIdFromUnknown(value)).toBe(id);
});

// The odd channel and reason fall back to `null` and don't cost the id. Without an `mfaId` the
// parse fails, which reads as no request.
it.each([
  [{ ActionRequiresMfa: { mfaId: 'c', channel: 'SMS', reason: 7 } }, 'c'],
  [{ ActionRequiresMfa: { channel: 'sms' } }, null],
])('takes %j as a request for a code: %p', (body, id) => {
  expect(parseActionRequiresMfa(body)).toBe(id);
});

/**
 * Holds wrong types for the incidental fields and lacks both `id` and `succeeded`, so each schema
 * refuses it until the needed fields are spread over it.
 */
const odd = { mfaId: null, code: {}, scope: 7, at: 1767009600000, issuedAt: 1767009600000, expires: null };
it.each([
  ['a code that was sent', MfaPushResponseSchema, { id: 'm1' }],
  ['a right code', MfaAttemptResponseSchema, { succeeded: true }],
  ['a right code with its proof', MfaV3ProofResponseSchema, { succeeded: true, mfaProof: 'p' }],
  ['a change that wants a code', MfaChallengeSchema, { id: 'm1' }],
])('reads %s by what counts, whatever else stands there', (_what, schema, needed) => {
  expect([schema.parse(needed), schema.parse({ ...odd, ...needed })]).toEqual([
    expect.objectContaining(needed),
    expect.objectContaining(needed),
  ]);
  expect(schema.safeParse(odd).success).toBe(false);
});

// An empty `tempAuthToken` gives way to `idToken`; a number is no token, and an `identity` of
// `null` must not throw.
it.each([
  [{ tempAuthToken: 't', identity: { idToken: 'i' } }, 't'],
  [{ tempAuthToken: '', identity: { idToken: 'i' } }, 'i'],
  [{ tempAuthToken: 7, identity: null }, null],
  ['no record', null],
])('finds the token of a login without a session in %j', (payload, token) => {
  expect(extractTempAuthTokenFromLoginPayload(payload)).toBe(token);
});

it('knows why a code was refused, and takes no other reason', () => {
  const isKnown = (reason: string) => MfaFailureReasonSchema.safeParse(reason).success;
  expect(['EXPIRED_CODE', 'RATE_LIMIT_EXCEEDED', 'expired_code'].map(isKnown)).toEqual([true, true, false]);
});

it('words the subtitle after channel and target', () => {
  expect(buildMfaSubtitle('email', 'new')).toBe(
    'A security code was sent to your new email address. Enter the code to complete the change. This code will expire in 5 minutes.',
  );
  expect(buildMfaSubtitle('sms')).toBe(
    'A security code was sent to the phone on file. This code will expire in 5 minutes.',
  );
});
