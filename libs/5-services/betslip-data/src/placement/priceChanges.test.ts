/*
 * Runs refusals through handlePriceAndLineChanges and reads the outcome from the shared betslip
 * store, then checks the two pure decisions that follow from it. The store has to be filled before
 * the call, because new prices and lines are patched onto models that are already there. The
 * returned flags and the stored values are checked side by side, since a refusal can raise no flag
 * and must then leave the store as it was.
 */
import type { ParlayModel } from '../store/models';
import { betslipStore$ } from '../store/betslipStore';
import { deriveAutoAcceptState, handlePriceAndLineChanges, shouldReceiptShowRoadblock } from './priceChanges';
import { fillBetslip, straight } from './testing/fakeBook';

const newValue = { americanOdds: '+300', f: '3/1', d: 4 };
const parlay = (id: string, changes: Partial<ParlayModel> = {}): ParlayModel => ({ ...straight(id), id, ...changes });

it.each([
  ['-3.5', { hasOddsChange: false, hasLineChange: true }, -3.5],
  ['PICK', { hasOddsChange: false, hasLineChange: false }, -2.5],
])('reads the line "%s"', (line, changes, expected) => {
  fillBetslip(straight('a', { line: -2.5 }));
  expect(handlePriceAndLineChanges([{ selectionId: 'a', details: { line } }], [])).toEqual(changes);
  expect(betslipStore$.straights.peek()[0]!.line).toBe(expected);
});

// Each notation leads to the same decimal: +300 is 300 / 100 + 1 = 4, and 3/1 is 3 + 1 = 4. With
// none of them the stored 2.5 has to survive.
it.each([
  ['all notations', newValue, 4],
  ['the american one alone', { americanOdds: '+300' }, 4],
  ['the fraction alone', { f: '3/1' }, 4],
  ['none', { americanOdds: null, f: null, d: null }, 2.5],
])('reads a new price with %s', (_, details, decimal) => {
  fillBetslip(straight('a'));
  const { hasOddsChange } = handlePriceAndLineChanges([{ selectionId: 'a', details: { newValue: details } }], []);
  expect(hasOddsChange).toBe(decimal === 4);
  expect(betslipStore$.straights.peek()[0]!.odds?.d).toBe(decimal);
});

// The pattern is anchored at the end, so "/bets/0/legs/1" matches nothing instead of being taken
// for bet 0. "/bets/0/betLegs/0" is read, but it points at a "standard" leg, and only a
// "leg-group" takes a price.
it.each([
  ['/bets/1', [2.5, 4], [undefined, undefined]],
  ['/bets/0/betLegs/1', [2.5, 2.5], [undefined, 4]],
  ['/bets/0/betLegs/0', [2.5, 2.5], [undefined, undefined]],
  ['/bets/0/legs/1', [2.5, 2.5], [undefined, undefined]],
])('finds the bet at %s', (pointer, prices, groupPrices) => {
  const superParlay = parlay('p0', {
    betLegs: [
      { type: 'standard', legRefs: ['a'] },
      { type: 'leg-group', legRefs: ['b', 'c'] },
    ],
  });
  betslipStore$.parlays.set([superParlay, parlay('p1')]);
  // Bet 1 is looked up as sentIds[1], which is "p1". The gap at 0 does no harm to the group price,
  // as the super parlay is found in the store and not by its sent id.
  handlePriceAndLineChanges([{ pointer, details: { newValue } }], [undefined, 'p1']);
  const parlays = betslipStore$.parlays.peek();
  expect(parlays.map(({ odds }) => odds?.d)).toEqual(prices);
  expect(parlays[0]!.betLegs?.map(({ price }) => price?.decimal)).toEqual(groupPrices);
});

// Longer odds are accepted unasked only while the line stands still; with a moved line even "up"
// has to be asked about.
it.each([
  ['acceptAll', true, true, 'down', null],
  ['acceptAllLongerOdds', true, false, 'up', null],
  ['acceptAllLongerOdds', true, false, 'down', 'oddsChanged'],
  ['acceptAllLongerOdds', true, true, 'up', 'lineAndOddsChanged'],
  ['default', false, true, 'none', 'lineChange'],
  ['notYetSelected', true, false, 'up', 'oddsChanged'],
] as const)(
  'with "%s", odds %s, line %s, %s: asks about %s',
  (preference, hasOddsChange, hasLineChange, direction, state) => {
    expect(deriveAutoAcceptState({ hasOddsChange, hasLineChange }, preference, direction)).toBe(state);
  },
);

it.each([
  ['oddsChanged', 'notYetSelected', true],
  ['lineAndOddsChanged', 'notYetSelected', false],
  ['oddsChanged', 'default', false],
] as const)('after "%s", a player with "%s" is asked what to do about changed odds: %s', (state, preference, isAsked) =>
  expect(shouldReceiptShowRoadblock(state, preference)).toBe(isAsked),
);
