/*
 * Checks stake entry against the real slip store: each test types into a bet and reads the result
 * back from the store. Covered are keys, typed or pasted text, the shared stake of all straights,
 * and reward credits. Text and numbers are checked together, since the amount shown and the amount
 * staked must agree.
 */
import type { NumpadInputEvent } from '@varantis/betslip-data/math';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { fixture, price, straight } from '../gallery/fixtures';
import { findBet } from './bets';
import { endEntry, pressCreditsKey, pressKey, stakeCredits, typeAmount, wagerAll$ } from './stakeEntry';
import { type StakeTarget, TEASER, WAGER_ALL } from './target';

const PLUS_200 = price('+200', 3, '2/1');

// A deep copy for each test, so that no edit reaches the fixture or the next test.
beforeEach(() => betslipStore$.assign(structuredClone(fixture)));

/**
 * One character is one key, and `<` deletes: '12.5' becomes digit 1, digit 2, period, digit 5.
 */
const press = (target: StakeTarget, keys: string) => {
  for (const key of keys) {
    const input: NumpadInputEvent =
      key === '.' ? { type: 'period' } : key === '<' ? { type: 'delete' } : { type: 'digit', value: Number(key) };
    pressKey(target, input);
  }
};

it.each([
  { betType: 'straight', id: 'plain' },
  { betType: 'parlay', id: 'super' },
  { betType: 'roundRobin', id: '3' },
] as const)('the keys reach the stake of a $betType, and its win follows', (bet) => {
  press({ ...bet, field: 'wager' }, '12.5');
  const { userEnteredWagerString, wager, payout } = findBet(bet)!;
  expect([userEnteredWagerString, wager, payout > 0]).toEqual(['12.5', 12.5, true]);
});

it('a win that is typed for the teaser gives its stake, and loses its last point when the field is left', () => {
  const target = { ...TEASER, field: 'toWin' } as const;
  // The five deletes clear the win that the fixture starts with, before 40 and the point are
  // typed.
  press(target, '<<<<<40.');
  expect(findBet(TEASER)).toMatchObject({ userEnteredWinString: '40.', wager: 48.02 });
  endEntry(target);
  expect(findBet(TEASER)!.userEnteredWinString).toBe('40');
  // The press that ended the entry may be the one that places the bet.
  expect(betslipStore$.isBetBuildingLoading.peek()).toBe(false);
});

it.each([
  ['12.345', '12.34'],
  ['$1,250.00', '1250.00'],
  ['12345678', '7'],
  ['abc', ''],
])('typed or pasted, %j leaves %j: the stake is what shows', (typed, shown) => {
  const target = { betType: 'straight', id: 'plain', field: 'wager' } as const;
  // Starting from 7 tells a refused text from an emptied field: '12345678' is refused and leaves
  // '7', while 'abc' leaves '' and a stake of 0.
  typeAmount(target, '7');
  typeAmount(target, typed);
  expect(findBet(target)).toMatchObject({ userEnteredWagerString: shown, wager: Number(shown) });
});

// A comma followed by one or two digits is read as the decimal sign, one followed by three as a
// thousands separator.
it.each([
  ['7,5', '7,5', 7.5],
  ['7,500', '7500', 7500],
  ['1.234,50', '1234,50', 1234.5],
  ['٢٠', '20', 20],
])('%j shows as %j and stakes %d, also once the field is left', (typed, shown, wager) => {
  const target = { betType: 'straight', id: 'plain', field: 'wager' } as const;
  typeAmount(target, typed);
  expect(findBet(target)).toMatchObject({ userEnteredWagerString: shown, wager });
  endEntry(target);
  expect(findBet(target)).toMatchObject({ wager });
  expect(findBet(target)!.userEnteredWagerString).not.toContain(',');
});

it('keys for a selection that has just gone change nothing', () => {
  const target = { betType: 'straight', id: 'gone', field: 'wager' } as const;
  press(target, '5');
  endEntry(target);
  expect(betslipStore$.straights.peek().map(({ selectionId }) => selectionId)).not.toContain('gone');
});

describe('across all straights', () => {
  const token = fixture.straights.find(({ selectedToken }) => selectedToken)!;
  beforeEach(() => {
    // Two bets that win twice their stake, and one paid by a free bet, whose stake of 10 must
    // stay.
    const straights = [straight('a', { odds: PLUS_200 }), straight('b', { odds: PLUS_200 }), structuredClone(token)];
    betslipStore$.straights.set(straights);
  });
  const stakes = () => betslipStore$.straights.peek().map(({ wager }) => wager);

  it('one stake goes to every bet but the free one, until one of them differs', () => {
    press({ ...WAGER_ALL, field: 'wager' }, '15');
    expect(stakes()).toEqual([15, 15, 10]);
    // 15 at decimal odds of 3 wins 30, so the two bets win 60 together; the free bet is not
    // counted.
    expect(wagerAll$.peek()).toEqual({ wager: '15', toWin: '60.00' });
    // One more key on 'a' alone parts its stake from the 15 on 'b', and with no common stake both
    // shared amounts go blank.
    press({ betType: 'straight', id: 'a', field: 'wager' }, '0');
    expect(wagerAll$.peek()).toEqual({ wager: '', toWin: '' });
  });

  it('a typed win is what they win together', () => {
    press({ ...WAGER_ALL, field: 'toWin' }, '100');
    // 100 is split into 50 for each of the two bets, and a win of 50 at decimal odds of 3 needs a
    // stake of 25.
    expect(stakes()).toEqual([25, 25, 10]);
    expect(wagerAll$.peek()).toEqual({ wager: '25.00', toWin: '100' });
  });
});

it('the stake that shows is always that of the credits, up to those available', () => {
  const bet = { betType: 'straight', id: 'credits' } as const;
  const read = () => {
    const { rewardCreditsStakePerLine, userEnteredWagerString, wager } = findBet(bet)!;
    return [rewardCreditsStakePerLine, userEnteredWagerString, wager];
  };
  stakeCredits(bet, 0);
  expect(read()).toEqual([0, '', 0]);
  // The digits build 1, 12, 120 and then 1200, which is held to the 500 available. At 100 credits
  // to the dollar that shows as 5.00.
  for (const value of [0, 1, 2, 0, 0]) pressCreditsKey(bet, { type: 'digit', value }, 500);
  expect(read()).toEqual([500, '5.00', 5]);
  // Delete works on the credits and not on the dollar text: 500 loses its last digit and becomes
  // 50.
  pressCreditsKey(bet, { type: 'delete' }, 500);
  expect(read()).toEqual([50, '0.50', 0.5]);
  // A quick amount is in dollars here too: 2 adds 200 credits to the 50.
  pressCreditsKey(bet, { type: 'dollar', value: 2 }, 500);
  expect(read()).toEqual([250, '2.50', 2.5]);
});
