/*
 * Checks how credits are earned by casino play and turned into bonus cash, using gloria, who is a
 * member from the start, and jo, who has yet to join.
 */
import { World } from '../world';

it('turns play into credits and tiers, for members only', () => {
  const world = new World({ frozen: true });
  const account = (name: string) => world.accountByUsername(`${name}@sandbox.test`)!;
  const [gloria, jo] = [account('gloria'), account('jo')];
  // Plays many small rounds, because a single one of $1.75 is below the $5 that a credit takes and
  // would earn nothing without the carried rest.
  const stakes = (who: typeof gloria, cents: number, times: number) => {
    for (let round = 0; round < times; round += 1) world.casino.playFor(who, '101', cents, 0);
  };
  // $12.25 in rounds of $1.75 are two credits, and the rest counts towards the next.
  stakes(gloria, 175, 7);
  expect(world.ledger.balanceCents(gloria).credits).toBe(9752);
  // The 225 cents left over and these 275 make 500, one more credit.
  stakes(gloria, 275, 1);
  expect(world.loyalty.standing(gloria)).toMatchObject({ tierCredits: 18_243, tier: { name: 'Diamond' } });

  stakes(jo, 1000, 3);
  expect(world.loyalty.standing(jo)).toBeUndefined();
  expect(world.ledger.balanceCents(jo).credits).toBe(0);
  // Joining starts from zero: the $30 played before are not made good.
  world.loyalty.join(jo);
  expect(world.loyalty.standing(jo)).toMatchObject({ tierCredits: 0, tier: { name: 'Gold' } });
});

it('turns credits into bonus cash, a cent each, and never more than there are', () => {
  const world = new World({ frozen: true });
  const gloria = world.accountByUsername('gloria@sandbox.test')!;
  world.loyalty.convert(gloria, 1000);
  expect(world.ledger.balanceCents(gloria)).toMatchObject({ credits: 8750, casinoBonus: 1000 });
  // One below the least amount, one more than the 8750 in the purse, and one that isn't whole.
  // None of them may change the balance.
  for (const credits of [99, 8751, 100.5]) expect(() => world.loyalty.convert(gloria, credits)).toThrow();
  expect(world.ledger.balanceCents(gloria).credits).toBe(8750);
});
