/*
 * Draws four pictures in one frame size. Small helpers build shapes around a sprite's own origin,
 * and each picture then places, moves and scales them. Things are listed from front to back, so
 * the dark trough follows the gold bar that fills it. Bar, steps and towers have their origin on
 * the edge from which they grow: the bar spans 0 to 700 from its left end, so scaling its width
 * from 8 to 100 fills it rightward.
 */
import { draw, type Shape, type Sprite } from '@varantis/casino-ui/animation';

/**
 * The pictures below use plain coordinates for this size, such as 490 for the middle, so a change
 * here does not move them along.
 */
const WIDTH = 981;
const HEIGHT = 552;
const GOLD = '#E1A229';
const BRIGHT = '#FFEB85';
const DARK = '#2B0A10';

/**
 * Largest last, as the gold disc would otherwise hide the bright one and the star.
 */
const coin: Shape[] = [
  { kind: 'star', size: [44, 44], color: DARK },
  { kind: 'circle', size: [78, 78], color: BRIGHT },
  { kind: 'circle', size: [96, 96], color: GOLD },
];

/**
 * The lid reaches from -69 to -35 and the box from -45 to 65, so they overlap by 10 and leave no
 * gap.
 */
const gift = (color: string): Shape[] => [
  { kind: 'box', size: [22, 130], color: BRIGHT },
  { kind: 'box', size: [150, 34], at: [0, -52], round: 6, color: BRIGHT },
  { kind: 'box', size: [130, 110], at: [0, 10], round: 8, color },
];

/**
 * The foot lies at 0, so that scaling the height up from 0 raises the tower from the ground. A
 * height of 150 puts the windows at -30, -67.5 and -105 and the tip at -194.
 */
const tower = (height: number): Shape[] => [
  ...[0.2, 0.45, 0.7].map((share): Shape => ({ kind: 'box', size: [44, 18], at: [0, -height * share], color: DARK })),
  {
    kind: 'path',
    points: [
      [-52, 0],
      [-52, -height],
      [0, -height - 44],
      [52, -height],
      [52, 0],
    ],
    color: GOLD,
  },
];

/** Coins drop into a bar, which fills. */
export const credits = draw(WIDTH, HEIGHT, 120, [
  ...[0, 1, 2].map((index): Sprite => ({
    shapes: coin,
    position: [
      [index * 18, [300 + index * 190, -60]],
      [index * 18 + 36, [300 + index * 190, 330]],
    ],
    opacity: [
      [index * 18 + 34, [100]],
      [index * 18 + 46, [0]],
    ],
    rotation: [
      [index * 18, [-90]],
      [index * 18 + 36, [0]],
    ],
  })),
  {
    shapes: [{ kind: 'box', size: [700, 44], at: [350, 0], round: 22, color: GOLD }],
    position: [140, 400],
    scale: [
      [30, [8, 100]],
      [90, [100, 100]],
    ],
  },
  { shapes: [{ kind: 'box', size: [716, 60], at: [358, 0], round: 30, color: DARK }], position: [132, 400] },
]);

/** Presents pass by, the next ones behind the first. */
export const rewards = draw(
  WIDTH,
  HEIGHT,
  213,
  Array.from({ length: 10 }, (_, index) => ({
    shapes: gift(['#E1A229', '#F59337', '#431019', '#C8993B', '#5A1A6B'][index % 5]!),
    isSteady: true,
    position: [
      [0, [130 + index * 220, 290]],
      // As far as five of them take up, so that the end is the beginning.
      [213, [130 + index * 220 - 1100, 290]],
    ],
  })),
);

/** Steps that rise one after the other, under an arrow. */
export const boost = draw(WIDTH, HEIGHT, 150, [
  {
    shapes: [
      {
        kind: 'path',
        points: [
          [0, -90],
          [80, 0],
          [36, 0],
          [36, 80],
          [-36, 80],
          [-36, 0],
          [-80, 0],
        ],
        color: BRIGHT,
      },
    ],
    position: [
      [0, [230, 330]],
      [100, [760, 130]],
    ],
  },
  ...[0, 1, 2, 3].map((index): Sprite => ({
    shapes: [{ kind: 'box', size: [130, 90 + index * 62], at: [0, -(45 + index * 31)], round: 10, color: GOLD }],
    position: [230 + index * 176, 480],
    scale: [
      [index * 24, [100, 10]],
      [index * 24 + 30, [100, 100]],
    ],
  })),
]);

/** The city grows, and a star rises over it. */
export const finish = draw(WIDTH, HEIGHT, 150, [
  {
    shapes: [{ kind: 'star', size: [170, 170], color: BRIGHT }],
    position: [
      [60, [490, 300]],
      [100, [490, 110]],
    ],
    scale: [
      [60, [0, 0]],
      [100, [100, 100]],
    ],
    rotation: [
      [60, [-144]],
      [100, [0]],
    ],
  },
  ...[150, 230, 270, 210, 130].map((height, index): Sprite => ({
    shapes: tower(height),
    position: [210 + index * 140, 500],
    scale: [
      [index * 10, [100, 0]],
      [index * 10 + 36, [100, 100]],
    ],
  })),
]);
