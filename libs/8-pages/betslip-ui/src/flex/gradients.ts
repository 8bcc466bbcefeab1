interface Point {
  x: number;
  y: number;
}

export interface FlexGradient {
  colors: readonly [string, string];
  start: Point;
  end: Point;
  /** Where each colour stands; evenly spread when absent. */
  locations?: readonly [number, number];
}

/** Degrees as in a style sheet: 90 runs from left to right. */
function angleToGradientPoints(angle: number): { start: Point; end: Point } {
  const radians = ((angle - 90) * Math.PI) / 180;
  const [x, y] = [Math.cos(radians) / 2, Math.sin(radians) / 2];
  return { start: { x: 0.5 - x, y: 0.5 + y }, end: { x: 0.5 + x, y: 0.5 - y } };
}

export const DEFAULT_GRADIENT: FlexGradient = { colors: ['#00E285', '#32C1DF'], ...angleToGradientPoints(90) };

export const PARLAY_HEADER_GRADIENT: FlexGradient = {
  colors: ['#00C46E', '#32C1DF'],
  ...angleToGradientPoints(98.52),
  locations: [0.3428, 1],
};
