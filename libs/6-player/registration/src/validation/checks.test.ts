/*
 * Pins down the messages and limits of the single field rules, and how the runner combines several
 * rules. A table pairs a value with a rule and the message expected; a separate test covers the
 * order of rules and failures without a message.
 */
import { ID } from '@varantis/sign-up-journey/flow';
import {
  checkEmailFormat,
  checkMinMaxLength,
  checkName,
  checkNotPOBox,
  checkPasswordText,
  checkPostalCode,
  checkValidBirthday,
  checkValidCharsIncludingOthers,
  checkValidPhoneNumber,
} from './checks';
import { runValidators, type ValidationRule } from './runValidators';

// Months count from 0, so this is June 15, 2026, and the age cases below depend on it. Setting the
// time works only while Jest's fake timers are active.
beforeEach(() => jest.setSystemTime(new Date(2026, 5, 15)));

const length = checkMinMaxLength({ min: 8, max: 52 })(ID.PASSWORD);
const phone = checkValidPhoneNumber(ID.MOBILE);
const birthday = checkValidBirthday(ID.DOB);
const street = checkValidCharsIncludingOthers({ otherChars: ' .,#' })(ID.ADDRESS_LINE_ONE);
const NUMBER = 'Enter a valid 10-digit mobile number';
const DATE = 'You must enter a valid date of birth';

// Undefined in the third column means the value must pass. Many cases come in pairs around a
// limit: 52 characters pass and 53 don't, and a birthday on 06/15/2005 makes the player 21 on the
// fixed day while 06/16/2005 is one day short. The names with a combining accent, a no-break space
// and unusual apostrophes must pass too.
it.each<[string, ValidationRule, string | undefined]>([
  ['1234567', length, 'Minimum number of characters is 8-52'],
  ['a'.repeat(52), length, undefined],
  ['a'.repeat(53), length, 'Please use fewer than 52 characters'],
  ['Sandbox1! ', checkPasswordText(ID.PASSWORD), 'Do not use leading or trailing spaces'],
  ['Sandbox1é', checkPasswordText(ID.PASSWORD), 'The following characters are not allowed: é'],
  ['ann@sandbox', checkEmailFormat(ID.EMAIL), 'Email format must be name@example.com'],
  ['ann.o+bets@mail.sandbox.test', checkEmailFormat(ID.EMAIL), undefined],
  ['', phone, undefined],
  ['+16015550134', phone, undefined],
  ['+1601555013', phone, NUMBER],
  ['+11015550134', phone, NUMBER],
  ['06/15/2005', birthday, undefined],
  ['06/16/2005', birthday, 'You must be 21 to play'],
  ['06//2005', birthday, 'You must enter a full date'],
  ['', birthday, 'You must enter a full date'],
  ['02/30/2000', birthday, DATE],
  ['06/15/1899', birthday, DATE],
  ['Zoë Anne-Marie O’Neil', checkName(ID.FIRST_NAME), undefined],
  ['Jose\u0301\u00a0O‘Brien Keʻala', checkName(ID.FIRST_NAME), undefined],
  ['Nguyễn', checkName(ID.LAST_NAME), 'Use A to Z, as printed on your ID'],
  ['R2D2', checkName(ID.FIRST_NAME), 'Only use letters'],
  ['12 Rue Prévost, #4', street, undefined],
  ['12 Main St; drop', street, 'Only use letters, numbers, and common punctuation characters'],
  ['p.o. box 12', checkNotPOBox(ID.ADDRESS_LINE_ONE), 'P.O. box address is not allowed'],
  ['12 Boxwood Lane', checkNotPOBox(ID.ADDRESS_LINE_ONE), undefined],
  ['39201-1104', checkPostalCode(() => false)(ID.ZIP), 'Enter a valid 5-digit zip code'],
  ['m5v 2t6', checkPostalCode(() => true)(ID.ZIP), undefined],
])('"%s" is judged', async (value, { check }, message) => {
  // Compares the whole result, so a rule that adds an overlay or another defined property would
  // fail here.
  expect(await check(value)).toEqual(message ? { isValid: false, message } : { isValid: true });
});

it('takes the first message of a field, and goes on after a failure without one', async () => {
  const fail = (message?: string) => () => ({ isValid: false, message });
  // A spy in third place for the same field. It shows that later rules aren't run once a field has
  // its message.
  const never = jest.fn(fail('third'));
  // The first email rule fails without a message, so the second still runs and supplies "first".
  // The zip rule belongs to another field and is marked optional.
  const result = await runValidators(
    [
      { field: ID.EMAIL, check: fail() },
      { field: ID.EMAIL, check: fail('first') },
      { field: ID.EMAIL, check: never },
      { field: ID.ZIP, check: fail('zip'), optional: true },
    ],
    {},
  );
  // Matches just the properties named, so the result may hold more, such as an entry for the zip
  // field.
  expect(result).toMatchObject({ isValid: false, errors: { email: 'first' }, firstErrorField: 'email' });
  expect(never).not.toHaveBeenCalled();
});
