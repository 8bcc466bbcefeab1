/**
 * Every field is optional, since a reader may find no value for it.
 */
export interface DeviceInfo {
  deviceType?: string;
  deviceOperatingSystem?: string;
  deviceOperatingSystemVersion?: string;
  appName?: string;
}
