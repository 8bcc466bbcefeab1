import { centsToDollars } from '@varantis/platform';
import { isCanadianRegion } from '../tables/rules';
import { peekCode } from './jurisdictionState';

export type Currency = 'USD' | 'CAD';

export const CURRENCY_SYMBOLS = { USD: '$', CAD: 'C$', EUR: '€', GBP: '£' };

/** A currency without a symbol is written by its code: "JPY5.00". */
const symbolOf = (currency: string): string =>
  (CURRENCY_SYMBOLS as Record<string, string | undefined>)[currency] ?? currency;

/** What players are paid in: of a jurisdiction or, without a code, of the current one. */
export const resolveCurrency = (code?: string | null): Currency =>
  isCanadianRegion(code ?? peekCode()) ? 'CAD' : 'USD';

/** "$", or "C$" in Canada. */
export const dollarSign = (code?: string | null): string => CURRENCY_SYMBOLS[resolveCurrency(code)];

export interface CurrencyFormat {
  /** By default that of the current jurisdiction. */
  currency?: string;
  /** "$25" for whole dollars. */
  stripZeros?: boolean;
}

/** Made once: making one takes far longer than its use, and an amount that climbs is written many times a second. */
let withCents: Intl.NumberFormat | undefined;

/** An amount in dollars: "$1,234.50", "-C$5.00". */
export function formatCurrency(
  amount: number,
  { currency = resolveCurrency(), stripZeros = false }: CurrencyFormat = {},
): string {
  withCents ??= new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
  const digits = withCents.format(Math.abs(amount));
  // Nothing owes no minus.
  const minus = amount < 0 && digits !== '0.00' ? '-' : '';
  const isShort = stripZeros && Number.isInteger(amount);
  return minus + symbolOf(currency) + (isShort ? digits.slice(0, -3) : digits);
}

/** The same without closing zeros: "$1,234.5", "$12". */
export const formatCurrencyCompact = (amount: number, currency?: string): string =>
  formatCurrency(amount, { currency }).replace(/\.?0+$/, '');

export const formatCentsAsCurrency = (cents: number, currency?: string | null): string =>
  formatCurrency(centsToDollars(cents), { currency: currency ?? undefined });

/** Cents in a jurisdiction's currency. Empty while they are unknown. */
export const formatDollarDisplay = (cents: number | null | undefined, code?: string | null): string =>
  cents == null ? '' : formatCentsAsCurrency(cents, resolveCurrency(code));
