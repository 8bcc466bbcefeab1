/*
 * Tests biometric login from switching it on to its clean-up, against the real storage wrappers
 * with simulated sensors. The service shares its state with the rest of the login through
 * biometricState and sessionState, so each test starts by resetting both. Login itself is a spy
 * that succeeds unless a test makes it refuse. The last tests cover the labels of sensors and the
 * way events reach monitoring.
 */
import { authService, AuthServiceLoginError, biometricState, sessionState } from '@varantis/core-auth';
import { monitoring } from '@varantis/core-monitoring';
import { logEvent } from '@varantis/core-analytics';
import { setBiometricsForTests } from '@varantis/platform';
import { clearStorageForTests, createPersistentStorage, createSecureStorage } from '@varantis/storage';
import { BiometricService } from './BiometricService';
import { getBiometricIcon, getBiometricLabel } from './biometricLabels';
import { createBiometricAdapter, mapDeviceAuthType } from './deviceAdapter';
import { fireBiometricAnalyticsEvent } from './fireBiometricAnalyticsEvent';

jest.mock('@varantis/core-analytics', () => ({ logEvent: jest.fn() }));

/**
 * The two stores are also read and written directly by the tests, so their prefixes must suit the
 * keys the service uses: 'creds' here, 'enabled' and the prompt flags in the other.
 */
const secure = createSecureStorage('biometric_');
const preferences = createPersistentStorage('biometric_pref_');
/**
 * The spaces and capitals are deliberate: login must get the name as typed, while the stored scope
 * is a normalised form of it.
 */
const vera = { username: ' Vera@Sandbox.test ', password: 'Sandbox1!' };
const scope = 'vera%40sandbox.test';
let service: BiometricService;
let login: jest.SpyInstance;

const events = () => jest.mocked(logEvent).mock.calls.map(([{ name }]) => name);
/**
 * All refusals share the status 403, so the service can tell them apart only by the code and the
 * body.
 */
const refusal = (code: string, body: unknown = null) =>
  new AuthServiceLoginError(code, { status: 403, body, payload: { status: 403, body, code, displayMessage: code } });

beforeEach(() => {
  clearStorageForTests();
  jest.mocked(logEvent).mockClear();
  biometricState.set({
    isEnabled: false,
    resetCalloutPending: false,
    biometricAutoLoginInProgress: false,
    savePromptDecisionPending: false,
  });
  // The attempts are counted in a shared object, not in the service. Without this reset, refusals
  // of one test would use up the limit of the next.
  Object.assign(sessionState, { promptSuppressedThisSession: false, biometricLoginAttemptsThisSession: 0 });
  setBiometricsForTests({ sensors: ['fingerprint'] });
  service = new BiometricService(createBiometricAdapter(), secure, preferences);
  login = jest.spyOn(authService, 'login').mockResolvedValue({} as never);
});
afterAll(() => setBiometricsForTests());

test('what is switched on is kept for the device, and opens the account again', async () => {
  expect(await service.enableBiometric(vera)).toEqual({ success: true });
  expect(await preferences.get('creds_username')).toBe(scope);
  expect(await service.storedCredentialsMatch(vera.username, vera.password)).toBe(true);
  // The comparison is exact: the normalised name does not match the one that was typed and stored.
  expect(await service.storedCredentialsMatch('vera@sandbox.test', vera.password)).toBe(false);
  expect(await service.loginWithBiometric()).toEqual({ ok: true });
  expect(login).toHaveBeenCalledWith(vera);
});

test('a refused prompt keeps nothing', async () => {
  setBiometricsForTests({ sensors: ['face'], answer: () => ({ success: false, error: 'user_cancel' }) });
  expect(await service.enableBiometric(vera)).toEqual({ success: false });
  expect(await service.hasStoredCredentials()).toBe(false);
  expect(biometricState.isEnabled.peek()).toBe(false);
});

// The four cases are nothing stored, text that is no JSON, an object without a password, and JSON
// that is valid but null.
test.each([undefined, 'no json', '{"username":"a"}', 'null'])(
  'stored %p switches biometric login off',
  async (text) => {
    // The switch is set on by hand, so that only the credentials are at fault and no login may be
    // tried with them.
    await preferences.set('enabled', 'true');
    if (text) await secure.set('creds', text);
    expect(await service.loginWithBiometric()).toEqual({ ok: false, kind: 'stale-credentials' });
    expect(biometricState.peek()).toMatchObject({ isEnabled: false, resetCalloutPending: true });
    expect(sessionState.promptSuppressedThisSession).toBe(true);
    expect(await service.hasStoredCredentials()).toBe(false);
    expect(login).not.toHaveBeenCalled();
  },
);

test('refused credentials are forgotten, a code is asked for with everything left on', async () => {
  await service.enableBiometric(vera);
  // Other capitals lead to the same scope, which is why the flag checked at the end is the one set
  // here.
  await service.setSuppressSavePrompt('VERA@sandbox.test');
  // The refusal holds for one call only. Its body supplies the id and channel expected below; it
  // names no reason, so that comes back as null.
  login.mockRejectedValueOnce(refusal('REQUIRES_MFA', { ActionRequiresMfa: { mfaId: 'm1', channel: 'email' } }));
  expect(await service.loginWithBiometric()).toEqual({
    ok: false,
    kind: 'mfa-required',
    mfaId: 'm1',
    channel: 'email',
    reason: null,
    credentials: vera,
  });
  expect(biometricState.isEnabled.peek()).toBe(true);

  // Events from switching on and from the code request are dropped, which leaves only those of the
  // refused credentials.
  jest.mocked(logEvent).mockClear();
  login.mockRejectedValueOnce(refusal('CREDENTIALS_INVALID'));
  expect(await service.loginWithBiometric()).toEqual({ ok: false, kind: 'credentials-invalid' });
  expect(events()).toEqual(['biometric_login_credentials_invalid', 'biometric_disabled']);
  expect(await service.hasStoredCredentials()).toBe(false);
  // Forgetting refused credentials also lifts the request not to be asked, so saving new ones can
  // be offered again.
  expect(await preferences.get(`stop_asking:${scope}`)).toBe('false');
});

test('three logins that the platform refused end the prompts; a cancelled prompt counts for nothing', async () => {
  await service.enableBiometric(vera);
  const answer = jest.fn(() => ({ success: false as const, error: 'user_cancel' }));
  setBiometricsForTests({ sensors: ['fingerprint'], answer });
  // This prompt is cancelled before any login. Had it counted, the count would reach three after
  // two refusals, and the third try below would already meet the limit.
  await service.loginWithBiometric();
  setBiometricsForTests({ sensors: ['fingerprint'] });
  login.mockRejectedValue(refusal('UNKNOWN'));
  for (let tries = 0; tries < 3; tries += 1) {
    expect(await service.loginWithBiometric()).toMatchObject({ kind: 'other' });
  }
  // From here on a prompt would be recorded, which proves that the limit is checked before the
  // sensor is used.
  answer.mockClear();
  setBiometricsForTests({ sensors: ['fingerprint'], answer });
  expect(await service.loginWithBiometric()).toEqual({ ok: false, kind: 'attempt-limit-exhausted' });
  expect(answer).not.toHaveBeenCalled();
});

test('the settings switch keeps the credentials, so that it works back without a password', async () => {
  await service.enableBiometric(vera);
  const off = () => service.disableBiometric('user_disabled_in_settings');
  // Switching off in the settings reports that credentials exist and leaves them there; a second
  // call differs only in saying that it was off already.
  expect(await off()).toEqual({ hadStoredCredentials: true, noticeKind: 'silent', alreadyDisabled: false });
  expect(await off()).toMatchObject({ hadStoredCredentials: true, alreadyDisabled: true });
  await service.reEnableBiometric();
  expect(await preferences.get('enabled')).toBe('true');
  // A changed password does delete them. The result tells what was stored before the clean-up,
  // hence true here and false in the next line.
  expect(await service.disableBiometric('password_changed_in_app')).toMatchObject({ hadStoredCredentials: true });
  expect(await service.hasStoredCredentials()).toBe(false);
});

test('a storage that fails stops no clean-up', async () => {
  await service.enableBiometric(vera);
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // Only writing fails; reading and the secure store still work, so the credentials saved by the
  // first service can be found and deleted.
  const broken = { ...preferences, set: async () => Promise.reject(new Error('full')) };
  const other = new BiometricService(createBiometricAdapter(), secure, broken);
  expect(await other.disableBiometric('email_changed')).toMatchObject({ hadStoredCredentials: true });
  expect(await secure.has('creds')).toBe(false);
  // Four warnings in this order show that each failed write is caught by itself and the next step
  // still runs.
  expect(warn.mock.calls.map(([text]) => text)).toEqual([
    'CoreAuth: Failed to persist disabled state:',
    'CoreAuth: Failed to clear stop-asking flag:',
    'CoreAuth: Failed to clear already-asked flag:',
    'CoreAuth: Failed to clear user-scoped prompt flags:',
  ]);
});

// The same two sensors have a general name on Android but are called Face ID on iOS. Iris has a
// label of its own and shares the person icon.
test.each([
  [['fingerprint', 'face'] as const, 'android', 'Biometrics', 'icon_ui_person'],
  [['fingerprint', 'face'] as const, 'ios', 'Face ID', 'icon_ui_ios_face_id'],
  [['fingerprint'] as const, 'android', 'Fingerprint', 'icon_ui_android_touch_id'],
  [['iris'] as const, 'android', 'Iris', 'icon_ui_person'],
])('%j on %s is called "%s"', (sensors, platform, label, icon) => {
  const type = mapDeviceAuthType(sensors, platform);
  expect([getBiometricLabel(type), getBiometricIcon(type, platform)]).toEqual([label, icon]);
});

test('an event becomes an error, a user event or nothing in monitoring', () => {
  const captureError = jest.spyOn(monitoring, 'captureError').mockImplementation(() => undefined);
  const captureUserEvent = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => undefined);
  fireBiometricAnalyticsEvent({ name: 'biometric_login_failed', error: 'lockout' });
  fireBiometricAnalyticsEvent({ name: 'biometric_enabled', source: 'settings' });
  // A name that is neither a known failure nor a known success must reach neither spy, so both
  // counts stay at one.
  fireBiometricAnalyticsEvent({ name: 'biometric_other' });
  expect(captureError).toHaveBeenCalledTimes(1);
  // The event's error becomes the message, and without a source the screen is 'credentials'; the
  // event from the settings keeps its source as the screen.
  expect(captureError).toHaveBeenCalledWith(
    new Error('lockout'),
    expect.objectContaining({ metric: 'biometric.login_failed', result: 'Failure', screen: 'credentials' }),
  );
  expect(captureUserEvent).toHaveBeenCalledTimes(1);
  expect(captureUserEvent).toHaveBeenCalledWith(expect.objectContaining({ screen: 'settings', result: 'Success' }));
});
