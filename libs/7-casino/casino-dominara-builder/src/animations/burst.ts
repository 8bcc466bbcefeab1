/*
 * Draws a burst of 14 sprites on a square of 180, over 45 frames.
 */
import { draw, type Sprite } from '@varantis/casino-ui/animation';

const COLORS = ['#FFEB85', '#E1A229', '#F59337', '#FFFFFF'];

/** Stars that fly outward from the middle and go out. */
function star(index: number): Sprite {
  const angle = (index / 14) * 2 * Math.PI;
  // Odd ones fly 84 and even ones 58, which gives two rings. From the centre at 90 a sprite's
  // middle gets to 174 at most, still inside the 180.
  const reach = index % 2 ? 84 : 58;
  const end = [90 + reach * Math.cos(angle), 90 + reach * Math.sin(angle)];
  return {
    shapes: [{ kind: index % 3 ? 'star' : 'circle', size: [14, 14], color: COLORS[index % COLORS.length]! }],
    position: [
      [0, [90, 90]],
      [26, end],
    ],
    scale: [
      [0, [30, 30]],
      [12, [130, 130]],
      [44, [0, 0]],
    ],
    rotation: [
      [0, [0]],
      [44, [180]],
    ],
  };
}

export const burst = draw(
  180,
  180,
  45,
  Array.from({ length: 14 }, (_, index) => star(index)),
);
