// Constants of the build, not of the device: the web build has a twin of this file.
export const isWeb = (): boolean => false;
export const isIos = (): boolean => false;
export const isAndroid = (): boolean => true;
