import { useEffect, useState } from 'react';

export type RankMove = 'up' | 'down';

const NEWS_MS = 5000;

/** Which way the player has just moved on a board, for as long as that is news. */
export function useRankMove(rank: number | undefined): RankMove | undefined {
  const [last, setLast] = useState<{ rank?: number; move?: RankMove }>({ rank });
  if (rank !== last.rank) {
    // The first rank is no move.
    const move = rank && last.rank ? (rank < last.rank ? 'up' : 'down') : undefined;
    setLast({ rank, move });
  }
  useEffect(() => {
    if (!last.move) return undefined;
    const timer = setTimeout(() => setLast({ rank: last.rank }), NEWS_MS);
    return () => clearTimeout(timer);
  }, [last]);
  return last.move;
}
