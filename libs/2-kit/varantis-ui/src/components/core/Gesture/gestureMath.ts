export interface GestureBounds {
  min: number;
  max: number;
}

interface SnapPoint {
  /** A position on the drag axis. */
  value: number;
}

export interface SnapOptions {
  velocityWeight?: number;
  mode?: 'nearest' | 'adjacent';
  /** The point that the drag started from; "adjacent" needs it. */
  currentIndex?: number;
  deadZone?: number;
  velocityThreshold?: number;
}

/** With bounds that contradict each other, the lower one holds. */
export function clamp(value: number, min: number, max: number): number {
  'worklet';
  return Math.max(min, Math.min(value, max));
}

export function getDirection(delta: number): -1 | 0 | 1 {
  'worklet';
  if (delta > 0) return 1;
  return delta < 0 ? -1 : 0;
}

function snapToNearest<Point extends SnapPoint>(target: number, points: readonly Point[]): Point | null {
  'worklet';
  let best: Point | null = null;
  for (const point of points) {
    if (!best || Math.abs(point.value - target) < Math.abs(best.value - target)) best = point;
  }
  return best;
}

/** The point where a released drag settles; points of the "adjacent" mode stand by rising value. */
export function snapTo<Point extends SnapPoint>(
  position: number,
  points: readonly Point[],
  velocity = 0,
  options: SnapOptions = {},
): Point | null {
  'worklet';
  if (points.length === 0) return null;
  const { velocityWeight = 0.1, mode = 'nearest', currentIndex, deadZone = 5, velocityThreshold = 0.01 } = options;
  if (mode !== 'adjacent' || currentIndex === undefined) {
    return snapToNearest(position + velocity * velocityWeight, points);
  }
  const valueAt = (index: number) => points[index]?.value ?? 0;
  const last = points.length - 1;
  const start = clamp(currentIndex, 0, last);
  const displacement = position - valueAt(start);
  let direction: -1 | 0 | 1 = 0;
  if (Math.abs(displacement) > deadZone) direction = getDirection(displacement);
  else if (Math.abs(velocity) > velocityThreshold) direction = getDirection(velocity);

  let target = clamp(start + direction, 0, last);
  while (direction === 1 && target < last && position > valueAt(target) + deadZone) target += 1;
  while (direction === -1 && target > 0 && position < valueAt(target) - deadZone) target -= 1;
  return points[target] ?? null;
}

/** A drag past its bounds meets resistance, scaled by the size of the dragged thing. */
export function rubberBand(value: number, min: number, max: number, dimension: number): number {
  'worklet';
  if (!Number.isFinite(value)) return clamp(0, min, max);
  if (!Number.isFinite(dimension) || dimension <= 0) return clamp(value, min, max);
  const stretch = (overshoot: number) => clamp(overshoot * (1 - overshoot / (2 * dimension)), 0, dimension);
  if (value < min) return min - stretch(min - value);
  if (value > max) return max + stretch(value - max);
  return value;
}
