/*
 * Checks where the app's own code sends the player: home after a change of state, home with the
 * cashier over it, and out of pages that do not exist. The router is replaced by mocks that only
 * record calls, so the tests compare targets and do not draw a navigator. Path and login are plain
 * objects that a test changes before it renders again. The last test covers the delay of
 * `DeferredMount`.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { openDepositImperative } from '@varantis/cashier/open';
import { Text } from 'react-native';
import { DepositScreen } from '../entries/CashierScreens';
import { GameFallbackRoute } from '../entries/GameFallbackRoute';
import { NotFoundScreen } from '../entries/NotFoundScreen';
import { DeferredMount } from './DeferredMount';
import { useResetNavigationOnJurisdictionChange } from './useResetNavigationOnJurisdictionChange';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names start with "mock". The hooks read these objects when called, so a test changes their
 * fields and does not replace them.
 */
const mockRouter = { canDismiss: jest.fn(), dismissTo: jest.fn(), dismissAll: jest.fn(), replace: jest.fn() };
const mockPlace = { pathname: '/' };
/**
 * A container that is not ready would stop the reset before it reaches the router.
 */
const mockContainer = { isReady: () => true };
/**
 * Starts as loading, so that the cashier test first draws without a known player. `beforeEach`
 * does not set it back.
 */
const mockGuard = { isAuthenticated: false, isLoading: true };
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => mockRouter,
  usePathname: () => mockPlace.pathname,
  useNavigationContainerRef: () => mockContainer,
}));
jest.mock('@varantis/core-auth', () => ({
  ...jest.requireActual('@varantis/core-auth'),
  // A copy for each call, so a later change to `mockGuard` shows up only with the next render.
  useAuthGuard: () => ({ ...mockGuard }),
}));

jest.mock('@varantis/global-header', () => ({
  ...jest.requireActual('@varantis/global-header'),
  usePageHeaderConfig: jest.fn(),
}));
jest.mock('@varantis/cashier/open', () => ({ openDepositImperative: jest.fn() }));

beforeEach(() => {
  for (const call of Object.values(mockRouter)) call.mockReset();
  // `mockReset` also drops return values, so this has to come after the loop.
  mockRouter.canDismiss.mockReturnValue(true);
  mockPlace.pathname = '/';
});

describe('another state', () => {
  const follow = (code: string | null, isSuppressed = false) =>
    renderHook(
      ({ code, isSuppressed }: { code: string | null; isSuppressed: boolean }) =>
        useResetNavigationOnJurisdictionChange(code, isSuppressed),
      {
        initialProps: { code, isSuppressed },
      },
    );

  it('leads home, from modals too, and only when it is another one', () => {
    // The first code is only remembered. The same 'nj' again does nothing, and 'pa' then leads
    // home once.
    const { rerender } = follow('nj');
    rerender({ code: 'nj', isSuppressed: false });
    expect(mockRouter.dismissTo).not.toHaveBeenCalled();
    rerender({ code: 'pa', isSuppressed: false });
    expect(mockRouter.dismissTo.mock.calls).toEqual([['/(home)']]);
  });

  it.each([
    ['on a page of the registration', '/registration/address', false],
    ['on the login page, where the state is picked', '/login', false],
    ['while a link opens its own page', '/sport/12', true],
  ])('is used up %s: nothing moves then or later', (_when, pathname, isSuppressed) => {
    mockPlace.pathname = pathname;
    const { rerender } = follow('nj');
    // The hook stores 'pa' before it looks at the path or the suppression. In the last render the
    // code therefore equals the stored one, and the move to '/promos' triggers nothing.
    rerender({ code: 'pa', isSuppressed });
    mockPlace.pathname = '/promos';
    rerender({ code: 'pa', isSuppressed: false });
    expect(mockRouter.dismissTo).not.toHaveBeenCalled();
  });
});

it('opens the cashier over the home page, once, when the player is known', () => {
  const open = jest.mocked(openDepositImperative);
  const { rerender } = render(<DepositScreen />);
  expect(open).not.toHaveBeenCalled();
  Object.assign(mockGuard, { isAuthenticated: true, isLoading: false });
  rerender(<DepositScreen />);
  // A check of the session on return to the app passes through "loading" again.
  mockGuard.isLoading = true;
  rerender(<DepositScreen />);
  mockGuard.isLoading = false;
  rerender(<DepositScreen />);
  // Three renders after the login are drawn, one of them loading again, and the cashier still
  // opens once.
  expect(open.mock.calls).toEqual([['ACCOUNT']]);
  expect(mockRouter.dismissTo.mock.calls).toEqual([['/(home)']]);
});

it('leads from a page that is not there to one that is', () => {
  render(<NotFoundScreen />);
  expect(screen.getByLabelText('Page not found')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Go to home screen' }));
  expect(mockRouter.dismissTo.mock.calls).toEqual([['/(home)']]);

  render(<GameFallbackRoute />);
  fireEvent.press(screen.getByRole('button', { name: 'Navigate to casino lobby' }));
  expect(mockRouter.dismissAll).toHaveBeenCalledTimes(1);
  // With nothing left to dismiss, the same button has to replace the page with the lobby. The
  // first press must not have done so, as `replace` is expected once in all.
  mockRouter.canDismiss.mockReturnValue(false);
  fireEvent.press(screen.getByRole('button', { name: 'Navigate to casino lobby' }));
  expect(mockRouter.replace.mock.calls).toEqual([['/casino']]);
});

it('draws idle root components when the app is idle, and none that has gone by then', () => {
  const component = (
    <DeferredMount>
      <Text>Late</Text>
    </DeferredMount>
  );
  // This one goes before its timer has run. The second stays, and appears only once the pending
  // timers run.
  render(component).unmount();
  render(component);
  expect(screen.queryByText('Late')).toBeNull();
  act(() => void jest.runOnlyPendingTimers());
  expect(screen.getByText('Late')).toBeTruthy();
});
