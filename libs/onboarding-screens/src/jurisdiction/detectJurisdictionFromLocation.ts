import { detectedRegionToJurisdiction } from '@varantis/core-jurisdiction';
import { getCurrentPosition, getLastKnownPosition, regionOf } from './devicePosition';

const maxAge = 60_000;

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
