/*
 * Feeds quotes into the betslip, switches flex on and off and moves its slider, then reads the
 * parlay that results. Most tests begin with `startFlex`, which leaves three selections, an
 * ordinary parlay with flex on offer but off, and a stake of 10. A quote renews the ordinary
 * parlay as well as the flex record, so the tests check both what shows now and what comes back
 * when flex is switched off. The tests at the end call the calculating helpers directly, without
 * the store.
 */
import {
  applyBonus,
  removeSelection,
  setParlayWagerString,
  setParlayWinString,
  toggleFlexParlay,
  updateFlexSliderPosition,
} from '..';
import { getParlay } from './parlays';
import type { BetslipBonus, FlexParlayResponse } from '../api';
import { buildTypedPlacementRequest } from '../placement/buildPlacementRequest';
import { betslipStore$, peekBets } from './betslipStore';
import { answer, fullQuote, startBetslip } from './testing/betslip';
import {
  calculateBandPayout,
  computeFlexHash,
  resetFlexSliderToDefault,
  resolveFlexDisplayWager,
  shouldFlexBeEnabled,
} from './flex';

/**
 * The returns are those of a stake of 10, in cents: odds of 4 give 4000.
 */
const band = (decimal: number, winLegs: number) => ({ price: { decimal }, potentialReturns: decimal * 1000, winLegs });
/**
 * The last band returns nothing and is therefore left out of the `bands` of the flex record. The
 * option has no price of its own, so the odds of the band with the most winning legs, `decimal`,
 * become the parlay's.
 */
const option = (sliderPositionKey: string, decimal: number) => ({
  sliderPositionKey,
  prices: [band(decimal, 3), band(1.5, 2), { ...band(1, 1), potentialReturns: 0 }],
});

/**
 * Flex leaves out `c`, which the ordinary parlay includes, so the legs tell which of the two is
 * showing. `more` replaces whole top-level fields, not parts of them.
 */
const flexQuote = (more: Partial<FlexParlayResponse> = {}) => ({
  id: 'parlay',
  bettable: true,
  price: { decimal: 4 },
  legs: ['a', 'b', 'c'].map((selectionId) => ({ selectionId, included: selectionId !== 'c' })),
  betLegs: [
    {
      type: 'flex-group',
      legRefs: ['a', 'b', 'c'],
      payoutSliderOptions: [option('safer', 3.5), option('3-Balanced', 4), option('bolder', 6)],
      selectedSliderPosition: '3-Balanced',
    },
  ],
  ...more,
});

/**
 * Looked up at each call, so an expectation sees the parlay as the latest action left it.
 */
const parlay = () => getParlay('parlay')!;

/**
 * The quote comes before the stake because it brings the parlay that the stake is typed on.
 */
function startFlex(more?: Partial<FlexParlayResponse>) {
  const slip = startBetslip('a', 'b', 'c');
  answer(fullQuote({ flex: flexQuote(more) }));
  setParlayWagerString('parlay', '10');
  return slip;
}

test('flex and back: the ordinary parlay returns as the newest quote has it', () => {
  startFlex();
  // `payout` is the win without the stake: 10 at the ordinary odds of 3 wins 20, and at the flex
  // odds of 4 it wins 30.
  expect(parlay()).toMatchObject({ payout: 20, flex: { enabled: false, selectedSliderIndex: 1 } });
  toggleFlexParlay('parlay');
  expect(parlay()).toMatchObject({ odds: { d: 4 }, payout: 30, userEnteredWinString: '30.00' });
  expect(parlay().legs?.map(({ included }) => included)).toEqual([true, true, false]);

  // Position 7 is beyond the three options and is clamped to the last, index 2. Its odds of 6 win
  // 50.
  updateFlexSliderPosition('parlay', 7);
  expect(parlay()).toMatchObject({ odds: { d: 6 }, payout: 50, flex: { bands: [{ winLegs: 3 }, { winLegs: 2 }] } });
  expect(parlay().flex?.betLegs[0]).toMatchObject({ selectedSliderPosition: 'bolder' });

  const [ordinary] = fullQuote().parlays;
  // While flex is on, the new ordinary odds are only remembered, and the win stays 50. The quote
  // selects `3-Balanced`, but the player's `bolder` goes before it. Switched off, the parlay takes
  // the new 2.5 and wins 15.
  answer(fullQuote({ parlays: [{ ...ordinary, price: { decimal: 2.5 } }], flex: flexQuote() }));
  expect(parlay()).toMatchObject({ payout: 50, flex: { enabled: true, selectedSliderIndex: 2 } });
  toggleFlexParlay('parlay');
  expect(parlay()).toMatchObject({ odds: { d: 2.5 }, payout: 15, userEnteredWinString: '15.00' });
  expect(parlay().legs?.every(({ included }) => included)).toBe(true);
});

test('switched on, it takes a bonus off and says so', () => {
  startFlex();
  toggleFlexParlay('parlay');
  expect(betslipStore$.lostOffer.peek()).toBeNull();
  // Flex goes off again so that the bonus is applied to the ordinary parlay. Switching on without
  // a bonus has just reported no loss.
  toggleFlexParlay('parlay');
  applyBonus('parlay', { campaignId: 'c', maxStake: 5000, boostPercentage: 0.5 } as BetslipBonus, 'parlay');
  toggleFlexParlay('parlay');
  expect([parlay().selectedBonus, betslipStore$.lostOffer.peek()]).toEqual([undefined, 'flex']);
});

test('a slider that is tried out beforehand leaves the ordinary parlay its price', () => {
  startFlex();
  updateFlexSliderPosition('parlay', 0);
  // Only the flex record moves to 3.5 while flex is off.
  expect(parlay()).toMatchObject({ odds: { d: 3 }, payout: 20, flex: { price: { d: 3.5 } } });
  // No middle mark is passed on here, so the default is found by the word "Balanced" in the
  // option's key, at index 1.
  resetFlexSliderToDefault('parlay');
  expect(parlay().flex?.selectedSliderIndex).toBe(1);
});

test('the slider comes back where it was after a quote without one, as when a leg is suspended', () => {
  startFlex();
  toggleFlexParlay('parlay');
  updateFlexSliderPosition('parlay', 2);
  // Without slider options an index means nothing, so the key `bolder` is what is remembered. It
  // has to outlast two quotes in a row: this one, and one with no flex at all.
  const suspended = flexQuote({ bettable: false, betLegs: [{ type: 'flex-group', legRefs: ['a', 'b', 'c'] }] });
  answer(fullQuote({ flex: suspended }));
  answer(fullQuote());
  expect(parlay().flex?.payoutSliderOptions).toEqual([]);
  answer(fullQuote({ flex: flexQuote() }));
  expect(parlay()).toMatchObject({ payout: 50, flex: { enabled: true, selectedSliderIndex: 2 } });
});

test('a quote without flex refuses a flex bet until the player switches it off, and a win that is being typed stays', () => {
  startFlex();
  toggleFlexParlay('parlay');
  // Marks the win field as being typed in. Otherwise the text `30.` could be rewritten as `30.00`
  // under the player's hands.
  betslipStore$.activeEditingTarget.set({ id: 'parlay', field: 'win' });
  setParlayWinString('parlay', '30.');
  // It makes no difference whether the ordinary parlay is missing too or is on offer: the flex bet
  // stays on, shows an error and yields nothing to place.
  for (const quote of [fullQuote({ parlays: [] }), fullQuote()]) {
    answer(quote);
    expect(parlay()).toMatchObject({ flex: { enabled: true, bettable: false }, bettable: false, hasError: true });
    expect(buildTypedPlacementRequest(peekBets(), 'parlay').bets).toEqual([]);
  }
  // The remembered group must lose `c` as well, because the next request asks for that group
  // again.
  removeSelection('c');
  answer(fullQuote());
  expect(parlay().flex?.betLegs).toMatchObject([{ type: 'flex-group', legRefs: ['a', 'b'] }]);
  toggleFlexParlay('parlay');
  // A win of 30 at 4 had set the stake to 10, which wins 20 at 3. The typed text stays as it is.
  expect(parlay()).toMatchObject({ bettable: true, odds: { d: 3 }, payout: 20, userEnteredWinString: '30.' });
  answer(fullQuote());
  expect(parlay()).toMatchObject({ flex: null, bettable: true, hasError: false });
  // The store is shared, so a field left marked as edited would affect later tests.
  betslipStore$.activeEditingTarget.set(null);
});

test('selections that came as a flex bet switch it on with their first quote', () => {
  startBetslip('a', 'b', 'c');
  betslipStore$.pendingFlexAutoEnable.set(true);
  // The quote carries no error of its own, so the refusal falls back to the standard message. The
  // flag is used up although the bet can't be placed.
  answer(fullQuote({ flex: flexQuote({ bettable: false }) }));
  expect(parlay()).toMatchObject({
    flex: { enabled: true },
    bettable: false,
    errorStatus: 'ERROR',
    errorMessage: 'Not enough selections for a Flex Parlay',
  });
  expect(betslipStore$.pendingFlexAutoEnable.peek()).toBe(false);
});

test('a flex bet that was not on offer stays an ordinary parlay when it is later', () => {
  startBetslip('a', 'b', 'c');
  betslipStore$.pendingFlexAutoEnable.set(true);
  // This first quote uses up the flag even without flex, so the later offer finds nothing pending.
  answer(fullQuote());
  answer(fullQuote({ flex: flexQuote() }));
  expect(parlay().flex?.enabled).toBe(false);
});

test('a super parlay takes the groups that flex includes, and gives them back', () => {
  startBetslip('a', 'b', 'c');
  // `a` and `b` belong to one event. Flex includes both, so the group of `a` grows to a
  // `leg-group` of two, while that of `c` is unchanged.
  const eventIds: Record<string, string> = { a: 'one', b: 'one', c: 'two' };
  const legs = ['a', 'b', 'c'].map((selectionId) => ({ selectionId, included: true, eventId: eventIds[selectionId]! }));
  const betLegs = ['a', 'c'].map((id) => ({ type: 'standard', legRefs: [id] }));
  const [ordinary] = fullQuote().parlays;
  answer(
    fullQuote({
      parlays: [{ ...ordinary, betLegs }],
      flex: flexQuote({ legs: legs.map((leg) => ({ ...leg, marketId: '' })) }),
    }),
  );
  toggleFlexParlay('parlay');
  expect(parlay().betLegs).toEqual([{ type: 'leg-group', legRefs: ['a', 'b'] }, betLegs[1]]);
  toggleFlexParlay('parlay');
  expect(parlay().betLegs).toEqual(betLegs);
});

test('a band pays its odds, a free bet without the stake', () => {
  // 2.50 at odds of 4 returns 10, or 7.50 once a free bet's stake is taken off. Without a price
  // nothing is paid.
  expect(calculateBandPayout(band(4, 3), 250)).toBe(10);
  expect(calculateBandPayout(band(4, 3), 250, true)).toBe(7.5);
  expect(calculateBandPayout({}, 250)).toBe(0);
});

// Pins the exact number. Odds of 2.5 enter as 25000 followed by the stake of 0, each split into
// two 16-bit halves.
test('a quote’s fingerprint', () => expect(computeFlexHash({ decimal: 2.5 }, 0, [], [])).toBe(667391549));

// The order of the arguments decides, not their size: 0 is passed over and 5 comes before 10.
test('the first stake there is shows beside the bands', () => expect(resolveFlexDisplayWager(0, 5, 10)).toBe(5));

// An explicit choice wins whatever the amounts are. Without one, flex is on only for a positive
// value that differs from the previous one.
test.each([
  [false, 5, 0, false],
  [undefined, 5, 0, true],
  [undefined, 5, 5, false],
  [undefined, 0, 5, false],
])('flex with the choice %s at %d after %d is on: %s', (choice, value, previous, isOn) =>
  expect(shouldFlexBeEnabled(choice, value, previous)).toBe(isOn),
);
