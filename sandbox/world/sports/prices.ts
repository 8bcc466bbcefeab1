/** One price in its three notations. The decimal one is unrounded, so that whoever reckons with it gets the same cents. */
export interface Price {
  american: number;
  decimal: number;
  fraction: string;
}

/** What the book keeps: both sides of an even market stand at -110. */
const OVERROUND = 1.048;

/** Up to which American price which step is used, so that a small shift moves nothing. */
const LADDER = [
  [200, 5],
  [400, 10],
  [1000, 25],
  [2500, 100],
  [Infinity, 500],
] as const;
const LONGEST_PRICE = 25_000;
const SHORTEST_PRICE = -10_000;

const greatestDivisor = (one: number, other: number): number => (other ? greatestDivisor(other, one % other) : one);

export function americanPrice(odds: number): Price {
  const american = odds === -100 ? 100 : odds;
  const [profit, stake] = american > 0 ? [american, 100] : [100, -american];
  const divisor = greatestDivisor(profit, stake);
  return {
    american,
    decimal: 1 + profit / stake,
    fraction: `${profit / divisor}/${stake / divisor}`,
  };
}

/** What a stake of 1 returns, unrounded. */
export const returnOf = ({ american }: Price): number => 1 + (american > 0 ? american / 100 : 100 / -american);

const toAmerican = (decimal: number) => (decimal >= 2 ? (decimal - 1) * 100 : -100 / (decimal - 1));

/** The nearest whole American price, as for a parlay. */
export const priceOfReturn = (decimal: number): Price => americanPrice(Math.round(toAmerican(decimal)));

/** The price for a chance of winning, with the margin. Long shots carry more of it, as in any book. */
export function priceOfChance(chance: number): Price {
  const implied = Math.min(0.995, chance + (OVERROUND - 1) * Math.sqrt(chance * (1 - chance)));
  const exact = Math.max(SHORTEST_PRICE, Math.min(LONGEST_PRICE, toAmerican(1 / implied)));
  const [, step] = LADDER.find(([upTo]) => Math.abs(exact) <= upTo)!;
  return americanPrice(Math.round(exact / step) * step);
}

export const signed = ({ american }: Price): string => `${american > 0 ? '+' : ''}${american}`;
