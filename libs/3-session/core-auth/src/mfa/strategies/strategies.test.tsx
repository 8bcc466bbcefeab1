/*
 * Runs the five strategies as hooks against a fake identity service and follows which challenge id
 * each one checks a code with. The fake numbers its challenges, so "push-2" stands for the second
 * code sent in a test. Most steps run in `act`, because the mutations behind them change hook
 * state. The login strategy is the exception: it talks to callbacks in its options and not to the
 * service.
 */
import { act } from '@testing-library/react-native';
import type { IdentityApi } from '../../identity/createIdentityApi';
import { authState } from '../../state/authState';
import { getActiveQaMfaId, setActiveQaMfaId } from '../activeQaMfaId';
import { fakeIdentityApi, renderWithApi } from '../testing/renderWithApi';
import { useForgotCredentialsMfaStrategy } from './useForgotCredentialsMfaStrategy';
import { useMfaChangePasswordStrategy } from './useMfaChangePasswordStrategy';
import { useMfaLoginStrategy, type MfaLoginStrategyOptions } from './useMfaLoginStrategy';
import { useMfaPushStrategy } from './useMfaPushStrategy';
import { useToggleTwoFactorMfaStrategy } from './useToggleTwoFactorMfaStrategy';

/**
 * Made anew for each test, which starts the numbering again at "push-1" and drops the recorded
 * calls.
 */
let api: ReturnType<typeof fakeIdentityApi>;
beforeEach(() => {
  api = fakeIdentityApi();
});

test('a code is checked against the latest challenge; a failed push leaves the one before in force', async () => {
  const onSuccess = jest.fn();
  const { result, unmount } = renderWithApi(
    () => useMfaPushStrategy({ phoneNumber: '601', universe: 'u', onSuccess }),
    api,
  );
  // Nothing has been sent yet, so there is no id to check against and the service is not asked.
  await expect(result.current.authenticateCode('123456')).rejects.toThrow('No mfaId available');
  await act(() => result.current.sendCode());
  await act(() => result.current.resendCode());
  // The rejection replaces the fake's own push for one call. No id comes back, so "push-2" from
  // the resend before stays the one in force.
  api.pushMfaCode.mockRejectedValueOnce(new Error('offline'));
  await act(() => expect(result.current.resendCode()).rejects.toThrow('offline'));
  // A refused code is an answer with `succeeded` false, which the strategy turns into an error;
  // `onSuccess` must not run for it.
  await act(() => expect(result.current.authenticateCode('111111')).rejects.toMatchObject({ status: 404 }));
  expect(onSuccess).not.toHaveBeenCalled();
  await act(() => result.current.authenticateCode('123456'));
  expect(onSuccess).toHaveBeenCalledWith('push-2');

  // The id in force is also published outside the hook, and unmounting takes it back.
  expect(getActiveQaMfaId()).toBe('push-2');
  unmount();
  expect(getActiveQaMfaId()).toBeNull();
});

test('a closing screen leaves the id of the next one published', async () => {
  const { result, unmount } = renderWithApi(() => useMfaPushStrategy({ phoneNumber: '6', universe: 'u' }), api);
  await act(() => result.current.sendCode());
  // Stands for a second screen that has published its own id before the first one is gone.
  // Unmounting may clear only the id that the hook itself published.
  setActiveQaMfaId('newer');
  unmount();
  expect(getActiveQaMfaId()).toBe('newer');
  // The published id lives outside React and would otherwise reach the next test.
  setActiveQaMfaId(null);
});

test('two-factor is switched as the screen says at the end, on the channel it chose', async () => {
  authState.playerId.set('42');
  const onSuccess = jest.fn();
  const options = { phone: '+1601', universe: 'u', sessionToken: 'old', getChannel: () => 'email' as const, onSuccess };
  // Starts out enabling with the token "old"; both change below, between sending and checking.
  const { result, rerender } = renderWithApi(useToggleTwoFactorMfaStrategy, api, { ...options, action: 'enable' });
  await act(() => result.current.sendCode());
  expect(api.pushMfaCodeV1).toHaveBeenCalledWith({
    userIdentifier: { phone: '+1601' },
    universe: 'u',
    channel: 'email',
  });
  // The code was sent under "enable", but the switch has to follow the options at the time of the
  // check: `disableMfa` with "new", and still the challenge "push-1".
  rerender({ ...options, action: 'off', sessionToken: 'new' });
  await act(() => result.current.authenticateCode('123456'));
  expect(api.enableMfa).not.toHaveBeenCalled();
  expect(api.disableMfa).toHaveBeenCalledWith('new', 'push-1');
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test('a password is changed with the challenge of the step before', async () => {
  const changePassword = jest.fn(async () => undefined);
  const options = {
    phoneNumber: null,
    universe: 'u',
    currentPassword: 'a',
    newPassword: 'b',
    mfaId: 'earlier',
    setMfaId: jest.fn(),
    changePassword,
  };
  const { result } = renderWithApi(useMfaChangePasswordStrategy, api, options);
  // The step before has already sent a code, so opening the screen must not send another.
  expect(result.current.sendCodeOnMount).toBe(false);
  // The missing number has to arrive as a rejected promise and not as a throw out of `resendCode`,
  // and before the service is called.
  await act(() => expect(result.current.resendCode()).rejects.toThrow('No phone number available for MFA push'));
  expect(api.pushMfaCodeV1).not.toHaveBeenCalled();
  await act(() => result.current.authenticateCode('123456'));
  expect(changePassword).toHaveBeenCalledWith({ currentPassword: 'a', newPassword: 'b', mfaId: 'earlier' });
});

test('recovery hands a new challenge to its screen', async () => {
  const setMfaId = jest.fn();
  const createPushBody = (email: string): Parameters<IdentityApi['pushMfaCodeV1']>[0] => ({
    userIdentifier: { email },
    universe: 'u',
  });
  // `setMfaId` is a mock, so the options go on saying "first" after the resend. The check must use
  // "push-1" all the same, which shows that the strategy keeps the newer id itself.
  const options = { contactInfo: 'a@b.c', createPushBody, mfaId: 'first', setMfaId, onSuccess: jest.fn() };
  const { result } = renderWithApi(() => useForgotCredentialsMfaStrategy(options), api);
  await act(() => result.current.resendCode());
  expect(setMfaId).toHaveBeenCalledWith('push-1');
  await act(() => result.current.authenticateCode('123456'));
  expect(api.authenticateMfaV1).toHaveBeenCalledWith({ mfaId: 'push-1', code: '123456' });
});

test('the login is completed with the latest code, its operations staying the same', async () => {
  // Plays the part of the store in which the login's caller keeps the id of the last resend.
  let latest: string | null = null;
  const completeLoginMfa = jest.fn(async () => ({ ok: true as const }));
  const options: MfaLoginStrategyOptions = {
    getMfaId: () => null,
    getChannel: () => 'sms',
    resendLoginMfaPush: jest.fn(async () => ({ ok: true as const, id: 'second' })),
    onLatestPushId: (id) => {
      latest = id;
    },
    getLatestPushId: () => latest,
    getCredentials: () => ({ username: 'u', password: 'p' }),
    getDisableMfa: () => true,
    completeLoginMfa,
    isLoading: false,
  };
  const { result, rerender } = renderWithApi(useMfaLoginStrategy, api, options);
  // Taken once from the first render and used to the end, so each later call proves that the old
  // functions read the new options.
  const { authenticateCode, resendCode } = result.current;
  await expect(resendCode()).rejects.toThrow('Login MFA resend requires mfaId.');
  await expect(authenticateCode('1')).rejects.toThrow('Login MFA requires mfaId from the login challenge response.');
  rerender({ ...options, getMfaId: () => 'first' });
  await authenticateCode('123456');
  await resendCode();
  await authenticateCode('123456');
  // The first check finds no resent id and falls back to "first". The resend then stores "second",
  // which the next check prefers.
  expect(completeLoginMfa.mock.calls.map(([input]: unknown[]) => (input as { mfaId: string }).mfaId)).toEqual([
    'first',
    'second',
  ]);
  // These options give no login challenge again, yet the check gets past the id test because
  // `latest` still holds "second". The failed outcome then has to be thrown as its own error.
  rerender({ ...options, completeLoginMfa: async () => ({ ok: false, error: new Error('no') }) });
  await expect(authenticateCode('123456')).rejects.toThrow('no');
});
