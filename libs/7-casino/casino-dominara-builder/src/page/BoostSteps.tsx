/*
 * Draws a tier's boosts side by side, each as a medal above a bar whose height follows the
 * percentage.
 */
import { View } from 'react-native';

import { BoostPicture } from './BoostPicture';
import type { Tier } from './tiers';

/** A tier's boosts as steps that rise; those that the player has reached are golden. */
export function BoostSteps({ tier, reached = 0 }: { tier: Tier; reached?: number }) {
  // The fourth boost sets the scale. With a highest of 40, a boost of 10 would get a bar of 8 + 9
  // = 17, and the highest itself 44.
  const highest = tier.boosts[3];
  return (
    <View
      className="flex-row items-end gap-xs"
      role="img"
      accessibilityLabel={`${tier.name}: ${tier.boosts.map((boost) => `${boost}%`).join(', ')}`}
    >
      {tier.boosts.map((boost) => {
        const isReached = boost <= reached;
        return (
          <View key={boost} className="flex-1 items-center gap-2xs">
            <BoostPicture boost={boost} isReached={reached === 0 || isReached} />
            <View
              className={`w-full rounded-t-xs ${isReached ? 'bg-[#E1A229]' : 'bg-fg-global-white/20'}`}
              style={{ height: 8 + (36 * boost) / highest }}
            />
          </View>
        );
      })}
    </View>
  );
}
