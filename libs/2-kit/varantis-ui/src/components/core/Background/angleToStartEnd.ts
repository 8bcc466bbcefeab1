const round = (value: number) => Math.round(value * 10_000) / 10_000 + 0;

/** A CSS angle as the two points, in the unit square, between which a gradient runs. */
export const angleToStartEnd = (angle: number) => {
  const radians = (angle * Math.PI) / 180;
  const s = Math.sin(radians) / 2;
  const c = -Math.cos(radians) / 2;
  return {
    start: { x: round(0.5 - s), y: round(0.5 - c) },
    end: { x: round(0.5 + s), y: round(0.5 + c) },
  };
};
