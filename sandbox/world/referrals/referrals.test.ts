/*
 * Takes a friend through joining, a deposit and a first play, with and without a casino, and
 * checks that both sides get 2,500 cents exactly once.
 */
import { homeIn } from '../homes';
import { World } from '../world';

it.each([
  ['a free bet once a friend has placed a bet', undefined, 'bonus'],
  ['in a casino, bonus money for its games once a friend has played one', 'varantis-orlenza-online', 'casinoBonus'],
] as const)('gives both %s', (_title, edition, purse) => {
  const world = new World({ frozen: true }, () => homeIn(edition));
  const [vera, friend] = ['vera@sandbox.test', 'jersey@sandbox.test'].map((name) => world.accountByUsername(name)!);
  const balances = () => [vera!, friend!].map((account) => world.ledger.balanceCents(account)[purse]);
  const before = balances();
  world.referrals.join(world.referrals.codeOf(vera!), friend!);
  world.ledger.post(friend!, { reference: 'first', kind: 'deposit', cents: { cash: 5_000 } });
  const play = () => world.casino.playFor(friend!, '101', 100, 0);
  // Outside a casino a round is no step, so nothing moves until a cash bet is announced.
  if (!edition) {
    play();
    expect(balances()).toEqual(before);
    world.bus.emit('bet.placed', { account: friend, paidBy: 'cash', stakeCents: 100 } as never);
  }
  // In a casino the first round completes the steps; further rounds must not pay again.
  play();
  play();
  expect(balances()).toEqual(before.map((cents) => cents + 2_500));
});
