/*
 * Checks how the analytics providers start and what they do when a vendor's SDK is slow, fails or
 * delivers early, and when debug lines are written. The vendors' objects are spied on, so the
 * providers' own code runs against prepared answers. The steps of the clock work only with jest's
 * fake timers, which the tests here don't turn on themselves. Receiver, settings and debug flag
 * are shared between tests, so a test that changes one puts it back.
 */
import { monitoring } from '@varantis/core-monitoring';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { registerOneLinkReceiver } from '../client/attribution';
import { debugLog, resetDebugState } from '../debug/debugLog';
import { appsFlyer } from '../vendors/appsFlyer';
import { firebase } from '../vendors/firebase';
import { fullStory } from '../vendors/fullStory';
import { AppsFlyerAnalytics } from './AppsFlyerAnalytics';
import { FullStoryAnalytics } from './FullStoryAnalytics';
import { GA4Analytics } from './GA4Analytics';

it('asks three times for the app instance id, a second apart', async () => {
  // A failure and an empty id both count as "not yet"; only the third answer is usable.
  const getAppInstanceId = jest
    .fn()
    .mockRejectedValueOnce(new Error('not yet'))
    .mockResolvedValueOnce('')
    .mockResolvedValue('ga-1');
  // The spread keeps the rest of the vendor's object, so only the id request is replaced.
  jest.spyOn(firebase, 'getAnalytics').mockReturnValue({ ...firebase.getAnalytics(), getAppInstanceId });
  const ga4 = new GA4Analytics();
  // An event that comes before onInit must not throw.
  await ga4.onLogEvent({ name: 'too_early' });
  await ga4.onInit();
  // Not awaited here: the promise can't settle until the clock below moves.
  const id = ga4.getGaClientId();
  // With tries at 0, 1000 and 2000 ms, there are two calls after 1999 ms, and the last millisecond
  // brings the third.
  await jest.advanceTimersByTimeAsync(1999);
  expect(getAppInstanceId).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(1);
  expect(await id).toBe('ga-1');
});

it('links the replay to monitoring without waiting for it', async () => {
  const link = jest.spyOn(monitoring, 'setSessionAttribute');
  jest.spyOn(fullStory, 'onReady').mockResolvedValue({ replayStartUrl: 'https://replay.example/1' });
  const variables = jest.spyOn(fullStory, 'setUserVars');
  const provider = new FullStoryAnalytics();
  await provider.onInit();
  expect(variables).toHaveBeenCalledWith(
    expect.objectContaining({ system_brand_str: 'vrn', system_device_str: 'android', system_os_str: 'Android' }),
  );
  expect(link).toHaveBeenCalledWith('fullstory_link', 'https://replay.example/1');
  // The null value is dropped before the vendor sees it, so { tier: 3, none: null } arrives as {
  // tier: 3 }.
  await provider.setUserProperties({ tier: 3, none: null });
  expect(variables).toHaveBeenLastCalledWith({ tier: 3 });
});

it.each(['init', 'start'] as const)('fails to start when the attribution SDK fails at %s', async (step) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The SDK rejects with bare text instead of an Error. The warning must carry that text
  // unchanged, and the rejection of onInit must contain it.
  jest.spyOn(appsFlyer, step).mockRejectedValue('no network');
  await expect(new AppsFlyerAnalytics().onInit()).rejects.toThrow('no network');
  expect(warn).toHaveBeenCalledWith(`[AppsFlyerAnalytics] ${step} failed:`, 'no network');
});

it('keeps the link that installed the app until somebody takes it', async () => {
  // Does nothing until onInit registers its listener, so onInit has to run before the first
  // delivery.
  let deliver: (result: unknown) => void = () => {};
  jest.spyOn(appsFlyer, 'onDeepLink').mockImplementation((listener) => {
    deliver = listener;
  });
  await new AppsFlyerAnalytics().onInit();
  // Nobody has registered yet, so link 1 must be held. Registering hands it over, and link 2 then
  // goes straight to the receiver, which gives the order 1, 2.
  deliver({ link: 1 });
  const receiver = { handleDeepLink: jest.fn(), handleConversionData: jest.fn() };
  registerOneLinkReceiver(receiver);
  deliver({ link: 2 });
  expect(receiver.handleDeepLink.mock.calls).toEqual([[{ link: 1 }], [{ link: 2 }]]);
  // The receiver outlives the test unless it is taken away.
  registerOneLinkReceiver(null);
});

it('describes the install to partners without empty fields', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const data = await new AppsFlyerAnalytics().getAdPartnerData({ gaClientId: '', arCode: 'AR1' });
  // The empty gaClientId goes, but a null appsFlyerId stays. toEqual treats a key with undefined
  // like a missing one.
  expect(data.appsFlyer).toEqual({
    appsFlyerId: null,
    appId: expect.any(String),
    bundleId: expect.any(String),
    arCode: 'AR1',
  });
});

// Production stays silent even with the flag set; elsewhere the flag alone decides.
it.each([
  ['prod', true, 0],
  ['cert', true, 1],
  ['cert', undefined, 0],
] as const)('in "%s" with the flag %s writes %i debug lines', (runtimeEnv, flag, lines) => {
  const info = jest.spyOn(console, 'info').mockImplementation();
  setSettingsForTests({ runtimeEnv });
  Object.assign(globalThis, { __DEBUG_ANALYTICS__: flag });
  // Comes after the setting and the flag, so that the line is judged by this row's values.
  resetDebugState();
  debugLog('line');
  expect(info).toHaveBeenCalledTimes(lines);
  Object.assign(globalThis, { __DEBUG_ANALYTICS__: undefined });
  setSettingsForTests();
  resetDebugState();
});
