/*
 * Renders the handler with made-up route parameters and checks whether it redirects or shows the
 * page for unknown addresses. The router is a mock, so a redirect is seen as a call of dismissTo;
 * its calls and the jurisdiction are reset before each test.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { getCurrentJurisdiction, resetJurisdictionForTests } from '@varantis/core-jurisdiction';
import { router } from 'expo-router';
import { UnmatchedRouteHandler } from './UnmatchedRouteHandler';
import { useRegionUrlRedirect } from './useRegionUrlRedirect';

/**
 * Jest lifts the mock factory above the imports and lets it use outer variables only if their
 * names begin with "mock".
 */
const mockRoute: { params: object } = { params: {} };
jest.mock('expo-router', () => ({
  router: { dismissTo: jest.fn() },
  useLocalSearchParams: () => mockRoute.params,
  // Runs the effect during render, so a redirect has been recorded by the time render returns.
  useFocusEffect: (effect: () => void) => effect(),
  Stack: { Screen: () => null },
}));

beforeEach(() => {
  jest.mocked(router.dismissTo).mockClear();
  resetJurisdictionForTests();
});

// The empty segment in the last row stands for a double slash, which must not survive at the start
// of the route.
test.each([
  [undefined, '/'],
  [['us', 'ms', 'bet', 'odds', 'nba'], '/sport/basketball'],
  [['us', 'ms', 'bet', 'nowhere'], '/nowhere'],
  [['promos', 'leaderboard'], '/promos/leaderboards'],
  [['us', 'ms', 'bet', '', 'evil.example'], '/evil.example'],
])('%j goes to %s', (unmatched, route) => {
  mockRoute.params = { unmatched };
  render(<UnmatchedRouteHandler />);
  expect(router.dismissTo).toHaveBeenCalledWith(route);
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('ms');
});

test('an address that has a screen is never moved for its region', () => {
  mockRoute.params = { country: 'us', state: 'nj' };
  expect(renderHook(useRegionUrlRedirect).result.current).toBeUndefined();
});

// The second one is mapped to its own address: without a screen it would be redirected for ever.
test.each([[['nowhere']], [['casino', 'game', '7']]])('%j has no screen', (unmatched) => {
  mockRoute.params = { unmatched };
  render(<UnmatchedRouteHandler />);
  // Has to come before the press, which calls dismissTo itself.
  expect(router.dismissTo).not.toHaveBeenCalled();
  expect(screen.getByRole('header')).toHaveTextContent('Page Not Found');
  fireEvent.press(screen.getByLabelText('Go to home screen'));
  expect(router.dismissTo).toHaveBeenCalledWith('/');
});
