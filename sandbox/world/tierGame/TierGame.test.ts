/*
 * Checks when mission points lapse and what a prize turns into where there are no sports, in
 * worlds whose frozen clock moves only by hand.
 */
import { homeIn } from '../homes';
import { World } from '../world';

// The 600 includes 560 points that the player begins with. One millisecond past the month's end,
// neither those nor the added 40 count.
it('begins each month without points', () => {
  const world = new World({ frozen: true });
  const tyler = world.accountByUsername('tyler@sandbox.test')!;
  world.tierGame.addPoints(tyler, 40);
  expect(world.tierGame.points(tyler)).toBe(600);
  world.clock.advance(world.tierGame.month().endsAt + 1 - world.clock.now());
  expect(world.tierGame.points(tyler)).toBe(0);
  world.tierGame.addPoints(tyler, 40);
  expect(world.tierGame.points(tyler)).toBe(40);
});

it('pays no bonus bets where there is nothing to bet on', () => {
  const world = new World({ frozen: true }, () => homeIn('varantis-orlenza-online'));
  const gloria = world.accountByUsername('gloria@sandbox.test')!;
  world.tierGame.join(gloria, 150);
  const { id } = world.tierGame.awardsOf(gloria).at(-1)!;
  expect(world.tierGame.claim(gloria, id)).toBe(true);
  expect(world.ledger.balanceCents(gloria).casinoBonus).toBe(500);
  expect(world.bonuses.freeBetsOf(gloria)).toEqual([]);
});
