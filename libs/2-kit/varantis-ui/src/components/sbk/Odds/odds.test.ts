/*
 * Checks the odds helpers from text to movement, mostly through tables whose rows hold an input
 * and its exact result. The first tables cover reading and writing a price, the later ones
 * conversions and the comparison of two prices. The last block feeds parseOdds into useOddsState,
 * as a rendered price would, and moves the clock by hand to see when a direction lapses.
 */
import { act, renderHook } from '@testing-library/react-native';
import { formatOdds, type PriceRecord } from './formatOdds';
import { calculateOdds, generateSimpleOddsFromPrice } from './calculateOdds';
import { parseOdds } from './parseOdds';
import {
  compareAgainstOldPrice,
  decimalToAmerican,
  formatAmericanOdds,
  fractionToDecimal,
  fractionToDouble,
  getAmericanOdds,
  getOddsString,
  getPriceMove,
  isValidFraction,
  reduceFraction,
} from './prices';
import { useOddsState } from './useOddsState';

// Signed and fractional texts are cut to two places unless the third decimal exceeds 5: 11/8 is
// 2.375 and gives 2.37, while 0.626/1 is 1.626 and gives 1.63. Bare numbers skip that step, so
// -110 as a number keeps all its digits.
it.each<[string | number | null, string, number | null]>([
  ['+150', 'american', 2.5],
  ['-110', 'american', 1.91],
  ['-155', 'american', 1.64],
  ['-160', 'american', 1.62],
  ['+1.5', 'american', 1.01],
  ['+0', 'american', Infinity],
  ['-1/2', 'american', NaN],
  ['Evs', 'fractional', 2],
  ['sp', 'SP', 2],
  ['11/8', 'fractional', 2.37],
  ['0.626/1', 'fractional', 1.63],
  ['1.5/2', 'fractional', 1.75],
  ['2.375', 'decimal', 2.375],
  [1.91, 'decimal', 1.91],
  [-110, 'number', 1.9090909090909092],
  [2, 'number', 1.02],
  ['SUSP', 'number', NaN],
  [null, 'number', null],
])('reads %p as %s odds of %p', (text, type, exactOdds) => {
  // Only type and exactOdds are compared, so a row says nothing of the odds and fractions fields.
  // NaN matches NaN here.
  expect(parseOdds(text)).toMatchObject({ type, exactOdds });
});

const price = { a: -110, d: 1.91, f: '10/11' };

// "fractional" is no key of the format map, so that row falls back to the American field and
// expects -110.
it.each<[Parameters<typeof formatOdds>[0], string | undefined, string | null | undefined]>([
  [price, undefined, '-110'],
  [price, 'decimal', '1.91'],
  [price, 'fraction', '10/11'],
  [price, 'fractional', '-110'],
  [{ a: 100, d: 2 }, 'american', '+100'],
  [{ a: 100, d: 2 }, 'decimal', '2.00'],
  [{ a: 100 }, 'decimal', ''],
  ['150', undefined, '+150'],
  ['SUSP', undefined, 'SUSP'],
  ['', undefined, ''],
  [0, undefined, '0'],
  [null, undefined, null],
  [undefined, undefined, undefined],
])('writes %j in the format %s as %p', (value, format, text) => {
  // toBe keeps null and undefined apart, and formatOdds must hand each back as it came.
  expect(formatOdds(value, format)).toBe(text);
});

/**
 * The expected lists below follow this order, so a reordering here must be repeated in their rows.
 */
const formats = ['american', 'decimal', 'fraction'] as const;

test.each<[PriceRecord | null, string[]]>([
  [{ a: 150, d: 2.5, f: '3/2' }, ['+150', '2.50', '3/2']],
  [{ a: -110.4, d: 1.909, f: '10/11' }, ['-110', '1.91', '10/11']],
  [{ a: '+100', d: 2, f: '1/1' }, ['+100', '2.00', '1/1']],
  [{ a: 0, d: 0, f: '0/0' }, ['N/A', 'N/A', 'N/A']],
  [{ a: 'N/A', d: 'N/A', f: 'N/A' }, ['N/A', 'N/A', 'N/A']],
  [null, ['N/A', 'N/A', 'N/A']],
])('the price %j reads %j', (price, expected) => {
  expect(formats.map((format) => generateSimpleOddsFromPrice(price, format))).toEqual(expected);
});

// The American column is worked out from the decimal where needed: 2.5 gives (2.5 - 1) * 100 =
// +150, and 1.5 gives -100 / 0.5 = -200.
test.each([
  [{ decimal: 2.5 }, ['+150', '2.50', '1.50/1']],
  [{ decimal: 3, fractional: '0/0' }, ['+200', '3.00', '2/1']],
  [{ decimal: 1.5 }, ['-200', '1.50', '0.50/1']],
  [{ a: 100, d: 2, f: '1/1' }, ['+100', '2.00', 'EVS']],
  [{ american: '-110', fractional: '10/11' }, ['-110', '10/11', '10/11']],
  [{ american: 'N/A' }, ['', '', '']],
])("a quick pick's price %j reads %j", (price, expected) => {
  expect(formats.map((format) => calculateOdds.displayOddsConversion(price, format))).toEqual(expected);
});

// The calls run while the table is being built, so one that throws stops the file from loading
// instead of failing its own row. Zero reads "+0" inside a price and "0" alone, because the two
// formatters treat 0 differently.
test.each<[string, unknown, unknown]>([
  ['even odds', decimalToAmerican(2), 100],
  ['just below', decimalToAmerican(1.999), -100],
  ['no odds at all', decimalToAmerican(1), 100],
  ['an american text without a sign', getAmericanOdds({ american: '150' }), '+150'],
  ['american odds of a decimal', getAmericanOdds({ d: 1.5 }), '-200'],
  ['an unpriced side of a feed', getAmericanOdds({ a: 'N/A', d: 3 }), '+200'],
  ['zero in a price', getAmericanOdds({ a: 0 }), '+0'],
  ['zero alone', formatAmericanOdds(0), '0'],
  ['decimal odds of a button', getOddsString({ a: -110, d: 1.909 }, 'decimal'), '1.91'],
  ['no fraction to show', getOddsString({ decimal: 2.5 }, 'fractional'), '2.50'],
  ['a fraction', fractionToDecimal('5/2'), 3.5],
  ['a fraction of nothing', fractionToDecimal('1/0'), 0],
  ['the win of a malformed fraction', fractionToDouble('-5/2'), 0],
  ['a fraction with a point', isValidFraction('4.5/1'), false],
  ['a reducible fraction', reduceFraction('10/4'), '5/2'],
  ['numbers as a fraction', reduceFraction(-6, 4), '-3/2'],
])('%s', (_title, result, expected) => expect(result).toBe(expected));

// The two functions may disagree. With -110 on both sides and 1.909 after 1.91,
// compareAgainstOldPrice sees a changed field that is not higher, hence "decreased", while
// getPriceMove trusts the equal American odds and says "none". Without American odds on both
// sides, 1.9090909 and 1.91 both round to 1.91 and count as no move.
test.each([
  [{ a: -105, d: 1.952 }, { a: -110, d: 1.909 }, 'increased', 'up'],
  [{ a: -110, d: 1.909 }, { a: -110, d: 1.91 }, 'decreased', 'none'],
  [{ decimal: 2.5 }, { a: 200, decimal: 3 }, 'decreased', 'down'],
  [{ decimal: 1.9090909 }, { d: 1.91 }, 'decreased', 'none'],
  [{ a: -202, d: 1.495 }, { a: -200, d: 1.5 }, 'decreased', 'down'],
  [{ decimal: 2.5 }, undefined, 'same', 'none'],
])('%j after %j has %s; the player sees it move %s', (odds, old, comparison, move) =>
  expect([compareAgainstOldPrice(odds, old), getPriceMove(odds, old)]).toEqual([comparison, move]),
);

describe('movement', () => {
  // The first render has no id, so a row that passes one on the rerender changes the selection as
  // well as the price.
  const follow = (first: string) =>
    renderHook(
      ({ text, id }: { text: string; id?: string }) => {
        const { exactOdds, type } = parseOdds(text);
        return useOddsState({ odds: exactOdds, oddsType: type, id })[0];
      },
      { initialProps: { text: first } },
    );

  // -155 reads as 1.64, so 1.65 would be a rise if the change from American to decimal did not
  // rule the comparison out.
  it.each([
    ['-110', '+100', undefined, 'UP'],
    ['5/2', '2/1', undefined, 'DOWN'],
    ['-155', '1.65', undefined, 'EVEN'],
    ['SP', '5/2', undefined, 'EVEN'],
    ['-110', '+100', 'another selection', 'EVEN'],
  ])('from %s to %s (%s) is %s', (from, text, id, direction) => {
    const { result, rerender } = follow(from);
    rerender({ text, id });
    expect(result.current).toBe(direction);
  });

  it('is held anew by each move', () => {
    const { result, rerender } = follow('+100');
    rerender({ text: '+110' });
    // 200 ms short of the default delay, so the first timer is still pending when the next move
    // replaces it.
    act(() => jest.advanceTimersByTime(2000));
    rerender({ text: '+120' });
    // Had the first timer survived, it would have reset the direction 200 ms into this step.
    act(() => jest.advanceTimersByTime(2199));
    expect(result.current).toBe('UP');
    act(() => jest.advanceTimersByTime(1));
    expect(result.current).toBe('EVEN');
  });
});
