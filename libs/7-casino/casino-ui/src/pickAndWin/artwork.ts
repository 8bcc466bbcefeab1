/*
 * Builds the banners' animations in code, as sprites of simple shapes with keyframes, and hands
 * them to `draw` with a width, a height and a length in frames. Lists run from front to back,
 * which is why the opaque background comes last. Sizes are given in units of a 104-high banner and
 * multiplied by `unit`, so the phone and browser versions share the same builders. Everything is
 * built once, when the module loads.
 */
import { draw, type Shape, type Sprite } from '../animation/draw';

const NIGHT = '#240B45';
const DUSK = '#35125F';
const VIOLET = '#4A1C85';
const GOLD = '#E3B45F';
const BRIGHT = '#FFEB85';

/** Width and outline of each letter, 28 high. */
const LETTERS: Record<string, [width: number, outline: string]> = {
  P: [20, '0,0 16,0 20,4 20,13 16,17 6,17 6,28 0,28 0,0 6,5 6,12 14,12 14,5 6,5'],
  I: [6, '0,0 6,0 6,28 0,28'],
  C: [20, '4,0 16,0 20,4 20,9 14,9 14,5 6,5 6,23 14,23 14,19 20,19 20,24 16,28 4,28 0,24 0,4'],
  K: [20, '0,0 6,0 6,11 13,0 20,0 11,14 20,28 13,28 6,17 6,28 0,28'],
  W: [28, '0,0 6,0 9,18 12,6 16,6 19,18 22,0 28,0 23,28 17,28 14,16 11,28 5,28'],
  N: [20, '0,0 6,0 14,16 14,0 20,0 20,28 14,28 6,12 6,28 0,28'],
};
const STAR_WIDTH = 30;
const LETTER_GAP = 4;

function letterOf(sign: string): { width: number; shape: Shape } {
  // A sign that is not in the table, here the "*", becomes a star with a width of its own.
  const letter = LETTERS[sign];
  if (!letter) return { width: STAR_WIDTH, shape: { kind: 'star', size: [26, 26], color: GOLD } };
  const [width, outline] = letter;
  // Moves the outline so that its middle lies at the origin, letting the letter grow from its
  // centre: the P is 20 wide, so its corner 0,0 becomes -10,-14.
  const points = outline.split(' ').map((point) => {
    const [x, y] = point.split(',').map(Number);
    return [x! - width / 2, y! - 14];
  });
  return { width, shape: { kind: 'path', points, color: BRIGHT } };
}

/** The game's name, letter after letter. */
function lettering(middle: number, y: number, unit: number): Sprite[] {
  const letters = [...'PICK*WIN'].map(letterOf);
  // The sum starts at minus one gap because the last letter has none after it. The eight signs are
  // 150 wide, plus 7 gaps of 4, makes 178, so the first begins at -89.
  let x = -(letters.reduce((sum, { width }) => sum + width + LETTER_GAP, -LETTER_GAP) / 2);
  return letters.map(({ width, shape }, index) => {
    // Must be read before `x` moves on: `x` is the letter's left edge here, and half its width
    // gives the centre. The P stands at -79, and the next letter begins at -65.
    const position = [middle + (x + width / 2) * unit, y];
    x += width + LETTER_GAP;
    return {
      shapes: [shape],
      position,
      scale: [
        [12 + index * 3, [0, 0]],
        [26 + index * 3, [unit * 100, unit * 100]],
      ],
    };
  });
}

const card: Shape[] = [
  { kind: 'star', size: [16, 16], color: BRIGHT },
  { kind: 'box', size: [22, 32], round: 3, color: VIOLET },
  { kind: 'box', size: [26, 36], round: 5, color: GOLD },
];

/**
 * The circles grow with the width but never get narrower than a share of the height, so they also
 * suit the nearly square 600 by 500 drawing, where the inner one is 500 wide instead of 300.
 */
const background = (width: number, height: number): Sprite => ({
  shapes: [
    { kind: 'circle', size: [Math.max(width * 0.5, height), height * 1.1], color: VIOLET },
    { kind: 'circle', size: [Math.max(width * 0.8, height * 1.6), height * 1.7], color: DUSK },
    { kind: 'box', size: [width, height], color: NIGHT },
  ],
  position: [width / 2, height / 2],
});

/** Stars that light up and go out, each in its turn. They keep to the edges, away from the text. */
const twinkles = (width: number, height: number, unit: number): Sprite[] =>
  Array.from({ length: 10 }, (_, index) => {
    // Spreads the starts without visible order: 0, 37, 74, 31 and so on. The latest is 74 and a
    // star lasts 40 frames, so all are dark again by 114, before the 120-frame loop starts over.
    const begin = (index * 37) % 80;
    return {
      shapes: [{ kind: 'star', size: [9 * unit, 9 * unit], color: index % 2 ? '#FFFFFF' : BRIGHT }],
      position: [width * (0.05 + 0.1 * index), height * ((index % 2 ? 0.1 : 0.9) + (index % 3) * 0.02)],
      rotation: [
        [begin, [0]],
        [begin + 40, [72]],
      ],
      opacity: [
        [begin, [0]],
        [begin + 20, [90]],
        [begin + 40, [0]],
      ],
    };
  });

/** Cards fly in from below, then the name appears. `inset` is how far the outer ones stand from the edges. */
function bannerBase(width: number, height: number, inset: number) {
  // 1 for the phone's height of 104 and about 2.3 for the browser's 240.
  const unit = height / 104;
  // The width in units less the inset: 329 for the phone, so its cards stand at 30, 58, 301 and
  // 329. They start at 1.4 times the height, out of sight, and the outer two settle 4 units lower
  // than the inner ones.
  const end = width / unit - inset;
  const cards = [inset, inset + 28, end - 28, end].map((x, index): Sprite => ({
    shapes: card,
    position: [
      [index * 4, [x * unit, height * 1.4]],
      [index * 4 + 20, [x * unit, (index % 3 ? 70 : 74) * unit]],
    ],
    rotation: [[-14, 6, -6, 14][index]!],
    scale: [unit * 100, unit * 100],
  }));
  return draw(width, height, 60, [...lettering(width / 2, 38 * unit, unit), ...cards, background(width, height)]);
}

/**
 * Has no background, so the base beneath it stays visible while this one loops.
 */
const bannerOverlay = (width: number, height: number) =>
  draw(width, height, 120, twinkles(width, height, height / 104));

/** Cards that wait, face down. */
const complete = (width: number, height: number, unit: number, cards: [x: number, y: number][]) =>
  draw(width, height, 120, [
    ...cards.map((position, index): Sprite => {
      // Neighbours swing in opposite directions, and each ends at the angle it began with, so the
      // loop has no jump.
      const tilt = index % 2 ? -8 : 8;
      return {
        shapes: card,
        position,
        rotation: [
          [0, [-tilt]],
          [60, [tilt]],
          [120, [-tilt]],
        ],
        scale: [unit * 100, unit * 100],
      };
    }),
    ...twinkles(width, height, unit),
    background(width, height),
  ]);

export const phoneArtwork = {
  base: bannerBase(359, 104, 30),
  overlay: bannerOverlay(359, 104),
  complete: complete(359, 61, 1, [[34, 30.5]]),
};

export const webArtwork = {
  // The help button stands at the middle of the edge.
  base: bannerBase(1200, 240, 66),
  overlay: bannerOverlay(1200, 240),
  complete: complete(600, 500, 3.2, [
    [180, 130],
    [300, 120],
    [420, 130],
  ]),
};
