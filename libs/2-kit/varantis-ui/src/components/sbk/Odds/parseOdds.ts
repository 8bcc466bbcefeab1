export type OddsType = 'american' | 'fractional' | 'decimal' | 'SP' | 'number';

interface ParsedOdds {
  /** The price in its own notation: -110, the quotient of a fraction, 1.91. */
  odds: number | null;
  type: OddsType;
  fractions?: string[];
  /** Decimal odds, the stake included. Not finite for a text that is no price. */
  exactOdds: number | null;
}

const americanToDecimal = (american: number) => (american > 0 ? american / 100 : 100 / Math.abs(american)) + 1;

/** Not round-half-up: a third decimal of 5 or less is cut off, whatever follows it. */
function toTwoPlaces(decimal: number): number {
  const [whole, digits = ''] = String(decimal).split('.');
  if (digits.length < 3) return decimal;
  return Number(Number(digits[2]) > 5 ? decimal.toFixed(2) : `${whole}.${digits.slice(0, 2)}`);
}

/** Reads a price in any format. A bare whole number is American, so the number 2 means +2. */
export function parseOdds(value: string | number | null | undefined): ParsedOdds {
  if (value === null) return { odds: null, type: 'number', exactOdds: null };
  if (typeof value === 'string') {
    const word = value.toLowerCase();
    if (word === 'evs' || word === 'sp') {
      return { odds: 1, type: word === 'sp' ? 'SP' : 'fractional', fractions: ['1', '1'], exactOdds: 2 };
    }
    if (value.startsWith('+') || value.startsWith('-')) {
      const odds = Number(value.replace('+', ''));
      return { odds, type: 'american', exactOdds: toTwoPlaces(americanToDecimal(odds)) };
    }
    if (value.includes('/')) {
      const fractions = value.split('/');
      const odds = Number(fractions[0]) / Number(fractions[1]);
      return { odds, type: 'fractional', fractions, exactOdds: toTwoPlaces(odds + 1) };
    }
  }
  const odds = Number(value);
  if (String(value).includes('.')) return { odds, type: 'decimal', exactOdds: odds };
  return { odds, type: 'number', exactOdds: americanToDecimal(odds) };
}

/** "15", "9.10" or "1,619.50": cents only where there are some. */
export const formatAmount = (amount: number) =>
  amount
    .toFixed(2)
    .replace('.00', '')
    .replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** What a stake wins on top of itself; nothing when the odds are no usable price. */
export function winningsOf(stake: number, odds: string): number | undefined {
  const { exactOdds } = parseOdds(odds);
  return exactOdds && Number.isFinite(exactOdds) ? stake * exactOdds - stake : undefined;
}
