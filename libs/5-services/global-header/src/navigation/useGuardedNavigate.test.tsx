/*
 * Drives the navigation lock against a mocked expo-router and reads the addresses that reached
 * navigate. Tests move mockPlace and rerender, run the stored focus effect by hand, or advance the
 * clock, for which Jest's fake timers must be on.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useGuardedNavigate } from './useGuardedNavigate';

/**
 * Jest lifts jest.mock above the other code and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockRouter = { navigate: jest.fn() };
const mockPlace = { pathname: '/', onFocus: () => {} };
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  usePathname: () => mockPlace.pathname,
  useFocusEffect: (effect: () => void) => {
    mockPlace.onFocus = effect;
  },
}));

const opened = () => mockRouter.navigate.mock.calls.map(([href]) => href);
const setUp = () => renderHook(useGuardedNavigate);

beforeEach(() => {
  mockPlace.pathname = '/';
  mockRouter.navigate.mockClear();
});

it('drops a second tap for half a second', () => {
  const { result } = setUp();
  result.current.guardedPush('/promos');
  // The lock lasts 500 ms: at 499 a tap is still dropped, one more millisecond frees it.
  jest.advanceTimersByTime(499);
  result.current.guardedPush('/promos');
  expect(opened()).toEqual(['/promos']);
  jest.advanceTimersByTime(1);
  result.current.guardedPush('/promos');
  expect(opened()).toEqual(['/promos', '/promos']);
});

it('is free again once the path changed or the screen is back', () => {
  const { result, rerender } = setUp();
  result.current.guardedPush('/promos');
  mockPlace.pathname = '/promos';
  rerender({});
  // The new path has freed the lock and this push takes it again. The pathname then stays the
  // same, so only the focus effect can let the next push through.
  result.current.guardedPush('/casino');
  act(() => mockPlace.onFocus());
  result.current.guardedPush('/');
  expect(opened()).toEqual(['/promos', '/casino', '/']);
});

it('lets a change of query on the same page pass, and keeps locks apart', () => {
  mockPlace.pathname = '/promos';
  const { result } = setUp();
  result.current.guardedPush('/casino');
  // Without its query this is the page that shows, so it passes the lock held by /casino but
  // doesn't release it: /sport is dropped.
  result.current.guardedPush('/promos?tab=games');
  result.current.guardedPush('/sport');
  setUp().result.current.guardedPush('/other');
  expect(opened()).toEqual(['/casino', '/promos?tab=games', '/other']);
});

it('stays locked after an action that failed, until the time is up', () => {
  const { result } = setUp();
  const failing = () => {
    throw new Error('no route');
  };
  // The lock and its timer are set before the action runs, so a throw leaves both in place.
  expect(() => result.current.guardedNavigate(failing)).toThrow('no route');
  result.current.guardedPush('/promos');
  expect(opened()).toEqual([]);
  jest.advanceTimersByTime(500);
  result.current.guardedPush('/promos');
  expect(opened()).toEqual(['/promos']);
});
