import { type Currency, currencyOf, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { centsToDollars, CURRENCY_SYMBOLS, dollarsToCents } from '@varantis/platform';
import { useMemo } from 'react';

interface FormatOptions {
  currency?: Currency;
  /** "$25" for whole dollars. */
  stripZeros?: boolean;
}

const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });

export function formatCurrency(amount: number, { currency = 'USD', stripZeros = false }: FormatOptions = {}): string {
  const text = dollars.format(amount);
  const withPrefix = text.replace('$', () => CURRENCY_SYMBOLS[currency]!);
  return stripZeros && Number.isInteger(amount) ? withPrefix.replace(/\.00$/, '') : withPrefix;
}

export const resolveCurrency = (jurisdictionCode: string): Currency => currencyOf(jurisdictionCode);

/** Amounts of the cashier are in cents; `format` takes dollars. */
export function useCurrency() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const currency = resolveCurrency(jurisdictionCode ?? '');
  return useMemo(
    () => ({
      currency,
      format: (amount: number, options?: FormatOptions) => formatCurrency(amount, { currency, ...options }),
      toDollars: centsToDollars,
      toCents: dollarsToCents,
    }),
    [currency],
  );
}
