/*
 * Checks that an amount splits into the part typed so far and the zeros that would complete its
 * cents.
 */
import { splitWagerDisplay } from './wagerDisplay';

it.each([
  ['', '$0', ''],
  ['.', '$0.', ''],
  ['1234', '$1,234', ''],
  ['5.', '$5.', '00'],
  ['5.0', '$5.0', '0'],
  ['.5', '$0.5', '0'],
  ['1234.5', '$1,234.5', '0'],
  ['5.25', '$5.25', ''],
])('%j shows %j, and %j to come', (value, entered, pending) => {
  expect(splitWagerDisplay(value, '$')).toEqual({ entered, pending });
});
