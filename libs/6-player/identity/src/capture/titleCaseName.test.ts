/*
 * Checks that titleCaseName trims the ends, keeps inner spacing, and handles accents, both
 * apostrophes and digits.
 */
import { titleCaseName } from './titleCaseName';

it.each([
  ["  mary o'neil-SMITH ", "Mary O'Neil-Smith"],
  ['ANNE’MARIE', 'Anne’Marie'],
  ['élodie  ÅKESSON', 'Élodie  Åkesson'],
  ['3rd street', '3rd Street'],
  ['   ', ''],
])('writes %j as %j', (typed, written) => {
  expect(titleCaseName(typed)).toBe(written);
});
