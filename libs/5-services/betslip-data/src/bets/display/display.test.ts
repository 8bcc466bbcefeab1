/*
 * Checks the display helpers for bets against small literal records, from alternative lines and
 * bet type names to totals, taxes and the countdown. The tests share no state and can run in any
 * order. The current time is an argument of the countdown, so no clock has to be faked.
 */
import type { BetHistoryCard } from '../records/bet';
import { BET_AHEAD_INPLAY_OR_EXPIRED, BET_AHEAD_PADDED_DAY, betAheadTimeLeft } from './betAhead';
import { getCashoutMessage, getMaxBet, getMaxWin } from './betRules';
import { BET_TYPE_DISPLAY_NAMES, mapAndSortBetTypeCodes, sortEligibleBetTypes } from './betTypes';
import { getScoreValue, splitEventName } from './events';
import { extractRequestedLinesFromBetHistory, getMovingLinePrice } from './lines';
import { computeTotalWinString, segmentedTotalTax, totalTaxCents } from './totals';

test('only lines that differ from the main ones are requested, from every part of a bet', () => {
  const at = (selectionId: string, selectedLine?: number, mainLine?: number) => ({
    selectionMetadata: { selectionId, selectedLine, mainLine },
  });
  const bet: BetHistoryCard = {
    id: 'b1',
    ...at('single', 3.5, 2.5),
    parlayLegs: [at('same', 3, 3), at('no-main', 4), at('', 1, 2)],
    superParlayLegs: [{ ...at('group', -3, -2.5), parlayLegs: [at('inner', 0, 1)] }],
  };
  // A line equal to the main one, a missing main line and an empty id each drop out. The 0 of
  // "inner" has to stay, so a line must be tested for null and not for being truthy.
  expect(extractRequestedLinesFromBetHistory(bet)).toEqual({ single: '3.5', group: '-3', inner: '0' });
  expect(extractRequestedLinesFromBetHistory({ id: 'b2', ...at('same', 3, 3) })).toBeUndefined();
});

test("the away side finds its price under the home side's line", () => {
  const price = { decimal: 2 };
  const selections = [
    { selectionType: 'home', price },
    { selectionType: 'away', price },
  ];
  const lines = { active: true, display: true, linePrices: [{ line: -3.5, active: true, display: true, selections }] };
  // The away side asks for 3.5, which is stored as the home side's -3.5. The answer carries the
  // 3.5 that was asked for and only the away selection.
  expect(getMovingLinePrice(lines, 3.5, 'away')).toMatchObject({ line: 3.5, selections: [selections[1]] });
  expect(getMovingLinePrice(lines, 3.5, 'home')).toBeNull();
});

test('bet types are listed by kind, and by legs as numbers', () => {
  // 3 first names, 22 longer parlays, 8 teasers, 6 same-game and forecast kinds, 25 round robins
  // by size and 10 named sets. A repeated code would overwrite its earlier entry and lower the
  // count.
  expect(Object.keys(BET_TYPE_DISPLAY_NAMES)).toHaveLength(74);
  expect(
    sortEligibleBetTypes(['3-Leg Parlay', 'Straight Bet', '10-Leg Parlay', '2-Leg Teaser', 'Teaser', '2-Leg Parlay']),
  ).toEqual(['Straight Bet', '2-Leg Parlay', '3-Leg Parlay', '10-Leg Parlay', '2-Leg Teaser']);
  expect(mapAndSortBetTypeCodes(['BYO', 'TBL', 'nothing', 'SGL'])).toEqual([
    'Straight Bet',
    'Same Game Parlay',
    '3-Leg Parlay',
  ]);
});

test('what the rules leave open is null', () => {
  const rules = { defaultBetLimits: { maxBet: 500 }, cashoutMappings: { mappings: { CLOSED: 'Market Closed' } } };
  expect([getMaxBet(rules), getMaxWin(rules), getMaxBet({})]).toEqual([500, null, null]);
  // These rules have no default message, so an unmapped class has nothing to fall back on.
  expect([getCashoutMessage('CLOSED', rules), getCashoutMessage('OTHER', rules)]).toEqual(['Market Closed', null]);
});

test('the total to win is exact to the cent and leaves free bets out', () => {
  const win = (userEnteredWinString: string, isFree = false) =>
    ({ userEnteredWinString, selectedToken: isFree ? { id: 'free' } : undefined }) as never;
  // 1000.50 + 2.255 is 1002.755, and the half cent rounds up. The empty text adds 0.
  expect(computeTotalWinString([win('1,000.50'), win('2.255'), win('')])).toBe('1002.76');
  // Here the comma is the decimal point, while in "1,000.50" above it separates thousands.
  expect(computeTotalWinString([win('12,50')])).toBe('12.50');
  // With the free bet left out the total is 0, which shows as an empty field.
  expect(computeTotalWinString([win('5.00', true), win('0')])).toBe('');
});

test.each([
  ['123 Team A at Team B', { away: 'Team A', home: 'Team B' }],
  ['Team A vs. Team B', { away: 'Team A', home: 'Team B' }],
  ['Team A - Team B', null],
  [' at Team B', null],
])('the teams of "%s"', (name, teams) => {
  // A leading number is removed, a dash doesn't separate teams, and a missing team makes the whole
  // result null.
  expect(splitEventName(name)).toEqual(teams);
});

test('each sport has its own score', () => {
  const side = { points: 1, goals: 2, runs: 3, gamePoints: '40' };
  // Golf has no score field of its own, so it takes the first value present among points, goals
  // and runs.
  expect(['Baseball', 'icehockey', 'tennis', 'golf'].map((sport) => getScoreValue(side, sport))).toEqual([
    3,
    2,
    '40',
    1,
  ]);
  // A sport with its own field doesn't fall back: without runs, the 4 points are ignored.
  expect(getScoreValue({ points: 4 }, 'baseball')).toBeNull();
});

test('taxes count only for bets that can be placed, and unnamed ones only in the total', () => {
  const tax = (taxCode: string, amount: number) => ({ taxCode, amount, taxName: taxCode === 'A' ? 'State tax' : null });
  const bets = [
    { wager: 5, appliedTaxes: [tax('A', 10), tax('UNKNOWN', 3)] },
    { appliedTaxes: [tax('A', 5), tax('B', 1)] },
    { wager: 0, appliedTaxes: [tax('A', 100)] },
    { wager: 5, bettable: false, appliedTaxes: [tax('A', 100)] },
    { wager: 5, appliedTaxes: [{ ...tax('A', 100), taxApplied: false, waiverReason: 'Paid by the operator' }] },
  ];
  // A is 10 + 5: a missing stake still counts, whereas a stake of 0, an unbettable bet and a
  // waived tax don't.
  expect(segmentedTotalTax(bets)).toMatchObject([
    { taxCode: 'A', displayName: 'State tax', totalAmountCents: 15 },
    { taxCode: 'B', displayName: 'B', totalAmountCents: 1 },
  ]);
  // 15 for A, 1 for B and the 3 of the unnamed tax.
  expect(totalTaxCents(bets)).toBe(19);
});

test.each([
  [86_400_000, '24:00:00'],
  [86_400_001, BET_AHEAD_PADDED_DAY],
  [61_500, '00:01:01'],
  [0, '00:00:00'],
  [-1, BET_AHEAD_INPLAY_OR_EXPIRED],
])('a code that ends in %s ms', (left, text) => {
  const now = Date.UTC(2026, 0, 1);
  // At 0 ms the code still holds, as only a time before now is expired.
  expect(betAheadTimeLeft(new Date(now + left).toISOString(), now)).toBe(text);
});
