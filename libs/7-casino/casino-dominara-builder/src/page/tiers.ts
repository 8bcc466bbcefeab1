import { messageBus, rewardsTierStateTopic } from '@varantis/core-data-stream';
import { useEffect, useState } from 'react';

/** The loyalty programme's tiers, lowest first, with the steps of their Reward Credit Boost in percent. */
export const TIERS = [
  { name: 'Gold', color: 'rewards-gold', boosts: [5, 10, 15, 20] },
  { name: 'Platinum', color: 'rewards-platinum', boosts: [10, 15, 20, 25] },
  { name: 'Diamond', color: 'rewards-diamond', boosts: [15, 20, 30, 40] },
  { name: 'Auren', color: 'rewards-auren', boosts: [20, 25, 40, 50] },
  { name: 'Virelle', color: 'rewards-virelle', boosts: [25, 30, 50, 75] },
  { name: 'Zenith Crest', color: 'rewards-zenith-crest', boosts: [30, 50, 75, 100] },
] as const;

export type Tier = (typeof TIERS)[number];

export const findTier = (name: string): Tier =>
  TIERS.find((tier) => tier.name.toLowerCase() === name.trim().toLowerCase()) ?? TIERS[0];

/** The kit's picture of a tier, such as "brand_vrn_rewards_gold_color". */
export const getTierIconName = (tier: string): string =>
  `brand_vrn_rewards_${tier.toLowerCase().replaceAll(' ', '_')}_color`;

/** Nothing while the player's tier isn't known. */
export function useTier(): Tier | undefined {
  const [state, setState] = useState(() => messageBus.last(rewardsTierStateTopic));
  useEffect(() => messageBus.on(rewardsTierStateTopic, setState), []);
  return state?.status === 'ready' ? findTier(state.tierName) : undefined;
}
