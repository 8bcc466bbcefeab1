/*
 * Drives incoming links through the redirect and checks four outcomes together: the route
 * returned, the monitoring reports, the analytics events and what is remembered about the player.
 * The settings, the jurisdiction, the click ids and the stored parameters are shared module state,
 * so tests reset what they depend on. A last table covers the web start, which reads the page's
 * query instead of a link.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { getClickIds, resetClickIds } from '../attribution/clickIds';
import { clearPersistedDeeplinkParams, getPersistedDeeplinkParams } from '../attribution/deeplinkParams';
import { registerDeeplinkAnalytics } from '../telemetry/deeplinkEvents';
import { trackDeeplinkFailed } from '../telemetry/deeplinkTelemetry';
import { watchMonitoring } from '../testing/watchMonitoring';
import { redirectSystemPath } from './redirectSystemPath';
import { resolveWebDeeplinkOverride } from './resolveWebDeeplinkOverride';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));
// Only the opening of addresses is faked, so that a handoff to the browser can be observed; the
// rest of the platform stays real.
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  openUrl: jest.fn(async () => false),
}));

const APP = 'derovivizarezaduzuv://';
const WEB = 'https://sportsbook.varantis.example';
const ONE = 'https://go.varantis.example/Ab1C';

const reports = watchMonitoring();
const events: string[] = [];
const metrics = () => reports.map(({ metric }) => metric.replace('deeplink.', ''));
/**
 * The metrics of a link that is resolved to a route, in order. A link that is held back reports
 * "suppressed" instead.
 */
const FULL_ROAD = ['received', 'resolution_time', 'resolved'];

beforeEach(() => {
  // Emptied in place, because the listeners keep pushing to these same arrays.
  reports.length = 0;
  events.length = 0;
  jest.mocked(openUrl).mockClear();
  registerDeeplinkAnalytics(({ name }) => events.push(name));
  resetClickIds();
  resetJurisdictionForTests();
});

const deepLink = ['navigation_deep_link'];
const universal = ['navigation_universal_link'];

// Each row gives the link, the route and the logged event. Parameters are renamed on the way:
// "selections" becomes "selectionIds", and "deep_link_sub5" becomes "shortCode". Attribution links
// count as deep links although they begin with https.
test.each([
  [`${APP}betslip?selections=a,b`, '/betslip?selectionIds=a%2Cb', deepLink],
  ['betslip?selections=1', '/betslip?selectionIds=1', deepLink],
  [`${WEB}/us/ms/bet/?deep_link_value=betslip&shortCode=AB12`, '/betslip?shortCode=AB12', universal],
  [`${WEB}/us/ms/bet/sport/tennis?tabid=x`, '/sport/tennis?tabId=x', universal],
  [`${APP}x?mode=retail_mode&dl=betslip`, '/betslip', deepLink],
  [`${WEB}/casino?mode=retail_mode`, '/casino', universal],
  [`${ONE}?deep_link_value=betslip&deep_link_sub5=AB12&af_channel=share_bet`, '/betslip?shortCode=AB12', deepLink],
  [`${ONE}?dl=betslip`, '/betslip', deepLink],
])('%s opens %s', (path, route, logged) => {
  expect(redirectSystemPath({ path, initial: true })).toBe(route);
  expect(metrics()).toEqual(FULL_ROAD);
  expect(events).toEqual(logged);
});

test('the state comes from the path of a web link, never from an attribution link', () => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  setCurrentJurisdiction('pa');
  redirectSystemPath({ path: `${ONE}/us/nj/bet?dl=betslip`, initial: false });
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('pa');
  // The path says nj and the "dl" value says mi: the path wins.
  redirectSystemPath({ path: `${WEB}/us/nj/bet/?dl=us/mi/bet/betslip`, initial: false });
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('nj');
  setSettingsForTests();
});

test('the link that opens the app names the state in its query to a device that knows none', async () => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  clearStorageForTests();
  resetJurisdictionForTests();
  const open = async (region: string) => {
    redirectSystemPath({ path: `${WEB}/registration?region=${region}`, initial: true });
    // Lets pending asynchronous work finish, since the state is not yet set when the redirect
    // returns.
    await jest.advanceTimersByTimeAsync(0);
    return getCurrentJurisdiction()?.jurisdictionCode;
  };
  // The three calls build on each other: "ms" sets nothing, "NJ" is taken in spite of its
  // capitals, and "pa" comes too late because a state is known by then.
  expect(await open('ms')).toBeUndefined();
  expect(await open('NJ')).toBe('nj');
  expect(await open('pa')).toBe('nj');
  setSettingsForTests();
});

// A null result means no navigation at all, while the development client still gets the start
// screen.
test.each([
  ['exp+varantis://expo-development-client/?url=x', true, '/', 'dev_client_intent'],
  [`${WEB}/payments/pam-deposits/done?x=1`, true, null, 'payment_callback_suppressed'],
  [`${WEB}/payments/pam-withdrawal`, false, null, 'payment_callback_suppressed'],
  [`${WEB}/x?mode=RETAIL_MODE&af_dp=app`, false, null, 'retail_mode_web_handoff'],
])('%s is held back', (path, initial, result, reason) => {
  expect(redirectSystemPath({ path, initial })).toBe(result);
  // Comparing the whole list also proves that a held-back link leaves no "received" or "resolved"
  // report.
  expect(reports).toEqual([expect.objectContaining({ metric: 'deeplink.suppressed', originalPath: path, reason })]);
  expect(events).toEqual([]);
  if (reason === 'retail_mode_web_handoff') {
    // The browser gets the address without "af_dp", which would lead back into the app; the mode
    // stays in it.
    expect(openUrl).toHaveBeenCalledWith(`${WEB}/x?mode=RETAIL_MODE`, { browser: 'in-app' });
  }
});

test('a bank that sends the player back by the bare scheme leaves them where they were', () => {
  expect(redirectSystemPath({ path: APP, initial: false })).toBeNull();
});

test('a registration link opens only while the app runs, but what it says about the player is kept', async () => {
  const path = `${APP}registration?deep_link_sub1=WELCOME&ar=7`;
  await clearPersistedDeeplinkParams();
  // "deep_link_sub1" reaches the route as "bc", one of the accepted spellings of the promo code.
  expect(redirectSystemPath({ path, initial: false })).toBe('/registration?bc=WELCOME&ar=7');
  expect(redirectSystemPath({ path, initial: true })).toBe('/');
  expect(reports.at(-1)).toMatchObject({ reason: 'registration_on_initial_launch' });
  // Reads queue behind captures that have already begun, so no extra wait is needed here.
  expect(await getPersistedDeeplinkParams()).toEqual({ promoCode: 'WELCOME', ar: '7' });
});

test('a start without a link is no link', () => {
  // The bare scheme with a slash at start-up yields the start screen and leaves no trace in
  // reports or events.
  expect(redirectSystemPath({ path: `${APP}/`, initial: true })).toBe('/');
  expect([...reports, ...events]).toEqual([]);
});

// Broken encodings, foreign hosts, script addresses, a lone surrogate, endless prefixes and empty
// input: each must still give a route, without throwing.
test.each([
  `${WEB}/%E0%A4%A/%ZZ?a=%ZZ&=&&b`,
  `${WEB}//evil.example/?dl=//evil.example`,
  `${APP}?dl=javascript:alert(1)`,
  'javascript:alert(1)',
  `${APP}betslip?dl=https://evil.example/\\\\evil.example`,
  `${ONE}?deep_link_value=%2F%2Fevil.example&deep_link_value=x`,
  `https://[broken?mode=retail_mode`,
  `${APP}promos/leaderboard?slug=\ud800`,
  `${APP}${'us/ms/bet/'.repeat(50)}`,
  '://',
  '?',
  '',
])('%j ends inside the app', (path) => {
  // One leading slash, followed by neither slash nor backslash: browsers read "//host" as the
  // address of another site.
  expect(redirectSystemPath({ path, initial: false })).toMatch(/^\/(?![/\\])/);
  expect(openUrl).not.toHaveBeenCalled();
  expect(metrics()).toEqual(FULL_ROAD);
});

test('reports hold no key to an account and at most 500 characters of a link', () => {
  const path = `${APP}support/forgot-password?token=secret&x=${'y'.repeat(600)}`;
  // The screen needs the token, so the route keeps it; only the reports must lose it. The unknown
  // "x" is dropped from the route.
  expect(redirectSystemPath({ path, initial: false })).toBe('/support/forgot-password?token=secret');
  trackDeeplinkFailed({ originalPath: path, reason: 'no screen', source: 'push' });
  expect(reports.at(-1)).toMatchObject({ metric: 'deeplink.failed', result: 'Failure', reason: 'no screen' });
  expect(JSON.stringify(reports)).not.toContain('secret');
  // 500 characters of the link plus a three-character ending.
  expect(String(reports[0]?.path)).toHaveLength(503);
});

test('an empty spelling of a click id hides the later ones', () => {
  redirectSystemPath({ path: `${APP}x?sc_cid=old&fbclid=f0`, initial: false });
  // "ScCid" is present, so it is chosen over "sccid", but its empty value is not stored. Hence
  // "old" survives and "abc" is never seen, while "f1" replaces "f0".
  redirectSystemPath({ path: `${APP}x?ScCid=&sccid=abc&fbclid=f1`, initial: false });
  expect(getClickIds()).toEqual({ fbclid: 'f1', scCid: 'old' });
});

// Null means that the query names no route to open, as with the value "Retail".
test.each([
  ['?dl=betslip&selections=1', '/betslip?selectionIds=1'],
  ['?deep_link_value=Retail', null],
  ['?x=1', null],
])('the page query "%s" starts the web app at %s', (search, route) => {
  expect(resolveWebDeeplinkOverride(search)).toBe(route);
});
