/*
 * Sends events through the app's real client and reads what reached each vendor from the
 * platform's recorder. The client is started once and shared by the tests here, so what the client
 * and its providers remember carries over from one test to the next. Most tests go through one
 * helper, which turns the entries of a single event into a map. Where repeats matter, a test
 * counts the recorder's entries or the calls of a spy instead.
 */
import { recorder } from '@varantis/platform';
import { pixelAnalytics } from '../pixels/PixelAnalytics';
import { affiliatePostbackAnalytics } from '../affiliates/AffiliatePostbackAnalytics';
import { analytics } from './analytics';

/**
 * The first flush lets provider start-up settle, so that whatever start-up records is cleared and
 * not taken for the event's. Two entries with the same channel and name would share a key, and the
 * later would replace the earlier.
 */
async function sentFor(name: string, parameters?: Record<string, unknown>) {
  await jest.advanceTimersByTimeAsync(0);
  recorder.clear();
  analytics.logEvent({ name, parameters });
  await jest.advanceTimersByTimeAsync(0);
  return Object.fromEntries(recorder.entries().map((entry) => [`${entry.channel} ${entry.name}`, entry.data]));
}

beforeAll(() => analytics.start());

it('identifies the player for session replay alone', async () => {
  const sent = await sentFor('fs:setIdentity', { globalId: 'g1', email: 'vera@sandbox.test' });
  expect(sent).toEqual({
    'fullstory identify': { id: 'g1' },
    'fullstory setUserVars': { email: 'vera@sandbox.test' },
    'fullstory user_identified': { globalId: 'g1' },
  });
  // An empty id sends nothing, not even the email, while a null id turns the session anonymous.
  expect(await sentFor('fs:setIdentity', { globalId: '', email: 'vera@sandbox.test' })).toEqual({});
  expect(await sentFor('fs:setIdentity', { globalId: null })).toEqual({ 'fullstory anonymize': undefined });
});

// The length limit is inclusive: 40 characters pass and 41 don't. A leading digit, a leading
// underscore or a dot also keeps a name from Firebase.
it.each([
  ['a'.repeat(40), true],
  ['a'.repeat(41), false],
  ['1st', false],
  ['_first', false],
  ['mb_bet.placed', false],
])('decides by the name whether Firebase gets %s', async (name, passes) => {
  expect(`firebase ${name}` in (await sentFor(name))).toBe(passes);
});

it('writes lists as text and drops empty values for Firebase only', async () => {
  const parameters = { ids: [1, 2], promo: null, state: 'ms' };
  const sent = await sentFor('share_bet', parameters);
  expect(sent['firebase share_bet']).toEqual({ ids: '1,2', state: 'ms' });
  expect(sent['fullstory share_bet']).toEqual(parameters);
});

// A login without a status counts as a success; one with any of the three other statuses here is
// not passed on.
it.each([
  ['login', {}, 'mb_login.success'],
  ['login', { login_status: 'success' }, 'mb_login.success'],
  ['login', { login_status: 'login failed' }, undefined],
  ['login', { login_status: 'canceled' }, undefined],
  ['login', { login_status: 'form opened' }, undefined],
  ['placement_succeeded', { betId: 'b1' }, 'mb_bet.placed'],
  ['reg_start', undefined, 'mb_reg.start'],
  ['sign_up', undefined, undefined],
])('tells the attribution partner of %s with %j as %s', async (name, parameters, expected) => {
  const sent = await sentFor(name, parameters);
  const names = Object.keys(sent).filter((key) => key.startsWith('appsflyer '));
  // Comparing the whole list also rules out a second partner event beside the expected one.
  expect(names).toEqual(expected ? [`appsflyer ${expected}`] : []);
  if (expected) expect(sent[`appsflyer ${expected}`]).toEqual({ ...parameters, system_platform: 'react-native' });
});

it('reports a bet of three legs as one bet', async () => {
  const legs = [1, 2, 3].map((selection) => ({ id: 'bet', selection }));
  recorder.clear();
  // The legs share an id and differ only in their selection, and no flush separates them, so the
  // single report must hold for events logged back to back.
  for (const parameters of legs) analytics.logEvent({ name: 'placement_succeeded', parameters });
  await jest.advanceTimersByTimeAsync(0);
  expect(recorder.entries('appsflyer')).toHaveLength(1);
  expect(recorder.entries('fullstory')).toHaveLength(3);
});

it('tells affiliates of first deposits only, and pixels of all', async () => {
  const pixel = jest.spyOn(pixelAnalytics, 'onLogEvent').mockResolvedValue();
  const affiliate = jest.spyOn(affiliatePostbackAnalytics, 'onLogEvent').mockResolvedValue();
  // Only the boolean true counts as a first deposit; the text 'true' does not. Four events
  // therefore give four pixel calls and one affiliate call.
  for (const firstTimeDeposit of [undefined, false, 'true', true]) {
    await sentFor('deposit_success', { firstTimeDeposit });
  }
  expect(pixel).toHaveBeenCalledTimes(4);
  expect(affiliate).toHaveBeenCalledTimes(1);
});

it('names the screen and its class for Firebase', async () => {
  recorder.clear();
  analytics.logScreen('/play', { screen_class: 'casino', game: null });
  analytics.logScreen('/');
  await jest.advanceTimersByTimeAsync(0);
  // Without a class of its own, a screen gets its name as the class. The null game is dropped.
  expect(recorder.entries('firebase').map((entry) => entry.data)).toEqual([
    { screen_class: 'casino', screen_name: '/play' },
    { screen_class: '/', screen_name: '/' },
  ]);
});
