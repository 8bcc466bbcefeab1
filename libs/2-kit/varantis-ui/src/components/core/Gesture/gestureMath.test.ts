/*
 * Checks the drag arithmetic with tables of worked cases: where a release settles, how far a drag
 * stretches past its bounds, and how odd numbers are treated.
 */
import { clamp, getDirection, rubberBand, snapTo, type SnapOptions } from './gestureMath';

const two = [{ value: 0 }, { value: 100 }];
const four = [0, 100, 200, 300].map((value) => ({ value }));
const adjacent = (currentIndex: number): SnapOptions => ({ mode: 'adjacent', currentIndex });

// At 48 with speed 30 the target is 48 + 30 * 0.1 = 51, nearer to 100. The tie at 50 keeps the
// earlier point. From index 3, position 150 leads down to 100 despite the opposing speed.
test.each<[number, { value: number }[], number, SnapOptions | undefined, number | undefined]>([
  [48, two, 30, undefined, 100],
  [48, two, 0, undefined, 0],
  [50, two, 0, undefined, 0],
  [104, four, 0, adjacent(0), 100],
  [150, four, 0, adjacent(0), 200],
  [250, four, 0, adjacent(0), 300],
  [3, four, 0.5, adjacent(0), 100],
  [3, four, 0.005, adjacent(0), 0],
  [300, four, 0, adjacent(9), 300],
  [150, four, 900, adjacent(3), 100],
  [10, [], 0, undefined, undefined],
])(
  'a drag released at %p settles by its stops %j, speed %p and %j at %p',
  (position, points, velocity, options, expected) => {
    // Optional chaining turns the null for an empty list into the expected undefined.
    expect(snapTo(position, points, velocity, options)?.value).toBe(expected);
  },
);

// An overshoot of 50 with dimension 100 gives 50 * (1 - 50 / 200) = 37.5; at 250 the product is
// negative and is clamped to 0.
test.each([
  [-50, 0, 100, 100, -37.5],
  [-100, 0, 100, 100, -50],
  [-250, 0, 100, 100, 0],
  [70, 0, 100, 100, 70],
  [150, 0, 100, 100, 137.5],
  [150, 0, 100, 0, 100],
  [NaN, 10, 20, 100, 10],
  [150, 0, 100, NaN, 100],
])('rubberBand(%p, %p, %p, %p) is %p', (value, min, max, dimension, expected) => {
  expect(rubberBand(value, min, max, dimension)).toBeCloseTo(expected, 10);
});

test('directions and bounds of odd numbers', () => {
  expect([3, -0.1, 0, -0, NaN].map(getDirection)).toEqual([1, -1, 0, 0, 0]);
  expect([clamp(-1, 0, 5), clamp(9, 0, 5), clamp(3, 8, 5)]).toEqual([0, 5, 8]);
});
