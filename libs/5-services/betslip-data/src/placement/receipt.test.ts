/*
 * Checks how receipt cards are completed from the bets that were sent, then runs a whole placement
 * whose cards fail. The bets come from buildTypedPlacementRequest because completion looks up the
 * model behind each bet, and cards are paired with bets by position. The last test goes through
 * placeWager and reads the outcome from the shared wager store.
 */
import { ApiGatewayClient } from '@varantis/core-networking';

import type { BetslipBonus } from '../api';
import type { ParlayModel } from '../store/models';
import { placeWagerStore$, resetPlaceWager } from '../store/placeWagerStore';
import { placeWager, resetPlacementLock } from '.';
import { buildTypedPlacementRequest } from './buildPlacementRequest';
import { completeReceiptCards } from './receiptCards';
import { fillBetslip, logIn, openBook, straight } from './testing/fakeBook';

const boost = { campaignId: 'boost', boostPercentage: 0.5, tokenType: 'profit-boost' } as BetslipBonus;

it('prints a boost on the bet that it was sent with', () => {
  // "idle" has no wager and takes no place among the bets, so the second card belongs to "b".
  // Pairing cards with the straights instead would put the boost on the wrong card.
  const straights = [
    straight('idle', { selectedBonus: boost }),
    straight('a', { wager: 10 }),
    straight('b', { wager: 10, selectedBonus: boost, originalPayout: 15 }),
  ];
  const parlay: ParlayModel = { ...straight('p'), id: 'p', wager: 1, selectedBonus: boost };
  const { bets } = buildTypedPlacementRequest({ straights, parlays: [parlay], roundRobins: [] }, 'straight');
  const cards = completeReceiptCards([{ id: '1' }, { id: '2', potentialReturns: 3250 }], bets, straights);
  // The payout before the boost leaves out the stake: (15 + 10) dollars make 2500 cents. The 3250
  // is the card's own figure.
  expect(cards.map(({ profitBoost }) => profitBoost)).toEqual([
    undefined,
    { boostPercentage: 0.5, boostType: 'profit-boost', preBoostPotentialReturns: 2500, potentialReturns: 3250 },
  ]);
});

it('names the teams and what paid, unless the card does', () => {
  const straights = [straight('a', { wager: 1, rewardCreditsStakePerLine: 100 })];
  const { bets } = buildTypedPlacementRequest({ straights, parlays: [], roundRobins: [] });
  const eventMetadata = { eventId: 'e-a' };
  expect(completeReceiptCards([{ id: '1', eventMetadata }], bets, straights)).toMatchObject([
    {
      wagerType: 'Reward Credits',
      rewardCreditsTotal: 100,
      eventMetadata: { homeTeamName: 'Bulls', awayTeamName: 'Nets', sportId: 'basketball' },
    },
  ]);
  // The card's own wager type and team name must survive. toMatchObject lets the added
  // rewardCreditsTotal pass.
  const own = { id: '1', wagerType: 'real', eventMetadata: { ...eventMetadata, homeTeamName: 'Heat' } };
  expect(completeReceiptCards([own], bets, straights)).toMatchObject([own]);
});

// Both answers end in an empty list of cards, so the bet's id has to come from the placement
// itself.
it.each([
  ['the cards can’t be had', () => Response.json({}, { status: 500 })],
  ['the cards make no sense', () => Response.json({ bets: [null, 7] })],
])('tells a placed bet as placed when %s', async (_, transform) => {
  // The lock and the wager store live in their modules and would carry over from one case to the
  // next.
  resetPlacementLock();
  resetPlaceWager();
  logIn();
  fillBetslip(straight('a', { wager: 10 }));
  const book = openBook();
  const post = jest.mocked(ApiGatewayClient.post);
  // Taken after openBook has set up its answers and before they are replaced; read later, it would
  // be the new function, calling itself without end.
  const place = post.getMockImplementation()!;
  post.mockImplementation((url, ...rest) =>
    url.endsWith('transform') ? Promise.resolve(transform()) : place(url, ...rest),
  );
  await placeWager('straight');
  expect(placeWagerStore$.peek()).toMatchObject({
    placementState: 'placedSuccess',
    errorMessage: null,
    receipt: { betIds: ['b1'], receiptCards: [] },
  });
  // Failing cards must not send the bet again.
  expect(book.bets()).toHaveLength(1);
});
