/*
 * Runs the whole start-up check against a fake operator and fake permissions, and reads the
 * resulting list of steps from the store. Requests made through `fetch` and through
 * `ApiGatewayClient` end in the same `take` function, which logs them in `asked` and looks up a
 * reply in `answers`. Each test changes a permission, a reply or the edition first, then calls
 * `steps()`, which runs the check and hands back the list.
 */
import { type BrandId, setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, writePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { markAppInteractive } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { hideSplash, setPermissionsForTests } from '@varantis/platform';
import * as ReactNative from 'react-native';
import { clearOutage, splashOutageStore } from '../outage/splashOutageStore';
import { appStartupChecksComplete$, onboardingStore$, resetOnboardingForTests } from '../store/onboardingStore';
import { appStartupCheck } from './appStartupCheck';

jest.mock('@varantis/platform', () => ({ ...jest.requireActual('@varantis/platform'), hideSplash: jest.fn() }));
jest.mock('@varantis/core-monitoring', () => ({
  ...jest.requireActual('@varantis/core-monitoring'),
  markAppInteractive: jest.fn(),
}));

/**
 * Requested URLs in order, without the host, so that tests can compare both what was asked and
 * when.
 */
let asked: string[];
/**
 * Keyed by a part of the URL; the first key that the URL contains supplies the reply.
 */
let answers: Record<string, () => Promise<Response>>;
const reply = (body: unknown) => () => Promise.resolve(new Response(JSON.stringify(body)));
/**
 * A request that neither resolves nor rejects, so only a time limit in the code under test can end
 * it.
 */
const never = () => new Promise<Response>(() => {});
const versionIs = (version: string) =>
  reply({
    propertySources: [
      {
        source: {
          'forced-update-details.android-vrn-ms.enabled': 'true',
          'forced-update-details.android-vrn-ms.version': version,
        },
      },
    ],
  });

/**
 * The jurisdiction is reset after the edition is set, so nothing of the previous test's state
 * remains in memory.
 */
function start(edition: BrandId = 'varantis-mississippi') {
  setSettingsForTests({ edition, connectivityProbeUrl: 'https://o/probe', splashApiBaseUrl: 'https://o' });
  resetJurisdictionForTests();
}

// The defaults describe a device with nothing left to ask: online, permissions granted, no outage
// and a required version of 0. Tests then open single questions on top of this.
beforeEach(() => {
  jest.clearAllMocks();
  writePersistedJurisdiction(null);
  resetOnboardingForTests();
  start();
  clearOutage();
  const granted = { granted: true };
  setPermissionsForTests({ location: granted, notifications: granted });
  jest.spyOn(ReactNative.PermissionsAndroid, 'check').mockResolvedValue(true);
  asked = [];
  answers = {
    probe: reply({}),
    'status/': reply({ splashed: false }),
    'states/': reply({}),
    'forced-update': versionIs('0'),
  };
  const take = (url: string) => {
    asked.push(url.replace('https://o/', ''));
    const found = Object.entries(answers).find(([part]) => url.includes(part));
    // An unexpected URL rejects, just as a failed request would, and still shows up in `asked`.
    return found ? found[1]() : Promise.reject(new Error(`nobody answers ${url}`));
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation((url) => take(String(url)));
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(take);
});
afterAll(() => {
  setSettingsForTests();
  setPermissionsForTests();
});

/**
 * The check is started but not awaited before the clock moves, because its time limits could not
 * run out otherwise. With 0 only work that is already due gets done.
 */
async function steps(afterMs = 0) {
  const check = appStartupCheck();
  await jest.advanceTimersByTimeAsync(afterMs);
  await check;
  expect(appStartupChecksComplete$.peek()).toBe(true);
  expect(hideSplash).toHaveBeenCalledTimes(1);
  return onboardingStore$.onboardingSteps.peek();
}

test('nothing open: the operator is asked in its order, once, and the app is next', async () => {
  expect(await steps()).toEqual(['splash', 'ready']);
  expect(asked).toEqual(['probe', 'us/outage/status/ms.json', 'configs/sportsbook/forced-update-details']);
  // The completion flag is set by now, so this second call returns without a request and the count
  // stays at three.
  await appStartupCheck();
  expect(asked).toHaveLength(3);
  expect(markAppInteractive).not.toHaveBeenCalled();
});

test('everything open: one step for each, in order', async () => {
  // An empty entry stands for a permission that is not granted but may still be asked for, hence
  // the 'notifications' step below.
  setPermissionsForTests({ location: {}, notifications: {} });
  jest.spyOn(ReactNative.PermissionsAndroid, 'check').mockResolvedValue(false);
  answers['forced-update'] = versionIs('99');
  expect(await steps()).toEqual(['splash', 'location', 'notifications', 'bluetooth', 'forcedUpdate', 'ready']);
  // Six steps are more than the bare splash and ready, so the onboarding itself is reported as
  // interactive.
  expect(markAppInteractive).toHaveBeenCalledWith('onboarding');
});

// Offline, the check stops after the probe and no update step can appear. This edition needs no
// Bluetooth permission, so that is not even looked up.
test('offline without a state: the operator is not asked; a refusal for good is not argued with', async () => {
  start('varantis-sportsbook');
  setPermissionsForTests({ location: {}, notifications: { canAskAgain: false } });
  const check = jest.spyOn(ReactNative.PermissionsAndroid, 'check');
  check.mockClear();
  answers.probe = () => Promise.reject(new Error('offline'));
  expect(await steps()).toEqual(['splash', 'network', 'location', 'stateSelector', 'ready']);
  expect(asked).toEqual(['probe']);
  expect(check).not.toHaveBeenCalled();
});

test('a returning player is not asked for the state again', async () => {
  start('varantis-sportsbook');
  // Written to storage only; the check has to load it before it can know the state, and the outage
  // request for nj shows that it did.
  writePersistedJurisdiction('nj');
  expect(await steps()).toEqual(['splash', 'ready']);
  expect(asked).toContain('us/outage/status/nj.json');
});

test('checks that hang or fail count as passed', async () => {
  answers = { probe: reply({}), 'status/': never, 'forced-update': never };
  jest.spyOn(ReactNative.PermissionsAndroid, 'check').mockRejectedValue(new Error('no such service'));
  // The outage and the version request each give up after 4000 ms, 8000 in all, well within the 20
  // seconds. The rejected Bluetooth check falls back to granted.
  expect(await steps(20_000)).toEqual(['splash', 'ready']);
});

// The outage adds no step of its own. It is only recorded in its store, while the location
// question keeps its place in the list.
test('an outage at start waits for the end of the steps', async () => {
  answers['status/'] = reply({ splashed: true, kind: 'OUTAGE' });
  setPermissionsForTests({ location: {}, notifications: { granted: true } });
  expect(await steps()).toEqual(['splash', 'location', 'ready']);
  expect(splashOutageStore.isSplashed.peek()).toBe(true);
});
