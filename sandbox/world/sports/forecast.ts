import { range, sum } from './dice';

/** How a whole number (a score, a lead, a player's rebounds) will stand at the end. */
export interface Forecast {
  soFar: number;
  /** Mean and variance of what is still to come. Both are 0 once the number is final. */
  toCome: number;
  variance: number;
  /** A count of rare things, such as goals, which a bell curve would describe badly. */
  isRare?: boolean;
}

/** The logistic curve that is within a hundredth of the normal distribution. */
export const bellBelow = (deviations: number): number => 1 / (1 + Math.exp(-1.702 * deviations));

export const expected = ({ soFar, toCome }: Forecast): number => soFar + toCome;

export function chanceAbove({ soFar, toCome, variance, isRare }: Forecast, line: number): number {
  const needed = Math.floor(line) + 1 - soFar;
  if (variance === 0) return needed <= 0 ? 1 : 0;
  if (!isRare) return bellBelow((toCome - needed + 0.5) / Math.sqrt(variance));
  let term = Math.exp(-toCome);
  const fewer = range(Math.max(0, needed)).map((count) => (count === 0 ? term : (term *= toCome / count)));
  return Math.max(0, 1 - sum(fewer));
}

export const chanceBelow = (forecast: Forecast, line: number): number => 1 - chanceAbove(forecast, Math.ceil(line) - 1);

export const chanceBetween = (forecast: Forecast, lowest: number, highest: number): number =>
  chanceAbove(forecast, lowest - 1) - (highest === Infinity ? 0 : chanceAbove(forecast, highest));

export const plus = (one: Forecast, other: Forecast): Forecast => ({
  soFar: one.soFar + other.soFar,
  toCome: one.toCome + other.toCome,
  variance: one.variance + other.variance,
  isRare: one.isRare,
});

export const minus = (one: Forecast, other: Forecast): Forecast => ({
  soFar: one.soFar - other.soFar,
  toCome: one.toCome - other.toCome,
  variance: one.variance + other.variance,
});
