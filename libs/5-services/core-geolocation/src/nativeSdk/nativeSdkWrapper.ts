/*
 * Finds the native location module and puts a result-returning layer over its small questions.
 * Each question goes through `call`, which looks the module up inside its try block, so a missing
 * module in a release ends as a failed result as well. The module found or built first is kept in
 * `found` and serves later calls.
 */
import { getSettings, isReleaseBuild } from '@varantis/core-buildtime-config';
import { requireOptionalNativeModule } from 'expo';
import { GeoComplyErrorCodes, GeoComplySDKError } from '../sdk/sdkErrors';
import type { NativeGeoModule } from './nativeModule';
import { createSandboxModule } from './sandboxModule';

let found: NativeGeoModule | null = null;

/** A release never takes the stand-in: without the native module no location is verified. */
export function getNativeModule(): NativeGeoModule {
  found ??= requireOptionalNativeModule<NativeGeoModule>('LocationCompliance');
  if (!found && isReleaseBuild()) {
    const code = GeoComplyErrorCodes.LOCAL_SERVICE_UNAVAILABLE;
    throw new GeoComplySDKError('The native location module is not in this build', { code });
  }
  // The pattern cuts the last path segment, so a setting ending in `/geo/client` gives a service
  // address ending in `/geo`.
  return (found ??= createSandboxModule(getSettings().geolocationWebClientUrl.replace(/\/[^/]*$/, '')));
}

export const STATUS_FAILED = 0;
export const STATUS_SUCCESS = 1;

interface WrapperResult<T> {
  code: typeof STATUS_FAILED | typeof STATUS_SUCCESS;
  log: string;
  result: T;
}

async function call<T>(method: (module: NativeGeoModule) => Promise<T>, fallback: T): Promise<WrapperResult<T>> {
  try {
    const result = await method(getNativeModule());
    // A null answer still counts as a success, with an empty log; the fallback belongs to
    // failures.
    return { code: STATUS_SUCCESS, log: result === null ? '' : String(result), result };
  } catch (error) {
    return { code: STATUS_FAILED, log: String(error), result: fallback };
  }
}

/**
 * Null and blank text give null, and a fraction is cut off: '1500.7' becomes 1500.
 */
const toInteger = (text: string | null) => (text?.trim() ? Number.parseInt(text, 10) : null);

/** The native module's small questions, as results that never throw. */
export const nativeSdkWrapper = {
  onGetCurrentUserSessionID: () => call((module) => module.getCurrentUserSessionID(), null),
  androidIsDeviceLocationServiceSettingEnable: () => call((module) => module.isLocationServiceSettingEnable(), false),
  androidEnableDeviceLocationServiceSetting: (argument: unknown) =>
    call((module) => module.requestLocationServiceSetting(argument), false),
  onGetTimeDrift: () => call(async (module) => toInteger(await module.getTimeDrift()), null),
  onGetCurrentNetworkTime: () =>
    call(async (module) => {
      const epochMs = toInteger(await module.getCurrentNetworkTime());
      return epochMs === null ? null : new Date(epochMs);
    }, null),
};
