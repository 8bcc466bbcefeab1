/*
 * Pins how withPart replaces one part of a month/day/year text that may still be incomplete.
 */
import { withPart, type DatePart } from './dateParts';

// A day past the month's end is lowered to its last day. While no year is chosen, February may
// keep 29.
it.each<[string, DatePart, string, string]>([
  ['', 'month', '03', '03//'],
  ['/31/', 'month', '04', '04/30/'],
  ['/30/2001', 'month', '02', '02/28/2001'],
  ['/30/2000', 'month', '02', '02/29/2000'],
  ['02/29/2004', 'year', '2001', '02/28/2001'],
  ['/29/', 'month', '02', '02/29/'],
  ['02/29/', 'year', '1996', '02/29/1996'],
])('"%s" with the %s %s is "%s"', (value, part, chosen, expected) => {
  expect(withPart(value, part, chosen)).toBe(expected);
});
