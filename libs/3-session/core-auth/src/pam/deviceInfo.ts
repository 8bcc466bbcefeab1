/*
 * Collects what Expo's modules know of the device and the app. A null system name or version
 * becomes undefined, because the optional fields of DeviceInfo don't admit null.
 */
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import type { DeviceInfo } from './deviceInfo.types';
import { deviceTypeName } from './deviceTypeName';

export function readDeviceInfo(): DeviceInfo {
  return {
    deviceType: deviceTypeName(Device.deviceType),
    deviceOperatingSystem: Device.osName ?? undefined,
    deviceOperatingSystemVersion: Device.osVersion ?? undefined,
    appName: Constants.expoConfig?.name,
  };
}
