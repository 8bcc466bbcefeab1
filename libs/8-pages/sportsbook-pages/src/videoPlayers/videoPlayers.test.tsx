/*
 * Tests the generated page and its relay, the filter on messages, the limited saving of positions,
 * the release of screen protection and the retry after a failed render. The page's scripts are run
 * in a Node context with a small window object, so escaping is checked by its effect. The timed
 * tests move jest's fake timers by hand.
 */
import { runInNewContext } from 'node:vm';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { Text } from 'react-native';
import { geniusPage } from './geniusPage';
import { GeniusPlayer } from './GeniusPlayer';
import { useVideoCache } from './playbackHooks';
import { useScreenProtection } from './useScreenProtection';
import { VideoErrorBoundary } from './VideoErrorBoundary';

// Jest lifts these mocks above the imports, so `useScreenProtection`, which requires the package
// as it loads, already gets the mock.
jest.mock('expo-screen-capture', () => ({ preventScreenCaptureAsync: jest.fn(), allowScreenCaptureAsync: jest.fn() }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

describe("the live player's page", () => {
  /** Runs the page's scripts, cut where a browser would cut them, and tells it that the widget is ready. */
  async function open(tokenData: string | undefined, start = jest.fn()) {
    const posted: { type: string; data?: { message?: string } }[] = [];
    const listeners: ((event: object) => void)[] = [];
    const window = {
      addEventListener: (_: string, listener: (event: object) => void) => listeners.push(listener),
      ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text)) },
    };
    const page = geniusPage('https://player.test', '1', 'f', { tokenData });
    // The lazy match ends a script at the first closing tag, so a token that wasn't escaped would
    // cut the relay short. The loader's script has an empty body and does nothing here.
    for (const [, script] of page.matchAll(/<script[^>]*>(.*?)<\/script/gis)) {
      runInNewContext(script!, { window, GeniusLivePlayer: { player: { start } } });
    }
    for (const listener of listeners) listener({ detail: { type: 'player_ready' } });
    // Advancing by zero lets the promise of `start` settle, so that its result is posted before
    // the list is read.
    await jest.advanceTimersByTimeAsync(0);
    // An error shows as its message and any other post as its type, so one list of strings checks
    // both order and outcome.
    return posted.map(({ type, data }) => data?.message ?? type);
  }

  test('a token reaches the widget as it is, whatever it holds', async () => {
    // These pieces could end a script element, a string or a template literal early if they were
    // written in raw.
    const token = { key: `</script><script>throw 1</script><!-- '"\\ \u2028 \${x}` };
    const start = jest.fn();
    expect(await open(JSON.stringify(token), start)).toEqual(['player_ready', 'player_started']);
    expect(start.mock.calls).toEqual([[token]]);
  });

  // No token means no relay, so nothing is posted. An empty token and one with `ErrorMessage` are
  // refused before `start`, broken JSON fails in parsing, and only the last token gets as far as
  // the widget's own failure.
  test.each([
    [undefined, []],
    ['{}', ['player_ready', 'Empty or error token data']],
    ['{"ErrorMessage":"No"}', ['player_ready', 'Empty or error token data']],
    ['{', ['player_ready', expect.stringContaining('JSON')]],
    ['{"key":1}', ['player_ready', 'No licence']],
  ])('the token %s and a widget that fails give %j', async (tokenData, messages) => {
    expect(await open(tokenData, jest.fn().mockRejectedValue(new Error('No licence')))).toEqual(messages);
  });

  // `uat` is in GeniusPlayer's production list, so it expects the production origin, while `cert`
  // gets the other.
  test.each([
    ['uat', 'https://player.video.example'],
    ['cert', 'https://player.uat.video.example'],
  ] as const)('in "%s" it comes from %s, its ids are encoded, and only it is heard', (runtimeEnv, origin) => {
    setSettingsForTests({ runtimeEnv });
    const heard = jest.fn();
    render(<GeniusPlayer customerId="1" fixtureId={'"><b>&x='} onGeniusMessage={heard} />);
    const { source, onMessage } = screen.root.find((node) => (node.type as string) === 'WebView').props;
    expect(source.html).toContain(`"${origin}/widgetLoader?customerId=1&amp;fixtureId=%22%3E%3Cb%3E%26x%3D&amp;`);

    // One message comes from another site, one from the page but unreadable, and one from the page
    // with a slash after its base URL. Only the last may get through, so that slash must not count
    // as a difference.
    onMessage({ nativeEvent: { url: 'https://advert.test/', data: '{"type":"forged"}' } });
    onMessage({ nativeEvent: { url: source.baseUrl, data: 'not JSON' } });
    onMessage({ nativeEvent: { url: `${source.baseUrl}/`, data: '{"type":"own"}' } });
    expect(heard.mock.calls).toEqual([[{ type: 'own' }]]);
  });
});

test('the first position is saved at once, then the latest of each second', () => {
  const { result } = renderHook(useVideoCache);
  // The calls come at 0, 300, 600, 900 and 1200 ms. 100 is saved at once, 400 and 700 are replaced
  // while they wait, and 1000 is saved at 1000 ms. 1300 would wait until 2000, so at 1500 the
  // saved value is still 1000.
  const saved = [100, 400, 700, 1000, 1300].map((position) => {
    act(() => result.current.savePosition(position));
    act(() => jest.advanceTimersByTime(300));
    return result.current.savedPosition;
  });
  expect(saved).toEqual([100, 100, 100, 1000, 1000]);
});

test('protection that is granted after its player has gone is given back', async () => {
  let grant = () => {};
  // The promise stays open until `grant` is called, which leaves room to unmount while the request
  // is under way.
  jest.mocked(preventScreenCaptureAsync).mockReturnValue(new Promise((resolve) => (grant = resolve)));
  renderHook(() => useScreenProtection()).unmount();
  await jest.advanceTimersByTimeAsync(0);
  // The release is chained to the request, so it must not have happened yet.
  expect(allowScreenCaptureAsync).not.toHaveBeenCalled();
  grant();
  await jest.advanceTimersByTimeAsync(0);
  // The key given back must be the one that was asked for, since the block is held by key.
  expect(allowScreenCaptureAsync).toHaveBeenCalledWith(jest.mocked(preventScreenCaptureAsync).mock.calls[0]![0]);
});

test('a player that fails to draw can be tried again', () => {
  // React logs errors that a boundary catches; this keeps the expected ones out of the test's
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const codec = { isMissing: true };
  function Player() {
    if (codec.isMissing) throw new Error('No codec');
    return <Text>Playing</Text>;
  }
  render(
    <VideoErrorBoundary>
      <Player />
    </VideoErrorBoundary>,
  );
  // The first retry draws the player again while the codec is still missing, so the boundary must
  // catch a second error and return to its message.
  fireEvent.press(screen.getByText('Try Again'));
  expect(screen.getByText('Video failed to load')).toBeTruthy();
  codec.isMissing = false;
  fireEvent.press(screen.getByText('Try Again'));
  expect(screen.getByText('Playing')).toBeTruthy();
});
