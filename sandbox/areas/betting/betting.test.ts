/*
 * Sends requests to the betting and loyalty areas on a bare Hono app and checks the answers
 * against the wire schemas and the player's balance. `start` builds a new frozen operator with one
 * logged-in player whose location has been judged, and hands back helpers to quote, place and read
 * cash. The first test follows a bet of each kind from quote through placement and receipt to the
 * payout; the others cover side routes, selections that changed, and refusals that must leave the
 * balance alone.
 */
import {
  BetslipAPIErrorResponseSchema,
  BetslipAPIResponseSchema,
  BetslipReceiptV2Schema,
} from '@varantis/betslip-data/api';
import {
  BetConfigAPIResponseSchema,
  BetHistoryCardSchema,
  BetslipMovingLinesSchema,
  RewardCreditsBalanceSchema,
  UpsellAPIResponseSchema,
} from '@varantis/betslip-data/bets';
import { Hono } from 'hono';
import { z } from 'zod';
import { createOperator } from '../../operator';
import { EVENTS, eventIdOf, linesOf } from '../../world/sports/fixtures';
import { americanPrice } from '../../world/sports/prices';
import { area } from '.';
import { area as loyalty } from '../loyalty';

const S = 'http://localhost/regions/us/locations/ms/brands/vrn/sb';
const football = linesOf(EVENTS.showcase);
const basketball = linesOf(EVENTS.in23Hours);
const baseball = linesOf(EVENTS.baseball);
const later = linesOf(EVENTS.in25Hours);

/**
 * The username doubles as session id and token, so the authorization header finds the session.
 * `judge` gives that session a location, which placing a bet needs.
 */
function start(username = 'bonnie@sandbox.test') {
  const operator = createOperator({ frozen: true });
  const { world } = operator;
  const app = new Hono();
  area.routes(app, operator);
  loyalty.routes(app, operator);
  const account = world.accountByUsername(username)!;
  const session = { id: username, token: username, account, player: account.player, startedAt: world.clock.now() };
  world.sessions.set(session.id, session);
  world.locations.judge(session.id, 'sportsbook', 'ms', world.clock.now());

  // A body makes it a POST, none a GET. Headers passed in come last and replace the player's own.
  async function call(path: string, body?: object, headers?: Record<string, string>) {
    const response = await app.request(`${S}/${path}`, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
      headers: { authorization: username, PlayerId: account.externalId, ...headers },
    });
    return { status: response.status, body: (await response.json()) as unknown };
  }
  const quote = async (legs: object[], more: object = {}) => {
    const { body } = await call('v2/bets/details', { legs, combinationSelections: [], ...more });
    return BetslipAPIResponseSchema.parse(body);
  };
  return {
    world,
    account,
    call,
    quote,
    // The default key is the same in each call, so a second `place` repeats the first placement
    // unless another key is given.
    place: (bet: object, key = 'key') => call('v2/bets', { bets: [bet] }, { 'Idempotency-Key': key }),
    cash: () => world.ledger.balanceCents(account).cash,
  };
}

const leg = (selectionId: string, more: object = {}) => {
  const [eventId, code] = selectionId.split('-');
  return { eventId, marketId: `${eventId}-${code}`, selectionId, ...more };
};
/**
 * One selection from each of four fixtures. Taken two at a time they make the 6 lines that the
 * round robin's stake is checked against.
 */
const four = [football.spread.home, basketball.moneyline.home, baseball.total.over, later.moneyline.home];

/** The bet of each kind that a quote offers, with its legs. */
type Quoted = z.output<typeof BetslipAPIResponseSchema>;
/**
 * The third entry turns a quote into the bet to send. A quote that lacks the kind gives undefined
 * or null, so the placement would go out without a type.
 */
const KINDS: [kind: string, legs: string[], offered: (quote: Quoted) => object | undefined | null][] = [
  ['straight', [football.spread.home], ({ singles: [one] }) => one && { type: 'SGL' }],
  ['parlay', four, ({ parlays: [one] }) => one && { type: one.type, price: one.price }],
  [
    'sgp',
    [football.spread.home, football.total.over],
    ({ parlays: [one] }) => one && { type: one.type, price: one.price },
  ],
  [
    'superparlay',
    [football.spread.home, football.total.over, basketball.moneyline.home],
    ({ parlays: [one] }) => one && { type: one.type, price: one.price, betLegs: one.betLegs },
  ],
  ['roundrobin', four, ({ roundRobins: [one] }) => one && { type: one.type, price: one.price, betLegs: [] }],
  ['flex', four, ({ flex }) => flex && { type: 'SGL', betLegs: flex.betLegs }],
  [
    'teaser',
    [football.spread.home, football.total.over],
    ({ teasers }) => teasers && { type: teasers.id, price: teasers.price, teaserLevel: 2 },
  ],
];

it.each(KINDS)(
  'a %s is taken at its quote, and pays to the cent what its receipt promises',
  async (kind, ids, pick) => {
    const { world, call, quote, place, cash } = start();
    const slip = await quote(
      ids.map((id) => leg(id)),
      { includeMultiLine: true, teaserLevel: 2 },
    );
    // Each leg carries the line and price just quoted, because a placement whose line or price
    // differs from the current one is refused.
    const legs = slip.singles.map(({ selectionId, line, price }) => leg(selectionId, { line, price }));
    const before = cash();

    const placed = await place({ ...pick(slip), legs, stakePerLine: 1005 });
    const { bets = [] } = BetslipReceiptV2Schema.parse(placed.body);
    expect(placed.status).toBe(200);
    // The same key again must return the same body and take no second stake; the balance check
    // below would show a double charge.
    expect((await place({ ...pick(slip), legs, stakePerLine: 1005 })).body).toEqual(placed.body);
    const receipt = BetslipReceiptV2Schema.parse((await call('v2/bets/transform', { bets })).body);
    const [card] = BetHistoryCardSchema.array().length(1).parse(receipt.bets);
    expect(card!.betType).toBe(kind);
    expect(before - cash()).toBe(card!.totalStake);
    // Four legs by twos make 6 lines, so the round robin costs 6 * 1005 = 6030 cents; the other
    // kinds pay the stake once.
    expect(card!.totalStake).toBe(kind === 'roundrobin' ? 6 * 1005 : 1005);

    // 150 to 90 makes each leg win: home wins by 60, and the total of 240 is far over the line.
    // The Set ends an event once even if two legs are on it.
    for (const id of new Set(ids.map(eventIdOf))) world.catalogue.event(id).end({ home: 150, away: 90 });
    expect(cash()).toBe(before - card!.totalStake! + card!.potentialReturns!);
  },
);

it.each([
  ['bets/configuration', BetConfigAPIResponseSchema],
  ['v3/varantis/accounts/PLAYER/rewards?betslip=true', RewardCreditsBalanceSchema],
  [`v4/events/${EVENTS.showcase}/markets/${football.spread.id}/moving-lines`, BetslipMovingLinesSchema],
  [
    `v4/sports/x/competitions/x/events/${EVENTS.showcase}/quick-picks/upsell?selectionId=${football.spread.home}`,
    UpsellAPIResponseSchema.min(2),
  ],
])("%s fits the app's schema", async (path, schema) => {
  const { call, account } = start();
  // The player's id is known only once `start` has run, so the table holds a word to replace.
  const { body } = await call(path.replace('PLAYER', account.externalId));
  expect((schema as z.ZodType).safeParse(body).error).toBeUndefined();
});

it('tells what became of a selection, and prices the parlay of the others', async () => {
  const { world, quote } = start();
  const event = world.catalogue.event(EVENTS.showcase);
  // The spread moves away from the -3.5 asked for below, and the total is closed, so each error
  // has its own cause; the third leg names a selection that does not exist.
  event.steer(football.spread.id, { line: -5.5 });
  event.steer(football.total.id, { active: false });
  const slip = await quote([
    leg(football.spread.home, { line: -3.5 }),
    leg(football.total.over, { line: 47.5 }),
    leg(`${football.total.id}-nobody`),
    leg(basketball.moneyline.home, { included: false }),
    leg(basketball.moneyline.away),
  ]);
  // `{}` marks a selection without an error and becomes undefined, which is what the optional
  // chain gives for it.
  expect(slip.singles.map(({ errors }) => errors?.[0]?.details)).toMatchObject(
    [{ code: 'invalid', line: '-5.5' }, { code: 'suspended' }, { code: 'inactive' }, {}, {}].map((details) =>
      Object.keys(details).length > 0 ? details : undefined,
    ),
  );
  expect(slip.parlays[0]!.legs!.map(({ included }) => included)).toEqual([true, false, false, true, false]);
});

const { home } = football.spread;
const wanted = { type: 'SGL', stakePerLine: 1000, legs: [leg(home, { line: -3.5, price: { american: '-110' } })] };

// Each row holds a name, changes to the bet, the expected first error and, if needed, a change to
// the world made before placing. Both stake rows exceed the balance of 123,450, but 500,001 must
// be reported as over the limit, not as lacking funds.
it.each<[string, Partial<typeof wanted> & object, object, ((world: ReturnType<typeof start>['world']) => void)?]>([
  [
    'a moved price',
    {},
    { selectionId: home, details: { newValue: { americanOdds: '+150', f: '3/2', d: 2.5 } } },
    (world) => world.catalogue.event(home).steer(home, { price: americanPrice(150) }),
  ],
  [
    'a moved line',
    {},
    { selectionId: home, details: { line: '-4.5' } },
    (world) => world.catalogue.event(home).steer(football.spread.id, { line: -4.5 }),
  ],
  ['a closed market', {}, { code: 'SUSPENDED' }, (world) => world.catalogue.event(home).steer(home, { active: false })],
  ['too little money', { stakePerLine: 200_000 }, { code: 'INSUFFICIENT_FUNDS' }],
  ['a stake above the limit', { stakePerLine: 500_001 }, { code: 'LIMIT_EXCEEDED' }],
  [
    "somebody else's bonus bet",
    { freebetTokens: { selectedToken: { id: 'free-bet-100001-1' } } } as object,
    { code: 'BONUS_UNAVAILABLE' },
  ],
  [
    'a place where betting is not allowed',
    {},
    { code: 'LOCATION_REJECTED' },
    (world) => {
      // `start` has already judged the session in its first location, so the new whereabouts are
      // put to a second judgement.
      world.locations.whereabouts = { detectedState: 'nj' };
      world.locations.judge('bonnie@sandbox.test', 'sportsbook', 'ms', world.clock.now());
    },
  ],
])('%s refuses the bet and costs nothing', async (...[, bet, expected, change]) => {
  const { world, place, cash } = start();
  change?.(world);
  const { status, body } = await place({ ...wanted, ...bet });
  expect(status).toBe(400);
  expect(BetslipAPIErrorResponseSchema.parse(body).errors[0]).toMatchObject(expected);
  // Sent again under its key, it gets the first answer, whatever could be placed by now.
  expect(await place(wanted)).toEqual({ status, body });
  // The opening balance, untouched: neither attempt took a stake.
  expect(cash()).toBe(123_450);
});
