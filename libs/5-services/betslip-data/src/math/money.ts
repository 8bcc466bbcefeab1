import { type Currency, CURRENCY_SYMBOLS, resolveCurrency, formatCentsAsCurrency } from '@varantis/core-jurisdiction';
import { centsToDollars, dollarsToCents, readTypedAmount } from '@varantis/platform';

export type { Currency };

/** Of the place that a universe such as "bq-on" stands for or, without one, of the current place. */
export const currencyOfUniverse = (universe: string | null | undefined): Currency =>
  resolveCurrency(universe?.split('-').at(-1));

export const getCurrencySymbol = (currency: Currency): string => CURRENCY_SYMBOLS[currency];

export const centsToCurrencyString = (cents: number, currency: Currency): string =>
  formatCentsAsCurrency(cents, currency);

/** Whole dollars without decimals, as on a pill: "$5", "$5.50". */
export function formatCentsTrimmingTrailingZeros(cents: number | null | undefined, symbol: string): string | null {
  if (cents == null) return null;
  return `${symbol}${cents % 100 === 0 ? cents / 100 : (cents / 100).toFixed(2)}`;
}

export const dollarsToPennies = (dollars: number): number => Math.round(dollars * 100);
export const penniesToDollars = (cents: number): number => centsToDollars(cents);

/** A half cent goes up, as on the back-end, also where a binary fraction makes it a little less. */
export const roundToCents = (dollars: number): number => centsToDollars(dollarsToCents(dollars));

/** A typed amount; 0 when there is none. */
export const parseAmount = (text: string): number => Number(readTypedAmount(text).amount);

/** An amount as a text field shows it: empty unless there is something to show. */
export const amountText = (dollars: number): string => (dollars > 0 ? dollars.toFixed(2) : '');
