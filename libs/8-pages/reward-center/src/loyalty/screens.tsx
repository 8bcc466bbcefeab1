import { isCoolingOff$ } from '@varantis/cashier/open';
import { CasinoShopLandingFeature } from '@varantis/casino-shop/landing';
import { sbkShopNavigationConfig } from '@varantis/casino-shop/navigation';
import { PlayGate } from '@varantis/casino-ui/playGate';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { messageBus, shopLandingLoadFailedTopic } from '@varantis/core-data-stream';
import {
  REWARDS_HEADER,
  subpageHeader,
  UNBRANDED_PAGE_BACKGROUND as background,
  usePageHeaderConfig,
} from '@varantis/global-header';
import { useAuthState } from '@varantis/core-auth';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { ROUTES, usePageScroll, useTabBarHeight } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Loading } from '@varantis/ui/Loading';
import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { type ComponentType, type ReactNode, useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';

import { LoginNeeded } from '../tab/LoginNeeded';
import { useHasCasinoPlay } from './playCards';
import { Rewards } from './Rewards';
import { RewardsCreditConverterPage } from './RewardsCreditConverterPage';
import { RewardsOptInContent } from './RewardsOptInContent';
import { TierListView } from './TierListView';

/** A page for members. */
function MemberPage({ children }: { children: ReactNode }) {
  return useAuthState().isAuthenticated ? children : <LoginNeeded segment="varantis-rewards" />;
}

/** A page below the programme's own, which invites whoever has not joined yet. */
function JoinedPage({ children }: { children: ReactNode }) {
  const { isNotOptedIn } = useVarantisRewards();
  const { rewards } = useRewardRoutes();
  return <MemberPage>{isNotOptedIn ? <ReturnTo href={rewards} /> : children}</MemberPage>;
}

/** The shop where there is one; else, or when it can't be loaded, the loyalty page by itself. */
function RewardsPageHost({ ShopLanding }: { ShopLanding: ComponentType | null }) {
  const { base } = useRewardRoutes();
  const { view } = useLocalSearchParams<{ view?: string }>();
  const { isLoading, isNotOptedIn } = useVarantisRewards();
  const [hasShopFailed, setHasShopFailed] = useState(false);
  const [isJoining, setIsJoining] = useState(false);
  const isCoolingOff = useValue(isCoolingOff$);
  const covered = useTabBarHeight();
  // The topic isn't kept, so this listens before the shop is there.
  useEffect(() => messageBus.on(shopLandingLoadFailedTopic, () => setHasShopFailed(true)), []);
  // Whoever comes back finds out whether the shop is open again.
  useFocusEffect(useCallback(() => setHasShopFailed(false), []));

  // The shop and the page without it share one address, so the scrolling column keeps its place between them.
  const scroll = usePageScroll();
  useEffect(() => {
    // Newer browsers give a promise back, which React would take for the way to clean up.
    scroll?.scrollTo(0);
  }, [scroll, view]);

  if (isLoading && !isJoining) {
    return (
      <View className="min-h-64 flex-1 items-center justify-center">
        <Loading size="lg" />
      </View>
    );
  }
  // Whoever joins here stays until they have read the welcome.
  if (isNotOptedIn || isJoining) {
    const leave = () => {
      setIsJoining(false);
      if (isNotOptedIn) router.navigate(base);
    };
    return (
      <View className="w-full max-w-xl flex-1 self-center px-md" style={{ paddingBottom: covered }}>
        <RewardsOptInContent onJoin={() => setIsJoining(true)} onComplete={leave} />
      </View>
    );
  }
  if (ShopLanding && view !== 'legacy' && !hasShopFailed && !isCoolingOff) return <ShopLanding />;
  return (
    <Rewards
      onViewTierList={() => router.navigate(`${base}/tier-list`)}
      onBack={
        ShopLanding && !hasShopFailed && !isCoolingOff
          ? () => router.dismissTo(sbkShopNavigationConfig.landingPath)
          : undefined
      }
      onRetryShop={ShopLanding && hasShopFailed && !isCoolingOff ? () => setHasShopFailed(false) : undefined}
    />
  );
}

/** The loyalty programme's page in the rewards tab. */
export function VarantisRewardsScreen() {
  usePageHeaderConfig(REWARDS_HEADER);
  return (
    <MemberPage>
      <CasinoShopLandingFeature navigation={sbkShopNavigationConfig} Host={RewardsPageHost} />
    </MemberPage>
  );
}

export function TierListScreen() {
  usePageHeaderConfig(subpageHeader({ title: 'Tiers & Benefits', background }));
  return (
    <JoinedPage>
      <TierListView testID="rewards-tier-list" />
    </JoinedPage>
  );
}

const goToCasino = () => router.navigate(ROUTES.CASINO.path());

/** From the loyalty page. */
export function RedeemScreen() {
  usePageHeaderConfig(subpageHeader({ title: 'Redeem Credits', background }));
  const { rewards } = useRewardRoutes();
  if (!useHasCasinoPlay()) return <ReturnTo href={rewards} />;
  return (
    <JoinedPage>
      <PlayGate>
        <RewardsCreditConverterPage showHeader={false} onGoToCasino={goToCasino} />
      </PlayGate>
    </JoinedPage>
  );
}
