/*
 * Shows the casino badges together in the gallery, once with a small minimum bet and once as a
 * multiplier.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { View } from 'react-native';

import { MinBetBadge, OptedInBadge } from './badges';
import { OutlineClock } from './icons';

interface Tile {
  minBet: string;
  isMultiplier?: boolean;
}

export const gallery: GalleryEntry = {
  name: 'CasinoBadges',
  // The fixed height gives the opted-in badge, which is placed absolutely, a frame to sit in.
  component: ({ minBet, isMultiplier }: Tile) => (
    <View className="h-[100px] items-end justify-between">
      <OptedInBadge isMultiplierRewardType={isMultiplier} />
      <OutlineClock />
      <MinBetBadge minBet={minBet} />
    </View>
  ),
  props: { minBet: '$0.25' },
  states: { 'a multiplier, from one dollar': { minBet: '$1.00', isMultiplier: true } },
  width: 180,
};
