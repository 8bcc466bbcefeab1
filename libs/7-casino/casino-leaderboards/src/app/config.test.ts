import { createRouterLeaderboardsNavigationService } from '../navigation';
import { deriveLeaderboardBasePath } from '../board/basePath';
import { computeTimer } from '../board/timer';
import * as casinoApp from './casinoAppConfig';

const mockRouter = { navigate: jest.fn(), replace: jest.fn(), dismissTo: jest.fn() };
// Jest lifts this call above the imports, when `mockRouter` has no value yet. The getter puts off
// reading it until a test navigates.
jest.mock('expo-router', () => ({
  get router() {
    return mockRouter;
  },
}));

it('leads where a host wants, and by default to the casino', () => {
  const visited = (
    act: (service: ReturnType<typeof createRouterLeaderboardsNavigationService>) => void,
    options = {},
  ) => {
    // Forgets earlier visits, so the text holds only what this act did.
    jest.clearAllMocks();
    act(createRouterLeaderboardsNavigationService(options));
    const calls = Object.entries(mockRouter).flatMap(([name, { mock }]) =>
      mock.calls.map(([path]) => `${name} ${path}`),
    );
    return calls.join(', ');
  };
  expect(visited((to) => to.navigateToBoard('12', 'competition'))).toBe('navigate /casino/leaderboard/12');
  expect(visited((to) => to.navigateToBoard('12', 'completed'))).toBe('navigate /casino/leaderboard/12/completed');
  // A variant that isn't known leads to the details page.
  expect(visited((to) => to.navigateToBoard('12', 'else'))).toBe('navigate /casino/leaderboard/12/details');
  expect(visited((to) => to.navigateToHowToPlay('a b'))).toBe('navigate /promos/casino/promo/static/a%20b');
  expect(visited((to) => to.navigateToGame('a b'))).toBe('navigate /casino/game/a b');
  expect(visited((to) => to.redirectUnauthorized())).toBe('replace /promos');
  // The casino app's own routes, in place of the defaults tested above.
  const casino = {
    unwindToTabs: true,
    casinoRoute: casinoApp.casinoLeaderboardsCasinoRoute,
    collectionRoute: casinoApp.casinoLeaderboardsCollectionRoute,
    gameRoute: casinoApp.casinoLeaderboardsGameRoute,
  };
  // With `unwindToTabs` the casino and its collections are reached by dismissTo, while a game is
  // still opened by navigate.
  expect(visited((to) => to.navigateToCasino(), casino)).toBe('dismissTo /');
  expect(visited((to) => to.navigateToCollection('slots & more'), casino)).toBe(
    'dismissTo /(tabs)/(casino)/category/slots%20%26%20more',
  );
  expect(visited((to) => to.navigateToGame('a/b'), casino)).toBe('navigate /casino/game/a%2Fb');
});

it('names the second brand’s boards in Michigan', () => {
  const resolve = casinoApp.resolveLeaderboardsJurisdictionForBrand;
  // Both brand and state have to match: the same brand in `nj`, or another one in `mi`, keeps its
  // code.
  expect([resolve('Quenmark', 'mi'), resolve('Quenmark', 'nj'), resolve('Other', 'mi')]).toEqual(['qmkmi', 'nj', 'mi']);
});

// The base is what stands before the board's id. With nothing before it, or no id in the path, the
// promos' address is used.
it.each([
  ['/promos/leaderboard/7/details', '/promos/leaderboard'],
  ['/casino/leaderboard/7', '/casino/leaderboard'],
  ['/7', '/promos/leaderboard'],
  ['/elsewhere', '/promos/leaderboard'],
])('at %s the pages of boards stand under %s', (path, base) => {
  expect(deriveLeaderboardBasePath(path, '7')).toBe(base);
});

const HOUR = 3_600_000;
// Units are rounded down: 20 days are 2 weeks and 6 days, so `2w left`. The flag turns at one day:
// exactly 24 hours isn't soon yet, a minute less is.
it.each([
  [20 * 24 * HOUR, '2w left', false],
  [7 * 24 * HOUR, '1w left', false],
  [6 * 24 * HOUR + 23 * HOUR, '6d left', false],
  [24 * HOUR, '1d left', false],
  [24 * HOUR - 60_000, '23h left', true],
  [59 * 60_000, '59m left', true],
  [45_000, '<1m left', true],
])('%p ms before its end a board says: %s', (left, timer, isElapsedSoon) => {
  const now = 1_800_000_000_000;
  // With the clock held still, the time left is exactly the row's number and can't slip below a
  // limit during the test.
  jest.setSystemTime(now);
  const at = (ms: number) => new Date(now + ms).toISOString();
  expect(computeTimer(at(-HOUR), at(left))).toEqual({ timer, isElapsedSoon });
});
