/*
 * Reads the position and the system's location switch from expo-location, which is loaded on
 * demand. A failed load or read rejects the returned promise.
 */
import type { DeviceCoordinates } from './types';

// The package starts native services when it loads.
const location = () => import('expo-location');

export async function getCurrentCoordinates(): Promise<DeviceCoordinates> {
  const { coords } = await (await location()).getCurrentPositionAsync();
  return { lat: coords.latitude, lng: coords.longitude };
}

export const getServicesEnabled = async (): Promise<boolean> => (await location()).hasServicesEnabledAsync();
