/*
 * Plays bonuses through a whole world: claims, deposits, rounds and clock moves go in, and the
 * ledger's balances and the held bonus are checked. Balances are compared with the cash at a
 * chosen moment, so the tests don't depend on what the account starts with.
 */
import { World } from '../world';
import { findCasinoOffer } from './casinoOffers';

let world: World;
const account = () => world.accountByUsername('jersey@sandbox.test')!;
const claim = (id: string) => world.casinoBonuses.claim(account(), findCasinoOffer(id)!);
const cents = () => {
  const { cash, casinoBonus, casinoCommitted } = world.ledger.balanceCents(account());
  return [cash, casinoBonus, casinoCommitted];
};
const deposit = (amount: number) =>
  world.ledger.post(account(), { reference: `deposit:${amount}`, kind: 'deposit', cents: { cash: amount } });

beforeEach(() => (world = new World({ frozen: true })));

it('binds a deposit to its bonus, plays it first, and frees the rest with a cancellation', () => {
  const [cash = 0] = cents();
  const held = claim('bc-4101');
  deposit(500);
  // 500 is below this offer's minimum of 1,000, so it stays plain cash.
  expect(held.status).toBe('WAITING_DEPOSIT');
  deposit(10_000);
  expect(cents()).toEqual([cash + 500, 10_000, 10_000]);
  world.casino.playFor(account(), '101', 1_000, 0);
  expect(cents()).toEqual([cash + 500, 10_000, 9_000]);
  world.casinoBonuses.cancel(held);
  world.casinoBonuses.cancel(held);
  // The 500 never bound plus the 9,000 left of the deposit; the second cancellation moves nothing.
  expect(cents()).toEqual([cash + 9_500, 0, 0]);
});

it('turns a reward into cash once it has been wagered', () => {
  const held = claim('bc-4103');
  const [cash = 0] = cents();
  world.casino.playFor(account(), '102', 5_000, 5_000);
  // The stake that passes the stage is not counted towards wagering the reward it earns.
  expect([held.status, ...cents()]).toEqual(['ACTIVATED', cash, 1_000, 0]);
  world.casino.playFor(account(), '102', 1_000, 1_000);
  expect([held.ending?.as, ...cents()]).toEqual(['COMPLETED', cash + 1_000, 0, 0]);
});

it('pays a share of the losses back when the time is up, and only to who staked enough', () => {
  const held = claim('bc-4104');
  world.casino.playFor(account(), '201', 12_000, 2_000);
  const [cash = 0] = cents();
  world.clock.advance(3 * 24 * 3_600_000);
  // 12,000 staked passes the 10,000 asked for, and 20% of the 10,000 lost is 2,000.
  expect([held.ending?.lossbackCents, cents()[0]]).toEqual([2_000, cash + 2_000]);
  const other = claim('bc-4105');
  world.casino.playFor(account(), '205', 1_000, 0);
  world.clock.advance(2 * 24 * 3_600_000);
  expect(other.ending?.lossbackCents).toBe(0);
});
