/*
 * Draws 18 glowing dots that rise over 180 frames, with places and times taken from remainders of
 * the index.
 */
import { draw, type Sprite } from '@varantis/casino-ui/animation';

const FRAMES = 180;

/** Rises once in the whole time, and is out when it begins anew. */
function ember(index: number): Sprite {
  const x = 30 + ((index * 137) % 540);
  // Below 90, so begin + 90 is at most 179 and the fade ends within FRAMES.
  const begin = (index * 31) % 90;
  const size = 3 + (index % 4);
  return {
    shapes: [{ kind: 'circle', size: [size, size], color: index % 2 ? '#FBD481' : '#F59337' }],
    isSteady: true,
    position: [
      [begin, [x, 600]],
      [begin + 90, [x + ((index % 5) - 2) * 18, 120 + ((index * 53) % 200)]],
    ],
    opacity: [
      [begin, [0]],
      [begin + 20, [80]],
      [begin + 90, [0]],
    ],
  };
}

export const embers = draw(
  600,
  600,
  FRAMES,
  Array.from({ length: 18 }, (_, index) => ember(index)),
);
