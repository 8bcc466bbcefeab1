/*
 * Tests the stream section, the availability hook and the box score as rendered, with a test
 * platform answering `fetch`. The mocks of native and shared modules read variables that
 * `beforeEach` resets. A test usually sets its rules or verdicts first, renders, and then moves
 * fake time with `pass`, which also lets requests settle. Player and widget events come in through
 * `post` or the captured video listeners, and the monitoring spies show what was reported.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { authService, PamAuthAdapter, sessionKeepalive } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { hydratePersistedJurisdiction, jurisdiction$ } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import type { ReactNode } from 'react';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import { EventDetailBoxScore } from '../scoreboard';
import { useStreamAvailability, type StreamMetadata } from '../streamAvailability';
import { LiveMediaSection } from '.';
import { extractGeniusFixtureId, resolveStreamType } from '../streamAvailability/providers';
import { getAvailableSegments } from './SegmentButtons';

/**
 * Jest hoists the `jest.mock` calls above these declarations and lets a factory refer to outer
 * variables only if their names start with `mock`. The mocks read them when called, not when
 * created, so each test sees the values set in `beforeEach`.
 */
let mockFlags: Record<string, boolean>;
let mockIsFocused: boolean;
let mockLocation: string;
let mockPlayerListeners: Record<string, (event: object) => void>;
const mockRunScript = jest.fn();

jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused, router: { navigate: jest.fn() } }));
jest.mock('@varantis/feature-flags', () => {
  const actual = jest.requireActual('@varantis/feature-flags');
  // A flag that a test leaves out keeps its actual value. Because of `??`, an explicit `false`
  // counts as set and is not replaced.
  return { ...actual, useFlag: (key: string) => ({ value: mockFlags[key] ?? actual.getFlag(key) }) };
});
jest.mock('@varantis/core-geolocation/store', () => ({ useGeoCompliance: () => ({ lastStableStatus: mockLocation }) }));
jest.mock('@varantis/sportsbook-shared/boxScore', () => ({ BoxScoreContainer: 'BoxScoreContainer' }));
jest.mock('expo-screen-capture', () => ({
  preventScreenCaptureAsync: async () => {},
  allowScreenCaptureAsync: async () => {},
}));
jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { DEFAULT: 0, PORTRAIT_UP: 3 },
  lockAsync: jest.fn(async () => {}),
}));
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  // Each call returns a new player object, but all of them write to the same listener record,
  // where the latest listener for a name wins. `remove` leaves the entry in place, so a test can
  // fire an event only through the last one registered.
  useVideoPlayer: (uri: string) => ({
    uri,
    addListener(name: string, listener: (event: object) => void) {
      mockPlayerListeners[name] = listener;
      return { remove() {} };
    },
  }),
}));
jest.mock('react-native-webview', () => ({
  // The ref is filled during render, as nothing native will do it, and offers `injectJavaScript`
  // alone. A web view rendered without a ref would throw here. React is required inside because a
  // factory may not use the file's imports.
  WebView: ({ ref, ...props }: { ref: { current: unknown } }) => {
    ref.current = { injectJavaScript: mockRunScript };
    return require('react').createElement('WebView', props);
  },
}));

// The first "Watch" compiles the players, which on an empty cache takes longer than a test may.
jest.setTimeout(60_000);

const BASKETBALL = { eventId: '1001', sportId: 'basketball', metadata: { streamProvider: 'GENIUS' } };
const FOOTBALL = { eventId: '1002', sportId: 'americanfootball', metadata: { streamProvider: 'GENIUS' } };
const SOCCER = { eventId: '1005', sportId: 'football', metadata: { streamProvider: 'BET_RADAR' } };
const TENNIS = { eventId: '1006', sportId: 'tennis', metadata: { streamProvider: 'IMG' } };
const TOKEN = '/hls/0';
const STREAM_ERROR = 'We are currently experiencing issues with the stream.';
const BET_ON_GAME = 'Place a bet on this game to watch video';

let platform: TestPlatform;
let reports: jest.SpyInstance[];

/** Lets the time pass, and the requests that it starts be answered. */
async function pass(ms = 0) {
  // The whole time passes before any answer is handled. A timer that is set only by an answer
  // therefore starts after these `ms`, and needs a further `pass` to fire.
  act(() => jest.advanceTimersByTime(ms));
  // One answer may render a component that sends the next request, so a single turn is not enough.
  // Each round waits for a real `setImmediate` and then runs the timers already due; advancing by
  // 0 keeps the clock at exactly `ms` later.
  for (let round = 0; round < 25; round += 1) {
    await act(async () => {
      await new Promise<void>((resolve) => setImmediate(resolve));
      jest.advanceTimersByTime(0);
    });
  }
}

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
/**
 * Looks through both spies and matches on the last argument, which carries the metric. The result
 * holds whole argument lists, so a caller can take the error from the first place.
 */
const reported = (metric: string) =>
  reports.flatMap((spy) => spy.mock.calls).filter((call) => call.at(-1).metric === metric);
const verdict = (rule: object) =>
  platform.fetch('http://sandbox/sandbox/video/verdict', { method: 'PUT', body: JSON.stringify(rule) });
const logIn = (name: string) =>
  act(async () => void (await authService.login({ username: `${name}@sandbox.test`, password: 'Sandbox1!' })));
/**
 * The mocked components render as plain string types, which is what makes this search by name
 * work. It gives `undefined` when nothing matches, and tests use that to show that a player is
 * gone.
 */
const host = (type: string) => screen.root?.findAll((node) => node.type === type)[0];
/**
 * Speaks as the page inside the web view: the message is JSON text and bears the URL of the view's
 * own source. A web view must be on screen, or this throws.
 */
const post = (message: object) =>
  act(() => {
    const { source, onMessage } = host('WebView')!.props;
    onMessage({ nativeEvent: { url: source.baseUrl, data: JSON.stringify(message) } });
  });

const section = (event: typeof BASKETBALL) => <LiveMediaSection {...event} eventName="A at B" started />;
async function press(name: string) {
  fireEvent.press(screen.getByText(name));
  await pass();
}
/**
 * Verdicts and rules have to be in place before this call, since both the first render and the
 * press on "Watch" may send requests.
 */
async function watch(event: typeof BASKETBALL) {
  render(section(event), { wrapper });
  await pass();
  await press('Watch');
}

// Connects the player scope to the same cache that `wrapper` provides, so queries the scope
// removes are gone for the rendered components too.
playerScope.connect({ removeQueries: (queryKey) => queryClient.removeQueries({ queryKey }) });

beforeEach(async () => {
  // `pass` waits on `setImmediate`; if that were faked as well, its promise would never resolve
  // and the test would hang.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  setSettingsForTests({
    dmaLocationUrl: 'http://sandbox/sites/live-player/location',
    imgStreamingApiRoot: 'http://sandbox/sites/live-video',
  });
  platform = createTestPlatform();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  // User events are only observed and still run, while `captureError` is replaced and does nothing
  // beyond recording its call.
  reports = [jest.spyOn(monitoring, 'captureUserEvent'), jest.spyOn(monitoring, 'captureError').mockReturnValue()];
  [mockFlags, mockIsFocused, mockLocation, mockPlayerListeners] = [{}, true, 'in-bounds', {}];
  mockRunScript.mockClear();
  // The cache logs every failed query as an `Error`. React's complaints are texts, and still fail the test.
  const failTest = jest.mocked(console.error).getMockImplementation()!;
  jest.mocked(console.error).mockImplementation((first, ...rest) => {
    if (typeof first === 'string') failTest(first, ...rest);
  });
  queryClient.clear();
  authService.reset();
  await hydratePersistedJurisdiction();
  // Set after the awaited hydration, so a persisted code cannot replace it.
  jurisdiction$.jurisdictionCode.set('ms');
  await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  // The store outlives a test, and a bet placed in the one before would otherwise still stand as
  // `placedSuccess`.
  placeWagerStore$.placementState.set('notPlacing');
});

describe('whether an event may be watched', () => {
  async function availability(metadata: StreamMetadata, sportId: string, eventId = FOOTBALL.eventId) {
    const { result } = renderHook(() => useStreamAvailability(metadata, eventId, sportId), { wrapper });
    await pass();
    return result.current;
  }

  // Each row gives metadata, sport, flags and the expected answer. The provider's spelling does
  // not matter: `X_Bet_Radar` passes and `X_BET_RADAR` is stopped by the Sportradar flag, even
  // with `geniusStreamingAvailable` set. That field counts as `true` or `'true'`, but not as `1`.
  // The NFL flag stops American football and leaves basketball alone.
  test.each<[StreamMetadata, string, Record<string, boolean>, boolean]>([
    [undefined, 'americanfootball', {}, false],
    [{ streamProvider: 'X_Bet_Radar', geniusStreamingAvailable: true }, 'football', {}, true],
    [
      { streamProvider: 'X_BET_RADAR', geniusStreamingAvailable: true },
      'football',
      { ff_sportradarStreaming: false },
      false,
    ],
    [{ streamProvider: 'IMG' }, 'americanfootball', { ff_sportradarStreaming: false }, true],
    [{ geniusStreamingAvailable: 'true' }, 'basketball', {}, true],
    [{ geniusStreamingAvailable: true }, 'basketball', { ff_enableNflGeniusLiveStream: false }, true],
    [{ geniusStreamingAvailable: 'false' }, 'basketball', {}, false],
    [{ geniusStreamingAvailable: 1 }, 'basketball', {}, false],
    [{ geniusStreamingAvailable: '', streamProvider: 7 }, 'basketball', {}, false],
    [{ streamProvider: 'genius' }, 'americanfootball', { ff_enableNflGeniusLiveStream: false }, false],
  ])('%j in %s with the flags %j: %s, without a request', async (metadata, sportId, flags, expected) => {
    mockFlags = flags;
    expect(await availability(metadata, sportId)).toBe(expected);
    expect([...platform.sent('/live-player/'), ...platform.sent('/scoreboards/')]).toEqual([]);
  });

  // Row 0 is event 1001, which has the wrong-area verdict, and row 1 is event 1002. Both start as
  // not offered, because an open question counts as a no; after the answers only row 1 turns true.
  // The ten hooks share one location request through the query cache.
  test('American football is offered once the area is cleared, and ten rows ask for the area once', async () => {
    await verdict({ eventId: '1001', verdict: 'wrong-area' });
    const rows = Array.from({ length: 10 }, (_, row) =>
      renderHook(() => useStreamAvailability(FOOTBALL.metadata, `${1001 + row}`, FOOTBALL.sportId), { wrapper }),
    );
    const offered = () => rows.slice(0, 2).map(({ result }) => result.current);
    expect(offered()).toEqual([false, false]);
    await pass();
    expect(offered()).toEqual([false, true]);
    expect(platform.sent('/live-player/location')).toHaveLength(1);
  });

  // The number is how many validation requests go out. An unusable location answer, whether a 500
  // or a body with just a region, ends the check before validation, so it is 0. In the last row
  // the location succeeds and the validation itself fails, so it is 1.
  test.each([
    [{ path: '/live-player/location', status: 200, body: { region: 'US' } }, 0],
    [{ path: '/live-player/location', status: 500 }, 0],
    [{ path: '/genius/dma/', status: 500 }, 1],
  ])('American football is not offered after %j', async (rule, validations) => {
    platform.rule(rule);
    expect(await availability(FOOTBALL.metadata, FOOTBALL.sportId)).toBe(false);
    expect(platform.sent('/genius/dma/')).toHaveLength(validations);
  });
});

// Every tag becomes a stream with the id `<tag>-id`. With provider `bet_radar`, id `m` and the
// tags `BET_RADAR` and `genius`, the fixture is `genius-id` and not `m`, since the mapping's own
// id counts only when its provider is Genius. In the second row that id is empty, so the tagged
// stream supplies `Genius-id`.
test.each([
  ['GENIUS', 'm', ['img'], 'genius', 'm', ['watchLive']],
  ['genius', '', ['img', 'Genius'], 'genius', 'Genius-id', ['watchLive']],
  ['bet_radar', 'm', ['BET_RADAR', 'genius'], 'betRadar', 'genius-id', ['watchLive', 'gameTracker']],
  ['BET_RADAR', 'm', ['other', 'genius'], null, 'genius-id', ['watchLive']],
  ['bet_radar', 'm', [], null, null, ['gameTracker']],
])('the mapping %s, "%s", %j has the type %s, the fixture %s and offers %j', (provider, id, tags, ...expected) => {
  const streams = tags.map((tag) => ({ provider: tag, id: `${tag}-id` }));
  expect([
    resolveStreamType(provider, streams),
    extractGeniusFixtureId(provider, id, streams),
    getAvailableSegments({ provider, id, streams }, true, 'basketball'),
  ]).toEqual(expected);
});

describe('watching', () => {
  // Goes through `placing` because the store may already hold `placedSuccess`; setting the same
  // value again would be no change and would not look like a new bet.
  const placeBet = () =>
    act(() => {
      placeWagerStore$.placementState.set('placing');
      placeWagerStore$.placementState.set('placedSuccess');
    });

  test.each([
    ['event-bet-required', BET_ON_GAME],
    ['bet-required', 'Place a bet to watch live'],
  ])('%s: the video starts four seconds after a new bet', async (gate, text) => {
    await verdict({ verdict: gate });
    await watch(BASKETBALL);
    expect(screen.getByText('Login to view the stream')).toBeTruthy();
    expect(platform.sent(TOKEN)).toHaveLength(0);

    // A success from before the login must not count as the new bet. The count of one token
    // request further down proves it: a retry set off by this line would have made it two.
    act(() => placeWagerStore$.placementState.set('placedSuccess'));
    await logIn('vera');
    await pass(5000);
    expect(screen.getByText(text)).toBeTruthy();

    await verdict({ verdict: 'allowed' });
    placeBet();
    expect(screen.getByRole('progressbar', { name: 'Loading stream' })).toBeTruthy();
    // The wait is 4000 ms: at 3999 only the first token request has been sent, and one more
    // millisecond brings the second.
    await pass(3999);
    expect(platform.sent(TOKEN)).toHaveLength(1);
    await pass(1);
    expect(platform.sent(TOKEN)).toHaveLength(2);

    expect(reported('livestream.player_started')).toHaveLength(0);
    expect(screen.getByRole('progressbar', { name: 'Loading stream' })).toBeTruthy();
    // Having a token and a web view is not yet playing. The spinner stays and nothing is reported
    // until the page itself says that the player started.
    post({ type: 'player_started' });
    expect(screen.queryByRole('progressbar')).toBeNull();
    // A minute is well beyond the 20 seconds after which a silent player is given up, so this
    // shows that the start message ended that wait.
    await pass(60_000);
    expect(host('WebView')).toBeDefined();
    expect(reported('livestream.player_started')).toHaveLength(1);
  });

  test('the next player gets a token of their own, and a late one of the last player is dropped', async () => {
    await verdict({ username: 'lisa@sandbox.test', verdict: 'event-bet-required' });
    await logIn('vera');
    await watch(BASKETBALL);
    expect(host('WebView')).toBeDefined();
    // `times: 1` holds back just the first player's reload. The second player's own request is
    // answered, and only then is the held one let go, so a late token that was still accepted
    // would bring the web view back.
    const held = platform.rule({ path: TOKEN, hold: true, times: 1 });
    post({ type: 'player_error' });
    await press('Reload');

    await logIn('lisa');
    await pass();
    platform.operator.controls.remove(held);
    await pass();
    expect(screen.getByText(BET_ON_GAME)).toBeTruthy();
    expect(host('WebView')).toBeUndefined();
  });

  // `arrange` runs before the stream is opened and `happen` after it; `reason` must be part of the
  // reported error's message. Rules with `times: 1` spoil a single request, which leaves "Reload"
  // a normal answer.
  test.each<[string, typeof BASKETBALL, () => unknown, () => unknown, string]>([
    [
      'a refusal without a body',
      BASKETBALL,
      () => platform.rule({ path: TOKEN, status: 502, times: 1 }),
      pass,
      'Stream token fetch failed: 502',
    ],
    [
      'a token request that hangs',
      BASKETBALL,
      () => platform.rule({ path: TOKEN, hold: true, times: 1 }),
      () => pass(15_000),
      '',
    ],
    [
      'a fixture without a stream',
      BASKETBALL,
      () => platform.rule({ path: '/provider/streaming/', status: 200, body: {}, times: 1 }),
      pass,
      'unknown',
    ],
    ['a player that stays silent', BASKETBALL, () => {}, () => pass(20_000), 'The stream did not start'],
    ['a player that fails', BASKETBALL, () => {}, () => post({ type: 'player_error' }), 'Genius player error'],
    [
      'no URL',
      SOCCER,
      () => platform.rule({ path: '/sportradar/', status: 200, body: {}, times: 1 }),
      pass,
      'Invalid url response',
    ],
    [
      'a refused token',
      TENNIS,
      () => platform.rule({ path: '/api/v2/', status: 401, times: 1 }),
      pass,
      'Stream fetch failed: 401',
    ],
    [
      'undecodable video',
      TENNIS,
      () => {},
      () => act(() => mockPlayerListeners.statusChange!({ status: 'error' })),
      'could not be played',
    ],
  ])('%s ends in one message and one report, and "Reload" plays', async (_, event, arrange, happen, reason) => {
    await logIn('vera');
    arrange();
    await watch(event);
    await happen();
    expect(screen.getByText(STREAM_ERROR)).toBeTruthy();

    await press('Reload');
    expect(host(event === BASKETBALL ? 'WebView' : 'VideoView')).toBeDefined();
    // Checked after the reload, so the one entry also shows that neither the failure nor the retry
    // was reported twice.
    expect(reported('livestream.player_error').map(([error]) => error.message)).toEqual([
      expect.stringContaining(reason),
    ]);
    // The address must be asked for with a second token. Repeating the request with the cached one
    // would send the refused token again.
    if (event === TENNIS) expect(platform.sent('/api/v2/').at(-1)?.query).toContain('auth=viewer-2&');
  });

  test('a refusal with an error status still tells its code', async () => {
    await logIn('vera');
    // The body is read in spite of the 403, and its code selects the message. A refusal without a
    // body, as in the 502 case above, ends in the general stream error.
    platform.rule({ path: TOKEN, status: 403, body: { errors: [{ code: 'BG-00002' }] } });
    await watch(BASKETBALL);
    expect(screen.getByText(BET_ON_GAME)).toBeTruthy();
  });

  test('American football plays although its mapping failed, but not for a player out of bounds', async () => {
    await logIn('vera');
    platform.rule({ path: '/scoreboards/americanfootball/', status: 404 });
    mockLocation = 'out-of-bounds';
    await watch(FOOTBALL);
    expect(screen.getByText('Invalid location')).toBeTruthy();
    expect(platform.sent(TOKEN)).toHaveLength(0);

    // Changing the variable renders nothing by itself. Closing and reopening the stream makes the
    // component read the new location.
    mockLocation = 'in-bounds';
    await press('Close Stream');
    await press('Watch');
    expect(host('WebView')).toBeDefined();
  });

  test('the session is kept alive while the video plays, and a covered page stops both', async () => {
    await logIn('vera');
    const ping = jest.spyOn(sessionKeepalive, 'ping').mockReturnValue();
    await watch(SOCCER);
    act(() => mockPlayerListeners.playingChange!({ isPlaying: true }));
    await pass(600_000);
    // The keepalive pings once when playing begins and then at each interval, so two calls in ten
    // minutes are the first ping and one repeat.
    expect(ping).toHaveBeenCalledTimes(2);
    expect(reported('livestream.player_started')).toHaveLength(1);

    mockIsFocused = false;
    // The mocked focus is read only during a render, and the fresh metadata object keeps a
    // memoised section from skipping this one. The invalidation that follows checks that renewed
    // queries do not bring a covered player back.
    screen.rerender(section({ ...SOCCER, metadata: { ...SOCCER.metadata } }));
    await act(() => queryClient.invalidateQueries({ queryKey: ['streaming'] }));
    await pass();
    await pass(600_000);
    expect(host('VideoView')).toBeUndefined();
    expect(ping).toHaveBeenCalledTimes(2);
  });

  test('full screen frees the orientation, ignores a bounce, and ends with the stream', async () => {
    await logIn('vera');
    await watch(BASKETBALL);
    const { DEFAULT, PORTRAIT_UP } = OrientationLock;
    const locks = () => jest.mocked(lockAsync).mock.calls.flat();
    // Each number is the pause after a toggle, so the toggles come at 0, 200, 600 and 1200 ms. The
    // one at 200 follows too closely and is dropped, which leaves three locks: free, portrait,
    // free. The player error then adds the last return to portrait.
    for (const ms of [200, 400, 600, 0]) {
      post({ type: 'fullscreen_toggle' });
      await pass(ms);
    }
    expect(locks()).toEqual([DEFAULT, PORTRAIT_UP, DEFAULT]);
    post({ type: 'player_error' });
    await press('Reload');
    expect(locks()).toEqual([DEFAULT, PORTRAIT_UP, DEFAULT, PORTRAIT_UP]);
  });
});

describe("the provider's widget", () => {
  // Hidden elements are included on purpose: a skeleton kept from screen readers would otherwise
  // not be found, and the checks for its absence would pass without proving anything.
  const skeleton = () => screen.queryByTestId('scoreboard-skeleton', { includeHiddenElements: true });
  const boxScore = () => host('BoxScoreContainer')?.props;
  function showScore(sportId: string, id: string, started = true, metadata?: StreamMetadata) {
    render(<EventDetailBoxScore event={{ id, sportId, name: 'A at B', started }} metadata={metadata} />, { wrapper });
  }

  test.each([
    ['tennis', '1006', true, { variant: 'vertical', height: undefined, disablePagination: true, hasLiveStream: false }],
    ['tennis', '1006', false, { variant: 'horizontal', height: 120, hasLiveStream: true }],
    ['icehockey', '1004', true, { variant: 'horizontal', disablePagination: false, hasLiveStream: false }],
    ['ufcmma', '1013', true, { disablePagination: true }],
    ['cricket', 'unknown', true, { height: 120 }],
  ])('stays away from %s %s (started: %s)', async (sportId, id, started, look) => {
    showScore(sportId, id, started, TENNIS.metadata);
    await pass();
    // Once the box score has had something to show, a later `false` must not hand its place to the
    // widget.
    act(() => void boxScore()!.onLoad(true));
    act(() => void boxScore()!.onLoad(false));
    expect(boxScore()).toMatchObject(look);
    expect(platform.sent('/scoreboards/')).toHaveLength(started ? 1 : 0);
  });

  test('takes over from a box score that has nothing to show, once loaded and measured', async () => {
    showScore('icehockey', '1004');
    await pass();
    act(() => void boxScore()!.onLoad(false));
    post({ type: 'loaded' });
    // A height of 0 is not a measurement, so the skeleton stays although the widget has loaded; 64
    // removes it.
    post({ type: 'resize', height: 0 });
    expect(skeleton()).not.toBeNull();
    post({ type: 'resize', height: 64 });
    expect(skeleton()).toBeNull();
    expect(mockRunScript.mock.calls).toEqual([[expect.stringContaining("SIR('changeTeamInvert', {'all': true});")]]);
  });

  test('stands for a sport without scores of its own, and stays hidden after an error', async () => {
    showScore('cricket', '1004');
    expect([boxScore(), host('WebView')]).toEqual([undefined, undefined]);
    await pass();
    // The first error is final. The `loaded` and `resize` after it neither reveal the widget nor
    // get reported, and the second error adds no report.
    for (const type of ['error', 'loaded', 'resize', 'error']) post({ type, message: 'No coverage', height: 64 });
    expect(skeleton()).not.toBeNull();
    expect(reported('sportradar_widget_error')).toHaveLength(1);
    expect(reported('sportradar_widget_loaded')).toHaveLength(0);
  });

  test('as a tracker, gives up when it stays silent and can be reloaded', async () => {
    render(section(SOCCER), { wrapper });
    await pass();
    await press('Game Tracker');
    await pass(20_000);
    await press('Reload');
    expect(host('WebView')?.props.source.html).toMatch(/"detailedScoreboard":"disable","momentum":"compact"/);
  });
});
