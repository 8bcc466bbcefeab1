import { clamp } from '../Gesture/gestureMath';

export interface SliderScale {
  min: number;
  max: number;
  step: number;
  /** The stops, ascending; empty for a slider that moves in steps. */
  marks: readonly number[];
}

const nearestMark = (value: number, marks: readonly number[]): number =>
  marks.reduce((best, mark) => (Math.abs(mark - value) < Math.abs(best - value) ? mark : best));

export const snapToStep = (value: number, { min, max, step, marks }: SliderScale): number => {
  if (!Number.isFinite(value)) return min;
  if (marks.length > 0) return nearestMark(value, marks);
  const stops = step > 0 ? Math.round((value - min) / step) * step + min : value;
  // Steps of a tenth would otherwise add up to 0.30000000000000004.
  return clamp(Number(stops.toPrecision(12)), min, max);
};

/** Where a value lies on the track; at its start when there is only one place to be. */
export const positionOf = (value: number, min: number, max: number, width: number): number =>
  max > min ? ((value - min) / (max - min)) * width : 0;

export const neighbour = (
  value: number,
  direction: 1 | -1,
  { min, max, step, marks }: SliderScale,
): number | undefined => {
  if (marks.length > 0) return marks[Math.max(0, marks.indexOf(value)) + direction];
  if (direction === 1) return value < max ? Math.min(value + step, max) : undefined;
  return value > min ? Math.max(value - step, min) : undefined;
};
