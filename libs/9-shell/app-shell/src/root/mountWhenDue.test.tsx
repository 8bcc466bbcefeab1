/*
 * Checks when `mountWhenDue` fetches and draws its entries, and what a failure does to the rest.
 * The tests share one mocked `load`, one flag and the real login status, which are set back before
 * each test, and move time by hand. Whether the safeguards run is state outside the rendered tree,
 * so a test that registers one has to put it back at its end.
 */
import { act, render, screen } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import monitoring from '@varantis/core-monitoring';
import { areSafeguardsRunning, setSafeguardRunning } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { lazy, Suspense, type ComponentType } from 'react';
import { Text } from 'react-native';
import { mountWhenDue, type RootComponent } from './mountWhenDue';

const isNeeded$ = observable(false);
const useIsNeeded = () => useValue(isNeeded$);
const Shown = () => <Text>Shown</Text>;
const load = jest.fn<Promise<ComponentType>, []>();
const isShown = () => screen.queryByText('Shown') !== null;
/**
 * Needs Jest's fake timers. The async variant also lets promises settle between timers, so a
 * download and the draw after it finish inside one `act`.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const setLoggedIn = (isIn: boolean) =>
  authState.status.set(isIn ? AuthStatus.AUTHENTICATED : AuthStatus.UNAUTHENTICATED);
const mount = (...entries: RootComponent[]) => render(<>{mountWhenDue(entries)}</>);
let captureError: jest.SpyInstance;

beforeEach(() => {
  load.mockReset().mockResolvedValue(Shown);
  isNeeded$.set(false);
  setLoggedIn(false);
  captureError = jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
});

it.each<[string, RootComponent, (isOn: boolean) => void]>([
  ['the first login', { purpose: 'a', when: 'login', load }, setLoggedIn],
  ['the first use', { purpose: 'a', when: 'use', useIsNeeded, load }, (isOn) => isNeeded$.set(isOn)],
  ['its flag is on', { purpose: 'a', when: 'idle', useIsNeeded, load }, (isOn) => isNeeded$.set(isOn)],
])('fetches nothing until %s, and stays mounted afterwards', async (_, entry, turn) => {
  mount(entry);
  // Long enough for the idle entry to come due, so from here on only its flag holds the download
  // back.
  await pass(1000);
  expect(load).not.toHaveBeenCalled();
  await act(async () => turn(true));
  expect(isShown()).toBe(true);
  // A logout or a flag that goes off must not unmount it: `Once` remembers that its condition was
  // met.
  await act(async () => turn(false));
  expect(isShown()).toBe(true);
  expect(load).toHaveBeenCalledTimes(1);
});

it('draws a component of the page at once, and fetches an idle one after that', async () => {
  mount({ purpose: 'a', when: 'page', Component: () => <Text>Page</Text> }, { purpose: 'b', when: 'idle', load });
  expect(screen.getByText('Page')).toBeTruthy();
  expect(load).not.toHaveBeenCalled();
  await pass(1000);
  expect(isShown()).toBe(true);
});

it('tries the download of a safeguard until it succeeds, and counts it as running only while it is mounted', async () => {
  load.mockRejectedValue(new Error('offline'));
  mount({ purpose: 'location', when: 'login', kind: 'safeguard', load });
  expect(areSafeguardsRunning()).toBe(false);
  await act(async () => setLoggedIn(true));
  // Ten minutes of failed tries must give one report, not one for each try.
  await pass(600_000);
  expect(areSafeguardsRunning()).toBe(false);
  expect(captureError).toHaveBeenCalledTimes(1);

  load.mockResolvedValue(Shown);
  await pass(30_000);
  expect([isShown(), areSafeguardsRunning()]).toEqual([true, true]);
  screen.unmount();
  expect(areSafeguardsRunning()).toBe(false);
  // Unmounting left 'location' marked as missing. Without this line the next test could never see
  // `areSafeguardsRunning()` turn true.
  setSafeguardRunning('location', true);
});

it('holds up nothing else while a safeguard waits for a lazy view, and does not count it as running', async () => {
  // Gets its real function when React first draws `LazyView` and asks for its code, so it must not
  // be called before that.
  let arrive = () => {};
  const LazyView = lazy(
    () => new Promise<{ default: ComponentType }>((done) => (arrive = () => done({ default: Shown }))),
  );
  load.mockResolvedValue(() => <LazyView />);
  const roots = mountWhenDue([{ purpose: 'cool-off', when: 'idle', kind: 'safeguard', load }]);
  // The router puts such a boundary around the root layout.
  render(<Suspense fallback={<Text>No app</Text>}>{roots}</Suspense>);
  await pass(1000);
  await pass(1000);
  // Null means that the inner boundary caught the wait: the outer one would have drawn "No app".
  // The safeguard's marker waits in the same boundary, so it does not count yet.
  expect([screen.toJSON(), areSafeguardsRunning()]).toEqual([null, false]);
  await act(async () => arrive());
  expect([isShown(), areSafeguardsRunning()]).toEqual([true, true]);
  screen.unmount();
  setSafeguardRunning('cool-off', true);
});

it.each<[string, () => Promise<ComponentType>]>([
  ['cannot be fetched', () => Promise.reject(new Error('offline'))],
  [
    'throws',
    async () => () => {
      // Here the download succeeds and the drawing fails, so the error reaches the boundary by
      // another way than a rejected promise.
      throw new Error('broken');
    },
  ],
])('goes on without a dispensable component that %s', async (_, failing) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  load.mockImplementation(failing);
  mount({ purpose: 'a', when: 'idle', kind: 'dispensable', load }, { purpose: 'b', when: 'page', Component: Shown });
  await pass(1000);
  await pass(60_000);
  // "Shown" can only come from entry 'b', as the failing one never draws it. After a further
  // minute there is still one download and one report: a dispensable component is not tried again.
  expect([isShown(), load.mock.calls.length, captureError.mock.calls.length]).toEqual([true, 1, 1]);
});
