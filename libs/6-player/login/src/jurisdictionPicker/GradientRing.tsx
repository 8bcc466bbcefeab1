/*
 * Measures its content through onLayout and lays an SVG outline of the same size over it, stroked
 * with a left-to-right gradient. The overlay ignores touches and is hidden from screen readers, so
 * the children behave as if it weren't there.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg';

const STROKE = 1;
/**
 * A stroke is centred on its path, so a width of 1 reaches 0.5 outwards; at 0.75 its outer edge
 * stays 0.25 inside the view and isn't clipped.
 */
const INSET = 0.75;
const GRADIENT = 'jurisdiction-trigger-ring';

/**
 * Colours are spread evenly: three sit at 0, 0.5 and 1. A single one would divide 0 by 0.
 */
interface GradientRingProps {
  /** Two or more. */
  colors: readonly string[];
  children: ReactNode;
}

/** Draws a pill around its content, whatever size that has. */
export function GradientRing({ colors, children }: GradientRingProps) {
  // Zero until the first layout, and no ring is drawn before then.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // Half of this is the corner radius, which makes the ends round: a height of 40 gives 38.5 and a
  // radius of 19.25.
  const innerHeight = height - 2 * INSET;
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      testID="gradient-ring"
    >
      {children}
      {width > 0 ? (
        <View
          style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
          aria-hidden
          importantForAccessibility="no-hide-descendants"
        >
          <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none">
            <LinearGradient id={GRADIENT} x1="0" y1="0" x2="1" y2="0">
              {colors.map((color, index) => (
                <Stop key={index} offset={index / (colors.length - 1)} stopColor={color} />
              ))}
            </LinearGradient>
            <Rect
              x={INSET}
              y={INSET}
              width={width - 2 * INSET}
              height={innerHeight}
              rx={innerHeight / 2}
              fill="none"
              stroke={`url(#${GRADIENT})`}
              strokeWidth={STROKE}
            />
          </Svg>
        </View>
      ) : null}
    </View>
  );
}
