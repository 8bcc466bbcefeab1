import { getAndroidBluetoothPermissions, permissions, requestAndroidBluetooth } from '@varantis/platform';
import type { BluetoothDevice } from './bluetoothTypes';

const ON = 'PoweredOn';

/** Loads a native service, which a device may lack. */
async function getService() {
  try {
    return (await import('react-native-bluetooth-state-manager')).BluetoothStateManager;
  } catch {
    return undefined;
  }
}

async function isEnabled(): Promise<boolean> {
  try {
    return (await (await getService())?.getState()) === ON;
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
    let isOver = false;
    let unsubscribe: (() => void) | undefined;
    void getService().then((service) => {
      if (isOver || !service) return;
      try {
        unsubscribe = service.addListener((state) => listener(state === ON), false);
      } catch {
        // The app's return to the foreground still brings a new reading.
      }
    });
    return () => {
      isOver = true;
      unsubscribe?.();
    };
  },
  async requestEnabled() {
    try {
      await (await getService())?.requestToEnable();
    } catch {
      return false;
    }
    return isEnabled();
  },
  openAppSettings,
};
