/*
 * Follows a notification from the tap to the navigator, with the native module and the router
 * mocked and the code between them real. The push code is started once for the whole run, and its
 * opened handler is taken from the mock and called by the tests as the system would. The pending
 * path, the last user told to the push service and the recorder live in modules, so state carries
 * over from test to test unless it is reset.
 */
import { act, renderHook } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { recorder } from '@varantis/platform';
import * as Notifications from 'expo-notifications';
import { router } from 'expo-router';
import { watchMonitoring } from '../testing/watchMonitoring';
import { buildUserId } from './buildUserId';
import { consumePendingDeeplink } from './pendingDeeplink';
import { extractDeeplinkFromPushData } from './routeDeeplink';
import { pushSdk } from './pushSdk';
import { startPushNotifications } from './startPushNotifications';
import { usePushNotifications } from './usePushNotifications';
import { usePushDeeplinkNavigation } from './usePushDeeplinkNavigation';

/**
 * The mocks read this object when they are called, so a test can change readiness midway. Jest
 * lifts its mock factories above other code and lets them refer to outside variables whose names
 * begin with "mock".
 */
const mockContainer = { ready: true, listeners: new Set<() => void>() };
jest.mock('expo-router', () => {
  const container = {
    isReady: () => mockContainer.ready,
    addListener: (_event: string, listener: () => void) => {
      mockContainer.listeners.add(listener);
      return () => mockContainer.listeners.delete(listener);
    },
  };
  // With the tabs as the current group the hook calls navigate for whatever path it gets, so the
  // router needs no dismissTo here.
  return {
    router: { navigate: jest.fn() },
    useNavigationContainerRef: () => container,
    useSegments: () => ['(tabs)'],
  };
});
jest.mock('expo-notifications', () => ({
  AndroidImportance: { DEFAULT: 3 },
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  // No notification launched the app, so the handler hears of taps through the listener alone.
  getLastNotificationResponse: () => null,
  setNotificationChannelAsync: async () => null,
  requestPermissionsAsync: async () => ({ granted: true }),
  unregisterForNotificationsAsync: jest.fn(async () => {}),
  getDevicePushTokenAsync: jest.fn(async () => ({ data: 'device' })),
}));

const reports = watchMonitoring();
const navigate = jest.mocked(router.navigate);
let count = 0;

// Has to run before the next line, which reads the listener that this call registers.
startPushNotifications();
const [opened] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls[0] ?? [];

/** The player taps a notification with this data. */
async function open(data: unknown, identifier = String((count += 1))) {
  const notification = { request: { identifier, content: { data } } };
  await act(async () => opened?.({ notification } as Notifications.NotificationResponse));
}

beforeEach(() => {
  mockContainer.ready = true;
  // A full reset also removes the throwing implementation that one of the tests installs.
  navigate.mockReset();
  // Emptied in place, since the watcher keeps writing to this same array.
  reports.length = 0;
  consumePendingDeeplink();
});

test('of two notifications opened before the navigator is ready, the later one is followed, once', async () => {
  mockContainer.ready = false;
  renderHook(() => usePushDeeplinkNavigation(true));
  await open({ af_push_link: 'derovivizarezaduzuv://deposit' });
  // Takes the slot of the deposit link, which is therefore never followed.
  await open({ af_push_link: 'betslip?selections=1' });
  expect(navigate).not.toHaveBeenCalled();
  mockContainer.ready = true;
  act(() => mockContainer.listeners.forEach((tell) => tell()));
  // The first event consumed the path; the second finds the slot empty and does not navigate.
  act(() => mockContainer.listeners.forEach((tell) => tell()));
  expect(navigate.mock.calls).toEqual([['/betslip?selectionIds=1']]);
});

test('a notification that Android tells of again after it restored the app is not followed again', async () => {
  renderHook(() => usePushDeeplinkNavigation(true));
  await open({ af_push_link: 'deposit' }, 'first');
  // A second registration starts with no memory of its own, as after a restart, so the stored
  // identifier is what has to stop the repeat.
  pushSdk.setPushOpenedHandler(() => navigate('/again'));
  const [, [openedAnew] = []] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls;
  const notification = { request: { identifier: 'first', content: { data: {} } } };
  // Neither notification has a date, so both give the same stored id; navigating to "/again" would
  // show that the check had failed.
  await act(async () => openedAnew?.({ notification } as never));
  expect(navigate.mock.calls).toEqual([['/deposit']]);
});

test('while navigation is disabled a path waits', async () => {
  const { rerender } = renderHook(({ enabled }: { enabled: boolean }) => usePushDeeplinkNavigation(enabled), {
    initialProps: { enabled: false },
  });
  await open({ custom: { af_push_link: 'deposit' } });
  expect(navigate).not.toHaveBeenCalled();
  // Enabling runs the effect again, and its first attempt picks up the path queued meanwhile.
  rerender({ enabled: true });
  expect(navigate.mock.calls).toEqual([['/deposit']]);
});

test('a path that can not be followed is reported and not tried again', async () => {
  // A thrown string has no message of its own, so the report carries the text that the hook
  // composed.
  navigate.mockImplementation(() => {
    throw 'no';
  });
  renderHook(() => usePushDeeplinkNavigation(true));
  await open({ af_push_link: 'deposit' });
  expect(reports).toEqual([
    expect.objectContaining({
      metric: 'route_deeplink_navigation_failure',
      error: 'Failed to navigate push deeplink: /deposit',
    }),
  ]);
  // The path left the slot before it was followed, so the failure can't bring it back.
  expect(consumePendingDeeplink()).toBeNull();
});

// The outer link wins over the one under "custom". An empty text or a number counts as no link, so
// the second row falls through to "b" and the third ends with null.
test.each([
  [{ af_push_link: 'a', custom: { af_push_link: 'b' } }, 'a'],
  [{ af_push_link: '', custom: { af_push_link: 'b' } }, 'b'],
  [{ af_push_link: 7, custom: 'text' }, null],
  [null, null],
  [undefined, null],
])('the data %j hold the link %s', (data, link) => {
  expect(extractDeeplinkFromPushData(data)).toBe(link);
});

// A special suffix needs the state and, where one is given, the brand: "mi" with another brand
// falls back to the plain "MI". The code is compared in lower case, so "WA-OV" finds its entry.
// Without an id or a state there is no user.
test.each([
  ['e1', 'mi', 'quenmark-online-casino', 'e1QMKMI'],
  ['e1', 'mi', 'varantis-sportsbook', 'e1MI'],
  ['e1', 'WA-OV', 'any', 'e1WAOV'],
  ['e1', 'nv', 'brockfield-nevada', 'e1NVBQ'],
  ['e1', 'nv', 'varantis-sportsbook', 'e1NVVRN'],
  ['e1', 'on', 'any', 'e1ON'],
  ['', 'on', 'any', undefined],
  ['e1', null, 'any', undefined],
])('%s in %s of %s is the user %s', (externalId, code, brand, id) => {
  expect(buildUserId(externalId, code, brand)).toBe(id);
});

test('the push service knows the player while they are logged in', async () => {
  // Three parts joined by dots, as in a JWT; the id of the user is built from "eid" in the middle
  // one.
  const token = `x.${btoa(JSON.stringify({ eid: 'e1' }))}.y`;
  const logIn = () =>
    authState.assign({
      status: AuthStatus.AUTHENTICATED,
      sessionToken: token,
      user: { id: '1', email: 'a@b.c' } as never,
    });
  const told = () => recorder.entries('optimove').map(({ name }) => name);
  resetJurisdictionForTests();
  // Without a jurisdiction no user id can be built, so the login below registers nobody.
  setCurrentJurisdiction(null);
  // Their session may have ended while the app was closed.
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  logIn();
  // At the start it is unknown whom the service still knows, so being logged out is told once even
  // though nobody was registered.
  expect(told()).toEqual(['signOutUser']);

  setCurrentJurisdiction('ms');
  logIn();
  // A change of balance wakes the listener too, but the id is the same and nothing is told.
  authState.user.assign({ playableCashBalanceInCents: 5 } as never);
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  // Signing out cleared the remembered id, so the same player is registered anew.
  logIn();
  expect(recorder.entries('optimove')[1]?.data).toEqual({ userId: 'e1MS', email: 'a@b.c' });
  expect(told()).toEqual(['signOutUser', 'registerUser', 'signOutUser', 'registerUser']);
  // The answer of the player is awaited before the token request is recorded, so those two entries
  // come after the others, one for each registration.
  await jest.runAllTimersAsync();
  expect(told().slice(4)).toEqual(['pushRequestDeviceToken', 'pushRequestDeviceToken']);
});

test('a player who allowed notifications has allowed them, also when there is no push token', async () => {
  // The answer is recorded before the token is fetched, so this rejection can't change it.
  jest.mocked(Notifications.getDevicePushTokenAsync).mockRejectedValueOnce(new Error('No push service'));
  await pushSdk.pushRequestDeviceToken();
  expect(recorder.entries('optimove').at(-1)).toMatchObject({
    name: 'pushRequestDeviceToken',
    data: { granted: true },
  });
});

test('a device is taken off the push service, also one that never was on it', async () => {
  const { unregister } = renderHook(usePushNotifications).result.current;
  // The first attempt fails and is swallowed; the second shows that unregistering can be repeated.
  jest.mocked(Notifications.unregisterForNotificationsAsync).mockRejectedValueOnce(new Error('Not registered'));
  await unregister();
  await unregister();
  expect(Notifications.unregisterForNotificationsAsync).toHaveBeenCalledTimes(2);
  expect(recorder.entries('optimove').at(-1)?.name).toBe('pushUnregister');
});
