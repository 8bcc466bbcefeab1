/*
 * Checks the bluetooth object against a faked native service and a faked system dialog. The first
 * test plays a phone whose Bluetooth gets switched on; the second covers a service that is missing
 * or fails.
 */
import { requireOptionalNativeModule } from 'expo';
import { startActivityAsync } from 'expo-intent-launcher';
import { bluetooth } from './bluetooth';

jest.mock('expo', () => ({ ...jest.requireActual<object>('expo'), requireOptionalNativeModule: jest.fn() }));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => ({})) }));

const give = (service: object | null) => jest.mocked(requireOptionalNativeModule).mockReturnValue(service);

test('follows the phone’s Bluetooth, and asks the system to switch it on', async () => {
  let isOn = false;
  // Replaced by the listener that the code registers, so the test can send a change as the phone
  // would.
  let tell = (_state: { isOn: boolean }) => {};
  const remove = jest.fn();
  const addListener = (_event: string, listener: typeof tell) => {
    tell = listener;
    return { remove };
  };
  give({ isOn: async () => isOn, addListener });
  const heard: boolean[] = [];
  const stop = bluetooth.subscribeToStateChanges((state) => heard.push(state));
  // The default mock resolves without switching anything on, so the fresh reading is still false.
  expect(await bluetooth.requestEnabled()).toBe(false);
  // Applies to the next request only. The resultCode does not decide the outcome: requestEnabled
  // reads the state again.
  jest.mocked(startActivityAsync).mockImplementationOnce(async () => {
    isOn = true;
    tell({ isOn });
    return { resultCode: -1 };
  });
  expect(await bluetooth.requestEnabled()).toBe(true);
  expect(heard).toEqual([true]);
  stop();
  expect(remove).toHaveBeenCalledTimes(1);
});

test.each([
  ['is missing', null],
  ['fails', { isOn: () => Promise.reject(new Error('No adapter')) }],
])('counts as switched off where the native service %s', async (_what, service) => {
  give(service);
  expect(await bluetooth.isEnabled()).toBe(false);
  expect(await bluetooth.requestEnabled()).toBe(false);
  // The failing service has no addListener, so the call throws inside, and a stop function that
  // does nothing must come back.
  expect(() => bluetooth.subscribeToStateChanges(() => {})()).not.toThrow();
});
