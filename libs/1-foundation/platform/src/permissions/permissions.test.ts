/*
 * Checks the Android questions for Bluetooth against a mocked system, then the answers that tests
 * can fix in place of the device. The Bluetooth cases depend on the API level, which decides the
 * permissions that count. The fixed answers live in a variable of the permissions module, so they
 * are cleared after each test.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import {
  getAndroidBluetoothPermissions,
  requestAndroid31Permissions,
  requestAndroidBluetooth,
} from './androidBluetooth';
import { permissions, setPermissionsForTests } from './permissions';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, BLUETOOTH_CONNECT, BLUETOOTH_SCAN } =
  PermissionsAndroid.PERMISSIONS;
const onLevel = (level: number) => jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
// Called without states it fixes nothing, and the device decides again.
afterEach(() => setPermissionsForTests());

// The check stops at the first permission that is missing. In the last row BLUETOOTH_CONNECT
// fails, so the location is never read and the list ends after two names.
test.each([
  [30, [], [ACCESS_FINE_LOCATION], true],
  [31, [], [BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_FINE_LOCATION], true],
  [34, [BLUETOOTH_CONNECT], [BLUETOOTH_SCAN, BLUETOOTH_CONNECT], false],
])('on API level %p with %p missing it reads %p', async (level, missing: string[], read, result) => {
  onLevel(level);
  const check = jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async (name) => !missing.includes(name));
  expect(await getAndroidBluetoothPermissions()).toBe(result);
  expect(check.mock.calls.map(([name]) => name)).toEqual(read);
});

// No API level is set here, because requestAndroid31Permissions doesn't look at it.
test('a refused search for devices refuses Bluetooth, after all three questions', async () => {
  const { DENIED, GRANTED } = PermissionsAndroid.RESULTS;
  const request = jest
    .spyOn(PermissionsAndroid, 'request')
    .mockImplementation(async (name) => (name === BLUETOOTH_SCAN ? DENIED : GRANTED));
  // The approximate place is left out of the answer: only the precise one decides.
  const together = jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockResolvedValue({ [ACCESS_FINE_LOCATION]: GRANTED } as never);
  expect(await requestAndroid31Permissions()).toBe(false);
  expect(request.mock.calls.map(([name]) => name)).toEqual([BLUETOOTH_SCAN, BLUETOOTH_CONNECT]);
  expect(together.mock.calls).toEqual([[[ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]]]);
});

// One "never_ask_again" outweighs a plain refusal, since no further question would be shown.
// "granted" needs a yes to everything.
test.each([
  ['granted', 'granted', 'granted'],
  ['denied', 'granted', 'denied'],
  ['denied', 'never_ask_again', 'blocked'],
] as const)('asked at once, %s and %s count as %s', async (scan, connect, result) => {
  onLevel(31);
  // From level 31 on all permissions go out in a single request, and the result is judged by the
  // values it returns, here two.
  jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockResolvedValue({ [BLUETOOTH_SCAN]: scan, [BLUETOOTH_CONNECT]: connect } as never);
  expect(await requestAndroidBluetooth()).toBe(result);
});

test('a refusal lasts, and nobody is asked twice', async () => {
  // Neither entry says `granted` or `canAskAgain`, so they start as false and true. Asking then
  // writes the answer into both fields: false for the location turns them into false and false,
  // which the later read finds again.
  setPermissionsForTests({ location: { answer: false }, notifications: { answer: true } });
  expect(await permissions.read('location')).toEqual({ granted: false, canAskAgain: true });
  expect(await permissions.ask('location')).toEqual({ granted: false, canAskAgain: false });
  expect(await permissions.read('location')).toEqual({ granted: false, canAskAgain: false });
  expect((await permissions.ask('notifications')).granted).toBe(true);
});
