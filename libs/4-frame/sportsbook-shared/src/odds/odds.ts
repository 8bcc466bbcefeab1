import { ODDS_TYPE, SIGN, SPECIAL_ODDS, type OddsType } from '../api/marketTypes';
import type { PriceDto } from '../api/records';
import { userPreferences$ } from '../preferences/userPreferences';

export const INVALID_ODDS = 'N/A';

/** A price in short keys as it may really arrive: any value may be missing, or "N/A". */
export interface ShortPrice {
  a?: number | string | null;
  d?: number | string | null;
  f?: string | null;
}

interface FullPrice {
  a: string | undefined;
  d: number | undefined;
  f: string | undefined;
  american: string | undefined;
  decimal: number | undefined;
  fractional: string | undefined;
}

type Maybe<T> = T | null | undefined;

/** The player's preference says "fractional" where the sportsbook says "fraction". */
export function toSportsbookOddsType(preference?: string | null): OddsType {
  if (preference === 'fractional' || preference === ODDS_TYPE.FRACTION) return ODDS_TYPE.FRACTION;
  return preference === ODDS_TYPE.DECIMAL ? ODDS_TYPE.DECIMAL : ODDS_TYPE.AMERICAN;
}

/** The player's format as of now, for a fetch. A view follows `userPreferences$` instead. */
export const currentOddsType = (): OddsType => toSportsbookOddsType(userPreferences$.oddsFormat.peek());

/** No odds are 0, so 0 counts as missing. */
function oddsValue(value: Maybe<number | string>): number | undefined {
  const number = Number(value);
  return number !== 0 && Number.isFinite(number) ? number : undefined;
}

const signed = (value: number) => `${value > 0 ? SIGN.PLUS : ''}${value}`;

export function convertToFullPriceObject(price: Maybe<ShortPrice & PriceDto>): FullPrice | undefined {
  if (!price) return undefined;
  const a = price.a == null ? price.american : String(price.a);
  const d = price.d == null ? price.decimal : oddsValue(price.d);
  const f = price.f ?? price.fractional;
  return { a, d, f, american: a, decimal: d, fractional: f };
}

function americanText({ american, decimal = 0 }: FullPrice): string {
  if (american) {
    const value = oddsValue(Number.parseInt(american, 10));
    return value === undefined ? '' : signed(value);
  }
  if (decimal >= 2) return signed(Math.round((decimal - 1) * 100));
  return american !== '' && decimal > 1 ? signed(Math.round(-100 / (decimal - 1))) : '';
}

/** The price of a quick pick, which may come with only some of its forms: the missing one is worked out. */
function displayOddsConversion(price: Maybe<ShortPrice & PriceDto>, oddsType?: OddsType): string | undefined {
  const full = convertToFullPriceObject(price);
  if (!full) return undefined;
  if (oddsType === ODDS_TYPE.AMERICAN) return americanText(full);

  const { decimal, fractional } = full;
  if (oddsType === ODDS_TYPE.DECIMAL && decimal) return decimal.toFixed(2);
  if (oddsType === ODDS_TYPE.FRACTION && fractional === '1/1') return SPECIAL_ODDS.EVS;
  if (fractional && fractional !== '0/0') return fractional;
  if (!decimal) return '';
  return `${(decimal - 1).toFixed(Number.isInteger(decimal) ? 0 : 2)}/1`;
}

export const calculateOdds = {
  decimal: (price: Maybe<ShortPrice>): string => oddsValue(price?.d)?.toFixed(2) ?? INVALID_ODDS,

  american(price: Maybe<ShortPrice>): string {
    const value = oddsValue(price?.a);
    return value === undefined ? INVALID_ODDS : signed(Math.round(value));
  },

  fraction(price: Maybe<ShortPrice>): string {
    if (typeof price?.f !== 'string') return INVALID_ODDS;
    const [numerator, denominator] = price.f.split('/');
    return Number.isNaN(Number(numerator) / Number(denominator)) ? INVALID_ODDS : price.f;
  },

  displayOddsConversion,
};

export const generateSimpleOddsFromPrice = (price: Maybe<ShortPrice>, oddsType?: OddsType): string =>
  calculateOdds[oddsType ?? ODDS_TYPE.AMERICAN](price);

export const generateSimpleOdds = (selection: { price?: Maybe<ShortPrice> }, oddsType?: OddsType): string =>
  generateSimpleOddsFromPrice(selection.price, oddsType);
