import { formatCurrency } from '@varantis/core-jurisdiction';

/** How often something is wagered ("5x"), or the amount that comes to ("$37.50"). */
export function formatWageringValue(
  value: number,
  mode?: string,
  multiplier = 1,
  amount?: number,
  deduction = 0,
): string {
  if (mode !== 'monetary') return `${Number((value * multiplier).toFixed(2))}x`;
  const dollars = amount === undefined ? 0 : (amount - deduction) * value;
  return formatCurrency(dollars, { stripZeros: true });
}
