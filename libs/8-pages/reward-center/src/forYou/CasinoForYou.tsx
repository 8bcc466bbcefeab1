/*
 * Stacks the sections of the rewards page in one scroll view, inside PlayGate and PageSections.
 * The builder tile and the promotions carousel are handed in ready-made and left out when absent,
 * while the bonuses appear only for a signed-in player. Each time the page gets the focus, that
 * player's bonuses are fetched again.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { useAuthState } from '@varantis/core-auth';
import { refetchBonuses } from '@varantis/reward-center-data/bonuses';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { PageSections } from '@varantis/sportsbook-shared/pageSections';
import { useFocusEffect } from 'expo-router';
import { useCallback, type ReactNode } from 'react';
import { View } from 'react-native';

import { BonusForYouCarousel } from '../bonuses/BonusForYouCarousel';
import { ReferralEntryBanner } from '../referrals/ReferralEntryBanner';

interface CasinoForYouProps {
  /** The way into the tier game. */
  dominaraBuilderTile?: ReactNode;
  /**
   * Comes as a finished element, so the caller settles its config and this page only its place.
   */
  promosCarousel?: ReactNode;
  casinoHeader?: boolean;
  showReferralBanner?: boolean;
}

/** The first page of the rewards in an app without sports. */
export function CasinoForYou(props: CasinoForYouProps) {
  // The referral banner shows unless it is turned off, to guests as well.
  const { dominaraBuilderTile, promosCarousel, casinoHeader = false, showReferralBanner = true } = props;
  const { isAuthenticated } = useAuthState();
  useFocusEffect(
    useCallback(() => {
      // The promise is not returned, because useFocusEffect would take a returned value for a
      // cleanup function. Signing in while the page has the focus changes the callback and so
      // fetches too.
      if (isAuthenticated) void refetchBonuses();
    }, [isAuthenticated]),
  );
  return (
    <PageScrollView testID="casino-for-you">
      <PlayGate>
        <PageSections title="We couldn’t load your rewards">
          {dominaraBuilderTile && <View className="px-md pt-md">{dominaraBuilderTile}</View>}
          {promosCarousel}
          {isAuthenticated && <BonusForYouCarousel casinoHeader={casinoHeader} />}
          {showReferralBanner && <ReferralEntryBanner location="my bonuses" />}
        </PageSections>
      </PlayGate>
      <BottomSpacer additionalHeight={16} />
    </PageScrollView>
  );
}
