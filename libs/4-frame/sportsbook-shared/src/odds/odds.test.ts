import type { OddsType } from '../api';
import {
  calculateOdds,
  formatHandicap,
  generateSimpleOddsFromPrice,
  isMarketInPhase,
  isSelectionClosed,
  renderOptionText,
  toSportsbookOddsType,
  type ShortPrice,
} from '.';

const formats = ['american', 'decimal', 'fractional'].map(toSportsbookOddsType);

test.each<[ShortPrice | null, string[]]>([
  [{ a: 150, d: 2.5, f: '3/2' }, ['+150', '2.50', '3/2']],
  [{ a: -110.4, d: 1.909, f: '10/11' }, ['-110', '1.91', '10/11']],
  [{ a: '+100', d: 2, f: '1/1' }, ['+100', '2.00', '1/1']],
  [{ a: 0, d: 0, f: '0/0' }, ['N/A', 'N/A', 'N/A']],
  [{ a: 'N/A', d: 'N/A', f: 'N/A' }, ['N/A', 'N/A', 'N/A']],
  [null, ['N/A', 'N/A', 'N/A']],
])('the price %j reads %j', (price, expected) => {
  expect(formats.map((format) => generateSimpleOddsFromPrice(price, format))).toEqual(expected);
});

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

describe('lines', () => {
  const price = { a: 100, d: 2, f: '1/1' };
  const handicap = (line?: number) => ({ type: 'two-way-handicap', line });

  test.each([
    ['home', 3.5, '+3.5', 3.5],
    ['away', 3.5, '-3.5', -3.5],
    ['away', -3, '+3.0', 3],
    ['home', -2.25, '-2.25', -2.25],
    ['away', 0, '0.0', 0],
    ['home', 1250.5, '+1,250.5', 1250.5],
  ])('%s on a market line of %d reads %s, and back as %d', (type, line, text, own) => {
    const { handicap: shown, isPick } = renderOptionText({ type, price, active: true }, handicap(line));
    expect([shown, formatHandicap(shown), isPick]).toEqual([text, own, line === 0]);
  });

  test("a requested line is the selection's own, and is not turned for the away side", () => {
    const away = { type: 'away', price, active: true, requestedLine: -1.5 };
    expect(renderOptionText(away, handicap(4)).handicap).toBe('-1.5');
  });

  test.each<[object, object, OddsType, boolean, object]>([
    [{}, {}, 'fraction', false, { odds: 'EVS', handicap: '47.5', handicapPrefix: 'Over ' }],
    [{}, { line: undefined }, 'decimal', false, { odds: '2.00', handicap: '', handicapPrefix: 'Over ' }],
    [{ active: false }, {}, 'american', false, { odds: 'SUSP' }],
    [{ active: false }, { spOffered: true }, 'american', true, { odds: 'SP' }],
    [{}, { type: 'standard-market-template' }, 'american', false, { odds: '+100' }],
  ])('the texts of a total with %j and %j', (selection, market, format, ignoreActive, expected) => {
    const over = { name: '|Over|', price, active: true, ...selection };
    expect(renderOptionText(over, { type: 'over-under', line: 47.5, ...market }, format, ignoreActive)).toEqual(
      expected,
    );
  });
});

test("a selection is open only while all flags but its event's display are true", () => {
  const open = { active: true, display: true };
  expect(isSelectionClosed({ active: true, display: false }, open, open)).toBe(false);
  expect(isSelectionClosed({ display: true }, open, open)).toBe(true);
  for (const closed of [{ active: true }, { display: true }, undefined]) {
    expect([isSelectionClosed(open, closed, open), isSelectionClosed(open, open, closed)]).toEqual([true, true]);
  }
});

test("a market's phases count before its in-play flag", () => {
  expect(isMarketInPhase({ phases: ['InPlay'], tradedInPlay: false }, true)).toBe(true);
  expect(isMarketInPhase({ phases: [], tradedInPlay: true }, false)).toBe(false);
  expect(isMarketInPhase({}, false)).toBe(true);
});
