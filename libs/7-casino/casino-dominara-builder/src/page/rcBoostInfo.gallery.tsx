/*
 * Shows the boost's info page in the gallery as a screen of 375 by 812, built once at module level
 * from a fixed sample config with the boost cap off.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { View } from 'react-native';

import { createDominaraBuilderRcBoostInfoFeature } from './rcBoostInfoFeature';

const BoostInfoPage = createDominaraBuilderRcBoostInfoFeature({
  brand: 'vrn',
  jurisdiction: 'nj',
  missionConstraint: 'mission',
  subscriptionKey: 'dominara-builder-active',
  casinoJurisdictions: ['nj'],
  boostedRCCapEnabled: false,
});

export const gallery: GalleryEntry = {
  name: 'RcBoostInfo',
  component: () => (
    <View style={{ height: 812 }}>
      <BoostInfoPage />
    </View>
  ),
  width: 375,
};
