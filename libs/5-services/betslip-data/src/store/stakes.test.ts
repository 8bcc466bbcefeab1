/*
 * Tests how stakes, wins, lines and teaser levels behave on the betslip, from the player's input
 * to the request for a new price. Most tests follow one path: `startBetslip` fills the betslip,
 * `answer` plays a quote into it, an action changes it, and the store is read back. Where `asked`
 * is used, it gives the triggers of the quotes that were requested meanwhile, in order.
 */
import {
  acceptPriceChanges,
  getStraight,
  removeSelection,
  resetAltLine,
  selectAltLine,
  setParlayWagerString,
  setParlayWinString,
  setRoundRobinWagerString,
  setRoundRobinWinString,
  setStraightWagerString,
  setStraightWinString,
  setTeaserLevel,
  setTeaserWagerString,
  setTeaserWinString,
} from '..';
import { getParlay } from './parlays';
import {
  removeSuspendedSelections,
  updateParlayWager,
  updateRoundRobinWager,
  updateStraightWager,
  updateTeaserWager,
} from './betslip-actions';
import { setCachedConfig } from '../config/betConfig';
import type { NumpadInputEvent } from '../math';
import { buildTypedPlacementRequest } from '../placement/buildPlacementRequest';
import { betslipStore$, peekBets } from './betslipStore';
import type { Bet } from './models';
import { selectActiveSegmentModels } from './selectors';
import { formatRawLine, patchStraight, updateMovingLines } from './straights';
import { answer, fullQuote, input, startBetslip } from './testing/betslip';

const five: NumpadInputEvent = { type: 'digit', value: 5 };
/**
 * The price that a selection from `startBetslip` has here unless its input says otherwise; the
 * tests on lines expect it back after a reset.
 */
const atThree = { d: 3, a: 200, f: '2/1' };

/**
 * Functions, not values: a change replaces the model in the store by a copy, so each bet has to be
 * looked up after the stake is set.
 */
const bets = {
  straight: () => getStraight('a'),
  parlay: () => getParlay('parlay'),
  roundRobin: () => betslipStore$.roundRobins.peek()[0],
  teaser: () => betslipStore$.teaser.peek(),
};

// Whoever shows the total payout adds the stake to `payout`.
test.each<[keyof typeof bets, string, () => void, Partial<Bet>]>([
  [
    'straight',
    'typed',
    () => setStraightWagerString('a', '5'),
    { wager: 5, payout: 10, userEnteredWinString: '10.00' },
  ],
  [
    'straight',
    'typed as a win',
    () => setStraightWinString('a', '10'),
    { wager: 5, payout: 10, userEnteredWagerString: '5.00' },
  ],
  ['straight', 'made by a key', () => updateStraightWager('a', five), { wager: 5, payout: 10 }],
  [
    'parlay',
    'typed',
    () => setParlayWagerString('parlay', '5'),
    { wager: 5, payout: 10, userEnteredWinString: '10.00' },
  ],
  ['parlay', 'typed as a win', () => setParlayWinString('parlay', '10'), { wager: 5, payout: 10 }],
  ['parlay', 'made by a key', () => updateParlayWager('parlay', five), { wager: 5, payout: 10 }],
  ['roundRobin', 'typed', () => setRoundRobinWagerString('2', '5'), { wager: 5, payout: 30 }],
  ['roundRobin', 'typed as a win', () => setRoundRobinWinString('2', '30'), { wager: 5, payout: 30 }],
  ['roundRobin', 'made by a key', () => updateRoundRobinWager('2', five), { wager: 5, payout: 30 }],
  ['teaser', 'typed', () => setTeaserWagerString('5'), { wager: 5, payout: 10 }],
  ['teaser', 'typed as a win', () => setTeaserWinString('10'), { wager: 5, payout: 10 }],
  ['teaser', 'made by a key', () => updateTeaserWager(five), { wager: 5, payout: 10 }],
])('$5 at 3.0 on a %s, %s, win without the stake, and are priced', async (kind, _how, stake, expected) => {
  const { asked } = startBetslip('a', 'b');
  // The teaser comes with the quote, and its setters change nothing while there is none, so the
  // answer has to precede the stake.
  answer(fullQuote());
  stake();
  // The win leaves out the stake: 5 at 3.0 pays 5 × (3 − 1) = 10. For the round robin the stake
  // counts per line and the win for all lines, hence 30.
  expect(bets[kind]()).toMatchObject(expected);
  expect(await asked()).toEqual(['debounced']);
});

test('a stake above the limit stays as typed, wins nothing and says so until it is changed', () => {
  startBetslip('a');
  setStraightWagerString('a', '5');
  setStraightWagerString('a', '1,000,000');
  // The refused text replaces the typed stake, but `setWagerString` leaves out the new win string
  // when the limit check fails, so the 10.00 of the first stake is still there while `payout`
  // drops to 0.
  const { userEnteredWagerString, userEnteredWinString, payout, errorMessage } = getStraight('a')!;
  expect([userEnteredWagerString, userEnteredWinString, payout]).toEqual(['1,000,000', '10.00', 0]);
  expect(errorMessage).toBe('Maximum wager is $999,999.00');

  // At 3.0 a win of 10 needs a stake of 5, which is above 4. A win of 8 needs exactly 4: the limit
  // itself is still accepted, and the error is cleared.
  setCachedConfig({ betLimits: { maxStake: 4 } });
  setStraightWinString('a', '10');
  expect(getStraight('a')?.errorMessage).toBe('Maximum wager is $4.00');
  setStraightWinString('a', '8');
  expect(getStraight('a')).toMatchObject({ wager: 4, hasError: false, errorMessage: null });
});

test('another line has its own price and win, and the way back brings the main one’s', async () => {
  const { asked } = startBetslip(input('a', { line: -3.5 }));
  setStraightWagerString('a', '5');
  selectAltLine('a', -4.5, { d: 4, decimal: 4 });
  // `originalPrice` is set by the first change of line only. If this second one overwrote it with
  // 4.0, the reset below would not find its way back to 3.0. The stake stays at 5 and now wins 5 ×
  // (5 − 1) = 20.
  selectAltLine('a', -5.5, { d: 5, decimal: 5 });
  expect(getStraight('a')).toMatchObject({ requestedLine: -5.5, payout: 20, userEnteredWinString: '20.00' });
  resetAltLine('a');
  expect(getStraight('a')).toMatchObject({ line: -3.5, odds: atThree, payout: 10, requestedLine: undefined });
  // Typing a stake may wait for more keys; each change of line, the reset included, asks at once.
  expect(await asked()).toEqual(['debounced', 'immediate', 'immediate', 'immediate']);
});

test.each([
  ['a selection that leaves', () => removeSelection('a')],
  ['a suspended one that is taken off', () => removeSuspendedSelections()],
  ['another line', () => selectAltLine('b', -4.5, { d: 4, decimal: 4 })],
  ['the way back to the main line', () => resetAltLine('b')],
  ['another teaser level', () => setTeaserLevel(2)],
])('after %s no bet is placed for what it came to before', (_what, change) => {
  startBetslip('a', 'b', 'c');
  answer(fullQuote());
  // Gives `removeSuspendedSelections` something to take off; the other rows run with the same
  // suspended selection.
  patchStraight('a', () => ({ isSuspended: true }));
  change();
  // The flag has to be up as soon as the change returns, before any answer, since the amounts on
  // the betslip still belong to the bets as they were.
  expect(betslipStore$.isBetBuildingLoading.peek()).toBe(true);
  answer(fullQuote());
  expect(betslipStore$.isBetBuildingLoading.peek()).toBe(false);
});

test('a round robin’s stake waits while they are not on offer, and is no bet meanwhile', () => {
  // Gives the stakes that the segment shows and those that a placement would send. The two are
  // filtered separately, so both are checked; a stake of 5 goes out as 500.
  const staked = () => {
    const { models } = selectActiveSegmentModels({ ...betslipStore$.peek(), fullBetslipSegment: 'roundRobins' })!;
    const { bets: sent } = buildTypedPlacementRequest(peekBets(), 'roundRobins');
    return [models.map(({ wager }) => wager), sent.map(({ stakePerLine }) => stakePerLine)];
  };
  startBetslip('a', 'b', 'c');
  answer(fullQuote());
  setRoundRobinWagerString('2', '5');
  expect(staked()).toEqual([[5], [500]]);
  answer(fullQuote({ roundRobins: [] }));
  // A second quote without round robins checks that the kept stake outlives more than one such
  // answer.
  answer(fullQuote({ roundRobins: [] }));
  expect(staked()).toEqual([[], []]);
  answer(fullQuote());
  expect(staked()).toEqual([[5], [500]]);
});

test('a market’s lines are the home side’s; they move the price of the chosen one, and suspend it when it has gone', () => {
  // The selection arrives with another line already chosen, so it opens at that line's price of 2,
  // while its own `odds` are kept as `originalPrice` for the way back.
  startBetslip(input('a', { selectionType: 'away', line: 1.5, requestedLine: 2.5, requestedLinePrice: { d: 2 } }));
  // The market's entry is written from the home side, so the away line of 2.5 has to be converted
  // or the lookup would not match it.
  const lineAt = (d: number) => ({
    line: formatRawLine('away', 2.5),
    selections: [{ selectionType: 'away', price: { d } }],
  });
  updateMovingLines('a', { linePrices: [lineAt(2.2)] });
  expect(getStraight('a')).toMatchObject({ odds: { d: 2.2 }, previousOdds: { d: 2 }, priceChangeDirection: 'up' });
  // With the chosen line gone there is no price to take over: the last one, 2.2, stays and only
  // the suspension is added.
  updateMovingLines('a', { linePrices: [] });
  expect(getStraight('a')).toMatchObject({ requestedLine: 2.5, odds: { d: 2.2 }, suspensions: ['movingLine'] });
  resetAltLine('a');
  expect(getStraight('a')).toMatchObject({ requestedLine: undefined, odds: atThree, isSuspended: false });
});

test('a chosen teaser level outlives stakes and quotes', async () => {
  const { asked } = startBetslip('a', 'b');
  setTeaserLevel(2);
  // There is no teaser before the first quote, so this level has nowhere to go and is not
  // remembered for the teaser that arrives; a quote is asked for all the same.
  expect(betslipStore$.teaser.peek()).toBeUndefined();
  answer(fullQuote());
  expect(betslipStore$.teaser.peek()).not.toHaveProperty('teaserLevel');
  setTeaserLevel(2);
  setTeaserWagerString('5');
  answer(fullQuote());
  expect(betslipStore$.teaser.peek()).toMatchObject({ teaserLevel: 2, userEnteredWagerString: '5' });
  expect(await asked()).toEqual(['immediate', 'immediate', 'debounced']);
});

test('accepted changes are no longer shown as such', () => {
  startBetslip('a');
  // The opening price is 3.0, so an answer of 2 is a change that the player has to accept.
  answer({ singles: [{ selectionId: 'a', price: { decimal: 2 } }] });
  acceptPriceChanges();
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(false);
  expect(getStraight('a')).toMatchObject({ modelChangeReason: null, priceChangeDirection: 'none' });
});
