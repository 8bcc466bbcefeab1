/*
 * Tests the two location screens together with the hook that opens the modal, the info bars, the
 * copy and the links. Many cases build a store of their own with instanceIn, render against it,
 * and then move it with become, as a real check would; others drive the default instance, because
 * the component is rendered without a store of its own. Navigation is a mocked router whose calls
 * are counted, and time is moved by hand, so jest's fake timers must be on.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { authState, AuthStatus, biometricState } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { permissions } from '@varantis/platform';
import { Linking, Platform } from 'react-native';
import { _resetInfoBarMute, GeoComplianceInfoBar } from '../infoBar/GeoComplianceInfoBar';
import { HeaderInfoBar } from '../infoBar/HeaderInfoBar';
import { useGeoComplianceRoute, type GeoComplianceRouteOptions } from '../routes/useGeoComplianceRoute';
import { GeoComplyErrorCodes, GeoComplySDKError } from '../sdk/sdkErrors';
import { createGeoCompliance } from '../store/createGeoCompliance';
import { geoComplianceStore, geoComplianceUnknownRetryCount } from '../store/defaultInstance';
import { GeoComplianceError, LocationServicesDisabledError, type GeoComplianceErrorCause } from '../store/errors';
import type { GeoComplianceState } from '../store/types';
import { GeoComplianceErrorScreen } from './GeoComplianceErrorScreen';
import { GeoComplianceScreen } from './GeoComplianceScreen';
import { regionGeoComplianceHelpUrl, regionGeoSoftwareDownloadUrl } from './helpLinks';
import { resolveModalCopy } from './modalCopy';

/**
 * jest.mock is hoisted above these lines, and its factory may name only those outer variables that
 * start with "mock". They are read inside functions, when the hooks are called, and by then they
 * have their values.
 */
const mockRouter = { push: jest.fn(), back: jest.fn(), canGoBack: () => true };
let mockPath = '/';
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  usePathname: () => mockPath,
  // Focus never goes away here, so leaving cancels no timer: the guard against a second exit has
  // to come from useDialogExit itself.
  useIsFocused: () => true,
}));

const CHECKING: GeoComplianceState = { status: 'checking', reason: 'MANUAL_REFRESH' };
const IN_BOUNDS: GeoComplianceState = { status: 'in-bounds', metadata: null };
const ELSEWHERE: GeoComplianceState = { status: 'out-of-bounds', reason: 'CROSS_STATE', metadata: null };
/**
 * Each call makes a new object with the same status, as a repeated failure would, so the tests
 * show that the hook goes by status and not by identity.
 */
const failure = (cause: GeoComplianceErrorCause = 'UNKNOWN'): GeoComplianceState => ({
  status: 'error',
  error: new GeoComplianceError(cause, String(Math.random())),
  metadata: null,
});

function instanceIn(state: GeoComplianceState) {
  const { store, service, useGeoCompliance: useGeo } = createGeoCompliance();
  store.set(state);
  return { useGeo, service, become: (next: GeoComplianceState) => act(() => store.set(next)) };
}

beforeEach(() => {
  jest.clearAllMocks();
  mockPath = '/';
  // Needed by both sides: the hook opens nothing by itself for a player who is logged out, and
  // useDialogExit would close the dialog at once.
  authState.status.set(AuthStatus.AUTHENTICATED);
});

describe('the modal opens by itself', () => {
  const MODAL = '/geo-compliance';
  // A text is a change of page.
  test.each<[string, (GeoComplianceState | string)[], number, GeoComplianceRouteOptions?]>([
    ['once for a failure that repeats', [failure(), MODAL, '/', failure()], 1],
    ['again after a retry', [failure(), MODAL, '/', CHECKING, failure()], 2],
    ['not again after a retry that failed inside it', [failure(), MODAL, CHECKING, failure(), '/', failure()], 1],
    ['again for a rejection', [failure(), MODAL, '/', ELSEWHERE], 2],
    ['neither over a registration nor after it', ['/registration/address', failure(), '/'], 0],
    ['not for what no player can mend', [failure('NOT_INITIALIZED'), failure('SOFTWARE_UNAVAILABLE')], 0],
    ['not for another state, where that is deferred', [ELSEWHERE], 0, { deferToCsa: true }],
    ['not when switched off', [failure()], 0, { enabled: false }],
  ])('%s', (_, steps, pushes, options = {}) => {
    const { useGeo, become } = instanceIn(CHECKING);
    const { rerender } = renderHook(() => useGeoComplianceRoute({ ...options, useGeo }));
    // The mocked path is a plain variable that notifies nobody, so each step ends with a render in
    // which the hook reads it. In the third row the failure inside the modal opens nothing but is
    // remembered as told, so the same status back on "/" adds no second push.
    for (const step of steps) {
      if (typeof step === 'string') mockPath = step;
      else become(step);
      rerender(undefined);
    }
    expect(mockRouter.push).toHaveBeenCalledTimes(pushes);
  });
});

test('the bar shows a success for a second, and later checks only after a failure', () => {
  const { useGeo, become } = instanceIn(IN_BOUNDS);
  render(<GeoComplianceInfoBar isAuthenticated useGeo={useGeo} />);
  act(() => jest.advanceTimersByTime(999));
  expect(screen.getByText('Location verified.')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  become(CHECKING);
  expect(screen.toJSON()).toBeNull();
  // Undoes the silence that the success left, so that the next mount shows a running check again.
  _resetInfoBarMute();
  screen.unmount();
  render(<GeoComplianceInfoBar isAuthenticated useGeo={useGeo} />);
  expect(screen.getByText('Checking your location.')).toBeTruthy();
  become(ELSEWHERE);
  expect(screen.getByText('View Details')).toBeTruthy();
  become(CHECKING);
  expect(screen.getByText('Checking your location.')).toBeTruthy();
  screen.rerender(<GeoComplianceInfoBar isAuthenticated suppressed useGeo={useGeo} />);
  expect(screen.toJSON()).toBeNull();
});

test('after three retries of an unknown failure the sportsbook’s modal only closes', () => {
  geoComplianceStore.set(failure());
  render(<GeoComplianceScreen />);
  const buttons = () => screen.getAllByRole('button').length;
  const before = buttons();
  // Two retries leave the main button in place; the third takes it away, since unknown-exhausted
  // has no label for it.
  act(() => geoComplianceUnknownRetryCount.set(2));
  expect(buttons()).toBe(before);
  act(() => geoComplianceUnknownRetryCount.set(3));
  expect(buttons()).toBe(before - 1);
});

test('the header draws no bar until the offer to save a login is answered', () => {
  geoComplianceStore.set(CHECKING);
  biometricState.savePromptDecisionPending.set(true);
  render(<HeaderInfoBar />);
  expect(screen.toJSON()).toBeNull();
  act(() => biometricState.savePromptDecisionPending.set(false));
  expect(screen.getByText('Checking your location.')).toBeTruthy();
});

const tooCoarse = new GeoComplySDKError('Approximate', { code: GeoComplyErrorCodes.PERMISSIONS_NOT_GRANTED });
test.each([
  ['a yes is checked', { granted: true, canAskAgain: true }, undefined, { checks: 1, settings: 0 }],
  ['too coarse a yes needs the settings', { granted: true, canAskAgain: true }, tooCoarse, { checks: 1, settings: 1 }],
  ['a final no needs the settings', { granted: false, canAskAgain: false }, undefined, { checks: 0, settings: 1 }],
  ['a no for now is respected', { granted: false, canAskAgain: true }, undefined, { checks: 0, settings: 0 }],
  ['a player who is still reading is left alone', undefined, undefined, { checks: 0, settings: 0 }],
])('asked for permission on a phone, %s', async (_, answer, outcome, expected) => {
  // Without an answer the promise never settles, and only the screen's time limit ends the wait.
  jest.spyOn(permissions, 'ask').mockImplementation(() => new Promise((resolve) => answer && resolve(answer)));
  const openSettings = jest.spyOn(permissions, 'openSettings').mockResolvedValue();
  const { useGeo, service } = instanceIn(failure('PERMISSION_DENIED'));
  // Calls back at once with the outcome of the row, which is where the screen looks for the SDK's
  // code.
  const checkLocation = jest.fn((_reason: string, onComplete: (outcome: unknown) => void) => onComplete(outcome));
  service.init({ checkLocation } as never);
  render(<GeoComplianceScreen useGeo={useGeo} />);
  fireEvent.press(screen.getByText('Allow Precise Location'));
  // Goes past the 30 seconds of the limit, so the last row also covers what happens after it.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect({ checks: checkLocation.mock.calls.length, settings: openSettings.mock.calls.length }).toEqual(expected);
});

test('on Android, a location that is switched off leads to the system’s page for it', () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  const sendIntent = jest.spyOn(Linking, 'sendIntent').mockResolvedValue();
  const { useGeo } = instanceIn({ status: 'error', error: new LocationServicesDisabledError(), metadata: null });
  render(<GeoComplianceScreen useGeo={useGeo} />);
  fireEvent.press(screen.getByText('Open Location Settings'));
  // The handler reads the platform and sends the intent before its first await, so restoring right
  // after the press is early enough.
  system.restore();
  expect(sendIntent.mock.calls).toEqual([['android.settings.LOCATION_SOURCE_SETTINGS']]);
});

test('an unknown failure offers three retries, each with its reason', () => {
  const { useGeo, service } = instanceIn(failure());
  const checkLocation = jest.fn((_reason: string, onComplete: () => void) => onComplete());
  service.init({ checkLocation } as never);
  render(<GeoComplianceScreen useGeo={useGeo} retryReason="RACEBOOK_RETRY" />);
  // The fake check leaves the state as it is; only the count goes from 0 to 3, and the modal must
  // notice that alone.
  for (let count = 0; count < 3; count += 1) fireEvent.press(screen.getByText('Retry'));
  expect(checkLocation.mock.calls.map(([reason]) => reason)).toEqual(Array(3).fill('RACEBOOK_RETRY'));
  // The title below also belongs to network-error, so the missing Retry is what tells the two
  // apart.
  expect(screen.queryByText('Retry')).toBeNull();
  expect(screen.getByText('We can not verify your location.')).toBeTruthy();
});

test('a verified modal goes back once, though both its button and its timer close it', () => {
  const { useGeo, become } = instanceIn(ELSEWHERE);
  render(<GeoComplianceScreen useGeo={useGeo} />);
  become(IN_BOUNDS);
  fireEvent.press(screen.getByText('OK'));
  // The timer of the verified modal still fires after the press, and close ignores the second
  // call.
  act(() => jest.advanceTimersByTime(1000));
  expect(mockRouter.back).toHaveBeenCalledTimes(1);
});

test('the error modal ends with the failure', () => {
  const { useGeo, become } = instanceIn(failure());
  render(<GeoComplianceErrorScreen useGeo={useGeo} />);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('Location Error')).toBeTruthy();
  expect(mockRouter.back).not.toHaveBeenCalled();
  become(CHECKING);
  // The exit runs in a timer of 0 ms, which fake time still has to reach.
  act(() => jest.advanceTimersByTime(0));
  expect(mockRouter.back).toHaveBeenCalledTimes(1);
});

test('New Jersey has its own warning, which an overridden title keeps', () => {
  // Shows two rules at once: "NJ-pam" counts as "nj", and a title alone leaves the body.
  const copy = resolveModalCopy('out-of-bounds', 'NJ-pam', { 'out-of-bounds': { title: 'Elsewhere' } });
  expect(copy).toMatchObject({ title: 'Elsewhere', body: expect.stringContaining('N.J.S.A.') });
  expect(resolveModalCopy('out-of-bounds', 'pa').body).not.toContain('New Jersey');
});

test('links follow the state and the system', () => {
  setSettingsForTests({ geolocationInstallerIds: 'nj=one wy.win=two wy.mac=three' });
  const installer = (state: string) => regionGeoSoftwareDownloadUrl({ state, os: 'mac' });
  expect(installer('nj-pam')).toBe('https://geo.varantis.example/installer/url/?version=4.3.0.0&os=mac&id=one');
  // wy has no plain id and takes the one for the Mac; ms has none at all.
  expect([installer('WY'), installer('ms')]).toEqual([expect.stringMatching(/three$/), null]);
  expect(regionGeoComplianceHelpUrl({ state: 'on' })).toContain('/sportsbook-and-casino/ca/on/getting-started/');
});
