/*
 * Tests a world's ledger, accounts and reset through one player, whose account opens with 123,450
 * cents.
 */
import { HOUR_MS } from './clock';
import { InsufficientFunds, type Posting } from './ledger';
import { World } from './world';

const STAKE: Posting = { reference: 'bet:1', kind: 'stake', cents: { cash: -450 } };

/**
 * The listener is added after the constructor has posted the opening money, so it hears only what
 * the test posts.
 */
function start() {
  const world = new World({ frozen: true });
  const posted = jest.fn();
  world.bus.on('ledger.posted', posted);
  return { world, ledger: world.ledger, posted, vera: world.accountByUsername('vera@sandbox.test')! };
}

// The repeat asks for more than the account holds and still gets the very same entry back, so a
// known reference must win over the balance check.
it('moves money once for a reference, even when the repeat could not be paid', () => {
  const { ledger, vera, posted } = start();
  const first = ledger.post(vera, STAKE);
  expect(ledger.post(vera, { ...STAKE, cents: { cash: -999_999 } })).toBe(first);
  expect(ledger.balanceCents(vera).cash).toBe(123_000);
  expect(posted.mock.calls).toEqual([[first]]);
});

// The first case is one cent too much. In the second the cash would do but the bonus is empty, so
// neither may move. The stake afterwards reuses the reference and leaves 123,450 - 450 = 123,000.
it.each([
  [{ cash: -123_451 }, InsufficientFunds],
  [{ cash: -100, bonus: -1 }, InsufficientFunds],
  [{ cash: 10.5 }, RangeError],
  [{ cash: 10, credits: undefined }, RangeError],
])('refuses %o whole, and leaves its reference free', (cents, refusal) => {
  const { ledger, vera } = start();
  expect(() => ledger.post(vera, { ...STAKE, cents })).toThrow(refusal);
  ledger.post(vera, STAKE);
  expect(ledger.balanceCents(vera)).toMatchObject({ cash: 123_000, heldCash: 0, bonus: 0, credits: 0, casinoBonus: 0 });
});

it('gives a person one account in each state, with its own ids, money and references', () => {
  const { world, ledger, vera } = start();
  const jersey = world.openAccount(vera.player, 'bq-nj');
  expect(world.openAccount(vera.player, 'bq-nj')).toBe(jersey);
  ledger.post(vera, STAKE);
  ledger.post(jersey, { ...STAKE, cents: { cash: -50 } });
  expect([vera, jersey].map((account) => ledger.balanceCents(account).cash)).toEqual([123_000, 123_400]);

  // Each look-up must find its own kind of id and nothing for the other two.
  const ids = [jersey.playerId, jersey.externalId, vera.player.globalId];
  expect(ids.map((id) => world.accountByPlayerId(id))).toEqual([jersey, undefined, undefined]);
  expect(ids.map((id) => world.accountByExternalId(id))).toEqual([undefined, jersey, undefined]);
  expect(ids.map((id) => world.playerByGlobalId(id))).toEqual([undefined, undefined, vera.player]);
});

// The task was due after 1 ms, so the two hours would run it if it had outlived the reset.
it('starts time, tasks and money anew on a reset', () => {
  const { world, ledger, vera } = start();
  const task = jest.fn();
  ledger.post(vera, STAKE);
  world.clock.advance(HOUR_MS);
  world.clock.after(1, task);
  world.reset();
  expect(world.clock.now()).toBe(Date.now());
  world.clock.advance(2 * HOUR_MS);
  expect(task).not.toHaveBeenCalled();
  expect(ledger.entries(vera).map(({ cents }) => cents)).toEqual([{ cash: 123_450 }]);
});
