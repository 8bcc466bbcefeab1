/*
 * Checks the conversion both ways; 1.005 * 100 falls just below 100.5 and must still give 101.
 */
import { centsToDollars, dollarsToCents } from './money';

it.each([
  [19.99, 1999],
  [1.005, 101],
  [0.29, 29],
  [-4.35, -435],
  [1234567.89, 123456789],
  [0, 0],
])('%d dollars are %d cents', (dollars, cents) => {
  expect(dollarsToCents(dollars)).toBe(cents);
});

it('gives dollars back', () => {
  expect(centsToDollars(1999)).toBe(19.99);
});
