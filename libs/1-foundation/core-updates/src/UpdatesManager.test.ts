/*
 * Drives UpdatesManager through absences and returns, with expo-updates, the clock and the app's
 * state events faked. Each test calls launch(), which loads the manager afresh and hands back
 * comeBackAfter to play one absence. Jest's fake timers must be on, since time passes only by
 * advancing them.
 */
import { UpdateReadinessStatus } from './UpdateReadinessStatus';

const MINUTE = 60_000;

function launch({ updateUrl = 'https://updates.varantis.example', isUpdatePending = false } = {}) {
  // The manager keeps its status, holds and locks in module variables, so a test that ends in
  // UPDATING would otherwise spoil the next one.
  jest.resetModules();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const native = {
    isEnabled: true,
    latestContext: { isUpdatePending },
    checkForUpdateAsync: jest.fn(async () => ({ isAvailable: true })),
    fetchUpdateAsync: async () => ({ isNew: true }),
    reloadAsync: jest.fn(async () => {}),
  };
  // Unlike jest.mock, doMock isn't hoisted: it can use `native`, but must run before the manager
  // is required.
  jest.doMock('expo-updates', () => native);
  const config = require('@varantis/core-buildtime-config') as typeof import('@varantis/core-buildtime-config');
  config.setSettingsForTests({ updateUrl });
  // The phone sleeps while the player is away.
  jest.spyOn(performance, 'now').mockReturnValue(0);
  // Date.now moves with the fake timers while performance.now stays at 0, so an absence shows only
  // on this clock.
  jest.doMock('expo', () => ({
    ...jest.requireActual<object>('expo'),
    requireOptionalNativeModule: (name: string) => (name === 'SteadyClock' ? { now: () => Date.now() } : null),
  }));
  const { AppState } = require('react-native') as typeof import('react-native');
  // Spied on the AppState of the fresh registry, the same object that the manager gets when it is
  // required below.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { UpdatesManager } = require('./UpdatesManager') as typeof import('./UpdatesManager');
  UpdatesManager.startForegroundUpdates();
  const onChange = listen.mock.calls[0]?.[1];
  async function comeBackAfter(awayMs: number) {
    onChange?.('background');
    await jest.advanceTimersByTimeAsync(awayMs);
    onChange?.('active');
    // Lets the promises that the return set off, a restart or a download, settle before the test
    // looks.
    await jest.advanceTimersByTimeAsync(0);
  }
  return { UpdatesManager, native, comeBackAfter };
}

// The first return finds nothing to apply and downloads; one minute is below the limit of ten; the
// third return restarts. The fourth finds UPDATING and doesn't restart again.
test('an update is downloaded at one return and applied, once, after the next long absence', async () => {
  const { native, comeBackAfter } = launch();
  await comeBackAfter(30 * MINUTE);
  await comeBackAfter(MINUTE);
  expect(native.reloadAsync).not.toHaveBeenCalled();
  await comeBackAfter(30 * MINUTE);
  await comeBackAfter(30 * MINUTE);
  expect(native.reloadAsync).toHaveBeenCalledTimes(1);
});

test('a hold delays the update until it is released', async () => {
  // A pending update counts as UPDATE_READY at once, without a download.
  const { UpdatesManager, native } = launch({ isUpdatePending: true });
  const release = UpdatesManager.addHold('betslip-in-progress');
  expect(await UpdatesManager.applyUpdateIfAvailable()).toBe(UpdateReadinessStatus.UPDATE_READY);
  release();
  // Letting go doesn't restart by itself; the next call that applies does.
  expect(native.reloadAsync).not.toHaveBeenCalled();
  expect(await UpdatesManager.applyUpdateIfAvailable()).toBe(UpdateReadinessStatus.UPDATING);
  expect(native.reloadAsync).toHaveBeenCalledTimes(1);
});

test('an exit lock protects the return from the browser, and no later one', async () => {
  const { UpdatesManager, native, comeBackAfter } = launch({ isUpdatePending: true });
  UpdatesManager.addExitLock('external-link');
  // The handler tries to apply first and clears the exit locks after, so this return still meets
  // the lock and the next one doesn't.
  await comeBackAfter(30 * MINUTE);
  expect(native.reloadAsync).not.toHaveBeenCalled();
  await comeBackAfter(30 * MINUTE);
  expect(native.reloadAsync).toHaveBeenCalledTimes(1);
});

test.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['is never answered', () => new Promise<never>(() => {})],
])('a check that %s is made again at a later return', async (_, check) => {
  const { UpdatesManager, native, comeBackAfter } = launch();
  native.checkForUpdateAsync.mockImplementationOnce(check);
  await comeBackAfter(MINUTE);
  // Six minutes outlast the five that a download may take, so the unanswered check has been given
  // up, yet they are too short for a restart: this return only checks again.
  await comeBackAfter(6 * MINUTE);
  expect(await UpdatesManager.applyUpdateIfAvailable()).toBe(UpdateReadinessStatus.UPDATING);
});

test('without an update address nothing is asked or applied', async () => {
  const { UpdatesManager, native, comeBackAfter } = launch({ updateUrl: '', isUpdatePending: true });
  await comeBackAfter(30 * MINUTE);
  expect(native.checkForUpdateAsync).not.toHaveBeenCalled();
  expect(await UpdatesManager.applyUpdateIfAvailable()).toBe(UpdateReadinessStatus.IDLE);
});
