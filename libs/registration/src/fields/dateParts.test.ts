import { withPart, type DatePart } from './dateParts';

beforeEach(() => jest.setSystemTime(new Date(2026, 5, 15)));

it.each<[string, DatePart, string, string]>([
  ['', 'month', '03', '03//'],
  ['/31/', 'month', '04', '04/30/'],
  ['/30/2001', 'month', '02', '02/28/2001'],
  ['/30/2000', 'month', '02', '02/29/2000'],
  ['02/29/2004', 'year', '2001', '02/28/2001'],
  ['/29/', 'month', '02', '02/28/'],
])('"%s" with the %s %s is "%s"', (value, part, chosen, expected) => {
  expect(withPart(value, part, chosen)).toBe(expected);
});
