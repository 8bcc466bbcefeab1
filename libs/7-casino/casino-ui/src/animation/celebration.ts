/*
 * Builds a looping Lottie document in code: a swaying star and six pieces of confetti on a canvas
 * of 100 by 100. Small helpers write the format's still and animated values, and one function
 * wraps a shape and its motion into a layer.
 */
import type { AnimationDocument } from './types';

/**
 * In frames. At 30 frames a second, one round takes two seconds.
 */
const LASTS = 60;
const ease = { i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } };
const still = (k: unknown) => ({ a: 0, k });
const moving = (...frames: [t: number, s: number[]][]) => ({ a: 1, k: frames.map(([t, s]) => ({ t, s, ...ease })) });
const fill = (c: number[]) => ({ ty: 'fl', c: still(c), o: still(100), r: 1 });
const place = { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) };

/**
 * The given motion is spread last, so it replaces the defaults, and what it leaves out stays
 * still.
 */
const layer = (ind: number, ks: object, shape: object, color: number[]) => ({
  ddd: 0,
  ind,
  ty: 4,
  sr: 1,
  ks: { o: still(100), r: still(0), a: still([0, 0, 0]), s: still([100, 100, 100]), ...ks },
  ao: 0,
  shapes: [{ ty: 'gr', it: [shape, fill(color), place] }],
  ip: 0,
  op: LASTS,
  st: 0,
  bm: 0,
});

const GOLD = [0.98, 0.76, 0.25, 1];
const COLORS = [
  [0, 0.89, 0.52, 1],
  [1, 0.25, 0.42, 1],
  [0.3, 0.55, 1, 1],
];

/**
 * Size and tilt are the same at frames 0 and 60, so the loop has no visible jump.
 */
const star = layer(
  1,
  {
    p: still([50, 50, 0]),
    s: moving([0, [90, 90, 100]], [30, [112, 112, 100]], [LASTS, [90, 90, 100]]),
    r: moving([0, [-8]], [30, [8]], [LASTS, [-8]]),
  },
  {
    ty: 'sr',
    sy: 1,
    d: 1,
    pt: still(5),
    p: still([0, 0]),
    r: still(0),
    ir: still(13),
    is: still(10),
    or: still(28),
    os: still(10),
  },
  GOLD,
);

const confetti = Array.from({ length: 6 }, (_, index) => {
  // The columns are 12, 27, 42, 57, 72 and 87.
  const x = 12 + index * 15;
  // Gives starts of 0, 7, 14, 21, 4 and 11. The latest fall ends at 21 + 36 = 57, before the loop
  // closes at 60. A start beyond 24 would cut a fall short.
  const start = (index * 7) % 24;
  return layer(
    index + 2,
    {
      p: moving([start, [x, -6, 0]], [start + 36, [x + (index % 2 ? 6 : -6), 106, 0]]),
      r: moving([start, [0]], [start + 36, [220]]),
    },
    { ty: 'rc', d: 1, s: still([6, 10]), p: still([0, 0]), r: still(1) },
    COLORS[index % COLORS.length]!,
  );
});

/** A star under falling confetti, to be played in a loop. */
export const CELEBRATION: AnimationDocument = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: LASTS,
  w: 100,
  h: 100,
  assets: [],
  layers: [star, ...confetti],
};
