/*
 * Checks the address rules, the decision for each kind of navigation, the opening of help links
 * and the route itself. The router, openUrl and PageView are mocked, so what would have been
 * opened can be read from recorded calls and rendered text. Some tests change the build settings,
 * and the afterEach puts them back.
 */
import { render, screen } from '@testing-library/react-native';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { UpdatesManager } from '@varantis/core-updates';
import { openUrl } from '@varantis/platform';
import { router } from 'expo-router';
import { isAllowedWebViewUrl } from './isAllowedWebViewUrl';
import { isAppDeeplinkCandidate } from './isAppDeeplinkCandidate';
import { openSupportLink } from './openSupportLink';
import { resolveWebViewNavigation } from './resolveWebViewNavigation';
import { SupportWebViewRoute } from './SupportWebViewRoute';

/**
 * The name starts with mock because Jest lifts jest.mock above the other code and lets its factory
 * use only outer variables named so. The params are read at render time, so a test can replace
 * them just before rendering.
 */
const mockRoute: { params: Record<string, string> } = { params: {} };
jest.mock('expo-router', () => ({
  router: { navigate: jest.fn() },
  useLocalSearchParams: () => mockRoute.params,
  Redirect: ({ href }: { href: string }) => `to ${href}`,
}));
// The real module is spread in first, so isSecureAddress keeps its real behaviour while openUrl
// and PageView are replaced.
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  openUrl: jest.fn(async () => true),
  PageView: ({ url }: { url: string }) => `page ${url}`,
}));

const HELP = 'https://help.varantis.example';

// The link test compares the router's full call list, so calls must not pile up from one test to
// the next.
beforeEach(() => {
  jest.mocked(openUrl).mockClear();
  jest.mocked(router.navigate).mockClear();
});
afterEach(() => setSettingsForTests());

test.each([
  ['/nj/support', true],
  ['/support/chat', true],
  ['/nj/support/chat/?x=1#y', true],
  ['/nj/support/HOUSE-RULES', true],
  ['/support', false],
  ['/nj/support/chat/more', false],
  ['/nj/help/chat', false],
  ['/nj/support/House%20Rules', false],
  ['/nj/support/%ZZ', false],
  ['.evil.example/nj/support/chat', false],
  ['@evil.example/nj/support/chat', false],
])('the help page %s inside the app: %s', (path, allowed) => {
  expect(isAllowedWebViewUrl(HELP + path)).toBe(allowed);
});

test('a help site below a path, and other protocols', () => {
  // Host and path are those of an allowed page; the http scheme alone is enough to refuse it.
  expect(isAllowedWebViewUrl('http://help.varantis.example/nj/support/chat')).toBe(false);
  expect(isAllowedWebViewUrl('javascript:alert(1)')).toBe(false);
  // The base's trailing slash is dropped before the comparison, so /help/ works as /help.
  setSettingsForTests({ helpBaseUrl: `${HELP}/help/` });
  expect(isAllowedWebViewUrl(`${HELP}/help/nj/support/house-rules`)).toBe(true);
  expect(isAllowedWebViewUrl(`${HELP}/helpx/nj/support/house-rules`)).toBe(false);
});

// /other is not an allowed page but still loads, because it shares the help site's origin. The
// same site over http has another origin and goes outside.
test.each([
  [`${HELP}/nj/support/chat`, { action: 'load' }],
  [`${HELP}/other`, { action: 'load' }],
  ['http://help.varantis.example/nj/support/chat', { action: 'external' }],
  ['https://any.example/?deep_link_value=betslip', { action: 'navigate', to: '/betslip' }],
  ['derovivizarezaduzuv://deposit', { action: 'navigate', to: '/deposit' }],
  ['otherapp://deposit', { action: 'external' }],
  ['https://sportsbook.varantis.example/us/ms/bet/payments/pam-deposits', { action: 'cancel' }],
  ['https://sportsbook.varantis.example/us/ms/registration', { action: 'navigate', to: '/registration' }],
  ['https://sportsbook.varantis.example/us/ms/registration/x', { action: 'external' }],
  ['javascript:alert(1)', { action: 'external' }],
  ['not an address', { action: 'external' }],
])('a help page that leads to %s', (url, decision) => {
  expect(resolveWebViewNavigation(url)).toEqual(decision);
});

// Letter case in the host makes no difference, but the whole host must match:
// app.example.evil.example merely begins with the right name.
test.each([
  ['https://App.example/us/ms/registration', true],
  ['https://app.example.evil.example/us/ms/registration', false],
  ['https://evil.example/us/ms/registration', false],
  // The system opens these links of the main site in the app; a help page doesn't.
  ['https://main.example/sportsbook-and-casino/us/ms/registration', false],
])('only the app’s own host has its paths: %s', (url, isCandidate) => {
  setSettingsForTests({ sportsbookWebOrigin: 'https://app.example', mainWebOrigin: 'https://main.example' });
  expect(isAppDeeplinkCandidate(url)).toBe(isCandidate);
});

test('help links open inside the app or in the browser, where the app waits for the player', () => {
  // An empty address returns at once, so the router sees one call, from the next line.
  openSupportLink('');
  openSupportLink(`${HELP}/nj/support/chat`);
  expect(jest.mocked(router.navigate).mock.calls).toEqual([
    [`/web-view?url=${encodeURIComponent(`${HELP}/nj/support/chat`)}`],
  ]);
  expect(UpdatesManager.getReasonsToWait()).toEqual([]);
  // /nj/other is on the help site but fits no allowed shape, so it opens in the browser over the
  // app and adds the lock that getReasonsToWait then lists.
  openSupportLink(`${HELP}/nj/other`);
  expect(openUrl).toHaveBeenCalledWith(`${HELP}/nj/other`, { browser: 'in-app' });
  expect(UpdatesManager.getReasonsToWait()).toEqual(['footer-external-link']);
});

// The mocks of PageView and Redirect render plain text, which tells whether the route showed the
// page or turned it away.
test.each([
  [`${HELP}/nj/support/chat`, `page ${HELP}/nj/support/chat`],
  ['https://evil.example/nj/support/chat', 'to /account?path=support'],
  ['javascript:alert(1)', 'to /account?path=support'],
])('the route with the address %s', (url, shown) => {
  mockRoute.params = { url };
  render(<SupportWebViewRoute />);
  expect(JSON.stringify(screen.toJSON())).toContain(shown);
});
