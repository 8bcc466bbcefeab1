import { detectedRegionToJurisdiction } from '@varantis/core-jurisdiction';
import { getLastKnownPosition, regionOf } from './devicePosition';

const maxAge = 60_000;

/** A fresh position; null without permission. */
async function getCurrentPosition() {
  const { deviceLocationProvider, resolveDeviceCoordinates } = await import('@varantis/core-geolocation/device');
  const coordinates = await resolveDeviceCoordinates(deviceLocationProvider);
  return coordinates && { latitude: coordinates.lat, longitude: coordinates.lng };
}

const getCoordinates = async () => (await getLastKnownPosition(maxAge)) ?? (await getCurrentPosition());

/**
 * The jurisdiction of the edition in which the device is, or null. Asks the player nothing and
 * changes nothing; a failure of the location service reaches the caller.
 */
export async function detectJurisdictionFromLocation(): Promise<string | null> {
  const position = await getCoordinates();
  const region = position && (await regionOf(position));
  return region ? detectedRegionToJurisdiction(region) : null;
}
