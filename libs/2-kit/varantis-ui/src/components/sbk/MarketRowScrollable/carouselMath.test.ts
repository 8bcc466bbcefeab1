/*
 * Checks the strip's geometry with items 56 wide, 60 apart: where they rest, and how steps walk to
 * the end and back.
 */
import { indexAt, offsetOf, stepFrom } from './carouselMath';

const strip = (count: number, viewportWidth: number) => ({ count, viewportWidth, itemWidth: 56, snapInterval: 60 });

// The inset is (176 - 56) / 2 = 60, so item 3 rests at 180 - 60 = 120; 125 rounds back to 3.
test('an item rests in the middle, and is found there again', () => {
  expect(offsetOf(3, strip(8, 176))).toBe(120);
  expect(indexAt(125, strip(8, 176))).toBe(3);
});

test.each([
  [8, 178, [59, 119, 179, 239, 298]],
  [8, 298, [59, 119, 178]],
  [2, 298, [0]],
])('with %i items in a width of %i, the steps lead to %j and back to the start', (count, width, offsets) => {
  const geometry = strip(count, width);
  const visited: number[] = [];
  let index = 0;
  while (index < count - 1) visited.push(offsetOf((index = stepFrom(index, 1, geometry)), geometry));
  expect(visited).toEqual(offsets);
  expect(visited.reduce((at) => stepFrom(at, -1, geometry), index)).toBe(0);
});
