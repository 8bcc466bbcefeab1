/*
 * Checks that reading and asking reach the Expo package of their kind and that a package loads
 * only when first needed. The mocked packages note their loading in one shared list, so the order
 * of the calls counts.
 */
import { permissions } from './permissions';

/**
 * Jest lifts the mocks above this line and lets their factories use outside variables only if the
 * names begin with "mock".
 */
const mockLoaded: string[] = [];
/**
 * The extra `expires` must not come through: toEqual would fail on it.
 */
const mockAnswer = (granted: boolean, canAskAgain: boolean) => async () => ({ granted, canAskAgain, expires: 'never' });

jest.mock('expo-location', () => {
  mockLoaded.push('location');
  return {
    getForegroundPermissionsAsync: mockAnswer(false, true),
    requestForegroundPermissionsAsync: mockAnswer(true, true),
  };
});
jest.mock('expo-notifications', () => {
  mockLoaded.push('notifications');
  return { getPermissionsAsync: mockAnswer(true, false), requestPermissionsAsync: mockAnswer(false, false) };
});

test('each permission is read and asked for through its own package, which loads on first use', async () => {
  expect(mockLoaded).toEqual([]);
  expect(await permissions.read('location')).toEqual({ granted: false, canAskAgain: true });
  expect(await permissions.ask('location')).toEqual({ granted: true, canAskAgain: true });
  expect(mockLoaded).toEqual(['location']);

  expect(await permissions.read('notifications')).toEqual({ granted: true, canAskAgain: false });
  expect(await permissions.ask('notifications')).toEqual({ granted: false, canAskAgain: false });
});
