import type { BoardEntry, MyRank, RankDirection } from '../api/records';

/** By rank, those that were fetched. */
export type ScoresMap = Readonly<Record<number, BoardEntry>>;

/** So many ranks form the table of the best. */
export const TOP_RANKS = 10;
/** So long at most the news of another rank stays. */
export const RANK_ANIMATION_FALLBACK_MS = 5000;

export function mergeIntoScores(scores: ScoresMap, entries: readonly BoardEntry[]): ScoresMap {
  const merged: Record<number, BoardEntry> = { ...scores };
  for (const entry of entries) merged[entry.rank] = entry;
  return merged;
}

/** Whether rows in view have yet to be fetched. The list's first row has the rank `offset`. */
export function isRangeMissing(
  scores: ScoresMap,
  { start, end }: { start: number; end: number },
  offset: number,
): boolean {
  for (let rank = start + offset; rank <= end + offset; rank += 1) if (!scores[rank]) return true;
  return false;
}

export const toMyRank = (entry: BoardEntry): MyRank => ({ ...entry, inRange: true, index: entry.rank - 1 });

export function directionOf(oldRank: number | null, newRank: number): RankDirection {
  if (oldRank === null || oldRank === newRank) return 'none';
  return newRank < oldRank ? 'up' : 'down';
}

export const isMyRankEntry = (entry: BoardEntry | null | undefined, myRank: MyRank | null | undefined): boolean =>
  entry?.rank !== undefined && entry.rank === myRank?.rank;

/** Where the player's own row stands: in the table of the best, apart from it, or nowhere. */
export function resolveMyRankPlacement(myRank: MyRank | null): 'inTable' | 'pinned' | 'hidden' {
  if (!myRank) return 'hidden';
  return myRank.rank <= TOP_RANKS ? 'inTable' : 'pinned';
}

export function resolveMyRankRenderSlot(
  myRank: MyRank | null,
  isInScroll: boolean,
): 'none' | 'inScrollSticky' | 'pinnedBelowScroll' {
  if (resolveMyRankPlacement(myRank) !== 'pinned') return 'none';
  return isInScroll ? 'inScrollSticky' : 'pinnedBelowScroll';
}

/** What a row of the table of the best looks like. With `isInline` the player's row stands in its place. */
export function resolveUnifiedRowLayout(rank: number, rowCount: number, myRank: MyRank | null, isInline: boolean) {
  const ownRank = isInline && myRank && myRank.rank <= TOP_RANKS ? myRank.rank : null;
  const isMine = rank === ownRank;
  const isAfterMine = ownRank !== null && rank === ownRank + 1;
  return {
    isMine,
    // The podium is closed by a line of its own.
    showDividerAbove: rank >= 5 && !isMine && !isAfterMine,
    showClosingDivider: rank === rowCount && (!isInline || (!isMine && ownRank !== null)),
  };
}

/** "st" for 1 and 21, "th" for 11. */
export function ordinalSuffix(rank: number): string {
  const isTeen = Math.floor((rank % 100) / 10) === 1;
  return (!isTeen && ['th', 'st', 'nd', 'rd'][rank % 10]) || 'th';
}
