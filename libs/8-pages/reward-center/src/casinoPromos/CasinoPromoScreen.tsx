/*
 * Shows one casino promotion under a subpage header, or sends the player to the rewards base page
 * when the casino flag is off. The promotion's key is read from the address and handed to the
 * detail feature, which sits inside PlayGate.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { useCasinoFlag } from '@varantis/feature-flags';
import { subpageHeader, usePageHeaderConfig } from '@varantis/global-header';
import { REWARD_ROUTES } from '@varantis/reward-center-data/routes';
import { Redirect, useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';

import { CasinoPromoDetailFeature } from './features';
import { CASINO_PROMOS_NAVIGATION, CASINO_PROMOS_TITLE } from './navigation';

interface CasinoPromoScreenProps {
  /** One of the editors' banners, not a bonus. */
  isStatic?: boolean;
}

/** One of the casino's promotions, by its address. */
export function CasinoPromoScreen({ isStatic }: CasinoPromoScreenProps) {
  // The key may come under any of three names, tried as promoId, slug, then uid. An empty one
  // still counts as given, because ?? passes over only null and undefined.
  const { promoId, slug, uid, bonusInstanceId } = useLocalSearchParams<{
    promoId?: string;
    slug?: string;
    uid?: string;
    bonusInstanceId?: string;
  }>();
  // Read with the other hooks above the redirect, so their order holds when the flag changes.
  const isCasinoOn = useCasinoFlag();
  usePageHeaderConfig(subpageHeader());
  if (!isCasinoOn) return <Redirect href={REWARD_ROUTES.base} />;
  return (
    <View className="flex-1 bg-bg-base" testID="sbk-casino-promo-detail">
      <PlayGate>
        <CasinoPromoDetailFeature
          promoId={promoId ?? slug ?? uid ?? ''}
          isStatic={isStatic}
          bonusInstanceId={bonusInstanceId}
          title={CASINO_PROMOS_TITLE}
          navigation={CASINO_PROMOS_NAVIGATION}
        />
      </PlayGate>
    </View>
  );
}
