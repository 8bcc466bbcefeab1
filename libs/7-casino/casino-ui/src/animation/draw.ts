/*
 * Turns a short description of flat shapes and their motion into a Lottie document. Each sprite
 * becomes one layer that carries all of the motion, and each of its shapes becomes a filled group
 * that stays still within it. Values given as one vector are written as fixed, those given as keys
 * as animated.
 */
import type { AnimationDocument } from './types';

type Vector = readonly number[];
type Key = readonly [frame: number, value: Vector];
/** One value, or where it is at which frame. It slows down towards each. */
type Motion = Vector | readonly Key[];

/**
 * Looks at the first entry alone: a number means one fixed value, a list means keys. The two must
 * not be mixed.
 */
const isMoving = (motion: Motion): motion is readonly Key[] => Array.isArray(motion[0]);
const SOFT = { i: { x: [0.4], y: [1] }, o: { x: [0.2], y: [0] } };
/**
 * The handles lie on the straight line between two keys, which gives an even speed.
 */
const STEADY = { i: { x: [1], y: [1] }, o: { x: [0], y: [0] } };

function property(motion: Motion, pace = SOFT): object {
  if (isMoving(motion)) return { a: 1, k: motion.map(([t, s]) => ({ t, s, ...pace })) };
  // A fixed single value is unwrapped, so [100] becomes 100, while [50, 20] stays a list.
  return { a: 0, k: motion.length === 1 ? motion[0] : motion };
}

/**
 * Needs a sign followed by six digits. '#ff8000' gives 255, 128 and 0, thus [1, 0.502, 0, 1], the
 * last being full opacity. A short form such as '#fff' would be read as 000fff.
 */
function colorOf(hex: string): number[] {
  const value = Number.parseInt(hex.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255].map((part) => part / 255).concat(1);
}

/**
 * A circle and a box use both numbers of the size, a star only the first. A path uses its points
 * and ignores size and place.
 */
export interface Shape {
  kind: 'circle' | 'box' | 'star' | 'path';
  size?: Vector;
  at?: Vector;
  round?: number;
  points?: readonly Vector[];
  color: string;
}

function outlineOf({ kind, size = [0, 0], at = [0, 0], round = 0, points = [] }: Shape): object {
  const p = { a: 0, k: at };
  if (kind === 'circle') return { ty: 'el', d: 1, s: { a: 0, k: size }, p };
  if (kind === 'box') return { ty: 'rc', d: 1, s: { a: 0, k: size }, p, r: { a: 0, k: round } };
  if (kind === 'path') {
    // The player writes into each list, so they are not to be one.
    const straight = () => points.map(() => [0, 0]);
    return { ty: 'sh', ks: { a: 0, k: { c: true, v: points, i: straight(), o: straight() } } };
  }
  // Only a star is left here. A size of 40 gives an outer radius of 20 and an inner one of 9.
  const number = (k: number) => ({ a: 0, k });
  const outer = size[0]! / 2;
  return {
    ty: 'sr',
    sy: 1,
    d: 1,
    pt: number(5),
    p,
    r: number(0),
    or: number(outer),
    os: number(0),
    ir: number(outer * 0.45),
    is: number(0),
  };
}

export interface Sprite {
  shapes: readonly Shape[];
  /**
   * Where the sprite's own origin lies on the canvas. Shapes are placed relative to it, and scale
   * and rotation turn about it.
   */
  position?: Motion;
  /** In percent. */
  scale?: Motion;
  /** In degrees. */
  rotation?: Motion;
  /**
   * In percent, and 100 if left out.
   */
  opacity?: Motion;
  /** Moves at an even speed. */
  isSteady?: boolean;
}

const still = {
  p: { a: 0, k: [0, 0] },
  a: { a: 0, k: [0, 0] },
  s: { a: 0, k: [100, 100] },
  r: { a: 0, k: 0 },
  o: { a: 0, k: 100 },
};

/** A vector animation of flat shapes. The first sprite lies on top. */
export function draw(width: number, height: number, frames: number, sprites: readonly Sprite[]): AnimationDocument {
  const layers = sprites.map(({ shapes, isSteady, ...motion }, index) => {
    const pace = isSteady ? STEADY : SOFT;
    return {
      ddd: 0,
      ind: index + 1,
      ty: 4,
      nm: `${index}`,
      sr: 1,
      ks: {
        o: property(motion.opacity ?? [100], pace),
        r: property(motion.rotation ?? [0], pace),
        p: property(motion.position ?? [0, 0], pace),
        a: { a: 0, k: [0, 0, 0] },
        s: property(motion.scale ?? [100, 100], pace),
      },
      ao: 0,
      shapes: shapes.map((shape) => ({
        ty: 'gr',
        it: [
          outlineOf(shape),
          { ty: 'fl', c: { a: 0, k: colorOf(shape.color) }, o: { a: 0, k: 100 }, r: 1 },
          { ty: 'tr', ...still },
        ],
      })),
      ip: 0,
      op: frames,
      st: 0,
      bm: 0,
    };
  });
  // Runs at 30 frames a second, so 90 frames last three seconds.
  return { v: '5.7.0', fr: 30, ip: 0, op: frames, w: width, h: height, assets: [], layers };
}
