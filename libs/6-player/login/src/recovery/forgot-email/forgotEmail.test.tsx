/*
 * Walks through the e-mail recovery with its real screens and provider, on a test API and a test
 * router. Each test opens the first step, types and presses as a player would, and reads the texts
 * on the screen. The look-up is replaced on authService, while the code requests are answered by
 * the API that open returns.
 */
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authService } from '@varantis/core-auth';
import { screen } from '@testing-library/react-native';
import { loginPrefillUsername$ } from '../../login/loginObservables';
import { createTestApi, enter, press, renderFlow } from '../testing/renderFlow';
import { ForgotEmailProvider } from './ForgotEmailProvider';
import { ForgotEmailSuccessScreen } from './ForgotEmailSuccessScreen';
import { ForgotEmailVerifyMFARoute } from './ForgotEmailVerifyMFARoute';
import { RequestSecurityCodeScreen } from './RequestSecurityCodeScreen';

// Jest lifts this call above the imports, so the factory has to require its module itself.
jest.mock('expo-router', () => require('../testing/routerForTests').routerForTests);

const paths = appRoutePaths.support;
const steps = {
  [paths.forgotEmailAddress]: RequestSecurityCodeScreen,
  [paths.forgotEmailVerifyMfa]: ForgotEmailVerifyMFARoute,
  [paths.forgotEmailSuccess]: ForgotEmailSuccessScreen,
};

/**
 * Without an argument each call makes a new API, so answers and recorded calls don't pass from one
 * test to the next.
 */
const open = (api = createTestApi()) => {
  renderFlow({ Provider: ForgotEmailProvider, steps, api }, paths.forgotEmailAddress);
  return api;
};

// The prefill outlives a test: the first case below leaves an address in it, and the second
// expects null.
beforeEach(() => loginPrefillUsername$.set(null));

// The second case is an answer without an address: it becomes null, the general text is shown and
// nothing is prefilled.
it.each([
  [{ email: 'vera@sandbox.test' }, 'vera@sandbox.test', 'vera@sandbox.test'],
  [{}, 'We sent the username associated to this\naccount to your email.', null],
])('shows what the look-up answers: %j', async (answer, text, prefilled) => {
  const forgotEmail = jest.spyOn(authService, 'forgotEmail').mockResolvedValue(answer as { email: string });
  const api = open();
  // Eleven digits are typed. The field keeps the first ten, and the request puts +1 before them.
  await enter('request-code-field', '(917) 123-45678');
  expect(screen.getByDisplayValue('917-123-4567')).toBeTruthy();
  await press('request-code-next');
  expect(api.pushMfaCodeV1.mock.calls).toEqual([[{ userIdentifier: { phone: '+19171234567' }, universe: 'bq-ms' }]]);

  // The test API refuses this code, and a refused code must not start the look-up.
  await enter('mfa-code-input', '111111');
  expect(screen.getByText('Incorrect authentication code. Please try again.')).toBeTruthy();
  expect(forgotEmail).not.toHaveBeenCalled();
  await enter('mfa-code-input', '123456');
  expect(forgotEmail).toHaveBeenCalledWith('+19171234567', { mfaId: 'm1' });
  expect(screen.getByText(text)).toBeTruthy();
  await press('recovery-to-login');
  expect(loginPrefillUsername$.peek()).toBe(prefilled);
});

// The look-up fails with a 404 after a right code. findEmail drops that status, so the general
// error appears and not the one for a wrong code.
it('does not take a failed look-up for a wrong code', async () => {
  jest.spyOn(authService, 'forgotEmail').mockRejectedValue(Object.assign(new Error('no'), { status: 404 }));
  open();
  await enter('request-code-field', '9171234567');
  await press('request-code-next');
  await enter('mfa-code-input', '123456');
  expect(screen.getByText('An error occurred. Please try again later.')).toBeTruthy();
});

// The first three statuses have a text of their own, and 500 stands for those that fall back to
// the common one.
it.each([
  [404, 'The phone number you entered is not associated with an account. Please try again.'],
  [422, 'Multiple accounts are associated with this phone number. Please contact support.'],
  [429, 'Maximum requested codes. Please wait before trying again.'],
  [500, 'We could not send a security code. Please try again or contact support.'],
])(
  'explains a refused code request (%i), keeps the number and forgets the notice with the next letter',
  async (status, text) => {
    const api = open();
    api.pushMfaCodeV1.mockRejectedValue(Object.assign(new Error('no'), { status }));
    await enter('request-code-field', '9171234567');
    await press('request-code-next');
    expect(screen.getByText(text)).toBeTruthy();
    expect(screen.getByDisplayValue('917-123-4567')).toBeTruthy();
    // One digit fewer is a change of the field, which is enough to take the notice away.
    await enter('request-code-field', '917123456');
    expect(screen.queryByText(text)).toBeNull();
  },
);

it('tells nothing of an earlier failure once another try runs', async () => {
  const api = open();
  // The second request never settles, so the screen is looked at while the try still runs.
  api.pushMfaCodeV1.mockRejectedValueOnce(new Error('no')).mockReturnValueOnce(new Promise(() => {}));
  await enter('request-code-field', '9171234567');
  await press('request-code-next');
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  await press('request-code-next');
  expect(screen.queryByText('Something went wrong')).toBeNull();
});
