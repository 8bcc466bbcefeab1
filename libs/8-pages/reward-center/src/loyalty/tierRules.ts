import type { TierBenefit } from './tierBenefits';

interface Standing {
  tier: string;
  tierScore: number;
}

/** How far the member is on the way to the next tier, counted from zero. */
export function tierProgress(
  { tier, tierScore: score }: Standing,
  benefits: readonly TierBenefit[],
  order: readonly string[],
) {
  const tierScore = Math.max(0, score);
  const place = order.indexOf(tier.toLowerCase());
  const next = place < 0 ? undefined : order[place + 1];
  const nextTier = next === undefined ? undefined : benefits.find((benefit) => benefit.tier.toLowerCase() === next);
  const threshold = nextTier?.credit_threshold ?? 0;
  return {
    nextTier,
    tierScore,
    progress: threshold > 0 ? Math.min((tierScore / threshold) * 100, 100) : 100,
    creditsNeeded: Math.max(0, threshold - tierScore),
  };
}

/** A tier that the order doesn't know counts as the lowest, and is open to everybody. */
export const isTierUnlocked = (tier: string, own: string, order: readonly string[]): boolean =>
  order.indexOf(tier.toLowerCase()) <= order.indexOf(own.toLowerCase());
