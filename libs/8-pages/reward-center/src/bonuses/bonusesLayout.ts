/*
 * Holds the rules of the bonuses page as pure functions: which filters are offered, which tiles
 * pass the active one, and which layout follows. The page calls them in that order, passing the
 * filtered tiles on to the layout.
 */
import type { BonusTileEntry } from '@varantis/reward-center-data/bonuses';

const bonusFilterItems = [
  { id: 'all', label: 'All' },
  { id: 'sportsbook', label: 'Sports' },
  { id: 'casino', label: 'Casino' },
] as const;

export function computeVisibleFilters({
  isCasinoOnlyApp,
  isCasinoEnabled,
}: {
  isCasinoOnlyApp: boolean;
  isCasinoEnabled: boolean;
}) {
  // In a casino-only app a casino filter would equal 'all', so both verticals are hidden.
  const isShown = { all: true, sportsbook: !isCasinoOnlyApp, casino: !isCasinoOnlyApp && isCasinoEnabled };
  return bonusFilterItems.filter(({ id }) => isShown[id]);
}

interface TileFilter {
  tiles: readonly BonusTileEntry[];
  activeFilter: string;
  canRedeemCredits: boolean;
}

export function buildFilteredTiles({ tiles, activeFilter, canRedeemCredits }: TileFilter): BonusTileEntry[] {
  const passes = (tile: BonusTileEntry) =>
    activeFilter === 'all' ||
    (tile.type === 'bonus' && tile.vertical === activeFilter) ||
    (tile.type === 'pick-and-win' && activeFilter === 'casino');
  // Added after the filter, so that credits show under any filter and stand last.
  const credits = { type: 'reward-credits', id: 'reward-credits' } as const;
  return [...tiles.filter(passes), ...(canRedeemCredits ? [credits] : [])];
}

export function resolveBonusesLayout({
  filteredTiles,
  canRedeemCredits,
  isCasinoOnlyApp,
}: {
  filteredTiles: readonly BonusTileEntry[];
  canRedeemCredits: boolean;
  isCasinoOnlyApp: boolean;
}): 'empty' | 'grid' | 'banner-empty' {
  // Credits and placeholders do not count as content here, or a lone credits tile would prevent
  // the banner.
  if (filteredTiles.some(({ type }) => type === 'bonus' || type === 'pick-and-win')) return 'grid';
  if (!canRedeemCredits) return 'empty';
  return isCasinoOnlyApp ? 'grid' : 'banner-empty';
}
