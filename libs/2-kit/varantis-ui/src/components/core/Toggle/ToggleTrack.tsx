/*
 * Draws the track around the knob, with an optional gradient that runs from left to right unless
 * the caller gives its points.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ToggleViewProps } from './useToggle';

export function ToggleTrack({ children, _classes, _custom }: ToggleViewProps & { children: ReactNode }) {
  const { gradient } = _custom;
  // Clipping keeps the gradient, a plain rectangle, inside the track's rounded corners.
  return (
    <View className={_classes.track()} style={[_custom.track, gradient && { overflow: 'hidden' }]}>
      {gradient && (
        <LinearGradient
          colors={gradient.colors}
          start={gradient.start ?? { x: 0, y: 0.5 }}
          end={gradient.end ?? { x: 1, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
    </View>
  );
}
