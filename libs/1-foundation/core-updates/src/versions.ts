import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';

/** A page has no installed version, so there the version of the build speaks. */
export const getShortVersion = (): string => nativeApplicationVersion ?? Constants.expoConfig?.version ?? '0.0.0';

export function getRuntimeVersion(): string {
  const runtimeVersion = Constants.expoConfig?.runtimeVersion;
  return typeof runtimeVersion === 'string' ? runtimeVersion : getShortVersion();
}

export const getFullVersionString = (): string =>
  nativeBuildVersion ? `${getShortVersion()} (${nativeBuildVersion})` : getShortVersion();
