/*
 * Drives the hook through new ranks, passing time and remounts, to check which move it tells and
 * for how long.
 */
import { act, renderHook } from '@testing-library/react-native';
import { playerScope } from '@varantis/platform';

import { useRankMove } from './useRankMove';

it('tells a move for a while, and each new one for as long', () => {
  const { result, rerender } = renderHook(({ rank }: { rank?: number }) => useRankMove('12', rank), {
    initialProps: {} as { rank?: number },
  });
  const after = (ms: number, rank?: number) => {
    act(() => jest.advanceTimersByTime(ms));
    if (rank) rerender({ rank });
    return result.current;
  };
  // The move to 61 starts its own 5000 ms, so 'down' is still told 4000 ms later and gone after
  // 1000 more.
  expect([after(0, 87), after(0, 60), after(4000, 61), after(4000), after(1000)]).toEqual([
    undefined,
    'up',
    'down',
    'down',
    undefined,
  ]);
});

it('tells a move since the last visit, but not since that of another player', () => {
  const visit = (rank: number) => {
    const { result, unmount } = renderHook(() => useRankMove('14', rank));
    unmount();
    return result.current;
  };
  const moves = [visit(40), visit(25), visit(25)];
  // Without this change, 3 after 25 would be told as 'up'.
  playerScope.change();
  expect([...moves, visit(3)]).toEqual([undefined, 'up', undefined, undefined]);
});
