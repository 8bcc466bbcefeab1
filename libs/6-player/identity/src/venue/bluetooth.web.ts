import type { BluetoothDevice } from './bluetoothTypes';

let isAllowed = false;
let isOn = false;

/** A browser finds no beacons. This one plays a phone whose player agrees to everything, for development. */
export const bluetooth: BluetoothDevice = {
  checkPermissions: async () => isAllowed,
  async requestPermissions() {
    isAllowed = true;
    return 'granted';
  },
  isEnabled: async () => isOn,
  subscribeToStateChanges: () => () => {},
  async requestEnabled() {
    isOn = true;
    return true;
  },
  openAppSettings: async () => {},
};
