/*
 * Checks how a size is resolved and compared, then which box in pixels the presets give in windows
 * of several heights.
 */
import { frameSize } from '../frame/frameSize';
import {
  isModalShellSizePreset,
  MODAL_SHELL_SIZES,
  modalShellSizesEqual,
  resolveModalShellSize,
} from './modalShellSizes';

it('copies presets and hands records back', () => {
  const own = { width: 300 };
  expect(resolveModalShellSize(own)).toBe(own);
  expect(resolveModalShellSize('flow')).toEqual(MODAL_SHELL_SIZES.flow);
  expect(resolveModalShellSize('flow')).not.toBe(resolveModalShellSize('flow'));
  // An inherited name of every object is no preset: only own keys count, and the result is a size
  // without bounds.
  expect(resolveModalShellSize('toString' as never)).toEqual({});
  expect([isModalShellSizePreset('sheet'), isModalShellSizePreset('toString'), isModalShellSizePreset(1)]).toEqual([
    true,
    false,
    false,
  ]);
  // A field set to undefined equals a missing one, but `false` does not.
  expect(modalShellSizesEqual({ width: 1 }, { width: 1, height: undefined })).toBe(true);
  expect(modalShellSizesEqual({ width: 1 }, { width: 1, fullBleed: false })).toBe(false);
});

// For `account`, 92% of 800 gives 736; in a window of 400 the result is 360, below the preset's
// minimum of 560.
it.each([
  ['flow', 1280, 900, 500, 800],
  ['flow', 1280, 600, 500, 560],
  ['account', 1280, 800, 500, 736],
  ['account', 1280, 400, 500, 360],
  ['sheet', 1280, 900, 480, 450],
  ['dialog', 1280, 900, 420, 520],
  ['fullscreen', 1280, 900, 1280, 900],
] as const)('%s in a window of %i by %i', (preset, windowWidth, windowHeight, width, height) => {
  expect(frameSize(resolveModalShellSize(preset), { width: windowWidth, height: windowHeight })).toEqual({
    width,
    height,
  });
});
