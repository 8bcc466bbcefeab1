/*
 * Runs `useSync` under a pause context to show that a live `home` replaces the prop, while `away`,
 * which the store does not hold, keeps its prop value.
 */
import { act, renderHook } from '@testing-library/react-native';
import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { observable } from '@varantis/state';
import type { ReactNode } from 'react';
import { useSync } from './useSync';

it('lays live values over the props and rests while the screen is paused', () => {
  const isPaused$ = observable(false);
  const score$ = observable<{ home?: number; away?: number }>({ home: 1 });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SyncPauseContext.Provider value={isPaused$}>{children}</SyncPauseContext.Provider>
  );
  const { result } = renderHook(() => useSync({ home: 0, away: 0, sync: score$ }), { wrapper });
  expect(result.current).toMatchObject({ home: 1, away: 0 });

  act(() => isPaused$.set(true));
  // The store now holds 2, but the paused hook goes on returning its held fields; ending the pause
  // makes it read the store again.
  act(() => score$.home.set(2));
  expect(result.current.home).toBe(1);
  act(() => isPaused$.set(false));
  expect(result.current.home).toBe(2);
});
