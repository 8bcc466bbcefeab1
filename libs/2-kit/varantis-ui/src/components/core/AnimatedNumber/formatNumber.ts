import { CURRENCY_SYMBOLS } from '@varantis/core-jurisdiction';

export type NumberFormat = 'currency' | 'canadianCurrency' | 'integer' | (string & {});

const options: Record<string, Intl.NumberFormatOptions> = {
  currency: { style: 'currency', currency: 'USD' },
  canadianCurrency: { style: 'currency', currency: 'USD' },
  integer: { maximumFractionDigits: 0 },
};
const formatters = new Map<string, Intl.NumberFormat>();

/** The text of a number that may be running: making a formatter for every frame would be felt. */
export function formatNumber(value: number, format: NumberFormat = 'currency', locale = 'en-US'): string {
  const key = `${locale} ${format}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    formatter = new Intl.NumberFormat(locale, options[format]);
    formatters.set(key, formatter);
  }
  const text = formatter.format(value);
  return format === 'canadianCurrency' ? text.replace('$', () => CURRENCY_SYMBOLS.CAD) : text;
}
