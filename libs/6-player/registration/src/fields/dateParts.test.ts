/*
 * Checks how the day of a date holds or gives way as parts are chosen in different orders, first
 * with a new keeper for each case, then with one keeper across several choices.
 */
import { createDateKeeper, type DatePart } from './dateParts';

it.each<[string, DatePart, string, string]>([
  ['', 'month', '03', '03//'],
  ['/31/', 'month', '04', '04/30/'],
  ['/30/2001', 'month', '02', '02/28/2001'],
  ['/30/2000', 'month', '02', '02/29/2000'],
  ['02/29/2004', 'year', '2001', '02/28/2001'],
  ['/29/', 'month', '02', '02/29/'],
  ['02/29/', 'year', '1996', '02/29/1996'],
])('"%s" with the %s %s is "%s"', (value, part, chosen, expected) => {
  expect(createDateKeeper()(value, part, chosen)).toBe(expected);
});

it('finds back to the chosen day after a wrong year or month, but not over a date that came from elsewhere', () => {
  const withPart = createDateKeeper();
  let date = withPart('02//2004', 'day', '29');
  // The years 2003 to 2001 all show day 28, but the keeper still holds 29, and the leap year 2000
  // brings it back.
  for (const year of ['2003', '2002', '2001', '2000']) date = withPart(date, 'year', year);
  expect(date).toBe('02/29/2000');
  expect(withPart(withPart(date, 'year', '1999'), 'day', '27')).toBe('02/27/1999');
  // Its result, 02/28/2001, isn't the value passed next, so the kept 29 must not replace the 14.
  withPart('02/29/2000', 'year', '2001');
  expect(withPart('02/14/2001', 'year', '2000')).toBe('02/14/2000');
});
