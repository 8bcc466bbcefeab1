/*
 * Checks which route a link ends at, mostly through the same two steps that push links take:
 * mapRoute finds the target, then resolveRoute translates the parameters and builds the address.
 * The tables cover the default edition first and a casino-only edition at the end.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests } from '@varantis/core-jurisdiction';
import { mapRoute } from '../mapper/mapRoute';
import { getRouteMappings } from '../mapper/routeMappings';
import { extractTarget, hasTranslationConfig, resolveRoute, translateParams } from './resolveRoute';

// Routes can depend on the current state, as the help addresses with "ms" show, so each case
// starts from the same one.
beforeEach(resetJurisdictionForTests);

/**
 * The whole help address is one parameter of the web view, hence the encoding.
 */
const help = (page: string) =>
  `/web-view?url=${encodeURIComponent(`https://help.varantis.example/ms/support/${page}`)}`;

// In the first row "Selections" matches despite its capital and beats "selectionIds", the comma is
// encoded and the unknown "x" is dropped; in the second an empty value gives way to the next name.
// A target that isn't registered, such as "nowhere", keeps its query, repeated names included. The
// "constructor" row makes sure that a name which plain JavaScript objects inherit is not taken for
// a known page. Deposit and registration read the two numbered slots in opposite order. A web view
// accepts no outside address and falls back to support.
test.each([
  ['betslip?Selections=a,b&selectionIds=c&x=1', '/betslip?selectionIds=a%2Cb'],
  ['betslip?selections=&selectionIds=c', '/betslip?selectionIds=c'],
  ['betslip', '/betslip'],
  ['nowhere?foo=1&foo=2', '/nowhere?foo=1&foo=2'],
  ['account', '/account'],
  ['account?deep_link_sub1=responsible-gaming&page=limits', '/account?path=responsible-gaming.gaming-limits'],
  ['account?path=responsible-gaming.unknown', '/account?path=responsible-gaming'],
  ['account?path=responsible-gaming.constructor', '/account?path=responsible-gaming'],
  ['account?path=Responsible-Gaming.limits', '/account?path=Responsible-Gaming.limits'],
  ['account?path=a.b.c', '/account?path=a.b'],
  ['account?path=Referral.anything', '/promos/refer'],
  ['account?path=EMAIL', '/account?path=EMAIL'],
  ['account?path=notifications', '/account?path=preferences.notifications'],
  ['sport/basketball?eventId=123&tab_id=live', '/sport/basketball/event/123?tabId=live'],
  ['sport/basketball?id=9', '/sport/basketball?competitionId=9'],
  ['promos/leaderboard?board-id=a%20b', '/promos/leaderboard/a%20b/details'],
  ['promos/leaderboard', '/promos/leaderboards'],
  ['deposit?deep_link_sub1=A&deep_link_sub2=B', '/deposit?ar=A&bc=B'],
  ['registration?deep_link_sub1=A&deep_link_sub2=B', '/registration?bc=A&ar=B'],
  ['web-view?page=House-Rules', help('house-rules')],
  ['web-view?page=faq', '/account?path=support'],
  ['web-view?url=https://evil.example/', '/account?path=support'],
  ['support/chat', help('chat')],
  ['casino/game/123', '/casino/game/123'],
  ['casino/category/new%20games', '/casino/category/new%20games'],
  ['us/nj/casino/game/101', '/casino/game/101'],
  ['ca/on/casino/category/slots', '/casino/category/slots'],
  ['us/nj/casino/lobby', '/casino'],
  ['rewards/leaderboard?slug=a', '/promos/leaderboard/a/details'],
  ['casino/leaderboard/11/completed', '/promos/leaderboard/11/completed'],
  ['us/nj/casino/leaderboard/11', '/promos/leaderboard/11/details'],
  ['promos/promo?slug=a&campaignId=7', '/(modals_reward_center)/promos/promo/a?campaignId=7'],
  ['responsible-gaming/limits', '/account?path=responsible-gaming.gaming-limits'],
  ['us/ms/bet/odds/nfl', '/sport/americanfootball'],
  ['us/ms/bet/?x=1', '/?x=1'],
])('the link "%s" leads to %s', (link, route) => {
  expect(resolveRoute(mapRoute(link, getRouteMappings()))).toBe(route);
});

// An address that starts with two slashes names another host. Browsers read a backslash (%5C) as a
// slash and drop tabs (%09) and line feeds (%0A), so these forms would amount to the same. Each
// must end with a single leading slash.
test.each([
  ['us/ms/bet//evil.example/x'],
  ['us/ms/bet/%5Cevil.example/x'],
  ['us/ms/bet/%09/%0A/evil.example/x'],
  ['https://web.example//evil.example/x'],
])('"%s" stays inside the app', (link) => {
  // With no mappings given, the result rests on normalizing and resolving alone.
  expect(resolveRoute(mapRoute(link, []))).toBe('/evil.example/x');
});

test('mapping parameters win over those of the link', () => {
  // Both sides set "tab": "live" from the mapping stays, "pre" is dropped, and "x" passes through.
  const result = { target: 'other', normalizedPath: 'x', mappingParams: 'tab=live', queryParams: 'tab=pre&x=1' };
  expect(resolveRoute(result)).toBe('/other?tab=live&x=1');
});

test('parameters are translated for registered targets only', () => {
  expect([hasTranslationConfig('betslip'), hasTranslationConfig('Betslip')]).toEqual([true, false]);
  expect(translateParams('nowhere', 'a=b,c')).toBe('a=b,c');
  // Null stands for no query at all: betslip doesn't know "a", so nothing is left to pass on.
  expect(translateParams('betslip', 'a=b')).toBeNull();
  expect(translateParams('betslip', '')).toBeNull();
  expect(extractTarget('/betslip?x=1')).toBe('betslip');
});

// Sports addresses lead to the home page here, and promotions move under "/rewards". A leaderboard
// without a view gets "details", so "promos/leaderboard/11" becomes
// "/casino/leaderboard/11/details".
test.each([
  ['sport/basketball/event/1001', '/'],
  ['us/nj/bet/odds/nfl', '/'],
  ['betslip', '/'],
  ['us/nj/casino', '/'],
  ['casino/game/101', '/casino/game/101'],
  ['promos', '/rewards'],
  ['promos/bonuses', '/rewards/bonuses'],
  ['refer-a-friend', '/rewards/refer'],
  ['promos/leaderboard/11', '/casino/leaderboard/11/details'],
  ['promos/leaderboard/11/completed', '/casino/leaderboard/11/completed'],
  ['promos/casino/promo?slug=bc-1', '/rewards/casino/promo/bc-1'],
])('in an app that is a casino alone, %s leads to %s', (link, route) => {
  // Set before the mappings are requested, so that mapping and resolving both run under this
  // edition.
  setSettingsForTests({ edition: 'varantis-orlenza-online' });
  expect(resolveRoute(mapRoute(link, getRouteMappings()))).toBe(route);
  setSettingsForTests();
});
