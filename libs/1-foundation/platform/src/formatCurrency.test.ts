import { formatCentsAsCurrency, formatCurrency, formatCurrencyCompact } from './formatCurrency';

it('writes amounts in the way of the currency', () => {
  expect(formatCurrency(1234.5)).toBe('$1,234.50');
  expect(formatCurrency(-5)).toBe('$-5.00');
  expect(formatCurrency(5, 'JPY')).toBe('JPY5.00');
  expect(formatCurrencyCompact(0, 'CAD')).toBe('C$0');
  expect(formatCurrencyCompact(1234.5)).toBe('$1,234.5');
  expect(formatCentsAsCurrency(123450, null)).toBe('$1,234.50');
});
