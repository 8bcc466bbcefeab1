import { brandCode, getSettings } from '@varantis/core-buildtime-config';
import { Platform } from 'react-native';

const NAMES: Record<string, string> = { android: 'Android', ios: 'iOS', web: 'Web' };

/** The operating system's name. */
export const getSystemOS = (): string => NAMES[Platform.OS] ?? Platform.OS;

/** What every vendor is told about the app itself. */
export const readSystemProperties = () => ({
  implementation: 'core-analytics',
  isDeveloperBuild: 'false',
  brand: brandCode,
  platform: getSettings().systemPlatform,
  device: Platform.OS as string,
  os: getSystemOS(),
});
