/*
 * Pins down what the account forms accept and which message a player sees first. Tables of inputs
 * run through the email, phone and address schemas, and through the helpers for post-office boxes
 * and Canadian postal codes. In the schema tables an expected undefined means that the input is
 * valid or, for addresses, that the named field has no message.
 */
import { enterChangeEmailSchema } from './enterChangeEmailSchema';
import { enterVerifiedAddressSchema } from './enterVerifiedAddressSchema';
import { firstMessage } from './firstMessage';
import { formatCaPostal } from './formatCaPostal';
import { isPOBox } from './isPOBox';
import { enterChangeMobileSchema, FORGOT_EMAIL_DEMO_PHONE_DIGITS, requestForgotEmailSchema } from './phoneSchemas';

// Lengths are counted after trimming: " abcde " has five characters left, one too few. The long
// address has 38 letters and 11 more characters, so 49, one over the limit.
it.each([
  ['', 'Please enter a valid email address'],
  ['   ', 'Please enter a valid email address'],
  [' abcde ', 'Email must be at least 6 characters'],
  [`${'a'.repeat(38)}@varantis.x`, 'Email must be 48 characters or fewer'],
  ['no address', 'Please enter a valid email address'],
  [' vera@varantis.example ', undefined],
])('says what is wrong with the address "%s"', (email, message) => {
  const { error, data } = enterChangeEmailSchema.safeParse({ email });
  // Without an error this expression is undefined itself, which is what the valid row expects.
  expect(error && firstMessage(error, 'email')).toBe(message);
  if (!error) expect(data.email).toBe(email.trim());
});

it('takes a phone number only when it is whole', () => {
  // The hyphens are gone from the parsed value, so later code gets ten bare digits.
  expect(enterChangeMobileSchema.parse({ phone: '917-123-4567' })).toEqual({ phone: '9171234567' });
  // Nine digits, one short of a whole number.
  expect(enterChangeMobileSchema.safeParse({ phone: '917-123-456' }).success).toBe(false);
  const phone = FORGOT_EMAIL_DEMO_PHONE_DIGITS;
  expect(requestForgotEmailSchema.parse({ phone })).toEqual({ phone });
});

/**
 * Valid as it stands, which the first row below proves with an empty change. Each other row
 * replaces only the fields it is about.
 */
const address = {
  streetAddress: '1 Main St',
  houseNumber: '',
  city: 'Jackson',
  state: 'MS',
  zipCode: '39201',
  country: 'US',
};

// "1e234" has five characters and reads as a number in JavaScript, yet it must fail, while
// Arabic-Indic digits must pass. The row with an empty city shows that a second faulty field
// doesn't hide the zip code's message.
it.each([
  [{}, 'zipCode', undefined],
  [{ zipCode: ' ' }, 'zipCode', 'Please enter your zip code'],
  [{ zipCode: '0710' }, 'zipCode', 'Please enter a valid zip code'],
  [{ zipCode: '1e234' }, 'zipCode', 'Please enter a valid zip code'],
  [{ zipCode: '٣٩٢٠١' }, 'zipCode', undefined],
  [{ zipCode: '0710', city: '' }, 'zipCode', 'Please enter a valid zip code'],
  [{ zipCode: '12345', country: 'CA' }, 'zipCode', 'Please enter a valid postal code'],
  [{ zipCode: 'k1a-0b1', country: 'CA' }, 'zipCode', undefined],
  [
    { streetAddress: 'P.O. Box 7' },
    'streetAddress',
    'P.O. Boxes are not allowed. A residential street address is required.',
  ],
  [
    { houseNumber: 'Lockbox 3' },
    'houseNumber',
    'P.O. Boxes are not allowed. A residential street address is required.',
  ],
  [{ streetAddress: '' }, 'streetAddress', 'Please enter your street address'],
])('checks the address with %j', (change, field, message) => {
  const { error } = enterVerifiedAddressSchema.safeParse({ ...address, ...change });
  expect(error && firstMessage(error, field)).toBe(message);
});

// The near misses matter as much as the hits: "Box 7" is a box but "Boxwood Road 12" is a street,
// and "Drawer 12" counts while "12 Drawer Lane" does not.
it.each([
  ['PO BOX 7', true],
  ['p o box', true],
  ['P.O.Box12', true],
  ['Box 7', true],
  ['box12', true],
  ['POB 9', true],
  ['Post  Office Box 1', true],
  ['Caller Service 5', true],
  ['Drawer 12', true],
  ['Boxwood Road 12', false],
  ['12 Drawer Lane', false],
  ['', false],
])('tells whether "%s" is a post-office box', (line, expected) => expect(isPOBox(line)).toBe(expected));

// An unfinished code such as "k1a" is put in capitals without a space, and null gives an empty
// text.
it('writes a Canadian postal code in its usual form', () => {
  expect([formatCaPostal('k1a0b1'), formatCaPostal('K1A-0B1'), formatCaPostal('k1a'), formatCaPostal(null)]).toEqual([
    'K1A 0B1',
    'K1A 0B1',
    'K1A',
    '',
  ]);
});
