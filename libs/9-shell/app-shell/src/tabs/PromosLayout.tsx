import { useAuthState } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import {
  AUTH_PROTECTED_TAB_SEGMENTS,
  NAV_HIDDEN_NESTED_SEGMENTS,
  resolveHiddenTabSegments,
  REWARDS_HEADER,
  useContentRoute,
  usePageHeaderConfig,
} from '@varantis/global-header';
import { REWARD_ROUTES, rewardPathSegments } from '@varantis/reward-center-data/routes';
import { fetchedOnUse } from '@varantis/platform';
import { INITIAL_ROUTE_NAME } from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';
import { useState } from 'react';
import { Platform, View } from 'react-native';
import { TabStack } from './TabStack';

const views = () => import('@varantis/reward-center/tab');
/** As high as the bar, so that the page below doesn't move when it comes. */
const RewardTabs = fetchedOnUse(
  async () => (await views()).RewardTabs,
  <View className="h-[45px] border-b border-fg-minimal" />,
);
const LoginNeeded = fetchedOnUse(async () => (await views()).LoginNeeded);

/** Pages of the tab bar: they follow each other without a movement, and share one header. */
const TAB_PAGES = ['bonuses', 'promotions', 'games', 'leaderboards', 'refer', 'learn'];

const isIn = (list: readonly string[], segment: string | undefined) => segment !== undefined && list.includes(segment);

/** The page of the rewards centre that shows, or showed last while another tab is open. */
function useRewardsPlace() {
  const { path } = useContentRoute();
  const now = rewardPathSegments(path, REWARD_ROUTES.base);
  const [place, setPlace] = useState(now);
  const hasMoved = now.tabSegment !== place.tabSegment || now.nestedSegment !== place.nestedSegment;
  if (now.onBase && hasMoved) setPlace(now);
  return place;
}

function RewardsHeader() {
  usePageHeaderConfig(REWARDS_HEADER);
  return null;
}

/** The frame of the rewards tab: its own tab bar over the pages. */
export function PromosLayout() {
  const { tabSegment, nestedSegment } = useRewardsPlace();
  const { isAuthenticated, isLoading } = useAuthState();
  const hidesBar =
    isIn(resolveHiddenTabSegments({ isCasinoOnly, isWeb: Platform.OS === 'web' }), tabSegment) ||
    isIn(NAV_HIDDEN_NESTED_SEGMENTS, nestedSegment);
  const isLocked = !isLoading && !isAuthenticated && isIn(AUTH_PROTECTED_TAB_SEGMENTS, tabSegment);
  return (
    <View className="flex-1 bg-bg-base">
      {/* Every other page writes a header of its own, which this one would overwrite. */}
      {(tabSegment === undefined || TAB_PAGES.includes(tabSegment)) && <RewardsHeader />}
      {!hidesBar && <RewardTabs segment={tabSegment} />}
      {isLocked && <LoginNeeded segment={tabSegment ?? ''} />}
      <View className={isLocked ? 'hidden' : 'flex-1'}>
        <TabStack>
          <Stack.Screen name={INITIAL_ROUTE_NAME} />
          {TAB_PAGES.map((name) => (
            <Stack.Screen key={name} name={name} options={{ animation: 'none' }} />
          ))}
        </TabStack>
      </View>
    </View>
  );
}
