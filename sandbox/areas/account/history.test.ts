/*
 * Checks, against a world with a frozen clock, that the history rows explain the cash balance and
 * that totalsOf counts casino play.
 */
import { createOperator } from '../../operator';
import { historyOf } from './historyRows';
import { totalsOf } from './playerTotals';

it.each(['hazel', 'wendy', 'theo', 'tess', 'vera'])('the history of %s adds up to her or his cash', (name) => {
  const { world } = createOperator({ frozen: true });
  const account = world.accountByUsername(`${name}@sandbox.test`)!;
  world.ledger.adjustCash(account, -1234);
  let cash = 0;
  // The history comes newest first, so it is turned round to replay it from the oldest row; no
  // partial sum may fall below zero.
  for (const { amount } of historyOf(world, account).toReversed()) {
    cash += amount;
    expect(cash).toBeGreaterThanOrEqual(0);
  }
  expect(cash).toBe(world.ledger.balanceCents(account).cash);
});

it('counts what was staked and won in the casino beside the bets', () => {
  const { world } = createOperator({ frozen: true });
  const account = world.accountByUsername('wendy@sandbox.test')!;
  const before = totalsOf(world, account);
  world.casino.playFor(account, '101', 300, 0);
  world.casino.playFor(account, '101', 200, 450);
  // The two rounds stake 300 + 200 = 500 and win 0 + 450 = 450.
  expect(totalsOf(world, account)).toEqual({
    ...before,
    stakedCents: before.stakedCents + 500,
    wonCents: before.wonCents + 450,
  });
});
