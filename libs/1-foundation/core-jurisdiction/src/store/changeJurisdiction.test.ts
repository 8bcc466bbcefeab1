/*
 * Drives changes of the current jurisdiction through the library's public functions and then looks
 * at the outcome: the state observables, the saved code and the logger's calls. Picks, links, web
 * addresses, detection and restoring all end in the same store, so the cases mostly settle which
 * of them wins. Store, storage and registered callbacks outlive a test, which is why each one
 * begins with a full restart of an edition.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { jurisdictionScope } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { Linking } from 'react-native';
import {
  applyJurisdictionFromUrl,
  followDeviceLocation,
  getCurrentApiUniverse,
  getCurrentJurisdiction,
  hydratePersistedJurisdiction,
  jurisdiction$,
  jurisdictionRestoring$,
  registerCrossStateActivationHandler,
  registerJurisdictionEventLogger,
  resetJurisdictionForTests,
  selectJurisdiction,
  setCurrentJurisdiction,
  setDetectedJurisdiction,
  writePersistedJurisdiction,
} from '../index';
import { jurisdictionSource$ } from './jurisdictionState';
import { readPersistedJurisdiction } from './persistedJurisdiction';

const log = jest.fn();
const code = () => jurisdiction$.jurisdictionCode.peek();

/**
 * The order matters: the reset takes its starting code from the settings' edition, and it also
 * drops the registered logger, so settings come before it and the logger after it.
 */
function start(edition: 'varantis-sportsbook' | 'varantis-mississippi') {
  setSettingsForTests({ edition });
  clearStorageForTests();
  resetJurisdictionForTests();
  registerJurisdictionEventLogger(log);
  log.mockClear();
}

beforeEach(() => start('varantis-sportsbook'));
afterAll(() => setSettingsForTests());

test('the single-state edition starts in its state, and nothing saved or picked leads out of it', async () => {
  start('varantis-mississippi');
  expect(getCurrentJurisdiction()).toEqual({ jurisdictionCode: 'ms', jurisdictionDisplay: 'Mississippi' });
  writePersistedJurisdiction('nj');
  // "nj" is read, but it is not among this edition's jurisdictions, so nothing is restored.
  expect(await hydratePersistedJurisdiction()).toBe(false);
  // "wa-ov" has an app of its own, so the pick returns before it reaches the store.
  selectJurisdiction('wa-ov');
  expect(code()).toBe('ms');
});

describe('restoring', () => {
  // The saved text is lowered before it is looked up, so "NJ" restores "nj"; "ms" fails because
  // this edition doesn't serve it. Restoring ends in all three cases.
  test.each([
    ['NJ', true, 'nj', 'manual'],
    ['ms', false, null, null],
    ['<script>', false, null, null],
  ])('a saved "%s"', async (saved, applied, current, source) => {
    writePersistedJurisdiction(saved);
    expect(await hydratePersistedJurisdiction()).toBe(applied);
    expect([code(), jurisdictionSource$.peek(), jurisdictionRestoring$.peek()]).toEqual([current, source, false]);
    // Ignored is not forgotten: an update of the app may serve it.
    expect(await readPersistedJurisdiction()).toBe(saved);
  });

  test.each([
    ['a pick', () => selectJurisdiction('pa')],
    ['a web address', () => applyJurisdictionFromUrl('pa')],
    ['a link', () => setCurrentJurisdiction('pa')],
  ])('%s made meanwhile wins', async (_who, choose) => {
    writePersistedJurisdiction('nj');
    // Not awaited on purpose: the read is still pending when the choice is made. Hydration looks
    // at the flag of a user's choice only after the read, and so gives way.
    const restored = hydratePersistedJurisdiction();
    choose();
    expect(await restored).toBe(false);
    expect([code(), await readPersistedJurisdiction()]).toEqual(['pa', 'pa']);
  });
});

describe('picking', () => {
  test('becomes current, is reported and kept; the same code again does nothing', async () => {
    // Taken before the pick, because the change of code must make this mark outdated.
    const mark = jurisdictionScope.mark();
    selectJurisdiction('on');
    // Equals the current code by now and returns before the logger, hence the single event below.
    selectJurisdiction('on');
    expect(jurisdiction$.peek()).toEqual({ jurisdictionCode: 'on', jurisdictionDisplay: 'Ontario' });
    expect(getCurrentApiUniverse()).toBe('bq-ca-on');
    expect(log.mock.calls).toEqual([[{ name: 'jurisdiction_selected', parameters: { state: 'on' } }]]);
    expect(await readPersistedJurisdiction()).toBe('on');
    expect(jurisdictionScope.isCurrent(mark)).toBe(false);

    // An empty pick becomes null, which clears code and source and removes the saved entry.
    selectJurisdiction('');
    expect([code(), jurisdictionSource$.peek(), await readPersistedJurisdiction()]).toEqual([null, null, null]);
  });

  test('a jurisdiction with an app of its own opens that app and changes nothing', () => {
    const opened = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
    selectJurisdiction('ms');
    expect(opened).toHaveBeenCalledWith(expect.stringContaining('?id=vuz.aduvoroderiziva.zizivevezu.zu'));
    expect(code()).toBeNull();
    // The branch for own apps returns ahead of both the reporting and the handler.
    expect(log).not.toHaveBeenCalled();
  });

  test('a logged-in player is asked about; the handler of the call wins, and one that fails harms nobody', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    const registered = jest.fn();
    registerCrossStateActivationHandler(registered);
    // With a handler registered the pick is only handed over: the event names the code wanted and
    // the one left, here none, while store and storage stay untouched.
    selectJurisdiction('pa');
    expect(registered.mock.calls).toEqual([['pa']]);
    expect(log.mock.calls).toEqual([[{ name: 'cross_state', parameters: { state: 'pa', previous_state: '' } }]]);
    expect([code(), await readPersistedJurisdiction()]).toEqual([null, null]);

    // Fails by a rejected promise, not by throwing, so only the catch on the promise can report
    // it.
    const own = jest.fn(() => Promise.reject(new Error('offline')));
    selectJurisdiction('pa', { onCrossStateActivation: own as unknown as () => void });
    // Lets the rejection reach that catch before the warning is counted.
    await jest.advanceTimersByTimeAsync(0);
    expect(own).toHaveBeenCalledTimes(1);
    // Still the one call from before: the handler passed with the call replaced the registered one
    // and did not join it.
    expect(registered).toHaveBeenCalledTimes(1);
    expect(warn).toHaveBeenCalledTimes(1);

    // Without an argument the handler is cleared, and the same pick now goes straight to the
    // store.
    registerCrossStateActivationHandler();
    selectJurisdiction('pa');
    expect(code()).toBe('pa');
  });
});

test('a detected code is current but not kept, and gives way to the saved choice', async () => {
  writePersistedJurisdiction('nj');
  setDetectedJurisdiction('pa');
  expect([code(), jurisdictionSource$.peek()]).toEqual(['pa', 'detected']);
  // Detection doesn't count as a user's choice, so the saved "nj" may still replace "pa".
  expect(await hydratePersistedJurisdiction()).toBe(true);
  expect(code()).toBe('nj');
});

test('who asks to be where the device is, ends an earlier pick', async () => {
  writePersistedJurisdiction('nj');
  followDeviceLocation('pa');
  expect([code(), jurisdictionSource$.peek()]).toEqual(['pa', 'detected']);
  expect(await readPersistedJurisdiction()).toBeNull();
});

test('whoever observes the code finds its display name', () => {
  const seen: string[] = [];
  // The store's own listener was added when its module loaded and runs before this one, so the
  // name is already the new one here.
  const stop = jurisdiction$.jurisdictionCode.onChange(() => seen.push(jurisdiction$.jurisdictionDisplay.peek()));
  selectJurisdiction('nj');
  // Set past all the functions for choosing: the name must follow the code even then.
  jurisdiction$.jurisdictionCode.set('wv');
  stop();
  expect(seen).toEqual(['New Jersey', 'West Virginia']);
});
