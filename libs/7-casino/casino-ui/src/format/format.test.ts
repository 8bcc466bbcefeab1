/*
 * Pins how amounts, limits and names are written and how asset addresses are told apart, mostly as
 * tables of input and result. The edge rows fix where shortening begins and which texts stay as
 * they came.
 */
import { formatContentStackMinMax, formatLargeNumbers, formatMinBet } from './amounts';
import { getCurrencySymbolByCode } from './brands';
import { formatMinMaxBetLimits, isLottieAsset, isStaticImage, isVideoUrl, stripParenthesizedText } from './texts';

it.each([
  [0, 'nj', '$0.00', '$0.00'],
  [0.0004, 'nj', '$0.00', '$0.00'],
  [0.005, 'nj', '$0.01', '$.005'],
  [0.25, 'nj', '$0.25', '$.25'],
  [0.5, 'nj', '$0.50', '$.50'],
  [1, 'nj', '$1', '$1'],
  [1000, 'nj', '$1,000', '$1,000'],
  [1000, 'ON', 'C$1,000', 'C$1k'],
  [1500, 'on', 'C$1,500', 'C$1,500'],
  [9999, 'nj', '$9,999', '$9,999'],
  [10_000, 'nj', '$10,000', '$10k'],
  [12_345, 'nj', '$12,345', '$12,345'],
  [1_000_000, 'nj', '$1,000,000', '$1,000k'],
  [1234.5, 'nj', '$1,234.50', '$1,234.50'],
  [1234.5678, 'nj', '$1,234.57', '$1,234.568'],
  [5, '', 5, 5],
])('writes the limit %p of %p as %p, and short as %p', (amount, region, long, short) => {
  // Both forms come from one amount. For 0.005 the long form rounds to two decimals, "$0.01",
  // while the short one keeps three and drops the zero in front, "$.005".
  expect([formatContentStackMinMax(amount, region), formatContentStackMinMax(amount, region, true)]).toEqual([
    long,
    short,
  ]);
});

// Length is counted with the commas: the 5 characters of "1,000" are enough for a "k" in CAD,
// while USD needs 6. Without a whole part, as in ".50", the result is empty.
it.each([
  ['abc', '$', 'USD', ''],
  ['.50', '$', 'USD', ''],
  ['$0.00', '$', 'USD', '$0.00'],
  ['12,000.50', '$', 'USD', '12,000.50'],
  ['$1,000.', '$', 'USD', '$1,000.'],
  ['100', undefined, 'USD', '100'],
  ['1,000', '$', 'CAD', '$1k'],
  ['$1,000,000', '$', 'USD', '$1,000k'],
])('shortens %p with %p in %p to %p', (text, prefix, currency, result) =>
  expect(formatLargeNumbers(text, prefix, currency)).toBe(result),
);

// "abc" becomes NaN, which is not below 1, so it misses the branch for cents and comes back
// unchanged.
it.each([
  ['', '$0'],
  ['$0.00', '0¢'],
  ['$0.10', '10¢'],
  ['0.07', '7¢'],
  ['$0.55', '55¢'],
  ['$0.125', '12.5¢'],
  ['$1,000.00', '$1,000'],
  ['5.00', '5'],
  ['$2.50', '$2.50'],
  ['abc', 'abc'],
])('writes the lowest bet %p as %p', (text, result) => expect(formatMinBet(text)).toBe(result));

it('takes ".00" off limits, and parentheses off names', () => {
  // A missing limit is written as "0".
  expect(formatMinMaxBetLimits({ max: '500.00' })).toEqual({ min: '0', max: '500' });
  expect(formatMinMaxBetLimits({ min: '0.50', max: '100.000' })).toEqual({ min: '0.50', max: '100.000' });
  // A match ends at the first closing parenthesis, so "((x))" leaves one behind, and an unclosed
  // one stays.
  expect(['Blackjack (EU) (VIP) Table', '(New) Slots', 'Game ((x))', 'Game (beta'].map(stripParenthesizedText)).toEqual(
    ['Blackjack Table', 'Slots', 'Game)', 'Game (beta'],
  );
});

it.each([
  ['a.MOV', 'video'],
  ['a.m3u8?x', 'video'],
  ['a.mp4#t', undefined],
  ['a.mp4/', undefined],
  ['a.JPEG', 'picture'],
  ['a.png', 'picture'],
  ['a.png?w=2', undefined],
  ['a.webp', undefined],
  ['a.Json', 'animation'],
])('takes %s for %s', (url, expected) => {
  // Gives the name of the first kind that accepts the address, or undefined when none does.
  const kinds = { video: isVideoUrl, picture: isStaticImage, animation: isLottieAsset };
  expect(Object.entries(kinds).find(([, isKind]) => isKind(url))?.[0]).toBe(expected);
});

it('has a sign for each currency', () =>
  expect(['cad', 'USD', 'EUR', undefined].map(getCurrencySymbolByCode)).toEqual(['C$', '$', '$', '$']));
