/*
 * Checks that useSync lays live values over props, holds them during a pause, and subscribes only
 * for a component that mounts.
 */
import { act, renderHook, renderHookAsync } from '@testing-library/react-native';
import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { observable, whileObserved } from '@varantis/state';
import { Suspense, use, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSync } from './useSync';

it('lays live values over the props and rests while the screen is paused', () => {
  const isPaused$ = observable(false);
  // The store has no value for away, so the prop's 0 stays while home changes from 0 to 1.
  const score$ = observable<{ home?: number; away?: number }>({ home: 1 });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SyncPauseContext.Provider value={isPaused$}>{children}</SyncPauseContext.Provider>
  );
  const { result } = renderHook(() => useSync({ home: 0, away: 0, sync: score$ }), { wrapper });
  expect(result.current).toMatchObject({ home: 1, away: 0 });

  act(() => isPaused$.set(true));
  // Set during the pause, the 2 must stay unseen until the pause ends, when the store is read
  // afresh.
  act(() => score$.home.set(2));
  expect(result.current.home).toBe(1);
  act(() => isPaused$.set(false));
  expect(result.current.home).toBe(2);
});

it('subscribes nothing for a render that is thrown away', async () => {
  const score$ = observable({ home: 1 });
  const subscribe = jest.fn(() => () => {});
  whileObserved(score$, subscribe);
  // A promise that never settles keeps the component suspended, so its render is never committed
  // and its effects never run.
  const never = new Promise(() => {});
  const useNeverShown = () => [useSync({ sync: score$ }), use(never)];
  await renderHookAsync(useNeverShown, {
    wrapper: (props: { children: ReactNode }) => <Suspense {...props} fallback={<View />} />,
  });
  jest.runAllTicks();
  expect(subscribe).not.toHaveBeenCalled();
});
