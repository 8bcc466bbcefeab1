/*
 * Binds amount formatting to the currency of the current jurisdiction and hands it out together
 * with the two converters between cents and dollars.
 */
import {
  type CurrencyFormat,
  resolveCurrency,
  formatCurrency,
  useCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { centsToDollars, dollarsToCents } from '@varantis/platform';
import { useMemo } from 'react';

/** Amounts of the cashier are in cents; `format` takes dollars. */
export function useCurrency() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const currency = resolveCurrency(jurisdictionCode ?? '');
  return useMemo(
    () => ({
      currency,
      // The options are spread last, so a `currency` among them wins over the jurisdiction's.
      format: (amount: number, options?: CurrencyFormat) => formatCurrency(amount, { currency, ...options }),
      toDollars: centsToDollars,
      toCents: dollarsToCents,
    }),
    [currency],
  );
}
