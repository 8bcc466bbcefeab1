/*
 * Runs the preference modules together on test storage with a spied gateway: loading and choosing,
 * logout, traffic with the service, the reminder and the slider's tooltip. Before each test,
 * storage and session are cleared and the defaults are loaded into userPreferences$, which
 * outlives a single test.
 */
import { authState } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { clearStorageForTests, createPersistentStorage } from '@varantis/storage';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { setAutoAcceptReminderDismissDate, shouldShowAutoAcceptReminder } from './autoAcceptReminder';
import { dismissFlexSliderTooltip, isFlexSliderTooltipDismissed, resetFlexSliderTooltip } from './flexSliderTooltip';
import { getPersistedOddsChangeBehavior, getPersistedOddsFormat, persistOddsFormat } from './preferenceStorage';
import {
  patchBettingPreferences,
  postHomeDefault,
  syncHomeDefaultFromServer,
  syncOddsChangeBehaviorFromServer,
} from './preferencesApi';
import {
  initUserPreferences,
  resetPreferences,
  setHomeDefault,
  setOddsChangeBehavior,
  setOddsFormat,
} from './userPreferences';

/**
 * Has the same prefix as the storage under test, so a test can plant raw texts that the setters
 * would refuse.
 */
const stored = createPersistentStorage('betslip_prefs_');
const BASE = 'https://gateway.test/regions/us/locations/ms/brands/vrn/sb/user-preferences';
/**
 * The external id is read from `eid` in the base64 JSON of the middle part; the outer parts are
 * plain filler.
 */
const tokenOf = (eid: string) => `head.${btoa(JSON.stringify({ eid }))}.sign`;

beforeEach(async () => {
  clearStorageForTests();
  setSettingsForTests({ gatewayOrigin: 'https://gateway.test' });
  resetJurisdictionForTests();
  authState.assign({ sessionToken: null, playerId: null });
  // Has to follow the clearing of storage: with no entries left, the load puts the defaults over
  // whatever the previous test chose.
  await initUserPreferences();
});

// Only exact texts are taken over. A capital letter is enough to lose the value: 'Casino' loads as
// 'sportsbook'.
it.each([
  ['oddsFormat', 'decimal', 'decimal'],
  ['oddsFormat', 'fraction', 'american'],
  ['oddsChangeBehavior', 'acceptAll', 'acceptAll'],
  ['oddsChangeBehavior', 'notYetSelected', 'default'],
  ['homeDefault', 'casino', 'casino'],
  ['homeDefault', 'Casino', 'sportsbook'],
] as const)('loads %s %s as %s', async (field, text, expected) => {
  await stored.set(field, text);
  await initUserPreferences();
  expect(userPreferences$[field].peek()).toBe(expected);
});

it('refuses what it does not know, and keeps a choice made while it loads', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // The schema leaves 'notYetSelected' out, so the setter warns and returns before it touches
  // state or storage.
  setOddsChangeBehavior('notYetSelected');
  expect(warn.mock.calls).toEqual([['[user-preferences] Invalid odds change behavior:', 'notYetSelected']]);
  expect(await stored.has('oddsChangeBehavior')).toBe(false);

  await persistOddsFormat('decimal');
  // The load notes the choice counts before its first await. The setter on the next line raises
  // the one for the odds format, so the 'decimal' read from the device counts as older and is
  // dropped.
  const loading = initUserPreferences();
  setOddsFormat('fractional');
  await loading;
  expect(userPreferences$.oddsFormat.peek()).toBe('fractional');
  expect(await getPersistedOddsFormat()).toBe('fractional');
});

it('keeps only the odds format when the player leaves', async () => {
  setOddsFormat('decimal');
  setOddsChangeBehavior('acceptAll');
  setHomeDefault('casino');
  await resetPreferences();
  // Loading again shows that the entries on the device are gone too, not just the values in
  // memory.
  await initUserPreferences();
  expect(userPreferences$.peek()).toEqual({
    oddsFormat: 'decimal',
    oddsChangeBehavior: 'default',
    homeDefault: 'sportsbook',
  });
});

it('sends choices to the service of the jurisdiction, under the right ids', async () => {
  const post = jest.spyOn(ApiGatewayClient, 'post').mockResolvedValue(Response.json({}));
  const put = jest.spyOn(ApiGatewayClient, 'put').mockRejectedValue(new Error('offline'));
  // There is no session token yet, hence no external id, and the call returns before it builds an
  // address.
  await patchBettingPreferences('acceptAll');
  expect(put).not.toHaveBeenCalled();

  authState.assign({ sessionToken: tokenOf('ext-1'), playerId: '101' });
  await patchBettingPreferences('acceptAll');
  await postHomeDefault('casino');
  const json = { 'Content-Type': 'application/json' };
  // The external id goes into both path and header here, and the rejected `put` doesn't reach the
  // awaiting caller.
  expect(put.mock.calls).toEqual([
    [`${BASE}/ext-1/betting-preferences`, '{"acceptPriceChangeType":"acceptAll"}', { ...json, PlayerId: 'ext-1' }],
  ]);
  // The home default has no id in its path; the player id travels in the header alone.
  expect(post.mock.calls).toEqual([[`${BASE}/home-default`, '{"userChoice":"casino"}', { ...json, PlayerId: '101' }]]);

  // Without a jurisdiction the address is null, so the total stays at the one post and one put
  // made above.
  setCurrentJurisdiction(null);
  await postHomeDefault('casino');
  await patchBettingPreferences('acceptAll');
  expect(post.mock.calls.length + put.mock.calls.length).toBe(2);
});

it('takes known values of the service, and none after the player has left', async () => {
  authState.assign({ sessionToken: tokenOf('ext-1') });
  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () =>
    Response.json({
      userPreferences: { homeDefault: 'Casino' },
      bettingPreferences: { acceptPriceChangeType: 'acceptAll' },
    }),
  );
  // 'Casino' is no known value, so the answer's schema drops it and the state keeps 'sportsbook'.
  await syncHomeDefaultFromServer('101');
  const late = syncOddsChangeBehaviorFromServer('101');
  // The player was marked when the request started. Changing the scope before the answer is
  // handled makes that mark outdated, and 'acceptAll' is discarded.
  playerScope.change();
  await late;
  expect(userPreferences$.peek()).toMatchObject({ homeDefault: 'sportsbook', oddsChangeBehavior: 'default' });

  const outdated = syncOddsChangeBehaviorFromServer('101');
  // A choice made while the request is under way raises the count, so the service's older
  // 'acceptAll' is not applied.
  setOddsChangeBehavior('acceptAllLongerOdds');
  await outdated;
  expect(userPreferences$.oddsChangeBehavior.peek()).toBe('acceptAllLongerOdds');

  await syncOddsChangeBehaviorFromServer('101');
  expect(userPreferences$.oddsChangeBehavior.peek()).toBe('acceptAll');
  expect(await getPersistedOddsChangeBehavior()).toBe('acceptAll');
  // The home default is read under the id passed in, the odds change behavior under the external
  // id of the token, even though '101' was passed there as well.
  expect(get.mock.calls.map(([url]) => url)).toEqual([
    `${BASE}/101`,
    `${BASE}/ext-1`,
    `${BASE}/ext-1`,
    `${BASE}/ext-1`,
  ]);
});

it('reminds again after more than 30 days', async () => {
  expect(await shouldShowAutoAcceptReminder()).toBe(true);
  await setAutoAcceptReminderDismissDate();
  // Lands exactly on the limit, where the strict comparison still hides the reminder; one more
  // millisecond makes it due.
  jest.setSystemTime(Date.now() + 2592000000);
  expect(await shouldShowAutoAcceptReminder()).toBe(false);
  jest.setSystemTime(Date.now() + 1);
  expect(await shouldShowAutoAcceptReminder()).toBe(true);
  // '0' and '-5' are not above zero and 'soon' is not a number, so none of them counts as a
  // dismissal.
  for (const text of ['0', '-5', 'soon']) {
    await stored.set('autoAcceptReminderDismissDate', text);
    expect(await shouldShowAutoAcceptReminder()).toBe(true);
  }
});

it('shows the tooltip of the flex slider until it is dismissed', async () => {
  expect(await isFlexSliderTooltipDismissed()).toBe(false);
  await dismissFlexSliderTooltip();
  expect(await isFlexSliderTooltipDismissed()).toBe(true);
  await resetFlexSliderTooltip();
  expect(await isFlexSliderTooltipDismissed()).toBe(false);
});
