/*
 * Describes the browser as a device: Expo's values come first, and the navigator fills the gaps.
 * Where there is no navigator, the fallbacks yield undefined instead of throwing.
 */
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import type { DeviceInfo } from './deviceInfo.types';
import { deviceTypeName } from './deviceTypeName';

type Browser = Navigator & { userAgentData?: { platform?: string } };

export function readDeviceInfo(): DeviceInfo {
  const browser: Browser | undefined = globalThis.navigator;
  // Without a system version from Expo, the whole user agent string takes its place.
  return {
    deviceType: deviceTypeName(Device.deviceType),
    deviceOperatingSystem: Device.osName ?? browser?.platform ?? browser?.userAgentData?.platform ?? undefined,
    deviceOperatingSystemVersion: Device.osVersion ?? browser?.userAgent,
    appName: Constants.expoConfig?.name ?? browser?.appName,
  };
}
