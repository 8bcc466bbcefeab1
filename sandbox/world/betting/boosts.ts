import type { Boost } from '../bonuses/Bonuses';
import type { Catalogue } from '../sports/Catalogue';
import { returnOf, type Price } from '../sports/prices';
import type { SportEvent } from '../sports/SportEvent';
import type { AppliedBoost, BetLeg } from './Bet';
import { centsFor, type BetKind } from './pricing';

/** What it adds to the profit of a bet with so many legs: nothing below its fewest. */
export const percentageOf = (boost: Boost, legs: number): number =>
  boost.steps.findLast(([fromLegs]) => legs >= fromLegs)?.[1] ?? 0;

/** The matches that a boost is for; nothing when it is for any. */
export function matchesOf({ matches, grantedAt }: Boost, catalogue: Catalogue): SportEvent[] | undefined {
  return matches && catalogue.next(matches.leagueId, matches.count, grantedAt);
}

/** Whether a boost, or a reset, can be used on a bet with these legs. */
export function isForBet(boost: Boost, legs: readonly Pick<BetLeg, 'event'>[], catalogue: Catalogue): boolean {
  const matches = matchesOf(boost, catalogue);
  const [fewest] = boost.steps[0] ?? [1];
  return legs.length >= fewest && (!matches || legs.every(({ event }) => matches.includes(event)));
}

export const canBeBoosted = (kind: BetKind): boolean => !['roundRobin', 'teaser', 'flex'].includes(kind);

/** Only so much of the stake is boosted, and only the profit. */
export function applyBoost(boost: Boost, legs: number, stakeCents: number, price: Price): AppliedBoost {
  const percentage = percentageOf(boost, legs);
  const boostedCents = Math.min(stakeCents, boost.maxStakeCents);
  const extraCents = Math.min(boost.maxExtraCents, centsFor(boostedCents, (returnOf(price) - 1) * percentage));
  const { campaignId, tokenType, maxStakeCents } = boost;
  return { campaignId, tokenType, percentage, extraCents, maxStakeCents };
}
