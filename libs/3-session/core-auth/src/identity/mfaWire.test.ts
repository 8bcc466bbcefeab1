import { MfaFailureReasonSchema } from './mfaSchemas';
import {
  buildMfaSubtitle,
  extractMfaIdFromUnknown,
  extractTempAuthTokenFromLoginPayload,
  formatPhoneForPush,
} from './mfaWire';

it.each([
  ['(601) 555-0100', '6015550100', '1'],
  ['+1 601 555 0100', '6015550100', '1'],
  ['441234567890', '1234567890', '44'],
  ['none', '', '1'],
])('splits the phone number %s', (phone, mobileNumber, countryCode) => {
  expect(formatPhoneForPush(phone)).toEqual({ mobileNumber, countryCode });
});

const nested = (levels: number) => {
  let value: unknown = { mfaId: 'deep' };
  for (let level = 0; level < levels; level += 1) value = { value };
  return value;
};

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
