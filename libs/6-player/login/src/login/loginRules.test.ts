/*
 * Checks the login's small rules as tables of input and expected answer, without rendering a
 * screen. The rules are plain functions, apart from the remembered device, whose answers go
 * through storage and build on each other within one test.
 */
import { clearStorageForTests } from '@varantis/storage';
import { buildCredentials, isLoginJurisdictionRequired, shouldNavigateAwayAfterLogin } from './loginRules';
import { loginSheetHeight } from './loginSheetHeight';
import { shouldClearLoginMfaErrorOnCodeChange } from './mfaErrors';
import {
  clearRememberDevicePreference,
  resolveRememberDeviceInitial,
  saveRememberDevicePreference,
} from './rememberDevice';
import { readReturnPath } from './returnPath';

// The path is judged by its start and its characters. "/login" is refused because it would lead
// back to the login, while "/login-help" passes, since a hyphen after the word makes it another
// page. Of a repeated parameter the first value counts.
test.each([
  ['/account?path=limits', '/account?path=limits'],
  ['/(home)', '/(home)'],
  [['/a', '/b'], '/a'],
  ['//evil.example', null],
  ['/\\evil.example', null],
  ['/\t/evil.example', null],
  ['https://evil.example', null],
  ['javascript:alert(1)', null],
  ['account', null],
  ['/login?redirectTo=%2F', null],
  ['/login-help', '/login-help'],
  ['', null],
  [undefined, null],
])('%j leads back to %j', (parameter, path) => {
  expect(readReturnPath(parameter)).toBe(path);
});

test('only blanks that come by accident are cut off', () => {
  expect(buildCredentials(' a@b.co ', '  Secret1 ')).toEqual({ username: 'a@b.co', password: '  Secret1' });
});

test.each([
  [1, null, false],
  [2, null, true],
  [2, 'nj', false],
])('with %d jurisdictions and %p chosen, one is required: %p', (offered, selected, isRequired) => {
  expect(isLoginJurisdictionRequired(offered, selected)).toBe(isRequired);
});

test('nothing but a settled login leaves the screen', () => {
  const settled = { isAuthenticated: true, savePromptDecisionPending: false, holdLoginNavigateAway: false };
  expect(shouldNavigateAwayAfterLogin(settled)).toBe(true);
  expect(shouldNavigateAwayAfterLogin({ ...settled, isAuthenticated: false })).toBe(false);
  expect(shouldNavigateAwayAfterLogin({ ...settled, savePromptDecisionPending: true })).toBe(false);
  expect(shouldNavigateAwayAfterLogin({ ...settled, holdLoginNavigateAway: true })).toBe(false);
});

test('the device is remembered per name, unless the player wants to be checked each time', async () => {
  // The first expectation needs an empty store: without a saved answer the result is true.
  clearStorageForTests();
  expect(await resolveRememberDeviceInitial('A@b.co', null)).toBe(true);
  await saveRememberDevicePreference('A@b.co', false);
  expect(await resolveRememberDeviceInitial('a@B.co', null)).toBe(false);
  // Case is ignored but blanks are not: the name with a trailing blank has a key of its own, finds
  // nothing there and falls back to true.
  expect(await resolveRememberDeviceInitial('a@b.co ', null)).toBe(true);
  await clearRememberDevicePreference('a@b.co');
  expect(await resolveRememberDeviceInitial('A@b.co', null)).toBe(true);
  await saveRememberDevicePreference('a@b.co', true);
  // The reason outweighs even the true that was saved just before.
  expect(await resolveRememberDeviceInitial('a@b.co', 'user-preference')).toBe(false);
});

// Only the length is compared, so replacing "123" by "456" keeps the error.
test.each([
  ['12', '123', true],
  ['123', '12', false],
  ['123', '456', false],
  ['', '', false],
])('an error goes from %j to %j: %p', (before, after, isCleared) => {
  expect(shouldClearLoginMfaErrorOnCodeChange(before, after)).toBe(isCleared);
});

// 85% of 900 is 765, which is cut to 640; 85% of 600 is 510 and stays.
test.each([
  [900, 640],
  [600, 510],
])('a window of %d has a sheet of %d', (window, sheet) => {
  expect(loginSheetHeight(window)).toBe(sheet);
});
