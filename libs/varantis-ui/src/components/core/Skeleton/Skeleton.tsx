/*
 * Draws a placeholder that pulses while `animation` is set and otherwise stays fully opaque.
 */
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { type SkeletonProps, useSkeleton } from './useSkeleton';

const pulse = { duration: 1500, easing: Easing.inOut(Easing.ease) };

/** Stands in for content of known shape while that loads. */
export function Skeleton(props: SkeletonProps) {
  const { skeletonClasses, className = '', _style, animation, ...rest } = useSkeleton(props)._props;
  const opacity = useSharedValue(1);

  useEffect(() => {
    if (!animation) return;
    // -1 repeats without end and `true` runs every second pass backwards, so opacity goes 1, 0.5,
    // 1 in 3 seconds.
    opacity.set(withRepeat(withTiming(0.5, pulse), -1, true));
    return () => {
      cancelAnimation(opacity);
      // A pulse that starts again then begins at full opacity, not mid-fade.
      opacity.set(1);
    };
  }, [animation, opacity]);

  const animated = useAnimatedStyle(() => ({ opacity: animation ? opacity.get() : 1 }));
  return <Animated.View className={`${skeletonClasses} ${className}`.trim()} style={[_style, animated]} {...rest} />;
}
