import { logEvent } from '@varantis/core-analytics';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { createMessageReceiver } from './usePostMessage';
import { createBridgeScript } from './bridgeScript';
import { composeNuveiUrl } from './nuveiApiService';
import { buildNuveiCashierUrl, parseNuveiCashierUrl, resolveNuveiBrand } from './nuveiUrls';

// `logEvent` is a mock so that the bridge test can read the names of the reported events from its
// calls.
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));

// `WY` finds theme 239266 although the table's key is in lower case; `nj` has no theme there, so
// its query stays empty. The last row fixes the order of the keys, with the return link at the end
// and not encoded.
it.each([
  [{ disablePayPal: true, regionCode: 'WY' }, '?themeId=239266'],
  [{ disablePayPal: true, regionCode: 'nj' }, ''],
  [{ isNative: true }, '?isNative=true'],
  [
    { isNative: true, appScheme: 'app', theme: 'dark', vrnCashierFallback: true },
    '?isNative=true&uiTheme=dark&vrnCashierFallback=true&appReturnLink=app://checkout/nuvei/oauth_return&nativeAppFlow=true',
  ],
] as const)('asks for the page with %j', (params, query) => {
  const path = buildNuveiCashierUrl({
    regionCode: 'ms',
    accountId: 'P',
    universe: 'U',
    exclusivePath: 'deposit',
    ...params,
  });
  expect(path).toBe(`/payments/v1/U/P/cashier-urls/deposit${query}`);
  // The region is taken out before the comparison, since the parser can't give it back. The empty
  // default covers the rows that name none.
  const { regionCode: _unsent, ...sent } = { regionCode: '', ...params };
  if (query && !('disablePayPal' in sent)) expect(parseNuveiCashierUrl(path)).toMatchObject(sent);
});

it.each([
  ['varantis-orlenza-online', 'vog'],
  ['quenmark-online-casino', 'qmk'],
  ['varantis-sportsbook', ''],
] as const)('the page wears the brand of %s: "%s"', (edition, brand) => {
  setSettingsForTests({ edition });
  expect(resolveNuveiBrand()).toBe(brand);
  setSettingsForTests();
});

it('opens no page whose address runs in the app', () => {
  // The same valid parameters serve both addresses, so the null can only come from the
  // `javascript:` scheme.
  const paramsBase64 = btoa('a=1&b=2');
  expect(composeNuveiUrl({ url: 'https://x.example/c', paramsBase64 })).toBe('https://x.example/c?a=1&b=2');
  expect(composeNuveiUrl({ url: 'javascript:alert(1)//', paramsBase64 })).toBeNull();
});

/** A page with the bridge in it, in place of a phone's web view. */
function openPage(onMessage: (text: string) => void) {
  const listeners: ((event: object) => void)[] = [];
  const location = { origin: 'https://cashier.example' };
  const page: Record<string, unknown> = {
    ReactNativeWebView: { postMessage: onMessage },
    addEventListener: (_type: string, listener: (event: object) => void) => listeners.push(listener),
    open: jest.fn(),
  };
  const deliver = (event: object) => listeners.forEach((listener) => listener(event));
  // As in a browser, a post comes back as an event whose source is the page. The bridge has to
  // skip that event, having told the app at the post itself, or each message would count twice. It
  // is set before the script runs, because the bridge wraps the function that it finds.
  page.postMessage = (data: unknown) => deliver({ data, source: page, origin: location.origin });
  // oxlint-disable-next-line no-new-func
  new Function('window', 'location', createBridgeScript())(page, location);
  // Read after the script has run, so `post` and `open` are the bridge's wrappers.
  return { post: page.postMessage as (data: unknown) => void, open: page.open as (link: string) => void, deliver };
}

it('hears each message of the page once, and no frame of another origin inside it', () => {
  const onClose = jest.fn();
  const onOpenInBrowser = jest.fn();
  const receive = createMessageReceiver();
  const page = openPage((text) => receive(text, { onClose, onOpenInBrowser }));
  page.post({ action: 'analytics', payload: { action: 'made_deposit', amount: 25 } });
  page.post({ action: 'close' });
  expect(jest.mocked(logEvent).mock.calls.map(([{ name }]) => name)).toEqual(['deposit_success']);
  expect(onClose).toHaveBeenCalledTimes(1);

  // Goes to the listener directly, past the wrapped `postMessage`. Neither its source nor its
  // origin is the page's, so the count of closes stays at one.
  page.deliver({ data: '{"action":"close" }', source: {}, origin: 'https://ads.example' });
  expect(onClose).toHaveBeenCalledTimes(1);
  // The bridge hands a link over only if its host, or a domain above it, is in the settings' list;
  // other links go to the page's own `open`.
  page.open('https://pay.interac.example/x');
  expect(onOpenInBrowser).toHaveBeenCalledWith('https://pay.interac.example/x');
});

it.each([
  ['show_trx history', 'onShowTransactionHistory'],
  ['Close_Popup', undefined],
  ['closepopup', 'onClose'],
  ['toString', undefined],
])('takes a click on "%s" for %s', (intent, expected) => {
  const called: string[] = [];
  const note = (name: string) => () => called.push(name);
  createMessageReceiver()(JSON.stringify({ action: 'analytics', payload: { action: 'user_click', intent } }), {
    onClose: note('onClose'),
    actionIntentCallbacks: { onShowTransactionHistory: note('onShowTransactionHistory') },
  });
  expect(called).toEqual(expected ? [expected] : []);
});

it.each([
  ['attempted_first_deposit', ['DEPOSIT']],
  ['attempted_deposit', []],
  ['attempted_withdraw', ['WITHDRAWAL']],
])('checks the location on %s: %j', (action, checks) => {
  const onGeoComplianceCheck = jest.fn();
  // The receiver takes an object as well as JSON text.
  createMessageReceiver()({ action: 'analytics', payload: { action } }, { onGeoComplianceCheck });
  expect(onGeoComplianceCheck.mock.calls.flat()).toEqual(checks);
});
