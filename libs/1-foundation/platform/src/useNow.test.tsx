/*
 * Drives the hook with fake timers past its end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useNow } from './useNow';

it('ticks until the end and then rests', () => {
  jest.setSystemTime(0);
  const { result } = renderHook(() => useNow(1000, 2500));
  act(() => jest.advanceTimersByTime(2000));
  expect(result.current).toBe(2000);
  // 2000 is still below 2500, so one more tick comes, at 3000, and that one clears the interval.
  act(() => jest.advanceTimersByTime(1000));
  act(() => jest.advanceTimersByTime(5000));
  expect(result.current).toBe(3000);
  expect(jest.getTimerCount()).toBe(0);
});
