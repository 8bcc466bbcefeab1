/*
 * Draws 40 falling pieces, spread by remainders of their index, so that each run gives the same
 * picture.
 */
import { type AnimationDocument, draw, type Sprite } from '@varantis/casino-ui/animation';

const COLORS = ['#FFEB85', '#E1A229', '#F59337', '#FFFFFF', '#D65DFE'];

function piece(index: number): Sprite {
  const x = 10 + ((index * 97) % 380);
  // At most 29, so the last piece has fallen by frame 109 of 115.
  const begin = (index * 7) % 30;
  return {
    shapes: [{ kind: 'box', size: [7, 12], round: 1, color: COLORS[index % COLORS.length]! }],
    position: [
      [begin, [x, -20]],
      [begin + 80, [x + ((index % 7) - 3) * 14, 420]],
    ],
    rotation: [
      [begin, [0]],
      [begin + 80, [(index % 2 ? 1 : -1) * 540]],
    ],
  };
}

/**
 * Built at the first call and shared by later ones.
 */
let drawn: AnimationDocument | undefined;
export const getConfettiParty = (): AnimationDocument =>
  (drawn ??= draw(
    400,
    400,
    115,
    Array.from({ length: 40 }, (_, index) => piece(index)),
  ));
