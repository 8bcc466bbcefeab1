/*
 * Covers the odds helpers: the player's format, the lines and texts of a selection's button, and
 * the flags and phases of a market. Most cases go through renderOptionText, so signs, rounding and
 * price texts are checked together as a player would see them.
 */
import type { OddsType } from '../api';
import { formatHandicap, isMarketInPhase, isSelectionClosed, renderOptionText, toSportsbookOddsType } from '.';
import { getInverseSign, getLineAndLineLabel } from './lines';
import { movingLinesForMarket } from './marketState';

// An unknown word such as 'x' falls back to American odds.
test('the preference has another word for fractions', () =>
  expect(['american', 'decimal', 'fractional', 'x'].map(toSportsbookOddsType)).toEqual([
    'american',
    'decimal',
    'fraction',
    'american',
  ]));

describe('lines', () => {
  // One and the same even price in American, decimal and fractional form.
  const price = { a: 100, d: 2, f: '1/1' };
  const handicap = (line?: number) => ({ type: 'two-way-handicap', line });

  // For the away side, -3 is turned to 3 and reads '+3.0', since formatLine strips just one zero
  // from '3.00'. Reading back drops the comma of '+1,250.5' before parsing.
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

  // The market's line of 4 must not show through, and -1.5 must not become +1.5.
  test("a requested line is the selection's own, and is not turned for the away side", () => {
    const away = { type: 'away', price, active: true, requestedLine: -1.5 };
    expect(renderOptionText(away, handicap(4)).handicap).toBe('-1.5');
    expect(getLineAndLineLabel(away, handicap(4))).toEqual({ line: '-1.5', lineLabel: null });
  });

  // Zero isn't above zero, so its inverse sign is a plus.
  test("a line's opposite sign", () => expect([3, -3, 0].map(getInverseSign)).toEqual(['-', '+', '+']));

  // Each row changes a total of 47.5 that is active and evenly priced. 'EVS' replaces 1/1 in
  // fractions only, a missing line gives an empty text, and a suspended selection gets past 'SUSP'
  // only with ignoreActive.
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
  // Each entry lacks at least one flag, and is tried first as the market, then as the selection.
  for (const closed of [{ active: true }, { display: true }, undefined]) {
    expect([isSelectionClosed(open, closed, open), isSelectionClosed(open, open, closed)]).toEqual([true, true]);
  }
});

test("a market's phases count before its in-play flag", () => {
  expect(isMarketInPhase({ phases: ['InPlay'], tradedInPlay: false }, true)).toBe(true);
  // The empty list falls back to the in-play flag, which leaves the market out of the pre-match
  // phase.
  expect(isMarketInPhase({ phases: [], tradedInPlay: true }, false)).toBe(false);
  expect(isMarketInPhase({}, false)).toBe(true);
});

test('a market that is not there has no moving lines', () => {
  const movingLines = { active: true };
  // The same object comes back, not a copy.
  expect(movingLinesForMarket({ m: { id: 'm', movingLines } }, 'm')).toBe(movingLines);
  expect(movingLinesForMarket({}, 'm')).toEqual({});
});
