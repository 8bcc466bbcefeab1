/*
 * Gives the host page a shop made for the player's jurisdiction, or null where the jurisdiction
 * isn't valid.
 */
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { type ComponentType, useMemo } from 'react';

import type { ShopNavigationConfig } from '../navigation/shopNavigation';
import { shopConfigOf } from '../shared/shopConfig';
import { createShopLandingFeature } from './landingFeature';

interface CasinoShopLandingFeatureProps {
  navigation: ShopNavigationConfig;
  /** The loyalty page, which shows the shop where there is one. */
  Host: ComponentType<{ ShopLanding: ComponentType | null }>;
}

export function CasinoShopLandingFeature({ navigation, Host }: CasinoShopLandingFeatureProps) {
  const jurisdiction = useCasinoValidJurisdiction('CasinoShopLandingFeature');
  const code = jurisdiction.status === 'valid' ? jurisdiction.region.jurisdictionCode : undefined;
  // Each call makes a new component type, which React would mount afresh, losing its state. The
  // memo keeps one type until the code or the navigation object changes, so callers should pass a
  // stable navigation.
  const ShopLanding = useMemo(
    () => (code ? createShopLandingFeature(shopConfigOf(code, navigation)) : null),
    [code, navigation],
  );
  // The key remounts the host when the jurisdiction changes.
  return <Host key={code} ShopLanding={ShopLanding} />;
}
