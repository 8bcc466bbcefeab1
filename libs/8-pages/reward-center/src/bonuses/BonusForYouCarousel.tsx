/*
 * Shows a short row of the player's bonuses and leads on to the full page. The entries come from
 * useMyBonuses and are cut down by useCarouselEntries, which also decides whether a "see more"
 * tile closes the row. Reward credits appear as a tile within the row, or as a banner when there
 * is no row to show. A failed load is reported by the section around it, which offers a retry.
 */
import { SeeMoreTile } from '@varantis/casino-ui/rows';
import {
  BONUS_TILE_HEIGHT,
  BONUS_TILE_SPACING,
  BONUS_TILE_WIDTH,
  type BonusTileEntry,
  invalidateSportsbookBonuses,
} from '@varantis/reward-center-data/bonuses';
import { rewardCenter$, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { PageSection } from '@varantis/sportsbook-shared/pageSections';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CarouselHeading, useCarouselEntries } from '../carousel';
import { BonusEntryTile } from './BonusEntryTile';
import { RewardCreditsBanner } from './RewardCreditsBanner';
import { SOME_BONUSES_MISSING, useMyBonuses } from './useMyBonuses';

/**
 * The vertical is part of the key because a sportsbook bonus and a casino bonus could share an id.
 */
const keyOf = (entry: BonusTileEntry) =>
  entry.type === 'bonus' ? `${entry.vertical} ${entry.bonus.id}` : `${entry.type} ${entry.id}`;

/** The bonuses that end first, on the first page of the rewards. `casinoHeader` is for the casino's own page. */
export function BonusForYouCarousel({ casinoHeader = false }: { casinoHeader?: boolean }) {
  const router = useRouter();
  const routes = useRewardRoutes();
  const { entries, isLoading, isError, isRefetching, canRedeemCredits } = useMyBonuses();
  const { visibleEntries, showSeeMore } = useCarouselEntries(entries);
  // What was shown as loading keeps its place, or all offers below would move up under a finger.
  const [hasRoom] = useState(isLoading);
  const openLoyalty = () => router.navigate(routes.rewards);

  function openAll() {
    // Set before navigating, so that the bonuses page opens with this filter. Where that page does
    // not offer 'casino', it falls back to 'all'.
    rewardCenter$.activeBonusFilter.set(casinoHeader ? 'casino' : 'all');
    router.navigate(routes.bonuses);
  }

  // Skeletons stand in until the first entries arrive; those already here are shown while others
  // still load. The credits tile waits for the end of loading and gives way to "see more".
  const carousel = (
    <View testID="bonus-for-you" className="pt-lg">
      <CarouselHeading
        title={casinoHeader ? 'CASINO BONUSES' : 'YOUR BONUSES'}
        subject="your bonuses"
        onViewAll={openAll}
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerClassName="px-md"
        contentContainerStyle={{ gap: BONUS_TILE_SPACING }}
      >
        {isLoading && entries.length === 0
          ? [0, 1, 2].map((index) => (
              <Skeleton key={index} width={BONUS_TILE_WIDTH} height={BONUS_TILE_HEIGHT} rounded="md" />
            ))
          : visibleEntries.map((entry) => <BonusEntryTile key={keyOf(entry)} entry={entry} source="for-you-bonuses" />)}
        {!showSeeMore && canRedeemCredits && !isLoading ? (
          <BonusEntryTile entry={{ type: 'reward-credits', id: 'reward-credits' }} source="for-you-bonuses" />
        ) : null}
        {showSeeMore ? <SeeMoreTile onPress={openAll} /> : null}
        {!isLoading && entries.length === 0 && !canRedeemCredits && (
          <View className="h-[110px] justify-center">
            <Body color="fg-moderate">You do not have any bonuses.</Body>
          </View>
        )}
      </ScrollView>
    </View>
  );
  const creditsAlone = canRedeemCredits && (
    <View className="px-md pt-lg">
      <RewardCreditsBanner onPress={openLoyalty} />
    </View>
  );
  // With no entries, a row that began as loading stays and shows the credits tile or a sentence.
  // After an error, or when nothing was loading at first, the banner takes over, or nothing if
  // there are no credits to redeem.
  return (
    <PageSection
      title={entries.length > 0 ? SOME_BONUSES_MISSING : 'We couldn’t load your bonuses'}
      hasFailed={isError}
      isRetrying={isRefetching}
      onRetry={invalidateSportsbookBonuses}
    >
      {isLoading || entries.length > 0 || (hasRoom && !isError) ? carousel : creditsAlone}
    </PageSection>
  );
}
