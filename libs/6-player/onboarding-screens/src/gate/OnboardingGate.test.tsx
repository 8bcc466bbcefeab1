/*
 * Runs the gate with its real store and screens, while network, permissions and logout are faked
 * where a test needs it. Each test puts a list of steps and an index into the store, renders the
 * gate around the text "The app", and then moves time and presses buttons by their names. That
 * text showing up means that nothing stands before the app any more. The store outlives a single
 * test, so it is reset before each one.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { getCurrentJurisdiction, resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { UpdatesManager } from '@varantis/core-updates';
import { forgetPlatformTimeForTests, learnPlatformTime, permissions, setPermissionsForTests } from '@varantis/platform';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import { clearOutage, splashOutageStore } from '../outage/splashOutageStore';
import {
  appStartupChecksComplete$,
  isHomeDrawn$,
  type OnboardingStep,
  onboardingStore$,
  resetOnboardingForTests,
} from '../store/onboardingStore';
import { OnboardingGate } from './OnboardingGate';

jest.mock('react-native-webview', () => ({ WebView: () => null }));
// The phone counts as connected in every test, also in the one that begins at the network step.
jest.mock('../network/useNetworkStatus', () => ({ useNetworkStatus: () => ({ isConnected: true }) }));

let asked: jest.SpyInstance;

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  forgetPlatformTimeForTests();
  act(() => {
    resetJurisdictionForTests();
    resetOnboardingForTests();
    clearOutage();
  });
  // Each request gets a new Response, since a body can be read only once. The answer reports no
  // outage, and the spy lets a test see which addresses were asked.
  asked = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"splashed":false}'));
});
afterAll(() => {
  setSettingsForTests();
  setPermissionsForTests();
});

/** As after a start-up check that found these steps. */
function showAt(steps: OnboardingStep[], index = 0, props = {}) {
  // The store is filled before the gate is rendered, so its first render already shows the wanted
  // step. With index 1, ['splash', 'bluetooth', 'ready'] starts at the bluetooth question.
  onboardingStore$.onboardingSteps.set(steps);
  onboardingStore$.stepIndex.set(index);
  appStartupChecksComplete$.set(true);
  render(
    <OnboardingGate {...props}>
      <Text>The app</Text>
    </OnboardingGate>,
  );
}
/**
 * Without an argument it moves the clock by nothing, but still lets due timers and settled
 * promises run and React redraw.
 */
const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// At 990 ms the splash still stands and updates are held; 20 ms later, at 1010, both are over. The
// step callback has then heard of each step exactly once.
test('the splash stays a second, and the app comes with no hold on updates left', async () => {
  const onStepChange = jest.fn();
  showAt(['splash', 'ready'], 0, { onStepChange });
  await wait(990);
  expect(screen.queryByText('The app')).toBeNull();
  expect(UpdatesManager.getReasonsToWait()).toEqual(['onboarding']);
  await wait(20);
  expect(screen.getByText('The app')).toBeTruthy();
  expect(UpdatesManager.getReasonsToWait()).toEqual([]);
  expect(onStepChange.mock.calls).toEqual([['splash'], ['ready']]);
});

// Here 1500 ms are well past the splash's second, so only the missing drawing of the page keeps
// the app back. In the second half the flag is false again, yet the question appears after 1010
// ms, because it does not need the page.
test('the splash waits for the page that is drawn behind it, but holds up no question', async () => {
  isHomeDrawn$.set(false);
  showAt(['splash', 'ready']);
  await wait(1500);
  expect(screen.queryByText('The app')).toBeNull();
  await act(async () => isHomeDrawn$.set(true));
  expect(screen.getByText('The app')).toBeTruthy();
  screen.unmount();

  act(() => isHomeDrawn$.set(false));
  showAt(['splash', 'bluetooth', 'ready']);
  await wait(1010);
  expect(screen.getByRole('header', { name: 'At the casino?' })).toBeTruthy();
});

// The steps begin without a forced update. Once the settings, with version 99, have been fetched,
// that step must be put right after the network step, and the app must stay hidden.
test('whoever starts without a network still has to update once there is one', async () => {
  const source = {
    'forced-update-details.android-vrn.enabled': 'true',
    'forced-update-details.android-vrn.version': '99',
  };
  jest
    .spyOn(ApiGatewayClient, 'get')
    .mockImplementation(async () => new Response(JSON.stringify({ propertySources: [{ source }] })));
  showAt(['network', 'ready']);
  await wait(5000);
  expect(onboardingStore$.onboardingSteps.peek()).toEqual(['network', 'forcedUpdate', 'ready']);
  expect(screen.queryByText('The app')).toBeNull();
});

// Three seconds are three times the splash's usual stay, so a timer that wrongly moved on would
// have changed the index from 1 by then.
test('a splash shown by hand does not use up a step', async () => {
  showAt(['splash', 'location', 'ready'], 1);
  act(() => onboardingStore$.isManuallySplashed.set(true));
  await wait(3000);
  expect(onboardingStore$.stepIndex.peek()).toBe(1);
});

// The outage is already known while the bluetooth question is open, but the question keeps the
// screen until it is answered.
test('an outage waits for the steps, then takes the app’s place and gives it back', async () => {
  showAt(['splash', 'bluetooth', 'ready'], 1);
  act(() => splashOutageStore.isSplashed.set(true));
  expect(screen.getByRole('header', { name: 'At the casino?' })).toBeTruthy();
  press('Not now');
  expect(screen.getByRole('header', { name: 'Service outage' })).toBeTruthy();
  act(clearOutage);
  expect(screen.getByText('The app')).toBeTruthy();
});

test('whose state is down can go to another one, for which they are logged out first', async () => {
  // Read at the moment of logout, the code shows which state was still set then. Expecting 'nj'
  // proves that the logout comes before the change to 'pa'.
  const code = () => getCurrentJurisdiction()?.jurisdictionCode;
  const loggedOutIn: unknown[] = [];
  jest.spyOn(authService, 'logout').mockImplementation(async () => {
    loggedOutIn.push(code());
    authState.status.set(AuthStatus.UNAUTHENTICATED);
  });
  act(() => {
    setCurrentJurisdiction('nj');
    authState.status.set(AuthStatus.AUTHENTICATED);
  });
  showAt(['splash', 'ready'], 1);
  act(() => void splashOutageStore.assign({ isSplashed: true, region: 'nj', details: { state: 'missing' } }));
  press('Choose another state');
  // These pauses keep the presses apart, because a press soon after a change of screen is ignored,
  // as the double tap test shows.
  await wait(500);
  press('Go back');
  await wait(500);
  press('Choose another state');
  // Choosing the state that is down changes nothing: the outage stays and nobody is logged out.
  fireEvent.press(screen.getByRole('radio', { name: 'New Jersey' }));
  press('Continue');
  expect(screen.getByRole('header', { name: 'Service outage' })).toBeTruthy();
  expect(loggedOutIn).toEqual([]);

  await wait(500);
  press('Choose another state');
  fireEvent.press(screen.getByRole('radio', { name: 'Pennsylvania' }));
  press('Continue');
  await wait();
  expect(loggedOutIn).toEqual(['nj']);
  expect(code()).toBe('pa');
  expect(screen.getByText('The app')).toBeTruthy();
});

// The learned time lies three hours behind the phone's clock. Time corrected by it would put the
// second press before the first, so the pause between taps must not be measured that way.
test('a step can be answered on a phone whose clock turns out to be hours ahead', async () => {
  showAt(['splash', 'bluetooth', 'notifications', 'ready'], 1);
  press('Not now');
  learnPlatformTime({ date: new Date(Date.now() - 3 * 3_600_000).toUTCString(), waitedMs: 0, mayBeOld: false });
  await wait(1000);
  press('Not now');
  expect(onboardingStore$.stepIndex.peek()).toBe(3);
});

// The state set at the start causes no request. Setting 'pa' twice causes one, because the second
// call changes nothing.
test('another state is looked at once', async () => {
  act(() => setCurrentJurisdiction('nj'));
  showAt(['splash', 'ready'], 1);
  await wait();
  expect(asked).not.toHaveBeenCalled();
  act(() => setCurrentJurisdiction('pa'));
  act(() => setCurrentJurisdiction('pa'));
  await wait();
  expect(asked.mock.calls.map(([url]) => String(url))).toEqual([expect.stringContaining('/status/pa.json')]);
});

test('a refused location leads to the settings; whoever returns with permission goes on by one step', async () => {
  // Catches the listener for app state, so that the test can send the phone to the background and
  // back by hand.
  let change: (state: string) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    change = listener as typeof change;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  setPermissionsForTests({ location: { answer: false } });
  showAt(['splash', 'location', 'notifications', 'ready'], 1);
  press('Share location');
  // A second press must not add the settings step again: the list below holds 'locationAccess'
  // once.
  press('Share location');
  await wait();
  expect(onboardingStore$.onboardingSteps.peek()).toEqual([
    'splash',
    'location',
    'locationAccess',
    'notifications',
    'ready',
  ]);
  expect(onboardingStore$.activeStep.get()).toBe('locationAccess');

  const back = async () => {
    change('background');
    change('active');
    await wait();
  };
  await back();
  expect(onboardingStore$.stepIndex.peek()).toBe(2);
  setPermissionsForTests({ location: { granted: true } });
  // 'active' without a 'background' before it is no return from the settings, so the step stays
  // even though permission is now granted.
  change('active');
  await wait();
  expect(onboardingStore$.stepIndex.peek()).toBe(2);
  await back();
  expect(onboardingStore$.activeStep.get()).toBe('notifications');
});

// The promise is settled by hand after "Not now" has already led to the bluetooth question. The
// grant is still reported, but it must not move the steps on, or that question would be skipped.
test('an answer that comes after the player went on skips nothing', async () => {
  let answer: (state: { granted: boolean; canAskAgain: boolean }) => void = () => {};
  jest.spyOn(permissions, 'ask').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const onNotificationPermissionGranted = jest.fn();
  showAt(['splash', 'notifications', 'bluetooth', 'ready'], 1, { onNotificationPermissionGranted });
  press('Turn on notifications');
  press('Not now');
  answer({ granted: true, canAskAgain: true });
  await wait();
  expect(onNotificationPermissionGranted).toHaveBeenCalledTimes(1);
  expect(onboardingStore$.activeStep.get()).toBe('bluetooth');
});

test('a double tap passes one step, not the next one unseen', async () => {
  showAt(['splash', 'notifications', 'bluetooth', 'ready'], 1);
  press('Not now');
  // 150 ms after the first press the second one is dropped; after another 500 ms a press counts
  // again.
  await wait(150);
  press('Not now');
  expect(onboardingStore$.activeStep.get()).toBe('bluetooth');
  await wait(500);
  press('Not now');
  expect(screen.getByText('The app')).toBeTruthy();
  // The page has its tab bar where the button was.
  expect(screen.getByTestId('second-tap-shield')).toBeTruthy();
  await wait(500);
  expect(screen.queryByTestId('second-tap-shield')).toBeNull();
});

// While the jurisdiction is pending no state can be picked, however long it takes. Once it is
// unresolved the list appears, and 'jer' leaves only New Jersey.
test('the state selector waits for the device, finds a state by its name and goes on with it', async () => {
  act(() => onboardingStore$.jurisdictionResolution.set('pending'));
  showAt(['splash', 'stateSelector', 'ready'], 1);
  await wait(2000);
  expect(screen.queryByRole('radio')).toBeNull();
  act(() => onboardingStore$.jurisdictionResolution.set('unresolved'));

  fireEvent.changeText(await screen.findByLabelText('Search states and provinces'), 'jer');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  fireEvent.press(screen.getByRole('radio', { name: 'New Jersey' }));
  press('Continue');
  expect(screen.getByText('The app')).toBeTruthy();
});
