/*
 * Checks what an answered quote does to the bets in betslipStore$, mostly by way of the merge in
 * mergeQuote.ts. A typical test fills the slip with startBetslip, feeds in a response with answer,
 * then reads the records back and looks at asked for the requests that followed. Stakes,
 * preferences and suspensions are set between two answers where a test needs them. The starting
 * price is 3, so a stake wins twice its amount, and the shared price of 4 counts as a move up.
 */
import {
  getStraight,
  removeSelection,
  setActiveField,
  setParlayWagerString,
  setStraightWagerString,
  setStraightWinString,
  setTeaserWagerString,
} from '..';
import { observe } from '@varantis/state';
import { buildTypedPlacementRequest } from '../placement/buildPlacementRequest';
import { getParlay } from './parlays';
import { onBetBuildingError } from './mergeQuote';
import { handleOnDelete, updateEventStarted } from '../live/selectionState';
import { betslipStore$, peekBets, setOddsPreference, type OddsPreference } from './betslipStore';
import { patchStraight } from './straights';
import { answer, fullQuote, input, startBetslip } from './testing/betslip';

const price = { decimal: 4, american: '+300' };
const isPending = () => betslipStore$.pendingPriceOrLineChange.peek();

test('a quote brings prices, and keeps what the player entered', () => {
  startBetslip('a', 'b');
  answer(fullQuote());
  // The stakes go in after the first quote: patchParlay ignores an id that has no record yet, so a
  // parlay stake typed earlier would be lost.
  setStraightWagerString('a', '5');
  setParlayWagerString('parlay', '2.50');
  setTeaserWagerString('3');
  answer(
    fullQuote({
      singles: [
        { selectionId: 'a', price },
        { selectionId: 'b', bettable: false },
      ],
    }),
  );
  // The typed 5 stays while the win follows the new price: 5 × (4 − 1) = 15. The quote for b
  // carries no price, so b turns unbettable but keeps its 3.
  expect(getStraight('a')).toMatchObject({ userEnteredWagerString: '5', payout: 15, userEnteredWinString: '15.00' });
  expect(getStraight('b')).toMatchObject({ bettable: false, odds: { d: 3 } });
  expect(getParlay('parlay')).toMatchObject({ userEnteredWagerString: '2.50', payout: 5 });
  expect(betslipStore$.teaser.peek()).toMatchObject({ wager: 3, payout: 6 });
});

test('who waits for a quote finds its bets there when the wait ends', () => {
  startBetslip('a', 'b');
  const found: string[] = [];
  // Only the loading flag is tracked, as the parlays are read with peek. If the flag dropped
  // before the parlays were merged, the callback would find an empty list; the batch in
  // onBetBuildingResult makes both visible together.
  const stop = observe(() => {
    if (!betslipStore$.isBetBuildingLoading.get()) found.push(...betslipStore$.parlays.peek().map(({ id }) => id));
  });
  answer(fullQuote());
  stop();
  expect(found).toEqual(['parlay']);
});

test('a quote that changes nothing about a bet leaves its record alone, so it is not drawn again', () => {
  startBetslip('a', 'b');
  answer(fullQuote());
  setParlayWagerString('parlay', '2.50');
  // Quoted once more after the stake, so that the records have settled before their references are
  // taken and only the last quote can replace them.
  answer(fullQuote());
  const [a, b, parlay] = [getStraight('a'), getStraight('b'), getParlay('parlay')];
  answer(
    fullQuote({
      singles: [
        { selectionId: 'a', price: { decimal: 3, american: '+200', fractional: '2/1' } },
        { selectionId: 'b', price },
      ],
    }),
  );
  // Compared by reference, because an equal copy would still be drawn again. The price of a is 3
  // as before, whatever notations come with it, while b moves from 3 to 4 and gets a new record.
  expect([getStraight('a') === a, getStraight('b') === b, getParlay('parlay') === parlay]).toEqual([true, false, true]);
});

test('the back-end’s figure counts, but not one for an earlier stake, and not over a win being typed', () => {
  startBetslip('a');
  setStraightWagerString('a', '5');
  const returns = (potentialReturns: number, stakePerLine: number) =>
    answer({ singles: [{ selectionId: 'a', price: { decimal: 3 }, potentialReturns, stakePerLine }] });
  // Returns are in cents and include the stake: 1501 − 500 = 1001, a win of 10.01 where the price
  // alone would give 10.
  returns(1501, 500);
  expect(getStraight('a')).toMatchObject({ payout: 10.01, userEnteredWinString: '10.01' });
  // This figure is for a stake of 1000 cents while the bet has 500, so it is ignored and the win
  // is worked out from the price: 5 × 2 = 10.
  returns(3000, 1000);
  expect(getStraight('a')?.payout).toBe(10);
  setActiveField('a', 'toWin');
  // A win of 12 at a price of 3 takes a stake of 6, which is why the next figure is for 600 cents.
  // The payout becomes 18.02 − 6 = 12.02, yet the text keeps its trailing point, since rewriting
  // it would disturb the typing.
  setStraightWinString('a', '12.');
  returns(1802, 600);
  expect(getStraight('a')).toMatchObject({ payout: 12.02, userEnteredWinString: '12.' });
});

// Each row gives the preference, the new price and whether the player is asked. Longer odds pass
// under acceptAllLongerOdds and shorter ones do not; under default even the better price of 4
// waits.
test.each<[OddsPreference, number, boolean]>([
  ['default', 4, true],
  ['acceptAllLongerOdds', 4, false],
  ['acceptAllLongerOdds', 2, true],
  ['acceptAll', 2, false],
])('with "%s" a price of %d after 3 waits for the player: %s', (preference, decimal, waits) => {
  startBetslip('a');
  setOddsPreference(preference);
  answer({ singles: [{ selectionId: 'a', price: { decimal } }] });
  expect(isPending()).toBe(waits);
  // An accepted move is still marked on the bet. In those rows notePriceOrLineChange has nothing
  // to write, so the reason seen here is the one set by the merge.
  expect(getStraight('a')).toMatchObject({
    priceChangeDirection: decimal > 3 ? 'up' : 'down',
    previousOdds: { d: 3 },
    modelChangeReason: 'oddsChanged',
  });
});

test('a quote without a price keeps the last one, in place of even odds', () => {
  startBetslip('a', 'b');
  answer(fullQuote());
  const [parlay] = fullQuote().parlays;
  answer(fullQuote({ singles: [{ selectionId: 'a', price: {} }], parlays: [{ ...parlay, price: {} }] }));
  // The straight stays at 3, whereas the parlay ends up with no odds at all. Neither raises a
  // question for the player.
  expect([getStraight('a')?.odds, getParlay('parlay')?.odds, isPending()]).toMatchObject([{ d: 3 }, undefined, false]);
});

/**
 * Wrapped in an array so that several can be spread into one list of errors, as when a quote names
 * more than one line.
 */
const invalid = (line: string) => [{ details: { code: 'invalid', line } }];

test('a moved main line is taken over, priced again at once, and always asked about', async () => {
  const { asked } = startBetslip(input('a', { line: -3.5 }));
  setOddsPreference('acceptAll');
  // Three errors name three lines, and the bet ends up at the one listed last, -5.5. Even
  // acceptAll does not cover this, because that preference is applied to odds only.
  answer({ singles: [{ selectionId: 'a', errors: [...invalid('-4.5'), ...invalid('PK'), ...invalid('-5.5')] }] });
  expect(getStraight('a')).toMatchObject({ line: -5.5, isSuspended: false, modelChangeReason: 'lineChange' });
  expect([isPending(), betslipStore$.isBetBuildingLoading.peek(), await asked()]).toEqual([true, true, ['immediate']]);

  // A market that can't settle is not followed for ever.
  for (const line of ['-4', '-5', '-4']) answer({ singles: [{ selectionId: 'a', errors: invalid(line) }] });
  // The first answer used one of the three rebuilds, and -4 and -5 use the other two. The last -4
  // is merged without a new request, so loading ends. That also sets the module's rebuild counter
  // back to 0, which later tests rely on.
  expect([(await asked()).length, betslipStore$.isBetBuildingLoading.peek()]).toEqual([3, false]);
});

test('a chosen line that has gone suspends the bet, which keeps its line and price', async () => {
  const { asked } = startBetslip(input('a', { line: -3.5, requestedLine: -4.5, requestedLinePrice: { d: 5 } }));
  // The error names the main line, not the chosen -4.5. The bet must not slip to -3.5 or take the
  // quoted 4, which is no price for the chosen line, and no rebuild is requested.
  answer({ singles: [{ selectionId: 'a', price, line: -3.5, errors: invalid('-3.5') }] });
  expect(getStraight('a')).toMatchObject({ requestedLine: -4.5, odds: { d: 5 }, suspensions: ['movingLine'] });
  expect(await asked()).toEqual([]);
});

test('a suspension by a quote ends with the next one, those by pushes stay', () => {
  startBetslip('a');
  // One suspension of each origin: market stands for a push, api for an earlier quote. The
  // inactive error renews api without listing it twice, and the quote without errors removes api
  // alone, so the bet remains suspended by market.
  patchStraight('a', () => ({ suspensions: ['market', 'api'], isSuspended: true }));
  answer({ singles: [{ selectionId: 'a', errors: [{ details: { code: 'inactive' } }] }] });
  expect(getStraight('a')?.suspensions).toEqual(['market', 'api']);
  answer({ singles: [{ selectionId: 'a' }] });
  expect(getStraight('a')).toMatchObject({ suspensions: ['market'], isSuspended: true });
});

test('a bet that the back-end would refuse says why, until the next quote takes it', () => {
  startBetslip('a');
  const [message, details] = ['This bonus can’t be used on this bet', { code: 'suspended' }];
  answer({ singles: [{ selectionId: 'a', errors: [{ errorStatus: 'ERROR', message: 'Suspended', details }] }] });
  // A suspension shows as such and not as an error, although its entry has status ERROR and a
  // message. Without that code, the next answer's message goes to the player.
  expect(getStraight('a')).toMatchObject({ isSuspended: true, errorMessage: null });
  answer({ singles: [{ selectionId: 'a', bettable: false, errors: [{ errorStatus: 'ERROR', message }] }] });
  expect(getStraight('a')).toMatchObject({ isSuspended: false, hasError: true, errorMessage: message });
  answer({ singles: [{ selectionId: 'a' }] });
  expect(getStraight('a')).toMatchObject({ hasError: false, errorMessage: null });
});

test('what the back-end no longer offers stays in sight, and can’t be bet on', () => {
  startBetslip('a', 'b');
  answer(fullQuote());
  setParlayWagerString('parlay', '5');
  // No parlays and no single for b. The stored parlay survives because its legs are still on the
  // slip, and its stake of 5 is there to win 10 again once the offer returns.
  answer({ singles: [{ selectionId: 'a' }] });
  expect(getStraight('b')).toMatchObject({ bettable: false });
  expect(getParlay('parlay')).toMatchObject({ bettable: false, isSuspended: true, userEnteredWagerString: '5' });
  answer(fullQuote());
  expect(getParlay('parlay')).toMatchObject({ bettable: true, isSuspended: false, payout: 10 });
});

test('an unreadable quote is a failure that changes no bet, and a good one ends it', () => {
  startBetslip('a', 'b');
  answer(fullQuote());
  setParlayWagerString('parlay', '5');
  const before = getParlay('parlay');
  // Half a cent makes the response unreadable. It also lacks parlays, so merging it would have
  // suspended the stored one; onBetBuildingResult turns to the error path before that.
  answer({ singles: [{ selectionId: 'a', potentialReturns: 12.5 }] });
  expect(getParlay('parlay')).toBe(before);
  expect(betslipStore$.betDetailsHasError.peek()).toBe(true);
  onBetBuildingError('Market closed');
  expect(betslipStore$.errors.peek()).toEqual([{ errorStatus: 'ERROR', message: 'Market closed' }]);
  // A message starting with HTTP is only reported, and the player gets the general text instead.
  onBetBuildingError('HTTP 502 Bad Gateway');
  expect(betslipStore$.errors.peek()).toMatchObject([{ message: 'Unable to update your betslip' }]);
  answer(fullQuote());
  expect([betslipStore$.errors.peek(), betslipStore$.betDetailsHasError.peek()]).toEqual([undefined, false]);
});

test('a parlay is placed with all legs but those that its quote leaves out', () => {
  startBetslip('a', 'b', 'c');
  // Leg b does not say whether it is included and still counts; only an explicit false leaves a
  // leg out.
  const legs = [{ selectionId: 'a', included: true }, { selectionId: 'b' }, { selectionId: 'c', included: false }];
  answer(fullQuote({ parlays: [{ id: 'parlay', price, legs }] }));
  setParlayWagerString('parlay', '5');
  const { bets } = buildTypedPlacementRequest(peekBets(), 'parlay');
  expect(bets.map((bet) => bet.legs.map(({ selectionId }) => selectionId))).toEqual([['a', 'b']]);
});

test('a selection that leaves takes its legs along', async () => {
  const { asked } = startBetslip('a', 'b', 'c');
  // Two groups, the second holding nothing but c. Removing c must drop that whole group, not leave
  // an empty one behind.
  const betLegs = [['a', 'b'], ['c']].map((legRefs) => ({ legRefs, type: 'leg-group' }));
  const [parlay] = fullQuote().parlays;
  answer(fullQuote({ parlays: [{ ...parlay, betLegs }] }));
  removeSelection('c');
  expect(betslipStore$.parlays.peek()).toMatchObject([
    {
      parlayType: 'superParlay',
      legs: [{ selectionId: 'a' }, { selectionId: 'b' }],
      betLegs: [{ legRefs: ['a', 'b'] }],
    },
  ]);
  expect(await asked()).toEqual(['debounced']);
});

// The last column lists the legs that stay and also decides about the request: fewer than three
// means that one was removed, which asks for a debounced quote, while an unchanged slip asks for
// none.
test.each([
  ['its event starts and the market closes', () => updateEventStarted('a', true, false), ['b', 'c']],
  ['its event starts and the market stays open', () => updateEventStarted('a', true, true), ['a', 'b', 'c']],
  ['an event is deleted', () => handleOnDelete(false, undefined, undefined, 'b-event'), ['a', 'c']],
  ['a deletion is none for the betslip', () => handleOnDelete(true, 'b-market'), ['a', 'b', 'c']],
])('when %s', async (_when, happen, left) => {
  const { asked } = startBetslip('a', 'b', 'c');
  answer(fullQuote());
  happen();
  expect(getParlay('parlay')?.legs?.map(({ selectionId }) => selectionId)).toEqual(left);
  expect(await asked()).toEqual(left.length < 3 ? ['debounced'] : []);
});

test('the parlay tells which selections are missing, and why', () => {
  startBetslip('a', 'b', 'c');
  for (const id of ['a', 'b']) patchStraight(id, () => ({ isSuspended: true, suspensions: ['market'] }));
  const legs = ['a', 'b', 'c'].map((selectionId) => ({ selectionId }));
  // The reasons overlap on purpose: b is suspended on the slip and also named under Same match, c
  // is named twice, and gone is not on the slip at all.
  const combinationErrorDetails = {
    reasons: [
      { description: 'Same match', legs: [{ selectionId: 'b' }, { selectionId: 'c' }] },
      { description: '(1) Suspended selection', legs: [{ selectionId: 'c' }] },
      { description: 'Elsewhere', legs: [{ selectionId: 'gone' }] },
    ],
  };
  answer(fullQuote({ parlays: [{ id: 'parlay', legs, errors: [{ details: { combinationErrorDetails } }] }] }));
  const view = getParlay('parlay')?.combinationErrorViewModel;
  expect(view).toMatchObject({
    description: '(3) Excluded selections not included in parlay',
    defaultsExpanded: false,
  });
  // No selection is counted twice, so 2 + 1 gives the 3 of the heading. The reason about gone has
  // nothing to show and disappears.
  expect(view?.reasons.map(({ description, selections }) => [description, selections.length])).toEqual([
    ['(2) Suspended selections not included in parlay', 2],
    ['Same match', 1],
  ]);
  // New odds are no new reason: the same object is drawn only once.
  answer(fullQuote({ parlays: [{ id: 'parlay', price, legs, errors: [{ details: { combinationErrorDetails } }] }] }));
  // The parlay now has a price of 4 but the view must be the very same object; toEqual would also
  // pass for a fresh copy.
  expect(getParlay('parlay')?.combinationErrorViewModel).toBe(view);
});
