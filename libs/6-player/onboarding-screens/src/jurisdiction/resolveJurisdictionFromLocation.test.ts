/*
 * Tests how a device position settles the question of the state, or leaves it to the player. Only
 * the position, the geocoding and the device's location service are mocked, so the detection and
 * the mapping from region name to jurisdiction are real. `outcome` reads the resolution, the
 * jurisdiction and the active step together, since these three have to agree.
 */
import { resolveDeviceCoordinates } from '@varantis/core-geolocation/device';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { onboardingStore$, resetOnboardingForTests } from '../store/onboardingStore';
import { getLastKnownPosition, regionOf } from './devicePosition';
import { resolveJurisdictionFromLocation } from './resolveJurisdictionFromLocation';

jest.mock('./devicePosition');
jest.mock('@varantis/core-geolocation/device');
const last = jest.mocked(getLastKnownPosition);
const current = jest.mocked(resolveDeviceCoordinates);
const region = jest.mocked(regionOf);
const trenton = { latitude: 40.2, longitude: -74.8 };

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  resetOnboardingForTests();
  // The index points at the selector, so its removal shows directly: index 1 then means 'ready'.
  onboardingStore$.onboardingSteps.set(['splash', 'stateSelector', 'ready']);
  onboardingStore$.stepIndex.set(1);
  // No remembered position by default, which sends detection on to the current one.
  last.mockReset().mockResolvedValue(null);
  current.mockReset().mockResolvedValue({ lat: trenton.latitude, lng: trenton.longitude });
  region.mockReset().mockResolvedValue('New Jersey');
});
afterAll(() => setSettingsForTests());

const outcome = () => [
  onboardingStore$.jurisdictionResolution.peek(),
  getCurrentJurisdiction()?.jurisdictionCode,
  onboardingStore$.activeStep.get(),
];

test('a position that answers the question takes the state selector away', async () => {
  last.mockResolvedValue(trenton);
  await resolveJurisdictionFromLocation();
  expect(last).toHaveBeenCalledWith(60_000);
  // A remembered position is enough; the device isn't asked for a fresh one.
  expect(current).not.toHaveBeenCalled();
  expect(outcome()).toEqual(['resolved', 'nj', 'ready']);
});

// Every way of getting no usable state ends alike: unresolved, no jurisdiction set, and the
// selector still in place.
test.each([
  ['no position', () => current.mockResolvedValue(null)],
  ['location services that fail', () => current.mockRejectedValue(new Error('off'))],
  ['a place without a name', () => region.mockResolvedValue(null)],
  ['a state that is not served', () => region.mockResolvedValue('Utah')],
  ['a state with an app of its own', () => region.mockResolvedValue('Mississippi')],
])('%s: the player chooses, and nothing tries again', async (_what, arrange) => {
  arrange();
  await resolveJurisdictionFromLocation();
  // From here on detection would succeed. The second call still changes nothing, because the
  // resolution has left 'idle' and the function returns at once.
  region.mockResolvedValue('New Jersey');
  await resolveJurisdictionFromLocation();
  expect(outcome()).toEqual(['unresolved', undefined, 'stateSelector']);
});

test('an answer after eight seconds changes nothing any more', async () => {
  // 8500 ms lies beyond the limit of 8000. Advancing the clock by 9000 lets the late answer arrive
  // too, which proves that it is ignored and not merely outstanding.
  region.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve('New Jersey'), 8500)));
  const resolution = resolveJurisdictionFromLocation();
  expect(onboardingStore$.jurisdictionResolution.peek()).toBe('pending');
  await jest.advanceTimersByTimeAsync(9000);
  await resolution;
  expect(outcome()).toEqual(['unresolved', undefined, 'stateSelector']);
});

test('a state that a link names meanwhile is not overridden', async () => {
  // Sets the state in the middle of detection, after the first look at the current jurisdiction.
  // The second look finds 'pa', so the detected New Jersey is dropped, yet the selector goes away
  // all the same.
  region.mockImplementation(async () => {
    setCurrentJurisdiction('pa');
    return 'New Jersey';
  });
  await resolveJurisdictionFromLocation();
  expect(outcome()).toEqual(['resolved', 'pa', 'ready']);
});
