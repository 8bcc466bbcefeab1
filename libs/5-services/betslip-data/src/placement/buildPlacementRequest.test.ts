/*
 * Checks how models on the betslip become bets of a placement request. The first tests build
 * single bets and look at stake, line, taxes and price; the parlay table then looks at type codes
 * and at lost legs. The last group builds one slip with all kinds of bets and checks their order
 * and the cut to a segment. The small helpers share the selection ids `s0`, `s1` and so on, by
 * which legs and groups refer to the straights.
 */
import type { FreebetToken } from '../api';
import type { ParlayModel, RoundRobinModel, StraightModel, TeaserModel } from '../store/models';
import {
  buildParlayBet,
  buildRoundRobinBet,
  buildStraightBet,
  buildTypedPlacementRequest,
  filterPlacementRequestBySegment,
  normalizePrice,
} from './buildPlacementRequest';
import { createSelectionModel } from '../store/straights';
import { straight } from './testing/fakeBook';

/**
 * The amount is in cents: it reaches `stakePerLine` unchanged as 500, beside a wager of 5 dollars.
 */
const token: FreebetToken = {
  id: 't1',
  amount: 500,
  couponCode: 'c',
  status: 'active',
  campaignId: 'k',
  tokenType: 'fb',
};
const many = (count: number) => Array.from({ length: count }, (_, index) => straight(`s${index}`));
/**
 * Marks a leg as included for every given straight, suspended ones too, so leaving those out is up
 * to the builder. The wager is in dollars.
 */
const parlayOf = (straights: StraightModel[], changes: Partial<ParlayModel> = {}): ParlayModel => ({
  ...straight('p'),
  id: 'p1',
  wager: 5,
  legs: straights.map(({ selectionId }) => ({ selectionId, included: true })),
  ...changes,
});

// Model stakes are in dollars and sent stakes in cents: 10.005 becomes 1001, as the half cent
// rounds up. Credits are already in cents, so 250 of them stay 250.
it.each([
  ['cash, rounded to the cent', { wager: 10.005 }, { stakePerLine: 1001, freebetTokens: null }],
  [
    'a free bet',
    { wager: 5, selectedToken: token },
    { stakePerLine: 500, freebetTokens: { selectedToken: token }, campaignId: 'k' },
  ],
  ['reward credits', { wager: 2.5, rewardCreditsStakePerLine: 250 }, { stakePerLine: 250, rewardCreditsPerLine: 250 }],
])('stakes %s', (_, changes, expected) => {
  expect(buildStraightBet(straight('a', changes))).toMatchObject({ type: 'SGL', eachWay: false, ...expected });
});

it('bets on the line that a link names, not on the main one', () => {
  // The builder sends `requestedLine` only for a model with `hasMovingLines`. This input does not
  // set it, so the test also needs `createSelectionModel` to do so.
  const linked = {
    selectionId: 'a',
    marketId: 'm',
    eventId: 'e',
    selectionType: 'home',
    line: -3.5,
    requestedLine: -2.5,
  };
  expect(buildStraightBet(createSelectionModel(linked, 0)).legs[0]).toMatchObject({ requestedLine: -2.5 });
});

it('sends only taxes that have a code', () => {
  // When the filter leaves no tax, the field is null and not an empty list.
  const taxes = [{ taxCode: 'UNKNOWN', amount: 5 }];
  expect(buildStraightBet(straight('a', { appliedTaxes: taxes })).taxPassthroughs).toBeNull();
  const known = [...taxes, { taxCode: 'IL', amount: 25 }];
  // The input says nothing about `taxApplied`, which the builder then sends as false.
  expect(buildStraightBet(straight('a', { appliedTaxes: known })).taxPassthroughs).toMatchObject([
    { taxCode: 'IL', taxAmount: 25, taxApplied: false },
  ]);
});

it.each([
  [
    { a: 150, d: 2.5 },
    { american: '+150', decimal: 2.5, a: 150, d: 2.5 },
  ],
  [{ american: '-110' }, { american: '-110', decimal: 0, a: -110 }],
])('gives the price %j in all forms', (price, expected) => expect(normalizePrice(price)).toMatchObject(expected));

/**
 * Suspends only the first straight, `s0`, in a copy. The cases below depend on which group or leg
 * names it.
 */
const suspended = (straights: StraightModel[]) => [{ ...straights[0]!, isSuspended: true }, ...straights.slice(1)];
const group = (...legRefs: string[]) => ({ type: 'leg-group', legRefs, price: { decimal: 4 } });
const alone = (legRef: string) => ({ type: 'standard', legRefs: [legRef] });

// The columns are the name, the straights, the changes to the parlay, the expected code and the
// expected number of legs. With groups the two numbers differ: `s0` and `s1` in one group plus
// `s2` alone make a 'DBL' of three legs. In the last case `s0` is suspended, its leg falls away,
// and a single group is no parlay.
it.each<[string, StraightModel[], Partial<ParlayModel>, string | undefined, number?]>([
  ['of two', many(2), {}, 'DBL', 2],
  ['of four with a suspended one', suspended(many(4)), {}, 'TBL', 3],
  ['of twelve', many(12), {}, '12F', 12],
  ['within one game', many(3), { parlayType: 'BYO' }, 'BYO', 3],
  ['within one game, by its id alone', many(4), { sgpCorrelationId: 'x' }, 'TBL', 4],
  ['without a usable leg', suspended(many(1)), {}, undefined, undefined],
  ['of groups', many(3), { betLegs: [group('s0', 's1'), alone('s2')] }, 'DBL', 3],
  [
    'of groups of which one is left',
    suspended(many(3)),
    { betLegs: [group('s1', 's2'), alone('s0')] },
    undefined,
    undefined,
  ],
])('codes a parlay %s', (_, straights, changes, type, legs) => {
  const bet = buildParlayBet(parlayOf(straights, changes), straights);
  // A parlay that cannot be built is undefined, so both entries are undefined too.
  expect([bet?.type, bet?.legs.length]).toEqual([type, legs]);
});

it('sends a flex parlay as one bet whose bands have the prices', () => {
  const prices = [{ winLegs: 3, price: { decimal: 6, a: 500 }, potentialReturns: 3000 }];
  // The prices belong to the bands: `a: 500` comes out as '+500' inside the band, and the bet
  // itself must have no `price` key at all.
  const betLegs = [
    { type: 'flex-group', legRefs: ['s0'], minWinLegs: 2, totalLegs: 3, prices, selectedSliderPosition: '3' },
  ];
  const straights = many(3);
  const bet = buildParlayBet(parlayOf(straights, { flex: { enabled: true, betLegs } as never }), straights);
  expect(bet).toMatchObject({ type: 'SGL', betLegs: [{ minWinLegs: 2, prices: [{ price: { american: '+500' } }] }] });
  expect(bet).not.toHaveProperty('price');
});

describe('a betslip with all kinds of bets', () => {
  // `s2` has a stake but is suspended, so it gives no 'SGL', and the parlay over all three keeps
  // two legs and becomes a 'DBL'.
  const straights = [straight('s0', { wager: 1 }), straight('s1'), straight('s2', { wager: 1, isSuspended: true })];
  const roundRobin: RoundRobinModel = { ...straight('r'), type: '2', wager: 1, bettable: true, legs: undefined };
  const teaser: TeaserModel = { ...straight('t'), id: 'TSR2', wager: 1, legs: undefined };
  const snapshot = { straights, parlays: [parlayOf(straights)], roundRobins: [roundRobin], teaser };
  const all = buildTypedPlacementRequest(snapshot);
  const types = ({ bets }: typeof all) => bets.map(({ type }) => type);

  // An undefined `bettable` is enough to drop a round robin, while the other kinds are dropped
  // only when it is false.
  it('is sent in a fixed order, without bets that nobody can take', () => {
    expect(types(all)).toEqual(['SGL', 'DBL', '2', 'TSR2']);
    const none = { ...snapshot, roundRobins: [{ ...roundRobin, bettable: undefined }], parlays: [] };
    expect(types(buildTypedPlacementRequest(none))).toEqual(['SGL', 'TSR2']);
    expect(buildRoundRobinBet(roundRobin, straights)).toMatchObject({ betLegs: [], rewardCreditsPerLine: null });
  });

  // A segment can be applied to the models before building or to the finished bets by their shape.
  // These are separate rules in the code, so each case runs both and expects the same bets.
  it.each([
    ['straight', ['SGL']],
    ['parlay', ['DBL']],
    ['roundRobins', ['2']],
    ['teasers', ['TSR2']],
  ] as const)('is cut down to the segment %s, built or filtered', (segment, expected) => {
    expect(types(buildTypedPlacementRequest(snapshot, segment))).toEqual(expected);
    expect(types(filterPlacementRequestBySegment(all, segment))).toEqual(expected);
  });
});
