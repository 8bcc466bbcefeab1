/*
 * Draws a gradient frame by stacking layers: optional halo rings, then a gradient that fills the
 * wrapper, then the content. The frame is not a stroke but the strip of gradient that the
 * content's margin leaves uncovered. Rings and frame share one set of colours and end points, so
 * their gradients run the same way.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { angleToStartEnd } from '../Background/angleToStartEnd';
import { GradientBorderStyles } from './GradientBorderStyles';

interface GradientBorderProps {
  children?: ReactNode;
  colors?: readonly string[];
  direction?: 'horizontal' | 'vertical' | 'diagonal';
  /** Degrees as in a stylesheet (90 runs to the right); wins over the direction. */
  angle?: number;
  borderWidth?: number;
  borderRadius?: number;
  /**
   * Fades the frame's gradient alone; the halo and the content keep their own opacity.
   */
  borderOpacity?: number;
  /**
   * When left out, the gradient shows through behind the children, not just around them.
   */
  contentBackground?: string;
  fluid?: boolean;
  glow?: boolean;
  glowRadius?: number;
  glowOpacity?: number;
  contentOverflow?: 'visible' | 'hidden';
  style?: StyleProp<ViewStyle>;
}

const angles = { horizontal: 90, vertical: 180, diagonal: 135 };
/** The halo is laid in rings, since a gradient can't be blurred on every platform. */
const GLOW_RINGS = 4;

export const GradientBorder = (props: GradientBorderProps) => {
  const {
    children,
    colors = [],
    direction = 'horizontal',
    borderWidth = 1,
    borderRadius = 0,
    borderOpacity,
    fluid = false,
  } = props;
  // With these defaults the rings reach 2, 4, 6 and 8 beyond the frame, each at opacity 0.4 / 4 =
  // 0.1. They overlap, so the halo is strongest beside the frame and thins outwards.
  const { contentBackground, glow, glowRadius = 8, glowOpacity = 0.4, contentOverflow = 'hidden', style } = props;
  const classes = GradientBorderStyles({ fluid, isWeb: Platform.OS === 'web' });
  // The gradient view wants two colours at least; one colour is a plain border.
  const stops = (colors.length > 1 ? colors : [colors[0] ?? 'transparent', colors[0] ?? 'transparent']) as [
    string,
    string,
  ];
  // The ?? keeps an angle of 0, which || would replace with the direction's angle.
  const line = { colors: stops, ...angleToStartEnd(props.angle ?? angles[direction]) };

  return (
    <View className={classes.wrapper()} style={style}>
      {glow &&
        Array.from({ length: GLOW_RINGS }, (_, ring) => {
          // The spread is also added to the corner radius, which keeps a ring's corners concentric
          // with the frame's.
          const spread = (glowRadius * (ring + 1)) / GLOW_RINGS;
          return (
            <View
              key={ring}
              className={classes.glow()}
              style={{
                top: -spread,
                right: -spread,
                bottom: -spread,
                left: -spread,
                opacity: glowOpacity / GLOW_RINGS,
              }}
            >
              <LinearGradient {...line} style={[StyleSheet.absoluteFill, { borderRadius: borderRadius + spread }]} />
            </View>
          );
        })}
      <LinearGradient {...line} style={[StyleSheet.absoluteFill, { borderRadius, opacity: borderOpacity }]} />
      <View
        className={classes.content()}
        style={{
          margin: borderWidth,
          borderRadius: Math.max(0, borderRadius - borderWidth),
          backgroundColor: contentBackground,
          overflow: contentOverflow,
        }}
      >
        {children}
      </View>
    </View>
  );
};
