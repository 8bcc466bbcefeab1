/*
 * Checks what the position helpers make of the device's answers, with `expo-location` replaced by
 * mocks so that no real device is asked. Each test sets the mocked answers first, then calls a
 * helper and compares its result.
 */
import * as Location from 'expo-location';
import { getCurrentPosition, getLastKnownPosition, regionOf } from './devicePosition';

jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  reverseGeocodeAsync: jest.fn(),
}));

const device = Location as unknown as Record<keyof typeof Location, jest.Mock>;
const coords = { latitude: 40.2, longitude: -74.7 };

test('a fresh position is taken only with permission', async () => {
  device.getCurrentPositionAsync.mockResolvedValue({ coords });
  device.getForegroundPermissionsAsync.mockResolvedValue({ granted: false, canAskAgain: true });
  expect(await getCurrentPosition()).toBeNull();
  // Must stand before permission is granted, as the mock counts calls over the whole test and the
  // next read makes one.
  expect(device.getCurrentPositionAsync).not.toHaveBeenCalled();

  device.getForegroundPermissionsAsync.mockResolvedValue({ granted: true, canAskAgain: true });
  expect(await getCurrentPosition()).toEqual(coords);
});

test('the last known position has a maximum age, and may be missing', async () => {
  // Each answer serves one call: the first read gets the coordinates, the second null.
  device.getLastKnownPositionAsync.mockResolvedValueOnce({ coords }).mockResolvedValueOnce(null);
  expect(await getLastKnownPosition(60_000)).toEqual(coords);
  expect(await getLastKnownPosition(60_000)).toBeNull();
  expect(device.getLastKnownPositionAsync).toHaveBeenCalledWith({ maxAge: 60_000 });
});

test.each([
  [[{ region: 'New Jersey' }, { region: 'Pennsylvania' }], 'New Jersey'],
  [[], null],
])('the places %j are in the region %p', async (places, region) => {
  device.reverseGeocodeAsync.mockResolvedValue(places);
  expect(await regionOf(coords)).toBe(region);
});
