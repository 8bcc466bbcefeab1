/*
 * Shows the full page of bonuses: filter pills above, and below them a grid, skeletons, an error
 * notice or an empty state. Entries from useMyBonuses pass through buildFilteredTiles, and
 * resolveBonusesLayout then decides whether there is enough for a grid. The chosen filter lives in
 * the shared rewardCenter$ state, so other screens can set it before they navigate here. Data is
 * asked for anew on a return to the page, on a pull and on a retry.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoFlag } from '@varantis/feature-flags';
import {
  BONUS_TILE_GAP,
  BONUS_TILE_HEIGHT,
  BONUS_TILE_WIDTH,
  type BonusTileEntry,
  invalidateSportsbookBonuses,
  refetchBonuses,
} from '@varantis/reward-center-data/bonuses';
import { rewardCenter$, setActivePromotionFilter, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { PageSection } from '@varantis/sportsbook-shared/pageSections';
import { useValue } from '@varantis/state';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { RefreshControl, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';
import { PillFilter } from '../tab/PillFilter';
import { BonusesEmptyState, type PromotionsVertical } from './BonusesEmptyState';
import { renderBonusItem } from './BonusEntryTile';
import { buildFilteredTiles, computeVisibleFilters, resolveBonusesLayout } from './bonusesLayout';
import { RewardCreditsBanner } from './RewardCreditsBanner';
import { BonusTileWidth } from './tiles';
import { SOME_BONUSES_MISSING, useMyBonuses } from './useMyBonuses';

/** On a narrow phone the grid reaches into the page's margin, and its two columns stand closer. */
const GRID = '-mx-xs flex-row flex-wrap justify-center min-[384px]:mx-0 min-[1094px]:justify-start';

/** Between two tiles, and beside them. */
const LEAST_GAP = 8;

/**
 * Works out columns, gap and tile width so that at least two tiles fit side by side. The first
 * width is a guess from the window; `measure` replaces it once the grid has been laid out.
 */
function useGrid() {
  const room = useWindowDimensions().width - 2 * LEAST_GAP;
  // In a window 360 wide, `room` is 344 and half of what the middle gap leaves is 168, so a tile
  // gets 168 or its usual width, whichever is less.
  const tileWidth = Math.min(BONUS_TILE_WIDTH, Math.floor((room - LEAST_GAP) / 2));
  const [width, setWidth] = useState(Math.min(2 * tileWidth + BONUS_TILE_GAP, room));
  // A row of n tiles has n - 1 gaps, hence one gap is added to the width before dividing. The gap
  // then shrinks to what two tiles leave free: 344 - 2 * 168 = 8.
  return {
    columns: Math.max(2, Math.floor((width + BONUS_TILE_GAP) / (tileWidth + BONUS_TILE_GAP))),
    gap: Math.min(BONUS_TILE_GAP, width - 2 * tileWidth),
    tileWidth,
    measure: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
  };
}

/** The last row is filled up with empty places, so that its tiles stand under those above. */
function fillRows(tiles: readonly BonusTileEntry[], columns: number): BonusTileEntry[] {
  // Seven tiles in three columns lack 3 - 1 = 2. The outer remainder turns a full row's 3 into 0,
  // or six tiles would get an empty row.
  const missing = (columns - (tiles.length % columns)) % columns;
  return [...tiles, ...Array.from({ length: missing }, () => ({ type: 'placeholder', id: 'placeholder' }) as const)];
}

/**
 * Hands the tile width down by context, so that tiles and placeholders follow the measured columns
 * without a prop.
 */
function BonusGrid({ tiles }: { tiles: readonly BonusTileEntry[] }) {
  const { columns, gap, tileWidth, measure } = useGrid();
  return (
    <BonusTileWidth value={tileWidth}>
      <View testID="bonus-grid" className={GRID} style={{ gap }} onLayout={measure}>
        {fillRows(tiles, columns).map((entry, index) => (
          // Tiles keep no state, and placeholders have no name.
          <View key={index}>{renderBonusItem(entry)}</View>
        ))}
      </View>
    </BonusTileWidth>
  );
}

/**
 * Shares useGrid with the real grid, so that bonuses take the places where the skeletons stood.
 */
function SkeletonGrid() {
  const { gap, tileWidth, measure } = useGrid();
  return (
    <View className={GRID} style={{ gap }} onLayout={measure}>
      {[0, 1, 2, 3].map((index) => (
        <Skeleton key={index} width={tileWidth} height={BONUS_TILE_HEIGHT} rounded="md" />
      ))}
    </View>
  );
}

/** Every bonus that the player holds. */
export function BonusesView() {
  const router = useRouter();
  const routes = useRewardRoutes();
  const isCasinoEnabled = useCasinoFlag();
  const { entries, isLoading, isError, isRefetching, ...offer } = useMyBonuses();
  // It stands behind the bonuses, which would push it aside as they come.
  const canRedeemCredits = offer.canRedeemCredits && !isLoading;
  const filters = computeVisibleFilters({ isCasinoOnlyApp: isCasinoOnly, isCasinoEnabled });
  const chosen = useValue(rewardCenter$.activeBonusFilter);
  // A stored choice that is not on offer, such as 'casino' while the casino is off, counts as
  // 'all' without being overwritten.
  const activeFilter = filters.find(({ id }) => id === chosen)?.id ?? 'all';

  const [isPulled, setIsPulled] = useState(false);

  // A bet placed meanwhile may have used one, or won another. The first visit asks by itself.
  const hasBeenSeen = useRef(false);
  // The callback must stay the same between renders: useFocusEffect runs again when it changes,
  // and each render would then ask for the bonuses anew.
  useFocusEffect(
    useCallback(() => {
      if (hasBeenSeen.current) invalidateSportsbookBonuses();
      hasBeenSeen.current = true;
    }, []),
  );

  // The spinner has a flag of its own, so that a refetch on focus or by a retry does not show it.
  async function refresh() {
    setIsPulled(true);
    await refetchBonuses();
    setIsPulled(false);
  }

  const tiles = buildFilteredTiles({ tiles: entries, activeFilter, canRedeemCredits });
  // The credits tile is already among `tiles` but does not count as a bonus here; the layout
  // judges it by canRedeemCredits.
  const layout = resolveBonusesLayout({ filteredTiles: tiles, canRedeemCredits, isCasinoOnlyApp: isCasinoOnly });

  function openPromotions(vertical?: PromotionsVertical) {
    if (vertical) setActivePromotionFilter(vertical);
    router.navigate(routes.promotions);
  }

  function renderContent() {
    // The grid goes first, so that bonuses already here stay visible while others load or fail. A
    // failure then shows in the section above the content; the full notice is for a page without a
    // grid.
    if (layout === 'grid') return <BonusGrid tiles={tiles} />;
    if (isLoading) return <SkeletonGrid />;
    if (isError) {
      return (
        <PageNotice
          isError
          title="We couldn’t load your bonuses"
          description="Please check your connection and try again."
          action={{ text: 'Try Again', loading: isRefetching, onPress: invalidateSportsbookBonuses }}
        />
      );
    }
    return (
      <PlayGate>
        {layout === 'banner-empty' && <RewardCreditsBanner onPress={() => router.navigate(routes.rewards)} />}
        <BonusesEmptyState activeFilter={activeFilter} onNavigateToPromotions={openPromotions} />
      </PlayGate>
    );
  }

  return (
    <PageScrollView refreshControl={<RefreshControl refreshing={isPulled} onRefresh={() => void refresh()} />}>
      <PillFilter
        testID="bonus-filters"
        accessibilityLabel="Kind of bonus"
        items={filters}
        active={activeFilter}
        onChange={(id) => rewardCenter$.activeBonusFilter.set(id)}
      />
      <PageSection
        title={SOME_BONUSES_MISSING}
        hasFailed={isError && layout === 'grid'}
        isRetrying={isRefetching}
        onRetry={invalidateSportsbookBonuses}
      />
      <View className="gap-md p-md">{renderContent()}</View>
      <BottomSpacer />
    </PageScrollView>
  );
}
