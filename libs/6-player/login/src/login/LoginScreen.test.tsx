/*
 * Drives the whole login screen against the real auth service, with a mock adapter giving the
 * server's answers and a mock router recording where the player is sent. A typical test sets
 * parameters, edition or sensors first, then opens the screen, logs in and lets fake time pass
 * before looking at texts, calls and shared state. That state lives in modules and outlasts a
 * render, so the setup before each test puts back the storage, jurisdiction, session flags and
 * service. Several tests hold an answer back in an open promise, to see what happens when the
 * player leaves first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  authService,
  authState,
  AuthServiceLoginError,
  AuthStatus,
  biometricState,
  normalizePamLoginError,
  sessionState,
  DEFAULT_USER,
  type LoginResult,
} from '@varantis/core-auth';
import MockAuthAdapter from '@varantis/core-auth/mock';
import { fitToPlayActions } from '@varantis/core-auth/modals';
import { logEvent } from '@varantis/core-analytics';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { registrationPrefillEmail$ } from '@varantis/sign-up-journey/prefillEmail';
import { setBiometricsForTests } from '@varantis/platform';
import { clearStorageForTests, createPersistentStorage, createSecureStorage } from '@varantis/storage';
import { Alert } from 'react-native';
import { loginPrefillUsername$ } from './loginObservables';
import { LoginScreen } from './LoginScreen';

/**
 * Changed in place and read at each call, so a test can add or drop a parameter while the screen
 * is open. The "mock" prefix lets Jest's hoisted factories refer to it.
 */
const mockParameters: Record<string, string> = {};
const mockRouter = {
  push: jest.fn(),
  replace: jest.fn(),
  back: jest.fn(),
  dismissTo: jest.fn(),
  canGoBack: () => true,
  canDismiss: () => true,
};
/**
 * Not restored before each test: whoever sets it to false has to set it back to true.
 */
let mockIsOnTop = true;
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => mockRouter,
  useLocalSearchParams: () => ({ ...mockParameters }),
  useIsFocused: () => mockIsOnTop,
}));
jest.mock('@varantis/core-analytics', () => ({ logEvent: jest.fn() }));
// It fetches a developer tool, which unit tests can't.
jest.mock('./components/LoginJurisdictionRow', () => ({ LoginJurisdictionRow: () => null }));
jest.mock('@varantis/feature-flags', () => ({ useAutoLoginBiometricsFlag: () => true }));

const session: LoginResult = { playerId: 'mock-user-123', sessionId: 's', sessionToken: 't', userName: 'u' };
/**
 * The answer to right credentials without an account in the chosen state: no session, just a
 * temporary token and the data for activating the account there.
 */
const pendingCsa = {
  playerId: '',
  sessionId: '',
  sessionToken: '',
  userName: 'u',
  tempAuthToken: 'temp',
  csaInfo: { registrations: [], ineligibleUniverses: [] },
};
/**
 * Runs status and body through the real normalizer, so the screen gets the same kind of payload as
 * from a real refusal.
 */
const refused = (body: object, status = 403) => {
  const payload = normalizePamLoginError({ status, body });
  return new AuthServiceLoginError(payload.displayMessage, { status, body, payload });
};
/**
 * Fields in extra override the defaults: { channel: 'sms' } turns the email challenge into one by
 * phone and keeps the id "m1".
 */
const challenge = (extra = {}) => refused({ ActionRequiresMfa: { mfaId: 'm1', channel: 'email', ...extra } });

let adapter: MockAuthAdapter;
const onLogin = jest.fn();
const completeLoginMfa = jest.fn();
const resendLoginMfaPush = jest.fn();
/**
 * While this is true, the decision about storing the login is still open.
 */
const isHeld = () => biometricState.savePromptDecisionPending.peek();
/**
 * Advances fake time by a second and lets pending promises run, inside act so that React applies
 * the updates. Anything slower than 1000 ms is still pending afterwards.
 */
const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1000)));

async function open() {
  const view = render(<LoginScreen onNeedHelpPress={() => undefined} />);
  await settle();
  return view;
}

async function logIn(username = 'vera@sandbox.test', password = 'Sandbox1!') {
  fireEvent.changeText(screen.getByLabelText('Email Address'), username);
  fireEvent.changeText(screen.getByLabelText('Password'), password);
  fireEvent.press(screen.getByText('Log In'));
  await settle();
}

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation(() => undefined);
  // Forgets calls but keeps implementations, which is why the adapter's functions get a mockReset
  // further down: it also drops one-time answers that a test left unused.
  jest.clearAllMocks();
  clearStorageForTests();
  for (const key of Object.keys(mockParameters)) delete mockParameters[key];
  // No state has to be picked in this edition, so most tests can log in at once. Those about
  // states switch to "varantis-sportsbook" themselves.
  setSettingsForTests({ edition: 'varantis-mississippi' });
  resetJurisdictionForTests();
  setBiometricsForTests({ sensors: [] });
  Object.assign(sessionState, {
    promptSuppressedThisSession: false,
    biometricDismissedThisSession: false,
    biometricLoginAttemptsThisSession: 0,
  });
  biometricState.assign({ isEnabled: false, resetCalloutPending: false, savePromptDecisionPending: false });
  adapter = new MockAuthAdapter();
  const onGetUserDetails = async () => ({ ...DEFAULT_USER, id: session.playerId });
  // The functions have to be in place before init hands the adapter to the service.
  Object.assign(adapter, { onLogin, completeLoginMfa, resendLoginMfaPush, onGetUserDetails });
  onLogin.mockReset().mockResolvedValue(session);
  completeLoginMfa.mockReset().mockResolvedValue(session);
  resendLoginMfaPush.mockReset().mockResolvedValue({ id: 'm2' });
  authService.reset();
  await authService.init(adapter);
});
afterAll(() => {
  setSettingsForTests();
  setBiometricsForTests();
});

test('a login with a code: the newest one counts, and the player returns to where the login came from', async () => {
  mockParameters.redirectTo = '/account?path=limits';
  // Refuses the first attempt only; a further login would get the default session.
  onLogin.mockRejectedValueOnce(challenge());
  await open();
  await logIn(' a@b.co ', '  Secret1 ');
  // The address loses its blanks on both sides, the password just those at its end: "  Secret1 "
  // is sent as "  Secret1", since leading blanks may belong to it.
  const credentials = { username: 'a@b.co', password: '  Secret1' };
  expect(onLogin).toHaveBeenCalledWith(credentials);
  expect(isHeld()).toBe(false);
  expect(screen.getByText(/the email on file/)).toBeTruthy();
  expect(screen.getByRole('switch')).toBeChecked();

  fireEvent.press(screen.getByText('Resend Code'));
  await settle();
  expect(resendLoginMfaPush).toHaveBeenCalledWith({ mfaId: 'm1', channel: 'email' });
  // A 404 without a body counts as a wrong code here, and the player may type another one.
  completeLoginMfa.mockRejectedValueOnce(refused({}, 404));
  fireEvent.changeText(screen.getByTestId('mfa-code-input'), '111111');
  await settle();
  expect(screen.getByText('Incorrect authentication code. Please try again.')).toBeTruthy();
  fireEvent.changeText(screen.getByTestId('mfa-code-input'), '');
  // The sixth digit sends the code; no button is pressed.
  fireEvent.changeText(screen.getByTestId('mfa-code-input'), '123456');
  await settle();
  // The resend answered with "m2", so the code must be completed under that id and no longer under
  // "m1". The switch that was on becomes disableMFA.
  expect(completeLoginMfa).toHaveBeenLastCalledWith({ credentials, code: '123456', mfaId: 'm2', disableMFA: true });
  expect(mockRouter.replace).toHaveBeenCalledWith('/account?path=limits');
  expect(isHeld()).toBe(false);
});

test('a channel whose code did not go out is not shown', async () => {
  // With this reason the switch starts off, whereas the plain challenge starts with it on.
  onLogin.mockRejectedValueOnce(challenge({ channel: 'sms', reason: 'user-preference' }));
  await open();
  await logIn();
  expect(screen.getByRole('switch')).not.toBeChecked();
  // The first change to email fails, so the text must go on naming the phone; the second gets the
  // default answer and may name the email.
  resendLoginMfaPush.mockRejectedValueOnce(refused({}, 500));
  fireEvent.press(screen.getByText('Send code by email instead'));
  await settle();
  expect(resendLoginMfaPush).toHaveBeenLastCalledWith({ mfaId: 'm1', channel: 'email' });
  expect(screen.getByText(/the phone on file/)).toBeTruthy();
  fireEvent.press(screen.getByText('Send code by email instead'));
  await settle();
  expect(screen.getByText(/the email on file/)).toBeTruthy();
});

test('a code that was used up by a login without an answer leads back to the form, which says so', async () => {
  onLogin.mockRejectedValueOnce(challenge({ channel: 'sms', reason: 'user-preference' }));
  await open();
  await logIn();
  // Only the code differs from the plain 404 of a mistyped code, and it alone leads back to the
  // form.
  const payload = { ...normalizePamLoginError({ status: 404, body: {} }), code: 'MFA_PUSH_NOT_FOUND' };
  resendLoginMfaPush.mockRejectedValueOnce(new AuthServiceLoginError('', { status: 404, payload }));
  fireEvent.press(screen.getByText('Resend Code'));
  await settle();
  expect(screen.getByText('This code can no longer be used')).toBeTruthy();
  expect(screen.getByLabelText('Password').props.value).not.toBe('');
  await act(async () => void fireEvent.press(screen.getByText('Log In')));
  await settle();
  // The form has to be usable again: its kept credentials go out a second time.
  expect(onLogin).toHaveBeenCalledTimes(2);
});

test('two presses and the keyboard\'s "go" are one login; what was typed stays after a refusal', async () => {
  await open();
  // Rejects after 5000 ms. The first settle covers 1000 of them, so the busy state can be checked
  // before the refusal arrives.
  onLogin.mockReturnValue(new Promise((_, reject) => setTimeout(() => reject(refused({}, 401)), 5000)));
  fireEvent.changeText(screen.getByLabelText('Email Address'), 'vera@sandbox.test');
  fireEvent.changeText(screen.getByLabelText('Password'), 'wrong');
  const button = screen.getByText('Log In');
  fireEvent.press(button);
  fireEvent.press(button);
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  await settle();
  expect(onLogin).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Signing in...')).toBeTruthy();
  expect(isHeld()).toBe(true);
  await act(async () => void (await jest.advanceTimersByTimeAsync(5000)));
  expect(screen.getByText('Please check your credentials and try again.')).toBeTruthy();
  expect(screen.getByLabelText('Password').props.value).toBe('wrong');
  expect(isHeld()).toBe(false);
});

// The address is handed over in the first row only. The others each break one condition: the text
// is no address, the refusal is a 500 and not a 401, or the sign-up already has an address typed
// in.
test.each([
  ['a@b.co', 401, undefined, 'a@b.co'],
  ['no address', 401, undefined, null],
  ['a@b.co', 500, undefined, null],
  ['a@b.co', 401, 'ann@b.co', null],
])('"%s", refused with %d, is handed over to a sign-up with %p as %p', async (username, status, typed, email) => {
  registrationPrefillEmail$.set(null);
  registrationFormState.values[ID.EMAIL].set(typed);
  onLogin.mockRejectedValueOnce(refused({}, status));
  await open();
  await logIn(username);
  fireEvent.press(screen.getByText('Create an account'));
  expect(mockRouter.push).toHaveBeenCalledWith('/registration?entry=login');
  expect(registrationPrefillEmail$.peek()).toBe(email);
});

test('blanks are no password, and nothing is counted', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  await open();
  // Drops what was logged while opening, so that the check below is about the press alone.
  jest.mocked(logEvent).mockClear();
  await logIn('vera@sandbox.test', '   ');
  expect(alert).toHaveBeenCalledWith('Validation Error', 'Please enter both email and password');
  expect(logEvent).not.toHaveBeenCalled();
  expect(onLogin).not.toHaveBeenCalled();
});

test('without a state a press only tells that none is chosen', async () => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  await open();
  jest.mocked(logEvent).mockClear();
  await logIn();
  // Exactly one event, marked as blocked. The button stays enabled and its label says what is
  // missing, so the press can explain itself.
  expect(jest.mocked(logEvent).mock.calls.map(([{ parameters }]) => parameters?.login_status)).toEqual(['blocked']);
  expect(screen.getByLabelText('Log In. Select your state to continue.')).toBeEnabled();
});

// In "on" the player is told that there is no account and stays on the screen; in "nj" the
// activation data is kept and the login closes.
test.each([
  ['credentials', 'on'],
  ['mfa', 'on'],
  ['credentials', 'nj'],
])('right credentials without an account here, found out at the step %s in "%s"', async (step, code) => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  act(() => setCurrentJurisdiction(code));
  registrationPrefillEmail$.set(null);
  registrationFormState.values[ID.EMAIL].set(undefined);
  if (step === 'mfa') onLogin.mockRejectedValueOnce(challenge());
  else onLogin.mockResolvedValueOnce(pendingCsa);
  // Goes unused when the credentials step already gives the answer; the mockReset before the next
  // test removes it.
  completeLoginMfa.mockResolvedValueOnce(pendingCsa);
  await open();
  await logIn();
  // Players of Canadian provinces are asked whether they are fit to play, before anything is sent.
  expect(onLogin).toHaveBeenCalledTimes(code === 'on' ? 0 : 1);
  // Releases the held login in "on". In "nj" the request has already gone out by now.
  act(() => fitToPlayActions.accept());
  await settle();
  if (step === 'mfa') {
    fireEvent.changeText(screen.getByTestId('mfa-code-input'), '123456');
    await settle();
  }
  const isActivated = code === 'nj';
  expect(authService.authState.csaInfo.peek() !== null).toBe(isActivated);
  expect(mockRouter.back).toHaveBeenCalledTimes(isActivated ? 1 : 0);
  expect(screen.queryByText(/^You have no account in /) !== null).toBe(!isActivated);
  // The sign-up takes another address than the one that has an account elsewhere.
  fireEvent.press(screen.getByText('Create an account'));
  expect(registrationPrefillEmail$.peek()).toBeNull();
  expect(isHeld()).toBe(false);
});

describe('with a finger on record', () => {
  // The prefixes have to match those of the tested code, as the tests read and write its entries
  // directly.
  const secure = createSecureStorage('biometric_');
  const preferences = createPersistentStorage('biometric_pref_');
  // Runs after the outer setup, which leaves the device without sensors, and so overrides it.
  beforeEach(() => setBiometricsForTests({ sensors: ['fingerprint'] }));

  async function reachOffer() {
    const view = await open();
    fireEvent.press(screen.getByRole('switch'));
    await logIn();
    expect(screen.getByText('Log in with Fingerprint next time?')).toBeTruthy();
    // The player is already logged in while the offer is open; the hold is what keeps the screen
    // from closing.
    expect(authService.authState.status.peek()).toBe(AuthStatus.AUTHENTICATED);
    expect(isHeld()).toBe(true);
    expect(mockRouter.back).not.toHaveBeenCalled();
    return view;
  }

  test.each([
    ['Use Fingerprint', true],
    ['Not Now', false],
  ])('the offer holds the screen until "%s"', async (answer, isStored) => {
    await reachOffer();
    fireEvent.press(screen.getByText(answer));
    await settle();
    expect(await secure.has('creds')).toBe(isStored);
    expect(isHeld()).toBe(false);
    expect(mockRouter.back).toHaveBeenCalledTimes(1);
  });

  test('who was asked before can end the offers', async () => {
    // The user name is URI-encoded in the key, so "@" becomes "%40". Without this entry the offer
    // would not count as a repeated one.
    await preferences.set('already_asked:vera%40sandbox.test', 'true');
    await reachOffer();
    fireEvent.press(screen.getByText("Don't Ask Again"));
    await settle();
    expect(await preferences.get('stop_asking')).toBe('true');
    expect(isHeld()).toBe(false);
  });

  test('a device that refuses to store still lets the player in', async () => {
    await reachOffer();
    jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    // Swapped in after the offer is shown, so that the storing fails and not the login before it.
    setBiometricsForTests({ sensors: ['fingerprint'], answer: () => Promise.reject(new Error('no')) });
    fireEvent.press(screen.getByText('Use Fingerprint'));
    await settle();
    expect(isHeld()).toBe(false);
    expect(mockRouter.back).toHaveBeenCalledTimes(1);
  });

  test('leaving the screen and losing the session both end the offer', async () => {
    const view = await reachOffer();
    view.unmount();
    expect(isHeld()).toBe(false);

    // Ends the first session, so that the second offer comes from a fresh login.
    await act(async () => void (await authService.logout()));
    // Clears the recorded calls, as reachOffer expects that the router has not gone back yet. The
    // adapter's default answers survive this.
    jest.clearAllMocks();
    await reachOffer();
    await act(async () => void (await authService.logout()));
    await settle();
    expect(screen.queryByText('Log in with Fingerprint next time?')).toBeNull();
    expect(isHeld()).toBe(false);
  });

  // Sets the stored preference, the credentials and the live flag together, as after an accepted
  // offer in an earlier session.
  async function store() {
    await preferences.set('enabled', 'true');
    await secure.set('creds', JSON.stringify({ username: 'cody@sandbox.test', password: 'Sandbox1!' }));
    biometricState.isEnabled.set(true);
  }

  test('the screen logs in by itself; an unclear failure is tried once more, a refusal is not', async () => {
    await store();
    const answer = jest.fn(() => ({ success: false as const, error: 'unable_to_process' }));
    setBiometricsForTests({ sensors: ['fingerprint'], answer });
    const view = await open();
    // One attempt by the screen itself plus one repeat, both within the second that open waits.
    expect(answer).toHaveBeenCalledTimes(2);
    expect(sessionState.biometricDismissedThisSession).toBe(true);
    expect(biometricState.biometricAutoLoginInProgress.peek()).toBe(false);
    view.unmount();
    await open();
    // Still two: the dismissal recorded for this session keeps a newly opened screen from asking
    // again.
    expect(answer).toHaveBeenCalledTimes(2);
  });

  test('an unclear failure is not tried again once the player has left', async () => {
    await store();
    let fail = (_error: Error) => {};
    // A promise runs its executor at once, so fail already points to the real reject when this
    // line is done.
    onLogin.mockReturnValueOnce(new Promise((_resolve, reject) => (fail = reject)));
    (await open()).unmount();
    fail(new Error('No response'));
    await settle();
    // A repeat after leaving would make this 2.
    expect(onLogin).toHaveBeenCalledTimes(1);
    expect(authState.error.peek()).toBeNull();
  });

  test('a code asked for after the finger completes the stored login', async () => {
    await store();
    onLogin.mockRejectedValueOnce(challenge());
    await open();
    expect(biometricState.biometricAutoLoginInProgress.peek()).toBe(false);
    fireEvent.changeText(screen.getByTestId('mfa-code-input'), '123456');
    await settle();
    // Nothing was typed into the form: these are the stored credentials, which must be kept until
    // the code arrives.
    const credentials = { username: 'cody@sandbox.test', password: 'Sandbox1!' };
    expect(completeLoginMfa).toHaveBeenCalledWith({ credentials, code: '123456', mfaId: 'm1', disableMFA: true });
    expect(mockRouter.back).toHaveBeenCalledTimes(1);
  });
});

test('a refusal that arrives after the player has left is not kept for the app-wide dialog', async () => {
  let refuse = (_error: Error) => {};
  onLogin.mockReturnValueOnce(new Promise((_resolve, reject) => (refuse = reject)));
  const view = await open();
  await logIn();
  view.unmount();
  // Arrives once the screen is gone. Left in authState.error, it would come up over whatever page
  // the player is on by then.
  refuse(refused({}));
  await settle();
  expect(onLogin).toHaveBeenCalledTimes(1);
  expect(authState.error.peek()).toBeNull();
});

test('a refusal of the code that arrives after the player has left is not kept either', async () => {
  let refuse = (_error: Error) => {};
  onLogin.mockRejectedValueOnce(challenge());
  // The login itself is answered at once; it is the check of the code that stays open beyond the
  // unmount.
  completeLoginMfa.mockReturnValueOnce(new Promise((_resolve, reject) => (refuse = reject)));
  const view = await open();
  await logIn();
  fireEvent.changeText(screen.getByTestId('mfa-code-input'), '123456');
  await settle();
  view.unmount();
  refuse(refused({}));
  await settle();
  expect(completeLoginMfa).toHaveBeenCalledTimes(1);
  expect(authState.error.peek()).toBeNull();
});

test('the end of an abandoned login leaves the refusal of the next one standing', async () => {
  let fail = (_error: Error) => {};
  const refusal = refused({});
  // The first login stays open and the second is refused at once, so the older one ends last.
  onLogin.mockReturnValueOnce(new Promise((_resolve, reject) => (fail = reject))).mockRejectedValueOnce(refusal);
  const view = await open();
  await logIn();
  view.unmount();
  await open();
  await logIn();
  fail(new Error('No response'));
  await settle();
  // Compared by identity: the late "No response" may neither replace the newer refusal nor clear
  // it.
  expect(authState.error.peek()).toBe(refusal);
});

test.each([
  ['a session', session],
  ['an offer of another state', pendingCsa],
])('whoever leaves a login that gets no answer is a guest at once, and stays one when it is %s', async (_, late) => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  await setCurrentJurisdiction('nj');
  let answer = (_result: LoginResult) => {};
  onLogin.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const view = await open();
  await logIn();
  view.unmount();
  await settle();
  // Checked before any answer has come: leaving alone must end the waiting.
  expect(authState.status.peek()).toBe(AuthStatus.UNAUTHENTICATED);
  answer(late);
  await settle();
  // The token matters for the second row, whose answer carries "temp": none of it may be stored
  // for a login that was given up.
  expect(authState.peek()).toMatchObject({ status: AuthStatus.UNAUTHENTICATED, tempAuthToken: null });
});

test.each([
  ['a session', session],
  ['an offer of another state', pendingCsa],
])(
  'under another page, such as the help, a login that ends with %s closes nothing until it is on top',
  async (_, end) => {
    setSettingsForTests({ edition: 'varantis-sportsbook' });
    resetJurisdictionForTests();
    act(() => setCurrentJurisdiction('nj'));
    let answer = (_result: LoginResult) => {};
    onLogin.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const view = await open();
    await logIn();
    const setIsOnTop = (isOnTop: boolean) => {
      mockIsOnTop = isOnTop;
      // Changing the variable doesn't make React render, so the screen is rendered again to read
      // the new focus.
      view.rerender(<LoginScreen onNeedHelpPress={() => undefined} />);
    };
    setIsOnTop(false);
    answer(end);
    await settle();
    // Going back now would close the page on top instead of the login. The return is made up for
    // once the focus is back.
    expect(mockRouter.back).not.toHaveBeenCalled();
    setIsOnTop(true);
    expect(mockRouter.back).toHaveBeenCalledTimes(1);
  },
);

test('a recovery, which returns by the address alone, changes nothing about where the login leads', async () => {
  mockParameters.dismissTo = '/home';
  await open();
  // Taken away while the screen is open: the target from the first address has to be remembered.
  delete mockParameters.dismissTo;
  act(() => loginPrefillUsername$.set('vera@sandbox.test'));
  await logIn();
  expect(mockRouter.dismissTo).toHaveBeenCalledWith('/home');
});

test('an address found by the recovery stands in the form, also when that was open all the time', async () => {
  loginPrefillUsername$.set('a@b.co');
  await open();
  expect(screen.getByLabelText('Email Address').props.value).toBe('a@b.co');
  fireEvent.changeText(screen.getByLabelText('Password'), 'old');
  // A new address also empties the password, since "old" was typed for another account.
  act(() => loginPrefillUsername$.set('c@d.co'));
  expect(screen.getByLabelText('Email Address').props.value).toBe('c@d.co');
  expect(screen.getByLabelText('Password').props.value).toBe('');
  // The address is consumed when it is taken over, so it can't overwrite a later entry.
  expect(loginPrefillUsername$.peek()).toBeNull();
});
