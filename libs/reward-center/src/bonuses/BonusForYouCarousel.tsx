/*
 * Shows a player's bonuses as a horizontal row on a rewards page. The entries come from one hook
 * and are cut to what the row may show by another, which also says whether a tile leading to the
 * full list is needed. Without entries the row gives way to a banner for redeemable credits, or to
 * nothing.
 */
import { SeeMoreTile } from '@varantis/casino-ui/rows';
import type { BonusTileEntry } from '@varantis/reward-center-data/bonuses';
import { rewardCenter$, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { Skeleton } from '@varantis/ui/Skeleton';
import { type Href, useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { CarouselHeading, useCarouselEntries } from '../carousel';
import { BonusEntryTile } from './BonusEntryTile';
import { RewardCreditsBanner } from './RewardCreditsBanner';
import { useMyBonuses } from './useMyBonuses';

/**
 * The vertical is part of the key because a casino bonus and a sportsbook bonus could carry the
 * same id, and siblings in the row need distinct keys.
 */
const keyOf = (entry: BonusTileEntry) =>
  entry.type === 'bonus' ? `${entry.vertical} ${entry.bonus.id}` : `${entry.type} ${entry.id}`;

/** The bonuses that end first, on the first page of the rewards. `casinoHeader` is for the casino's own page. */
export function BonusForYouCarousel({ casinoHeader = false }: { casinoHeader?: boolean }) {
  const router = useRouter();
  const routes = useRewardRoutes();
  const { entries, isLoading, canRedeemCredits } = useMyBonuses();
  const { visibleEntries, showSeeMore } = useCarouselEntries(entries);
  const openLoyalty = () => router.navigate(routes.rewards as Href);

  // The filter lives in shared state and is set before navigating, so the list opens on casino
  // bonuses when this row stood on the casino's page.
  function openAll() {
    rewardCenter$.activeBonusFilter.set(casinoHeader ? 'casino' : 'all');
    router.navigate(routes.bonuses as Href);
  }

  // Only a finished load counts as empty. While the first load runs, the row below shows three
  // skeletons; entries that are already there stay visible during a later load.
  if (!isLoading && entries.length === 0) {
    return canRedeemCredits ? (
      <View className="px-md pt-lg">
        <RewardCreditsBanner onPress={openLoyalty} />
      </View>
    ) : null;
  }
  return (
    <View testID="bonus-for-you" className="pt-lg">
      <CarouselHeading
        title={casinoHeader ? 'CASINO BONUSES' : 'YOUR BONUSES'}
        subject="your bonuses"
        onViewAll={openAll}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerClassName="gap-xs px-md">
        {isLoading && entries.length === 0
          ? [0, 1, 2].map((index) => <Skeleton key={index} width={164} height={110} rounded="md" />)
          : visibleEntries.map((entry) => <BonusEntryTile key={keyOf(entry)} entry={entry} source="for-you-bonuses" />)}
        {!showSeeMore && canRedeemCredits && !isLoading ? (
          <BonusEntryTile entry={{ type: 'reward-credits', id: 'reward-credits' }} source="for-you-bonuses" />
        ) : null}
        {showSeeMore ? <SeeMoreTile onPress={openAll} /> : null}
      </ScrollView>
    </View>
  );
}
