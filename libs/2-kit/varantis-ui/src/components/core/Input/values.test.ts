/*
 * Checks the plain functions behind the input: amounts, picked times and colour names. Each takes
 * a value and returns another, so the tests need no rendering.
 */
import { cleanCurrencyEntry, parseCurrencyValue } from './currencyInput';
import { cssColor, toColorVar } from './colors';
import { dayOfValue, formatTimeValue, parseTimeValue } from './timeValue';
import type { Period } from './timeValue';

// `length` counts the written text with its commas and dot, so '1,234.89' gives 8. Digits after
// the second cent are cut, as is all from a second dot on: '1.234.56' ends as '1.23'. A dot
// without digits stays in the text but is not yet cents.
test.each([
  ['1234.891', '1,234.89', true],
  ['12345', '12,345', false],
  ['$$1234', '$1,234', false],
  ['$$$5', '$$5', false],
  ['1,2,3,4', '1,234', false],
  ['1234.', '1,234.', false],
  ['.5', '.5', true],
  ['1.234.56', '1.23', true],
  ['', '', false],
])('the amount %j is written %j', (entered, value, hasCents) =>
  expect(parseCurrencyValue(entered)).toEqual({ value, length: value.length, hasCents }),
);

test('signs and letters never reach an amount', () => expect(cleanCurrencyEntry('-13 dollars')).toBe('13'));

test.each<[string, number, Period, string]>([
  ['datetime-local', 12, 'AM', '2025-03-09T00:05'],
  ['datetime-local', 12, 'PM', '2025-03-09T12:05'],
  ['datetime-local', 9, 'PM', '2025-03-09T21:05'],
  ['time', 9, 'PM', '09:05 PM'],
])('a %s at %i %s is %s, in local time', (type, hour, period, text) => {
  // At 23:30 local time, a text written in universal time would name the next day in zones west of
  // it.
  expect(formatTimeValue(type, new Date(2025, 2, 9, 23, 30), { hour, minute: 5, period })).toBe(text);
  expect(parseTimeValue(text)).toEqual({ hour, minute: 5, period });
});

// The last two have the right form, but hour 25 and minute 75 are out of range.
test.each(['', undefined, 'soon', '25:00', '10:75'])('the time %j reads as none', (text) =>
  expect(parseTimeValue(text)).toBeUndefined(),
);

test('the day of a value stays its own local day', () =>
  expect(dayOfValue('2025-03-09T21:05', new Date()).getDate()).toBe(9));

test('colours as style values', () => {
  expect([cssColor('fg-default'), cssColor('vui-bg-layer-one'), cssColor('#fff'), cssColor('')]).toEqual([
    'var(--fg-default)',
    'var(--layer-one)',
    '#fff',
    '',
  ]);
  expect(['var(--fg-default)', 'var(--color-fg-default)', '#fff', 'fg-default'].map(toColorVar)).toEqual([
    'var(--color-fg-default)',
    'var(--color-fg-default)',
    '#fff',
    'var(--color-fg-default)',
  ]);
});
