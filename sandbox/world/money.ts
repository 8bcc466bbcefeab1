import type { Account } from './player';

type Place = Pick<Account, 'universe'>;

/** Provinces are named like "bq-ca-on", and their players are paid in dollars of their own. */
export const currencyOf = ({ universe }: Place): 'CAD' | 'USD' => (universe.startsWith('bq-ca-') ? 'CAD' : 'USD');

export const dollarSign = (place: Place): string => (currencyOf(place) === 'CAD' ? 'C$' : '$');

const amount = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/** "$1,234.50", "-C$20.00" */
export const writeCents = (cents: number, place: Place): string =>
  `${cents < 0 ? '-' : ''}${dollarSign(place)}${amount.format(Math.abs(cents) / 100)}`;
