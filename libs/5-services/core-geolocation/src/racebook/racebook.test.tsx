/*
 * Tests the racebook's check, token, page bridge, menu row and promotion link against the real
 * stores, with the network, browser and flag replaced. The first two tests move the shared stores
 * by hand and watch what the hooks do in response. Because those stores outlive a test, a fresh
 * login and jurisdiction are set before each one.
 */
import { runInNewContext } from 'node:vm';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { openUrl, playerScope } from '@varantis/platform';
import { AppState } from 'react-native';
import { RacebookItem } from '../racebookMenu/RacebookItem';
import { ZKTR_PROMO_URL } from '../racebookMenu/racebookUrls';
import { geoComplianceStore } from '../store/defaultInstance';
import type { GeoComplianceAdapter, GeoComplianceState } from '../store/types';
import { RacebookGeo, racebookGeoStore, useRacebookLifecycle } from './racebookGeo';
import { BRIDGE_SCRIPT, RacebookWebHost } from './RacebookWebHost';
import { useRacebookSessionLogin } from './useRacebookSessionLogin';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  openUrl: jest.fn(async () => true),
}));
// With the flag off, the menu row takes the path that leaves the app, which the test of the
// question needs.
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual<object>('@varantis/feature-flags'),
  useEnableRacebookExtensionFlag: () => false,
}));

const CHECKING: GeoComplianceState = { status: 'checking', reason: 'INITIAL_CHECK' };
/**
 * Builds a new object each time, so setting it again is a change of state even with equal
 * coordinates.
 */
const passed = () =>
  ({
    status: 'in-bounds',
    metadata: { success: true, data: { coordinates: { lat: 32.3, lon: -90.2 } } },
  }) as GeoComplianceState;
/**
 * Advancing by zero milliseconds runs the promise callbacks that are waiting, inside `act` so that
 * React applies their updates.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

/**
 * Changes the player scope before the new player is assigned, so that work marked under the
 * earlier player is already out of date by then.
 */
function logIn(playerId: string) {
  playerScope.change();
  racebookGeoStore.set({ status: 'idle' });
  authState.assign({ status: AuthStatus.AUTHENTICATED, playerId, sessionToken: `token-of-${playerId}` });
}

beforeEach(() => {
  setCurrentJurisdiction('ms');
  logIn('vera');
});

test('the check runs once the sportsbook has any result, and follows the app, the player and the state', () => {
  const calls: string[] = [];
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  const factory = ({ region }: { region: object }) => {
    calls.push(Object.values(region).join('/'));
    // Records each call by name, except those beginning with `on`: these return an empty function,
    // as a subscription would return its unsubscriber.
    const method = (name: string) => () => (name.startsWith('on') ? () => {} : calls.push(name));
    return new Proxy({}, { get: (_, name: string) => method(name) }) as GeoComplianceAdapter;
  };
  function after(change: () => void) {
    act(() => void change());
    // `splice(0)` empties the log while reading it, so each expectation sees just the calls since
    // the one before.
    return calls.splice(0).join(' ');
  }
  // Calls the listener most recently registered with `AppState`, as if the system had reported the
  // change.
  const appBecomes = (state: 'active' | 'background' | 'inactive') => after(() => listen.mock.lastCall![1](state));

  geoComplianceStore.set(CHECKING);
  const { unmount } = renderHook(() => useRacebookLifecycle(factory));
  // The adapter is built on mount, but nothing starts while the sportsbook is still checking.
  expect(appBecomes('active')).toBe('us/ms');
  // An unfavourable result also counts: the racebook waits for an answer, not for a pass.
  expect(after(() => geoComplianceStore.set({ status: 'out-of-bounds', reason: 'CROSS_STATE', metadata: null }))).toBe(
    'setSession start',
  );
  expect(after(() => RacebookGeo.checkLocation('RACEBOOK_RETRY'))).toBe('checkLocation');
  // `inactive` alone stops nothing; the check stops in the background and starts again on return.
  expect([appBecomes('inactive'), appBecomes('background'), appBecomes('active')]).toEqual(['', 'stop', 'start']);
  // A new player keeps the adapter, whereas the new jurisdiction in the next step has the factory
  // build another, seen as `ca/on`.
  expect(after(() => logIn('lisa'))).toBe('stop clear setSession start');
  expect(after(() => setCurrentJurisdiction('on'))).toBe('stop clear ca/on setSession start');
  expect(after(unmount)).toBe('stop clear');
});

test('a token belongs to a passed check and to the player who asked', async () => {
  // Holds one resolver per request in the order sent, so the test can choose when each is
  // answered.
  const replies: ((token: string) => void)[] = [];
  jest
    .spyOn(ApiGatewayClient, 'post')
    .mockImplementation(() => new Promise((resolve) => replies.push((token) => resolve(new Response(token)))));
  const { result } = renderHook(useRacebookSessionLogin);
  const become = (state: GeoComplianceState) => act(() => racebookGeoStore.set(state));
  const reply = (index: number, token: string) => (replies[index]!(token), settle());

  become(passed());
  await reply(0, 'vera-1');
  expect(result.current.partnerToken).toBe('vera-1');
  // Leaving the passed state hides the token at once and lets the same coordinates be sent again,
  // which makes the next pass request number 1.
  become(CHECKING);
  expect(result.current.partnerToken).toBeNull();
  become(passed());

  act(() => logIn('lisa'));
  become(passed());
  // Request 1 was sent for vera and is answered after lisa's login, so its token is dropped while
  // lisa's own request 2 stays pending.
  await reply(1, 'vera-2');
  expect(result.current).toMatchObject({ partnerToken: null, isPending: true });
  await reply(2, '');
  expect(result.current.error).toMatchObject({ status: 200, message: 'racebook-sessions empty response' });
  // The failure cleared the remembered place, so the retry sends request 3 although the
  // coordinates are the same.
  act(() => result.current.retry?.());
  await reply(3, 'lisa-1');
  expect(result.current).toMatchObject({ partnerToken: 'lisa-1', error: undefined, isPending: false });
});

test('on a phone, what the page posts to its parent arrives as a value, from its own origin only', () => {
  const onMessage = jest.fn();
  render(<RacebookWebHost src="https://races.test/app" onMessage={onMessage} />);
  const send = (data: string, url = 'https://races.test/today') =>
    fireEvent(screen.getByLabelText('Racebook'), 'message', { nativeEvent: { data, url } });
  // A parent other than the window itself makes the script replace `parent.postMessage` too.
  const window = { ReactNativeWebView: { postMessage: send }, parent: {} };
  // The target origin `'*'` is dropped by the bridge, which forwards just the message. Even plain
  // text travels as JSON and is parsed back to `text`.
  runInNewContext(`${BRIDGE_SCRIPT} window.parent.postMessage({ a: 1 }, '*'); window.postMessage('text');`, { window });
  send('not JSON');
  send('{"a":2}', 'https://elsewhere.test/');
  expect(onMessage.mock.calls).toEqual([[{ a: 1 }], ['text']]);
});

test('leaving for the site is confirmed, until the player turns the question off', async () => {
  render(<RacebookItem />);
  // Waits after each press, because the row reads the stored choice before it shows the question
  // or leaves.
  const press = (name: string) => (fireEvent.press(screen.getByLabelText(name)), settle());
  await press('Racebook');
  fireEvent.press(screen.getByText('Cancel'));
  await press('Racebook');
  expect(openUrl).not.toHaveBeenCalled();

  await press('Don’t ask me again');
  fireEvent.press(screen.getByText('Continue'));
  await press('Racebook');
  // Two openings: one from Continue, and one from the last press, which finds the stored choice
  // and asks nothing.
  expect(jest.mocked(openUrl).mock.calls.map(([url]) => url)).toEqual(
    Array(2).fill('https://www.varantis.example/racebook'),
  );
});

test('a promotion of the poker site carries its code twice, and where the player came from', () => {
  setSettingsForTests({ pokerWebOrigin: 'https://poker.test', pokerPromoSourceId: '1234567' });
  // The ampersand must be encoded as `%26`, or the code would end at `A` in the query.
  expect(ZKTR_PROMO_URL('A&B')).toBe(
    'https://poker.test/promotions/sports-welcome-offer-vip/A%26B/?sr=1234567&s=A%26B',
  );
  setSettingsForTests();
});
