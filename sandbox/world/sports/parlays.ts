import type { Offer } from './Catalogue';
import { priceOfReturn, returnOf, type Price } from './prices';

/** Each further leg of one match makes the others likelier, so the parlay pays less for it. */
const SAME_GAME_FACTOR = 0.88;

/** These two can't be legs of one parlay. */
export const clash = (one: Pick<Offer, 'event' | 'market'>, other: Pick<Offer, 'event' | 'market'>): boolean =>
  one.event === other.event &&
  (one.market === other.market ||
    (one.market.stat !== undefined && one.market.name === other.market.name) ||
    [one, other].some(({ market }) => market.standsAlone) ||
    !one.event.hasLiveScores ||
    [one.market.code, other.market.code].sort().join() === 'moneyline,spread');

/** The legs that a parlay can hold: the open ones, but for those that clash with an earlier one. */
export const combinable = (offers: Offer[]): Offer[] =>
  offers.reduce<Offer[]>(
    (kept, offer) => (offer.status === 'open' && !kept.some((one) => clash(one, offer)) ? [...kept, offer] : kept),
    [],
  );

/** `share` is the part of the winnings that the bet pays. */
export function parlayPrice(legs: readonly Pick<Offer, 'event' | 'price'>[], share = 1): Price {
  const returns = legs.map(({ event, price }, index) => {
    const isSameGame = legs.slice(0, index).some((earlier) => earlier.event === event);
    return Math.max(1.01, returnOf(price) * (isSameGame ? SAME_GAME_FACTOR : 1));
  });
  return priceOfReturn(1 + share * (returns.reduce((product, one) => product * one, 1) - 1));
}
