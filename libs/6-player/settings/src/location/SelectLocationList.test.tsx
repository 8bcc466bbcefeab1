/*
 * Checks the location list against the unmocked jurisdiction state, with the detection replaced by
 * a promise that a test settles by hand. A test can thus look at the list while a detection is
 * under way and then choose its end: a code, null or an error.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { detectJurisdictionFromLocation } from '@varantis/onboarding-screens';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SelectLocationList } from './SelectLocationList';

jest.mock('@varantis/onboarding-screens', () => ({ detectJurisdictionFromLocation: jest.fn() }));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual<object>('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));

const selected = () =>
  screen.getAllByRole('button', { selected: true }).map((row) => row.props.accessibilityLabel as string);
/**
 * The async `act` flushes the updates that follow the press; the detection itself stays open until
 * `answer` is used.
 */
const locate = () => act(async () => void fireEvent.press(screen.getByLabelText('Current Location')));
const onPick = jest.fn();
const onDismiss = jest.fn();
/**
 * Holds the handles of the latest detection, as each new call of the mock overwrites them.
 */
let answer: { found: (code: string | null) => void; failed: (error: Error) => void };
const detect = jest.mocked(detectJurisdictionFromLocation);

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  detect.mockReset().mockImplementation(() => new Promise((found, failed) => (answer = { found, failed })));
  onDismiss.mockClear();
});
afterEach(() => setSettingsForTests());

it('ticks either the detected location or the picked state', async () => {
  setCurrentJurisdiction('pa');
  render(<SelectLocationList onPick={onPick} onDismiss={onDismiss} />);
  expect(selected()).toEqual(['Pennsylvania']);
  fireEvent.press(screen.getByLabelText('New Jersey'));
  expect(onPick).toHaveBeenCalledWith('nj');

  await locate();
  // This press lands while the first detection is still open and is turned away, hence one call
  // below.
  await locate();
  expect(detect).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('Current Location')).toBeBusy();
  await act(async () => answer.found('nj'));
  expect(onDismiss).toHaveBeenCalledTimes(1);
  // New Jersey was found, yet its own row has no tick: a state row needs the source 'manual', and
  // it is 'detected' now.
  expect(selected()).toEqual(['Current Location']);
});

it('says nothing when there is no location, and can be asked again', async () => {
  setCurrentJurisdiction('pa');
  render(<SelectLocationList onPick={onPick} onDismiss={onDismiss} />);
  await locate();
  await act(async () => answer.failed(new Error('no service')));
  // A failure has to release the guard, or this press would never reach the detection and the
  // count would stay at one.
  await locate();
  await act(async () => answer.found(null));
  expect(detect).toHaveBeenCalledTimes(2);
  expect(screen.getByLabelText('Current Location')).not.toBeBusy();

  await locate();
  screen.unmount();
  // An answer after unmounting is dropped before it is applied, so the state stays 'pa' and
  // nothing is dismissed.
  await act(async () => answer.found('nj'));
  expect([getCurrentJurisdiction()?.jurisdictionCode, onDismiss.mock.calls.length]).toEqual(['pa', 0]);
});
