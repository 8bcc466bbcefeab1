import { useCasinoFlag, useCustomerReferralFlag, useVarantisRewardsFlag } from '@varantis/feature-flags';
import { useSportsbookPromotions } from '@varantis/reward-center-data/promotions';
import { setActiveTabId } from '@varantis/reward-center-data/routes';
import { useHoldsStill, useStillOrder } from '@varantis/sportsbook-shared';
import { Nav } from '@varantis/ui/Nav';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';
import { FOR_YOU, rewardTabs, tabOf, tabPath, type RewardTab } from './tabs';

/** The rewards centre's tab bar. `segment` is that of the page below it. */
function RewardCenter({ tabs, segment }: { tabs: readonly RewardTab[]; segment: string | undefined }) {
  const router = useRouter();
  const active = tabOf(segment);
  useEffect(() => setActiveTabId(active), [active]);

  function open(id: string) {
    const href = tabPath(id);
    // The way back from every tab leads to For You, however many were looked at.
    if (active === FOR_YOU) router.navigate(href);
    else router.dismissTo(href);
  }

  return (
    <Nav
      testID="reward-tabs"
      accessibilityLabel="Rewards"
      variant="tab"
      size="md"
      showBottomBorder
      showControls="hover"
      controlSize="xs"
      bgColor="bg-layer-one"
      items={tabs.filter(({ visible }) => visible !== false).map(({ id, label }) => ({ id, label }))}
      activateItem={active}
      allowReselect={active !== segment && segment !== undefined}
      onActiveItem={open}
    />
  );
}

/** Which tabs there are follows the player's state and what is on offer. */
export function RewardTabs({ segment }: { segment: string | undefined }) {
  const { data: games, isPending } = useSportsbookPromotions('games');
  const isSettled = useHoldsStill();
  const tabs = rewardTabs({
    hasGames: Boolean(games?.length),
    hasCasino: useCasinoFlag(),
    hasLoyalty: useVarantisRewardsFlag(),
    hasReferrals: useCustomerReferralFlag(),
  });
  // Games are known last: their tab would push the others along, or stand elsewhere than on the next visit.
  const isAwaited = isPending && !isSettled;
  const first = tabs.slice(0, 3);
  const early = first.some(({ id }) => id === tabOf(segment)) ? first : [];
  const shown = useStillOrder(isAwaited ? early : tabs, ({ id }) => id);
  if (shown.length === 0) return <View className="h-[45px] border-b border-fg-minimal" />;
  return <RewardCenter tabs={shown} segment={segment} />;
}
