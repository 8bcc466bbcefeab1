/*
 * Checks the rules behind the action area without drawing it: which obstacle is named first, which
 * message leads, and what the button says of the stakes. Most tests pass plain facts to plain
 * functions; the last one runs the whole hook against the store. Table rows state only what
 * differs from a harmless base.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { renderHook } from '@testing-library/react-native';
import { findBlockingState } from './blockingStates';
import { deriveBetslipMessages, type MessageFacts } from './messages';
import { buildWagerDescription, sumBets } from './totals';
import { useBetslipActionArea } from './useBetslipActionArea';

/**
 * Nothing blocks this player. Cost and balance are equal, so a single cent more is too much.
 */
const player = { actionState: 'ready', geoStatus: 'in-bounds', costCents: 1000, balanceCents: 1000 } as const;

// Rows with two obstacles pin down the order. A cost of 1001 against 1000 wins over a lost
// connection, but loses to an "idle" location.
test.each([
  ['nothing, with just enough money', {}, undefined],
  ['nothing, while the balance is unknown', { balanceCents: undefined }, undefined],
  ['too little money', { costCents: 1001, actionState: 'betslipRetryingRequest' }, 'insufficientFunds'],
  ['a location that is not known to be good', { costCents: 1001, geoStatus: 'idle' }, 'location'],
  ['an open identity check', { geoStatus: 'error', actionState: 'accountNotVerified' }, 'accountNotVerified'],
  ['a lost connection', { actionState: 'betslipRetryingRequest' }, 'betslipRetryingRequest'],
] as const)('what blocks first: %s', (_case, facts, expected) => {
  expect(findBlockingState({ ...player, ...facts })).toBe(expected);
});

const refusal = { errorStatus: 'ERROR', message: 'Market closed' } as const;
// Only the id of the first message is compared, so a row with two facts shows which one leads. Ids
// carry their source: "store-" with the error's message, "sel-" with the selection's id.
test.each<[string, MessageFacts, string | undefined]>([
  ['nothing is wrong', {}, undefined],
  ['a cool-off comes before all else', { isCoolOff: true, storeErrors: [refusal] }, 'cool-off'],
  ['a change that can be accepted', { isBettable: true, autoAcceptState: 'lineChange' }, 'auto-accept'],
  [
    'a bonus that went with a closed selection',
    { isBettable: true, autoAcceptState: 'selectionClosed', lostOffer: 'selections' },
    'lost-offer',
  ],
  ['a change that can not', { autoAcceptState: 'lineChange', storeErrors: [refusal] }, 'store-Market closed'],
  ['a suspension matters to a parlay', { segment: 'parlay', hasSuspendedSelections: true }, 'suspension-info'],
  ['and not to straights', { segment: 'straight', hasSuspendedSelections: true }, undefined],
  [
    "a parlay's own error is left to its card",
    {
      storeErrors: [{ details: { code: 'SGP_ERROR', message: 'No' } }],
      straights: [{ selectionId: 'a', errorMessage: 'Too much' }],
    },
    'sel-a',
  ],
  [
    'a refusal comes before a bonus that went with a selection',
    { lostOffer: 'selections', storeErrors: [refusal] },
    'store-Market closed',
  ],
  ['the login comes last', { isAuthenticated: false }, 'not-authenticated'],
])('the one message: %s', (_case, facts, id) => {
  // With no message at all, the optional access gives undefined, which is what the quiet rows
  // expect.
  expect(deriveBetslipMessages({ isAuthenticated: true, ...facts })[0]?.id).toBe(id);
});

test('a bare status never reaches the player, and its failure is told all the same', () => {
  const facts = {
    isAuthenticated: true,
    placementStatus: 'error',
    placementError: 'HTTP 500 Internal Server Error',
  } as const;
  // toMatchObject also compares the length of an array, so this must be the only message.
  expect(deriveBetslipMessages(facts)).toMatchObject([{ message: 'Your bet could not be placed. Please try again.' }]);
});

/**
 * Amounts are in dollars, and the payout is the win without the stake: 10 and 15 come back as
 * $25.00.
 */
const straight = {
  wager: 10,
  payout: 15,
  userEnteredWagerString: '',
  userEnteredWinString: '',
  rewardCreditsStakePerLine: 0,
};
const freebet = { id: 't', amount: 1000, couponCode: '', status: '' };
/**
 * The cast lets these few fields pass for the full type.
 */
const flex = { enabled: true, bettable: true, payoutSliderOptions: [{ sliderPositionKey: 'a', prices: [] }] } as never;

// Each stake is $10 and wins $15.
test.each([
  ['a straight', straight, 'Total: $10.00 | Total Payout: $25.00'],
  [
    'a bonus bet, whose stake does not come back',
    { ...straight, selectedToken: freebet },
    'Bonus Bets: $10.00 | Total Payout: $15.00',
  ],
  ['a round robin of six lines', { ...straight, numOfLines: 6 }, 'Total: $60.00 | Total Payout: $75.00'],
  [
    'credits for a part of it',
    { ...straight, rewardCreditsStakePerLine: 250 },
    'Total: $7.50 | RCs: 250 | Total Payout: $25.00',
  ],
  ['a flex parlay', { ...straight, flex }, 'Wager: $10.00 | Max Payout: $25.00'],
  ['no stake', { ...straight, wager: 0, payout: 0 }, undefined],
])('what the button says of %s', (_case, bet, text) => {
  // The two functions are tested as a pair, with the sums handed over in cents. Six lines stake 6
  // × $10 = $60, but the win is counted once: 60 + 15 = $75. Credits of 250 take $2.50 off the
  // cash and leave the payout at $25.
  const totals = sumBets([bet]);
  expect(
    buildWagerDescription({
      totalWagerCents: totals.wagerCents,
      bonusCents: totals.freebetCents,
      rewardCreditsRaw: totals.rewardCredits,
      totalPayoutCents: totals.payoutCents,
      currency: 'USD',
      isFlexSliderEnabled: totals.isFlexSliderEnabled,
    }),
  ).toBe(text);
});

// Both round robins stake $10 on each of 3 lines, and only type "2" may count: 3 × 10 = $30,
// paying 30 + 15 = $45. With the suspended one included, the cost would be 6000 cents.
test('a round robin that is off offer is neither in the total nor in the way of the others', () => {
  const bets = { ...straight, numOfLines: 3 };
  betslipStore$.assign({
    fullBetslipSegment: 'roundRobins',
    multiLineAvailable: true,
    roundRobins: [
      { ...bets, type: '2', bettable: true },
      { ...bets, type: '3', bettable: false, isSuspended: true },
    ],
  });
  const { result } = renderHook(() =>
    useBetslipActionArea({ isAuthenticated: true, geoStatus: 'in-bounds', balance: 30 }),
  );
  expect(result.current).toMatchObject({ costCents: 3000, description: 'Total: $30.00 | Total Payout: $45.00' });
});
