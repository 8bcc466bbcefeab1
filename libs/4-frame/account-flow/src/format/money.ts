import { dollarSign } from '@varantis/core-jurisdiction';

type Code = string | null | undefined;
type Amount = number | null | undefined;

const decimals = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });

/** "$1,234.50". Without a code that of the current jurisdiction counts; an empty one is a code. */
export const formatCurrency = (amount: number, code?: Code): string => dollarSign(code) + decimals.format(amount);

/** NaN for what is no number; null and empty text are zero. */
export const formatCentsToDollars = (cents: number | string | null | undefined): number =>
  cents === undefined ? NaN : Number(cents) / 100;

/** "-$12.50", as the header and the cashier write what is owed. */
export function formatDollarDisplay(cents: number | string | null | undefined, code?: Code): string {
  const amount = formatCentsToDollars(cents);
  if (Number.isNaN(amount)) return '';
  return amount < 0 ? `-${formatCurrency(-amount, code)}` : formatCurrency(amount, code);
}

/** Nothing owes no minus. Android knows no `signDisplay` for that. */
const withPrefix = (amount: number, code: Code) =>
  dollars
    .format(amount)
    .replace(/^-(?=\$0\.00$)/, '')
    .replace('$', () => dollarSign(code ?? ''));

const isNumber = (amount: Amount): amount is number => typeof amount === 'number' && !Number.isNaN(amount);

/** "$1,234", "-$20"; empty while the balance is unknown. */
export const formatAccountBalance = (amount: Amount, code: Code): string =>
  isNumber(amount) ? withPrefix(amount, code).replace(/\.00$/, '') : '';

/** "$1,234.00", as in a list of amounts. */
export const formatAccountBalanceLedger = (amount: Amount, code: Code): string =>
  withPrefix(isNumber(amount) ? amount : 0, code);
