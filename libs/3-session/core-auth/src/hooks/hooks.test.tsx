import { act, renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { AuthAdapter } from '../facade/adapter';
import { registerAuthAnalytics } from '../facade/analytics';
import { authService } from '../facade/authService';
import MockAuthAdapter from '../mock/MockAuthAdapter';
import { authState } from '../state/authState';
import { AuthStatus, Permission } from '../state/types';
import { setWalletBalances } from '../wallet/walletSync';
import { usePlayableCashBalanceInDollars } from '../wallet/useBalances';
import { guardTarget } from './guardTarget';
import { useAnalyticsIdentify } from './useAnalyticsIdentify';
import { useAuthGuard } from './useAuthGuard';
import { useLogin } from './useLogin';
import { useUser } from './useUser';

const mockRoute = { params: {} as Record<string, string | string[]> };
jest.mock('expo-router', () => {
  const mockRouter = { replace: jest.fn(), canDismiss: () => false, dismissAll: jest.fn() };
  return {
    router: mockRouter,
    useRouter: () => mockRouter,
    usePathname: () => '/sport/7',
    useLocalSearchParams: () => mockRoute.params,
    useSegments: () => ['sport', '[id]'],
  };
});

const credentials = { username: 'a', password: 'b' };
const logIn = () => act(async () => void (await authService.login(credentials)));

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation(() => undefined);
  authService.reset();
  await authService.init(new MockAuthAdapter());
});

it('leads back to the guarded address, without parts of the path and older targets', () => {
  const params = { id: '7', tab: 'a b', redirectTo: '/x', m: ['1', '2'], none: undefined };
  expect(guardTarget('/sport/7', params, ['sport', '[id]'])).toBe('/sport/7?tab=a%20b&m=1&m=2');
});

it('sends a player to the login only once it is known that nobody is logged in', async () => {
  mockRoute.params = { tab: 'a b' };
  authState.status.set(AuthStatus.LOADING);
  renderHook(useAuthGuard);
  expect(router.replace).not.toHaveBeenCalled();
  act(() => authState.status.set(AuthStatus.UNAUTHENTICATED));
  expect(router.replace).toHaveBeenCalledTimes(1);
  expect(router.replace).toHaveBeenCalledWith('/login?redirectTo=%2Fsport%2F7%3Ftab%3Da%2520b');
});

it('shows single changes of the player record', async () => {
  const { result } = renderHook(() => ({ ...useUser(), balance: usePlayableCashBalanceInDollars() }));
  expect(result.current.hasPermission(Permission.PLACE_BET)).toBe(false);
  await logIn();
  const before = result.current.user;
  act(() => setWalletBalances({ playableCashBalanceInCents: 1999 }));
  expect(result.current.balance).toBe(19.99);
  expect(result.current.user).not.toBe(before);
  expect(result.current.hasPermission([Permission.DEPOSIT, Permission.PLACE_BET])).toBe(true);
  expect(result.current.hasPermission([])).toBe(false);
});

it('tells how a login ended and never fails', async () => {
  const { result } = renderHook(useLogin);
  let outcome: unknown;
  await act(async () => {
    outcome = await result.current.login({ username: 'a', password: ' ' });
  });
  expect(outcome).toMatchObject({ ok: false, error: { message: 'Password is required' } });
  expect(result.current).toMatchObject({ isLoading: false, error: { message: 'Password is required' } });
});

it('links the player to session replay once for each login', async () => {
  const logEvent = jest.fn();
  registerAuthAnalytics({ logEvent });
  renderHook(useAnalyticsIdentify);
  await logIn();
  await act(() => authService.refreshUser());
  await act(() => authService.logout());
  await logIn();
  const linked = logEvent.mock.calls.filter(([{ name }]) => name === 'fs:setIdentity');
  expect(linked).toHaveLength(2);
  expect(linked[0]).toEqual([
    { name: 'fs:setIdentity', parameters: { globalId: 'testuser', email: 'testuser@example.com' } },
  ]);
});

it('logs out although the adapter stays silent', async () => {
  const adapter: AuthAdapter = new MockAuthAdapter();
  adapter.onLogout = () => new Promise(() => undefined);
  authService.reset();
  await authService.init(adapter);
  await logIn();
  const logout = expect(authService.logout()).rejects.toThrow('Auth adapter onLogout timed out');
  await jest.advanceTimersByTimeAsync(5000);
  await logout;
  expect(authState.status.peek()).toBe('unauthenticated');
});
