import { playerScope } from '@varantis/platform';
import { useEffect, useState } from 'react';

export type RankMove = 'up' | 'down';

const NEWS_MS = 5000;

/** Where the player stood when they last looked, by board: they may have played since, or the board has ended. */
const lastSeen = new Map<string, number>();
playerScope.register({ name: 'ranks on leaderboards', reset: () => lastSeen.clear() });

/** Which way the player has moved on a board since they last saw it, for as long as that is news. */
export function useRankMove(boardId: string, rank: number | undefined): RankMove | undefined {
  const [last, setLast] = useState<{ rank?: number; move?: RankMove }>(() => ({ rank: lastSeen.get(boardId) }));
  if (rank !== undefined && rank !== last.rank) {
    // The first rank is no move.
    const move = last.rank === undefined ? undefined : rank < last.rank ? 'up' : 'down';
    setLast({ rank, move });
  }
  useEffect(() => {
    if (rank !== undefined) lastSeen.set(boardId, rank);
  }, [boardId, rank]);
  useEffect(() => {
    if (!last.move) return undefined;
    const timer = setTimeout(() => setLast({ rank: last.rank }), NEWS_MS);
    return () => clearTimeout(timer);
  }, [last]);
  return last.move;
}
