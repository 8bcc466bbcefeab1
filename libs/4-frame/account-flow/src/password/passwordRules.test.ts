/*
 * Checks the message for what the checklist leaves out, and the verdict that needs both.
 */
import { findFirstPasswordRuleError, PASSWORD_RULES, validatePassword } from './passwordRules';

const refused = 'The following characters are not allowed: ';

// No message beside false means that a checklist rule failed: "Abcdef1" has seven characters. "A1"
// and 26 times " a" make 54, so the length is reported before the blanks.
it.each([
  ['', null, false],
  ['ABCDEFG1', null, true],
  ['abcdefg1', null, false],
  ['Abcdef1', null, false],
  [`A1${'a'.repeat(50)}`, null, true],
  [`A1${' a'.repeat(26)}`, 'Please use 52 characters or fewer', false],
  [' Abcdefg1', 'Do not use leading or trailing spaces', false],
  ['Abcdefg1\t', 'Do not use leading or trailing spaces', false],
  ['Ab c,d,efg1', `${refused}space, ,`, false],
  ['Abcdéfg1', `${refused}é`, false],
  ['Abcdefg1🎲🎲', `${refused}🎲`, false],
  ['A1-+*.@!$&~#_%()[]{}\\/"\':;<=>?^|`£¥€•', null, true],
])('judges "%s"', (password, message, isValid) => {
  expect(findFirstPasswordRuleError(password)).toBe(message);
  expect(validatePassword(password)).toBe(isValid);
});

it.each([
  ['Abcdef1', false],
  ['Abcdefg1', true],
  [`A1${'a'.repeat(50)}`, true],
  [`A1${'a'.repeat(51)}`, false],
])('marks the length of "%s" as the form judges it', (password, isMet) => {
  // Relies on the length rule standing first in the list. The upper edge is tried at 52 and 53
  // characters.
  expect(PASSWORD_RULES[0].test(password)).toBe(isMet);
});
