/*
 * Checks how amounts in dollars and cents become text: rounding, sign, symbol and dropped zeros,
 * and which currency applies when the caller names none.
 */
import { setCurrentJurisdiction } from './changeJurisdiction';
import { formatCentsAsCurrency, formatCurrency, formatCurrencyCompact, formatDollarDisplay } from './money';

// The rows are computed while the file loads, before any test runs, so the "on" set further down
// can't reach them. For -0.001 the digits round to "0.00", which drops the minus.
it.each([
  [formatCurrency(1234.5), '$1,234.50'],
  [formatCurrency(0.125), '$0.13'],
  [formatCurrency(-5, { currency: 'CAD' }), '-C$5.00'],
  [formatCurrency(-0.001), '$0.00'],
  [formatCurrency(1234, { stripZeros: true }), '$1,234'],
  [formatCurrency(25.5, { stripZeros: true }), '$25.50'],
  [formatCurrency(5, { currency: 'EUR' }), '€5.00'],
  [formatCurrency(-5, { currency: 'JPY' }), '-JPY5.00'],
  [formatCurrencyCompact(0, 'CAD'), 'C$0'],
  [formatCurrencyCompact(1234.5), '$1,234.5'],
  [formatCurrencyCompact(-1200), '-$1,200'],
  [formatCentsAsCurrency(123450, null), '$1,234.50'],
  [formatCentsAsCurrency(500, 'GBP'), '£5.00'],
  [formatDollarDisplay(-1250, 'ON'), '-C$12.50'],
  [formatDollarDisplay(0, 'nj'), '$0.00'],
  [formatDollarDisplay(null), ''],
])('writes %p', (text, expected) => expect(text).toBe(expected));

it('takes the currency of the current jurisdiction only when no other is named', () => {
  setCurrentJurisdiction('on');
  // The empty code is not null, so it doesn't fall back to "on" and ends as US dollars.
  expect([formatCurrency(5), formatDollarDisplay(500), formatDollarDisplay(500, '')]).toEqual([
    'C$5.00',
    'C$5.00',
    '$5.00',
  ]);
});
