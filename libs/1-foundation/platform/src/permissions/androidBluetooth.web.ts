/** The venue's devices are for the phone: a browser has nothing to allow. */
export const getAndroidBluetoothPermissions = async (): Promise<boolean> => true;
export const requestAndroid31Permissions = async (): Promise<boolean> => true;
export const askForAndroidBluetooth = async (): Promise<boolean> => true;
export const requestAndroidBluetooth = async (): Promise<'granted' | 'denied' | 'blocked'> => 'granted';
