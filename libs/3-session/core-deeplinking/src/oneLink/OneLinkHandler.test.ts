/*
 * Drives the handler of the attribution SDK with made-up callbacks and watches what comes out:
 * queued paths, click ids, stored parameters and analytics events. The handler remembers in its
 * module that an install was reported, so that report can be seen once in this run.
 */
import { setRouterReady } from '@varantis/platform';
import { getClickIds } from '../attribution/clickIds';
import { clearPersistedDeeplinkParams, getPersistedDeeplinkParams } from '../attribution/deeplinkParams';
import { consumePendingDeeplink, subscribeToPendingDeeplink } from '../push/pendingDeeplink';
import { registerDeeplinkAnalytics } from '../telemetry/deeplinkEvents';
import { OneLinkHandler } from './OneLinkHandler';

/**
 * Consuming inside the callback hands the mock the path itself and leaves the slot empty.
 */
const opened = jest.fn();
subscribeToPendingDeeplink(() => opened(consumePendingDeeplink()));

test('a link followed before the install opens once the router can, and leaves its attribution', async () => {
  await clearPersistedDeeplinkParams();
  const data = { deep_link_value: 'sport/tennis', deep_link_sub2: 'WELCOME', fb_click_id: 'f1', campaign: 'c' };
  OneLinkHandler.handleDeepLink({ status: 'success', data: { ...data, is_deferred: false } });
  // The first call left attribution but no path, since its link was not deferred; this one waits
  // for the router.
  OneLinkHandler.handleDeepLink({ status: 'success', data: { ...data, is_deferred: true } });
  expect(opened).not.toHaveBeenCalled();
  setRouterReady();
  expect(opened.mock.calls).toEqual([['/sport/tennis?bc=WELCOME']]);
  expect(getClickIds().fbclid).toBe('f1');
  expect(await getPersistedDeeplinkParams()).toEqual({ promoCode: 'WELCOME' });
});

test('an install that a link brought is reported once', () => {
  const sink = jest.fn();
  registerDeeplinkAnalytics(sink);
  const data = { af_status: 'Non-organic', is_first_launch: 'true', campaign: 'spring', media_source: '' };
  OneLinkHandler.handleConversionData({ data: { ...data, af_status: 'Organic' } });
  OneLinkHandler.handleConversionData({ data });
  // The organic record does not use up the single report; this repeat does nothing. The empty
  // media_source becomes undefined, which toEqual takes as absent.
  OneLinkHandler.handleConversionData({ data });
  expect(sink.mock.calls).toEqual([
    [{ name: 'deeplink_app_install', parameters: { campaign: 'spring', state: 'ms' } }],
  ]);
});

// What is no plain record unwraps to an empty one, a null data field leaves the outer record in
// use, and the number 3 is no text and so no target.
test.each([null, undefined, 7, 'x', [], { data: null }, { data: { deep_link_value: 3 } }])(
  '%j is no link',
  (result) => {
    expect(() => OneLinkHandler.handleDeepLink(result)).not.toThrow();
    expect(() => OneLinkHandler.handleConversionData(result)).not.toThrow();
  },
);
