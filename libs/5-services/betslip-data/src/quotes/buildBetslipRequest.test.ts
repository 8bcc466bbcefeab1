/*
 * Checks what a betslip snapshot looks like once it is sent as JSON. Two helpers make a selection
 * and a parlay with defaults that a test can override, and a third wraps them in a snapshot,
 * builds the request and holds it against the schema before the test looks at it. The tests cover
 * a moved line, offers outside their segment, the choice of legs for parlays, and the segments of
 * round robins and the teaser.
 */
import { BetslipAPIRequestSchema } from '../api';
import type { ParlayModel, StraightModel } from '../store/models';
import { createSelectionModel } from '../store/straights';
import { buildBetslipRequest } from './buildBetslipRequest';
import type { BetslipSnapshot } from './types';

function straight(selectionId: string, eventId: string, fields: Partial<StraightModel> = {}): StraightModel {
  const input = {
    selectionId,
    eventId,
    marketId: `${eventId}-spread`,
    selectionType: 'home',
    odds: { a: -110, d: 1.91, f: '10/11' },
  };
  // The overrides are spread last, so they win over what the model was created with.
  return { ...createSelectionModel(input as never, 0), ...fields };
}

const parlay = (id: string, fields: Partial<ParlayModel> = {}): ParlayModel => ({
  id,
  wager: 2,
  payout: 0,
  userEnteredWagerString: '2',
  userEnteredWinString: '',
  rewardCreditsStakePerLine: 0,
  legs: ['a', 'b'].map((selectionId) => ({ selectionId, included: true })),
  ...fields,
});

const build = (straights: StraightModel[], fields: Partial<BetslipSnapshot> = {}) => {
  const request = buildBetslipRequest({
    straights,
    parlays: [],
    roundRobins: [],
    fullBetslipSegment: 'straight',
    ...fields,
  });
  // The builder only reports a request that breaks the schema and returns it all the same, so a
  // mismatch has to fail here.
  expect(BetslipAPIRequestSchema.safeParse(request).error).toBeUndefined();
  // As it is sent: absent fields are left out.
  return JSON.parse(JSON.stringify(request));
};

const token = { id: 't1', amount: 500, couponCode: 'C', status: 'ACTIVE', campaignId: 'c1' };

test('a line that the player chose goes out beside the main line and its price', () => {
  const { legs } = build([
    straight('a', 'e1', {
      line: -3.5,
      requestedLine: -4.5,
      hasMovingLines: true,
      odds: { a: 120, d: 2.2, f: '6/5' },
      originalPrice: { a: -110, d: 1.91, f: '10/11' },
      wager: 19.99,
    }),
  ]);
  // The wager of 19.99 dollars goes out as 1999 cents.
  expect(legs).toEqual([
    expect.objectContaining({
      line: -3.5,
      requestedLine: -4.5,
      movingLine: true,
      isMovingLineSliderSelection: true,
      price: { a: 120, american: '+120', d: 2.2, decimal: 2.2, f: '6/5', fractional: '6/5' },
      origPrice: expect.objectContaining({ american: '-110' }),
      stakePerLine: 1999,
    }),
  ]);
});

test('what pays for a single bet is left out while the player looks at parlays', () => {
  const straights = [straight('a', 'e1', { selectedToken: token, rewardCreditsStakePerLine: 250 })];
  expect(build(straights).legs[0]).toMatchObject({ freebetTokenId: 't1', campaignId: 'c1', rewardCreditsPerLine: 250 });
  // The token is still on the selection; only the segment keeps it off the leg.
  expect(build(straights, { fullBetslipSegment: 'parlay' }).legs[0]).not.toHaveProperty('freebetTokenId');
});

test('a parlay has the selections that can be bet on, a same-game one those of its event', () => {
  const straights = [
    straight('a', 'e1'),
    straight('b', 'e1'),
    straight('c', 'e2'),
    straight('d', 'e3', { isSuspended: true }),
  ];
  const unstaked = parlay('later', { wager: 0 });
  const { combinationSelections, legs } = build(straights, {
    fullBetslipSegment: 'parlay',
    parlays: [parlay('all'), parlay('e1', { parlayType: 'BYO', rewardCreditsStakePerLine: 50 }), unstaked],
  });
  const idsOf = (bet: { legs: { selectionId: string }[] }) => bet.legs.map(({ selectionId }) => selectionId);
  // Suspended "d" drops out of the first. The second has the id of its event, e1, and so takes
  // only "a" and "b". The parlay without a wager or bonus isn't sent at all.
  expect(combinationSelections.map(idsOf)).toEqual([
    ['a', 'b', 'c'],
    ['a', 'b'],
  ]);
  // A wager of 2 dollars is 200 cents. The 50 credits are too few to replace it as the stake, but
  // are reported beside it.
  expect(combinationSelections).toMatchObject([
    { combinationType: 'TBL', stake: 200 },
    { combinationType: 'BYO', stake: 200, rewardCreditsPerLine: 50 },
  ]);
  // The flag follows the legs that the parlays list themselves, "a" and "b". So "c" is false,
  // although the first combination has it.
  expect(legs.map(({ included }: { included: boolean }) => included)).toEqual([true, true, false, false]);
});

test('round robins and the teaser are priced in their own segments', () => {
  const straights = [straight('a', 'e1'), straight('b', 'e2', { isSuspended: true })];
  const bet = {
    wager: 3,
    payout: 0,
    userEnteredWagerString: '3',
    userEnteredWinString: '',
    rewardCreditsStakePerLine: 0,
  };
  const slip = {
    roundRobins: [
      { ...bet, type: '2' },
      { ...bet, type: '3', wager: 0 },
    ],
    teaser: { ...bet, typeName: '6pt', teaserLevel: 2 },
  };
  const inSegment = (fullBetslipSegment: BetslipSnapshot['fullBetslipSegment']) =>
    build(straights, { ...slip, fullBetslipSegment });
  expect(inSegment('straight')).toMatchObject({
    combinationSelections: [],
    includeMultiLine: true,
    teaserLevel: 2,
    teaserType: '6pt',
  });
  // The round robin of type 3 has no wager and is left out.
  expect(inSegment('roundRobins').combinationSelections).toEqual([{ combinationType: '2', stake: 300 }]);
  // Unlike a parlay, the teaser keeps the suspended "b", which makes it a TSR2.
  expect(inSegment('teasers').combinationSelections).toMatchObject([
    { combinationType: 'TSR2', stake: 300, teaserLevel: 2, legs: [{ selectionId: 'a' }, { selectionId: 'b' }] },
  ]);
});
