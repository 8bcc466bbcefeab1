/*
 * Pins down the numbers of the swipe and size rules without drawing a component.
 */
import { panelSize } from './panelSize';
import { isSwipeDismissal } from './swipeRules';

// Both limits are exclusive, so exactly 100 points at exactly 500 is not enough.
test.each([
  [150, 100, true],
  [60, 800, true],
  [150, 0, false],
  [150, -300, false],
  [100, 500, false],
])('a half-sheet let go after %p points at %p points a second: dismissed %p', (travel, velocity, expected) => {
  expect(isSwipeDismissal(travel, velocity)).toBe(expected);
});

/**
 * 80% of 844 is 675.2; an uncapped large modal takes 390 - 2 * 16 = 358, and a cap of 95% gives
 * 370.5.
 */
const phone = { width: 390, height: 844 };
test.each([
  [{ size: 'sm' }, { width: 327, maxHeight: 675.2 }],
  [{ size: 'lg' }, { width: 358 }],
  [
    { size: 'lg', maxWidth: '100vw', maxHeight: '100dvh' },
    { width: 390, maxHeight: 844 },
  ],
  [
    { size: 'lg', maxWidth: '95%', maxHeight: '90%' },
    { width: 370.5, maxHeight: 759.6 },
  ],
] as const)('a modal of %j measures %j', (caps, expected) => {
  expect(panelSize('modal', caps, phone)).toMatchObject(expected);
});

// 320 less 16 is 304, which is under the usual 327 and so wins.
test('on the smallest phone a modal still stands free of the edges', () => {
  expect(panelSize('modal', { size: 'sm' }, { width: 320, height: 568 }).width).toBe(304);
});
