import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { askInTurn } from './askInTurn';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, BLUETOOTH_CONNECT, BLUETOOTH_SCAN } =
  PermissionsAndroid.PERMISSIONS;
/** Since Android 12 the player chooses between the two. A question about the precise place alone may not be shown. */
const LOCATION = [ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION];

const rationale = {
  title: 'Location Permission',
  message: 'Bluetooth Low Energy requires Location',
  buttonPositive: 'OK',
};

/** Before, the system counts a search for Bluetooth devices as a question about the location. */
const isAndroid31Plus = (): boolean => Number(Platform.Version) >= 31;

async function checkAndroid31Permissions(): Promise<boolean> {
  for (const permission of [BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_FINE_LOCATION]) {
    if (!(await PermissionsAndroid.check(permission))) return false;
  }
  return true;
}

/** Whether the app may look for the devices of a venue. Shows no question. */
export async function getAndroidBluetoothPermissions(): Promise<boolean> {
  return isAndroid31Plus() ? checkAndroid31Permissions() : PermissionsAndroid.check(ACCESS_FINE_LOCATION);
}

const ask = async (permission: Permission): Promise<boolean> =>
  (await PermissionsAndroid.request(permission, rationale)) === PermissionsAndroid.RESULTS.GRANTED;

/** All three questions are put, one after another, whatever the answers before. */
export async function requestAndroid31Permissions(): Promise<boolean> {
  const scan = await ask(BLUETOOTH_SCAN);
  const connect = await ask(BLUETOOTH_CONNECT);
  const location = await PermissionsAndroid.requestMultiple(LOCATION);
  return scan && connect && location[ACCESS_FINE_LOCATION] === PermissionsAndroid.RESULTS.GRANTED;
}

type BluetoothAnswer = 'granted' | 'denied' | 'blocked';

/** As one question for all three. "blocked": the player doesn't want to be asked again. */
export const requestAndroidBluetooth = (): Promise<BluetoothAnswer> => askInTurn(request);

async function request(): Promise<BluetoothAnswer> {
  const { GRANTED, NEVER_ASK_AGAIN } = PermissionsAndroid.RESULTS;
  const answers = isAndroid31Plus()
    ? Object.values(await PermissionsAndroid.requestMultiple([BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ...LOCATION]))
    : [await PermissionsAndroid.request(ACCESS_FINE_LOCATION, rationale)];
  if (answers.every((answer) => answer === GRANTED)) return 'granted';
  return answers.includes(NEVER_ASK_AGAIN) ? 'blocked' : 'denied';
}

export const askForAndroidBluetooth = (): Promise<boolean> =>
  isAndroid31Plus() ? requestAndroid31Permissions() : ask(ACCESS_FINE_LOCATION);
