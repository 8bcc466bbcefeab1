import { dollarsToCents } from '@varantis/platform';
import { fractionToDecimal } from '@varantis/ui/sbk/Odds';

import { dollarsToPennies, penniesToDollars, roundToCents } from './money';

interface ProfitBoost {
  /** A fraction: 0.25 adds a quarter to the win. */
  boostPercentage?: number | null;
  /** In cents: what is staked beyond it wins at the plain price. 0 or none: no limit. */
  maxStake?: number | null;
  /** In cents: the most that the boost adds. 0 or none: no limit. */
  maxReward?: number | null;
}

const winFactor = (fraction: string) => {
  const decimal = fractionToDecimal(fraction);
  return decimal > 1 ? decimal - 1 : 0;
};

const wholeCents = (cents: number) => dollarsToCents(penniesToDollars(cents));

/** All in cents. `payout` is the whole boosted return, stake included; `delta` is the boost's part of it. */
export function computeBonusPayoutDelta(
  stakeCents: number,
  fraction: string,
  { boostPercentage, maxStake, maxReward }: ProfitBoost,
): { delta: number; payout: number } {
  const boostedStake = maxStake ? Math.min(stakeCents, maxStake) : stakeCents;
  const extra = wholeCents(boostedStake * winFactor(fraction) * (boostPercentage ?? 0));
  const delta = maxReward ? Math.min(extra, maxReward) : extra;
  return { delta, payout: wholeCents(stakeCents * (1 + winFactor(fraction))) + delta };
}

/** The win without a boost, in dollars. */
export const calculateOriginalPayoutFromOdds = (stake: number, fraction: string): number =>
  roundToCents(penniesToDollars(dollarsToPennies(stake)) * winFactor(fraction));
