/*
 * Writes amounts as a currency symbol followed by digits grouped the US way, with at most two
 * decimals.
 */
import { centsToDollars } from '@varantis/platform';

export const CURRENCY_SYMBOLS: Record<string, string> = { USD: '$', CAD: 'C$', EUR: '€', GBP: '£' };

/**
 * A code without a symbol stands for itself: 5 in CHF becomes "CHF5.00".
 */
const symbolOf = (currency: string) => CURRENCY_SYMBOLS[currency] ?? currency;

const format = (amount: number, minimumFractionDigits: number) =>
  new Intl.NumberFormat('en-US', { minimumFractionDigits, maximumFractionDigits: 2 }).format(amount);

export const formatCurrency = (amount: number, currency = 'USD'): string => symbolOf(currency) + format(amount, 2);

/**
 * Whole amounts lose their decimals: 1200 gives "$1,200".
 */
export const formatCurrencyCompact = (amount: number, currency = 'USD'): string =>
  symbolOf(currency) + (amount === 0 ? '0' : format(amount, 0));

/**
 * Null needs the `??`, since a default parameter replaces undefined alone.
 */
export const formatCentsAsCurrency = (cents: number, currency?: string | null): string =>
  formatCurrency(centsToDollars(cents), currency ?? 'USD');
