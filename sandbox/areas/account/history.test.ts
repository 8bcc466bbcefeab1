import { createOperator } from '../../operator';
import { historyOf } from './historyRows';

it.each(['hazel', 'wendy', 'theo', 'tess', 'vera'])('the history of %s adds up to her or his cash', (name) => {
  const { world } = createOperator({ frozen: true });
  const account = world.accountByUsername(`${name}@sandbox.test`)!;
  world.ledger.adjustCash(account, -1234);
  let cash = 0;
  for (const { amount } of historyOf(world, account).toReversed()) {
    cash += amount;
    expect(cash).toBeGreaterThanOrEqual(0);
  }
  expect(cash).toBe(world.ledger.balanceCents(account).cash);
});
