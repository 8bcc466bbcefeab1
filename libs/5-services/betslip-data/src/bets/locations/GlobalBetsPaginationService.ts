import type { GlobalBetStats } from '../records/bet';

const PAGE_SIZE = 10;

/** Chosen instead of one universe: the online bets, or the retail ones, of all of them. */
export const SPECIAL_UNIVERSES = { ALL: 'all', RETAIL: 'retail' } as const;

function referencesOf({ universes }: GlobalBetStats, selection: string) {
  const entries = Object.values(universes ?? {});
  if (selection === SPECIAL_UNIVERSES.ALL) return entries.flatMap(({ sportsbookBets }) => sportsbookBets ?? []);
  if (selection === SPECIAL_UNIVERSES.RETAIL) return entries.flatMap(({ retailBets }) => retailBets ?? []);
  return universes?.[selection]?.sportsbookBets ?? [];
}

/** Cuts the ids of the player's bets into the pages that are asked for. */
export const GlobalBetsPaginationService = {
  /** Newest first. One whose time can't be read comes last: it's the player's money all the same. */
  extractAndSortBetIds(statistics: GlobalBetStats | null | undefined, selection: string): string[] {
    return referencesOf(statistics ?? {}, selection)
      .flatMap(({ betId, placedAt }) => (betId ? { betId, at: Date.parse(placedAt ?? '') || 0 } : []))
      .sort((one, other) => other.at - one.at)
      .map(({ betId }) => betId);
  },
  /** `pageIndex` counts from 0. */
  getPageOfBetIds: (ids: readonly string[], pageIndex: number): string[] =>
    ids.slice(pageIndex * PAGE_SIZE, (pageIndex + 1) * PAGE_SIZE),
  hasNextPage: (ids: readonly string[], pageIndex: number): boolean => (pageIndex + 1) * PAGE_SIZE < ids.length,
  getTotalPages: (ids: readonly string[]): number => Math.ceil(ids.length / PAGE_SIZE),
};
