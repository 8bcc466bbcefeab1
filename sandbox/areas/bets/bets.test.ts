/*
 * Runs the routes of the bets area against an operator of its own for each test, so no test sees
 * another's bets. `start` signs a player in and returns `send` for requests, along with the world
 * and account for looking behind the answers. The tests check the shape of the answers, the
 * variety of a player's past, paging through a long history and the money moved by a cash-out.
 */
import * as Wire from '@varantis/betslip-data/bets';
import { Hono } from 'hono';
import type { z } from 'zod';
import { createOperator } from '../../operator';
import type { Bet } from '../../world/betting/Bet';
import { EVENTS, linesOf } from '../../world/sports/fixtures';
import { area } from '.';

const BASE = '/regions/us/locations/ms/brands/vrn/sb';

/**
 * Signs in without the login routes: it puts a session straight into the world and has its
 * location judged for Mississippi. The token in the header must equal the one in the session. The
 * username has to exist, as nothing checks for a missing account.
 */
function start(username: string) {
  const operator = createOperator({ frozen: true });
  const { world } = operator;
  const app = new Hono();
  area.routes(app, operator);
  const account = world.accountByUsername(username)!;
  const session = { id: 'sid', token: 'token', player: account.player, account, startedAt: world.clock.now() };
  world.sessions.set(session.id, session);
  world.locations.judge(session.id, 'sportsbook', 'ms', world.clock.now());
  const headers = { Authorization: 'Bearer token', PlayerId: account.externalId };
  // A path with a leading slash is sent as it stands, any other goes under `BASE`. Giving a body
  // makes it a POST, and each answer has to be JSON.
  const send = async (path: string, body?: unknown) => {
    const response = await app.request(path.startsWith('/') ? path : `${BASE}/${path}`, {
      method: body === undefined ? 'GET' : 'POST',
      headers,
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return { status: response.status, body: (await response.json()) as Record<string, never> };
  };
  return { world, account, send };
}

/**
 * Equal pairs fall together, so ten open parlays leave a single "parlay open".
 */
const historyOf = (bets: Bet[]) => new Set(bets.map(({ kind, status }) => `${kind} ${status}`));

it.each<[path: string, schema: z.ZodType]>([
  ['v2/bets/history?status=open&page_size=50', Wire.MyBetsResponseSchema],
  ['v2/bets/history?status=settled&page_size=50', Wire.MyBetsResponseSchema],
  ['v2/global/stats', Wire.GlobalBetStatsAPIResponseSchema],
  [`v2/global/stats?eventId=${EVENTS.showcase}`, Wire.GlobalBetStatsAPIResponseSchema],
])("%s fits the app's schema", async (path, schema) => {
  const { send } = start('hazel@sandbox.test');
  const { status, body: response } = await send(path);
  expect(status).toBe(200);
  expect(schema.safeParse(response).error).toBeUndefined();
  // JSON leaves out undefined and writes NaN as null, so a match here means that a bad value was
  // built into a text.
  expect(JSON.stringify(response)).not.toMatch(/undefined|NaN/);
  // An empty list would fit the schema too, so there must be something in the answer.
  expect(Object.values(response).flat()).not.toEqual([]);
});

it('gives the player with a past every kind of bet, open and with each result', () => {
  const { world, account } = start('hazel@sandbox.test');
  const bets = world.bets.betsOf(account);
  const kinds = ['straight', 'parlay', 'sameGame', 'superParlay', 'flex', 'roundRobin', 'teaser'];
  expect([...historyOf(bets)]).toEqual(expect.arrayContaining(kinds.map((kind) => `${kind} open`)));
  expect([...historyOf(bets)]).toEqual(
    expect.arrayContaining(['won', 'lost', 'push', 'void', 'cashedOut'].map((status) => `straight ${status}`)),
  );
  // The bets of the past have left no entries of their own; a single one stands in the ledger.
  expect(world.ledger.entries(account)).toHaveLength(1);
});

it('lists a thousand settled bets to the end, each of them once', async () => {
  const { send } = start('vera@sandbox.test');
  await send('/sandbox/bets/history', { username: 'vera@sandbox.test', settled: 1000 });
  const ids: string[] = [];
  // Each page asks for bets placed before the last one seen, until a page comes back empty. The
  // length below shows a lost bet, and the size of the set shows a repeated one.
  for (let cursor = ''; ;) {
    const page = await send(`v2/bets/history?status=settled&page_size=50${cursor}`);
    const bets = page.body.bets as unknown as { id: string; placedAt: string }[];
    if (bets.length === 0) break;
    ids.push(...bets.map(({ id }) => id));
    cursor = `&placed_before=${bets.at(-1)!.placedAt}`;
  }
  expect([ids.length, new Set(ids).size]).toEqual([1000, 1000]);
});

it('cashes a bet out once, for what the player saw, and offers the new value when it is worth less', async () => {
  const { world, account, send } = start('vera@sandbox.test');
  const { total } = linesOf(EVENTS.showcase);
  const { bets } = world.bets.place(account, 'key', [
    {
      kind: 'straight',
      code: 'SGL',
      stakePerLineCents: 1000,
      legs: [{ eventId: EVENTS.showcase, marketId: total.id, selectionId: total.over }],
    },
  ]);
  const [bet] = bets!;
  const { cents = 0 } = world.bets.cashOutOffer(bet!);
  // Asks for 100 cents more than the bet is worth now. The refusal must leave the bet open, or the
  // next request could not succeed.
  const refused = await send('bets/cashout', { betId: bet!.id, cashOutValue: cents + 100 });
  expect([refused.status, refused.body.errors]).toEqual([
    409,
    [expect.objectContaining({ details: { newValue: cents } })],
  ]);
  const paid = { status: 200, body: { id: bet!.id, payout: cents, settled: true } };
  expect(await send('bets/cashout', { betId: bet!.id, cashOutValue: cents })).toEqual(paid);
  expect((await send('bets/cashout', { betId: bet!.id, cashOutValue: cents })).status).toBe(409);
  // The stake went out once and the payout came in once, in spite of three requests: an opening
  // 50000 with a payout of 900 would end at 49900.
  expect(world.ledger.balanceCents(account).cash).toBe(account.player.openingCashCents - 1000 + cents);
});
