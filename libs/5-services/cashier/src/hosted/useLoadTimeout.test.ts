/*
 * Checks that a timeout reached for one page is gone in the renders for the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLoadTimeout } from './useLoadTimeout';

it('begins anew with the next page after one that never loaded', () => {
  const seen: boolean[] = [];
  const { rerender } = renderHook(
    ({ enabled }: { enabled: boolean }) => seen.push(useLoadTimeout({ enabled }).isTimedOut),
    { initialProps: { enabled: true } },
  );
  act(() => void jest.advanceTimersByTime(20_000));
  expect(seen.at(-1)).toBe(true);
  rerender({ enabled: false });
  // Emptied so that only renders after re-enabling count; even one passing stale true would fail.
  seen.length = 0;
  rerender({ enabled: true });
  expect(seen).not.toContain(true);
});
