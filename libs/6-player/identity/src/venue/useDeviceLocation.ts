import { deviceLocationProvider, resolveDeviceCoordinates } from '@varantis/core-geolocation/device';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope, withTimeout } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { useEffect, useMemo } from 'react';
import { sortAndAttachDistance, type NearbyLocation } from './distance';
import { getCoordinatesForRegion } from './regionCoordinates';
import { regLocations$, tetheredReg$, tetheredRegActions, type Position } from './tetheredReg';

/** Indoors a device may look for its position without an end. */
const LONGEST_SEARCH_MS = 10_000;

const provider = {
  ...deviceLocationProvider,
  // A browser asks by looking for the position, which takes as long again.
  requestPermission: async () => {
    const status = await deviceLocationProvider.getPermissionStatus();
    return status.granted ? status : deviceLocationProvider.requestPermission();
  },
  getCurrentCoordinates: () => withTimeout(deviceLocationProvider.getCurrentCoordinates(), LONGEST_SEARCH_MS),
};

async function locate(prompt: boolean, mayKeep: () => boolean): Promise<Position | null> {
  const player = playerScope.mark();
  try {
    const position = await resolveDeviceCoordinates(provider, { prompt });
    if (!position || !mayKeep() || !playerScope.isCurrent(player)) return null;
    tetheredRegActions.setDeviceLocation(position);
    return position;
  } catch {
    return null;
  }
}

/** Asks the player for permission where there is none yet. */
const requestDeviceLocation = (): Promise<Position | null> => locate(true, () => true);

/** Where the player is, or until that is known the middle of their state. */
export function useDeviceLocation() {
  useEffect(() => {
    let isOver = false;
    void locate(false, () => !isOver);
    return () => {
      isOver = true;
    };
  }, []);
  const position = useValue(tetheredReg$.deviceLocation);
  const { lat, lng } = position ?? getCoordinatesForRegion(getCurrentJurisdiction()?.jurisdictionCode);
  return { lat, lng, isRegionDefaultLocation: !position, requestDeviceLocation };
}

/** The venues, nearest first as soon as it is known where the player is. */
export function useSortedRegistrationLocations(): NearbyLocation[] {
  const venues = useValue(regLocations$);
  const position = useValue(tetheredReg$.deviceLocation);
  return useMemo(() => {
    const list = Array.isArray(venues) ? venues : [];
    return position ? sortAndAttachDistance(list, position) : list.map((venue) => ({ ...venue, distanceInMeters: 0 }));
  }, [venues, position]);
}
