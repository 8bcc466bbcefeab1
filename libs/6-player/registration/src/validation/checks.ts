/*
 * Makes the rules that judge single registration fields without asking a service. Most are built
 * in stages: settings first if there are some, then the field, which yields an object with the
 * field and its check. Rules made with "ofText" accept an empty value, so they need a separate
 * required or length rule where the field must be filled. Names, passwords and P.O. boxes are
 * judged by functions shared with the account flow.
 */
import { ACCENTED_LETTERS, findNameError, isPOBox, toPlainText } from '@varantis/account-flow';
import { findFirstPasswordRuleError } from '@varantis/account-flow/password';
import type { FieldId } from '@varantis/sign-up-journey/flow';
import { platformNow } from '@varantis/platform';
import { differenceInYears } from 'date-fns/differenceInYears';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { isPossiblePhoneNumber } from 'libphonenumber-js/min';
import type { CheckResult, ValidationRule } from './runValidators';

export const LEGAL_AGE = 21;
const EARLIEST_YEAR = 1900;

const valid: CheckResult = { isValid: true };
/**
 * The message is used when the condition is false. A valid result carries none.
 */
const unless = (isFine: boolean, message: string): CheckResult => (isFine ? valid : { isValid: false, message });

/** A rule without an answer of its own for an empty value. */
const ofText =
  (check: (value: string) => CheckResult) =>
  (field: FieldId): ValidationRule => ({ field, check: (value) => (value ? check(value) : valid) });

export const checkRequired =
  (message: string | (() => string)) =>
  (field: FieldId): ValidationRule => ({
    field,
    // Spaces alone count as empty. A message given as a function is called at each check, so its
    // text can depend on the state at that time.
    check: (value) => unless(Boolean(value?.trim()), typeof message === 'string' ? message : message()),
  });

export const checkMinMaxLength =
  ({ min, max, suppressMax = false }: { min: number; max: number; suppressMax?: boolean }) =>
  (field: FieldId): ValidationRule => ({
    field,
    // Both limits are included: with 8 and 52, lengths from 8 to 52 pass. An unset value has
    // length 0 and so fails any minimum above it. Hiding the maximum changes the text and not the
    // limit.
    check: (value = '') =>
      value.length > max
        ? { isValid: false, message: `Please use fewer than ${max} characters` }
        : unless(value.length >= min, `Minimum number of characters is ${min}${suppressMax ? '' : `-${max}`}`),
  });

/**
 * The pattern needs the "g" flag, as without it "match" stops at the first hit. With a minimum of
 * 2, "a1b2" gives two digits and passes; no hit gives null, which counts as 0.
 */
const checkCount =
  (pattern: RegExp, message: string) =>
  ({ min }: { min: number }) =>
  (field: FieldId): ValidationRule => ({
    field,
    check: (value = '') => unless((value.match(pattern)?.length ?? 0) >= min, message),
  });

export const checkPasswordWithNumbers = checkCount(/\d/g, 'Use at least one number');
export const checkPasswordWithCapital = checkCount(/[A-Z]/g, 'Use at least one uppercase letter');

/** The rules that every new password of the app has, besides those of the checklist below the field. */
export const checkPasswordText = ofText((value) => {
  // Null means that no rule is broken. The empty string just satisfies the type, since the message
  // isn't used in that case.
  const error = findFirstPasswordRuleError(value);
  return unless(error === null, error ?? '');
});

/**
 * Needs a dot in the domain with text on both sides, so "ann@sandbox" and "a@b..c" fail. It judges
 * the form and not whether the address exists.
 */
export const checkEmailFormat = ofText((value) =>
  unless(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(value), 'Email format must be name@example.com'),
);

/** No area code of North America begins with 0 or 1. */
const checkPhone = (message: string) =>
  ofText((value) => unless(!/^\+1[01]/.test(value) && isPossiblePhoneNumber(value), message));

/**
 * Expects the international form with "+", since no default country is given. "+1601555013" is one
 * digit short, and "+11015550134" has an area code beginning with 1. The library's test looks at
 * the length, not at whether the number is in use.
 */
export const checkValidPhoneNumber = checkPhone('Enter a valid 10-digit mobile number');
export const checkEmployerPhone = checkPhone('Enter a valid 10-digit phone number');

/** The further characters stand as in the class of a regular expression. */
export const checkValidCharsIncludingOthers = ({ otherChars }: { otherChars: string }) => {
  // The text goes into the class unescaped, so a hyphen between two characters would make a range
  // and a closing bracket would end the class. Callers must escape such characters.
  const allowed = new RegExp(`^[A-Za-z0-9${ACCENTED_LETTERS}${otherChars}]*$`);
  return (field: FieldId): ValidationRule => ({
    field,
    // An unset value fails, while an empty string passes because of the "*". The text is converted
    // to its plain form before the test, so the pattern sees that and not the raw input.
    check: (value) =>
      unless(
        typeof value === 'string' && allowed.test(toPlainText(value)),
        'Only use letters, numbers, and common punctuation characters',
      ),
  });
};

export const checkName = ofText((value) => {
  const error = findNameError(value);
  return unless(error === null, error ?? '');
});

export const checkValidBirthday = (field: FieldId): ValidationRule => ({
  field,
  check: (value = '') => {
    // One reading of the clock serves both the parsing and the age, so the two can't fall on
    // different days.
    const today = new Date(platformNow());
    const date = parse(value, 'MM/dd/yyyy', today);
    if (!isValid(date)) {
      // Tells an unfinished date from a wrong one. "06//2005" splits into "06", "" and "2005", and
      // the empty part asks for a full date; "02/30/2000" has no empty part and is called invalid.
      // A wholly empty value has no slashes, so it is tested separately.
      const isPartial = /^\d{0,2}\/\d{0,2}\/\d{0,4}$/.test(value) && value.split('/').includes('');
      return unless(false, isPartial || !value ? 'You must enter a full date' : 'You must enter a valid date of birth');
    }
    // Catches years typed too short, which still parse: "06/15/200" is a date in the year 200 and
    // would otherwise pass as old enough.
    if (date.getFullYear() < EARLIEST_YEAR) return unless(false, 'You must enter a valid date of birth');
    // Counts completed years, so the player passes from the birthday itself. A date in the future
    // gives a negative number or zero and gets the age message.
    return unless(differenceInYears(today, date) >= LEGAL_AGE, `You must be ${LEGAL_AGE} to play`);
  },
});

export const checkNotPOBox = ofText((value) => unless(!isPOBox(value), 'P.O. box address is not allowed'));

/**
 * The anchors demand exactly four digits, so neither "123" nor "12345" nor a value with spaces
 * around it passes.
 */
export const checkLastFour = ofText((value) => unless(/^\d{4}$/.test(value), 'Enter the last 4 digits'));

/** Five digits in the United States, "K1A 0B1" in Canada. */
export const checkPostalCode = (isCanadian: () => boolean) =>
  ofText((value) =>
    isCanadian()
      ? unless(/^[A-Z]\d[A-Z][ -]?\d[A-Z]\d$/i.test(value.trim()), 'Enter a valid postal code')
      : unless(/^\d{5}$/.test(value.trim()), 'Enter a valid 5-digit zip code'),
  );
