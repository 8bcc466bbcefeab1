import { World } from '../world';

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
