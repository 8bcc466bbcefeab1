/**
 * Default sizes and text classes shared by the slider's parts.
 */
export const SLIDER_DEFAULTS = {
  trackHeight: 4,
  tickHeight: 4,
  dotSize: 6,
  thumbArea: 24,
  markTextSize: 'xs',
  markColor: 'text-fg-moderate',
  markActiveColor: 'text-fg-primary',
  railOverhang: 8,
} as const;
