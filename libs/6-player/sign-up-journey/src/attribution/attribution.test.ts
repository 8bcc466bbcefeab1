/*
 * Checks what links leave behind, both in memory and in what the deep linking library keeps on the
 * device. The tests share that state and the switch that stops capturing after a registration, so
 * each begins by emptying the stores and opening capture again.
 */
import { captureDeeplinkParams, getPersistedDeeplinkParams } from '@varantis/core-deeplinking';
import { playerScope } from '@varantis/platform';
import {
  appendGlobalParams,
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  clearGlobalParams,
  clearRegistrationAttribution,
  hydrateGlobalParams,
  spendRegistrationAttribution,
} from './attribution';
import { getGlobalParams, getMarketingParams } from './attributionParams';

beforeEach(async () => {
  // The order matters: this call closes capture and the next one opens it. The other way round,
  // `captureGlobalParams` would ignore its link in the tests below.
  await clearRegistrationAttribution();
  clearGlobalParams();
});

it('takes the link’s own names exactly, and those of campaigns in any letter case', () => {
  void captureGlobalParams({ BC: 'NO', ar: 'friend' });
  captureMarketingParams({ UTM_Source: 'mail', gclid: ['1', '2'] });
  expect(getGlobalParams()).toEqual({ ar: 'friend' });
  expect(getMarketingParams()).toEqual({ utm_source: 'mail', gclid: '1', pid: 'mail' });
  // The parameters follow the order in which they were first stored. `pid` is last because it is
  // copied from `utm_source` after the given names have been read.
  expect(appendGlobalParams('https://a.test/x?y=1#z')).toBe(
    'https://a.test/x?y=1&ar=friend&utm_source=mail&gclid=1&pid=mail#z',
  );
});

it('fills up from an earlier link, until a registration has used it', async () => {
  await captureGlobalParams({ bc: 'OLD1', ar: 'friend' });
  // Empties the memory alone. The friend is still kept on the device, which is where hydration
  // finds him.
  clearGlobalParams();
  await captureGlobalParams({ bc: 'NEW1' });
  await hydrateGlobalParams();
  expect(getGlobalParams()).toEqual({ bc: 'NEW1', ar: 'friend' });

  // Left unawaited on purpose: the clearing overtakes the read, whose result must then be dropped.
  const late = hydrateGlobalParams();
  await clearRegistrationAttribution();
  await late;
  await captureGlobalParams({ bc: 'NEW1' });
  expect(getGlobalParams()).toEqual({});
  expect(await getPersistedDeeplinkParams()).toBeNull();

  beginAttributionCapture();
  await captureGlobalParams({ bc: 'NEW2' });
  expect(getGlobalParams()).toEqual({ bc: 'NEW2' });
});

it('goes by the newest link, also when that one opened another page', async () => {
  await captureGlobalParams({ bc: 'OLD1', ar: 'one friend' });
  await captureDeeplinkParams({ ar: 'another friend' }, 'a link to the home page');
  await hydrateGlobalParams();
  expect(getGlobalParams()).toEqual({ bc: 'OLD1', ar: 'another friend' });
});

it('names the link of a new player in reports until they leave, and keeps nothing of it for the next one', async () => {
  await captureGlobalParams({ ar: 'friend' });
  await spendRegistrationAttribution();
  expect(getGlobalParams()).toEqual({ ar: 'friend' });
  // They open the app by it once more, and somebody else by a link of their own.
  await captureDeeplinkParams({ ar: 'friend' }, 'a link from the system');
  await captureDeeplinkParams({ bc: 'NEW1' }, 'a link from the system');
  playerScope.change();
  // Spending the link closed capture, and hydration takes in nothing until it is open again.
  beginAttributionCapture();
  await hydrateGlobalParams();
  expect(getGlobalParams()).toEqual({ bc: 'NEW1' });
});
