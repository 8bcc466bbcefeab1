import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { createShopNavigationService, type ShopNavigationConfig } from '../navigation/shopNavigation';

/** A link may lead into the shop from where there is none: the loyalty page is there for everybody. */
export function NoShopHere({ navigation }: { navigation: ShopNavigationConfig }) {
  useFocusEffect(useCallback(() => createShopNavigationService(navigation).navigateToLanding(), [navigation]));
  return null;
}
