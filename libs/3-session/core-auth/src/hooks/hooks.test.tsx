/*
 * Runs the auth hooks and guards against the real service and state, with a mock adapter in place
 * of the platform and a mock router in place of navigation. The service and the state are shared
 * by the whole module, so each test starts from a reset and a fresh adapter. Tests then either log
 * in through the service or set the status directly, and check what the hooks return, what is
 * rendered or which calls went out.
 */
import { act, renderHook, screen, render } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Text } from 'react-native';
import type { AuthAdapter } from '../facade/adapter';
import { registerAuthAnalytics } from '../facade/analytics';
import { authService } from '../facade/authService';
import MockAuthAdapter from '../mock/MockAuthAdapter';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { usePamConnectionStatus, usePamSession } from '../push/usePamSession';
import { authState } from '../state/authState';
import { AuthStatus, Permission } from '../state/types';
import { setWalletBalances } from '../wallet/walletSync';
import { usePlayableCashBalanceInDollars, useUnavailableCashBalanceInDollars } from '../wallet/useBalances';
import { guardTarget } from './guardTarget';
import { RequiresAuthenticated, RequiresPermission } from './guards';
import { useAnalyticsIdentify } from './useAnalyticsIdentify';
import { useAuthGuard } from './useAuthGuard';
import { useLogin } from './useLogin';
import { useSetToken } from './useSetToken';
import { useUser } from './useUser';

/**
 * Read only when useLocalSearchParams runs, so a test can swap the params before it renders. The
 * "mock" prefix is what lets the hoisted jest.mock factory refer to it.
 */
const mockRoute = { params: {} as Record<string, string | string[]> };
jest.mock('expo-router', () => {
  const mockRouter = { replace: jest.fn(), canDismiss: () => false, dismissAll: jest.fn() };
  return {
    router: mockRouter,
    // The same object at every render: the effect in useAuthGuard depends on the router and would
    // run again if its identity changed.
    useRouter: () => mockRouter,
    usePathname: () => '/sport/7',
    useLocalSearchParams: () => mockRoute.params,
    useSegments: () => ['sport', '[id]'],
  };
});

const credentials = { username: 'a', password: 'b' };
/**
 * Wrapped in act so that the state changes of the login have reached the mounted hooks before the
 * next assertion.
 */
const logIn = () => act(async () => void (await authService.login(credentials)));

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation(() => undefined);
  // The service is one instance for all tests, so the former adapter has to go before a new one is
  // handed over.
  authService.reset();
  await authService.init(new MockAuthAdapter());
});

it('leads back to the guarded address, without parts of the path and older targets', () => {
  // Each entry meets a different rule: id is part of the path, redirectTo is an older target, m
  // repeats its key for each value, and none has no value to write.
  const params = { id: '7', tab: 'a b', redirectTo: '/x', m: ['1', '2'], none: undefined };
  expect(guardTarget('/sport/7', params, ['sport', '[id]'])).toBe('/sport/7?tab=a%20b&m=1&m=2');
});

it('sends a player to the login only once it is known that nobody is logged in', async () => {
  mockRoute.params = { tab: 'a b' };
  // While the status is loading, the player may still turn out to be logged in, so no redirect may
  // happen yet.
  authState.status.set(AuthStatus.LOADING);
  renderHook(useAuthGuard);
  expect(router.replace).not.toHaveBeenCalled();
  act(() => authState.status.set(AuthStatus.UNAUTHENTICATED));
  expect(router.replace).toHaveBeenCalledTimes(1);
  // Encoded twice: the space becomes %20 inside the target, and encoding the whole target turns
  // that percent sign into %25, hence %2520.
  expect(router.replace).toHaveBeenCalledWith('/login?redirectTo=%2Fsport%2F7%3Ftab%3Da%2520b');
});

it('shows single changes of the player record', async () => {
  const { result } = renderHook(() => ({
    ...useUser(),
    balance: usePlayableCashBalanceInDollars(),
    unavailable: useUnavailableCashBalanceInDollars(),
  }));
  // Without a user the balance is null rather than 0, so a screen can tell "unknown" from "empty".
  expect(result.current.unavailable).toBeNull();
  expect(result.current.hasPermission(Permission.PLACE_BET)).toBe(false);
  await logIn();
  const before = result.current.user;
  act(() => setWalletBalances({ playableCashBalanceInCents: 1999, unavailableCashBalanceInCents: 250 }));
  expect([result.current.balance, result.current.unavailable]).toEqual([19.99, 2.5]);
  // The balances are written into the existing record, yet the hook must hand out a new object, or
  // components that compare by identity would miss the change.
  expect(result.current.user).not.toBe(before);
  // One held permission out of the list is enough, while the empty list below grants nothing.
  expect(result.current.hasPermission([Permission.DEPOSIT, Permission.PLACE_BET])).toBe(true);
  expect(result.current.hasPermission([])).toBe(false);
});

it('follows the push stream: how it stands, and what it last said of the session', () => {
  const { result } = renderHook(() => [usePamConnectionStatus(), usePamSession()]);
  expect(result.current).toEqual(['disconnected', null]);
  // Only the last message is kept, and the hook passes it on whole, topic included.
  const session = { topic: 'PAM/v3/u/1/Session', message: { type: 'terminated' } };
  act(() => void pamDiffusionState.assign({ connectionStatus: 'connected', session }));
  expect(result.current).toEqual(['connected', session]);
});

it('guards what a player may not do, and waits until it is known who they are', async () => {
  const guard = (permissions: Permission) => (
    <RequiresPermission permissions={permissions} fallback={<Text>no</Text>} loadingFallback={<Text>wait</Text>}>
      <Text>yes</Text>
    </RequiresPermission>
  );
  authState.status.set(AuthStatus.LOADING);
  // WITHDRAW is a permission the mock player lacks, so "no" is expected both before and after the
  // login, for different reasons.
  const { rerender } = render(guard(Permission.WITHDRAW));
  expect(screen.getByText('wait')).toBeTruthy();
  act(() => authState.status.set(AuthStatus.UNAUTHENTICATED));
  expect(screen.getByText('no')).toBeTruthy();
  await logIn();
  expect(screen.getByText('no')).toBeTruthy();
  rerender(guard(Permission.PLACE_BET));
  expect(screen.getByText('yes')).toBeTruthy();

  // From here on, screen looks at this second tree, since it follows the latest render.
  render(
    <RequiresAuthenticated fallback={<Text>out</Text>}>
      <Text>in</Text>
    </RequiresAuthenticated>,
  );
  expect(screen.getByText('in')).toBeTruthy();
  await act(() => authService.logout());
  expect(screen.getByText('out')).toBeTruthy();
});

it('tells whether a session from elsewhere was adopted, and never fails', async () => {
  const { result } = renderHook(useSetToken);
  const adopt = async (token: string) => {
    let isAdopted: boolean | undefined;
    await act(async () => {
      isAdopted = await result.current.setToken(token, '42');
    });
    // Returned after act has finished, so that the error read next already belongs to this call.
    return isAdopted;
  };
  // The array is filled from left to right, so the error is read after the adoption has settled.
  // The second call also shows that a new run clears the former error.
  expect([await adopt(''), result.current.error]).toEqual([false, expect.any(Error)]);
  expect([await adopt('token'), result.current.error]).toEqual([true, null]);
  expect(authState.status.peek()).toBe(AuthStatus.AUTHENTICATED);
});

it('tells how a login ended and never fails', async () => {
  const { result } = renderHook(useLogin);
  let outcome: unknown;
  await act(async () => {
    // A password of blanks counts as missing. The failure must arrive twice: in the returned
    // outcome and in the hook's own error.
    outcome = await result.current.login({ username: 'a', password: ' ' });
  });
  expect(outcome).toMatchObject({ ok: false, error: { message: 'Password is required' } });
  expect(result.current).toMatchObject({ isLoading: false, error: { message: 'Password is required' } });
});

it('links the player to session replay once for each login, and nobody from the start as a guest', async () => {
  const logEvent = jest.fn();
  registerAuthAnalytics({ logEvent });
  renderHook(useAnalyticsIdentify);
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  await logIn();
  // A refresh brings the same globalId and so must not send a second link.
  await act(() => authService.refreshUser());
  await act(() => authService.logout());
  await logIn();
  // The same client also receives other auth events, such as the logout, so only the identity ones
  // are compared.
  const linked = logEvent.mock.calls.filter(([{ name }]) => name === 'fs:setIdentity');
  const player = { globalId: 'testuser', email: 'testuser@example.com' };
  const nobody = { globalId: null };
  expect(linked.map(([{ parameters }]) => parameters)).toEqual([nobody, player, nobody, player]);
});

it('logs out although the adapter stays silent', async () => {
  const adapter: AuthAdapter = new MockAuthAdapter();
  // A promise that never settles stands for a platform that doesn't answer.
  adapter.onLogout = () => new Promise(() => undefined);
  authService.reset();
  await authService.init(adapter);
  await logIn();
  // The expectation is attached before the clock moves; otherwise the rejection would come while
  // nothing handles it. It is awaited only after the timers have run.
  const logout = expect(authService.logout()).rejects.toThrow('Auth adapter onLogout timed out');
  await jest.advanceTimersByTimeAsync(5000);
  await logout;
  // The call rejects, but the local session must be gone all the same.
  expect(authState.status.peek()).toBe('unauthenticated');
});
