import { getAndroidBluetoothPermissions, permissions, requestAndroidBluetooth } from '@varantis/platform';
import { requireOptionalNativeModule } from 'expo';
import { startActivityAsync } from 'expo-intent-launcher';
import type { BluetoothDevice } from './bluetoothTypes';

/** This app's own native module: modules/bluetooth-state. */
interface BluetoothState {
  isOn(): Promise<boolean>;
  addListener(event: 'onChange', listener: (state: { isOn: boolean }) => void): { remove(): void };
}

const getService = () => requireOptionalNativeModule<BluetoothState>('BluetoothState');

async function isEnabled(): Promise<boolean> {
  try {
    return (await getService()?.isOn()) === true;
  } catch {
    return false;
  }
}

const openAppSettings = (): Promise<void> => permissions.openSettings().catch(() => {});

/** The phone's Bluetooth, by which a venue's beacons are found. Whatever fails counts as switched off. */
export const bluetooth: BluetoothDevice = {
  checkPermissions: getAndroidBluetoothPermissions,
  requestPermissions: requestAndroidBluetooth,
  isEnabled,
  subscribeToStateChanges(listener) {
    try {
      const subscription = getService()?.addListener('onChange', ({ isOn }) => listener(isOn));
      return () => subscription?.remove();
    } catch {
      // The app's return to the foreground still brings a new reading.
      return () => {};
    }
  },
  async requestEnabled() {
    try {
      await startActivityAsync('android.bluetooth.adapter.action.REQUEST_ENABLE');
      return await isEnabled();
    } catch {
      return false;
    }
  },
  openAppSettings,
};
