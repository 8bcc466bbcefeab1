import { useEffect } from 'react';
import {
  Easing,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import type { View } from 'react-native';

interface AnimatedValues {
  opacity?: number;
  /** Degrees. */
  rotate?: number;
  /** Horizontal translation in pixels. */
  x?: number;
}

interface AnimationTransition {
  duration?: number;
  easing?: 'linear' | 'ease-in-out';
  delay?: number;
  /** How many times it plays, -1 for ever. */
  repeat?: number;
  /** Every other repeat runs backwards. */
  repeatReverse?: boolean;
}

interface AnimationOptions {
  initial: AnimatedValues;
  animate: AnimatedValues;
  transition?: AnimationTransition;
  autoPlay?: boolean;
}

const easings = { linear: Easing.linear, 'ease-in-out': Easing.inOut(Easing.ease) };

function play(target: number, transition: AnimationTransition): number {
  const { duration = 300, easing = 'ease-in-out', delay = 0, repeat, repeatReverse = false } = transition;
  // Without a reduceMotion of their own these follow the system's setting.
  let animation = withTiming(target, { duration, easing: easings[easing] });
  if (repeat !== undefined) animation = withRepeat(animation, repeat, repeatReverse);
  return delay > 0 ? withDelay(delay, animation) : animation;
}

/** Plays a change of opacity, rotation or position on the UI thread, by itself or on `start()`. */
export function useAnimation({ initial, animate, transition = {}, autoPlay = true }: AnimationOptions) {
  const ref = useAnimatedRef<View>();
  const opacity = useSharedValue(initial.opacity ?? 1);
  const rotate = useSharedValue(initial.rotate ?? 0);
  const x = useSharedValue(initial.x ?? 0);

  const start = () => {
    if (animate.opacity !== undefined) opacity.set(play(animate.opacity, transition));
    if (animate.rotate !== undefined) rotate.set(play(animate.rotate, transition));
    if (animate.x !== undefined) x.set(play(animate.x, transition));
  };

  useEffect(() => {
    if (autoPlay) start();
    // It plays once, when the view is there; later changes are played by start().
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [autoPlay]);

  const style = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: x.get() }, { rotate: `${rotate.get()}deg` }],
  }));

  return { ref, style, start };
}
