/*
 * Turns a price that may lack some of its forms into text. The simple generators look up a strict
 * reader in calculateOdds, which takes only the field of its own format and answers INVALID_ODDS
 * when that is unusable. displayOddsConversion instead merges the short and long field names
 * first, then falls back from one form to another, and ends in an empty string or undefined.
 */
import type { PriceRecord } from './formatOdds';
import { decimalToAmerican, formatAmericanOdds } from './prices';

export const INVALID_ODDS = 'N/A';

/** What the player reads as their odds format, in the sportsbook's words. */
type OddsType = 'american' | 'decimal' | 'fraction';

/** Either form, or both. */
type AnyPrice = PriceRecord & { american?: string; decimal?: number; fractional?: string };

interface FullPrice {
  a: string | undefined;
  d: number | undefined;
  f: string | undefined;
  american: string | undefined;
  decimal: number | undefined;
  fractional: string | undefined;
}

type Maybe<T> = T | null | undefined;

/** No odds are 0, so 0 counts as missing. */
function oddsValue(value: Maybe<number | string>): number | undefined {
  // Number turns null and "" into 0, and undefined and "N/A" into NaN; the next line maps all four
  // to undefined.
  const number = Number(value);
  return number !== 0 && Number.isFinite(number) ? number : undefined;
}

export function convertToFullPriceObject(price: Maybe<AnyPrice>): FullPrice | undefined {
  if (!price) return undefined;
  const a = price.a == null ? price.american : String(price.a);
  // The long field steps in only when d is null or undefined: a d of "N/A" gives undefined even
  // beside a usable decimal.
  const d = price.d == null ? price.decimal : oddsValue(price.d);
  const f = price.f ?? price.fractional;
  return { a, d, f, american: a, decimal: d, fractional: f };
}

function americanText({ american, decimal = 0 }: FullPrice): string {
  if (american) {
    // parseInt cuts "-110.4" to -110. "N/A" gives NaN and so an empty text, without trying the
    // decimal.
    const value = oddsValue(Number.parseInt(american, 10));
    return value === undefined ? '' : formatAmericanOdds(value);
  }
  return decimal >= 2 || (american !== '' && decimal > 1) ? formatAmericanOdds(decimalToAmerican(decimal)) : '';
}

/** The price of a quick pick, which may come with only some of its forms: the missing one is worked out. */
function displayOddsConversion(price: Maybe<AnyPrice>, oddsType?: OddsType): string | undefined {
  const full = convertToFullPriceObject(price);
  if (!full) return undefined;
  if (oddsType === 'american') return americanText(full);

  // A format without its own form falls through: decimal odds asked of -110 and 10/11 read
  // "10/11".
  const { decimal, fractional } = full;
  if (oddsType === 'decimal' && decimal) return decimal.toFixed(2);
  if (oddsType === 'fraction' && fractional === '1/1') return 'EVS';
  if (fractional && fractional !== '0/0') return fractional;
  if (!decimal) return '';
  // The win for each unit staked, over 1: 3 gives "2/1" and 2.5 gives "1.50/1".
  return `${(decimal - 1).toFixed(Number.isInteger(decimal) ? 0 : 2)}/1`;
}

export const calculateOdds = {
  decimal: (price: Maybe<PriceRecord>): string => oddsValue(price?.d)?.toFixed(2) ?? INVALID_ODDS,

  american(price: Maybe<PriceRecord>): string {
    const value = oddsValue(price?.a);
    return value === undefined ? INVALID_ODDS : formatAmericanOdds(Math.round(value));
  },

  fraction(price: Maybe<PriceRecord>): string {
    if (typeof price?.f !== 'string') return INVALID_ODDS;
    const [numerator, denominator] = price.f.split('/');
    // "0/0" and a text without a slash both divide to NaN, so neither is shown as a fraction.
    return Number.isNaN(Number(numerator) / Number(denominator)) ? INVALID_ODDS : price.f;
  },

  displayOddsConversion,
};

export const generateSimpleOddsFromPrice = (price: Maybe<PriceRecord>, oddsType?: OddsType): string =>
  calculateOdds[oddsType ?? 'american'](price);

export const generateSimpleOdds = (selection: { price?: Maybe<PriceRecord> }, oddsType?: OddsType): string =>
  generateSimpleOddsFromPrice(selection.price, oddsType);
