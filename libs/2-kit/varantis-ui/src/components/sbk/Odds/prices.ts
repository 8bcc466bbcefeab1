import type { PriceRecord } from './formatOdds';

/** A price in the long form, the short one, or both: pages, quotes and pushes differ. */
export interface Odds extends PriceRecord {
  american?: string | null;
  /** The return for each unit staked, stake included. */
  decimal?: number | null;
  fractional?: string | null;
}

type OddsFormat = 'american' | 'decimal' | 'fractional';
type Maybe<T> = T | null | undefined;

const isPositive = (value: unknown): value is number => typeof value === 'number' && value > 0 && value < Infinity;

/** 0 without a usable price. */
export function getDecimalOdds(odds: Maybe<Odds>): number {
  if (isPositive(odds?.decimal)) return odds.decimal;
  const short = Number(odds?.d ?? 0);
  return isPositive(short) ? short : 0;
}

export const getFractionalOdds = (odds: Maybe<Odds>): string | undefined => odds?.fractional || odds?.f || undefined;

export const americanToDecimalOdds = (american: number): number =>
  1 + (american >= 0 ? american / 100 : 100 / -american);

export function decimalToAmerican(decimal: number): number {
  if (decimal >= 2) return Math.round((decimal - 1) * 100);
  return decimal > 1 ? Math.round(-100 / (decimal - 1)) : 100;
}

export const formatAmericanOdds = (american: number): string => (american > 0 ? `+${american}` : String(american));

const signed = (american: number) => (american >= 0 ? `+${american}` : String(american));

export function getAmericanOdds({ american, a, d }: Odds): string {
  if (american) return /^[+-]/.test(american) ? american : `+${american}`;
  const short = a == null || a === '' ? Number.NaN : Number(a);
  if (Number.isFinite(short)) return signed(short);
  return isPositive(Number(d)) ? signed(decimalToAmerican(Number(d))) : '+100';
}

/** Undefined for a price without decimal odds, where the format needs them. */
export function getOddsString(odds: Odds, format: OddsFormat): string | undefined {
  const decimal = getDecimalOdds(odds);
  const decimalText = decimal ? decimal.toFixed(2) : undefined;
  switch (format) {
    case 'american':
      return getAmericanOdds(odds);
    case 'decimal':
      return decimalText;
    case 'fractional':
      return getFractionalOdds(odds) ?? decimalText;
    default:
      return undefined;
  }
}

const FRACTION = /^(\d+)\/(\d+)$/;

export const isValidFraction = (text: string): boolean => FRACTION.test(text);

/** The win for each unit staked; 0 for anything but a fraction. */
export function fractionToDouble(text: string): number {
  const [, numerator, denominator] = FRACTION.exec(text) ?? [];
  return Number(denominator) > 0 ? Number(numerator) / Number(denominator) : 0;
}

/** Not only whole numbers: the back-end also quotes fractions such as "4.5/1". */
export function fractionToDecimal(text: string): number {
  const [numerator = '', denominator = '', ...rest] = text.split('/');
  const divisor = Number.parseFloat(denominator);
  if (rest.length > 0 || denominator === '' || divisor === 0) return 0;
  return 1 + Number.parseFloat(numerator) / divisor;
}

const greatestCommonDivisor = (a: number, b: number): number => (b === 0 ? a : greatestCommonDivisor(b, a % b));

export function reduceFraction(fraction: string | number, denominator = 0): string {
  if (typeof fraction === 'string') {
    const [, above, below] = FRACTION.exec(fraction) ?? [];
    return above === undefined ? fraction : reduceFraction(Number(above), Number(below));
  }
  if (denominator === 0) return `${fraction}/0`;
  const divisor = greatestCommonDivisor(Math.abs(fraction), Math.abs(denominator));
  return `${fraction / divisor}/${denominator / divisor}`;
}

export function compareAgainstOldPrice(odds: Odds, old: Maybe<Odds>): 'same' | 'increased' | 'decreased' {
  if (!old || (odds.a === old.a && odds.d === old.d && odds.f === old.f)) return 'same';
  const isHigher =
    odds.a == null || old.a == null ? getDecimalOdds(odds) > getDecimalOdds(old) : Number(odds.a) > Number(old.a);
  return isHigher ? 'increased' : 'decreased';
}

const americanValue = ({ american, a }: Odds) => Number.parseInt(String(a ?? american), 10);

/**
 * Where a price went, seen by the player: "up" is longer odds. Some pages give rounded decimal odds alone, so
 * 1.91 after 1.909 has not moved. American odds are exact: -202 after -200 has.
 */
export function getPriceMove(odds: Odds, old: Maybe<Odds>): 'up' | 'down' | 'none' {
  const [decimal, before] = [getDecimalOdds(odds), getDecimalOdds(old)];
  if (!old || !decimal || !before || decimal === before) return 'none';
  const [american, americanBefore] = [americanValue(odds), americanValue(old)];
  const isExact = !Number.isNaN(american + americanBefore);
  if (isExact ? american === americanBefore : decimal.toFixed(2) === before.toFixed(2)) return 'none';
  return decimal > before ? 'up' : 'down';
}

/** The price with both forms filled in from each other, so that no reader has to know where it came from. */
export function normalizePrice(odds: Odds) {
  const value = americanValue(odds);
  const a = Number.isNaN(value) ? undefined : value;
  const decimal = getDecimalOdds(odds);
  const fractional = getFractionalOdds(odds);
  return {
    american: odds.american || (a === undefined ? undefined : formatAmericanOdds(a)),
    decimal,
    fractional,
    a,
    d: decimal,
    f: fractional,
  };
}
