/*
 * Checks the `expo-location` version of the position helpers with the library replaced by mocks.
 */
import * as Location from 'expo-location';
import { getLastKnownPosition, regionOf } from './devicePosition';

jest.mock('expo-location', () => ({
  getLastKnownPositionAsync: jest.fn(),
  reverseGeocodeAsync: jest.fn(),
}));

const device = Location as unknown as Record<keyof typeof Location, jest.Mock>;
const coords = { latitude: 40.2, longitude: -74.7 };

test('the last known position has a maximum age, and may be missing', async () => {
  // One answer for each of the two calls below: first a position, of which only the coordinates
  // are returned, then none.
  device.getLastKnownPositionAsync.mockResolvedValueOnce({ coords }).mockResolvedValueOnce(null);
  expect(await getLastKnownPosition(60_000)).toEqual(coords);
  expect(await getLastKnownPosition(60_000)).toBeNull();
  expect(device.getLastKnownPositionAsync).toHaveBeenCalledWith({ maxAge: 60_000 });
});

// Several places may match one position and the first one counts; an empty list gives null rather
// than an error.
test.each([
  [[{ region: 'New Jersey' }, { region: 'Pennsylvania' }], 'New Jersey'],
  [[], null],
])('the places %j are in the region %p', async (places, region) => {
  device.reverseGeocodeAsync.mockResolvedValue(places);
  expect(await regionOf(coords)).toBe(region);
});
