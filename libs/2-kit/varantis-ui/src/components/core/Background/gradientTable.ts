/** The direction keys of a background as CSS text and as an angle for the native gradient. */
export const gradientDirections = {
  vertical: { css: 'to bottom', angle: 180 },
  verticalReverse: { css: 'to top', angle: 0 },
  horizontal: { css: 'to right', angle: 90 },
  horizontalReverse: { css: 'to left', angle: 270 },
  diagonal: { css: 'to bottom right', angle: 135 },
} as const;

type GradientDirection = keyof typeof gradientDirections;

export const getDirection = (gradient?: string) =>
  gradientDirections[gradient as GradientDirection] ?? gradientDirections.vertical;

/** Where each colour stops being pure: 0 blends over the whole length, 100 is a hard edge. */
export const getStopLocations = (sharpness = 0): [number, number] => {
  const half = Math.min(100, Math.max(0, sharpness)) / 200;
  return [half, 1 - half];
};

export const buildGradientStops = (sharpness: number | undefined, primary: string, secondary: string): string => {
  const [from, to] = getStopLocations(sharpness);
  return `${primary} ${from * 100}%, ${secondary} ${to * 100}%`;
};
