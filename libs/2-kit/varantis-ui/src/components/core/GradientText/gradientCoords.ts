import type { TextStyle } from 'react-native';

const modulo = (angle: number) => ((angle % 360) + 360) % 360;

/** End points of a gradient in its box, for an angle as the web counts it: 180 runs downwards. */
export const gradientCoords = (angle: number) => {
  const theta = (modulo(angle) * Math.PI) / 180;
  const x = Math.sin(theta) / 2;
  const y = Math.cos(theta) / 2;
  return { start: { x: 0.5 - x, y: 0.5 + y }, end: { x: 0.5 + x, y: 0.5 - y } };
};

/** The text style of a browser, which paints the background through the glyphs. */
export const webGradientStyle = (colors: readonly string[], angle: number) => {
  // One colour is no gradient to a browser, which would then paint nothing.
  const stops = colors.length === 1 ? [...colors, ...colors] : colors;
  return {
    backgroundImage: `linear-gradient(${modulo(angle)}deg, ${stops.join(', ')})`,
    backgroundClip: 'text',
    WebkitBackgroundClip: 'text',
    WebkitTextFillColor: 'transparent',
  } as TextStyle;
};

/** A phone's text style as a browser takes it beside a clipped background. */
export const toWebTextStyle = (style: TextStyle = {}): TextStyle => {
  const { lineHeight, textShadowColor, textShadowOffset, textShadowRadius = 0, ...rest } = style;
  const web: Record<string, unknown> = { ...rest };
  if (lineHeight !== undefined) web.lineHeight = typeof lineHeight === 'number' ? `${lineHeight}px` : lineHeight;
  // A text shadow would lie over the see-through glyphs.
  if (textShadowColor) {
    const { width = 0, height = 0 } = textShadowOffset ?? {};
    web.filter = `drop-shadow(${width}px ${height}px ${textShadowRadius}px ${String(textShadowColor)})`;
  }
  return web as TextStyle;
};
