/*
 * Checks the money arithmetic, the editing of amounts and the wager state, mostly through tables
 * of input and expected result. Helpers that the index doesn't export are imported from their own
 * modules. The expected values also document the units: some functions take cents, others dollars.
 */
import {
  applyAmountKey,
  calculatePayout,
  centsToCurrencyString,
  cleanAmountText,
  computeBonusPayoutDelta,
  deriveWagerFromWin,
  dollarsToPennies,
  formatCentsTrimmingTrailingZeros,
  type NumpadInputEvent,
} from '.';
import {
  computeTotalWager,
  payoutForOddsAmerican,
  payoutForOddsFractional,
  payoutForWager,
  totalProposedWager,
  wagerForWinnings,
} from './payouts';
import {
  adjustedPayoutForSelectedBonus,
  applyWagerInput,
  createInitialWagerState,
  isBelowMaxWager,
  recalculateWithNewOdds,
  resetWagerFields,
  setActiveField,
  setInputMode,
  shouldPersistWager,
} from './wager';

/**
 * Delays the call until its test runs, so an operation that throws fails its own row and not the
 * building of the table.
 */
const call =
  <A extends unknown[]>(operation: (...args: A) => unknown, ...args: A) =>
  () =>
    operation(...args);

// The boost rows are in cents. With a limit of 500 on a stake of 1000 at 1/1, the boost adds 500 ×
// 1 × 0.25 = 125 to the plain 2000. A `maxStake` of 0 means no limit, so all 1000 count and 250 is
// added. At 9/1 a half boost would add 4500, but `maxReward` cuts it to 2000, on top of the plain
// 10000.
test.each<[string, () => unknown, unknown]>([
  ['a thousand dollars', call(centsToCurrencyString, 1000000, 'USD'), '$10,000.00'],
  ['a Canadian loss', call(centsToCurrencyString, -500, 'CAD'), '-C$5.00'],
  ['a whole amount on a pill', call(formatCentsTrimmingTrailingZeros, 1000000, '$'), '$10000'],
  ['a broken one', call(formatCentsTrimmingTrailingZeros, 550, '$'), '$5.50'],
  ['none', call(formatCentsTrimmingTrailingZeros, null, '$'), null],
  ['dollars that binary fractions can’t hold', call(dollarsToPennies, 19.99), 1999],
  ['a payout by the exact fraction', call(payoutForWager, { decimal: 9, fractional: '3/2' }, 10, 1), 25],
  ['a payout without a price', call(payoutForWager, { fractional: 'x/2' }, 10, 1), 0],
  ['a payout of american odds', call(payoutForOddsAmerican, 150, 1000), 25],
  ['a payout of a fraction', call(payoutForOddsFractional, '5/2', 1000), 35],
  ['a payout over lines', call(calculatePayout, 10, 1.91, 3), 57.3],
  ['the stake for a win', call(deriveWagerFromWin, 9.1, 1.91, 1), 10],
  ['the stake where nothing is won', call(deriveWagerFromWin, 9.1, 1, 1), 0],
  ['the exact stake', call(wagerForWinnings, { decimal: 2.5 }, 15), 10],
  ['a stake with its tax', call(computeTotalWager, 10, 3, [{ amount: 50 }]), 30.5],
  [
    'the stakes that can be placed, with their tax',
    call(totalProposedWager, [{ bettable: true, wager: 2, numOfLines: 3, betTax: 0.5 }, { wager: 9 }], true),
    6.5,
  ],
  ['the lowest stake that is too high', call(isBelowMaxWager, 999999999), false],
  [
    'a boost up to its limit',
    call(computeBonusPayoutDelta, 1000, '1/1', { boostPercentage: 0.25, maxStake: 500 }),
    { payout: 2125, delta: 125 },
  ],
  [
    'a boost without one',
    call(computeBonusPayoutDelta, 1000, '1/1', { boostPercentage: 0.25, maxStake: 0 }),
    { payout: 2250, delta: 250 },
  ],
  [
    'a boost up to its reward',
    call(computeBonusPayoutDelta, 1000, '9/1', { boostPercentage: 0.5, maxReward: 2000 }),
    { payout: 12000, delta: 2000 },
  ],
  ['a boosted return', call(adjustedPayoutForSelectedBonus, 10, { d: 2 }, { delta: 0.25 }), 25],
])('%s', (_title, compute, expected) => expect(compute()).toEqual(expected));

const [period, remove]: NumpadInputEvent[] = [{ type: 'period' }, { type: 'delete' }];
const digits = (...values: number[]): NumpadInputEvent[] => values.map((value) => ({ type: 'digit', value }));
/**
 * A negative value takes dollars off, as in the last row below.
 */
const add = (value: number): NumpadInputEvent => ({ type: 'dollar', value });

// Keys are applied one after another to the text. In the third row the 8 is dropped because seven
// whole digits are there already, and the last 1 because two decimals are. A second period is
// ignored, and an amount that falls to zero by a dollar key leaves an empty text.
test.each<[string, NumpadInputEvent[], string]>([
  ['', digits(0, 0, 5), '5'],
  ['', [period!, ...digits(5), period!], '0.5'],
  ['123456', [...digits(7, 8), period!, ...digits(8, 9, 1)], '1234567.89'],
  ['0.', [remove!], ''],
  ['10', [remove!], '1'],
  ['0.56', [add(5), remove!], '5.5'],
  ['', [add(50)], '50'],
  ['5', [add(-5)], ''],
])('"%s" and the keys %j make "%s"', (text, keys, expected) =>
  expect(keys.reduce(applyAmountKey, text)).toBe(expected),
);

// Surplus decimals are cut, not rounded: .567 becomes .56. A comma before two digits stays as the
// decimal sign, while one before three digits is taken for a thousands separator and removed.
test.each([
  ['$1,234.567', '1234.56'],
  ['12345678', '1234567'],
  ['000', '000'],
  ['.5', '0.5'],
  ['1.2.3', '1.2'],
  ['12,50', '12,50'],
  ['12,500', '12500'],
  ['1.234,50', '1234,50'],
  ['-', ''],
])('a field keeps of "%s" what the keypad could have typed: "%s"', (typed, kept) =>
  expect(cleanAmountText(typed)).toBe(kept),
);

test('a key sets the other side too, and tells when the stake is outside the limits', () => {
  const state = { ...createInitialWagerState(), activeField: 'wager' as const };
  // A stake of 5 at 3 pays 15, of which 10 is the win. It is below the minimum of 10, yet the
  // amounts are still set beside the message.
  const five = applyWagerInput(state, { type: 'digit', value: 5 }, { decimal: 3 }, 1, { minStake: 10 });
  expect(five).toMatchObject({ payout: 15, userEnteredWinString: '10.00', errorMessage: 'Minimum wager is $10.00' });
  // Entered from the other side: a win of 10 at 3 needs 10 / (3 - 1) = 5, which is over the
  // maximum of 4.5.
  const win = applyWagerInput({ ...state, activeField: 'toWin' }, add(10), { d: 3 }, 1, { maxStake: 4.5 });
  expect(win).toMatchObject({ wager: 5, userEnteredWagerString: '5.00', errorMessage: 'Maximum wager is $4.50' });
  // The stake of 5 now pays 5 × 4 = 20, plus the delta of 2. The text of the win stays at 10.00,
  // and the earlier error is gone.
  expect(recalculateWithNewOdds(five, { d: 4 }, 1, undefined, { payoutDelta: 2 })).toMatchObject({
    payout: 22,
    userEnteredWinString: '10.00',
    hasError: false,
  });
});

test('a reset empties the amounts of a stake that does not persist, and the player goes on where they were', () => {
  const empty = setInputMode(setActiveField(createInitialWagerState(), 'wager'), 'rewardCredits');
  const typed = applyWagerInput(empty, { type: 'digit', value: 5 }, { decimal: 3 });
  // A persisting stake comes back as the very same object, unless the third argument forces the
  // reset. Active field and input mode survive in both cases, since `empty` has them too.
  expect(resetWagerFields(typed, true)).toBe(typed);
  expect(resetWagerFields(typed)).toEqual(empty);
  expect(resetWagerFields(typed, true, true)).toEqual(empty);
});

// One flag is on at a time. Under 'persistentWager' a teaser or applied reward credits prevent
// keeping the stake, even with a persisting bonus; 'bonusPersistence' keeps it only with such a
// bonus.
test.each([
  ['persistentWager', {}, true],
  ['persistentWager', { isTeaser: true, selectedBonus: { shouldPersist: true } }, false],
  ['persistentWager', { rewardCreditsApplied: 100 }, false],
  ['bonusPersistence', {}, false],
  ['bonusPersistence', { selectedBonus: { shouldPersist: true } }, true],
])('with %s, whether the stake of %j stays is %s', (flag, bet, stays) =>
  expect(
    shouldPersistWager(
      { isEnabled: (name) => name === flag },
      { isTeaser: false, isRoundRobin: false, rewardCreditsApplied: 0, ...bet },
    ),
  ).toBe(stays),
);
