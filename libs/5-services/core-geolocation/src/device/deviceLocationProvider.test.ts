/*
 * Checks that resolveDeviceCoordinates reads a position only once permission is granted, with the
 * platform's permissions and expo-location replaced by test doubles.
 */
import { setPermissionsForTests } from '@varantis/platform';
import * as Location from 'expo-location';
import { deviceLocationProvider, resolveDeviceCoordinates } from './deviceLocationProvider';

jest.mock('expo-location', () => ({ getCurrentPositionAsync: jest.fn() }));
afterEach(() => setPermissionsForTests());

test('a fresh position is taken only with permission, which is asked for only on request', async () => {
  const getPosition = (Location.getCurrentPositionAsync as jest.Mock).mockResolvedValue({
    coords: { latitude: 40.2, longitude: -74.7 },
  });
  // Not granted yet, but the player would say yes if asked.
  setPermissionsForTests({ location: { granted: false, answer: true } });
  expect(await resolveDeviceCoordinates(deviceLocationProvider)).toBeNull();
  // Has to come before the second call, which does read a position.
  expect(getPosition).not.toHaveBeenCalled();

  expect(await resolveDeviceCoordinates(deviceLocationProvider, { prompt: true })).toEqual({ lat: 40.2, lng: -74.7 });
});
