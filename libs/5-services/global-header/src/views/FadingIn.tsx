/*
 * Fades its children in over 200 ms when it mounts, filling the parent; a new `key` from the
 * caller replays the fade.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

const FADE_MS = 200;

export function FadingIn({ children }: { children: ReactNode }) {
  return (
    <Animated.View entering={FadeIn.duration(FADE_MS)} style={StyleSheet.absoluteFill}>
      {children}
    </Animated.View>
  );
}
