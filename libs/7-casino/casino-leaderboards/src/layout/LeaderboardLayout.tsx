import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND as background, usePageHeaderConfig } from '@varantis/global-header';
import { usePageScroll, useScrollportHeight, useTabBarHeight } from '@varantis/sportsbook-shared';
import { Slot } from 'expo-router';
import { View } from 'react-native';

import { useLeaderboardDisplayedTitle } from './useLeaderboardDisplayedTitle';

const MAX_WIDTH = 1350;

/** What the pages of boards share: the board's name in the header, as it was received, and their place. */
export function LeaderboardLayout() {
  const title = useLeaderboardDisplayedTitle();
  const covered = useTabBarHeight();
  // A ranking scrolls between its tabs and its buttons, also where usually the page's column scrolls.
  const height = useScrollportHeight(usePageScroll()?.element);
  // The casino editions' own navigation leads back.
  usePageHeaderConfig({ ...subpageHeader({ background }), showBackButton: !isCasinoOnly, title });
  return (
    <View className="flex-1 bg-bg-base" style={height !== null && { flexGrow: 0, flexShrink: 0, flexBasis: height }}>
      <View className="w-full flex-1 self-center" style={{ maxWidth: MAX_WIDTH, paddingBottom: covered }}>
        <Slot />
      </View>
    </View>
  );
}

/** One page of a board at a time: each kind has one current store. */
export const LeaderboardSlugLayout = () => <Slot />;
