import { dollarSign } from '@varantis/core-jurisdiction';
import { getCurrencyCodeByRegion } from './brands';

const grouped = (amount: number, minimum: number, maximum: number) =>
  amount.toLocaleString('en-US', { minimumFractionDigits: minimum, maximumFractionDigits: maximum });

/** A whole amount in thousands: "$10,000" is "$10k". Amounts with cents stay as they came. */
export function formatLargeNumbers(text: string, prefix = '', currencyCode = 'USD'): string {
  const tail = (/[\d,]*\.?\d*$/.exec(text)?.[0] ?? '').replace(/,$/, '');
  const [whole = '', fraction = '00'] = tail.split('.');
  if (!whole) return '';
  if (whole === '0' && fraction === '00') return `${prefix}0.00`;
  if (fraction !== '00') return text;
  const isShort = whole.length < (currencyCode === 'CAD' ? 5 : 6);
  return isShort || !whole.endsWith('000') ? `${prefix}${whole}` : `${prefix}${whole.slice(0, -3).replace(/,$/, '')}k`;
}

/** The lowest bet as a badge says it: "25¢", "$5". */
export function formatMinBet(text?: string | null, symbol = dollarSign()): string {
  if (!text) return `${symbol}0`;
  const plain = text.replace(/[C$,]/g, '');
  const amount = Number(plain);
  // Digits are moved and not multiplied: 0.55 times 100 is 55.00000000000001.
  if (plain !== '' && amount < 1) return `${Number(`${plain}e2`)}¢`;
  const [whole, fraction] = text.split('.');
  return fraction === '00' ? whole! : text;
}

/**
 * A limit that the casino's content gives as a number. Without a region it comes back untouched.
 * The short form is for tiles.
 */
export function formatContentStackMinMax(amount: number, region = '', isShort = false): string | number {
  if (!region) return amount;
  const symbol = dollarSign(region);
  if (!amount) return `${symbol}0.00`;
  if (!isShort) return `${symbol}${Number.isInteger(amount) ? grouped(amount, 0, 0) : grouped(amount, 2, 2)}`;
  const text = grouped(amount, 2, 3);
  const [whole = '', fraction = ''] = text.split('.');
  if (whole === '0' && fraction !== '00') return `${symbol}.${fraction}`;
  if (fraction !== '00') return symbol + text;
  return formatLargeNumbers(whole === '0' ? text : whole, symbol, getCurrencyCodeByRegion(region));
}
