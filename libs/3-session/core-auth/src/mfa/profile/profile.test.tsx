/*
 * Drives a profile change through its code screen's strategy, with a fake identity API and a
 * scripted updateProfile. A right code yields a proof, the patch goes out again with it, and the
 * answer either names a further challenge or ends the change. The tests hold that success is told
 * only when an answer carries no challenge.
 */
import { act } from '@testing-library/react-native';
import { fakeIdentityApi, renderWithApi } from '../testing/renderWithApi';
import { deriveMfaChannel } from './deriveMfaChannel';
import { useMfaUpdatePlayerStrategy } from './useMfaUpdatePlayerStrategy';

// Only the first key of the patch counts: with name before email, an ownership check falls to sms.
test.each([
  ['profile-update', { email: '' }, 'sms'],
  ['profile-update', { phone: '' }, 'email'],
  ['ownership-verification', { email: '' }, 'email'],
  ['ownership-verification', { phone: '' }, 'sms'],
  ['ownership-verification', { name: {}, email: '' }, 'sms'],
  [undefined, { phone: '' }, 'sms'],
])('scope %s with %j sends by %s', (scope, patch, channel) => {
  expect(deriveMfaChannel(scope, patch)).toBe(channel);
});

const patch = { email: 'new@sandbox.test' };
const challenge = (id: string, scope: string) => ({ mfaChallenge: { id, scope } });

/**
 * Each update takes the next answer, so their order is the order of the calls. An initial id
 * starts the strategy with a challenge already in force.
 */
function setUp(answers: unknown[], initialChallengeId?: string) {
  const api = fakeIdentityApi();
  const updateProfile = jest.fn(async (..._sent: unknown[]) => answers.shift());
  const calls = { onSuccess: jest.fn(), onChannelSwitch: jest.fn(), onError: jest.fn() };
  const options = { patch, updateProfile, initialChallengeId, ...calls };
  return { ...renderWithApi(useMfaUpdatePlayerStrategy, api, options), api, updateProfile, ...calls };
}

test('a change that needs two proofs sends the same patch with each of them', async () => {
  // The first answer replaces challenge one by two, the resend replaces two by three, and the
  // empty object ends the change.
  const answers = [challenge('two', 'ownership-verification'), challenge('three', 'ownership-verification'), {}];
  const { result, updateProfile, onSuccess, onChannelSwitch } = setUp(answers, 'one');
  expect(result.current.sendCodeOnMount).toBe(false);
  // A refused code throws before the patch is sent, so it leaves no entry in the calls of
  // updateProfile.
  await act(() => expect(result.current.authenticateCode('111111')).rejects.toMatchObject({ status: 404 }));
  await act(() => result.current.authenticateCode('123456'));
  expect(onChannelSwitch.mock.calls).toEqual([['email']]);
  await act(() => result.current.resendCode());
  // A resend repeats the last request, proof-of-one included, but announces no channel.
  expect(onChannelSwitch).toHaveBeenCalledTimes(1);
  expect(onSuccess).not.toHaveBeenCalled();
  await act(() => result.current.authenticateCode('123456'));
  expect(updateProfile.mock.calls).toEqual([
    [patch, 'proof-of-one'],
    [patch, 'proof-of-one'],
    [patch, 'proof-of-three'],
  ]);
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test('without a challenge the change is applied at once', async () => {
  const { result, updateProfile, onSuccess } = setUp([{ mfaChallenge: null }]);
  await act(() => result.current.sendCode());
  // With no proof held, the patch is the only argument, not followed by undefined.
  expect(updateProfile.mock.calls).toEqual([[patch]]);
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test('a challenge that cannot be read is no success', async () => {
  // The challenge has no id, so reading it throws, and onError gets that error normalized.
  const { result, onSuccess, onError } = setUp([{ mfaChallenge: { scope: 'profile-update' } }]);
  await act(() => expect(result.current.sendCode()).rejects.toThrow('An error occurred'));
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ status: null }));
});

test('a right code without a proof is no success, and the code can be tried again', async () => {
  const { result, api, updateProfile, onSuccess } = setUp([{}], 'one');
  // Holds for one call. The challenge id stays in force after the failure, so the second try
  // proves the same challenge.
  api.authenticateMfaV3.mockResolvedValueOnce({ succeeded: true, mfaId: 'one', mfaProof: undefined });
  await act(() => expect(result.current.authenticateCode('123456')).rejects.toThrow('An error occurred'));
  expect(updateProfile).not.toHaveBeenCalled();
  await act(() => result.current.authenticateCode('123456'));
  expect(onSuccess).toHaveBeenCalledTimes(1);
});
