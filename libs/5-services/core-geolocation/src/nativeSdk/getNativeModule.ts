/*
 * Finds the native location module once and keeps it for later calls. Where it is missing, a
 * release throws and other builds get a sandbox module.
 */
import { getSettings, isReleaseBuild } from '@varantis/core-buildtime-config';
import { requireOptionalNativeModule } from 'expo';
import { GeoComplyErrorCodes, GeoComplySDKError } from '../sdk/sdkErrors';
import type { NativeGeoModule } from './nativeModule';
import { createSandboxModule } from './sandboxModule';

let found: NativeGeoModule | null = null;

/** A release never takes the stand-in: without the native module no location is verified. */
export function getNativeModule(): NativeGeoModule {
  // A miss isn't remembered, so in a release each call looks again before it throws.
  found ??= requireOptionalNativeModule<NativeGeoModule>('LocationCompliance');
  if (!found && isReleaseBuild()) {
    const code = GeoComplyErrorCodes.LOCAL_SERVICE_UNAVAILABLE;
    throw new GeoComplySDKError('The native location module is not in this build', { code });
  }
  // Cuts the last slash and what follows: 'a/b/client.html' becomes 'a/b'.
  return (found ??= createSandboxModule(getSettings().geolocationWebClientUrl.replace(/\/[^/]*$/, '')));
}
