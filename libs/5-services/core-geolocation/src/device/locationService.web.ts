import type { DeviceCoordinates } from './types';

export const getCurrentCoordinates = (): Promise<DeviceCoordinates> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lat: coords.latitude, lng: coords.longitude }),
      reject,
    );
  });

/** A browser doesn't tell; the SDK finds out when it asks for a position. */
export const getServicesEnabled = async (): Promise<boolean> => true;
