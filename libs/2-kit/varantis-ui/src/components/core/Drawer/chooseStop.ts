import { snapTo } from '../Gesture/gestureMath';

const DEAD_ZONE = 5;
const FLING = 500;

export interface Release {
  /** Stops from the top-most to the bottom-most. */
  stops: readonly number[];
  /** The stop at which the drawer stood, as an index into `stops`. */
  startIndex: number;
  startPosition: number;
  position: number;
  translation: number;
  velocity: number;
  /** The drawer does not follow the finger; only a fling moves it. */
  flingOnly: boolean;
  preventFlick: boolean;
  leastDrag?: LeastDrag;
}

/** Slower drags than a fling that end within these distances leave the drawer at its stop. */
export interface LeastDrag {
  up?: number;
  down?: number;
}

/** The stop that a released drag takes, or -1 when the drawer stays where the finger left it. */
export function chooseStop(release: Release): number {
  'worklet';
  const { stops, startIndex, startPosition, position, translation, velocity } = release;
  if (stops.length === 0) return -1;
  if (release.flingOnly) {
    if (release.preventFlick || Math.abs(velocity) < FLING) return -1;
    return Math.max(0, Math.min(stops.length - 1, startIndex + (velocity > 0 ? 1 : -1)));
  }
  const points = stops.map((value, index) => ({ value, index }));
  // Caught between two stops, the drawer goes where the finger throws it: its old stop says nothing.
  if (Math.abs(startPosition - (stops[startIndex] ?? startPosition)) > DEAD_ZONE) {
    return snapTo(position, points, velocity)?.index ?? -1;
  }
  if (Math.abs(translation) < DEAD_ZONE) return -1;
  const least = (translation < 0 ? release.leastDrag?.up : release.leastDrag?.down) ?? 0;
  if (Math.abs(translation) <= least && Math.abs(velocity) <= FLING) return startIndex;
  const options = { mode: 'adjacent', currentIndex: startIndex, deadZone: DEAD_ZONE, velocityThreshold: 0.01 } as const;
  return snapTo(position, points, velocity, options)?.index ?? -1;
}
