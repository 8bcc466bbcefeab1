/*
 * Runs the check before a placement on slips that were first cut down to a segment, so both steps
 * are tested as one, and tries stakes on and just beyond their limits. The expected errors are
 * compared as a list, so their order must follow that of the rules.
 */
import type { Bets } from '../store/betslipStore';
import type { StraightModel } from '../store/models';
import { buildValidationSnapshot } from './snapshot';
import { straight } from './testing/fakeBook';
import { getStakeError, isStakeWithinLimits, validateBeforePlacement } from './validateBeforePlacement';

const NO_WAGER = 'No wager entered';
const SUSPENDED = 'One or more selections are suspended';
/**
 * Legs 'a' and 'b' are in the quote, those of leftOut are named but not included. They neither
 * count as legs nor keep a suspended straight in the snapshot.
 */
const parlay = (wager: number, leftOut: string[] = []) => ({
  ...straight('p'),
  id: 'p1',
  wager,
  legs: [
    { selectionId: 'a', included: true },
    { selectionId: 'b', included: true },
    ...leftOut.map((selectionId) => ({ selectionId, included: false })),
  ],
});
const slip = (straights: StraightModel[], rest: Partial<Bets> = {}): Bets => ({
  straights,
  parlays: [],
  roundRobins: [],
  ...rest,
});
const off = { isSuspended: true };

it.each<[string, Bets, 'straight' | 'parlay' | 'teasers' | undefined, string[]]>([
  ['a stake on a straight', slip([straight('a', { wager: 1 })]), 'straight', []],
  ['no stake and a suspended selection', slip([straight('a', off)]), undefined, [NO_WAGER, SUSPENDED]],
  [
    'a suspended selection without a stake',
    slip([straight('a', { wager: 1 }), straight('b', off)]),
    'straight',
    [SUSPENDED],
  ],
  [
    'a stake that nobody takes',
    slip([straight('a', { wager: 1, bettable: false })]),
    'straight',
    ['One or more selections are not bettable'],
  ],
  [
    'a parlay with one leg left',
    slip([straight('a'), straight('b', off)], { parlays: [parlay(1)] }),
    'parlay',
    [SUSPENDED, 'One or more parlays have insufficient valid legs'],
  ],
  [
    'a parlay whose quote has left the suspended leg out',
    slip([straight('a'), straight('b'), straight('c', off)], { parlays: [parlay(1, ['c'])] }),
    'parlay',
    [],
  ],
  [
    'a teaser beside a suspended straight',
    slip([straight('a', off)], { teaser: straight('t', { wager: 1 }) }),
    'teasers',
    [],
  ],
])('checks %s', (_, snapshot, segment, errors) => {
  // With 'b' suspended but still included, it stays in the snapshot, and 'a' alone is fewer than
  // two legs: two errors. With 'c' left out, its straight is dropped, 'a' and 'b' remain, and
  // there is none.
  expect(validateBeforePlacement(buildValidationSnapshot(snapshot, segment))).toEqual({
    isValid: errors.length === 0,
    errors,
  });
});

// A stake of 100 passes when both limits are 100, as the bounds are allowed themselves.
it.each([
  [0, undefined, 'Stake must be greater than 0'],
  [99, { minStake: 100 }, 'Minimum stake is $1.00'],
  [100, { minStake: 100, maxStake: 100 }, null],
  [12_346, { maxStake: 12_345 }, 'Maximum stake is $123.45'],
])('checks a stake of %d against %j', (stake, limits, error) =>
  expect([getStakeError(stake, limits), isStakeWithinLimits(stake, limits)]).toEqual([error, error === null]),
);
