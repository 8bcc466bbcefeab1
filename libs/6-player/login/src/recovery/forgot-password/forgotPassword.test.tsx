/*
 * Walks through the password reset with its real screens and provider, on a test API, a test
 * router and fake time. Besides the plain way it covers what is hard to see by hand: answers that
 * are lost or late, resets that overlap, and players who leave or log in meanwhile. The helpers at
 * the top and in the middle open the flow, run it up to the sending and hold an answer back. The
 * login state and the prefill outlive a test, so they are set back.
 */
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authState, DEFAULT_USER } from '@varantis/core-auth';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { ToastHost } from '@varantis/ui/Toast';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { biometricService } from '../../biometrics/service';
import { loginPrefillUsername$, loginRouteMounted$ } from '../../login/loginObservables';
import { createTestApi, enter, places, press, renderFlow, type } from '../testing/renderFlow';
import { ForgotPasswordNewPasswordRoute } from './ForgotPasswordNewPasswordRoute';
import { ForgotPasswordProvider } from './ForgotPasswordProvider';
import { ForgotPasswordSuccessScreen } from './ForgotPasswordSuccessScreen';
import { ForgotPasswordVerifyMFARoute } from './ForgotPasswordVerifyMFARoute';
import { RequestSecurityCodeScreen } from './RequestSecurityCodeScreen';

jest.mock('expo-router', () => require('../testing/routerForTests').routerForTests);
// Node's own randomUUID takes the place of the native one, so that ids still differ from call to
// call.
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));

const paths = appRoutePaths.support;
/**
 * '/' is a page outside the flow. It shows nothing but toasts, which is where news of a reset
 * arrives once its own page was left.
 */
const steps = {
  [paths.forgotPassword]: RequestSecurityCodeScreen,
  [paths.forgotPasswordVerifyMfa]: ForgotPasswordVerifyMFARoute,
  [paths.forgotPasswordNewPassword]: ForgotPasswordNewPasswordRoute,
  [paths.forgotPasswordSuccess]: ForgotPasswordSuccessScreen,
  '/': ToastHost,
};

/**
 * The path lets a test begin at a later step, as if its address had been opened. Passing undefined
 * for the API still makes a new one.
 */
const open = (api = createTestApi(), path: string = paths.forgotPassword) => {
  renderFlow({ Provider: ForgotPasswordProvider, steps, api }, path);
  return api;
};

let disableBiometric: jest.SpyInstance;
beforeEach(() => {
  loginPrefillUsername$.set(null);
  // It fails in each test, so each success below also shows that a failing storage doesn't hold up
  // the reset.
  disableBiometric = jest.spyOn(biometricService, 'disableBiometric').mockRejectedValue(new Error('no storage'));
});

// The two cases differ in whether a login is already open. If not, the new one is told where to
// lead when it is dismissed.
it.each([
  ['back to the login below', true, '/login'],
  ['to a login that leads home', false, { pathname: '/login', params: { dismissTo: '/(home)' } }],
])('leads from the e-mail address to a new password and %s', async (_, isLoginOpen, login) => {
  loginRouteMounted$.set(isLoginOpen);
  const api = open();
  // The spaces around the address must be gone in the request and in the prefill.
  await enter('request-code-field', ' vera@sandbox.test ');
  await press('request-code-next');
  const userIdentifier = { email: 'vera@sandbox.test' };
  expect(api.pushMfaCodeV1).toHaveBeenCalledWith({ userIdentifier, universe: 'bq-ms', channel: 'email' });

  await enter('mfa-code-input', '123456');
  await enter('new-password', 'Newpass1');
  // The entries differ in the last character. The press shows the mismatch and sends nothing.
  await enter('confirm-password', 'Newpass2');
  await press('change-password');
  expect(screen.getByText('Passwords must match')).toBeTruthy();
  expect(api.forgotPassword).not.toHaveBeenCalled();

  // A plain error counts as a failed reset, unlike the lost answers further down, so the player is
  // told and the biometric login stays on.
  api.forgotPassword.mockRejectedValueOnce(new Error('offline'));
  await enter('confirm-password', 'Newpass1');
  await press('change-password');
  expect(screen.getByText('We could not reset your password. Please try again or contact support.')).toBeTruthy();
  expect(disableBiometric).not.toHaveBeenCalled();

  // The same challenge serves again, as the failed try did not end the step.
  await press('change-password');
  const reset = { userIdentifier, password: 'Newpass1', universe: 'bq-ms', mfaId: 'm1' };
  expect(api.forgotPassword).toHaveBeenLastCalledWith(reset);
  expect(disableBiometric).toHaveBeenCalledWith('password_changed_in_app');
  await press('recovery-to-login');
  expect(loginPrefillUsername$.peek()).toBe('vera@sandbox.test');
  expect(router.dismissTo).toHaveBeenLastCalledWith(login);
});

it('takes a phone number, which prefills nothing', async () => {
  const api = open();
  await press('request-code-switch');
  // Nine digits, one too few: the validation stops them before a request is made.
  await enter('request-code-field', '917-123-456');
  await press('request-code-next');
  expect(screen.getByText('Please enter a valid 10-digit phone number')).toBeTruthy();
  // The country code is typed here. It is taken off and put back once, so the request does not
  // carry it twice.
  await enter('request-code-field', '+1 (917) 123-4567');
  await press('request-code-next');
  const userIdentifier = { phone: '+19171234567' };
  expect(api.pushMfaCodeV1.mock.calls).toEqual([[{ userIdentifier, universe: 'bq-ms' }]]);
  await enter('mfa-code-input', '123456');
  await enter('new-password', 'Newpass1');
  await enter('confirm-password', 'Newpass1');
  await press('change-password');
  expect(api.forgotPassword.mock.calls[0]).toEqual([expect.objectContaining({ userIdentifier })]);
  await press('recovery-to-login');
  expect(loginPrefillUsername$.peek()).toBeNull();
});

it('keeps the button off until the password passes, and says why', async () => {
  const api = open();
  await enter('request-code-field', 'a@b.co');
  await press('request-code-next');
  await enter('mfa-code-input', '123456');
  // 2 + 51 makes 53 characters, one more than the 52 allowed.
  type('new-password', `A1${'a'.repeat(51)}`);
  fireEvent(screen.getByTestId('new-password'), 'blur');
  expect(screen.getByText('Please use 52 characters or fewer')).toBeTruthy();
  expect(screen.getByTestId('change-password')).toBeDisabled();
  // The keyboard's own submit must respect the same rule as the button.
  fireEvent(screen.getByTestId('confirm-password'), 'submitEditing');
  expect(api.forgotPassword).not.toHaveBeenCalled();
  // 2 + 50 makes exactly 52, which passes. The button comes on although the second field is still
  // empty.
  type('new-password', `A1${'a'.repeat(50)}`);
  expect(screen.getByTestId('change-password')).toBeEnabled();
});

// Opened this way, the flow's memory is empty, so each later step has to send the player to the
// first one.
it.each([paths.forgotPasswordVerifyMfa, paths.forgotPasswordNewPassword, paths.forgotPasswordSuccess])(
  'begins anew when %s is opened by its address',
  async (path) => {
    open(undefined, path);
    // Lets the move back to the start finish before the screen is read.
    await act(async () => {});
    expect(screen.getByText('FORGOT PASSWORD')).toBeTruthy();
  },
);

it('sends once for two presses, and a late answer opens nothing for the next player', async () => {
  const api = open();
  let answer = () => {};
  api.pushMfaCodeV1.mockReturnValue(
    new Promise((resolve) => {
      answer = () => resolve({ id: 'm1', at: '', expires: '' });
    }),
  );
  type('request-code-field', 'a@b.co');
  // Both presses share one act, so no render comes between them. A guard that needed the button to
  // be drawn as disabled first would send twice.
  act(() => {
    fireEvent(screen.getByTestId('request-code-field'), 'submitEditing');
    fireEvent(screen.getByTestId('request-code-field'), 'submitEditing');
  });
  await act(async () => {
    // The player changes before the answer arrives, so the answer belongs to somebody who is gone
    // and must not open the code step.
    playerScope.change();
    answer();
    await jest.advanceTimersByTimeAsync(200);
  });
  expect(api.pushMfaCodeV1).toHaveBeenCalledTimes(1);
  expect(screen.getByText('FORGOT PASSWORD')).toBeTruthy();
});

/**
 * A request whose answer never came. The service may have carried it out, so it must not be shown
 * as a failure.
 */
const lost = () => new RequestFailedError(new Error('cut'));

// After two lost answers, the first case gets the test API's normal answer and the second a 403.
// The 403 doesn't tell whether an earlier try saved the password, hence the careful title.
it.each([
  ['carries the reset out at the second try', [], 'Success'],
  [
    'says only that the code is used up',
    [new ResponseNotOKError(new Response('{}', { status: 403 }))],
    'Try your new password',
  ],
])('never tells of a failure when the answer is lost and the service %s', async (_what, refusals, title) => {
  const api = open();
  await enter('request-code-field', 'a@b.co');
  await press('request-code-next');
  await enter('mfa-code-input', '123456');
  await enter('new-password', 'Newpass1');
  await enter('confirm-password', 'Newpass1');
  // Each queued error serves one call, in this order. When they are used up, the API answers
  // normally again.
  for (const error of [lost(), lost(), ...refusals]) api.forgotPassword.mockRejectedValueOnce(error);
  await press('change-password');
  expect(screen.getByText(/We are finding out whether your new password was saved/)).toBeTruthy();
  // Nothing is sent that is typed wrongly meanwhile, and the first one is still waited for.
  await enter('confirm-password', 'Newpass');
  await press('change-password');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByText(title)).toBeTruthy();
  // The calls are compared as JSON, and a set of size one means that each request was the same. So
  // a repeated try can't save another password, and the wrongly typed one never left.
  expect(new Set(api.forgotPassword.mock.calls.map(([call]) => JSON.stringify(call))).size).toBe(1);
});

it('holds nobody while the service fails: another password can be sent, and after a while the login tells', async () => {
  const api = open();
  await enter('request-code-field', 'a@b.co');
  await press('request-code-next');
  await enter('mfa-code-input', '123456');
  const change = async (password: string) => {
    await enter('new-password', password);
    await enter('confirm-password', password);
    await press('change-password');
  };
  // Makes a new Response for each call, as the body of one can be read only once.
  api.forgotPassword.mockImplementation(async () => {
    throw new ResponseNotOKError(new Response('{}', { status: 503 }));
  });
  await change('Newpass1');
  // The first password is still unsettled here, but the second must go out all the same.
  await change('Newpass2');
  expect(api.forgotPassword.mock.lastCall?.[0]).toMatchObject({ password: 'Newpass2' });
  // Nearly two minutes of failures. By then the flow has stopped waiting and leaves it to the
  // login to tell.
  await act(() => jest.advanceTimersByTimeAsync(110_000));
  expect(screen.getByText('Try your new password')).toBeTruthy();
  // The last try still carries the newer password, so the older one did not come back in between.
  expect(api.forgotPassword.mock.lastCall?.[0]).toMatchObject({ password: 'Newpass2' });
});

/** From the first step to the press that sends the new password. */
async function reset(password: string) {
  await enter('request-code-field', 'vera@sandbox.test');
  await press('request-code-next');
  await enter('mfa-code-input', '123456');
  await enter('new-password', password);
  await enter('confirm-password', password);
  await press('change-password');
}

/** The next reset is answered when the returned function is called. */
function holdReset(api: ReturnType<typeof open>) {
  let answer = () => {};
  // The promise runs its function at once, so answer is the real resolve before holdReset returns.
  api.forgotPassword.mockReturnValueOnce(new Promise<void>((resolve) => (answer = resolve)));
  return () =>
    act(async () => {
      answer();
      await jest.advanceTimersByTimeAsync(200);
    });
}

// The second address differs from the one that was reset only in a capital letter, and still
// counts as the same player.
it.each([
  ['nobody', null, true],
  ['the same player', 'Vera@sandbox.test', true],
  ['somebody else', 'lisa@sandbox.test', false],
])(
  'tells of a password that is changed after its page was left, when %s has logged in since',
  async (_, email, told) => {
    const api = open();
    const answer = holdReset(api);
    await reset('Newpass1');
    // Leaves the flow while the reset is under way, so its outcome can only show as a toast.
    act(() => places.go('/'));
    if (email) act(() => void authState.assign({ sessionToken: 's', user: { ...DEFAULT_USER, email } }));
    await answer();
    expect(screen.queryAllByText(/Your password has been changed/)).toHaveLength(told ? 1 : 0);
    // With somebody else logged in, the biometric login must stay as it is, since the changed
    // password isn't theirs.
    expect(disableBiometric).toHaveBeenCalledTimes(told ? 1 : 0);
    // The login state would otherwise reach the next case, where nobody may be logged in.
    act(() => void authState.assign({ sessionToken: null, user: null }));
    act(() => jest.advanceTimersByTime(4000));
  },
);

// If both were sent at once, the older could arrive last and overwrite the newer. So the second
// waits until the first is answered, and then goes out under its own challenge, m2.
it('sends a password under a new code only once the one before it can no longer replace it', async () => {
  const api = open();
  const answer = holdReset(api);
  await reset('Newpass1');
  act(() => places.go(paths.forgotPassword));
  api.pushMfaCodeV1.mockResolvedValueOnce({ id: 'm2', at: '', expires: '' });
  await reset('Newpass2');
  // The second password has been pressed by now, yet only the first has been sent.
  expect(api.forgotPassword).toHaveBeenCalledTimes(1);
  await answer();
  expect(api.forgotPassword.mock.lastCall?.[0]).toMatchObject({ password: 'Newpass2', mfaId: 'm2' });
  expect(screen.getByText('Success')).toBeTruthy();
});

// The first answer is lost after a second password was entered. If the second is saved, the first
// no longer matters. If it is refused with 422, the first may be the one that counts, and the
// player has to hear of it.
it.each([
  ['is silent about a lost password', 'has replaced it', null],
  ['tells that a lost password may count', 'was refused', 422],
])('%s once a newer one %s', async (_does, _newer, refusal) => {
  const api = open();
  let lose = () => {};
  api.forgotPassword.mockReturnValueOnce(new Promise<void>((_, reject) => (lose = () => reject(lost()))));
  await reset('Newpass1');
  act(() => places.go(paths.forgotPassword));
  api.pushMfaCodeV1.mockResolvedValueOnce({ id: `m3-${refusal}`, at: '', expires: '' });
  if (refusal) api.forgotPassword.mockRejectedValueOnce(new ResponseNotOKError(new Response('', { status: refusal })));
  await reset('Newpass2');
  // Only now does the first request end, after the second was already pressed.
  lose();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByText(refusal ? 'Something went wrong' : 'Success')).toBeTruthy();
  // The notice about the lost password is looked for outside the flow, where the toasts are shown.
  act(() => places.go('/'));
  expect(screen.queryAllByText(/may have been saved/)).toHaveLength(refusal ? 1 : 0);
});

// The player logged in has another address than the one being reset, but was there before the
// reset began. Unlike a login that comes in between, this must not silence the outcome.
it('changes a password again for who is logged in all the while, by a link to this page', async () => {
  const api = open();
  act(() => void authState.assign({ sessionToken: 's', user: { ...DEFAULT_USER, email: 'lisa@sandbox.test' } }));
  for (const [id, password] of [
    ['m1', 'Newpass1'],
    ['m2', 'Newpass2'],
  ] as const) {
    // Each round has its own challenge, and its first answer is lost, so that success comes from a
    // repeated try.
    api.pushMfaCodeV1.mockResolvedValueOnce({ id, at: '', expires: '' });
    api.forgotPassword.mockRejectedValueOnce(lost());
    act(() => places.go(paths.forgotPassword));
    await reset(password);
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(screen.getByText('Success')).toBeTruthy();
    // In the second round this shows that nothing left over from the first is sent in its place.
    expect(api.forgotPassword.mock.lastCall?.[0]).toMatchObject({ password });
  }
  // Logs out again, as the login state outlives the test.
  act(() => void authState.assign({ sessionToken: null, user: null }));
});
