/*
 * Calls the device's checks through `biometrics`, with a scripted native module below them, to see
 * how type numbers become sensor names and how a prompt becomes the package's options.
 */
import { AuthenticationType } from 'expo-local-authentication';
import { biometrics } from './biometrics';

// Only the native module is replaced: the package's own code and numbers are the real ones.
const mockNative = { supportedAuthenticationTypesAsync: jest.fn(), authenticateAsync: jest.fn() };
jest.mock('expo-local-authentication/build/ExpoLocalAuthentication', () => ({
  __esModule: true,
  // A getter, since Jest lifts this mock above the imports: `mockNative` has no value yet when the
  // factory runs, and is read only on use.
  get default() {
    return mockNative;
  },
}));

test('the system’s sensors get their names, and an unknown one is left out', async () => {
  const { FINGERPRINT, FACIAL_RECOGNITION, IRIS } = AuthenticationType;
  // Iris is 3, so it takes `SENSORS[2]`; 9 looks at index 8, finds nothing and adds nothing. The
  // device's order stays.
  mockNative.supportedAuthenticationTypesAsync.mockResolvedValue([IRIS, 9, FINGERPRINT, FACIAL_RECOGNITION]);
  expect(await biometrics.sensors()).toEqual(['iris', 'fingerprint', 'face']);
});

test.each([{ success: true }, { success: false, error: 'lockout' }])(
  'a prompt allows the device’s passcode and hands on its result: %j',
  async (result) => {
    mockNative.authenticateAsync.mockResolvedValue(result);
    expect(await biometrics.authenticate({ message: 'Log in', cancelLabel: 'Use password' })).toEqual(result);
    expect(mockNative.authenticateAsync).toHaveBeenLastCalledWith({
      promptMessage: 'Log in',
      cancelLabel: 'Use password',
      disableDeviceFallback: false,
    });
  },
);
