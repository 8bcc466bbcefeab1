import { type AnimationDocument, draw, type Shape, type Sprite } from '@varantis/casino-ui/animation';

const COLORS = ['#E1A229', '#8F2437', '#FFEB85', '#F59337'];

const pennant = (color: string): Shape => ({
  kind: 'path',
  points: [
    [-11, 0],
    [11, 0],
    [0, 22],
  ],
  color,
});

/** Two strings of pennants that drop in from above and swing to rest. */
function flag(index: number): Sprite {
  const row = index % 2;
  const place = Math.floor(index / 2);
  const x = 12 + place * 39.5 + row * 20;
  // The strings hang lowest in their middle, and end above the title.
  const y = 2 + row * 16 + 10 * Math.sin((place / 9) * Math.PI);
  const begin = place * 2 + row * 6;
  return {
    shapes: [pennant(COLORS[(place + row) % COLORS.length]!)],
    position: [
      [begin, [x, -60]],
      [begin + 24, [x, y]],
    ],
    rotation: [
      [begin, [-24]],
      [begin + 30, [16]],
      [begin + 46, [-9]],
      [begin + 60, [0]],
    ],
  };
}

let drawn: AnimationDocument | undefined;
/** Drawn for whoever has something to celebrate. */
export const getCelebrationFlags = (): AnimationDocument =>
  (drawn ??= draw(
    400,
    160,
    100,
    Array.from({ length: 20 }, (_, index) => flag(index)),
  ));
