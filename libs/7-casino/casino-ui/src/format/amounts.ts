import { dollarSign } from '@varantis/core-jurisdiction';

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
