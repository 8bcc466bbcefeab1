import { getSettings } from '@varantis/core-buildtime-config';
import { platformNow, withTimeout } from '@varantis/platform';
import type { DeviceLocationProvider } from '../device/types';
import { GeoComplianceError, LocationServicesDisabledError } from '../store/errors';
import type { GeoComplianceResult } from '../store/types';

const PROVIDER_TIMEOUT_MS = 5000;
const BYPASS_VALIDITY_MS = 3_600_000;

/** Why the device can't be located at all. A system that doesn't tell leaves the question to the SDK. */
export async function checkOSLocationAvailability(
  provider: DeviceLocationProvider,
  log: (message: string) => void,
): Promise<GeoComplianceError | undefined> {
  try {
    const answers = Promise.all([provider.getServicesEnabled(), provider.getPermissionStatus()]);
    const [areServicesOn, { granted }] = await withTimeout(answers, PROVIDER_TIMEOUT_MS);
    if (!areServicesOn) return new LocationServicesDisabledError();
    if (!granted) return new GeoComplianceError('PERMISSION_DENIED', 'App location permission denied');
  } catch (error) {
    log(`Pre-flight provider read failed; proceeding to SDK: ${String(error)}`);
  }
  return undefined;
}

/** The address with which the page was loaded: the router has dropped its query by the time of a login. */
function firstAddress(): string {
  const [navigation] = typeof document === 'undefined' ? [] : performance.getEntriesByType('navigation');
  return navigation?.name ?? '';
}

/** For automated tests, in builds that allow it. */
export const isBypassActive = (): boolean =>
  getSettings().geolocationBypassAllowed && /[?&]disableGeo=true(&|#|$)/.test(firstAddress());

export const bypassResult = (userId: string, state: string): GeoComplianceResult => ({
  success: true,
  data: {
    expiration: new Date(platformNow() + BYPASS_VALIDITY_MS).toISOString(),
    transaction: { gc_transaction: 'aqa-bypass', geolocate_in: 0, user_id: userId },
    detectedStateCode: state,
  },
});
