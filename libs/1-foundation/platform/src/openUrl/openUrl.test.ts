/*
 * Follows addresses through `openUrl` to one of two ends: the mocked browser view, or a spy on
 * `Linking.openURL`. Each case checks the end that was reached and mostly also that the other
 * stayed untouched.
 */
import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';
import { openUrl, registerWebOrigin, resolveUrl } from './openUrl';

jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(async () => ({ type: 'opened' })),
  // No preferred browser is named, so `openInApp` falls back to the first entry of this list.
  getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['browser.example'] }),
}));

const inApp = jest.mocked(WebBrowser.openBrowserAsync);
let system: jest.SpyInstance;

beforeEach(() => {
  inApp.mockClear();
  // The last test makes this spy reject; the reset and the new resolved value keep that from
  // reaching other tests.
  system = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  // The slash at the end is deliberate: it has to be dropped, so that "/odds/nfl" is joined with a
  // single one.
  registerWebOrigin(() => 'https://web.example/');
});

test.each([
  ['https://help.example/nj', 'https://help.example/nj'],
  ['/odds/nfl', 'https://web.example/odds/nfl'],
  ['//other.example/x', 'https://other.example/x'],
])('%s opens in the browser view', async (address, opened) => {
  expect(resolveUrl(address)).toBe(opened);
  expect(await openUrl(address)).toBe(true);
  // `browserPackage` is passed as undefined here, which this matcher takes as equal to an absent
  // key.
  expect(inApp).toHaveBeenCalledWith(opened, {});
  expect(system).not.toHaveBeenCalled();
});

test('a page of our own site can be kept from coming back to the app', async () => {
  await openUrl('/retail', { browser: 'in-app' });
  expect(inApp).toHaveBeenCalledWith('https://web.example/retail', { browserPackage: 'browser.example' });
});

test.each(['tel:1-800-522-4700', 'TEL:18005224700', 'sms:53342', 'mailto:help@example.com', 'otherapp://pay'])(
  '%s goes to the system',
  async (address) => {
    expect(await openUrl(address)).toBe(true);
    expect(system).toHaveBeenCalledWith(address);
    expect(inApp).not.toHaveBeenCalled();
  },
);

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,x',
  'blob:https://a/b',
  '',
  null,
])('%p opens nothing', async (address) => {
  expect(await openUrl(address)).toBe(false);
  // Asking for the system's browser must not get round the refusal, which is decided before the
  // option is read.
  expect(await openUrl(address, { browser: 'system' })).toBe(false);
  expect(inApp).not.toHaveBeenCalled();
  expect(system).not.toHaveBeenCalled();
});

test('the system browser can be asked for, and a device that opens nothing gives false', async () => {
  system.mockRejectedValue(new Error('No Activity found'));
  expect(await openUrl('https://help.example', { browser: 'system' })).toBe(false);
  expect(inApp).not.toHaveBeenCalled();
});
