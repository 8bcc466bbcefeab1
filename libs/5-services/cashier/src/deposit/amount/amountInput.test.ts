/*
 * Checks the text shown for a typed amount and the cents read from it. The conversion gets the
 * shown text, not the raw input, so '99999999.999' becomes '9999999.99' and 999,999,999 cents.
 */
import { sanitizeDepositAmountInputValue, toTypedCents } from './amountInput';

it.each([
  ['12.345', '12.34', 1234],
  ['12,50', '12,50', 1250],
  ['1.234,50', '1234,50', 123_450],
  ['$1,234.56', '1234.56', 123_456],
  ['USD 1,234.50', '1234.50', 123_450],
  ['٢٠', '20', 2000],
  ['12.', '12.', 1200],
  ['0005', '0005', 500],
  ['99999999.999', '9999999.99', 999_999_999],
  ['.', '.', 0],
  ['abc', '', 0],
])('takes %p for %p, which is %p cents', (inputValue, text, cents) => {
  const shown = sanitizeDepositAmountInputValue({ inputValue });
  expect([shown, toTypedCents(shown)]).toEqual([text, cents]);
});
