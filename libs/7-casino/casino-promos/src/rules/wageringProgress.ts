import type { Promo } from '../records';

interface WageringProgressConfig {
  progress: number;
  requirement: number;
  progressPercent: number;
  /** What the two amounts count. */
  type: 'cash' | 'tierCredits' | 'value';
}

const UNITS: Record<string, WageringProgressConfig['type']> = {
  LOSSBACK: 'cash',
  CASINO: 'cash',
  SPORTSBOOK: 'cash',
  CASINO_TIER_CREDITS: 'tierCredits',
  LOSSBACK_TIER_CREDITS: 'tierCredits',
};

function towards(
  progress: number,
  requirement: number,
  type: WageringProgressConfig['type'],
): WageringProgressConfig | null {
  if (requirement <= 0 || progress >= requirement) return null;
  return { progress, requirement, progressPercent: Math.round((progress / requirement) * 100), type };
}

/** How far the player is with what must still be reached. None once it is, or if there is nothing to reach. */
export function getWageringProgressConfig(promo: Promo): WageringProgressConfig | null {
  const stage = promo.postWageringType?.toUpperCase() ?? '';
  const unit = UNITS[stage] ?? 'value';
  const progress = promo.postWageringProgress ?? 0;
  const [tier] = promo.lossback?.tiers ?? [];
  // A lossback is qualified by its first tier alone, whatever else the bonus asks for.
  if (tier && stage.startsWith('LOSSBACK')) return towards(progress, tier.threshold, unit);
  return (
    towards(progress, promo.postWageringRequirement ?? 0, unit) ??
    towards(promo.wageringProgress ?? 0, promo.wageringRequirement ?? 0, 'value')
  );
}
