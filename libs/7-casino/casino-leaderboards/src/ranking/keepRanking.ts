import type { KeyValueStorage } from '@varantis/storage';

import type { LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import type { MyRank, RankDirection, ScoresSnapshot } from '../api/records';
import { createNewestLoad } from '../shared/newestLoad';
import { rememberRank } from './lastRanks';
import { directionOf, isRangeMissing, mergeIntoScores, RANK_ANIMATION_FALLBACK_MS, toMyRank } from './rules';
import type { RankingStore, VisibleRange } from './store';

/** Ranks are fetched in pieces: a board may have thousands. */
export const FIRST_RANKS = 50;
/** So many rows beyond those in view are fetched with them. */
const MARGIN = 15;

export interface RankMove {
  oldRank: number | null;
  newRank: number;
  direction: RankDirection;
}

interface Options {
  service: LeaderboardsHttpV1V2Service;
  store: RankingStore;
  storage: KeyValueStorage;
  boardId: string;
  rankAnimationEnabled: boolean;
  rankOffset?: number;
  /** After each later answer. */
  onScores?: (snapshot: ScoresSnapshot) => void;
}

/** Keeps a store's ranking as far as somebody looks at it, and where the player stands in it. */
export function keepRanking(options: Options) {
  const { service, store, storage, boardId, rankAnimationEnabled, rankOffset = 1, onScores } = options;
  const ranks = createNewestLoad();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function endAnimation(): void {
    clearTimeout(timer);
    store.setShowRankAnimation(false);
  }

  function placePlayer(entry: NonNullable<ScoresSnapshot['currentScore']>): MyRank {
    const myRank = toMyRank(entry);
    store.setMyRank(myRank);
    return myRank;
  }

  function apply({ topScores, rangeScores, totalCount, currentScore }: ScoresSnapshot): void {
    const { [store.myRank$.peek()?.rank ?? 0]: _left, ...others } = store.scores$.peek();
    // The player has left the row where they were, and their own entry is newer than what else is at their rank.
    const known = currentScore ? others : store.scores$.peek();
    const own = currentScore ? [currentScore] : [];
    store.setScores(mergeIntoScores(known, [...topScores, ...rangeScores, ...own]));
    store.setTotalCount(totalCount);
    if (currentScore) placePlayer(currentScore);
  }

  function load({ start, end }: VisibleRange): void {
    const from = Math.max(1, start + rankOffset - MARGIN);
    void ranks.run(() => service.getScores(boardId, from, end + rankOffset + MARGIN), {
      done(snapshot) {
        apply(snapshot);
        onScores?.(snapshot);
      },
    });
  }

  return {
    apply,
    endAnimation,
    /** The rows in view anew. */
    refresh(): void {
      const range = store.visibleRange$.peek();
      load(range.end === 0 ? { start: 0, end: FIRST_RANKS - 1 } : range);
    },
    /** The player has come to other rows. */
    show(range: VisibleRange): void {
      store.setVisibleRange(range);
      if (isRangeMissing(store.scores$.peek(), range, rankOffset)) load(range);
    },
    /** Compares where the player stands with where they last saw themselves. */
    async findMove(playerId: string): Promise<RankMove | undefined> {
      const newRank = store.myRank$.peek()?.rank;
      if (newRank === undefined) return undefined;
      const oldRank = await rememberRank(storage, { playerId, boardId, rank: newRank });
      return { oldRank, newRank, direction: directionOf(oldRank, newRank) };
    },
    showMove({ oldRank, direction }: RankMove): void {
      store.setPreviousRank(oldRank);
      store.setRankChange(direction);
      clearTimeout(timer);
      store.setShowRankAnimation(rankAnimationEnabled && direction !== 'none');
      timer = setTimeout(endAnimation, RANK_ANIMATION_FALLBACK_MS);
    },
    forgetPlayer(): void {
      endAnimation();
      store.setMyRank(null);
      store.setDisplayName(null);
      store.setPreviousRank(null);
      store.setRankChange('none');
    },
    stop(): void {
      ranks.cancel();
      clearTimeout(timer);
    },
  };
}
