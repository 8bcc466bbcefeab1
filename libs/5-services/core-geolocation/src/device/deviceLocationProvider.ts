/*
 * Joins the platform's permission store and the location service into one provider, and resolves
 * coordinates through whichever provider it is given. Permission is settled first, so a refusal
 * never reaches the position call.
 */
import { permissions } from '@varantis/platform';
import { getCurrentCoordinates, getServicesEnabled } from './locationService';
import type { DeviceCoordinates, DeviceLocationProvider } from './types';

export const deviceLocationProvider: DeviceLocationProvider = {
  getPermissionStatus: () => permissions.read('location'),
  requestPermission: () => permissions.ask('location'),
  getCurrentCoordinates,
  getServicesEnabled,
};

/** Null without permission. The player is asked for it only with `prompt`. */
export async function resolveDeviceCoordinates(
  provider: DeviceLocationProvider,
  { prompt = false }: { prompt?: boolean } = {},
): Promise<DeviceCoordinates | null> {
  // Both calls answer with the same shape, so one test of granted serves for either.
  const { granted } = await (prompt ? provider.requestPermission() : provider.getPermissionStatus());
  return granted ? provider.getCurrentCoordinates() : null;
}
