/*
 * Checks how typed and pasted numbers become the shown form and the "+1" form.
 */
import { formatE164Phone, formatUsPhoneInput, toUsPhoneDigits } from './usPhone';

// "+47 412 34 567" has just ten digits with its country code and still gives nothing: after a
// plus, more than nine are refused unless they begin with 1.
it.each([
  ['(917) 123-45678', '917-123-4567'],
  ['9171', '917-1'],
  ['917123', '917-123'],
  ['917123456789', '917-123-4567'],
  ['+1 (917) 123-4567', '917-123-4567'],
  ['1.917.123.4567', '917-123-4567'],
  ['011 1 917 123 4567', '917-123-4567'],
  ['tel: 917 123 4567', '917-123-4567'],
  ['٩١٧ ١٢٣ ٤٥٦٧', '917-123-4567'],
  ['９１７１２３４５６７', '917-123-4567'],
  ['1234567890', '123-456-7890'],
  ['+49 171 1234567', ''],
  ['+47 412 34 567', ''],
  ['call me', ''],
])('reads "%s" as %s', (typed, shown) => expect(formatUsPhoneInput(typed)).toBe(shown));

it('makes the form of the identity service', () => {
  expect(formatE164Phone(toUsPhoneDigits('917-123-4567'))).toBe('+19171234567');
  expect(formatE164Phone('')).toBe('+1');
  expect(formatE164Phone('1 917 123 4567')).toBe('+19171234567');
});
