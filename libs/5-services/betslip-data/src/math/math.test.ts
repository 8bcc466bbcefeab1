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

const call =
  <A extends unknown[]>(operation: (...args: A) => unknown, ...args: A) =>
  () =>
    operation(...args);

test.each<[string, () => unknown, unknown]>([
  ['a thousand dollars', call(centsToCurrencyString, 1000000, 'USD'), '$10,000.00'],
  ['a Canadian loss', call(centsToCurrencyString, -500, 'CAD'), '-C$5.00'],
  ['a whole amount on a pill', call(formatCentsTrimmingTrailingZeros, 1000000, '$'), '$10000'],
  ['a broken one', call(formatCentsTrimmingTrailingZeros, 550, '$'), '$5.50'],
  ['none', call(formatCentsTrimmingTrailingZeros, null, '$'), null],
  ['dollars that binary fractions can’t hold', call(dollarsToPennies, 19.99), 1999],
  ['a payout over lines', call(calculatePayout, 10, 1.91, 3), 57.3],
  ['the stake for a win', call(deriveWagerFromWin, 9.1, 1.91, 1), 10],
  ['the stake where nothing is won', call(deriveWagerFromWin, 9.1, 1, 1), 0],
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
])('%s', (_title, compute, expected) => expect(compute()).toEqual(expected));

const [period, remove]: NumpadInputEvent[] = [{ type: 'period' }, { type: 'delete' }];
const digits = (...values: number[]): NumpadInputEvent[] => values.map((value) => ({ type: 'digit', value }));
const add = (value: number): NumpadInputEvent => ({ type: 'dollar', value });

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

test.each([
  ['$1,234.567', '1234.56'],
  ['12345678', '1234567'],
  ['007', '7'],
  ['.5', '0.5'],
  ['1.2.3', '1.2'],
  ['12,50', '12,50'],
  ['12,500', '12500'],
  ['1.234,50', '1234,50'],
  ['-', ''],
])('a field keeps of "%s" what the keypad could have typed: "%s"', (typed, kept) =>
  expect(cleanAmountText(typed)).toBe(kept),
);
