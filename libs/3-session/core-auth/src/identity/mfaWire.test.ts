import { buildMfaSubtitle, extractMfaIdFromUnknown, formatPhoneForPush } from './mfaWire';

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

it('words the subtitle after channel and target', () => {
  expect(buildMfaSubtitle('email', 'new')).toBe(
    'A security code was sent to your new email address. Enter the code to complete the change. This code will expire in 5 minutes.',
  );
  expect(buildMfaSubtitle('sms')).toBe(
    'A security code was sent to the phone on file. This code will expire in 5 minutes.',
  );
});
