/*
 * Checks the free games' link reading, sender check, message handling and metric names, mostly as
 * tables of cases. The same list of senders runs against both isGameOrigin and the script injected
 * on phones, which holds the two separate implementations to one rule. Message cases run through
 * the phone and the web strategy side by side.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { monitoring } from '@varantis/core-monitoring';
import { getGameLaunchMetricName } from './gameAddress';
import { low6GameMessageStrategy, low6GameMessageStrategyWeb, WORLD_CUP_COMPETITION_ID } from './gameMessages';
import { isGameOrigin, postMessageShim } from './gameOrigin';
import { readGameLink } from './gameRoutes';

// The sender check and the script read the vendor's origin from the settings at each call, so it
// must be set before every case.
beforeEach(() => setSettingsForTests({ freeGamesOrigin: 'https://games.example' }));
afterEach(() => setSettingsForTests());

// The encoded address decodes to "/promos/daily_swing" and yields "daily_swing". "%E0%A4%A" is a
// broken escape, so it is kept as it stands, and "/promos/" alone names no game even with a known
// provider.
it.each([
  [{ slug_url: 'any_game', game_provider: 'LOW6' }, 'any_game', true],
  [{ slug_url: 'any_game', game_provider: 'other' }, 'any_game', false],
  [{ slug_url: 'any_game' }, 'any_game', false],
  [{ slug_url: 'spin_to_win' }, 'spin_to_win', true],
  [{ slug_url: '%2Fpromos%2Fdaily_swing' }, 'daily_swing', true],
  [{ slug_url: '/promos/', game_provider: 'low_6' }, '', false],
  [{ slug_url: '%E0%A4%A', game_provider: 'low_6' }, '%E0%A4%A', true],
  [{}, '', false],
])('%j opens "%s": %s', (link, slugUrl, isValid) => expect(readGameLink(link)).toEqual({ slugUrl, isValid }));

/**
 * Subdomains and other ports pass, but plain http doesn't. The two "evil" hosts show why a bare
 * suffix or prefix match isn't enough: a dot has to precede the domain, and the host has to end
 * with it.
 */
const SENDERS: [string, boolean][] = [
  ['https://games.example', true],
  ['https://eu.games.example:8443', true],
  ['http://games.example', false],
  ['https://evilgames.example', false],
  ['https://games.example.evil.example', false],
  ['null', false],
  ['', false],
];

it.each(SENDERS)('hears %s: %s', (origin, isHeard) => {
  expect(isGameOrigin(origin)).toBe(isHeard);

  const posted: string[] = [];
  let listener = (_event: object): void => {};
  // Stands in for the page's window: it collects what is posted to the app and keeps the handler
  // that the script registers.
  const page = {
    ReactNativeWebView: { postMessage: (text: string) => posted.push(text) },
    addEventListener: (_name: string, heard: typeof listener) => (listener = heard),
  };
  // Naming the parameter "window" makes the script use the stub instead of a global.
  new Function('window', postMessageShim())(page);
  listener({ origin, data: { type: 'CloseGame' } });
  listener({ origin, data: 'text' });
  // An object reaches the app as JSON and a text unchanged, without added quotes.
  expect(posted).toEqual(isHeard ? ['{"type":"CloseGame"}', 'text'] : []);
});

const add = JSON.stringify({ type: 'AddToSlip', payload: { selectionIds: ['a', 'b'] } });
/**
 * URLSearchParams writes the comma between the ids as %2C.
 */
const slip = 'go /(modal)/betslip?selectionIds=a%2Cb';
const worldCup = `go /(home)/sport/football?competitionId=${WORLD_CUP_COMPETITION_ID}`;

// The web column starts with "close" in every row, even for a type that nobody handles. The order
// of the steps counts too: closing comes before going elsewhere.
it.each<[message: string, phone: string[], web: string[]]>([
  [add, [slip], ['close', slip]],
  ['{"type":"AddToSlip"}', ['go /(modal)/betslip?selectionIds='], ['close', 'go /(modal)/betslip?selectionIds=']],
  ['{"type":"Navigate"}', [worldCup], ['close', worldCup]],
  ['{"type":"CloseGame"}', ['close'], ['close']],
  ['{"type":"Other"}', [], ['close']],
])('acts on %s', (data, phone, web) => {
  const run = (act: typeof low6GameMessageStrategy) => {
    const steps: string[] = [];
    act({ data, router: { dismiss: () => steps.push('close'), navigate: (href) => steps.push(`go ${href}`) } });
    return steps;
  };
  expect(run(low6GameMessageStrategy)).toEqual(phone);
  expect(run(low6GameMessageStrategyWeb)).toEqual(web);
});

// The first fails in JSON.parse, the other three in the schema, as none of them has a type. Both
// kinds of failure end in the same report.
it.each(['no json', '{}', '7', 'null'])('reports the message %s, and does nothing', (data) => {
  const captureError = jest.spyOn(monitoring, 'captureError').mockReturnValue();
  // One mock serves as dismiss and navigate, so a single expectation rules out both.
  const navigate = jest.fn();
  low6GameMessageStrategy({ data, router: { dismiss: navigate, navigate } });
  expect(navigate).not.toHaveBeenCalled();
  expect(captureError).toHaveBeenCalledWith(expect.any(Error), expect.objectContaining({ context: data }));
  captureError.mockRestore();
});

it('names the launch of a game by its slug', () => {
  expect(['spin_to_win', '', undefined].map(getGameLaunchMetricName)).toEqual([
    'FreeToPlay:SpinToWin',
    'FreeToPlay:LaunchGame',
    'FreeToPlay:LaunchGame',
  ]);
});
