/*
 * Runs the passkey adapter against a mocked native module and checks what crosses the border:
 * options going in, credentials and failures coming out. All tests share one adapter and one mock,
 * so each sets the mock's answer before its call.
 */
import { createPasskeyAdapter } from './createPasskeyAdapter';
import { isAlreadyRegisteredError, isUserCancelledError, passkeyErrorMessage } from './passkeyErrors';

/**
 * The name must begin with mock: Jest lifts jest.mock calls above the imports and rejects
 * factories that use other outer variables.
 */
const mockNative = { isSupported: () => true, create: jest.fn(), get: jest.fn() };
jest.mock('expo', () => ({
  ...jest.requireActual<object>('expo'),
  // Only the passkey module is found; any other optional module counts as not installed.
  requireOptionalNativeModule: (name: string) => (name === 'ReactNativePasskeys' ? mockNative : null),
}));
jest.mock('react-native-passkeys', () => mockNative);

const adapter = createPasskeyAdapter();
const options = {
  rp: { name: 'Varantis', id: 'varantis.example' },
  user: { id: 'dmVyYQ', name: 'vera', displayName: 'Vera' },
  challenge: 'Y2hhbGxlbmdl',
  pubKeyCredParams: [{ type: 'public-key', alg: -7 }],
};

test('the options reach the device without nulls, and its credential can be sent on as it came', async () => {
  const credential = { id: 'a', rawId: 'a', type: 'public-key', response: { attestationObject: 'b' } };
  mockNative.create.mockResolvedValue(credential);
  expect(await adapter.isSupported()).toBe(true);
  const created = await adapter.create({ ...options, timeout: null });
  // The strict comparison also fails on a key that is present but undefined, so the null timeout
  // has to be gone altogether. It covers the whole call list, so no earlier create call may be on
  // record.
  expect(mockNative.create.mock.calls).toStrictEqual([[options]]);
  // Comparing the JSON shows that nothing is lost or reordered when the credential is sent on.
  expect(JSON.stringify(created)).toBe(JSON.stringify(credential));
});

test.each([
  ['UserCancelled', true, false],
  ['DomError: NotAllowedError - The operation was cancelled', true, false],
  ['DomError: InvalidStateError - One of the excluded credentials exists', false, true],
  ['NotConfigured', false, false],
])('the native failure "%s": cancelled %p, already registered %p', async (message, cancelled, registered) => {
  mockNative.create.mockRejectedValue(new Error(message));
  // The catch turns the rejection into a value, so that the checks below can all look at the same
  // error.
  const error = await adapter.create(options).catch((failure: unknown) => failure);
  expect(error).toMatchObject({ cause: { message } });
  // The native message is passed on only for the two recognised kinds; 'NotConfigured' gives the
  // fallback 'Failed'.
  expect(passkeyErrorMessage(error, 'Failed')).toBe(cancelled || registered ? message : 'Failed');
  expect([isUserCancelledError(error), isAlreadyRegisteredError(error)]).toEqual([cancelled, registered]);
});

test('a ceremony that ends without a credential fails', async () => {
  // The native module may resolve with null, which must reach the caller as a rejection and not as
  // an empty result.
  mockNative.get.mockResolvedValue(null);
  await expect(adapter.get({ challenge: 'YQ' })).rejects.toThrow('no passkey');
});
