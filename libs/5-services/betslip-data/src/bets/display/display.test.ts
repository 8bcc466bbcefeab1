import type { BetHistoryCard } from '../records/bet';
import { BET_AHEAD_INPLAY_OR_EXPIRED, BET_AHEAD_PADDED_DAY, betAheadTimeLeft } from './betAhead';
import { BET_TYPE_DISPLAY_NAMES, sortEligibleBetTypes } from './betTypes';
import { splitEventName } from './events';
import { extractRequestedLinesFromBetHistory } from './lines';
import { segmentedTotalTax } from './totals';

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
  expect(extractRequestedLinesFromBetHistory(bet)).toEqual({ single: '3.5', group: '-3', inner: '0' });
  expect(extractRequestedLinesFromBetHistory({ id: 'b2', ...at('same', 3, 3) })).toBeUndefined();
});

test('bet types are listed by kind, and by legs as numbers', () => {
  expect(Object.keys(BET_TYPE_DISPLAY_NAMES)).toHaveLength(74);
  expect(
    sortEligibleBetTypes(['3-Leg Parlay', 'Straight Bet', '10-Leg Parlay', '2-Leg Teaser', 'Teaser', '2-Leg Parlay']),
  ).toEqual(['Straight Bet', '2-Leg Parlay', '3-Leg Parlay', '10-Leg Parlay', '2-Leg Teaser']);
});

test.each([
  ['123 Team A at Team B', { away: 'Team A', home: 'Team B' }],
  ['Team A vs. Team B', { away: 'Team A', home: 'Team B' }],
  ['Team A - Team B', null],
  [' at Team B', null],
])('the teams of "%s"', (name, teams) => {
  expect(splitEventName(name)).toEqual(teams);
});

test('named taxes count, for bets that can be placed', () => {
  const tax = (taxCode: string, amount: number) => ({ taxCode, amount, taxName: taxCode === 'A' ? 'State tax' : null });
  const bets = [
    { wager: 5, appliedTaxes: [tax('A', 10), tax('UNKNOWN', 3)] },
    { appliedTaxes: [tax('A', 5), tax('B', 1)] },
    { wager: 0, appliedTaxes: [tax('A', 100)] },
    { wager: 5, bettable: false, appliedTaxes: [tax('A', 100)] },
  ];
  expect(segmentedTotalTax(bets)).toMatchObject([
    { taxCode: 'A', displayName: 'State tax', totalAmountCents: 15 },
    { taxCode: 'B', displayName: 'B', totalAmountCents: 1 },
  ]);
});

test.each([
  [86_400_000, '24:00:00'],
  [86_400_001, BET_AHEAD_PADDED_DAY],
  [61_500, '00:01:01'],
  [0, '00:00:00'],
  [-1, BET_AHEAD_INPLAY_OR_EXPIRED],
])('a code that ends in %s ms', (left, text) => {
  const now = Date.UTC(2026, 0, 1);
  expect(betAheadTimeLeft(new Date(now + left).toISOString(), now)).toBe(text);
});
