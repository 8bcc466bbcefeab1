/*
 * Writes an amount as a currency symbol followed by the number in en-US form with two decimals.
 * Cents are divided by 100 first and then take the same path.
 */
import { centsToDollars } from './money';

export const CURRENCY_SYMBOLS: Record<string, string> = { USD: '$', CAD: 'C$', EUR: '€', GBP: '£' };

const symbolOf = (currency: string) => CURRENCY_SYMBOLS[currency] ?? currency;

const formatOf = (minimumFractionDigits: number) =>
  new Intl.NumberFormat('en-US', { minimumFractionDigits, maximumFractionDigits: 2 });

/** Made once: an amount that climbs is written many times a second. */
let withCents: Intl.NumberFormat | undefined;

export function formatCurrency(amount: number, currency = 'USD'): string {
  withCents ??= formatOf(2);
  return symbolOf(currency) + withCents.format(amount);
}

/**
 * A default parameter stands in for undefined only, so null is turned into USD here.
 */
export const formatCentsAsCurrency = (cents: number, currency?: string | null): string =>
  formatCurrency(centsToDollars(cents), currency ?? 'USD');
