/*
 * Answers for the phone's permissions by handing each kind to whatever knows it: three go to Expo
 * packages, and Bluetooth goes to Android's own checks. Reading and asking take the same path and
 * differ in the call at its end, and both give back the same two fields.
 */
import { Linking, Platform } from 'react-native';
import { askForAndroidBluetooth, getAndroidBluetoothPermissions } from './androidBluetooth';
import type { DevicePermissions, PermissionState } from './types';

// The packages start native services when they load, which a start that asks for nothing can spare.
const location = () => import('expo-location');
const notifications = () => import('expo-notifications');
const camera = async () => (await import('expo-camera')).Camera;

/**
 * Copies the two fields by name, so whatever else a package reports stays out of the app.
 */
const plain = ({ granted, canAskAgain }: PermissionState): PermissionState => ({ granted, canAskAgain });

export const devicePermissions: DevicePermissions = {
  async read(kind) {
    if (kind === 'location') return plain(await (await location()).getForegroundPermissionsAsync());
    if (kind === 'notifications') return plain(await (await notifications()).getPermissionsAsync());
    if (kind === 'camera') return plain(await (await camera()).getCameraPermissionsAsync());
    // Only Bluetooth gets this far. Off Android the left side is already true, so Android's check
    // isn't called at all.
    return { granted: Platform.OS !== 'android' || (await getAndroidBluetoothPermissions()), canAskAgain: true };
  },
  async ask(kind) {
    if (kind === 'location') return plain(await (await location()).requestForegroundPermissionsAsync());
    if (kind === 'notifications') return plain(await (await notifications()).requestPermissionsAsync());
    if (kind === 'camera') return plain(await (await camera()).requestCameraPermissionsAsync());
    return { granted: Platform.OS !== 'android' || (await askForAndroidBluetooth()), canAskAgain: true };
  },
  canOpenSettings: true,
  openSettings: () => Linking.openSettings(),
};
