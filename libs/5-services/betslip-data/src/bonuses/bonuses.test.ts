/*
 * Drives the betslip store through its actions and checks what a boost, a free bet and credits
 * leave behind on each bet. A test starts a slip, answers it with a quote that may carry offers,
 * applies something and reads the bets back from the store; the last two tables call the rules
 * directly. Stakes and wins are in dollars, token amounts and `maxStake` in cents. A win does not
 * include the stake, and the bets checked here win 2 dollars for each dollar staked.
 */
import { AuthStatus, authState } from '@varantis/core-auth';

import {
  addSelection,
  applyBonus,
  applyFreebet,
  applyRewardCredits,
  clearBonuses,
  getStraight,
  setParlayWagerString,
  setStraightWagerString,
  toggleFlexParlay,
} from '..';
import { getParlay } from '../store/parlays';
import { betslipStore$ } from '../store';
import type { BetslipBonus, FreebetToken, StraightModel } from '../store/models';
import { answer, fullQuote, input, startBetslip } from '../store/testing/betslip';
import {
  deriveBonusEligibility,
  deriveParlayEscalatorState,
  onRewardCreditBalanceChanged,
  rewardCreditsEligibilityBySelection$,
} from '.';
import {
  bonusSummary$,
  clearAllBonusesAndRewards,
  deriveWalletType,
  getTotalAppliedFreebetAmount,
  getTotalAppliedRewardCredits,
} from './operations';
import { validateCashInputForRc, validateRcInput } from './rewardCreditRules';
import { totalRcApplied$ } from './rewardCredits';

const boost: BetslipBonus = {
  campaignId: 'boost',
  bonusType: 'PROFIT_BOOST',
  campaignName: 'Boost',
  campaignFrequency: 'ONCE',
  allowedUsagesForCurrentPeriod: 1,
  tokenType: 'profit-boost',
  maxStake: 500,
  boostPercentage: 0.5,
};
/**
 * Unlike the plain boost it outlasts a change of selections, and its next step is 0.6.
 */
const escalator: BetslipBonus = {
  ...boost,
  campaignId: 'ladder',
  tokenType: 'tiered-profit-boost',
  nextBoostPercentage: 0.6,
};
/**
 * The amount is in cents, so this token stakes 5 dollars.
 */
const token: FreebetToken = { id: 'token', amount: 500, couponCode: 'C', status: 'ACTIVE' };
/**
 * The bets get the same boost and token, so using one of them on a straight has to show on the
 * other straight.
 */
const offers = { availableBonuses: [boost], freebetTokens: { activeTokens: [token] } };

/** Two straights and their parlay, each with both offers. */
function startWithOffers() {
  const slip = startBetslip('a', 'b');
  const { singles, parlays } = fullQuote();
  answer(
    fullQuote({
      singles: singles.map((one) => ({ ...one, ...offers })),
      parlays: parlays.map((one) => ({ ...one, ...offers })),
    }),
  );
  return slip;
}

/**
 * Each way has a name, the action, and the fields that it must leave on 'a'. Credits count 100 to
 * the dollar, so 250 of them stake 2.5.
 */
const ways: [string, () => void, Partial<StraightModel>][] = [
  ['a boost', () => applyBonus('a', boost, 'straight'), { selectedBonus: boost }],
  [
    'a free bet',
    () => applyFreebet('a', token, 'straight'),
    { selectedToken: token, wager: 5, userEnteredWagerString: '5.00' },
  ],
  ['credits', () => applyRewardCredits('a', 250, 'straight'), { rewardCreditsStakePerLine: 250, wager: 2.5 }],
];

// Pairs each way with both others in either order, which gives six cases.
test.each(
  ways.flatMap((way) => ways.filter((other) => other !== way).map((other) => [way[0], other[0], way, other] as const)),
)('%s gives way to %s', (_one, _other, [, first], [, second, expected]) => {
  startWithOffers();
  first();
  second();
  // The three fields are expected empty unless `expected` fills in those of the second way, so
  // anything left over from the first fails the test.
  expect(getStraight('a')).toMatchObject({
    selectedBonus: undefined,
    selectedToken: undefined,
    rewardCreditsStakePerLine: 0,
    ...expected,
  });
});

test('what one straight uses is off the others’ list, also after the next quote', () => {
  startWithOffers();
  applyFreebet('a', token, 'straight');
  expect(getStraight('b')?.freebetTokens?.activeTokens).toEqual([]);
  // The new quote offers the token to both straights again. It has to stay off the list of 'b'
  // while 'a' uses it, whereas the boost, which no bet took, is still offered.
  const { singles } = fullQuote();
  answer(fullQuote({ singles: singles.map((one) => ({ ...one, ...offers })) }));
  expect(getStraight('b')).toMatchObject({ availableBonuses: [boost], freebetTokens: { activeTokens: [] } });
  expect(getStraight('a')).toMatchObject({ selectedToken: token, payout: 10 });
});

test('a boost pays up to its stake, with the plain win beside it, and ends with its share of the win', () => {
  startWithOffers();
  applyBonus('a', boost, 'straight');
  setStraightWagerString('a', '10');
  // The boost covers the first 500 cents: 5 dollars win 10, times 1.5 is 15. The other 5 dollars
  // win the plain 10, which makes 25 against 20 without the boost.
  expect(getStraight('a')).toMatchObject({ payout: 25, originalPayout: 20 });
  clearBonuses('a', 'straight');
  expect(getStraight('a')).toMatchObject({ wager: 10, payout: 20, originalPayout: undefined });
});

test('another selection ends free bets, credits and boosts with the stakes that they paid, but not an escalator', () => {
  startWithOffers();
  applyFreebet('a', token, 'straight');
  applyBonus('b', boost, 'straight');
  setStraightWagerString('b', '3');
  setParlayWagerString('parlay', '4');
  applyBonus('parlay', escalator, 'parlay');
  addSelection(input('c'));
  // The 5 dollars came from the token and go with it, while the 3 dollars on 'b' are cash and only
  // lose their boost.
  expect(getStraight('a')).toMatchObject({ wager: 0, userEnteredWagerString: '', selectedToken: undefined });
  expect(getStraight('b')).toMatchObject({ wager: 3, selectedBonus: undefined });
  expect(getParlay('parlay')).toMatchObject({ wager: 4, selectedBonus: escalator });
  expect(betslipStore$.lostOffer.peek()).toBe('selections');
  addSelection(input('d'));
  // Only the escalator was still applied by now, and it stays. The second addition therefore takes
  // nothing away, and the notice is reset.
  expect(betslipStore$.lostOffer.peek()).toBeNull();

  // It has grown with the leg.
  const [parlay] = fullQuote().parlays;
  // The same campaign at its last step: 4 dollars win 8, times 1.6 is 12.8. Without a next
  // percentage the escalator counts as being at its maximum.
  const grown = { ...escalator, boostPercentage: 0.6, nextBoostPercentage: undefined };
  answer(fullQuote({ parlays: [{ ...parlay, availableBonuses: [grown] }] }));
  expect(getParlay('parlay')).toMatchObject({ payout: 12.8, selectedBonus: { boostPercentage: 0.6 } });
  expect(deriveParlayEscalatorState(getParlay('parlay')?.selectedBonus)).toMatchObject({ isMaxReached: true });
});

test('nothing offered or applied is left of a player who leaves', () => {
  startWithOffers();
  applyBonus('a', boost, 'straight');
  applyFreebet('parlay', token, 'parlay');
  expect(getTotalAppliedFreebetAmount()).toBe(500);
  expect(bonusSummary$.get()).toMatchObject({ totalAppliedFreebetAmount: 500, hasBonusOnAnySelection: true });
  clearAllBonusesAndRewards({ forceClear: true, clearAvailability: true });
  // 'b' had nothing applied but did hold offers, so it shows that the offers go from unused bets
  // too.
  for (const bet of [getStraight('a'), getStraight('b'), getParlay('parlay')]) {
    expect(bet).toMatchObject({
      selectedBonus: undefined,
      availableBonuses: undefined,
      freebetTokens: undefined,
      wager: 0,
    });
  }
});

test('switching flex on ends what was applied to the parlay', () => {
  startBetslip('a', 'b', 'c');
  answer(fullQuote({ flex: { id: 'parlay', legs: [], betLegs: [] } }));
  applyFreebet('parlay', token, 'parlay');
  toggleFlexParlay('parlay');
  // The token set stays on the parlay; only the selected token leaves it, together with its stake.
  expect(getParlay('parlay')).toMatchObject({ wager: 0, freebetTokens: { selectedToken: undefined } });
});

test('credits are the player’s only while they last', () => {
  startBetslip('a', 'b');
  authState.status.set(AuthStatus.AUTHENTICATED);
  betslipStore$.assign({ rewardCreditsBalance: 300, betWithRewardCreditsAllowed: true });
  const { singles } = fullQuote();
  answer(fullQuote({ singles: singles.map((one) => ({ ...one, betWithRewardCreditsAllowed: true })) }));
  const creditsOf = (id: string) => rewardCreditsEligibilityBySelection$.get()[id];
  // 99 is below the minimum of 100 and is ignored, so 'b' still has all 300 to use.
  applyRewardCredits('a', 99, 'straight');
  expect(creditsOf('b')).toMatchObject({ availableRc: 300, canBetWithRewardCredits: true });
  applyRewardCredits('a', 250, 'straight');
  // The credits on a bet do not count against that bet itself: 'a' still has 300, while 'b' has
  // 300 - 250 = 50, too few for a bet.
  expect(creditsOf('a')).toMatchObject({ availableRc: 300, canBetWithRewardCredits: true });
  expect(creditsOf('b')).toMatchObject({ availableRc: 50, canBetWithRewardCredits: false });
  expect([totalRcApplied$.get(), getTotalAppliedRewardCredits(), deriveWalletType()]).toEqual([250, 250, 'account']);

  // The limit is the minimum of 100 and not the 250 staked: at 100 the stake stays, at 99 it is
  // taken back.
  onRewardCreditBalanceChanged(100);
  expect(getStraight('a')?.wager).toBe(2.5);
  onRewardCreditBalanceChanged(99);
  expect(getStraight('a')).toMatchObject({ wager: 0, rewardCreditsStakePerLine: 0 });
  // The status outlives the test, so it is put back for those that follow.
  authState.status.set(AuthStatus.UNAUTHENTICATED);
});

// The three kinds get the same offers, odds and credits, so a refusal comes from the kind alone.
// Odds of 1.34 and 100 credits just meet the limits for credits.
test.each([
  ['straight', { canApplyBonus: true, canApplyFreebet: true, canApplyRewardCredits: true }],
  ['teaser', { canApplyBonus: false, canApplyFreebet: true, canApplyRewardCredits: false }],
  ['roundRobin', { canApplyBonus: false, canApplyFreebet: false, canApplyRewardCredits: false }],
] as const)('what a %s takes', (kind, expected) =>
  expect(deriveBonusEligibility({ ...offers, odds: { d: 1.34 } }, 100, kind)).toMatchObject(expected),
);

// 9999999901 is one credit above the maximum. A lone "." passes as dollars because the player may
// still be typing ".5", but credits take no decimal point at all.
test.each([
  ['1,000', true, true],
  ['', true, true],
  ['012', false, false],
  ['9999999901', false, false],
  ['12.34', false, true],
  ['0.5', false, true],
  ['.', false, true],
  ['12.345', false, false],
  ['1.2.3', false, false],
])('"%s" as credits: %s, as dollars: %s', (text, isCredits, isCash) =>
  expect([validateRcInput(text), validateCashInputForRc(text)]).toEqual([isCredits, isCash]),
);
