/*
 * Checks where each way out of registration leads: from a phone or a computer, from the app or the
 * site of its own, and where the app comes as a file. browse sets the settings, platform and
 * browser globals, the exits run against mocks, and done turns the recorded calls into readable
 * text. The exits depend on shared module state such as login status, jurisdiction and latch, so
 * beforeEach sets these before each case.
 */
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { Platform } from 'react-native';
import { captureGlobalParams, clearGlobalParams } from '@varantis/sign-up-journey/attribution';
import { flowActions, kycActions } from '@varantis/sign-up-journey/flow';
import { returnToActions } from '../success/verifiedSuccess';
import { goToLogin, loginHref, resetLoginNavigationLatch } from './exitNavigation';
import { dismissToHome, exitAfterRegistration, exitAfterRegistrationInPlace, exitToHome } from './exits';
import { appDownloadLoginLink, leaveSiteInPlace } from './webExits';

// Only openUrl is replaced. The rest of the module stays real, including settleWithin, on which
// the wait for the session relies.
jest.mock('@varantis/platform', () => ({ ...jest.requireActual('@varantis/platform'), openUrl: jest.fn() }));

const PHONE = 'Mozilla/5.0 (Linux; Android 15; Pixel 9)';
const COMPUTER = 'Mozilla/5.0 (X11; Linux x86_64)';
const SITE = 'https://sb.example';
const DOWNLOAD = 'https://go.example/Ab1C?deep_link_value=login';
const PACKAGE = `${SITE}/us/android/latest/VRN-Sportsbook-US.apk`;

const assign = jest.fn();
const router = { dismissTo: jest.fn(), replace: jest.fn(), navigate: jest.fn() };

function browse(userAgent: string, edition = {}) {
  // The edition is spread last, so a case can add to these settings or override them.
  setSettingsForTests({
    sportsbookWebOrigin: SITE,
    oneLinkHost: 'go.example',
    oneLinkTemplateId: 'Ab1C',
    ...edition,
  });
  jest.replaceProperty(Platform, 'OS', 'web');
  Object.assign(globalThis, { location: { assign }, navigator: { userAgent, maxTouchPoints: 0 } });
}

beforeEach(() => {
  jest.useFakeTimers();
  clearGlobalParams();
  // A latch left over from an earlier case would make goToLogin return without doing anything.
  resetLoginNavigationLatch();
  kycActions.setEntryContext('registration');
  returnToActions.take();
  setCurrentJurisdiction('ms');
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  // Comes last, so that calls made during the setup don't count as the work of an exit.
  jest.clearAllMocks();
});

/** What an exit did: left the page, opened another one, or went to a page of the app. */
const done = () => [
  ...assign.mock.calls.map(([url]) => `goes to ${url}`),
  ...jest.mocked(openUrl).mock.calls.map(([url]) => `opens ${url}`),
  ...router.dismissTo.mock.calls.map(([path]) => `shows ${path}`),
];

const exits = { exitToHome, dismissToHome, exitAfterRegistration, exitAfterRegistrationInPlace };
const browsers = { phone: PHONE, computer: COMPUTER };

it.each([
  ['exitToHome', 'computer', 'app', 'shows /(home)'],
  ['exitToHome', 'phone', 'app', 'shows /(home)'],
  ['exitToHome', 'computer', 'site', `goes to ${SITE}`],
  ['exitToHome', 'phone', 'site', `opens ${DOWNLOAD}`],
  ['dismissToHome', 'computer', 'site', `goes to ${SITE}`],
  ['exitAfterRegistration', 'computer', 'app', 'shows /promos'],
  ['exitAfterRegistration', 'phone', 'app', `opens ${DOWNLOAD}, shows /promos`],
  ['exitAfterRegistration', 'computer', 'site', `goes to ${SITE}/login`],
  ['exitAfterRegistration', 'phone', 'site', `goes to ${DOWNLOAD}`],
  ['exitAfterRegistrationInPlace', 'computer', 'app', 'shows /(home)'],
  ['exitAfterRegistrationInPlace', 'phone', 'app', `goes to ${DOWNLOAD}`],
  ['exitAfterRegistrationInPlace', 'computer', 'site', `goes to ${SITE}/login`],
] as const)('%s in the browser of a %s, as part of the %s, %s', (exit, browser, whole, expected) => {
  browse(browsers[browser], { isRegistrationSite: whole === 'site' });
  // Saved in each case, but only exitAfterRegistration within the app takes it. The other exits
  // there show the home page.
  returnToActions.save({ path: '/promos' });
  // Nobody is logged in, so endSession calls leave before it awaits anything, and the outcome can
  // be read right away.
  exits[exit](router);
  expect(done().join(', ')).toBe(expected);
});

it.each(['exitAfterRegistration', 'exitAfterRegistrationInPlace'] as const)(
  '%s leaves a player of long standing in the browser of their phone',
  (exit) => {
    browse(PHONE);
    // With 'registration' the same phone would be offered the download. Any other entry context
    // makes isInvitedToApp false.
    kycActions.setEntryContext('account');
    exits[exit](router);
    expect(done()).toEqual(['shows /(home)']);
  },
);

it.each(['exitToHome', 'exitAfterRegistration', 'exitAfterRegistrationInPlace'] as const)(
  '%s of the site leaves no open account behind on a phone',
  async (exit) => {
    browse(PHONE, { isRegistrationSite: true });
    authState.status.set(AuthStatus.AUTHENTICATED);
    const logout = jest.spyOn(authService, 'logout').mockResolvedValue();
    exits[exit](router);
    expect(logout).toHaveBeenCalledTimes(1);
    // Lets the logout settle, after which the page is left, and runs out the 1000 ms timer that
    // clears isLoggingOut. While that flag is set, leaveSite returns at once, and the next case
    // would record nothing.
    await jest.advanceTimersByTimeAsync(1000);
    expect(done()).toEqual([`goes to ${DOWNLOAD}`]);
    authState.status.set(AuthStatus.UNAUTHENTICATED);
  },
);

it.each([
  ['exitAfterRegistrationInPlace', 'site', `goes to ${SITE}/login, opens ${PACKAGE}`],
  ['dismissToHome', 'site', `goes to ${SITE}/login, opens ${PACKAGE}`],
  ['exitAfterRegistrationInPlace', 'app', `opens ${PACKAGE}, shows /(home)`],
] as const)('%s of the %s goes on where the app is a file to download', (exit, whole, expected) => {
  browse(PHONE, { edition: 'varantis-sportsbook', isRegistrationSite: whole === 'site' });
  // For this brand, 'dc' is among the codes where an Android phone gets the package. Under the
  // 'ms' of beforeEach the link would be used.
  setCurrentJurisdiction('dc');
  exits[exit](router);
  // done groups calls by kind and not by time: leaveSite opens the package first and only then
  // goes to the login, although "goes to" is listed first.
  expect(done().join(', ')).toBe(expected);
});

it('has its steps at the root of a site of its own, whose login is the sportsbook’s', () => {
  browse(COMPUTER, { isRegistrationSite: true });
  flowActions.initialize({ jurisdiction: 'ms' });
  expect(flowActions.goToScreen('terms')).toBe('/terms');
  expect(loginHref()).toBe(`${SITE}/login`);
  goToLogin(router);
  // Stopped by the latch, which is set before the site and the app part ways. Hence the single
  // address below.
  goToLogin(router);
  expect(done()).toEqual([`goes to ${SITE}/login`]);
  expect(router.navigate).not.toHaveBeenCalled();
});

it('takes along to the app who sent the player, and gives an Android phone our own package where no store has it', () => {
  browse(COMPUTER);
  void captureGlobalParams({ bc: 'A B' });
  // One value goes out under two names, with its space encoded as %20. Parameters without a value
  // are left out, so neither ar nor tier appears.
  expect(appDownloadLoginLink()).toBe(`${DOWNLOAD}&deep_link_sub1=A%20B&bc=A%20B`);
  browse(PHONE, { edition: 'varantis-sportsbook' });
  setCurrentJurisdiction('dc');
  // The package address comes back bare, without the attribution captured above.
  expect(appDownloadLoginLink()).toBe(PACKAGE);
});

it.each([
  ['once it is read', AuthStatus.AUTHENTICATED, 1000],
  ['also when the platform takes long to confirm it', AuthStatus.LOADING, 6000],
])('an address that the site passes on ends the stored session, %s', async (_when, status, afterMs) => {
  browse(COMPUTER);
  const replace = jest.fn();
  // This exit calls replace where the others call assign, so location is swapped for one that has
  // it.
  Object.assign(globalThis, { location: { replace } });
  const logout = jest.spyOn(authService, 'logout').mockResolvedValue(undefined);
  authState.status.set(AuthStatus.LOADING);
  leaveSiteInPlace(`${SITE}/promos`);
  // The status is still LOADING and the limit of 5000 ms is far off, so the page must not have
  // been left yet.
  await jest.advanceTimersByTimeAsync(500);
  expect(replace).not.toHaveBeenCalled();
  // In the first row the session is now known, and logout follows. In the second it stays LOADING:
  // 500 + 6000 ms passes the limit of 5000, and an unconfirmed session is logged out all the same.
  authState.status.set(status);
  await jest.advanceTimersByTimeAsync(afterMs);
  expect(logout).toHaveBeenCalledTimes(1);
  expect(replace).toHaveBeenCalledWith(`${SITE}/promos`);
});
