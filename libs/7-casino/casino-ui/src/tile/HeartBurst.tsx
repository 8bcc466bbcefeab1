/*
 * Builds a vector animation document in code and plays it in a square of the given size. Eight
 * sparks start in the middle of a 100 by 100 canvas, 45 degrees apart, and the document is built
 * once, so every burst shares it.
 */
import { VectorAnimation } from '../animation';
import type { AnimationDocument } from '../animation';

/**
 * In frames: at 30 a second, the burst takes 0.8 seconds.
 */
const LASTS = 24;
/**
 * A keyframe with the easing towards the next one. The last keyframe of a track is written without
 * it, as nothing follows.
 */
const at = (t: number, s: number[]) => ({ t, s, i: { x: [0.4], y: [1] }, o: { x: [0.2], y: [0] } });

/** One spark that flies outward and goes out. */
const spark = (angle: number, index: number) => ({
  ddd: 0,
  ind: index + 1,
  ty: 4,
  nm: `spark ${index}`,
  sr: 1,
  ks: {
    o: { a: 1, k: [at(0, [100]), at(14, [100]), { t: LASTS, s: [0] }] },
    r: { a: 0, k: 0 },
    p: {
      a: 1,
      k: [at(0, [50, 50, 0]), { t: 18, s: [50 + 40 * Math.cos(angle), 50 + 40 * Math.sin(angle), 0] }],
    },
    a: { a: 0, k: [0, 0, 0] },
    s: { a: 1, k: [at(0, [40, 40, 100]), at(8, [120, 120, 100]), { t: LASTS, s: [20, 20, 100] }] },
  },
  ao: 0,
  shapes: [
    {
      ty: 'gr',
      nm: 'dot',
      it: [
        { ty: 'el', d: 1, s: { a: 0, k: [7, 7] }, p: { a: 0, k: [0, 0] }, nm: 'dot' },
        {
          ty: 'fl',
          c: { a: 0, k: index % 2 ? [1, 0.2, 0.4, 1] : [1, 0.72, 0.3, 1] },
          o: { a: 0, k: 100 },
          r: 1,
          nm: 'fill',
        },
        {
          ty: 'tr',
          p: { a: 0, k: [0, 0] },
          a: { a: 0, k: [0, 0] },
          s: { a: 0, k: [100, 100] },
          r: { a: 0, k: 0 },
          o: { a: 0, k: 100 },
        },
      ],
    },
  ],
  ip: 0,
  op: LASTS,
  st: 0,
  bm: 0,
});

/**
 * Spark 0 flies from (50, 50) to (90, 50) by frame 18, and has been fading since frame 14.
 */
const BURST: AnimationDocument = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: LASTS,
  w: 100,
  h: 100,
  assets: [],
  layers: Array.from({ length: 8 }, (_, index) => spark((index * Math.PI) / 4, index)),
};

export const HeartBurst = ({ size, onEnd }: { size: number; onEnd: () => void }) => (
  <VectorAnimation source={BURST} width={size} height={size} onEnd={onEnd} />
);
