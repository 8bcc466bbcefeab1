/*
 * Checks the words shown for a promotion's steps: which label a kind and progress give with a
 * full, partial or missing offer, which steps are dropped, and where number words give way to
 * digits. One shared offer feeds several rows, so a change to its amounts changes several expected
 * labels.
 */
import type { TrackingOffer, TrackingStep } from '@varantis/reward-center-data/promotions';
import { getStepLabel, numberToWord, visibleSteps } from './steps';

const offer: TrackingOffer = {
  minimumBetCents: 1050,
  numberOfBets: 3,
  minimumDepositCents: 5000,
  rewardCredits: 1500,
  tierCredits: 20,
  reward: { type: 'FreeBetToken', amountCents: 500 },
};

test.each<[TrackingStep['type'], TrackingStep['progress'], TrackingOffer | undefined, string]>([
  ['opted-in', 'completed', offer, 'Opted In'],
  ['deposit', 'pending', offer, 'Deposit at least $50'],
  ['bet-placement', 'pending', offer, 'Bet $10.50 or more'],
  ['bet-placement', 'completed-frequency', offer, 'Place three bets of $10.50 or more'],
  ['credit', 'pending-settlement', offer, 'Get 1,500 Reward Credits and 20 Tier Credits (Pending)'],
  ['token', 'completed', offer, 'Congrats your $5 Bonus Bet is ready!'],
  [
    'token',
    'completed-plural',
    { reward: { type: 'FreeBetToken', amountCents: 500, count: 2 } },
    'Congrats your two $5 Bonus Bets are ready!',
  ],
  [
    'multiplier',
    'completed',
    { reward: { type: 'RewardCreditsMultiplierToken', multiple: 2 } },
    'Receive 2x Reward Credits on cash wagers placed and settled in the specified period',
  ],
  ['deposit', 'not-required', offer, ''],
  ['deposit', 'pending', undefined, 'Deposit at least the minimum'],
])('%s, %s', (type, progress, given, expected) => {
  expect(getStepLabel({ type, progress }, given)).toBe(expected);
});

test('steps that are not required, or of a kind or progress unknown here, are left out', () => {
  const optIn: TrackingStep = { type: 'opted-in', progress: 'pending' };
  // The second has an unknown kind and the third no progress at all, shapes that the type forbids,
  // hence the cast below.
  const others = [
    { type: 'deposit', progress: 'not-required' },
    { type: 'quiz', progress: 'pending' },
    { type: 'token' },
  ];
  expect(visibleSteps([optIn, ...(others as TrackingStep[])])).toEqual([optIn]);
});

test.each([
  [0, 'zero'],
  [10, 'ten'],
  [11, '11'],
])('%i is written "%s"', (count, word) => {
  expect(numberToWord(count)).toBe(word);
});
