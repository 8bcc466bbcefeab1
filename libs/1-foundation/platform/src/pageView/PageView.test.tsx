/*
 * Renders the phone's `PageView` over a mocked web view that keeps the props it receives in
 * `given`. The tests then play the web view's part: they call those handlers with events and look
 * at the callbacks, the calls to `Linking.openURL` and the scripts collected. These records are
 * shared by all tests, so they are emptied before each one.
 */
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, Linking } from 'react-native';
import { PageView } from './PageView';
import { isWithin } from './pageRules';
import type { PageViewHandle, PageViewProps } from './types';

// Stands in for the phone's web view: keeps what it was given and the scripts it was told to run.
let given: Record<string, (event: unknown) => unknown>;
let mockViews = 0;
const scripts: string[] = [];
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: { ref: { current: unknown } }) => {
    given = props as typeof given;
    // The empty dependency list makes this count mounts, not renders, so a rise shows that
    // `PageView` gave its view a new key.
    jest.requireActual('react').useEffect(() => void (mockViews += 1), []);
    // Filled in during the render, so that `post` finds a view as soon as `show` returns.
    ref.current = { injectJavaScript: (script: string) => scripts.push(script), reload: () => {} };
    return null;
  },
}));

const show = async (props: Partial<PageViewProps>) => {
  const ref = createRef<PageViewHandle>();
  render(<PageView title="Cashier" ref={ref} {...props} />);
  return ref;
};
const message = (url: string, data: string) => ({ nativeEvent: { url, data } });

beforeEach(() => {
  given = {};
  mockViews = 0;
  scripts.length = 0;
  jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
});

test('hears the page and the allowed origins, nobody else', async () => {
  const onMessage = jest.fn();
  await show({ url: 'https://pay.example/start', onMessage, allowedOrigins: ['https://bank.example'] });
  given.onMessage?.(message('https://pay.example/next', 'page'));
  given.onMessage?.(message('https://bank.example/', 'bank'));
  given.onMessage?.(message('https://pay.example.evil.example/', 'forged'));
  // What stands before the "@" is a user name; the host of this address is evil.example.
  given.onMessage?.(message('https://pay.example@evil.example/', 'forged'));
  expect(onMessage.mock.calls.map(([heard]) => heard.data)).toEqual(['page', 'bank']);
});

test('a page that leads on to others is heard and spoken to where it has arrived', async () => {
  const onMessage = jest.fn();
  const ref = await show({ url: 'https://casino.example/launch', onMessage, allowedOrigins: 'any' });
  given.onMessage?.(message('https://studio.example/game', 'home'));
  expect(onMessage).toHaveBeenCalledWith({ data: 'home', origin: 'https://studio.example' });
  ref.current?.post('ready');
  const dispatchEvent = jest.fn();
  const arrived = { origin: 'https://studio.example' };
  // The script's globals are handed in as parameters, so it runs here as if in a document of the
  // origin given.
  new Function('location', 'window', 'MessageEvent', scripts[0]!)(arrived, { dispatchEvent }, class {});
  expect(dispatchEvent).toHaveBeenCalledTimes(1);
});

test("a frame inside a page's own is told from the app's other frames", () => {
  const app = {} as { parent: unknown };
  // In a browser the parent of the top window is that window itself, so a climb through the
  // parents has to end there.
  app.parent = app;
  const page = { parent: app };
  const inner = { parent: { parent: page } };
  expect([inner, page, { parent: app }, app, null].map((from) => isWithin(page as never, from as never))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

test('web pages move freely, the links of a text open outside, a filter decides alone', async () => {
  await show({ url: 'https://pay.example' });
  expect(given.onShouldStartLoadWithRequest?.({ url: 'https://bank.example' })).toBe(true);
  expect(given.onShouldStartLoadWithRequest?.({ url: 'tel:18005224700' })).toBe(false);

  await show({ html: '<p>Terms</p>' });
  expect(given.onShouldStartLoadWithRequest?.({ url: 'about:blank' })).toBe(true);
  expect(given.onShouldStartLoadWithRequest?.({ url: 'https://help.example' })).toBe(false);
  // `openUrl` calls `Linking.openURL` before it first waits, so both calls are on record although
  // `mayLoad` doesn't await it.
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['tel:18005224700'], ['https://help.example']]);

  await show({ url: 'https://pay.example', onNavigate: () => false });
  expect(given.onShouldStartLoadWithRequest?.({ url: 'https://bank.example' })).toBe(false);
  // Still the two calls from before: when `onNavigate` refuses an address, it isn't handed to the
  // system either.
  expect(Linking.openURL).toHaveBeenCalledTimes(2);
});

test('a new window opens in the page, unless the page is to stay where it is', async () => {
  await show({ url: 'https://cashier.example' });
  // On iOS a listener alone would send the payment's windows outside.
  expect(given.onOpenWindow).toBeUndefined();
  await show({ url: 'https://game.example', opensWindowsOutside: true });
  given.onOpenWindow?.({ nativeEvent: { targetUrl: 'https://studio.example/' } });
  expect(Linking.openURL).toHaveBeenCalledWith('https://studio.example/');
});

test('in a text from outside only the script of the app runs; a page that the app writes stays as it is', async () => {
  const viewport = '<meta name="viewport" content="width=device-width">';
  // Hard to find by a simple search for tags: a ">" inside a quoted value, a stray apostrophe in
  // an unquoted one, and a slash in front of the attribute's name.
  const refresh = `<META content="0;url=https://a.example/?x>y" alt=don't/HTTP-EQUIV=refresh>`;
  const html = `<!doctype html>${viewport}<script>steal()</script>${refresh}`;
  await show({ html, scriptBeforeLoad: 'measure("</script>")' });
  const text = String((given.source as unknown as { html: string }).html);
  const [, nonce, rest] =
    /^<!doctype html><meta http-equiv="Content-Security-Policy" content="[^"]*script-src 'nonce-([\w-]{36})'[^"]*">(.*)$/.exec(
      text,
    ) ?? [];
  // A plain "</script>" inside the string would end the element early. With the backslash the HTML
  // parser passes over it, while JavaScript still reads the same string.
  expect(rest).toContain(`<script nonce="${nonce}">measure("<\\/script>")</script>${viewport}`);
  // The attribute may remain under a name with "data-" in front, which browsers don't act on.
  expect(rest).not.toMatch(/(?<!data-)http-equiv/i);
  // For a text from outside this goes on to `openUrl`, which refuses the scheme "data", so nothing
  // opens at all.
  expect(given.onShouldStartLoadWithRequest?.({ url: 'data:text/html,<input type=password>' })).toBe(false);

  await show({ html, isOwnPage: true });
  expect(given.source).toEqual({ html });
});

test.each(['javascript:alert(1)', 'file:///data/secret', ''])('%p is never loaded', async (url) => {
  await show({ url });
  // `given` is still the empty object of `beforeEach`, which shows that the web view was never
  // rendered.
  expect(given).toEqual({});
});

test('a posted value reaches only a document of the page, and stays a value', async () => {
  const ref = await show({ url: 'https://pay.example/start' });
  ref.current?.post({ text: '</script><script>alert(1)' });
  const heard: unknown[] = [];
  const run = (origin: string) =>
    new Function('location', 'window', 'MessageEvent', scripts[0] ?? '')(
      { origin },
      { dispatchEvent: (event: unknown) => heard.push(event) },
      class {
        constructor(_name: string, init: object) {
          Object.assign(this, init);
        }
      },
    );
  // The wrong origin comes first: had it been heard, the list below would hold two entries.
  run('https://elsewhere.example');
  run('https://pay.example');
  expect(heard).toEqual([{ data: { text: '</script><script>alert(1)' }, origin: 'https://pay.example' }]);
  expect(scripts[0]).not.toContain('</script>');
});

test('a page that the phone has ended comes back with the player, one that ends by itself is given up', async () => {
  let tell: (state: string) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    tell = listener as typeof tell;
    return { remove: () => {} } as never;
  });
  // The listener reads `AppState.currentState` and not its argument, so the state has to be set
  // before it is told.
  const change = (state: string) => act(() => (Object.assign(AppState, { currentState: state }), tell(state)));
  const end = () => act(() => void given.onRenderProcessGone?.({}));
  const onError = jest.fn();
  await show({ url: 'https://casino.example/game', onError });
  change('background');
  end();
  // In the background the ended view stays; the new one waits for the change to "active".
  expect(mockViews).toBe(1);
  change('active');
  expect(mockViews).toBe(2);
  end();
  end();
  // In the foreground each end brings a new view at once, so the second and third end raise the
  // mounts from 2 to 4.
  expect([mockViews, onError.mock.calls.length]).toEqual([4, 0]);
  // The fourth end within a minute is more than `MOST_ENDS` allows: `onError` is called and no
  // view is mounted.
  end();
  expect([mockViews, onError.mock.calls.length]).toEqual([4, 1]);
});

test('a page that failed has not loaded, although Android says so', async () => {
  const [onLoad, onError] = [jest.fn(), jest.fn()];
  await show({ url: 'https://game.example', onLoad, onError });
  // One event serves both handlers: `onError` reads the description, `onHttpError` the status
  // code.
  const failure = { nativeEvent: { description: 'net::ERR_NAME_NOT_RESOLVED', statusCode: 503 } };
  // The first load is still waiting for its 50 ms when the error cancels it. In the second pair
  // the refusal is remembered and swallows the load that follows. That also clears the mark, so
  // the third load is reported: one load and two errors in all.
  for (const events of [['onLoad', 'onError'], ['onHttpError', 'onLoad'], ['onLoad']]) {
    for (const event of events) given[event]?.(failure);
    jest.advanceTimersByTime(1000);
  }
  expect([onLoad.mock.calls.length, onError.mock.calls.length]).toEqual([1, 2]);
});
