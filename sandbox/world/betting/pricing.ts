import type { Offer } from '../sports/Catalogue';
import { range, sum } from '../sports/dice';
import { parlayPrice } from '../sports/parlays';
import { priceOfReturn, returnOf, type Price } from '../sports/prices';

export type BetKind = 'straight' | 'parlay' | 'sameGame' | 'superParlay' | 'flex' | 'roundRobin' | 'teaser';
type PricedLeg = Pick<Offer, 'event' | 'price'>;

/** All that the price of a bet depends on. Quote, placement, settlement and cash-out read the same. */
export interface Terms<Leg extends PricedLeg = PricedLeg> {
  readonly kind: BetKind;
  readonly legs: readonly Leg[];
  /** All of them, but for a round robin, which is a bet on each combination of so many. */
  readonly legsPerLine: number;
  /** A teaser's, from 1. */
  readonly teaserLevel?: number;
  /** Where the slider of a flex parlay stands. */
  readonly flexPosition?: FlexPosition;
}

export function combinations<Item>(items: readonly Item[], size: number): Item[][] {
  if (size === 0) return [[]];
  if (items.length < size) return [];
  return items.flatMap((item, index) =>
    combinations(items.slice(index + 1), size - 1).map((others) => [item, ...others]),
  );
}

/** How many bets it is, each with the same stake. */
export const linesOf = ({ legs, legsPerLine }: Terms): number => combinations(legs, legsPerLine).length;

/** What a leg of a teaser returns, by its level: the more points, the less. */
const TEASED_LEG = [1.355, 1.33, 1.305];
export const TEASER_LEVELS = range(TEASED_LEG.length).map((index) => index + 1);

/** How the winnings are shared out: this part is for winning every leg, the rest for losing one or two. */
const FLEX_SHARES = { safe: 0.35, balanced: 0.55, bold: 0.75 };
export type FlexPosition = keyof typeof FLEX_SHARES;
export const FLEX_POSITIONS = Object.keys(FLEX_SHARES) as FlexPosition[];
export const FEWEST_FLEX_LEGS = 3;

/** What a flex parlay pays for so many winning legs. */
interface FlexBand {
  winLegs: number;
  price: Price;
}

/** The chance of 0, 1, 2… wins, by the prices of the legs. */
const chancesOfWins = (legs: readonly PricedLeg[]): number[] =>
  legs.reduce<number[]>(
    (chances, { price }) => {
      const wins = 1 / returnOf(price);
      return range(chances.length + 1).map(
        (count) => (chances[count - 1] ?? 0) * wins + (chances[count] ?? 0) * (1 - wins),
      );
    },
    [1],
  );

/** One leg may lose, and two of five or more. The most wins come first. */
export function flexBands(legs: readonly PricedLeg[], position: FlexPosition = 'balanced'): FlexBand[] {
  if (legs.length < FEWEST_FLEX_LEGS) return [{ winLegs: legs.length, price: parlayPrice(legs) }];
  const share = FLEX_SHARES[position];
  const chances = chancesOfWins(legs);
  const parts = legs.length < 5 ? [1] : [2 / 3, 1 / 3];
  return [
    { winLegs: legs.length, price: parlayPrice(legs, share) },
    ...parts.map((part, index) => {
      const winLegs = legs.length - index - 1;
      return { winLegs, price: priceOfReturn(Math.max(1.01, ((1 - share) * part) / chances[winLegs]!)) };
    }),
  ];
}

/** A line on these legs, all of which win. */
function linePrice({ kind, teaserLevel = 1, flexPosition }: Terms, legs: readonly PricedLeg[]): Price {
  if (kind === 'teaser') return priceOfReturn(TEASED_LEG[teaserLevel - 1]! ** legs.length);
  return kind === 'flex' ? flexBands(legs, flexPosition)[0]!.price : parlayPrice(legs);
}

export type Outcome = 'won' | 'lost' | 'void';

/** What a stake of 1 in every line returns, all lines together. A leg that is void drops out. */
export function returnsOf<Leg extends PricedLeg>(terms: Terms<Leg>, outcomeOf: (leg: Leg) => Outcome): number {
  return sum(
    combinations(terms.legs, terms.legsPerLine).map((line) => {
      const legs = line.filter((leg) => outcomeOf(leg) !== 'void');
      const won = legs.filter((leg) => outcomeOf(leg) === 'won');
      // There is no teaser of one leg.
      if (legs.length === 0 || (terms.kind === 'teaser' && won.length === 1 && legs.length === 1)) return 1;
      if (terms.kind === 'flex') {
        const band = flexBands(legs, terms.flexPosition).find(({ winLegs }) => winLegs === won.length);
        return band ? returnOf(band.price) : 0;
      }
      return won.length < legs.length ? 0 : returnOf(linePrice(terms, legs));
    }),
  );
}

/** Of one line, if everything wins. The lines of a round robin differ, so it has their average. */
export function priceOf(terms: Terms): Price {
  const lines = linesOf(terms);
  if (lines === 1) return linePrice(terms, terms.legs);
  const decimal = returnsOf(terms, () => 'won') / lines;
  return { ...priceOfReturn(decimal), decimal };
}

/** Rounded once, over all lines. Without the first rounding, 8.7 x 1.5 cents would come out below the half. */
export const centsFor = (stakePerLineCents: number, returns: number): number =>
  Math.round(Number((stakePerLineCents * returns).toFixed(6)));
