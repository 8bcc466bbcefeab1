/*
 * Checks the bonus and referral answers with the response schemas that the data package exports,
 * so an answer of the wrong shape fails while it is parsed. Each test calls `start` for an
 * operator, a world and a session of its own, so bets, results and clock changes stay within one
 * test. The first two read through the routes; the last two work on the world directly, where
 * boosts are matched to bets and stakes are given back.
 */
import { SportsbookBonusesResponseSchema } from '@varantis/reward-center-data/bonuses';
import {
  CampaignResponseSchema,
  ReferralBannerResponseSchema,
  ReferralProgressSchema,
  ReferralStatusResponseSchema,
} from '@varantis/reward-center-data/referrals';
import { Hono } from 'hono';
import { createOperator } from '../../operator';
import { isForBet } from '../../world/betting/boosts';
import { area as referrals } from '../referrals';
import { area as bonuses } from '.';

const ORIGIN = 'http://localhost';
const GROWTH = `${ORIGIN}/regions/us/locations/ms/brands/vrn/gw/growth`;

/**
 * Puts a session straight into the world instead of logging in. It is stored under its id, while
 * the headers carry its token. PlayerId has to be the external id, as the bonuses route compares
 * the two.
 */
function start(username: string) {
  const operator = createOperator({ frozen: true });
  const { world } = operator;
  const app = new Hono();
  for (const area of [bonuses, referrals]) area.routes(app, operator);
  const account = world.accountByUsername(username)!;
  const session = { id: 'sid', token: 'token', player: account.player, account, startedAt: world.clock.now() };
  world.sessions.set(session.id, session);
  const headers = { authorization: 'Bearer token', SessionId: 'token', PlayerId: account.externalId };
  return { world, account, read: async (url: string) => (await app.request(url, { headers })).json() };
}

it('lists each kind of bonus as the app reads it', async () => {
  const { read } = start('pearl@sandbox.test');
  const listed = SportsbookBonusesResponseSchema.parse(await read(`${GROWTH}/v3/bonuses`));
  // The bonuses area can write six type names: one for free bets, three for boosts and two for
  // multipliers. This player must therefore hold at least one of each.
  expect(new Set(listed.map(({ type }) => type)).size).toBe(6);
  const events = listed.map(
    ({ token }) => token?.qualifier?.promoTrading?.sports?.[0]?.competitions?.[0]?.events?.length,
  );
  // Bonuses for any sport have no entry under `sports`, so their count is undefined and is
  // filtered out. One boost for a single match and one for seven are left, in list order.
  expect(events.filter(Boolean)).toEqual([1, 7]);
});

it('tells the app of referrals in each state', async () => {
  const { read } = start('frida@sandbox.test');
  const { referees } = ReferralStatusResponseSchema.parse(await read(`${ORIGIN}/rfp/api/v3/vrn/referrer/status`));
  // Sorting makes the order irrelevant, but each state must still occur exactly once.
  expect(referees.map(({ progress }) => progress).sort()).toEqual([...ReferralProgressSchema.options].sort());
  CampaignResponseSchema.parse(await read(`${GROWTH}/v3/raf/campaign`));
  ReferralBannerResponseSchema.parse(await read(`${GROWTH}/v3/raf/contentstack/banner`));
});

it('gives a boost for one match to bets on that match alone, also once it has begun', () => {
  const { world, account } = start('pearl@sandbox.test');
  const boost = world.bonuses.boostsOf(account).find(({ matches }) => matches?.count === 1)!;
  const [match, other] = world.catalogue.next('pro-football', 2, world.clock.now());
  const isFor = (...events: (typeof match)[]) =>
    isForBet(
      boost,
      events.map((event) => ({ event: event! })),
      world.catalogue,
    );
  // The boost is for the nearest match. One leg outside it is enough to rule out the whole bet.
  expect([isFor(match), isFor(other), isFor(match, other)]).toEqual([true, false, false]);
  // Moves the clock to one millisecond after the start, when the match is no longer an upcoming
  // one.
  world.clock.advance(match!.startsAtMs - world.clock.now() + 1);
  expect(isFor(match)).toBe(true);
});

it('gives back the stake of a lost bet with a reset, as a free bet', () => {
  const { world, account } = start('pearl@sandbox.test');
  const [event] = world.catalogue.next('pro-basketball', 1, world.clock.now());
  const market = event!.mainGroup.markets.find(({ kind }) => kind === 'winner')!;
  const [selection] = market.selections;
  const before = world.bonuses.freeBetsOf(account).length;
  const ids = { eventId: event!.id, marketId: market.id, selectionId: selection!.id };
  const wanted = { kind: 'straight', code: 'SGL', legs: [ids], stakePerLineCents: 4000 } as const;
  world.bets.place(account, 'key', [{ ...wanted, legs: [ids], campaignId: 'second-chance' }]);
  // The side that wasn't picked wins 90 to 1, so the bet loses.
  event!.end(selection!.side === 'home' ? { home: 1, away: 90 } : { home: 90, away: 1 });
  const free = world.bonuses.freeBetsOf(account);
  // Of the 4000 cents staked, 2500 come back, as one more free bet at the end of the list.
  expect([free.length, free.at(-1)?.amountCents]).toEqual([before + 1, 2500]);
});
