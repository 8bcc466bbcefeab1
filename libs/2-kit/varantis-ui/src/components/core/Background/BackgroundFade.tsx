/*
 * Lays a strip of colour over the background that ignores touches. The stops come from the caller
 * or the preset, their colours are resolved through the theme, and the result is a gradient or,
 * with fewer than two stops, a flat fill.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { tv } from '../../../styling/tv';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';

interface GradientStop {
  color: string;
  /** From 0 to 1. */
  location: number;
}

type FadeAlignment = 'center' | 'top' | 'bottom' | 'left' | 'right';

export interface BackgroundFadeProps {
  preset?: 'centerFade';
  width?: ViewStyle['width'];
  alignment?: FadeAlignment | (string & {});
  /**
   * Its width wins over `width`; with neither, the strip is 50 wide, and without a height it is as
   * tall as its parent.
   */
  size?: { width?: ViewStyle['width']; height?: ViewStyle['height'] };
  gradientStops?: GradientStop[];
  opacity?: number;
  id?: string;
}

const BackgroundFadeStyles = tv({
  base: 'vui__background_fade absolute pointer-events-none',
  variants: {
    alignment: {
      center: 'top-0 left-1/2 -translate-x-1/2',
      top: 'top-0 left-0',
      bottom: 'bottom-0 left-0',
      left: 'top-0 left-0',
      right: 'top-0 right-0',
    },
  },
  defaultVariants: { alignment: 'center' },
});

// Two teams' colours meet in the middle, where the score stands: it needs a calm ground.
const centerFade: GradientStop[] = [
  { color: 'rgba(3, 3, 3, 0)', location: 0 },
  { color: 'rgba(3, 3, 3, 0.55)', location: 0.5 },
  { color: 'rgba(3, 3, 3, 0)', location: 1 },
];

export const BackgroundFade = memo((props: BackgroundFadeProps) => {
  const { preset, alignment = 'center', size, opacity = 1, id } = props;
  const resolveColor = useResolveRawColor();
  // The caller's stops win over the preset, even an empty list, which leaves the strip
  // transparent.
  const stops = props.gradientStops ?? (preset === 'centerFade' ? centerFade : []);
  const colors = stops.map((stop) => resolveColor(stop.color));
  // Top and bottom strips run downwards, the others from left to right: centerFade at width 160 is
  // darkest at 80.
  const isVertical = alignment === 'top' || alignment === 'bottom';
  // A gradient needs two colours at least; a single one is painted as the background.
  const isGradient = colors.length > 1;

  return (
    <View
      id={id}
      className={BackgroundFadeStyles({ alignment: alignment as FadeAlignment })}
      style={{
        width: size?.width ?? props.width ?? 50,
        height: size?.height ?? '100%',
        opacity,
        ...(!isGradient && { backgroundColor: colors[0] ?? 'transparent' }),
      }}
    >
      {isGradient && (
        <LinearGradient
          style={StyleSheet.absoluteFill}
          colors={colors as [string, string]}
          locations={stops.map((stop) => stop.location) as [number, number]}
          start={{ x: 0, y: 0 }}
          end={isVertical ? { x: 0, y: 1 } : { x: 1, y: 0 }}
        />
      )}
    </View>
  );
});
// The component inside memo is an anonymous arrow function, so developer tools get its name from
// here.
BackgroundFade.displayName = 'BackgroundFade';
