/*
 * Binds a pan gesture to a box and shifts the box by a shared position, which the gesture's owner
 * updates.
 */
import type { ReactNode } from 'react';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

interface GestureAreaProps {
  gesture: PanGesture;
  position: SharedValue<number>;
  children: ReactNode;
}

/** A box that moves sideways with its gesture. */
export function GestureArea({ gesture, position, children }: GestureAreaProps) {
  // Reading the shared value here lets the box follow the finger without a React render.
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() }] }));
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <Animated.View style={moved}>{children}</Animated.View>
    </GestureDetector>
  );
}
