/*
 * Shows the first rewards page as one scroll view of carousels and banners, with three slots that
 * the caller may fill. Its data is renewed in two ways: each time the page gains focus, which
 * covers opt-ins, promotions and bonuses, and on a pull, which invalidates the wider list of query
 * keys below. The pull also emits a message on the bus, since data held outside the shared query
 * client isn't reached by invalidation. Signed-out visitors get the same page without the header
 * and the bonus carousel.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { useAuthState } from '@varantis/core-auth';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { invalidateBonuses } from '@varantis/reward-center-data/bonusBalance';
import { rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { invalidateSportsbookPromotions, resumeOptIns } from '@varantis/reward-center-data/promotions';
import { BottomSpacer, PageScrollView, queryClient } from '@varantis/sportsbook-shared';
import { PageSections } from '@varantis/sportsbook-shared/pageSections';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState, type ReactNode } from 'react';
import { RefreshControl, View } from 'react-native';
import { BonusForYouCarousel } from '../bonuses/BonusForYouCarousel';
import { FaqForYouCarousel, GamesForYouCarousel, SportsbookForYouCarousel } from '../promotions/carousels';
import { ReferralEntryBanner } from '../referrals/ReferralEntryBanner';
import { ForYouRewardsHeader } from './ForYouRewardsHeader';

/**
 * Query keys match by prefix, so a short key such as ['referral'] marks every query whose key
 * starts with it as stale. A section added to the page needs its key here, or a pull won't renew
 * it.
 */
const SHOWN_HERE = [
  rewardCenterQueryKeys.promos.all,
  rewardCenterQueryKeys.bonuses.all,
  rewardCenterQueryKeys.varantisRewards.tierBenefits(),
  rewardCenterQueryKeys.casinoBonusBalance.allCachedUsers,
  ['varantisRewards', 'account'],
  ['referral'],
] as const;

interface ForYouProps {
  /** The way into the tier game. */
  dominaraBuilderTile?: ReactNode;
  casinoPromosCarousel?: ReactNode;
  leaderboardsCarousel?: ReactNode;
}

/** The first page of the rewards tab: what the player can use now. */
export function ForYou({ dominaraBuilderTile, casinoPromosCarousel, leaderboardsCarousel }: ForYouProps) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { isAuthenticated } = useAuthState();
  // The empty dependency list keeps the callback the same between renders. With a new function
  // each time, the effect would run again on every render while the page has focus.
  useFocusEffect(
    useCallback(() => {
      resumeOptIns();
      invalidateSportsbookPromotions();
      invalidateBonuses();
    }, []),
  );

  async function refresh() {
    setIsRefreshing(true);
    // The casino's libraries keep data of their own.
    messageBus.emit(forYouRefreshRequestedTopic, {});
    // allSettled waits for all keys and doesn't reject, so one failed request can't leave the
    // spinner turning.
    await Promise.allSettled(SHOWN_HERE.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
    setIsRefreshing(false);
  }

  // The header and the FAQ stand outside PlayGate, so they don't depend on what the gate decides
  // for the sections within it.
  return (
    <PageScrollView
      testID="for-you"
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />}
    >
      {isAuthenticated && <ForYouRewardsHeader />}
      <PlayGate>
        <PageSections title="We couldn’t load your rewards">
          {dominaraBuilderTile && <View className="px-md pt-md">{dominaraBuilderTile}</View>}
          {isAuthenticated && <BonusForYouCarousel />}
          <SportsbookForYouCarousel />
          {casinoPromosCarousel}
          <ReferralEntryBanner location="my bonuses" />
          <GamesForYouCarousel />
          {leaderboardsCarousel}
        </PageSections>
      </PlayGate>
      <FaqForYouCarousel />
      <BottomSpacer additionalHeight={16} />
    </PageScrollView>
  );
}
