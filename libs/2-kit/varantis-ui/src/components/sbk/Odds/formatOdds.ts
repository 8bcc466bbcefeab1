import { formatAmericanOdds } from './prices';

/** One price as American, decimal and fractional odds. Any of them may be missing, or "N/A". */
export interface PriceRecord {
  a?: number | string | null;
  d?: number | string | null;
  f?: string | null;
}

/** The player's preference says "fractional", which is no key here: map it first. */
const oddsFormatMap = { american: 'a', a: 'a', decimal: 'd', d: 'd', fraction: 'f', f: 'f' } as const;

export type OddsFormat = keyof typeof oddsFormatMap;

const isWholeNumber = (text: string) => /^\d+$/.test(text);

/** Gives unsigned American odds their plus. Every other text, "SUSP" or "5/2", stays as it is. */
function oddsToStr(value: string | number | null | undefined): string {
  const text = String(value ?? '');
  return isWholeNumber(text) ? `+${text}` : text;
}

export function formatOdds(
  price: PriceRecord | string | number | null | undefined,
  oddsFormat: OddsFormat | (string & {}) = 'american',
): string | null | undefined {
  if (price === null || price === undefined) return price;
  if (typeof price === 'string') return oddsToStr(price);
  if (typeof price === 'number') return formatAmericanOdds(price);
  if (typeof price !== 'object') return null;

  const field = Object.hasOwn(oddsFormatMap, oddsFormat) ? oddsFormatMap[oddsFormat as OddsFormat] : 'a';
  if (field === 'a') return oddsToStr(price.a);
  const text = String(price[field] ?? '');
  // A bare "2" would be read, by players and by parseOdds, as American odds.
  return field === 'd' && isWholeNumber(text) ? `${text}.00` : text;
}
