/*
 * Puts the shop's spins list and its selection page on screen, each under the same header and
 * behind PlayGate. The selection page takes the bonus type and id from the route's parameters.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { useLocalSearchParams } from 'expo-router';

import { sbkShopNavigationConfig } from '../navigation';
import { CasinoShopRedemptionFeature } from '../redemption';
import { CasinoShopSpinsListFeature } from '../spins';

const HEADER = subpageHeader({ title: 'Credit Shop', background: UNBRANDED_PAGE_BACKGROUND });

export function SpinsListScreen() {
  usePageHeaderConfig(HEADER);
  return (
    <PlayGate>
      <CasinoShopSpinsListFeature navigation={sbkShopNavigationConfig} />
    </PlayGate>
  );
}

export function SelectionScreen() {
  usePageHeaderConfig(HEADER);
  const { bonusType, bonusId } = useLocalSearchParams<{ bonusType?: string; bonusId?: string }>();
  // A missing or empty parameter draws nothing. The check stands below the hooks, which must run
  // on each render.
  if (!bonusType || !bonusId) return null;
  return (
    <PlayGate>
      <CasinoShopRedemptionFeature bonusType={bonusType} bonusId={bonusId} navigation={sbkShopNavigationConfig} />
    </PlayGate>
  );
}
