/*
 * Pins what the amount field keeps of typed or pasted text: surplus digits are cut off, not
 * rounded, and unfinished input survives.
 */
import { sanitizeDepositAmountInputValue } from './amountInput';

it.each([
  ['12.345', '12.34'],
  ['$1,234.56', '1234.56'],
  ['12.a5', '12.5'],
  ['12.34.56', '12.34'],
  ['..5', '.'],
  ['.5', '.5'],
  ['12.', '12.'],
  ['0005', '0005'],
  ['99999999.999', '9999999.99'],
  ['abc', ''],
])('takes %p for %p', (inputValue, shown) => {
  expect(sanitizeDepositAmountInputValue({ inputValue })).toBe(shown);
});
