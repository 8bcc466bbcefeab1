import type { Boost } from '../bonuses/Bonuses';
import { returnOf, type Price } from '../sports/prices';
import type { AppliedBoost } from './Bet';
import { centsFor, type BetKind } from './pricing';

/** What it adds to the profit of a bet with so many legs: nothing below its fewest. */
export const percentageOf = (boost: Boost, legs: number): number =>
  boost.steps.findLast(([fromLegs]) => legs >= fromLegs)?.[1] ?? 0;

export const canBeBoosted = (kind: BetKind): boolean => !['roundRobin', 'teaser', 'flex'].includes(kind);

/** Only so much of the stake is boosted, and only the profit. */
export function applyBoost(boost: Boost, legs: number, stakeCents: number, price: Price): AppliedBoost {
  const percentage = percentageOf(boost, legs);
  const boostedCents = Math.min(stakeCents, boost.maxStakeCents);
  const extraCents = Math.min(boost.maxExtraCents, centsFor(boostedCents, (returnOf(price) - 1) * percentage));
  return { campaignId: boost.campaignId, tokenType: boost.tokenType, percentage, extraCents };
}
