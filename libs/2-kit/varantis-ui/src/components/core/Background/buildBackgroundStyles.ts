/*
 * Turns a background's props into one style object. Each colour is first replaced by its fallback
 * if absent, then tinted by processColor, and the results become either a two-colour gradient or
 * one flat colour. The caller's own style is spread last, so it wins over the paint and the sizes.
 */
import type { ViewStyle } from 'react-native';
import { buildGradientStops, getDirection } from './gradientTable';
import { type ColorType, processColor } from './processColor';

export interface BackgroundBaseProps {
  primaryColor?: string | null;
  secondaryColor?: string | null;
  /** A colour, or the name of a theme variable. */
  fallbackPrimaryColor?: string;
  fallbackSecondaryColor?: string;
  colorType?: ColorType;
  colorMode?: 'both' | 'primary' | 'secondary' | (string & {});
  gradient?: string;
  gradientSharpness?: number;
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  style?: ViewStyle;
}

/**
 * A fallback that matches is used as it stands. A bare colour word such as "red" does not match
 * and is read as a variable name, giving var(--red).
 */
const COLOR = /^#|var|rgb|hsl/i;

const isColorText = (text: string) => COLOR.test(text);

/**
 * An empty colour counts as absent. With no fallback either, the result is '', which processColor
 * hands back unchanged.
 */
const withFallback = (color?: string | null, fallback?: string): string => {
  if (color) return color;
  if (!fallback) return '';
  return isColorText(fallback) ? fallback : `var(--${fallback})`;
};

/** The base layer's style in CSS terms. */
export const buildBackgroundStyles = (props: BackgroundBaseProps): Record<string, unknown> => {
  const { colorType, colorMode, gradient, gradientSharpness, width, height, style } = props;
  const primary = processColor(colorType, withFallback(props.primaryColor, props.fallbackPrimaryColor));
  const secondary = processColor(colorType, withFallback(props.secondaryColor, props.fallbackSecondaryColor));
  // Only "both" makes a gradient; a mode other than "both" or "primary", or none, paints the
  // secondary colour.
  const paint =
    colorMode === 'both'
      ? {
          backgroundImage: `linear-gradient(${getDirection(gradient).css}, ${buildGradientStops(gradientSharpness, primary, secondary)})`,
        }
      : { backgroundColor: colorMode === 'primary' ? primary : secondary };
  return { ...paint, ...(width !== undefined && { width }), ...(height !== undefined && { height }), ...style };
};
