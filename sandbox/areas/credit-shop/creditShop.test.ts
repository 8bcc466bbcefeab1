/*
 * Tests the credit shop through its HTTP routes, with a fresh operator and app for each test.
 * `start` signs in one account and returns a `call` helper together with the world, so a test can
 * compare the answers with the ledger behind them. Parsing with the app's own schemas is itself a
 * check, because a wrong shape throws.
 */
import {
  ShopLandingPageSchema,
  ShopPicksListingSchema,
  ShopPicksRedemptionSchema,
  ShopSpinsListingSchema,
  ShopSpinsListItemSchema,
  ShopSpinsRedemptionSchema,
  ShopTermsResponseSchema,
} from '@varantis/casino-shop/schemas';
import { Hono } from 'hono';
import { createOperator } from '../../operator';
import { area } from '.';

const SHOP = 'http://localhost/regions/us/locations/nj/brands/vrn/igaming/credit-shop/api/v1/shop';

function start() {
  const { world, ...operator } = createOperator({ frozen: true });
  const app = new Hono();
  area.routes(app, { world, ...operator });
  const account = world.accountByUsername('gloria@sandbox.test')!;
  // The session is put straight into the store, and its id equals the `authorization` header that
  // `call` sends, so no login is needed.
  const session = { id: 'gloria', token: 'gloria', account, player: account.player, startedAt: world.clock.now() };
  world.sessions.set(session.id, session);
  // A body makes the request a POST; without one it is a GET.
  const call = async (path: string, body?: object) => {
    const response = await app.request(`${SHOP}${path}`, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
      headers: { authorization: 'gloria', 'X-PlayerId': account.playerId },
    });
    return (await response.json()) as unknown;
  };
  return { world, account, call, credits: () => world.ledger.balanceCents(account).credits };
}

it("answers in the app's formats, and every listing that the shop leads to is there", async () => {
  const { call } = start();
  const page = ShopLandingPageSchema.parse(await call(''));
  const games = ShopSpinsListItemSchema.array()
    .min(5)
    .parse(await call('/spins'));
  // Featured spins are opened as well, since the landing page may lead to listings that the spins
  // list leaves out.
  for (const { id } of [...games, ...page.featuredBonuses.filter(({ type }) => type === 'BONUS_SPINS')]) {
    ShopSpinsListingSchema.parse(await call(`/spins/${id}`));
  }
  ShopPicksListingSchema.parse(await call(`/picks/${page.picksListingId}`));
  ShopTermsResponseSchema.parse(await call(`/spins/${games[0]!.id}/terms?spinsValue=10&denominationValue=10`));
  ShopTermsResponseSchema.parse(await call(`/picks/${page.picksListingId}/terms?picksValue=3`));
});

it('sells once for a timestamp, and the spins that were bought cost nothing to play', async () => {
  const { world, account, call, credits } = start();
  const [{ id } = { id: '' }] = ShopSpinsListItemSchema.array().parse(await call('/spins'));
  const purchase = { spinsValue: 10, denominationValue: 10, timestamp: '2026-01-01T00:00:00Z' };
  // The second turn repeats the same timestamp and must report 9500 again, not a second deduction.
  for (let turn = 0; turn < 2; turn += 1) {
    const { newRewardsBalance } = ShopSpinsRedemptionSchema.parse(await call(`/spins/${id}/redeem`, purchase));
    expect(newRewardsBalance).toBe(9500);
  }
  const { cash } = world.ledger.balanceCents(account);
  // Ten spins were bought and eleven are played without a win, so just the last one costs its
  // stake of 10 cents.
  for (let round = 0; round < 11; round += 1) world.casino.playFor(account, id, 10, 0);
  expect(cash - world.ledger.balanceCents(account).cash).toBe(10);

  // A new timestamp makes this a purchase of its own: 1200 credits bring 9500 down to 8300.
  const picks = { picksValue: 3, timestamp: '2026-01-01T00:00:01Z' };
  const result = ShopPicksRedemptionSchema.parse(await call('/picks/treasure-vault/redeem', picks));
  expect(result).toMatchObject({ remainingPicks: 3, newRewardsBalance: 8300 });
  expect(credits()).toBe(8300);
  // The timestamp is new here too, so the unchanged balance comes from the unknown listing and not
  // from a repeated purchase.
  await call('/spins/nothing/redeem', { ...purchase, timestamp: 'later' });
  expect(credits()).toBe(8300);
});
