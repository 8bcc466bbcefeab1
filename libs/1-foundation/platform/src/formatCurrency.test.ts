/*
 * Pins down the written form of amounts: the minus sign follows the symbol, and an unlisted
 * currency shows its code.
 */
import { formatCentsAsCurrency, formatCurrency } from './formatCurrency';

it('writes amounts in the way of the currency', () => {
  expect(formatCurrency(1234.5)).toBe('$1,234.50');
  expect(formatCurrency(-5)).toBe('$-5.00');
  expect(formatCurrency(5, 'JPY')).toBe('JPY5.00');
  expect(formatCentsAsCurrency(123450, null)).toBe('$1,234.50');
});
