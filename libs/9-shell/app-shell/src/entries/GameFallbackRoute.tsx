import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { ROUTES } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

const HEADER = subpageHeader({ title: 'Casino', background: UNBRANDED_PAGE_BACKGROUND });

/** Where a game link without a game ends. */
export function GameFallbackRoute() {
  const router = useRouter();
  usePageHeaderConfig(HEADER);
  return (
    <View className="flex-1 bg-bg-base">
      <PageNotice
        accessibilityLabel="Game unavailable"
        icon="icon_ui_casino"
        title="Game Unavailable"
        description="Sorry, this game is not available. The link may be invalid or the game may have been removed."
        action={{
          text: 'Go to Casino',
          accessibilityLabel: 'Navigate to casino lobby',
          // Opened by a link there is nothing above the first screen, and the router would complain.
          onPress: () => (router.canDismiss() ? router.dismissAll() : router.replace(ROUTES.CASINO.path())),
        }}
      />
    </View>
  );
}
