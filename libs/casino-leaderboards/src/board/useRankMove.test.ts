import { act, renderHook } from '@testing-library/react-native';

import { useRankMove } from './useRankMove';

it('tells a move for a while, and each new one for as long', () => {
  const { result, rerender } = renderHook(({ rank }: { rank?: number }) => useRankMove(rank), {
    initialProps: {} as { rank?: number },
  });
  const after = (ms: number, rank?: number) => {
    act(() => jest.advanceTimersByTime(ms));
    if (rank) rerender({ rank });
    return result.current;
  };
  expect([after(0, 87), after(0, 60), after(4000, 61), after(4000), after(1000)]).toEqual([
    undefined,
    'up',
    'down',
    'down',
    undefined,
  ]);
});
